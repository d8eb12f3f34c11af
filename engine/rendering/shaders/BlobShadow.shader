// A round, soft shadow on the ground. Drawn before water, so water covers it.
shader World/BlobShadow
queue 2940
property _Color color 0.03 0.04 0.08 0.6
pass main blend=alpha cull=off depth=lessorequal write=off
---
#ifdef VERTEX
out vec2 Across;

void main()
{
    vec4 x, y, z;
    ReadPlace(x, y, z);
    vec4 from = vec4(VertexPosition, 1.0);
    vec3 place = vec3(dot(x, from), dot(y, from), dot(z, from));

    // Moving the shadow towards the camera doesn't change how it looks, but keeps slopes from cutting it off.
    place += normalize(Eye.xyz - place) * 0.3;
    gl_Position = ViewProjection * vec4(place, 1.0);
    Across = VertexUv.xy * 2.0 - 1.0;
}
#endif
#ifdef FRAGMENT
in vec2 Across;
layout(location = 0) out vec4 Result;

void main()
{
    Result = Output(ToLight(_Color.rgb), _Color.a * (1.0 - smoothstep(0.2, 1.0, length(Across))));
}
#endif
