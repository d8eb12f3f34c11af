// Soft edges of a mask, for materials with _SoftClipL, _SoftClipR, _SoftClipT and _SoftClipB. Belongs to "flat".
#ifdef FRAGMENT
// Fades towards the edges of the mask, over so many units on each side.
float Softly()
{
    vec4 edges = clamp(Inside / max(vec4(_SoftClipL, _SoftClipB, _SoftClipR, _SoftClipT), vec4(0.001)), 0.0, 1.0);
    return edges.x * edges.y * edges.z * edges.w;
}
#endif
