// Mist that drifts: two layers of it move over one another, and the sheet's own edges stay soft.
shader Nature/Mist
queue 3000
property _MainTex texture white
property _Color color 0.8 0.82 0.9 0.6
property _Speed float 0.01
property _Tiles vector 2 1 0 0
pass main blend=alpha cull=off depth=lessorequal write=off
---
#include "flat"
#ifdef VERTEX
void main()
{
    FLAT_VERTEX
}
#endif
#ifdef FRAGMENT
void main()
{
    vec2 at = Uv.xy * _Tiles.xy;
    float near = texture(_MainTex, at + vec2(Clock.x * _Speed, 0.0)).a;
    float far = texture(_MainTex, at * 0.6 + vec2(Clock.x * _Speed * -0.55, 0.37)).a;
    vec2 edge = Uv.xy * (1.0 - Uv.xy) * 4.0;
    float thick = clamp(near * far * 2.2 - 0.18, 0.0, 1.0) * edge.y * min(edge.x * 2.5, 1.0);
    Result = Output(ToLight(_Color.rgb), thick * _Color.a);
}
#endif
