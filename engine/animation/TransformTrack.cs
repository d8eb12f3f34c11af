/*
 * Turns the separate number curves that a clip has for one object into joined position, rotation
 * and scale keys. Build looks up the curves by property name, converts angle curves to quaternion
 * curves if there are some, and has VectorKeys join each group. The joined keys refer to their
 * times by an index into the given grids, so they must be read with those same grids.
 */
using System.Numerics;

namespace Engine.Animation;

/// <summary>The movement of one object during a clip. Components without a curve don't change.</summary>
internal sealed class TransformTrack
{
    private static readonly string[] s_parts = ["x", "y", "z", "w"];

    public required string Path { get; init; }
    public VectorKeys? Position { get; private init; }
    public VectorKeys? Rotation { get; private init; }
    public VectorKeys? Scale { get; private init; }

    /// <summary>Which components have a curve: 1 for those that have one, 0 for the others.</summary>
    public Vector4 PositionParts { get; private init; }
    public Vector4 ScaleParts { get; private init; }

    public PoseChannels Channels
        => (Position == null ? 0 : PoseChannels.Position) | (Rotation == null ? 0 : PoseChannels.Rotation) | (Scale == null ? 0 : PoseChannels.Scale);

    public static TransformTrack Build(string path, ClipCurve[] curves, KeyGrids grids)
    {
        var position = Find(curves, "localPosition");
        var scale = Find(curves, "localScale");
        var rotation = Find(curves, "localRotation");
        // A single angle curve is enough to replace the quaternion curves, even if the clip has
        // both.
        if (Find(curves, "localEulerAngles") is var angles && angles.Any(a => a != null))
            rotation = FromAngles(angles);
        return new TransformTrack
        {
            Path = path,
            Position = Join(position, Vector4.Zero, isRotation: false, grids),
            Rotation = Join(rotation, Vector4.UnitW, isRotation: true, grids),
            Scale = Join(scale, Vector4.One, isRotation: false, grids),
            PositionParts = PartsOf(position),
            ScaleParts = PartsOf(scale),
        };
    }

    /// <summary>
    /// The result has four entries in the order x, y, z, w, with null where no curve matches. Upper
    /// and lower case are treated alike, and the first match counts.
    /// </summary>
    private static Curve?[] Find(ClipCurve[] curves, string property)
        => [.. s_parts.Select(part => Array.Find(curves, c => c.Property.Equals(property + "." + part, StringComparison.OrdinalIgnoreCase))?.Curve)];

    /// <summary>
    /// Without any curve the property gets no keys and is left out of Channels. If only some
    /// components have curves, the others take their value from missing.
    /// </summary>
    private static VectorKeys? Join(Curve?[] parts, Vector4 missing, bool isRotation, KeyGrids grids)
        => parts.All(p => p == null) ? null : VectorKeys.Join(parts, missing, isRotation, grids);

    private static Vector4 PartsOf(Curve?[] parts)
        => new(parts[0] == null ? 0 : 1, parts[1] == null ? 0 : 1, parts[2] == null ? 0 : 1, 0);

    // Converts curves of angles to curves of quaternions. These run differently between the keys, so there is a key at least every 30th of a second.
    private static Curve?[] FromAngles(Curve?[] angles)
    {
        const float LongestStep = 1 / 30f;
        var times = new SortedSet<float>(angles.OfType<Curve>().SelectMany(c => c.Keys.ToArray()).Select(k => k.Time));
        float start = times.Min, length = times.Max - start;
        // Keys at 0 and 0.25 seconds give 7.5, rounded up to 8 steps, so seven times are added
        // 0.03125 seconds apart. The original key times stay in the set, and a single key adds
        // none.
        int steps = (int)MathF.Ceiling(length / LongestStep);
        for (int i = 1; i < steps; i++)
            times.Add(start + length * i / steps);

        var points = new (float Time, float Value)[4][];
        for (int part = 0; part < 4; part++)
            points[part] = new (float, float)[times.Count];
        var before = Vector4.UnitW;
        int at = 0;
        foreach (float time in times)
        {
            var turn = Rotations.FromEuler(angles[0]?.Evaluate(time) ?? 0, angles[1]?.Evaluate(time) ?? 0, angles[2]?.Evaluate(time) ?? 0);
            var value = new Vector4(turn.X, turn.Y, turn.Z, turn.W);
            // A quaternion and its negative are the same rotation. Taking the sign nearer to the
            // previous value keeps the four curves from jumping between neighbouring keys.
            if (Vector4.Dot(before, value) < 0)
                value = -value;
            for (int part = 0; part < 4; part++)
                points[part][at] = (time, value[part]);
            before = value;
            at++;
        }
        return [.. points.Select(p => Curve.Through(p))];
    }
}
