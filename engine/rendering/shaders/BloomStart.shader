shader Internal/BloomStart
colors screen
property _MainTex texture black
property _Threshold float 1
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec2 texel = 1.0 / vec2(textureSize(_MainTex, 0));
    vec3 light = texture(_MainTex, Uv + vec2(-1.0, -1.0) * texel).rgb + texture(_MainTex, Uv + vec2(1.0, -1.0) * texel).rgb
        + texture(_MainTex, Uv + vec2(-1.0, 1.0) * texel).rgb + texture(_MainTex, Uv + vec2(1.0, 1.0) * texel).rgb;
    light = min(light * 0.25, vec3(12.0));
    float bright = max(light.r, max(light.g, light.b));
    Result = vec4(light * (max(bright - _Threshold, 0.0) / max(bright, 0.001)), 1.0);
}
#endif
