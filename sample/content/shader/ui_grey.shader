// Shows a picture in grey when it can't be used at the moment.
shader zk/UI/GraphicGray
queue 3000
colors screen
property _MainTex texture white
property _Color color 1 1 1 1
property _DepthTest float 4
property _ColorMask float 15
property PixelSnap float 0
property _ImageGray range 0 1 1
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
    Result = vec4(mix(color.rgb, vec3(grey), _ImageGray * step(0.5, PixelSnap)), color.a);
}
#endif
