// A painting of the distant landscape. It is drawn after all other opaque objects, so that only its visible pixels cost time.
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
    // The painter has put the haze into the picture.
    Result = OutputWithoutFog(ToLight(texture(_MainTex, Uv.xy).rgb), 1.0);
}
#endif
