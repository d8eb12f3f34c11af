using System.Numerics;

namespace Engine.Audio;

/// <summary>The position from which the player hears the sounds. If several listeners are enabled, the one enabled first is used.</summary>
public sealed class AudioListener : Component
{
    private static readonly List<AudioListener> s_enabled = [];

    /// <summary>Null when there is no listener. Then only sounds without a position are heard.</summary>
    public static AudioListener? Active
    {
        get
        {
            while (s_enabled is [var first, ..] && !first.IsAlive())
                s_enabled.RemoveAt(0);
            return s_enabled is [var listener, ..] ? listener : null;
        }
    }

    /// <summary>Pauses all sounds except those with <see cref="AudioSource.IgnoresListenerPause"/>.</summary>
    public static bool Paused
    {
        get => VoiceMix.IsPaused;
        set => VoiceMix.IsPaused = value;
    }

    /// <summary>The volume of all sounds, from 0 to 1.</summary>
    public static float Volume
    {
        get => VoiceMix.Volume;
        set => VoiceMix.Volume = Math.Clamp(value, 0, 1);
    }

    protected internal override void OnEnabled() => s_enabled.Add(this);

    protected internal override void OnDisabled() => s_enabled.Remove(this);

    /// <summary>The relative volume of a sound in the left and right ear, without regard to its distance.</summary>
    internal Vector2 Balance(Vector3 place)
    {
        Vector3 seen = Transform.InverseTransformPoint(place);
        float distance = seen.Length();
        float side = distance < 1e-3f ? 0 : seen.X / distance;
        return new Vector2(MathF.Sqrt(1 - side), MathF.Sqrt(1 + side));
    }
}
