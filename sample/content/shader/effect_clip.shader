// A marked area on the ground with a round hole.
shader zk/Effect/RadiusClip
queue 3000
property _MainTex texture white
property _Color color 1 1 1 1
property _Alpha range 0 1 1
property _CenterPosition vector 0 0 0 0
property _ClipRadius float 0
pass main blend=alpha cull=off depth=lessorequal write=off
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
    if (distance(Place, _CenterPosition.xyz) < _ClipRadius)
        discard;
    vec4 color = texture(_MainTex, Uv.xy) * Tint * _Color;
    Result = Output(ToLight(color.rgb), color.a * _Alpha);
}
#endif
