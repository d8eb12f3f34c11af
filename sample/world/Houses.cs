using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.World;

/// <summary>
/// Creates houses, halls and towers with stone bases, red posts, white walls and curved tiled roofs. The mesh has separate parts for the roof, walls,
/// wood, stone and lamps.
/// </summary>
public sealed partial class Houses
{
    /// <summary>The name of the part with the ridges of the roof. Nobody may stand on it, because players could get stuck at its end.</summary>
    public const string Ridges = "Ridges";

    /// <summary>The name of the part with everything above the stone base.</summary>
    public const string Shell = "Shell";

    private readonly MeshBuilder _roof = new(), _ridges = new();
    private readonly MeshBuilder _wall = new();
    private readonly MeshBuilder _wood = new();
    private readonly MeshBuilder _stone = new();
    private readonly MeshBuilder _lamp = new();

    /// <summary>The boxes that nobody can walk through, without the roofs.</summary>
    public List<(Vector3 Middle, Vector3 Size)> Solids { get; } = [];

    /// <summary>True if nobody should walk on it, even if it is low enough.</summary>
    public bool IsFurniture { get; private init; }

    /// <summary>The middle and radius of the ball that its cloth fills.</summary>
    public Vector4 Cover { get; private init; }

    /// <summary>True if people can be below its roof. The roof must then not hide them.</summary>
    public bool IsOpen { get; private init; }

    /// <summary>A roof on four posts.</summary>
    public static Houses Shelter(float width)
    {
        const float Height = 4.6f;
        var shelter = new Houses { IsOpen = true };
        for (int i = 0; i < 4; i++)
        {
            var foot = new Vector3((i % 2 - 0.5f) * width, -0.3f, (i / 2 - 0.5f) * width);
            shelter.Post(foot, Height + 0.3f, 0.18f);
            shelter.Solids.Add((foot with { Y = Height / 2 }, new Vector3(0.36f, Height, 0.36f)));
        }
        shelter.Ceiling(Height - 0.15f, new Vector2(width / 2 + 0.1f));
        shelter._wood.Color = new Color32(176, 56, 42);
        foreach (float side in (ReadOnlySpan<float>)[-width / 2, 0, width / 2])
        {
            shelter._wood.Box(new Vector3(side, Height - 0.2f, 0), new Vector3(0.24f, 0.3f, width + 0.6f), 0.4f);
            shelter._wood.Box(new Vector3(0, Height - 0.2f, side), new Vector3(width + 0.6f, 0.28f, 0.24f), 0.4f);
        }
        shelter.Lamp(new Vector3(0, Height - 0.75f, 0), 0.3f);
        shelter.Roof(width + 2.4f, width + 2.4f, Height, 2.4f, 0.05f);
        return shelter;
    }

    /// <summary>A house with one storey and a roof.</summary>
    public static Houses Hall(float width, float depth, float height = 3.2f)
    {
        var house = new Houses();
        house.Foot(width + 1.6f, depth + 1.6f, 0.7f);
        house.Storey(width, depth, 0.7f, height, bays: Math.Max((int)(width / 2.4f), 2));
        house.Roof(width + 2.6f, depth + 2.6f, 0.7f + height, height * 0.85f, width * 0.32f);
        return house;
    }

    /// <summary>
    /// The storeys of a tower, each smaller than the one below, and the height of each. They are separate, so that the upper ones can be faded alone.
    /// </summary>
    public static IEnumerable<(Houses Storey, float Height)> Tower(float width, int storeys)
    {
        const float FootHeight = 1.2f, RoofHeight = 1.35f, TopHeight = 3, Overlap = 0.25f;
        float height = 0;
        for (int i = 0; i < storeys; i++)
        {
            bool isTop = i == storeys - 1;
            float foot = i == 0 ? FootHeight : 0, size = width * (1 - i * 0.13f), eaves = foot + 3.4f - i * 0.2f;
            var tower = new Houses();
            if (i == 0)
                tower.Foot(width + 3, width + 3, foot);
            tower.Storey(size, size, foot, eaves - foot, bays: 3);
            tower.Roof(size + 3, size + 3, eaves, isTop ? TopHeight : RoofHeight, isTop ? 0.05f : size * 0.36f);
            if (isTop)
                tower.Spire(eaves + TopHeight - 0.2f);
            yield return (tower, height);
            height += eaves + RoofHeight - Overlap;
        }
    }

