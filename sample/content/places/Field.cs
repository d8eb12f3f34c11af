/*
 * Shapes and fills a square map with 140 m sides. GroundAt gives the hills, with level ground
 * around the portal and the ruin, Carve lowers the pond into them, and Furnish puts the objects on
 * the result. The land and the objects share the centres s_portal, s_ruin, s_wood and s_pond, so
 * both follow when one is changed. The points in Ways are written out separately and have to be
 * moved by hand.
 */
using System.Numerics;
using Engine;
using Sample.World;

namespace Sample.Content.Places;

/// <summary>Boar Meadow: grass hills with a pond, a forest in the west and the ruin of a temple on a hill in the north-east.</summary>
internal sealed class Field(PlaceKit kit) : Place("field", 140, kit)
{
    private const float Level = 10;
    private const float HillTop = 16;

    /// <summary>Loose stones in the ruin are no higher than a step, so that players can walk over them.</summary>
    private const float StepRise = 0.35f;

    private static readonly Vector2 s_portal = new(70, 8), s_ruin = new(104, 106), s_wood = new(28, 92), s_pond = new(108, 42);

    /// <summary>
    /// The bottom of the pond, 5.5, lies 2.5 below this, while the ground around the portal is 2
    /// above it.
    /// </summary>
    protected override float WaterLevel => 8;

    /// <summary>
    /// The first way begins outside the land, so that it runs across the edge, and leads past the
    /// portal to the ruin. The second starts at a corner of the first, (66, 44), which makes the
    /// fork, and ends in the middle of the wood.
    /// </summary>
    protected override Vector2[][] Ways { get; } =
    [
        [new(70, -8), new(70, 22), new(66, 44), new(74, 66), new(96, 78), new(104, 88), new(104, 98)],
        [new(66, 44), new(52, 62), new(36, 78), new(28, 92)],
    ];

    protected override float GroundAt(Vector2 spot)
    {
        float height = Level + 1.2f + Noise.Layers(spot.X / 36, spot.Y / 36, 3) * 3.4f;
        // Flattens the ground to Level near the portal, then to HillTop near the ruin. The two
        // centres are about 104 m apart, so the blends, which reach 30 m and 40 m, don't meet.
        height = float.Lerp(Level, height, Noise.Step(12, 30, Vector2.Distance(spot, s_portal)));
        return float.Lerp(HillTop, height, Noise.Step(16, 40, Vector2.Distance(spot, s_ruin)));
    }

    /// <summary>
    /// Shifts the spot sideways by noise that depends on its other coordinate, which makes the
    /// shore wavy instead of round.
    /// </summary>
    protected override float Carve(Vector2 spot, float height)
        => Hollow(spot + new Vector2(Noise.Layers(spot.Y / 9, 5, 2) * 5, 0), height, s_pond, radius: 22, bank: 17, bottom: 5.5f);

    protected override void Furnish()
    {
        Portal(s_portal.X, s_portal.Y, 0);
        LanternPost(66.5f, 20, 0);
        LanternPost(69.5f, 46, 180);
        BuildRuin();
        // The rectangle reaches as far from the centre as the radius in Carve. Change both
        // together, or the water ends before the shore.
        Water(s_pond - new Vector2(22), s_pond + new Vector2(22), 1);
        FlightPlane(48);
        // Has to come after the buildings and the water, because sowing leaves out ground that is
        // already taken.
        PlantGreenery();
    }

