using static Client.Homeland.ChunkConst;

namespace Sample.World;

/// <summary>The homeland's land made of blocks: a flat yard with a path and a field, surrounded by hills with trees.</summary>
public sealed class BlockLand
{
    public const int Size = 128;
    public const int Rows = Size / ChunkWidth;

    /// <summary>The height of the ground in the yard.</summary>
    public const int Yard = 8;

    public const byte Grass = 1, Soil = 2, Stone = 3, Planks = 4, Farmland = 5, Brick = 6, Trunk = 7, Leaves = 8;

    private const int YardReach = 22, RockLine = 17, TreeSpacing = 9;

    public BlockLand()
    {
        for (int x = 0; x < Size; x++)
            for (int z = 0; z < Size; z++)
                Raise(x, z);
        for (int x = 3; x < Size - TreeSpacing; x += TreeSpacing)
            for (int z = 3; z < Size - TreeSpacing; z += TreeSpacing)
                Plant(x + z * 7 % 5, z + x * 3 % 4);
    }

    /// <summary>The data of all chunks (parts of the land), in the order of their indices.</summary>
    public byte[] Bytes { get; } = new byte[Rows * Rows * ChunkBytes];

    public ref byte this[int x, int y, int z] => ref Bytes[ChunkOf(x, z) * ChunkBytes + ByteOf(x % ChunkWidth, y, z % ChunkWidth)];

    public static bool Contains(int x, int y, int z) => (uint)x < Size && (uint)y < ChunkHeight && (uint)z < Size;

    public static int ChunkOf(int x, int z) => x / ChunkWidth + z / ChunkWidth * Rows;

    /// <summary>Returns how much higher than the yard the land is, before it is divided into blocks. This also works outside of the blocks.</summary>
    public static float RiseAt(float x, float z) => Noise.Step(0, 22, BeyondYard(x, z)) * (8 + Noise.Layers(x / 26, z / 26, 2) * 11);

    private static float BeyondYard(float x, float z) => MathF.Max(MathF.Abs(x - Size / 2), MathF.Abs(z - Size / 2)) - YardReach;

    private static int HeightAt(int x, int z) => Yard + (int)RiseAt(x, z);

    private void Raise(int x, int z)
    {
        int height = HeightAt(x, z);
        for (int y = 0; y < height; y++)
            this[x, y, z] = y < height - 3 || height > RockLine ? Stone : Soil;
        this[x, height - 1, z] = (x, z) switch
        {
            (63 or 64, >= 42 and < 64) => Stone,
            ( >= 69 and < 76, >= 50 and < 57) => Soil,
            _ => height > RockLine ? Stone : Grass,
        };
    }

    private void Plant(int x, int z)
    {
        int foot = HeightAt(x, z);
        if (BeyondYard(x, z) < 3 || foot > RockLine || Noise.At(x * 0.7f, z * 0.7f) < -0.2f)
            return;

        for (int aside = -2; aside <= 2; aside++)
            for (int ahead = -2; ahead <= 2; ahead++)
                for (int y = 3; y < 7 - Math.Max(Math.Abs(aside), Math.Abs(ahead)) - Math.Abs(aside * ahead) / 2; y++)
                    this[x + aside, foot + y, z + ahead] = Leaves;
        for (int y = 0; y < 4; y++)
            this[x, foot + y, z] = Trunk;
    }
}
