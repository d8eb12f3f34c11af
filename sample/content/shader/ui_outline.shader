// Text with an outline in a single draw.
shader zk/UI/OutlineEx
queue 3000
colors screen
property _MainTex texture white
property _Color color 1 1 1 1
property _DepthTest float 4
property _ColorMask float 15
property _OutlineColor color 0 0 0 1
property _OutlineWidth float 1
switch WIDE _OutlineWidth above 2
pass main blend=alpha cull=off depth=[_DepthTest] write=off mask=[_ColorMask]
---
#include "flat"
#include "outlined"
#ifdef VERTEX
void main()
{
    FLAT_VERTEX
}
#endif
#ifdef FRAGMENT
void main()
{
    Clip();
    Result = Outlined(Uv.xy) * _Color;
}
#endif
