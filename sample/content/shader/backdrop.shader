// A painting of what is too far away to walk to. Drawn last of what is solid, so that only what shows of it costs anything.
shader Nature/Backdrop
queue 2490
property _MainTex texture white
pass main blend=off cull=off depth=lessorequal write=on
---
#include "flat"
#ifdef VERTEX
void main()
{
    FLAT_VERTEX
}
#endif
#ifdef FRAGMENT
void main()
{
    Result = Output(ToLight(texture(_MainTex, Uv.xy).rgb), 1.0);
}
#endif
