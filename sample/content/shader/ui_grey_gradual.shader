// Shows a part of a picture in grey, with a soft transition. Each corner has a weight: 1 keeps the colour, 2 and more is grey.
shader zk/UI/GrayGradual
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
    vec4 color = texture(_MainTex, Uv.xy) * Tint * _Color;
    float grey = dot(color.rgb, vec3(0.299, 0.587, 0.114));
    Result = vec4(mix(color.rgb, vec3(grey), clamp(Uv.w - 1.0, 0.0, 1.0)), color.a);
}
#endif
