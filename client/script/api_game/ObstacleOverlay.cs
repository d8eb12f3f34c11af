using System.Buffers.Binary;
using System.Numerics;
using Engine.Device;
using Engine.Rendering;

namespace Client.Script;

/// <summary>
/// A developer tool that shows the server's obstacle grid as a flat picture over the scene: red cells are blocked, green ones are free.
/// </summary>
public static class ObstacleOverlay
{
    private const int HeaderSize = 4;
    private const int CellsPerUnit = 10;
    private const int LongestSide = 4096;

    private static readonly Color32 s_Barred = new(255, 0, 0, 255);
    private static readonly Color32 s_Free = new(0, 255, 0, 255);

    /// <summary>The first call reads the grid and shows it; later calls only change its height.</summary>
    public static void Show(string name, float height)
    {
        string objectName = "obsQuad_" + name;
        if (SceneObject.Find(objectName)?.Transform is { } shown)
        {
            shown.Position = shown.Position.WithY(height);
            return;
        }

        try
        {
            string folder = Path.GetFullPath(Path.Combine(Folders.Package, "../conf/sheet_config/scene/obs"));
            string file = Folders.PathInside(folder, name + ".obs") ?? throw new InvalidDataException($"the obstacle file {name} lies outside its folder");
            Lay(objectName, Paint(File.ReadAllBytes(file), out var size), size, height);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Exception(error, $"showing the obstacles of {name}");
        }
    }

    /// <summary>
    /// The file contains the width and depth in world units, followed by one bit for each cell, column by
    /// column. For a large grid, cells are skipped.
    /// </summary>
    public static Texture2D Paint(ReadOnlySpan<byte> file, out Vector2 size)
    {
        size = file.Length < HeaderSize ? default : new(BinaryPrimitives.ReadUInt16LittleEndian(file), BinaryPrimitives.ReadUInt16LittleEndian(file[2..]));
        long columns = (long)size.X * CellsPerUnit;
        long rows = (long)size.Y * CellsPerUnit;
        if (columns * rows == 0 || (file.Length - HeaderSize) * 8L < columns * rows)
            throw new InvalidDataException("the obstacle file is shorter than its grid");

        var picture = new Texture2D((int)Math.Min(columns, LongestSide), (int)Math.Min(rows, LongestSide)) { Filter = TextureFilter.Point };
        var pixels = picture.Pixels;
        for (int x = 0; x < picture.Width; x++)
        {
            long column = x * columns / picture.Width * rows;
            for (int y = 0; y < picture.Height; y++)
            {
                long bit = column + y * rows / picture.Height;
                pixels[y * picture.Width + x] = (file[HeaderSize + (int)(bit / 8)] >> (int)(bit % 8) & 1) == 1 ? s_Barred : s_Free;
            }
        }
        picture.Apply();
        return picture;
    }

    private static void Lay(string objectName, Texture2D picture, Vector2 size, float height)
    {
        var quad = new SceneObject(objectName) { Layer = LayerUtils.NpcLayer };
        quad.Transform.LocalScale = new Vector3(size, 1);
        quad.Transform.Position = new Vector3(size.X / 2, height, size.Y / 2);
        quad.Transform.Rotation = Rotations.FromEuler(90, 0, 0);
        var renderer = quad.AddComponent<MeshRenderer>();
        renderer.Mesh = MeshShapes.Quad;
        renderer.Material = new Material("Sprites/Default") { MainTexture = picture };
    }
}
