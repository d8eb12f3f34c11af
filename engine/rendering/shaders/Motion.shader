// Blurs the picture in the direction in which each point has moved on the screen since the last frame.
shader Internal/Motion
colors screen
property _MainTex texture black
property _DepthTex texture white
property _Before matrix
property _Amount float 0.5
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#include "depth"
#ifdef FRAGMENT
void main()
{
    vec4 before = _Before * vec4(PlaceAt(_DepthTex, Uv), 1.0);
    vec2 way = (Uv - (before.xy / max(before.w, 0.001) * 0.5 + 0.5)) * _Amount;
    way *= min(1.0, 0.06 / max(length(way), 0.0001));
    vec4 sum = vec4(0.0);
    for (int i = 0; i < 7; i++)
        sum += texture(_MainTex, Uv - way * (float(i) / 6.0 - 0.5));
    Result = sum / 7.0;
}
#endif
