namespace Client.Presentation;

/// <summary>An effect in the scene that has a nickname. Reused by <see cref="SceneDynamicFxManager"/>.</summary>
public sealed class DynamicFxInfo
{
    public string m_NickName = "";
    public FxInstance? m_FxInstance;

    /// <summary>True when the art has been loaded and the effect is played.</summary>
    public bool m_IsStart;

    internal void Start(FxInstance fx)
    {
        m_IsStart = true;
        fx.Play();
    }
}
