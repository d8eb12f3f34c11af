// Shows the mirrored view that was drawn into _ReflectionTex.
shader World/Mirror
property _ReflectionTex texture grey
property _Color color 0.92 0.95 0.97 1
pass main blend=off cull=back depth=lessorequal write=on
---
#include "world"
#ifdef FRAGMENT
void Describe(inout Surface s)
{
    s.color = vec3(0.0);
    s.glow = texture(_ReflectionTex, gl_FragCoord.xy * Screen.zw).rgb * ToLight(_Color.rgb);
}
#endif
