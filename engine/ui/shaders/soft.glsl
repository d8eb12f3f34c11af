// Soft edges for masks, for materials with _SoftClipL, _SoftClipR, _SoftClipT and _SoftClipB. Include "flat" first.
#ifdef FRAGMENT
// Returns a value that goes down to 0 towards the edges of the mask. The properties say over how many units, for each side.
float Softly()
{
    vec4 edges = clamp(Inside / max(vec4(_SoftClipL, _SoftClipB, _SoftClipR, _SoftClipT), vec4(0.001)), 0.0, 1.0);
    return edges.x * edges.y * edges.z * edges.w;
}
#endif
