// Shown for a shader that is missing or does not compile.
shader Internal/StandIn
pass main blend=off cull=off depth=lessorequal write=on
---
#include "world"
#ifdef FRAGMENT
void Describe(inout Surface s)
{
    s.color = vec3(0.25);
}
#endif
