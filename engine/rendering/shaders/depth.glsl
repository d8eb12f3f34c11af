// Calculates distances and places from the depth texture of a picture.
float Ahead(sampler2D depth, vec2 uv)
{
    float near = RayAhead.w;
    float far = Eye.w;
    float z = texture(depth, uv).r * 2.0 - 1.0;
    return 2.0 * near * far / (far + near - z * (far - near));
}

vec3 PlaceAt(sampler2D depth, vec2 uv)
{
    vec2 at = uv * 2.0 - 1.0;
    return Eye.xyz + (RayAhead.xyz + RayRight.xyz * at.x + RayUp.xyz * at.y) * Ahead(depth, uv);
}
