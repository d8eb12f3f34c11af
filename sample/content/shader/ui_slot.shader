// Draws a picture into a part of a larger texture. The rest of the texture isn't changed.
shader zk/UI/RenderTexture/IconRender
colors screen
property _MainTex texture clear
property _DrawRect vector 0 0 1 1
pass main blend=off cull=off depth=always write=off
---
#include "copy"
#ifdef FRAGMENT
void main()
{
    vec2 at = (Uv - _DrawRect.xy) / max(_DrawRect.zw - _DrawRect.xy, vec2(0.00001));
    if (min(min(at.x, at.y), min(1.0 - at.x, 1.0 - at.y)) < 0.0)
        discard;
    Result = texture(_MainTex, at);
}
#endif
