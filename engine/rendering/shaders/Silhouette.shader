// Draws every shape plain white, for shadow maps that have no depth.
shader Effects/Silhouette
pass main blend=off cull=off depth=always write=off
---
#ifdef VERTEX
void main()
{
    vec4 x, y, z;
    ReadPlace(x, y, z);
    vec4 from = vec4(VertexPosition, 1.0);
    gl_Position = ViewProjection * vec4(dot(x, from), dot(y, from), dot(z, from), 1.0);
}
#endif
#ifdef FRAGMENT
layout(location = 0) out vec4 Result;

void main()
{
    Result = vec4(1.0);
}
#endif
