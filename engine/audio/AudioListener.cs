using System.Numerics;

namespace Engine.Audio;

/// <summary>The ears of the player. One is active at a time: the one enabled first.</summary>
public sealed class AudioListener : Component
{
    private static readonly List<AudioListener> s_enabled = [];

    /// <summary>Null when nobody listens; then only sounds without a place are heard.</summary>
    public static AudioListener? Active
    {
        get
        {
            while (s_enabled is [var first, ..] && !first.IsAlive())
                s_enabled.RemoveAt(0);
            return s_enabled is [var listener, ..] ? listener : null;
        }
    }

    /// <summary>Holds all sounds but those that ignore it.</summary>
    public static bool Paused
    {
        get => VoiceMix.IsPaused;
        set => VoiceMix.IsPaused = value;
    }

    /// <summary>Volume of everything, 0 to 1.</summary>
    public static float Volume
    {
        get => VoiceMix.Volume;
        set => VoiceMix.Volume = Math.Clamp(value, 0, 1);
    }

    protected internal override void OnEnabled() => s_enabled.Add(this);

    protected internal override void OnDisabled() => s_enabled.Remove(this);

    /// <summary>How loud a sound at a place is in the left and the right ear, its distance left aside.</summary>
    internal Vector2 Balance(Vector3 place)
    {
        Vector3 seen = Transform.InverseTransformPoint(place);
        float distance = seen.Length();
        float side = distance < 1e-3f ? 0 : seen.X / distance;
        return new Vector2(MathF.Sqrt(1 - side), MathF.Sqrt(1 + side));
    }
}
