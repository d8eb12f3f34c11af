namespace Engine.Rendering;

/// <summary>Up to four bones that move a vertex; the weights add up to 255.</summary>
public record struct BoneWeight(byte Bone0, byte Bone1, byte Bone2, byte Bone3, byte Weight0, byte Weight1, byte Weight2, byte Weight3)
{
    public static BoneWeight Whole(int bone) => new((byte)bone, 0, 0, 0, 255, 0, 0, 0);

    public static BoneWeight Between(int a, int b, float partOfB)
    {
        byte weight = (byte)MathF.Round(Math.Clamp(partOfB, 0, 1) * 255);
        return new((byte)a, (byte)b, 0, 0, (byte)(255 - weight), weight, 0, 0);
    }
}
