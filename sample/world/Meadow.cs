/*
 * Grows grass and flowers in square cells and draws those near the main camera and in its view.
 * OnLateUpdate goes through the cells around the camera and calls Grow for a cell it meets for the
 * first time. The result stays in _cells, so a later change of Density affects only cells that
 * have not grown yet.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.World;

/// <summary>Draws tufts of grass around the main camera, cell by cell, each with one call.</summary>
[UpdateOrder(100)]
public sealed class Meadow : Component
{
    private const int CellSize = 8;

    private readonly Dictionary<(int, int), Cell> _cells = [];

    private sealed record Cell(Bounds Bounds, Matrix4x4[] Grass, Matrix4x4[] Flowers);

    public Material Grass { get; set; } = null!;
    public Material Flowers { get; set; } = null!;
    public Mesh Tuft { get; set; } = null!;

    /// <summary>How far from the camera grass grows, in metres.</summary>
    public float Reach { get; set; } = 44;

    /// <summary>Tufts on a square metre.</summary>
    public float Density { get; set; } = 1.6f;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera)
            return;

        float reach = Reach * QualitySettings.Current.LodBias;
        var eye = camera.Transform.Position;
        var frustum = camera.Frustum;
        // A reach of 44 gives 6 cells to each side, so 13 x 13 are checked. Floor is needed for
        // negative places: -3 belongs to cell -1, but a cast would give 0.
        int around = (int)(reach / CellSize) + 1, middleX = (int)MathF.Floor(eye.X / CellSize), middleZ = (int)MathF.Floor(eye.Z / CellSize);
        for (int z = middleZ - around; z <= middleZ + around; z++)
            for (int x = middleX - around; x <= middleX + around; x++)
            {
                var cell = _cells.TryGetValue((x, z), out var known) ? known : _cells[(x, z)] = Grow(x, z);
                float away = Vector3.Distance(cell.Bounds.Center, eye);
                if (away > reach || !frustum.Touches(cell.Bounds))
                    continue;

                // Fewer tufts further away: the ground has the same colour.
                float part = Math.Clamp(1.25f - away / reach, 0.15f, 1);
                // Draws only the first tufts of each array: all up to a quarter of the reach, a
                // quarter of them at its end. They grew at random places, so the first ones are
                // spread over the whole cell.
                Drawing.DrawInstanced(Tuft, 0, Grass, cell.Grass.AsSpan(0, (int)(cell.Grass.Length * part)), Owner.Layer);
                Drawing.DrawInstanced(Tuft, 0, Flowers, cell.Flowers.AsSpan(0, (int)(cell.Flowers.Length * part)), Owner.Layer);
            }
    }

    private Cell Grow(int cellX, int cellZ)
    {
        // The seed depends only on the cell, so a cell grows the same way in each run. Another
        // call to random in between changes all later tufts.
        var random = new Random(cellX * 7919 + cellZ);
        var grass = new List<Matrix4x4>();
        // Flowers grow only in patches where the noise is above 0.35, and there in about half of
        // the tufts.
        var flowers = new List<Matrix4x4>();
        int count = (int)(CellSize * CellSize * Density);
        for (int i = 0; i < count; i++)
        {
            float x = (cellX + random.NextSingle()) * CellSize, z = (cellZ + random.NextSingle()) * CellSize;
            float height = Ground.HeightAt(x, z), thick = Noise.Layers(x / 9, z / 9, 2);
            // Keeps low ground, the path, steep slopes and a circle with a radius of 19 free. The
            // noise moves the edge of the path between 1.45 and 2.95, so that it looks uneven.
            if (height < 1.2f || Ground.PathDistance(new Vector2(x, z)) < 2.2f + thick || Ground.NormalAt(x, z).Y < 0.78f || Vector2.Distance(new Vector2(x, z), new Vector2(-34, 52)) < 19)
                continue;
            float size = (0.75f + random.NextSingle() * 0.5f) * (1 + thick * 0.7f);
            var place = Matrix4x4.CreateScale(size, size * (0.8f + random.NextSingle() * 0.5f), size) * Matrix4x4.CreateRotationY(random.NextSingle() * MathF.Tau) * Matrix4x4.CreateTranslation(x, height - 0.04f, z);
            (Noise.At(x / 5 + 40, z / 5) > 0.35f && random.Next(2) == 0 ? flowers : grass).Add(place);
        }

        var middle = Ground.PlaceAt((cellX + 0.5f) * CellSize, (cellZ + 0.5f) * CellSize);
        return new Cell(new Bounds(middle, new Vector3(CellSize * 0.6f, 3, CellSize * 0.6f)), grass.ToArray(), flowers.ToArray());
    }
}
