/*
 * Init asks for the clip by name and puts it on the given source when it comes; Dispose takes it
 * off and gives the reference back.
 */
using Engine.Audio;

namespace Client.Cinema;

/// <summary>Holds the clip of one spoken line until the cutscene manager disposes it.</summary>
public sealed class CinemaVoiceInfo : IDisposable
{
    private string m_AudioName = "";
    private AudioSource? m_AudioSource;

    public void Init(string? voiceName, AudioSource? audioSource)
    {
        if (string.IsNullOrEmpty(voiceName) || !audioSource.IsAlive())
            return;
        (m_AudioName, m_AudioSource) = (voiceName, audioSource);
        // The callback reads the field when the clip comes, so after Dispose it finds no source.
        AudioResManager.GetInstance().LoadRes(voiceName, (_, clip) => m_AudioSource.OrNull()?.Clip = clip);
    }

    public void Dispose()
    {
        m_AudioSource.OrNull()?.Clip = null;
        AudioResManager.GetInstance().RemoveAudioResRef(m_AudioName);
        (m_AudioName, m_AudioSource) = ("", null);
    }
}
