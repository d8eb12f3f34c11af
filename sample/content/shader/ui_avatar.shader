// Shows the portrait that a camera has drawn. Its colours are already multiplied by their alpha.
shader zk/UI/Default(Avatar)
queue 3000
colors screen
property _MainTex texture white
property _Color color 1 1 1 1
property _DepthTest float 4
property _ColorMask float 15
pass main blend=premultiplied cull=off depth=[_DepthTest] write=off mask=[_ColorMask]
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
    vec4 color = texture(_MainTex, Uv.xy);
    Result = color * vec4(Tint.rgb * _Color.rgb, 1.0) * (Tint.a * _Color.a);
}
#endif
