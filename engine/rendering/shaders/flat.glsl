// For things that aren't lit: interface, particles, lines. Those of the world end in Output(), which puts the fog in front of them (see fog.glsl).
uniform vec4 _ClipRectangle;
#ifdef VERTEX
out vec4 Uv;
out vec4 Uv2;
out vec4 Tint;
out vec3 Place;
out vec4 Inside;

void FlatVertex(out vec4 x, out vec4 y, out vec4 z)
{
    ReadPlace(x, y, z);
    vec4 from = vec4(VertexPosition, 1.0);
    Place = vec3(dot(x, from), dot(y, from), dot(z, from));
    gl_Position = ViewProjection * vec4(Place, 1.0);
    Uv = VertexUv;
    Uv2 = VertexUv2;
    Tint = VertexColor;
    Inside = vec4(VertexPosition.xy - _ClipRectangle.xy, _ClipRectangle.zw - VertexPosition.xy);
}

// Stays on one line: GLSL 3.30 can't continue a line on the next.
#define FLAT_VERTEX vec4 x, y, z; FlatVertex(x, y, z);
#endif

#ifdef FRAGMENT
in vec4 Uv;
in vec4 Uv2;
in vec4 Tint;
in vec3 Place;
in vec4 Inside;
layout(location = 0) out vec4 Result;

void Clip()
{
    // If the rectangle's corners are swapped, everything inside it is left out instead of everything outside.
    float inner = min(min(Inside.x, Inside.y), min(Inside.z, Inside.w));
    float outer = max(max(Inside.x, Inside.y), max(Inside.z, Inside.w));
    if ((_ClipRectangle.x > _ClipRectangle.z ? outer : inner) < 0.0)
        discard;
}
#endif
