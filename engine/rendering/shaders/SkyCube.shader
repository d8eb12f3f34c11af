// A sky that shows the six pictures of a cubemap.
shader Sky/Cubemap
property _Tex texture cube
property _Tint color 1 1 1 1
property _Exposure float 1
property _Rotation float 0
pass main blend=off cull=off depth=lessorequal write=off
---
#ifdef VERTEX
out vec3 Way;

void main()
{
    Way = RayAhead.xyz + RayRight.xyz * VertexPosition.x + RayUp.xyz * VertexPosition.y;
    gl_Position = vec4(VertexPosition.xy, 1.0, 1.0);
}
#endif
#ifdef FRAGMENT
in vec3 Way;
layout(location = 0) out vec4 Result;

void main()
{
    float turn = radians(_Rotation);
    vec3 way = vec3(Way.x * cos(turn) - Way.z * sin(turn), Way.y, Way.x * sin(turn) + Way.z * cos(turn));
    vec3 sky = ToLight(texture(_Tex, way).rgb * _Tint.rgb) * _Exposure;
    Result = OutputWithoutFog(SkyInHeightFog(sky, max(normalize(way).y, 0.0)), 1.0);
}
#endif
