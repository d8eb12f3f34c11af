// Makes the picture look like an ink drawing on paper.
shader zk/post/Ink
colors screen
property _MainTex texture black
property _Strength range 0 1 1
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec3 color = texture(_MainTex, Uv).rgb;
    float light = smoothstep(0.02, 0.75, dot(color, vec3(0.3, 0.59, 0.11)));
    Result = vec4(mix(color, mix(vec3(0.05, 0.04, 0.06), vec3(0.96, 0.9, 0.8), light), _Strength), 1.0);
}
#endif
