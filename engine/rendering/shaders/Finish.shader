// The last step of drawing: adds glow, exposure, colour changes and darker corners, then converts linear light to screen colours (tone mapping).
shader Internal/Finish
colors screen
property _MainTex texture black
property _BloomTex texture black
property _Bloom vector 0 0 0 0
property _Grading vector 1 1 1 0
property _Filter vector 1 1 1 0
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec4 gathered = texture(_MainTex, Uv);
    vec3 light = gathered.rgb;
    if (_Bloom.x > 0.0)
        light += texture(_BloomTex, Uv).rgb * _Bloom.x;
    light *= _Grading.x * _Filter.rgb;
    vec2 corner = Uv - 0.5;
    light *= 1.0 - dot(corner, corner) * _Bloom.y * 2.0;
    vec3 color = ToScreen(light);
    float grey = dot(color, vec3(0.299, 0.587, 0.114));
    color = mix(vec3(grey), color, _Grading.z);
    color = (color - 0.5) * _Grading.y + 0.5;
    Result = vec4(clamp(color, 0.0, 1.0), gathered.a);
}
#endif
