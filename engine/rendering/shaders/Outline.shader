// Draws only the back faces of a shape, slightly enlarged. What sticks out around the shape looks like an outline.
shader Effects/Outline
property _OutlineColor color 0.13 0.1 0.12 1
property _OutlineWidth float 1.4
pass main blend=off cull=front depth=lessorequal write=on
---
uniform float _C_Outline_Add;
#ifdef VERTEX
void main()
{
    vec4 x, y, z;
    ReadPlace(x, y, z);
    vec4 from = vec4(VertexPosition, 1.0);
    vec3 place = vec3(dot(x, from), dot(y, from), dot(z, from));
    vec3 normal = normalize(vec3(dot(x.xyz, VertexNormal.xyz), dot(y.xyz, VertexNormal.xyz), dot(z.xyz, VertexNormal.xyz)));
    gl_Position = ViewProjection * vec4(place, 1.0);
    vec2 side = (ViewProjection * vec4(normal, 0.0)).xy * Screen.xy;
    float width = (_OutlineWidth + _C_Outline_Add) * clamp(12.0 / gl_Position.w, 0.2, 1.0);
    gl_Position.xy += side / max(length(side), 0.0001) * width * 2.0 * Screen.zw * gl_Position.w;
}
#endif
#ifdef FRAGMENT
layout(location = 0) out vec4 Result;

void main()
{
    Result = Output(ToLight(_OutlineColor.rgb), 1.0);
}
#endif
