// Blurs the picture outwards from a point, for an impression of speed.
shader zk/UI/RadialBlurShader
colors screen
property _MainTex texture black
property _BlurFactor float 0.01
property _BlurCenter vector 0.5 0.5 0 0
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec2 way = (Uv - _BlurCenter.xy) * _BlurFactor;
    vec4 sum = vec4(0.0);
    for (int i = 0; i < 8; i++)
        sum += texture(_MainTex, Uv - way * float(i));
    Result = sum / 8.0;
}
#endif
