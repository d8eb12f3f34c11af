/*
 * Lays out one training area through overrides of Place: the height of the ground, the hollows
 * carved into it, the paths, and the things that stand on it. Furnish does the building and calls
 * the private methods below, with the sown greenery last. Positions are absolute: Vector2 holds x
 * and z, Vector3 also the height. Solid blocks are given by the middle of their top and reach 1
 * below the floor, while decoration is attached with Dress or placed with House. Many positions
 * depend on one another, so a moved terrace or wall needs its neighbours checked too.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;
using Sample.World;

namespace Sample.Content.Places;

/// <summary>
/// A flat area with an example of everything that characters can step on, fall from, swim in or run into. Tests depend on its measurements.
/// </summary>
internal sealed class TrainingGround(PlaceKit kit) : Place("training", 100, kit)
{
    /// <summary>
    /// Heights of things are written relative to Floor, but WaterLevel and the bottoms in Carve are
    /// plain numbers. A new Floor alone would therefore change how far the ground lies above the
    /// water, which is 0.4 here.
    /// </summary>
    private const float Floor = 10;
    /// <summary>
    /// Shared by the ledge, its trim and the stairs, so that the top step ends level with the
    /// terrace.
    /// </summary>
    private const float LedgeHeight = 6;

    protected override float WaterLevel => 9.6f;

    /// <summary>
    /// Points are x and z. The first way enters from outside the area at z = -6 and runs to (50,
    /// 44), where the last one starts. Two others branch off it at z = 21 and z = 33, so these ways
    /// need new starting points if the first one moves.
    /// </summary>
    protected override Vector2[][] Ways { get; } =
    [
        [new(50, -6), new(50, 44)], [new(14, 48), new(22, 42), new(50, 40), new(64, 56), new(66, 66)], [new(52, 41), new(60, 43)],
        [new(50, 21), new(60, 19), new(69, 20)], [new(50, 33), new(43, 26), new(32, 23.5f), new(14, 21)], [new(50, 44), new(44, 58), new(46, 74), new(50, 80)],
    ];

    protected override float GroundAt(Vector2 spot) => Floor;

    /// <summary>
    /// The inner call carves the deep basin and its result is the height that the outer call carves
    /// the shallow one from. With the water at 9.6, the bottoms give depths of 4 (9.6 - 5.6) for
    /// swimming and 0.5 (9.6 - 9.1) for wading.
    /// </summary>
    protected override float Carve(Vector2 spot, float height)
        => Hollow(spot, Hollow(spot, height, new(80, 76), radius: 14, bank: 9, bottom: 5.6f), new(80, 46), radius: 7, bank: 3, bottom: 9.1f);

    protected override void Furnish()
    {
        // The tops differ by only 0.1, at 0.9 and 1 above the floor, but just the second is an
        // obstacle.
        BuildPlatform("LowStep", new(20, Floor + 0.9f, 30), new(4, 1.9f, 4), isObstacle: false);
        BuildPlatform("HighStep", new(28, Floor + 1, 30), new(4, 2, 4), isObstacle: true);
        BuildTerrace();
        BuildWall(new(50, Floor, 50));
        // The height of 5 is the same for both and the depth sets the steepness: 5 over 2.9 is
        // about 60 degrees, 5 over 0.6 about 83.
        BuildClimbingFrame("Slope", new(46, Floor, 84), new(5, 5, 2.9f));
        BuildClimbingFrame("Cliff", new(54, Floor, 84), new(5, 5, 0.6f));
        FreezePond();
        LayCourt();
        Block("Indoors", new(34, Floor + 0.04f, 14), new(8, 0.5f, 8), Kit.Planks, "Terrain").Tag = "indoors1";
        House("Shelter", Houses.Shelter(7), At(34, 14), 0);
        Boulder(62, 25.4f, 0.7f);
        Boulder(62, 34.6f, 0.7f);
        // The hole and the plant bed share the middle (38, 32). The bed's outline of 2 to either
        // side matches the hole's width of 4, so change them together.
        Hole(new(38, Floor, 32), new(4, 2, 4));
        PlantBed(new(38, Floor + 0.02f, 32));
        FlightPlane(Floor + 30);
        Water(new(64, 36), new(96, 92), 1);
        Portal(50, 5, 0);
        PlaceGear();
        Reserve(34, 80, 6);
        PlantGreenery();
    }

    // A frozen pond with snow around it.
    private void FreezePond()
    {
        // The ice and the snow bank use the same outline, so the bank follows the edge of the ice
        // when the pond is moved or resized.
        var shore = new Outline(new(78, Floor + 0.04f, 20), new(9, 7.8f), 0.1f);
        Patch("Ice", shore, Kit.Ice, "ice", new Color(0.7f, 0.83f, 0.92f), Color.White);
        SnowBank(shore, 1.1f);
        foreach (var (x, z, radius) in (ReadOnlySpan<(float, float, float)>)[(90, 12.5f, 1.6f), (91, 21, 1.4f), (88.5f, 29.5f, 1.8f), (79, 31, 1.2f), (70, 29.4f, 1), (93, 27, 1.2f), (84, 9.4f, 1.1f)])
            SnowPatch(x, z, radius);
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(90, 14.5f, 0.8f), (93, 19, 1), (90.6f, 25, 0.75f), (86, 30.5f, 0.9f), (94, 31, 0.7f), (94, 9, 0.95f)])
            Tree(Kit.SnowyPine, x, z, size);
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(88.6f, 17.4f, 0.9f), (87.4f, 26.4f, 1.1f), (75, 29, 0.6f), (71.5f, 27.6f, 0.5f)])
            Boulder(x, z, size);
    }

    // Paving stones and an area of sand for fighting.
    private void LayCourt()
    {
        Block("Flagstones", new(61.8f, Floor + 0.04f, 43), new(6, 0.5f, 7), Kit.Paving, "Terrain").Tag = "stone";
        // The flagstones end at x = 61.8 + 3 = 64.8 and the sand begins at 69 - 4.1 = 64.9, so the
        // two floors lie side by side without overlapping.
        var pit = new Outline(new(69, Floor + 0.05f, 43), new(4.1f, 4), 0.04f);
        Patch("Sand", pit, Kit.Sand, "sand", Color.White, new Color(0.84f, 0.8f, 0.75f));
        LogRim(pit);
    }

    private void PlantBed(Vector3 middle)
    {
        var edge = new Outline(middle, new(2, 2), 0.02f);
        Patch("Bed", edge, Kit.Soil, SceneObject.Untagged, Color.White, Color.White);
        LogRim(edge);
        Bush(middle.X, middle.Z, 1.2f);
        Bush(middle.X - 1, middle.Z + 0.9f, 0.6f);
        Bush(middle.X + 0.9f, middle.Z - 0.9f, 0.7f);
    }

    private void PlaceGear()
    {
        foreach (var (x, z, yaw) in (ReadOnlySpan<(float, float, float)>)[(46.5f, 16, 0), (53.5f, 38, 180), (57.6f, 46.6f, 0), (67.4f, 16.4f, 0), (18, 46.5f, 180)])
            LanternPost(x, z, yaw);
        foreach (var (x, z, yaw) in (ReadOnlySpan<(float, float, float)>)[(60, 47.4f, 10), (62.4f, 47.8f, -6), (64.8f, 47.4f, 4)])
            House("Dummy", Houses.Dummy(), At(x, z), yaw);
        House("Weapon rack", Houses.WeaponRack(), At(62, 38.4f), 180);
        House("Leaping posts", Houses.LeapingPosts(), At(33, 43.5f), 0);
        // The targets stand in a row along z. The rope fence behind them is centred on the same z
        // = 20 and is 9 long, so it reaches past both ends of the row.
        foreach (float z in (ReadOnlySpan<float>)[17, 20, 23])
            House("Target", Houses.Target(), At(6.5f, z), -90);
        House("Rope fence", Houses.RopeFence(9), At(3.8f, 20), 90);
        House("Weapon rack", Houses.WeaponRack(), At(14, 15.6f), 0);
        foreach (var (x, z, yaw, color) in (ReadOnlySpan<(float, float, float, Color32)>)
            [(44.6f, 6.6f, 180, new(168, 46, 34)), (55.4f, 6.6f, 0, new(168, 46, 34)), (57.4f, 39.4f, 0, new(38, 92, 104)), (10.8f, 53.4f, 180, new(38, 92, 104)), (17.2f, 53.4f, 0, new(38, 92, 104))])
            House("Banner", Houses.Banner(color), At(x, z), yaw);
    }

    private void PlantGreenery()
    {
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(41, 5), (59.5f, 5), (5, 9), (4, 32), (36, 92), (66, 93), (94, 50), (95, 62), (92, 92), (5, 62), (4, 93)])
            Tree(Kit.Cherry, x, z, Chance(0.9f, 1.2f));
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(10, 4), (22, 5), (3, 14), (94, 42), (95, 78), (80, 95), (54, 95), (44, 95), (3, 74), (3, 84)])
            Tree(Chance() < 0.5f ? Kit.Oak : Kit.Birch, x, z, Chance(0.8f, 1.1f));
        // Ground more than 0.05 below the floor has been carved, so boulders are 50 times as
        // likely there (0.5) as on the flat (0.01).
        Sow(500, 0, 1, spot => HeightAt(spot.X, spot.Y) < Floor - 0.05f ? 0.5f : 0.01f, (x, z) => Boulder(x, z, Chance(0.4f, 0.9f)));
        // The nested minimum is the distance to the nearest of the four edges. In a width of 100,
        // the spot (5, 60) gives min(5, 40) = 5, which is below 12, so bushes may grow there.
        // Nearer the middle the chance is 0.
        Sow(90, 0, 0.5f, spot => MathF.Min(MathF.Min(spot.X, spot.Y), MathF.Min(Width - spot.X, Width - spot.Y)) < 12 ? 1 : 0, (x, z) => Bush(x, z, Chance(0.7f, 1.3f)));
        SowSurroundings(700);
        SowFlowers(18);
        SowGrass();
    }

    // Planks in a frame of logs.
    private void BuildPlatform(string platformName, Vector3 top, Vector3 size, bool isObstacle)
    {
        // Both branches take the same shape and planks, and both get the frame, so the two kinds
        // look alike and differ in how they are registered.
        if (isObstacle)
            Obstacle(platformName, top, size, Kit.Planks);
        else
            Block(platformName, top, size, Kit.Planks);
        Frame(platformName, top, size);
    }

    private void Frame(string platformName, Vector3 top, Vector3 size)
    {
        SceneObject frame = Houses.LogFrame(size).Build(platformName + " frame", Template.Transform, top, 0, Kit.House);
        frame.SetLayerOfTree(Layers.Find("Building"));
    }

    // A terrace. Players reach it by stairs or an elevator and can jump down.
    private void BuildTerrace()
    {
        const float Size = 20;
        Vector3 top = new(20, Floor + LedgeHeight, 80);
        // The extra 1 in height sinks the block into the ground, from Floor + 6 down to Floor - 1.
        SceneObject ledge = Block("Ledge", top, new(Size, LedgeHeight + 1, Size), Kit.Paving, SeenThrough);
        Dress(ledge, Houses.TerraceTrim(Size, LedgeHeight));
        // The stairs start at z = 54 and are 16 deep, so they end at z = 70, the front edge of the
        // terrace (80 - 20 / 2).
        var stairs = new Vector3(4, LedgeHeight, 16);
        Dress(Stairs(new(14, Floor, 54), 0, stairs), Houses.StairCheeks(stairs));
        // Needs the ledge to have been built with SeenThrough. The houses on the terrace receive
        // the same component, which ties them to the ledge.
        var view = ledge.GetComponent<SeeThrough>();
        HangBoard(House("Gate", Houses.Gate(5.4f), new(14, top.Y, 71.6f), 0, view), Kit.TrainingBoard);
        // Railings stand 0.3 inside the back edge and the left edge. The front stays open for the
        // stairs, and the right side for jumping down.
        House("Railing", Houses.Railing(Size - 0.6f), top + new Vector3(0, 0, Size / 2 - 0.3f), 0, view);
        House("Railing", Houses.Railing(Size - 0.6f), top - new Vector3(Size / 2 - 0.3f, 0, 0), 90, view);
        House("Drum tower", Houses.Shelter(4.4f), new(14.4f, top.Y, 85.4f), 0, view);
        House("Drum", Houses.Drum(), new(14.4f, top.Y, 85.4f), 20, view);
    }

    private void BuildWall(Vector3 foot)
    {
        SceneObject wall = Block("Wall", foot + new Vector3(0, 4, 0), new(12, 5, 0.8f), Kit.House.Wall, SeenThrough);

        // Adds decoration to the wall that fades together with it.
        void Trim(string trimName, float x, float top, Vector3 size, Material material)
        {
            SceneObject trim = Block(trimName, foot + new Vector3(x, top, 0), size, material);
            // The trim was placed in world coordinates, so it must keep its place when it becomes
            // a child of the wall.
            trim.Transform.SetParent(wall.Transform, keepWorldPlace: true);
            trim.Layer = wall.Layer;
        }

        Trim("Plinth", 0, 0.5f, new(12.1f, 1.5f, 0.94f), Kit.Stone);
        // Pillars are 1 thick, the plinth 0.94 and the wall 0.8. The steps in thickness keep their
        // faces from lying in the same plane. The outer pillars end at 5.8 + 0.3 = 6.1, just past
        // the wall's end at 6.
        foreach (float x in (ReadOnlySpan<float>)[-5.8f, -1.9f, 1.9f, 5.8f])
            Trim("Pillar", x, 4, new(0.6f, 5, 1), Kit.Stone);
        Trim("Coping", 0, 4.2f, new(12.4f, 0.2f, 1.2f), Kit.House.Roof);
        Dress(wall, Houses.WallRoof(13));
    }

    private void BuildClimbingFrame(string frameName, Vector3 foot, Vector3 size)
        => Dress(Ramp(frameName, foot, 0, size, Kit.Planks), Houses.ClimbingRopes(size));

    // Adds decoration without colliders. It fades together with the object.
    private void Dress(SceneObject thing, Houses finery)
        => finery.Build("Finery", thing.Transform, default, 0, Kit.House).SetLayerOfTree(thing.Layer);
}