    /// <summary>Two posts with a double beam and a small roof, for walking through.</summary>
    public static Houses Gate(float width)
    {
        var gate = new Houses { IsOpen = true };
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            gate._stone.Box(new Vector3(side * width / 2, 0.35f, 0), new Vector3(1, 0.9f, 1), 0.5f);
            gate.Solids.Add((new Vector3(side * width / 2, 2.4f, 0), new Vector3(0.9f, 5, 0.9f)));
            gate.Post(new Vector3(side * width / 2, 0.7f, 0), 4.4f, 0.24f);
            gate.Lamp(new Vector3(side * (width / 2 - 0.75f), 3.4f, 0), 0.3f);
        }
        gate._wood.Color = new Color32(158, 52, 40);
        gate._wood.Box(new Vector3(0, 4.1f, 0), new Vector3(width + 1, 0.3f, 0.32f), 0.5f);
        gate._wood.Box(new Vector3(0, 4.9f, 0), new Vector3(width + 1.8f, 0.34f, 0.4f), 0.5f);
        gate._wood.Color = s_gold;
        gate._wood.Box(new Vector3(0, 4.5f, 0), new Vector3(width * 0.28f, 0.6f, 0.2f), 0.5f);
        gate._wood.Color = new Color32(46, 70, 98);
        gate._wood.Box(new Vector3(0, 4.49f, 0), new Vector3(width * 0.28f - 0.12f, 0.36f, 0.22f), 0.5f);
        gate.Ceiling(5, new Vector2(width / 2 + 0.9f, 0.72f));
        gate.Roof(width + 3, 2.4f, 5.1f, 1.1f, width * 0.5f);
        return gate;
    }

    public SceneObject Build(string name, Transform parent, Vector3 place, float yaw, HouseMaterials materials)
    {
        var house = new SceneObject(name, parent);
        house.Transform.LocalPosition = place;
        house.Transform.LocalEulerAngles = new Vector3(0, yaw, 0);
        var shell = new SceneObject(Shell, house.Transform);
        foreach (var (builder, material) in (ReadOnlySpan<(MeshBuilder, Material)>)[(_roof, materials.Roof), (_ridges, materials.Roof), (_wall, materials.Wall),
            (_wood, materials.Wood), (_stone, materials.Stone), (_lamp, materials.Lamp)])
        {
            if (builder.TriangleCount == 0)
                continue;
            var part = new SceneObject(builder == _ridges ? Ridges : "Part", builder == _stone ? house.Transform : shell.Transform).AddComponent<MeshRenderer>();
            part.Mesh = builder.Build(name);
            part.SharedMaterial = material;
        }
        return house;
    }

    private void Spire(float y)
    {
        _wood.Color = new Color32(226, 178, 84);
        _wood.Place = Matrix4x4.CreateTranslation(0, y, 0);
        _wood.Lathe(8, [new(0.35f, 0), new(0.42f, 0.3f), new(0.12f, 0.6f), new(0.3f, 0.9f), new(0.1f, 1.2f), new(0.2f, 1.45f), new(0.06f, 1.8f), new(0, 3)]);
    }

    // Adds a stone base with steps all around. The steps are low enough to walk up, so that nobody gets stuck at the edge.
    private void Foot(float width, float depth, float height)
    {
        const float MostRise = 0.35f, Tread = 0.8f;
        int rises = (int)MathF.Ceiling(height / MostRise - 0.01f);
        for (int i = 0; i < rises; i++)
            Plinth(default, new Vector3(width + i * Tread, height * (rises - i) / rises, depth + i * Tread));
    }

    // The block continues into the ground, because the ground may slope.
    private void Plinth(Vector3 foot, Vector3 size)
    {
        Solids.Add((foot + new Vector3(0, size.Y / 2 - 0.5f, 0), size + new Vector3(0, 1, 0)));
        _stone.Box(foot + new Vector3(0, size.Y / 2 - 1.5f, 0), size + new Vector3(0, 3, 0), 0.4f);
    }

    private void Storey(float width, float depth, float y, float height, int bays)
    {
        Solids.Add((new Vector3(0, y + height / 2, 0), new Vector3(width, height, depth)));
        Walls(y, height, width - 0.3f, depth - 0.3f);
        _wood.Color = new Color32(104, 62, 42);
        Beams(y + height - 0.16f, new Vector3(width + 0.1f, 0.32f, depth + 0.1f));
        Beams(y + 0.12f, new Vector3(width + 0.05f, 0.24f, depth + 0.05f));
        for (int i = 0; i <= bays; i++)
        {
            float x = (i / (float)bays - 0.5f) * width;
            Post(new Vector3(x, y, -depth / 2), height, 0.16f);
            Post(new Vector3(x, y, depth / 2), height, 0.16f);
            if (i == bays)
                continue;
            float middle = x + width / bays / 2;
            Window(new Vector3(middle, y + height * 0.52f, -depth / 2 + 0.12f), width / bays * 0.62f, height * (i == bays / 2 ? 0.74f : 0.46f), i == bays / 2);
        }
        for (int i = 1; i < 3; i++)
        {
            Post(new Vector3(-width / 2, y, (i / 3f - 0.5f) * depth), height, 0.14f);
            Post(new Vector3(width / 2, y, (i / 3f - 0.5f) * depth), height, 0.14f);
        }
        Lamp(new Vector3(-width / bays * 0.5f - 0.1f, y + height * 0.78f, -depth / 2 - 0.62f), 0.24f);
        Lamp(new Vector3(width / bays * 0.5f + 0.1f, y + height * 0.78f, -depth / 2 - 0.62f), 0.24f);
    }

    // There is no ceiling, because the camera can be between it and the roof.
    private void Walls(float y, float height, float width, float depth)
    {
        Vector3 up = new(0, height, 0), left = new(-width / 2, y, -depth / 2), right = left with { X = width / 2 }, farLeft = left with { Z = depth / 2 },
            farRight = right with { Z = depth / 2 };
        foreach (var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)[(left, right), (right, farRight), (farRight, farLeft), (farLeft, left)])
            _wall.Face(from, from + up, to + up, to, 0.35f);
    }

    // Adds four beams around a storey.
    private void Beams(float y, Vector3 size)
    {
        const float Thick = 0.26f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            _wood.Box(new Vector3(0, y, side * (size.Z - Thick) / 2), size with { Z = Thick }, 0.4f);
            _wood.Box(new Vector3(side * (size.X - Thick) / 2, y, 0), new Vector3(Thick, size.Y, size.Z - Thick * 2), 0.4f);
        }
    }

    private void Window(Vector3 middle, float width, float height, bool isDoor)
    {
        _wood.Color = new Color32(92, 50, 36);
        Panel(_wood, middle, new Vector3(width + 0.16f, height + 0.16f, 0.14f));
        _lamp.Color = isDoor ? new Color32(120, 84, 52) : new Color32(255, 226, 170);
        Panel(_lamp, middle - new Vector3(0, 0, 0.06f), new Vector3(width, height, 0.1f));
        _wood.Color = new Color32(74, 40, 30);
        for (int i = 1; i < 4; i++)
            Panel(_wood, middle + new Vector3((i / 4f - 0.5f) * width, 0, -0.12f), new Vector3(0.05f, height, 0.05f));
        for (int i = 1; i < 3; i++)
            Panel(_wood, middle + new Vector3(0, (i / 3f - 0.5f) * height, -0.12f), new Vector3(width, 0.05f, 0.05f));
    }

    // Only visible from below, because the camera can be above it.
    private void Ceiling(float y, Vector2 half)
        => _wall.Face(new Vector3(-half.X, y, half.Y), new Vector3(-half.X, y, -half.Y), new Vector3(half.X, y, -half.Y), new Vector3(half.X, y, half.Y), 0.4f);

    // Adds a box without a back side. So a camera inside the house can look out through its walls.
    private static void Panel(MeshBuilder part, Vector3 middle, Vector3 size)
    {
        Vector3 half = size / 2, x = new(half.X, 0, 0), y = new(0, half.Y, 0), front = middle - new Vector3(0, 0, half.Z), back = middle + new Vector3(0, 0, half.Z);
        part.Face(front - x - y, front - x + y, front + x + y, front + x - y, 0.4f);
        part.Face(front + x - y, front + x + y, back + x + y, back + x - y, 0.4f);
        part.Face(back - x - y, back - x + y, front - x + y, front - x - y, 0.4f);
        part.Face(front - x + y, back - x + y, back + x + y, front + x + y, 0.4f);
        part.Face(back - x - y, front - x - y, front + x - y, back + x - y, 0.4f);
    }

    private void Post(Vector3 foot, float height, float radius)
    {
        _wood.Color = new Color32(176, 56, 42);
        _wood.Place = Matrix4x4.CreateTranslation(foot);
        _wood.Lathe(8, [new(radius * 1.15f, 0), new(radius, height * 0.06f), new(radius, height)]);
        _wood.Place = Matrix4x4.Identity;
    }

    private void Lamp(Vector3 middle, float size)
    {
        Paper(Matrix4x4.CreateScale(size / 0.37f) * Matrix4x4.CreateTranslation(middle), sides: 10);
        _wood.Color = new Color32(80, 50, 30);
        _wood.Box(middle + new Vector3(0, size * 1.3f, 0), new Vector3(0.04f, size * 0.7f, 0.04f));
    }

    // Adds four curved slopes whose corners are raised, with a dark underside and round ridges.
    private void Roof(float width, float depth, float eaves, float height, float ridge)
    {
        Vector3 Point(int side, float across, float up)
        {
            bool front = side < 2;
            float half = front ? width / 2 : depth / 2, reach = front ? depth / 2 : width / 2;
            float top = front ? ridge : 0, topOut = front ? 0 : ridge;
            float lift = MathF.Pow(MathF.Abs(across), 4) * (1 - up) * (1 - up) * height * 0.24f;
            float y = eaves + height * (0.35f * up + 0.65f * up * up) + lift;
            float along = across * float.Lerp(half, top, up), away = float.Lerp(reach, topOut, up);
            return side switch
            {
                0 => new Vector3(along, y, -away),
                1 => new Vector3(-along, y, away),
                2 => new Vector3(away, y, along),
                _ => new Vector3(-away, y, -along)
            };
        }

        const int Across = 10, Up = 5;
        for (int side = 0; side < 4; side++)
        {
            float length = side < 2 ? width : depth;
            int first = 0;
            for (int up = 0; up <= Up; up++)
                for (int across = 0; across <= Across; across++)
                {
                    float a = across * 2f / Across - 1, u = up / (float)Up;
                    var place = Point(side, a, u);
                    var normal = Vector3.Cross(Point(side, a, u + 0.02f) - place, Point(side, a + 0.02f, MathF.Min(u, 0.97f)) - Point(side, a, MathF.Min(u, 0.97f))).Normalized();
                    int corner = _roof.Add(place, normal, new Vector2(a * length * 0.5f * float.Lerp(1, 0.5f, u) / 2.2f, u * (depth + height) / 5));
                    if (up == 0 && across == 0)
                        first = corner;
                }
            for (int up = 0; up < Up; up++)
                for (int across = 0; across < Across; across++)
                {
                    int a = first + up * (Across + 1) + across, b = a + Across + 1;
                    _roof.Quad(a, b, b + 1, a + 1);
                }

            Eaves(Point, side, Across);
            Ridge(Enumerable.Range(0, 6).Select(i => Point(side, side < 2 ? 1 : -1, i / 5f)).ToArray(), 0.13f);
        }
        Ridge([new Vector3(-ridge - 0.35f, eaves + height + 0.12f, 0), new Vector3(-ridge * 0.5f, eaves + height, 0), new Vector3(ridge * 0.5f, eaves + height, 0),
            new Vector3(ridge + 0.35f, eaves + height + 0.12f, 0)], 0.2f);
    }

    private void Eaves(Func<int, float, float, Vector3> point, int side, int count)
    {
        _wood.Color = new Color32(112, 46, 36);
        _wall.Color = new Color32(206, 150, 112);
        for (int i = 0; i < count; i++)
        {
            float a = i * 2f / count - 1, b = (i + 1) * 2f / count - 1;
            Vector3 left = point(side, a, 0), right = point(side, b, 0);
            var down = new Vector3(0, -0.22f, 0);
            _wood.Face(left + down, left, right, right + down, 0.5f);
            Vector3 innerLeft = point(side, a, 0.42f), innerRight = point(side, b, 0.42f);
            innerLeft.Y = innerRight.Y = point(side, 0, 0).Y - 0.1f; // at the same height, so that there are no gaps between the boards
            _wall.Face(innerLeft, left + down, right + down, innerRight, 0.5f);
        }
        _wall.Color = Color32.White;
    }

    // Adds a round ridge with closed ends that is partly inside the slopes. Its normals point up like those of the roof, so that both are cut open
    // together.
    private void Ridge(Vector3[] points, float size)
    {
        const float Tilt = 0.35f, Tiles = 0.3f;
        ReadOnlySpan<(float Across, float Up)> outline = [(-1, -1.2f), (-0.6f, 1.3f), (0.6f, 1.3f), (1, -1.2f)];
        _ridges.Color = new Color32(150, 150, 160);
        for (int i = 1; i < points.Length; i++)
        {
            Vector3 from = points[i - 1], to = points[i], side = Vector3.Cross(Vector3.UnitY, to - from).Normalized();
            float length = Vector3.Distance(from, to) * Tiles;
            int first = _ridges.VertexCount;
            foreach (var (across, up) in outline)
            {
                Vector3 away = (side * across + Vector3.UnitY * up) * size, normal = (Vector3.UnitY + side * across * Tilt).Normalized();
                float v = across * size * Tiles;
                _ridges.Add(from + away, normal, new Vector2(0, v));
                _ridges.Add(to + away, normal, new Vector2(length, v));
            }

            for (int corner = first; corner < first + 6; corner += 2)
                _ridges.Quad(corner, corner + 1, corner + 3, corner + 2);
            if (i == 1)
                _ridges.Quad(first, first + 2, first + 4, first + 6);
            if (i == points.Length - 1)
                _ridges.Quad(first + 7, first + 5, first + 3, first + 1);
        }
        _ridges.Color = Color32.White;
    }
}

/// <summary>The materials for the parts of a house.</summary>
public sealed record HouseMaterials(Material Roof, Material Wall, Material Wood, Material Stone, Material Lamp);
