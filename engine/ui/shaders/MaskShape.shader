// The shape of a stencil mask. It draws no colour and only marks where the picture isn't transparent.
shader UI/MaskShape
queue 3000
colors screen
property _MainTex texture white
property _Color color 1 1 1 1
pass main blend=off cull=off depth=always write=off mask=0
---
#include "flat"
#ifdef VERTEX
void main()
{
    FLAT_VERTEX
}
#endif
#ifdef FRAGMENT
void main()
{
    Clip();
    if (texture(_MainTex, Uv.xy).a * Tint.a < 0.5)
        discard;
    Result = vec4(0.0);
}
#endif
