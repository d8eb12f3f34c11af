/*
 * Builds the kart's model and its moves. Make hangs the driver on the body but both axles on the
 * root, so that Rattle and the hit can shake tub and driver while the wheels stay on the ground.
 * AxleOf supplies the bone names for the rig, the wheels and the moves, which keeps the three in
 * agreement.
 */
using System.Numerics;
using static Sample.Characters.Stance;

namespace Sample.Characters;

/// <summary>The model of the kart into which players can transform: a lacquered tub on four wheels with a seat for one driver.</summary>
public static class Kart
{
    private const string Body = "body", Driver = "driver";
    private const float SeatHeight = 0.66f, WheelRadius = 0.3f, Track = 0.6f, Axle = 0.65f;

    /// <summary>
    /// While driving, the wheels turn once per loop, and 360 degrees look like 0, so the loop has
    /// no jump. One turn in 0.4 seconds with a radius of 0.3 suits about 4.7 metres per second; at
    /// other speeds the wheels appear to slip.
    /// </summary>
    public static IEnumerable<Move> Moves
        => [ThingMoves.Born, Move.Loop("stand", 1.2f, t => Rattle(t, turn: 0)), Move.Loop("run", 0.4f, t => Rattle(t, turn: 360 * t)),
            Move.Once("hit", 0.4f, (0, new()), (0.25f, new Stance().Move(Body, 0, 0.05f, -0.05f).Turn(Body, -5, 0, 6).Turn(Driver, -14, 8, 6)), (1, new()))];

    public static Creature Make()
    {
        // The driver is attached by the feet, so the height at which people sit above their feet is subtracted.
        var rig = new Rig().Add(Body, Rig.Root, 0, 0.4f, 0).Add(Driver, Body, 0, SeatHeight - HumanRig.Rig["seat"].Place.Y, -0.15f);
        // Sides serves as the two ends here: 1 is the front, -1 the rear.
        foreach (int end in Form.Sides)
            rig.Add(AxleOf(end), Rig.Root, 0, WheelRadius, Axle * end);
        return Creature.Of("kart", rig, 1.6f, form =>
        {
            // The profile starts at the middle of the inner floor at 0.6, climbs over the rim at
            // 0.74 and runs down the outside to the closed bottom. SeatHeight is 0.06 above that
            // floor.
            form.On(Body).Lathe(12, [new(0.6f, 0, 0, 0x54403C), new(0.72f, 0.42f, 0.74f, 0xDCAE58), new(0.74f, 0.5f, 0.92f),
                new(0.66f, 0.52f, 0.96f, 0x3E8C9A), new(0.36f, 0.46f, 0.88f), new(0.22f, 0.3f, 0.66f), new(0.22f, 0, 0)]);
            form.Leaf(new(0, 0.5f, 0.85f), new(0, 0.7f, 1.3f), new(0, 1.1f, 1.02f), 0.08f, Vector3.UnitX, 0xDCAE58, root: 1.2f, steps: 5, sides: 6);
            // Both wheels of an end are tied to the same axle bone and turn together.
            foreach (var (side, end) in BeastFrame.FourLegs)
                AddWheel(form.On(AxleOf(end)), side, end);
        });
    }

    private static string AxleOf(int end) => end > 0 ? "front_axle" : "rear_axle";

    private static void AddWheel(Form form, int side, int end)
    {
        // Positive values of outwards point away from the kart on both sides: 0.14 gives x 0.74 on
        // the right and -0.74 on the left.
        Knot At(float outwards, float radius, Paint? paint = null) => new((Track + outwards) * side, WheelRadius, Axle * end, radius, paint);
        form.Limb(12, [At(-0.08f, 0, 0x403434), At(-0.07f, WheelRadius), At(0.06f, WheelRadius), At(0.07f, 0.23f, 0xC8403C), At(0.075f, 0.08f, 0xDCAE58),
            At(0.14f, 0)], Vector3.UnitY);
        // The two crossed bars make the turning visible on a wheel that is otherwise round. They
        // are given by half their size, so 0.23 reaches just to the edge of the red disc.
        form.Box(At(0.08f, 0).Place, new(0.008f, 0.23f, 0.025f), 0xDCAE58);
        form.Box(At(0.08f, 0).Place, new(0.008f, 0.025f, 0.23f), 0xDCAE58);
    }

    private static Stance Rattle(float t, float turn)
        => new Stance().Turn(AxleOf(1), turn).Turn(AxleOf(-1), turn).Move(Body, 0, Wave(2 * t) * 0.008f, 0).Turn(Driver, 0, 0, Wave(t) * 3);
}
