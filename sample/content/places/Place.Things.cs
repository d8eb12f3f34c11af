using System.Numerics;
using Engine;
using Engine.Navigation;
using Engine.Physics;
using Engine.Rendering;
using Sample.World;

namespace Sample.Content.Places;

// The part for everything that is built on the land, with its colliders and layers.
internal abstract partial class Place
{
    /// <summary>The layer for objects that fade when they hide the player. They don't push the camera forwards.</summary>
    protected const string SeenThrough = "Default_IgnoreCam";

    private const float StairRise = 0.2f, StepHeight = 0.9f, LeastWallHeight = 2, BlockTexture = 0.3f;

    /// <summary>When a character's feet touch an obstacle that isn't higher above them than this, the game lifts the character onto it.</summary>
    private const float LiftHeight = 3;

    /// <summary>At this distance characters touch an obstacle.</summary>
    private const float KeptAway = 0.6f;

    private readonly List<(Vector2 Middle, float Radius)> _taken = [];

    /// <summary>Keeps plants away from a place.</summary>
    protected void Reserve(float x, float z, float radius) => _taken.Add((new Vector2(x, z), radius));

    /// <summary>Adds a solid block. The position is the middle of its top.</summary>
    protected SceneObject Block(string blockName, Vector3 top, Vector3 size, Material material, string layer = "Building", float yaw = 0)
    {
        var builder = new MeshBuilder();
        var middle = new Vector3(0, -size.Y / 2, 0);
        AddTop(builder, size);
        builder.Box(middle, size, BlockTexture);
        SceneObject block = Add(blockName, layer, top, yaw);
        Show(block, new Form(builder.Build(blockName), null, 0, material));
        AddBox(block, middle, size);
        if (layer == SeenThrough)
            block.AddComponent<SeeThrough>();
        ReserveUnder(block, size);
        return block;
    }

    // At the lowest quality, light is only calculated at the vertices. A large top gets additional vertices slightly above the box; otherwise a
    // single lamp would light all of it.
    private static void AddTop(MeshBuilder builder, Vector3 size)
    {
        const float Cell = 2.5f, Above = 0.01f;
        int columns = (int)MathF.Ceiling(size.X / Cell), rows = (int)MathF.Ceiling(size.Z / Cell);
        if (columns * rows < 8)
            return;
        for (int row = 0; row <= rows; row++)
            for (int column = 0; column <= columns; column++)
            {
                var spot = new Vector3(size.X * column / columns, 0, size.Z * row / rows);
                int corner = builder.Add(spot - size.WithY(0) / 2 + new Vector3(0, Above, 0), Vector3.UnitY, spot.XZ() * BlockTexture);
                if (row > 0 && column > 0)
                    builder.Quad(corner - columns - 2, corner - 1, corner, corner - columns - 1);
            }
    }

    /// <summary>
    /// Adds the planks of a pier. The camera of characters on the pier stays above the planks. For swimmers next to the pier, the planks fade.
    /// </summary>
    protected void PierDeck(string deckName, Vector3 top, Vector3 size)
    {
        // The collider that makes the planks fade is lowered, so that a camera that looks up from the deck doesn't touch it.
        SceneObject planks = Block(deckName, top, size, kit.Planks, SeenThrough);
        planks.GetComponent<SeeThrough>()!.EyeRoom = 0;
        planks.GetComponent<BoxCollider>()!.Centre -= new Vector3(0, 0.2f, 0);

        // The real surface can only be hit from above.
        float x = size.X / 2, z = size.Z / 2;
        var surface = new MeshBuilder();
        surface.Face(new(-x, 0, -z), new(-x, 0, z), new(x, 0, z), new(x, 0, -z), 1);
        Add(deckName, "Building", top).AddComponent<MeshCollider>().Mesh = surface.Build(deckName);
    }

    /// <summary>Adds a block that characters must walk around. If it isn't higher than a step, they can walk over it.</summary>
    protected void Obstacle(string blockName, Vector3 top, Vector3 size, Material material, string layer = "Building", float yaw = 0)
    {
        SceneObject block = Block(blockName, top, size, material, layer, yaw);
        if (size.Y > StepHeight)
            KeepAway(block, new Vector3(0, -size.Y / 2, 0), size);
    }

