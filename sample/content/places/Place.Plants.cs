using System.Numerics;
using Engine;
using Engine.Navigation;
using Engine.Physics;
using Engine.Rendering;
using Sample.World;

namespace Sample.Content.Places;

// The part for trees, bushes, boulders and flowers. They are added last, where there is space left.
internal abstract partial class Place
{
    private const int FlowerPatch = 10;
    private const float FlowerDistance = 48;

    /// <summary>How far the camera can go beyond the edge of the land.</summary>
    private const float CameraReach = 16;

    protected void Tree(Form form, float x, float z, float size = 1)
    {
        // On this layer the tree doesn't push the camera forwards.
        SceneObject tree = Plant("Tree", SeenThrough, form, x, z, size);
        if (DistanceOutside(x, z) < CameraReach)
        {
            // The collider goes up to the highest leaves, because characters can land on treetops.
            AddPole(tree, 0.45f, form.Near.Bounds.Max.Y - 0.4f);
            var view = tree.AddComponent<SeeThrough>();
            (view.EyeRoom, view.Cover) = (1, form.Cover);
        }
        Reserve(x, z, 1.6f * size);
    }

    protected void Boulder(float x, float z, float size)
    {
        SceneObject boulder = Plant("Boulder", "Object", kit.Boulder, x, z, size);
        boulder.AddComponent<MeshCollider>().Mesh = kit.Boulder.Near;
        boulder.AddComponent<NavigationMark>().Area = NoArea;
        Reserve(x, z, size);
    }

    protected void Bush(float x, float z, float size)
        => Plant("Bush", "SmallObject", kit.Bush, x, z, size).AddComponent<SeeThrough>().Cover = kit.Bush.Cover;

    /// <summary>Tries random places on the land and around it. Calls the action for those that are free and pass a random test.</summary>
    protected void Sow(int tries, float margin, float room, Func<Vector2, float> chance, Action<float, float> plant)
    {
        for (int i = 0; i < tries; i++)
        {
            var spot = new Vector2(Chance(-margin, width + margin), Chance(-margin, width + margin));
            if (Chance() < chance(spot) && IsFree(spot, room))
                plant(spot.X, spot.Y);
        }
    }

    /// <summary>Adds trees on the slopes around the land, which hide its edge.</summary>
    protected void SowSurroundings(int tries)
    {
        Sow(tries, 45, 2, spot => DistanceOutside(spot.X, spot.Y) is > 1 and var beyond ? 1.1f - beyond / 50 : 0,
            (x, z) => Tree(Chance() < 0.5f ? kit.Pine : kit.Oak, x, z, Chance(0.9f, 1.4f)));
        SowDistantWoods();
    }

    // Trees further outside are only seen from far away. They are pine trees made of three cones without undersides. All trees in a large square are
    // joined to one mesh, so that squares outside the picture needn't be drawn.
    private void SowDistantWoods()
    {
        const float From = 48, Reach = 160, Spacing = 8, Square = 64;
        Vector2[][] tiers = [[new(2.9f, -2), new(1.2f, 4.6f)], [new(2.3f, 4.2f), new(0.8f, 7.8f)], [new(1.6f, 7.4f), new(0, 12)]];
        var random = new Random(width);
        Dictionary<(int, int), MeshBuilder> squares = [];
        for (float z = -Reach; z < width + Reach; z += Spacing)
            for (float x = -Reach; x < width + Reach; x += Spacing)
            {
                var spot = new Vector2(x + random.NextSingle() * Spacing, z + random.NextSingle() * Spacing);
                float size = 0.8f + random.NextSingle() * 0.6f, shade = 0.8f + random.NextSingle() * 0.4f;
                if (DistanceOutside(spot.X, spot.Y) is < From or > Reach || Noise.Layers(spot.X / 34, spot.Y / 34, 2) < 0
                    || HeightAt(spot.X, spot.Y) < WaterLevel + 1 || NormalAt(spot.X, spot.Y).Y < 0.72f)
                    continue;

                var square = ((int)MathF.Floor(spot.X / Square), (int)MathF.Floor(spot.Y / Square));
                if (!squares.TryGetValue(square, out MeshBuilder? woods))
                    squares[square] = woods = new MeshBuilder();
                woods.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(At(spot.X, spot.Y, -0.5f));
                foreach (Vector2[] tier in tiers)
                    woods.Lathe(6, tier, colors: ring => (Color32)(new Color(0.34f, 0.5f, 0.5f) * (ring == 0 ? shade * 0.55f : shade)));
            }

        foreach (MeshBuilder woods in squares.Values)
            Show(Add("Distant woods", "Terrain", default), new Form(woods.Build("distant woods"), null, 0, kit.Foliage)).Shadows = ShadowCasting.Off;
    }

    /// <summary>Adds tufts with flowers. All tufts in an area are joined to one mesh.</summary>
    protected void SowFlowers(int triesInPatch)
    {
        for (int z = 0; z < width; z += FlowerPatch)
            for (int x = 0; x < width; x += FlowerPatch)
            {
                var builder = new MeshBuilder();
                for (int i = 0; i < triesInPatch; i++)
                {
                    var spot = new Vector2(x + Chance(0, FlowerPatch), z + Chance(0, FlowerPatch));
                    if (Noise.Layers(spot.X / 7, spot.Y / 7, 2) > -0.05f && IsFree(spot, 0))
                        AddTuft(builder, At(spot.X, spot.Y, -0.04f));
                }

                if (builder.TriangleCount > 0)
                    Show(Add("Flowers", "SmallObject", default),
                        new Form(builder.Build("flowers"), kit.Nothing, FlowerDistance, kit.Blades)).Shadows = ShadowCasting.Off;
            }
    }

    private void AddTuft(MeshBuilder builder, Vector3 foot)
    {
        float size = Chance(0.3f, 0.5f), turn = Chance(0, MathF.PI);
        var up = new Vector3(0, size * 1.2f, 0);
        foreach (float angle in (ReadOnlySpan<float>)[turn, turn + MathF.PI / 2])
        {
            Vector3 side = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle)) * size;
            builder.Color = new Color32(255, 255, 255, 60);
            int left = builder.Add(foot - side, Vector3.UnitY, new(0, 0)), right = builder.Add(foot + side, Vector3.UnitY, new(1, 0));
            builder.Color = Color32.White;
            builder.Quad(left, builder.Add(foot - side + up, Vector3.UnitY, new(0, 1)), builder.Add(foot + side + up, Vector3.UnitY, new(1, 1)), right);
        }
    }

    private SceneObject Plant(string plantName, string layer, Form form, float x, float z, float size)
    {
        SceneObject plant = Add(plantName, layer, At(x, z, -0.15f - DistanceOutside(x, z) / 60), Chance(0, 360));
        plant.Transform.LocalScale = new Vector3(size);
        Show(plant, form);
        return plant;
    }

    private bool IsFree(Vector2 spot, float room)
        => WayDistance(spot) > 2.3f + room && HeightAt(spot.X, spot.Y) > WaterLevel + 0.35f && NormalAt(spot.X, spot.Y).Y > 0.75f
            && !_taken.Exists(taken => Vector2.Distance(spot, taken.Middle) < taken.Radius + room);
}
