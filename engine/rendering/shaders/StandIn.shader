// Used in place of a shader that is missing or doesn't compile.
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
