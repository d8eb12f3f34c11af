// Shows only a movable circle or rectangle with soft edges.
shader zk/UI/Dynamic_SoftMask
queue 3000
colors screen
property _MainTex texture white
property _Color color 1 1 1 1
property _DepthTest float 4
property _ColorMask float 15
property _ENABLE_CIRCLE float 1
property _SoftVale float 10
property _Origin vector 0 0 0 0
property _CenterOffsetX float 0
property _CenterOffsetY float 0
property _ClipRectWidth float 200
property _ClipRectHeight float 200
pass main blend=alpha cull=off depth=[_DepthTest] write=off mask=[_ColorMask]
---
#include "flat"
#ifdef VERTEX
void main()
{
    FLAT_VERTEX
    Uv2 = vec4(VertexPosition - _Origin.xyz, 0.0);
}
#endif
#ifdef FRAGMENT
void main()
{
    Clip();
    vec2 away = Uv2.xy - vec2(_CenterOffsetX, _CenterOffsetY);
    vec2 size = vec2(_ClipRectWidth, _ClipRectHeight) * 0.5;
    vec2 left = size - abs(away);
    float inside = mix(min(left.x, left.y), size.x - length(away), step(0.5, _ENABLE_CIRCLE));
    vec4 color = texture(_MainTex, Uv.xy) * Tint * _Color;
    Result = vec4(color.rgb, color.a * clamp(inside / max(_SoftVale, 0.001), 0.0, 1.0));
}
#endif
