// Text with an outline in a mask with soft edges.
shader zk/UI/SoftClipOutline
queue 3000
colors screen
property _MainTex texture white
property _Color color 1 1 1 1
property _DepthTest float 4
property _ColorMask float 15
property _SoftClipL float 0
property _SoftClipR float 0
property _SoftClipT float 0
property _SoftClipB float 0
property _OutlineColor color 0 0 0 1
property _OutlineWidth float 1
switch WIDE _OutlineWidth above 2
pass main blend=alpha cull=off depth=[_DepthTest] write=off mask=[_ColorMask]
---
#include "flat"
#include "outlined"
#include "soft"
#ifdef VERTEX
void main()
{
    FLAT_VERTEX
}
#endif
#ifdef FRAGMENT
void main()
{
    vec4 color = Outlined(Uv.xy) * _Color;
    Result = vec4(color.rgb, color.a * Softly());
}
#endif