    /// <summary>
    /// Adds stairs that rise along their own z axis. The position is the middle of the lowest edge. For characters they are a smooth ramp.
    /// </summary>
    protected SceneObject Stairs(Vector3 foot, float yaw, Vector3 size)
    {
        // The inside of the stairs is empty, because they are cut open where they hide the player. The steps are slightly inclined: vertical faces
        // count as sides, which stay visible for characters next to the stairs.
        const float Bottom = -1, Texture = 0.3f, Lean = 0.2f;
        var steps = new MeshBuilder();
        int count = (int)MathF.Round(size.Y / StairRise);
        Vector3 At(int side, float y, float z) => new(side * size.X / 2, y, z);
        float lower = 0;
        for (int i = 0; i < count; i++)
        {
            float top = size.Y * (i + 0.5f) / count, near = size.Z * i / count, far = size.Z * (i + 1) / count, edge = near + (top - lower) * Lean;
            steps.Face(At(-1, lower, near), At(-1, top, edge), At(1, top, edge), At(1, lower, near), Texture);
            steps.Face(At(-1, top, edge), At(-1, top, far), At(1, top, far), At(1, top, edge), Texture);
            steps.Face(At(1, lower, near), At(1, top, edge), At(1, top, far), At(1, lower, far), Texture);
            steps.Face(At(-1, lower, far), At(-1, top, far), At(-1, top, edge), At(-1, lower, near), Texture);
            steps.Face(At(1, Bottom, near), At(1, lower, near), At(1, lower, far), At(1, Bottom, far), Texture);
            steps.Face(At(-1, Bottom, far), At(-1, lower, far), At(-1, lower, near), At(-1, Bottom, near), Texture);
            lower = top;
        }
        steps.Face(At(1, Bottom, size.Z), At(1, lower, size.Z), At(-1, lower, size.Z), At(-1, Bottom, size.Z), Texture);

        return Ramp("Stairs", foot, yaw, size, kit.Stone, steps.Build("stairs"));
    }

    /// <summary>Adds a wedge that rises along its own z axis. The position is the middle of the lowest edge.</summary>
    protected SceneObject Ramp(string rampName, Vector3 foot, float yaw, Vector3 size, Material material, Mesh? look = null)
    {
        float x = size.X / 2;
        Vector3 lowLeft = new(-x, 0, 0), lowRight = new(x, 0, 0), topLeft = new(-x, size.Y, size.Z), topRight = new(x, size.Y, size.Z);
        Vector3 backLeft = topLeft with { Y = 0 }, backRight = topRight with { Y = 0 };
        var wedge = new MeshBuilder();
        wedge.Face(lowLeft, topLeft, topRight, lowRight, 0.3f);
        wedge.Face(backRight, topRight, topLeft, backLeft, 0.3f);
        wedge.Face(backLeft, topLeft, lowLeft, lowLeft, 0.3f);
        wedge.Face(backRight, lowRight, topRight, topRight, 0.3f);
        Mesh solid = wedge.Build(rampName);

        SceneObject ramp = Add(rampName, SeenThrough, foot, yaw);
        Show(ramp, new Form(look ?? solid, null, 0, material));
        ramp.AddComponent<MeshCollider>().Mesh = solid;
        ramp.AddComponent<SeeThrough>();
        float steepness = size.Y / size.Z, from = StepHeight / steepness, to = MathF.Min(size.Z, LiftHeight / steepness);
        if (from < to)
        {
            foreach (float side in (ReadOnlySpan<float>)[-x - KeptAway / 2, x + KeptAway / 2])
                KeepOff(ramp, new Vector3(side, 0, (from + to) / 2), new Vector3(KeptAway, 1, to - from));
        }

        ReserveUnder(ramp, size, size.Z / 2);
        return ramp;
    }

    /// <summary>Adds a house. Its door faces the house's own -z direction.</summary>
    /// <param name="below">The storey below, on which this one stands.</param>
    protected SeeThrough House(string houseName, Houses house, Vector3 position, float yaw, SeeThrough? below = null)
    {
        SceneObject built = house.Build(houseName, Template.Transform, position, yaw, kit.House);
        built.SetLayerOfTree(Layers.Find("Building"));
        if (house.IsOpen)
            built.Layer = Layers.Find(SeenThrough);

        SceneObject shell = built.Transform.Find(Houses.Shell)!.Owner;
        var view = shell.AddComponent<SeeThrough>();
        (view.EyeRoom, view.Cover, view.Carrier) = (2.8f, house.Cover, below);

        // The attic must not count as ground, although there is enough space to stand.
        var walls = new SceneObject("Walls", shell.Transform) { Layer = Layers.Find(SeenThrough) };
        walls.AddComponent<NavigationMark>().Area = NoArea;
        foreach (var (middle, size) in house.Solids)
        {
            bool isWall = size.Y > LeastWallHeight;
            AddBox(isWall ? walls : built, middle, size);
            ReserveUnder(built, size + new Vector3(2));

            // Otherwise characters who walk along a wall would go into it, and those who touch a table would be lifted onto it.
            if (house.IsFurniture || (isWall && !house.IsOpen))
                KeepAway(built, middle, size);
        }
        if (house.IsFurniture)
            built.AddComponent<NavigationMark>().Area = NoArea;

        foreach (MeshRenderer part in built.GetComponentsInChildren<MeshRenderer>(includeInactive: true))
        {
            if (part.SharedMaterial != kit.House.Roof || part.Owner.Name == Houses.Ridges)
                continue;
            part.Owner.Layer = walls.Layer;
            part.Owner.AddComponent<MeshCollider>().Mesh = part.Mesh;
            part.Owner.AddComponent<NavigationMark>().Area = NoArea;
        }
        return view;
    }

