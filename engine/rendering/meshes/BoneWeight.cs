namespace Engine.Rendering;

/// <summary>Up to four bones that move a vertex, and how much each counts. The weights add up to 255.</summary>
public record struct BoneWeight(byte Bone0, byte Bone1, byte Bone2, byte Bone3, byte Weight0, byte Weight1, byte Weight2, byte Weight3)
{
    public static BoneWeight Whole(int bone) => new(NumberOf(bone), 0, 0, 0, 255, 0, 0, 0);

    /// <summary>Returns a bone's number as weights contain it. A mesh has at most 256 bones.</summary>
    public static byte NumberOf(int bone)
        => bone is >= 0 and <= byte.MaxValue ? (byte)bone : throw new ArgumentOutOfRangeException(nameof(bone), bone, "A mesh has at most 256 bones");

    /// <summary>Returns the same weights, sorted from the strongest bone to the weakest.</summary>
    internal readonly BoneWeight StrongestFirst()
    {
        Span<(byte Weight, byte Bone)> all = [(Weight0, Bone0), (Weight1, Bone1), (Weight2, Bone2), (Weight3, Bone3)];
        all.Sort(static (a, b) => b.Weight.CompareTo(a.Weight));
        return new BoneWeight(all[0].Bone, all[1].Bone, all[2].Bone, all[3].Bone, all[0].Weight, all[1].Weight, all[2].Weight, all[3].Weight);
    }
}
