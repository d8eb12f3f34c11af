// Adds fog to a finished picture. It is denser below a certain height and at a distance.
shader zk/Image Effect/HeightFog
colors screen
property _MainTex texture black
property _DepthTex texture white
property _FogStart float 0
property _FogEnd float 0
property _FogHeightBase float 0
property _FogHeightLine float 0
property _FogHeight float 0
property _FogColor color 1 1 1 1
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
uniform mat4 _ClipToWorld;

void main()
{
    vec4 seen = _ClipToWorld * vec4(vec3(Uv, texture(_DepthTex, Uv).r) * 2.0 - 1.0, 1.0);
    vec3 place = seen.xyz / seen.w;
    float away = clamp((distance(place, Eye.xyz) - _FogStart) / max(_FogEnd - _FogStart, 0.01), 0.0, 1.0);
    float low = clamp((_FogHeightLine + _FogHeight - place.y) / max(_FogHeight - _FogHeightBase, 0.01), 0.0, 1.0);
    vec4 color = texture(_MainTex, Uv);
    Result = vec4(mix(color.rgb, _FogColor.rgb, away * low * _FogColor.a), color.a);
}
#endif
