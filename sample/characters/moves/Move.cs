/*
 * Describes a movement as a function from time to pose and samples it into an animation clip. Loop
 * and Once create it, either from a function or from key poses that Stance.Between blends. ToClip
 * evaluates the poses at even steps, collects every bone and channel they use, and writes one
 * curve per component through AddCurves and CurveOf.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Channel = Sample.Characters.Stance.Channel;

namespace Sample.Characters;

/// <summary>A movement, described by the pose at each moment from 0 to 1. It can be converted to an animation clip for a skeleton.</summary>
public sealed record Move(string Name, float Seconds, bool Loops, Func<float, Stance> At)
{
    private const float KeysPerSecond = 30;
    private const string Parts = "xyzw";

    public static Move Loop(string name, float seconds, Func<float, Stance> at) => new(name, seconds, Loops: true, at);

    public static Move Once(string name, float seconds, Func<float, Stance> at) => new(name, seconds, Loops: false, at);

    /// <summary>
    /// Needs at least two keys in ascending order, because Between looks for the last key that has
    /// passed and blends it with the next.
    /// </summary>
    public static Move Once(string name, float seconds, params (float At, Stance Pose)[] keys) => Once(name, seconds, t => Stance.Between(t, keys));

    public AnimationClip ToClip(Rig rig)
    {
        // Rounds up, so that keys are at most 1/30 s apart: 0.35 s gives 11 steps and, with both
        // ends, 12 poses.
        int steps = (int)MathF.Ceiling(Seconds * KeysPerSecond);
        Stance[] poses = [.. Enumerable.Range(0, steps + 1).Select(step => At(step / (float)steps))];
        var clip = new AnimationClip(Name) { Loops = Loops, Length = Seconds };
        foreach (var (name, channel) in poses.SelectMany(pose => pose.Values.Keys).Distinct())
        {
            // A pose that doesn't set this value gives zero, which stands for the rest position.
            Vector3[] values = [.. poses.Select(pose => pose.Get(name, channel))];
            // Here the name is that of a shape, not of a bone in the rig. Weights from 0 to 1
            // become 0 to 100.
            if (channel == Channel.Shape)
                clip.SetCurve("head", nameof(SkinnedRenderer), "blendShape." + name, CurveOf([.. values.Select(value => value.X * 100)]));
            else
                AddCurves(clip, rig[name], channel, values);
        }
        return clip;
    }

    private void AddCurves(AnimationClip clip, Rig.Bone bone, Channel channel, Vector3[] values)
    {
        // Curves hold full local values, so the rest position, or 1 for the scale, is added to
        // what the pose gives.
        var (property, keys) = channel switch
        {
            Channel.Turn => ("localRotation", values.Select(angles => bone.LocalRotation(Rotations.FromEuler(angles)).AsVector4())),
            Channel.Move => ("localPosition", values.Select(move => (bone.LocalPlace + move).AsVector4())),
            _ => ("localScale", values.Select(growth => (Vector3.One + growth).AsVector4())),
        };
        for (int part = 0; part < (channel == Channel.Turn ? 4 : 3); part++)
            clip.SetCurve(bone.Path, $"{property}.{Parts[part]}", CurveOf([.. keys.Select(key => key[part])]));
    }

    private Curve CurveOf(float[] values)
    {
        // A value that stays the same needs just two keys.
        if (values.All(value => value == values[0]))
            return Curve.Linear(0, values[0], Seconds, values[0]);
        return Curve.Through([.. values.Select((value, step) => (Seconds * step / (values.Length - 1), value))]);
    }
}
