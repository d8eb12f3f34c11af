using Engine.Audio;

namespace Client.Actor;

/// <summary>Takes the events of the clips of a model.</summary>
[Pending("actor")]
public partial class AnimationEventHandler : Component
{
    public delegate AudioClip? GetAnimationAudioHandler(string audioName, Action<string, AudioClip?>? callback);

    public delegate void RemoveAnimationAudioHandler(string audioName);

    public static GetAnimationAudioHandler? On_GetAnimationAudio;

    public static RemoveAnimationAudioHandler? On_RemoveAnimationAudio;

    public static float s_AudioVolume = 1;
}
