shader Internal/BloomShrink
colors screen
property _MainTex texture black
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec2 texel = 1.0 / vec2(textureSize(_MainTex, 0));
    Result = (texture(_MainTex, Uv + vec2(-1.0, -1.0) * texel) + texture(_MainTex, Uv + vec2(1.0, -1.0) * texel)
        + texture(_MainTex, Uv + vec2(-1.0, 1.0) * texel) + texture(_MainTex, Uv + vec2(1.0, 1.0) * texel)) * 0.25;
}
#endif
