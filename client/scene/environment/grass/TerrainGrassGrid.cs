using System.Numerics;

namespace Client.Scene;

/// <summary>One cell of a <see cref="TerrainGrass"/>. Each square metre can have one tuft.</summary>
[Authored]
public sealed class TerrainGrassGrid
{
    private const float Jitter = 0.2f;
    private const int Densities = 3;

    public ushort x;
    public ushort z;
    public float height_min = float.MaxValue;
    public float height_max = float.MinValue;

    /// <summary>The height of each square metre, or <see cref="TerrainGrass.GrassHeightInvalid"/> if it has no grass. Each row has the same x.</summary>
    public float[]? heights;

    // All tufts. For a lower density, only the first part of this array is used.
    private Matrix4x4[]? matrixs;

    public Bounds BoundsFor(int gridSize) => new(
        new Vector3((x + 0.5f) * gridSize, (height_max + height_min) / 2, (z + 0.5f) * gridSize),
        new Vector3(gridSize, height_max - height_min + 2, gridSize) / 2);

    /// <summary>Returns a third, two thirds or all of the tufts. They are placed when this is called for the first time.</summary>
    public ReadOnlySpan<Matrix4x4> Tufts(EGrassDetail density, int gridSize, float scale)
    {
        matrixs ??= Sow(gridSize, scale);
        int low = (matrixs.Length + 2) / Densities, medium = (matrixs.Length + 1) / Densities;
        return matrixs.AsSpan(0, density switch { EGrassDetail.Low => low, EGrassDetail.Medium => low + medium, _ => matrixs.Length });
    }

    private Matrix4x4[] Sow(int gridSize, float scale)
    {
        List<Matrix4x4> tufts = [];
        for (int i = 0; i < Math.Min(heights?.Length ?? 0, gridSize * gridSize); i++)
        {
            if (heights![i] <= TerrainGrass.GrassHeightInvalid)
                continue;
            float placeX = x * gridSize + i / gridSize + 0.5f + GameRandom.Range(-Jitter, Jitter);
            float placeZ = z * gridSize + i % gridSize + 0.5f + GameRandom.Range(-Jitter, Jitter);
            var turned = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(Angles.ToRadians(GameRandom.Range(0, 180)));
            tufts.Add(turned with { Translation = new Vector3(placeX, heights[i], placeZ) });
        }

        return [.. tufts.Index().OrderBy(tuft => tuft.Index % Densities).Select(tuft => tuft.Item)];
    }
}
