shader Internal/Finish
colors screen
property _MainTex texture black
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec4 light = texture(_MainTex, Uv);
    Result = vec4(ToScreen(light.rgb), light.a);
}
#endif
