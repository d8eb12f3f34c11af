// Blurs everything in front of and behind the focus.
shader Internal/Focus
colors screen
property _MainTex texture black
property _DepthTex texture white
property _Focus vector 10 5 0 0
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#include "depth"
#ifdef FRAGMENT
float Blur(vec2 uv)
{
    float away = abs(Ahead(_DepthTex, uv) - _Focus.x);
    return clamp((away - _Focus.y) / max(_Focus.y * 2.0, 1.0), 0.0, 1.0) * _Focus.z;
}

void main()
{
    vec2 shape = vec2(Screen.y / Screen.x, 1.0);
    float here = Blur(Uv);
    vec4 sum = texture(_MainTex, Uv);
    float weight = 1.0;
    for (int i = 0; i < 12; i++)
    {
        float turn = float(i) * 2.39996;
        float spread = sqrt((float(i) + 0.5) / 12.0);
        vec2 at = Uv + vec2(cos(turn), sin(turn)) * spread * here * shape;
        // Sharp points count little, otherwise sharp objects in front would blur into the background.
        float counts = clamp(Blur(at) / max(here, 0.00001), 0.02, 1.0);
        sum += texture(_MainTex, at) * counts;
        weight += counts;
    }
    Result = sum / weight;
}
#endif
