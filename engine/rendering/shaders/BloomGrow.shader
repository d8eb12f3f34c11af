shader Internal/BloomGrow
colors screen
property _MainTex texture black
pass main blend=add cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec2 texel = 0.75 / vec2(textureSize(_MainTex, 0));
    vec3 light = texture(_MainTex, Uv + vec2(-1.0, 0.0) * texel).rgb + texture(_MainTex, Uv + vec2(1.0, 0.0) * texel).rgb
        + texture(_MainTex, Uv + vec2(0.0, 1.0) * texel).rgb + texture(_MainTex, Uv + vec2(0.0, -1.0) * texel).rgb;
    Result = vec4(light * 0.25, 1.0);
}
#endif
