// A bank of mist: a picture that drifts in front of the painted landscape at dusk. It is made of two layers that move over each other, is dense at the
// bottom and gets thinner towards the top. This isn't the fog of a scene, which every shader has, nor the weather "mist".
shader Nature/Mist
queue 3000
property _MainTex texture white
property _Color color 0.8 0.82 0.9 0.6
property _Speed float 0.01
property _Tiles vector 1 1 0 0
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
    float near = texture(_MainTex, at + vec2(Drift(_Speed), 0.0)).a;
    float far = texture(_MainTex, at * 0.6 + vec2(Drift(_Speed * -0.55), 0.37)).a;
    float thick = clamp((near + far) * 0.65 + 0.38 - Uv.y * 1.6, 0.0, 1.0);
    thick *= thick * min(Uv.y * 2.5, 1.0) * min(Uv.x * (1.0 - Uv.x) * 10.0, 1.0);
    Result = OutputWithoutFog(ToLight(_Color.rgb) * (0.5 + near * 0.95), thick * _Color.a);
}
#endif
