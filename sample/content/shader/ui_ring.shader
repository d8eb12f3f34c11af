// Darkens everything outside an ellipse, to point out the element inside it.
shader zk/UI/GuideRing
queue 3000
colors screen
property _MainTex texture white
property _Color color 1 1 1 1
property _DepthTest float 4
property _ColorMask float 15
property _Center vector 0 0 0 0
property _SilderX float 100
property _SilderY float 100
pass main blend=alpha cull=off depth=[_DepthTest] write=off mask=[_ColorMask]
---
#include "flat"
#ifdef VERTEX
void main()
{
    FLAT_VERTEX
    Uv2 = vec4(VertexPosition, 0.0);
}
#endif
#ifdef FRAGMENT
void main()
{
    Clip();
    vec2 away = (Uv2.xy - _Center.xy) / max(vec2(_SilderX, _SilderY), vec2(0.001));
    vec4 color = texture(_MainTex, Uv.xy) * Tint * _Color;
    Result = vec4(color.rgb, color.a * smoothstep(0.94, 1.0, length(away)));
}
#endif
