// Pictures, text and shapes of canvases, in exactly the colours that were chosen.
shader UI/Default
queue 3000
colors screen
property _MainTex texture white
property _Color color 1 1 1 1
property _DepthTest float 4
property _ColorMask float 15
pass main blend=alpha cull=off depth=[_DepthTest] write=off mask=[_ColorMask]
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
    Clip();
    Result = texture(_MainTex, Uv.xy) * Tint * _Color;
}
#endif