    /// <summary>Adds a sign with a name to both sides of a gate.</summary>
    protected static void HangBoard(SeeThrough gate, Material name)
    {
        const float Low = 3.86f, High = 4.72f, Ahead = 0.22f;
        Texture picture = name.MainTexture!;
        float half = (High - Low) * picture.Width / picture.Height / 2;
        var board = new MeshBuilder();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            int Corner(float across, float y, float u, float v) => board.Add(new Vector3(across * side, y, Ahead * side), Vector3.UnitZ * side, new Vector2(u, v));
            board.Quad(Corner(half, Low, 0, 0), Corner(half, High, 0, 1), Corner(-half, High, 1, 1), Corner(-half, Low, 1, 0));
        }
        var part = new SceneObject("Board", gate.Transform) { Layer = gate.Owner.Layer }.AddComponent<MeshRenderer>();
        (part.Mesh, part.SharedMaterial) = (board.Build("board"), name);
    }

    /// <summary>Adds a shining gate. The server moves players who enter it to another place.</summary>
    protected void Portal(float x, float z, float yaw)
    {
        House("Portal", Houses.Gate(4.6f), At(x, z), yaw);

        // Nobody can walk behind the gate. Otherwise paths to other places could lead through it.
        KeepOff(Add("Behind the portal", "Default", At(x, z), yaw), new Vector3(0, 0, -6.5f), new Vector3(18, 12, 10));
        Reserve(x, z, 6);
        Lamp(At(x, z, 2.5f), new Color(0.5f, 0.85f, 1));
    }

    protected void LanternPost(float x, float z, float yaw)
    {
        SceneObject post = Houses.LanternPost().Build("Lantern post", Template.Transform, At(x, z), yaw, kit.House);
        Houses.Lantern().Build("Lantern", post.Transform, new Vector3(0.62f, 2.72f, 0), 0, kit.House);
        post.SetLayerOfTree(Layers.Find(SeenThrough));
        AddPole(post, 0.15f, 3);
        var view = post.AddComponent<SeeThrough>();
        view.EyeRoom = 1.4f;
        view.Cover = new Vector4(0.62f, 2.3f, 0, 0.6f); // the lantern and some space around it
        Lamp(At(x, z, 2.2f) + Vector3.Transform(Vector3.UnitX, Rotations.FromEuler(0, yaw, 0)), new Color(1, 0.66f, 0.36f));
    }

    protected void Lamp(Vector3 position, Color color)
    {
        var lamp = new SceneObject("Lamp", Lamps.Transform);
        lamp.Transform.LocalPosition = position;
        var light = lamp.AddComponent<Light>();
        light.Kind = LightKind.Point;
        light.Color = color;
        light.Range = 12;
        light.Intensity = 2.4f;
    }

    /// <summary>Adds an invisible surface above the land on which flying characters find their way.</summary>
    protected void FlightPlane(float height)
    {
        SceneObject plane = Add("FlightPlane", "Fly", new Vector3(width / 2f, height, width / 2f));
        AddBox(plane, new Vector3(0, -0.05f, 0), new Vector3(width - 2, 0.1f, width - 2));
        plane.AddComponent<NavigationMark>().Area = "Fly";
    }

    /// <summary>Removes the ground within a box from the navigation, even though there is no obstacle.</summary>
    protected void Hole(Vector3 middle, Vector3 size)
    {
        var mark = Add("Hole", "Default", middle).AddComponent<NavigationMark>();
        (mark.Area, mark.Size) = (NoArea, size);
    }

    /// <summary>Keeps walking characters at a distance from a box.</summary>
    private static void KeepAway(SceneObject thing, Vector3 middle, Vector3 size)
        => KeepOff(thing, middle, size + new Vector3(KeptAway * 2, 1, KeptAway * 2));

    private static void KeepOff(SceneObject thing, Vector3 middle, Vector3 size)
    {
        var around = new SceneObject("Around", thing.Transform);
        around.Transform.LocalPosition = middle;
        var mark = around.AddComponent<NavigationMark>();
        (mark.Area, mark.Size) = (NoArea, size);
    }

    private static MeshRenderer Show(SceneObject on, Form form)
    {
        var renderer = on.AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.FarMesh, renderer.FarDistance, renderer.SharedMaterials) = (form.Near, form.Far, form.FarDistance, form.Materials);
        return renderer;
    }

    private static void AddBox(SceneObject to, Vector3 middle, Vector3 size)
    {
        var box = to.AddComponent<BoxCollider>();
        (box.Centre, box.Size) = (middle, size);
    }

    private static void AddPole(SceneObject to, float radius, float height)
    {
        var pole = to.AddComponent<CapsuleCollider>();
        (pole.Centre, pole.Radius, pole.Height) = (new Vector3(0, height / 2 - radius, 0), radius, height);
    }

    private void ReserveUnder(SceneObject thing, Vector3 size, float ahead = 0)
    {
        const float Step = 1.5f;
        foreach (float z in Lines(-size.Z / 2, size.Z + Step / 2, Step))
            foreach (float x in Lines(-size.X / 2, size.X + Step / 2, Step))
                _taken.Add((thing.Transform.TransformPoint(new Vector3(x, 0, z + ahead)).XZ(), Step));
    }
}