    private void BuildRuin()
    {
        // Heights in this method are those of the upper sides. The terrace ends at 16.8 and the
        // step around it at 16.4, and both go down to 14.8, well into the hill.
        const float Floor = HillTop + 0.8f;
        Block("Terrace", new(s_ruin.X, Floor, s_ruin.Y), new(18, 2, 16), Kit.Paving);
        Block("Terrace step", new(s_ruin.X, Floor - 0.4f, s_ruin.Y), new(18.8f, 1.6f, 16.8f), Kit.Paving);
        Stairs(new(s_ruin.X, HillTop, s_ruin.Y - 10.4f), 0, new(5, 0.8f, 2.4f));
        House("Gate", Houses.Gate(5.6f), At(s_ruin.X, s_ruin.Y - 13), 0);

        // The remains of the walls. They are high at the back, with a gap to walk through, and lower towards the front.
        for (int i = 0; i < 11; i++)
            BrokenWall(-7.5f + i * 1.5f, 7, i is 6 or 7 ? StepRise : Chance(2.6f, 5), 0);
        // The side walls get lower by a fixed amount per piece, on top of a random height. The
        // seventh piece on the left is still 3 - 6 * 0.42 = 0.48 high at least. With more than
        // eight pieces, heights could become negative.
        for (int i = 0; i < 7; i++)
        {
            BrokenWall(-7.9f, 5.8f - i * 1.5f, Chance(3, 4.2f) - i * 0.42f, 90);
            BrokenWall(7.9f, 5.8f - i * 1.5f, Chance(2.4f, 3.4f) - i * 0.33f, 90);
        }

        // Two rows of three pillars. The remainder picks the side and the whole division the row:
        // i = 3 gives x + 5.6 and z - 4.5 + 4 = -0.5 from the centre.
        for (int i = 0; i < 6; i++)
        {
            float height = Chance(1.2f, 4.6f);
            var foot = new Vector3(s_ruin.X + (i % 2 * 2 - 1) * 5.6f, Floor, s_ruin.Y - 4.5f + i / 2 * 4);
            Block("Plinth", foot + new Vector3(0, StepRise, 0), new(1.3f, StepRise, 1.3f), Kit.Stone);
            Obstacle("Pillar", foot + new Vector3(0, height, 0), new(0.75f, height, 0.75f), Kit.Stone, SeenThrough, Chance(-8, 8));
        }

        Obstacle("Altar", new(s_ruin.X, Floor + 1, s_ruin.Y + 4.5f), new(2.6f, 1, 1.2f), Kit.Stone, "Object");
        Lamp(new(s_ruin.X, Floor + 2, s_ruin.Y + 3), new Color(0.55f, 0.9f, 0.8f));
        // The tries are spread over all the land, and the circle of 17 m is less than 5% of it. So
        // about 40 of the 900 tries hit it, fewer after the test for free ground.
        Sow(900, 0, 0, spot => Vector2.Distance(spot, s_ruin) < 17 ? 1 : 0,
            (x, z) => Block("Rubble", At(x, z, Chance(0.15f, StepRise)), new(Chance(0.7f, 1.6f), 1, 0.8f), Kit.Stone, "Object", Chance(0, 180)));

        void BrokenWall(float x, float z, float height, float yaw)
            => Obstacle("Wall", new(s_ruin.X + x, Floor + height, s_ruin.Y + z), new(1.5f, height, 0.8f), Kit.Masonry, SeenThrough, yaw);
    }

    private void PlantGreenery()
    {
        // Keeps a clearing at the end of the way, in the middle of the wood. It must be reserved
        // before the trees are sown.
        Reserve(s_wood.X, s_wood.Y, 8);
        Tree(Kit.Cherry, s_ruin.X - 13, s_ruin.Y - 6, 1.3f);
        // Within 30 m of the wood's centre every free spot gets a tree, and beyond 44 m only 3.5%
        // do. One random number picks the kind: 35% pine, 40% oak and 25% birch.
        Sow(900, 0, 2.6f, spot => Noise.Step(44, 30, Vector2.Distance(spot, s_wood)) + 0.035f,
            (x, z) => Tree(Chance() switch { < 0.35f => Kit.Pine, < 0.75f => Kit.Oak, _ => Kit.Birch }, x, z, Chance(0.85f, 1.3f)));
        Sow(50, 0, 1, _ => 1, (x, z) => Boulder(x, z, Chance(0.6f, 2)));
        Sow(260, 0, 0.4f, _ => 1, (x, z) => Bush(x, z, Chance(0.7f, 1.4f)));
        SowSurroundings(900);
        SowFlowers(24);
        SowGrass();
    }
}
