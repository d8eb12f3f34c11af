using Engine.Animation;

namespace Client.Cinema;

/// <summary>Reads a motion-capture file and makes a clip of it.</summary>
[Pending("cinema")]
public sealed partial class BPPReader
{
    public bool LoadBppBin(byte[] bytes) => false;

    public AnimationClip? CreateTposeAnim_BPP(bool legacy) => null;
}
