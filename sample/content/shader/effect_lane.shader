// A lane on the ground that starts at a character's feet. It is flat, but the ground isn't. So it is drawn on top of the ground, but behind the
// character at its start.
shader zk/Effect/Lane
queue 3000
property _MainTex texture white
property _Color color 1 1 1 1
property _Alpha range 0 1 1
pass main blend=alpha cull=off depth=lessorequal write=off
---
#include "flat"
#ifdef VERTEX
void main()
{
    FLAT_VERTEX

    // Only the depth is moved towards the camera: the more, the further ahead the point is.
    float ahead = length(vec3(x.z, y.z, z.z)) * (VertexPosition.z + 1.0);
    vec3 toEye = Eye.xyz - Place;
    vec4 nearer = ViewProjection * vec4(Place + toEye * min((0.3 + 0.6 * ahead) / length(toEye), 0.5), 1.0);
    gl_Position.z = nearer.z / nearer.w * gl_Position.w;
}
#endif
#ifdef FRAGMENT
void main()
{
    vec4 color = texture(_MainTex, Uv.xy) * Tint * _Color;
#if defined(LEAN) && defined(FINISHES)
    Result = vec4(color.rgb, color.a * _Alpha * (1.0 - Fog(Place).a));
#else
    Result = Output(ToLight(color.rgb), color.a * _Alpha);
#endif
}
#endif
