// What every shader knows about the camera, the light and the fog. The order must be the same as in FrameConstants.cs.
layout(std140) uniform Frame
{
    mat4 ViewProjection;
    mat4 View;
    mat4 ShadowMatrix;
    vec4 Eye;
    vec4 RayAhead;
    vec4 RayRight;
    vec4 RayUp;
    vec4 Screen;
    vec4 Clock;
    vec4 SunDirection;
    vec4 SunColor;
    vec4 AmbientSky;
    vec4 AmbientEquator;
    vec4 AmbientGround;
    vec4 FogColor;
    vec4 FogRange;
    vec4 ShadowInfo;
    vec4 LampCount;
    vec4 LampPlaces[8];
    vec4 LampColors[8];
    vec4 LampDirections[8];
    vec4 Picture;
};

// How far a texture has come that drifts by so many of its widths in a second. Whole widths are left out, so that it moves smoothly also after days.
float Drift(float speed)
{
    return fract(Clock.z * speed) + Clock.w * speed;
}

// Converts screen colours (sRGB) to linear light.
vec3 ToLight(vec3 color)
{
    return color * (color * (color * 0.305306011 + 0.682171111) + 0.012522878);
}

// Converts linear light to screen colours (tone mapping). The curve is that of photographic film: very bright light fades softly to white. It is quick because it
// needs no pow().
vec3 ToScreen(vec3 light)
{
    vec3 x = max(light * 1.12 - 0.004, vec3(0.0));
    return x * (6.2 * x + 0.5) / (x * (6.2 * x + 1.7) + 0.06);
}

// Writes linear light, or finished screen colours when no post-processing follows. For the sky and what else has no fog; everything else in the world
// ends in Output() (see fog.glsl). With blend=multiply, colours are factors and no light: white must stay white.
vec4 OutputWithoutFog(vec3 light, float alpha)
{
#if defined(FINISHES) && !defined(BLEND_MULTIPLY)
    return vec4(ToScreen(light), alpha);
#else
    return vec4(light, alpha);
#endif
}

#ifdef VERTEX
layout(location = 0) in vec3 VertexPosition;
layout(location = 1) in vec4 VertexNormal;
layout(location = 2) in vec4 VertexTangent;
layout(location = 3) in vec4 VertexColor;
layout(location = 4) in vec4 VertexUv;
layout(location = 5) in vec4 VertexUv2;
layout(location = 6) in uvec4 VertexBones;
layout(location = 7) in vec4 VertexWeights;
layout(location = 8) in vec4 PlaceX;
layout(location = 9) in vec4 PlaceY;
layout(location = 10) in vec4 PlaceZ;
layout(location = 11) in vec4 ObjectNumbers;
layout(location = 12) in vec4 LightmapPlace;

#ifdef SKINNED
uniform sampler2D _Bones;

void ReadPlace(out vec4 x, out vec4 y, out vec4 z)
{
    x = y = z = vec4(0.0);
    int first = int(ObjectNumbers.x);
#ifdef LEAN
    // The vertices store their two strongest bones first.
    vec2 weights = VertexWeights.xy / max(VertexWeights.x + VertexWeights.y, 0.001);
    for (int i = 0; i < 2; i++)
#else
    vec4 weights = VertexWeights;
    for (int i = 0; i < 4; i++)
#endif
    {
        float weight = weights[i];
        int bone = first + int(VertexBones[i]);
        ivec2 at = ivec2((bone & 255) * 3, bone >> 8);
        x += texelFetch(_Bones, at, 0) * weight;
        y += texelFetch(_Bones, at + ivec2(1, 0), 0) * weight;
        z += texelFetch(_Bones, at + ivec2(2, 0), 0) * weight;
    }
}
#else
void ReadPlace(out vec4 x, out vec4 y, out vec4 z)
{
    x = PlaceX;
    y = PlaceY;
    z = PlaceZ;
}
#endif
#endif
