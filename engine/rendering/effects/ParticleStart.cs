/*
 * Maps random numbers to a start place around the origin and a direction of length 1, with +Y as
 * up. Choose picks the formula for the shape, and the helpers spread the results evenly over a
 * ball's surface or a disc. All of them draw from one generator with a fixed seed, so the results
 * depend on the order of calls.
 */
using System.Numerics;

namespace Engine.Rendering;

/// <summary>Chooses a random start place and direction for each new particle.</summary>
internal static class ParticleStart
{
    // Effects have a random generator of their own, so that showing an effect never changes the random numbers of the game.
    private static readonly Random s_chance = new(1);

    /// <summary>
    /// Each read draws a new number, from 0 to just below 1.
    /// </summary>
    public static float Chance => s_chance.NextSingle();

    public static (Vector3 Place, Vector3 Way) Choose(ParticleSettings settings)
    {
        var size = settings.ShapeSize;
        switch (settings.Shape)
        {
            case ParticleShape.Sphere:
                var away = Direction();
                // Volume grows with the cube of the radius, so the cube root prevents crowding in
                // the middle: 0.125 gives half the radius.
                return (away * size * MathF.Cbrt(Chance), away);
            case ParticleShape.Cone:
                var (x, z) = Disc();
                // The limit of 89 keeps the tangent finite. At 45 degrees the spread is 1.
                float spread = MathF.Tan(Angles.ToRadians(Math.Clamp(settings.Angle, 0, 89)));
                // The direction uses the unscaled disc: the middle flies straight up, the rim at
                // the full angle.
                return (new Vector3(x, 0, z) * size.X, Vector3.Normalize(new Vector3(x * spread, 1, z * spread)));
            case ParticleShape.Box:
                return (new Vector3(Chance - 0.5f, Chance - 0.5f, Chance - 0.5f) * size, Vector3.UnitY);
            case ParticleShape.Circle:
                float angle = Chance * MathF.Tau;
                var edge = new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle));
                return (edge * size.X, edge);
            default:
                return (Vector3.Zero, Vector3.UnitY);
        }
    }

    private static Vector3 Direction()
    {
        // Evenly chosen heights cover a sphere's surface evenly; evenly chosen angles of latitude
        // would crowd the poles.
        float height = Chance * 2 - 1, angle = Chance * MathF.Tau;
        float around = MathF.Sqrt(1 - height * height);
        return new Vector3(MathF.Sin(angle) * around, height, MathF.Cos(angle) * around);
    }

    private static (float X, float Z) Disc()
    {
        // Area grows with the square of the radius, hence the root: 0.25 gives 0.5.
        float angle = Chance * MathF.Tau, from = MathF.Sqrt(Chance);
        return (MathF.Sin(angle) * from, MathF.Cos(angle) * from);
    }
}
