// Rings that spread around raindrops. Red and green hold the slope of the water, blue the height of the ring. In the texture of the drops, red says
// how near the drop is, green and blue in which direction, and alpha at what time it falls.
shader Effects/Ripples
colors screen
property _MainTex texture black
property _RainIntensity float 1
property _RainTime vector 0 0 0 0
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 4; i++)
    {
        vec4 drop = texture(_MainTex, Uv + vec2(0.37, 0.61) * float(i));
        float age = fract(drop.a + _RainTime[i]);
        float crest = max(1.0 - abs(age - 1.0 + drop.r) * 7.0, 0.0) * (1.0 - age) * step(0.02, drop.r);
        sum += vec3(drop.gb - 0.5, 1.0) * crest * clamp(_RainIntensity * 4.0 - float(i), 0.0, 1.0);
    }

    Result = vec4(sum + vec3(0.5, 0.5, 0.0), 1.0);
}
#endif
