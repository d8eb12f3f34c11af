/*
 * Shapes the ground of the town and puts its buildings, pier and plants on it. Place.Build calls
 * Furnish for the contents, while HeightAt combines GroundAt, which keeps the square and the ways
 * level, with Carve, which digs the lake. Paving and pier use fixed heights based on Level,
 * whereas houses and lanterns ask At for the ground, so both must agree where they meet.
 */
using System.Numerics;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using Sample.World;

namespace Sample.Content.Places;

/// <summary>
/// Lakeside: a street leads from the south gate to a paved square. A hall and a tower are behind it, and in the east there is a pier on the lake.
/// </summary>
internal sealed class Town(PlaceKit kit) : Place("town", 120, kit)
{
    private const float Level = 10;
    private static readonly Vector2 s_square = new(50, 62);

    protected override float WaterLevel => 8.6f;

    /// <summary>
    /// GroundAt flattens the land along these lines. Some begin at -8, outside the land, so that
    /// the way is still level at the border.
    /// </summary>
    protected override Vector2[][] Ways { get; } =
    [
        [new(50, -8), new(50, 76)], [new(-8, 66), new(18, 62), new(86, 62)], [new(40, 72), new(31, 80), new(27, 88)],
        [new(74, 62), new(76, 80), new(74, 98)],
    ];

    protected override float GroundAt(Vector2 spot)
    {
        // Either factor can make the ground level: it is exactly Level within 40 of the square's
        // middle, and also within 3 of a way, however far out. Full hills need more than 56 and
        // 12.
        float wild = Noise.Step(40, 56, Vector2.Distance(spot, s_square)) * Noise.Step(3, 12, WayDistance(spot));
        return Level + wild * (1 + Noise.Layers(spot.X / 24, spot.Y / 24, 3) * 2.4f);
    }

    protected override float Carve(Vector2 spot, float height)
    {
        // The shift depends only on z and makes the shore wavy. Without it, at z 62, the bank
        // would begin at x 80 (152 - 72) and reach the bottom at x 102.
        Vector2 bent = spot + new Vector2(Noise.Layers(spot.Y / 16, 3, 2) * 6, 0);
        return Hollow(bent, height, new(152, 62), radius: 72, bank: 22, bottom: 4.5f);
    }

    protected override void Furnish()
    {
        // The top is 0.04 above the level ground, so that the two surfaces don't coincide. The
        // square begins at z 50 (62 - 12), just where the street, from 22 to 50, ends.
        Block("Square", new(s_square.X, Level + 0.04f, s_square.Y), new(26, 0.5f, 24), Kit.Paving, "Terrain").Tag = "stone";
        Block("Street", new(50, Level + 0.04f, 36), new(5.5f, 0.5f, 28), Kit.Paving, "Terrain").Tag = "stone";
        BuildHouses();
        BuildPier();
        Portal(50, 6, 0);
        Portal(6, 64, 100);
        FlightPlane(48);
        Water(new(76, -14), new(228, 138), 2);
        // Plants come last, because the buildings must have reserved their ground by then.
        PlantGreenery();
    }

    private void BuildHouses()
    {
        HangBoard(House("Gate", Houses.Gate(6.4f), At(50, 22), 0), Kit.TownBoard);
        House("Hall", Houses.Hall(14, 8, 4), At(50, 82), 0);
        SeeThrough? below = null;
        // Storeys must come from the bottom up, as each one gets the view of the one before as its
        // carrier. The lowest gets null.
        foreach (var (storey, height) in Houses.Tower(6.4f, 5))
            below = House("Tower", storey, At(26, 95, height), -10, below);
        House("Pavilion", Houses.Shelter(5), At(74, 101), 0);
        foreach (var (x, z, yaw, size) in (ReadOnlySpan<(float, float, float, float)>)
            [(41, 31, -90, 7.5f), (59, 32, 90, 6.5f), (41, 43, -90, 6.5f), (59, 44, 90, 7.5f), (29, 53, 180, 8), (28, 71, 0, 7), (68, 72, 0, 7),
                (71, 52, 180, 7.5f)])
            House("House", Houses.Hall(size, 5.4f), At(x, z), yaw);

        foreach (var (x, z, yaw) in (ReadOnlySpan<(float, float, float)>)
            [(46.6f, 26, 0), (53.4f, 38, 180), (38, 51, -45), (62, 51, 225), (38, 73, 45), (62, 73, 135), (84, 64.5f, 90)])
            LanternPost(x, z, yaw);

        FurnishSquare();
    }

