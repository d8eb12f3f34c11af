// Draws one step of a brush stroke on a drawing board: a line with round ends between two points, on top of the existing picture.
shader zk/UI/Brush
colors screen
property _Tex texture clear
property _Color color 0 0 0 1
property _Size float 200
property _UV vector 0 0 0 0
property _LastUV vector 0 0 0 0
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec2 way = _UV.xy - _LastUV.xy;
    float along = clamp(dot(Uv - _LastUV.xy, way) / max(dot(way, way), 1e-10), 0.0, 1.0);
    float radius = _Size / 10000.0;
    float ink = _Color.a * (1.0 - smoothstep(radius * 0.8, radius, distance(Uv, _LastUV.xy + way * along)));
    vec4 below = texture(_Tex, Uv);
    float alpha = ink + below.a * (1.0 - ink);
    Result = vec4(mix(below.rgb, _Color.rgb, ink / max(alpha, 1e-5)), alpha);
}
#endif
