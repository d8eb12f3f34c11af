using System.Numerics;

namespace Sample.Characters;

/// <summary>
/// A pose: how the bones are rotated (Euler angles along the axes of the model), moved and scaled, and the expression of the face. Everything else is
/// in its rest position.
/// </summary>
public sealed class Stance
{
    public enum Channel { Turn, Move, Grow, Shape }

    public Dictionary<(string Name, Channel Channel), Vector3> Values { get; private init; } = [];

    /// <summary>With a positive x, bones that point up bend forwards and bones that hang down swing backwards.</summary>
    public Stance Turn(string bone, float x, float y = 0, float z = 0) => Set(bone, Channel.Turn, new Vector3(x, y, z));

    public Stance Move(string bone, float x, float y, float z) => Set(bone, Channel.Move, new Vector3(x, y, z));

    /// <summary>How much larger a bone is than normal, as a part of its size.</summary>
    public Stance Grow(string bone, float x, float y, float z) => Set(bone, Channel.Grow, new Vector3(x, y, z));

    /// <summary>Sets the weight of a blend shape of the head, from 0 to 1.</summary>
    public Stance Shape(string name, float weight) => Set(name, Channel.Shape, new Vector3(weight));

    public Vector3 Get(string name, Channel channel) => Values.GetValueOrDefault((name, channel));

    public Stance Copy() => new() { Values = new(Values) };

    /// <summary>Returns the pose at a moment between the given ones, with smooth transitions.</summary>
    public static Stance Between(float t, params (float At, Stance Pose)[] keys)
    {
        int next = Math.Clamp(Array.FindLastIndex(keys, key => key.At <= t) + 1, 1, keys.Length - 1);
        var (from, to) = (keys[next - 1], keys[next]);
        float part = Skin.Ramp(t, from.At, to.At);
        var mixed = new Stance();
        foreach (var key in from.Pose.Values.Keys.Union(to.Pose.Values.Keys))
            mixed.Values[key] = Vector3.Lerp(from.Pose.Values.GetValueOrDefault(key), to.Pose.Values.GetValueOrDefault(key), part);
        return mixed;
    }

    /// <summary>Goes from -1 to 1 and back once per loop.</summary>
    public static float Wave(float t) => MathF.Sin(t * MathF.Tau);

    /// <summary>Rises from 0 to 1 at a moment and falls again.</summary>
    public static float Bump(float t, float at, float width) => Skin.Ramp(Math.Abs(t - at), width, 0);

    private Stance Set(string name, Channel channel, Vector3 value)
    {
        Values[(name, channel)] = value;
        return this;
    }
}