    private void FurnishSquare()
    {
        House("Tree ring", Houses.TreeRing(2.2f), OnSquare(s_square.X, 66), 0);
        Tree(Kit.Cherry, s_square.X, 66, 1.15f);
        foreach (var (x, z, yaw) in (ReadOnlySpan<(float, float, float)>)[(s_square.X, 62.6f, 0), (46.6f, 66, 90), (53.4f, 66, -90)])
            House("Bench", Houses.Bench(), OnSquare(x, z), yaw);

        House("Fruit stall", Houses.Stall(new Color32(190, 58, 44)), OnSquare(61.6f, 55.4f), 90);
        House("Tea stall", Houses.Stall(new Color32(46, 108, 96)), OnSquare(61.4f, 64.6f), 90);
        House("Jar stall", Houses.Stall(new Color32(52, 86, 134)), OnSquare(38.6f, 64.4f), -90);
        House("Well", Houses.Well(), OnSquare(40.4f, 53.6f), 0);
    }

    /// <summary>
    /// Matches the top of the square's paving. With At, things would stand 0.04 too low.
    /// </summary>
    private static Vector3 OnSquare(float x, float z) => new(x, Level + 0.04f, z);

    private void BuildPier()
    {
        const float Deck = Level - 0.1f;
        PierDeck("Pier", new(93, Deck, 62), new(22, 0.25f, 3));
        PierDeck("Landing", new(107, Deck, 62), new(6, 0.25f, 6));
        House("Boathouse", Houses.Shelter(5), new(107, Deck, 62), 0);
        // Piles stand at x 88, 92.2, 96.4, 100.6, 104.8 and 109. The first four pairs are just
        // outside the pier and rise 0.6 above it; the last two are under the wider landing and end
        // within its planks. With a height of 7 they reach below the lake's bottom at 4.5.
        for (float x = 88; x < 111; x += 4.2f)
            foreach (float side in (ReadOnlySpan<float>)[-1, 1])
            {
                SceneObject pile = Block("Pile", new(x, Deck + (x < 104 ? 0.6f : -0.2f), 62 + side * (x < 104 ? 1.6f : 2.6f)), new(0.25f, 7, 0.25f),
                    Kit.Planks, SeenThrough);

                // The collider is lowered, so that nobody trips over the part above the deck.
                pile.GetComponent<BoxCollider>()!.Centre -= new Vector3(0, 0.7f, 0);
            }

        Lamp(new(107, Deck + 2.4f, 62), new Color(1, 0.66f, 0.36f));
    }

    private void PlantGreenery()
    {
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(43, 18), (57, 17), (80, 55), (81, 72), (37, 84), (64, 86), (69, 95), (20, 56)])
            Tree(Kit.Cherry, x, z, Chance(0.9f, 1.2f));
        // The value is 0 within 26 of the square's middle, which keeps the wood out of the centre.
        Sow(110, 0, 2.5f, spot => Noise.Step(26, 44, Vector2.Distance(spot, s_square)),
            (x, z) => Tree(Chance() < 0.5f ? Kit.Oak : Kit.Birch, x, z, Chance(0.8f, 1.2f)));
        // HeightAt includes the lake, so its bed gets the full value, and ground above 9.7 only
        // 0.03.
        Sow(500, 0, 1, spot => HeightAt(spot.X, spot.Y) < Level - 0.3f ? 1 : 0.03f, (x, z) => Boulder(x, z, Chance(0.6f, 1.5f)));
        Sow(170, 0, 0.4f, _ => 1, (x, z) => Bush(x, z, Chance(0.7f, 1.3f)));
        SowSurroundings(800);
        SowFlowers(24);
        SowGrass();
    }
}
