// For shaders that draw over the whole screen. Their vertices are already in screen coordinates.
#ifdef VERTEX
out vec2 Uv;

void main()
{
    Uv = VertexUv.xy;
    gl_Position = vec4(VertexPosition.xy, 0.0, 1.0);
}
#endif

#ifdef FRAGMENT
in vec2 Uv;
layout(location = 0) out vec4 Result;
#endif
