// One of several flat layers that together look like drifting clouds. Lower layers are darker and show less of each cloud.
shader Sky/CloudLayer
queue 2900
property _MainTex texture grey
property _Cover range 0 1 0.4
property _Tiles float 0.0011
property _Speed float 0.004
property _Reach float 800
keyword _CLOUDBASE_ON
pass main blend=alpha cull=off depth=lessorequal write=off
---
uniform float _cloudsPosition, _cloudsHeight;
uniform vec4 _FollowPos;
#ifdef VERTEX
out vec3 Place;

void main()
{
    vec4 x, y, z;
    ReadPlace(x, y, z);
    vec4 from = vec4(VertexPosition, 1.0);
    Place = vec3(dot(x, from), dot(y, from), dot(z, from));
    gl_Position = ViewProjection * vec4(Place, 1.0);
}
#endif
#ifdef FRAGMENT
in vec3 Place;
layout(location = 0) out vec4 Result;

void main()
{
#ifdef _CLOUDBASE_ON
    float below = 0.0;
#else
    // All layers together are as thick as a twentieth of _cloudsHeight.
    float below = (_cloudsPosition - Place.y) * 20.0 / max(_cloudsHeight, 1.0);
#endif
    float thick = texture(_MainTex, Place.xz * _Tiles + vec2(Drift(_Speed), Drift(_Speed * 0.3))).r - (1.0 - _Cover) - below * 0.12;
    float fade = 1.0 - smoothstep(0.45, 1.0, distance(Place.xz, _FollowPos.xz) / _Reach);
    vec3 light = FogColor.rgb * 0.8 + SunColor.rgb * (0.4 - 0.38 * below);
    Result = OutputWithoutFog(light, smoothstep(0.0, 0.14, thick) * fade * 0.75);
}
#endif
