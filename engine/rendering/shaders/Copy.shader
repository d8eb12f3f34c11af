shader Internal/Copy
colors screen
property _MainTex texture white
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    Result = texture(_MainTex, Uv);
}
#endif
