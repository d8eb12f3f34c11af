using System.Numerics;

namespace Sample.Characters;

/// <summary>Says for each point of a part which bones move it, and how much each of them counts.</summary>
public sealed record Skin(Func<Vector3, IEnumerable<(string Bone, float Share)>> At)
{
    public static implicit operator Skin(string bone) => new(_ => [(bone, 1)]);

    /// <summary>Returns 0 up to one value and 1 from the other on, with a smooth transition between them.</summary>
    public static float Ramp(float value, float from, float to)
    {
        float t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    public static Skin Of(string bone) => bone;

    /// <summary>Returns the skin for something that hangs down along a chain of bones. Each bone takes over at its own height.</summary>
    public static Skin Hanging(Rig rig, string top, string chain, int count)
    {
        Skin skin = top;
        for (int i = 0; i < count; i++)
            skin = skin.Then(chain + i, rig[chain + i].Place.Y + 0.05f, rig[chain + i].Place.Y - 0.05f);
        return skin;
    }

    /// <summary>Changes smoothly to other bones between two heights.</summary>
    public Skin Then(Skin other, float from, float to) => Then(other, place => Ramp(place.Y, from, to));

    public Skin Then(Skin other, Func<Vector3, float> share) => new(place =>
    {
        float part = share(place);
        return At(place).Select(own => (own.Bone, own.Share * (1 - part))).Concat(other.At(place).Select(next => (next.Bone, next.Share * part)));
    });
}
