namespace Client.Cinema;

/// <summary>Names the player whose voice the audio source beside it plays.</summary>
public sealed class CutsceneAudio : Component
{
    [Authored] public CutscenePlayer? m_CutscenePlayer;
}
