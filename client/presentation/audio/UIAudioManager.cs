namespace Client.Presentation;

/// <summary>
/// Plays the sounds of the widgets. A widget only knows the kind of its sound; the file "ui_audio_config" assigns a sound record to each kind.
/// </summary>
public sealed class UIAudioManager : Singleton<UIAudioManager>
{
    private Dictionary<int, int>? m_UIAudioConfigInfos;

    protected override void OnInit() => UIPlaySound.onPlayUISound = type => OnPlayUISound((int)type);

    public override void ClearConfig()
    {
        m_UIAudioConfigInfos = null;
        InitUIAudioConfigInfos();
    }

    public void InitUIAudioConfigInfos()
    {
        if (XmlCfgManager.GetInstance().GetXmlConfigByName<CfgUIAudioConfig>("ui_audio_config") is not { } config)
            return;
        m_UIAudioConfigInfos = [];
        foreach (var entry in config.audio)
            m_UIAudioConfigInfos.TryAdd(entry.audio_type, entry.audio_id);
    }

    /// <param name="type">A <see cref="UIAudioType"/>.</param>
    public void OnPlayUISound(int type)
    {
        if (m_UIAudioConfigInfos == null)
            InitUIAudioConfigInfos();
        if (m_UIAudioConfigInfos?.TryGetValue(type, out int audioID) == true)
            SoundManager.GetInstance().PlaySound(audioID, isUser: true);
    }
}
