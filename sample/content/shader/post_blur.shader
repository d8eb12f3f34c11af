// Blurs the picture slightly. Applied several times, it creates a blurred background.
shader zk/post/SimpleBlur
colors screen
property _MainTex texture black
property _ViceTex texture clear
property _BlurRadius float 1
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec2 texel = _BlurRadius / vec2(textureSize(_MainTex, 0));
    vec4 sum = texture(_MainTex, Uv) * 2.0;
    sum += texture(_MainTex, Uv + vec2(1.0, 1.0) * texel) + texture(_MainTex, Uv + vec2(-1.0, 1.0) * texel);
    sum += texture(_MainTex, Uv + vec2(1.0, -1.0) * texel) + texture(_MainTex, Uv + vec2(-1.0, -1.0) * texel);
    vec4 over = texture(_ViceTex, Uv);
    Result = mix(sum / 6.0, vec4(over.rgb, 1.0), over.a);
}
#endif
