using static Sample.Characters.Stance;

namespace Sample.Characters;

/// <summary>
/// A skeleton and a set of animations for all things that only sway, spin or hover. Each part of a thing uses the bone with the movement that it
/// needs.
/// </summary>
public static class ThingMoves
{
    public const string Folder = "thing", Sway = "sway", Spin = "spin", Hover = "hover";

    public static Rig Rig { get; } = new Rig().Add(Sway, Rig.Root, 0, 0, 0).Add(Hover, Rig.Root, 0, 0, 0).Add(Spin, Hover, 0, 0, 0);

    /// <summary>Appears by growing quickly from nothing. Works with every skeleton.</summary>
    public static Move Born { get; } = Move.Once("born", 0.6f,
        (0, new Stance().Grow(Rig.Root, -0.95f, -0.95f, -0.95f)), (0.55f, new Stance().Grow(Rig.Root, 0.05f, 0.2f, 0.05f)), (1, new Stance()));

    public static IEnumerable<Move> All
        => [Born, Move.Loop("stand", 4, Drift), Move.Loop("run", 2, Drift), Move.Once("idle", 2, t => Drift(t).Turn(Hover, 0, 360 * Skin.Ramp(t, 0, 1)))];

    private static Stance Drift(float t) => new Stance().Turn(Sway, Wave(t) * 3, Wave(2 * t) * 12, Wave(2 * t + 0.2f) * 4).Turn(Spin, 0, 360 * t)
        .Move(Hover, 0, Wave(2 * t) * 0.04f, 0);
}
