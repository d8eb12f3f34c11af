namespace Client.Presentation;

/// <summary>An effect that stands in the world under a nickname. Reused by <see cref="SceneDynamicFxManager"/>.</summary>
public sealed class DynamicFxInfo
{
    public string m_NickName = "";
    public FxInstance? m_FxInstance;

    /// <summary>The art has been loaded, and the effect plays.</summary>
    public bool m_IsStart;

    internal void Start(FxInstance fx)
    {
        m_IsStart = true;
        fx.Play();
    }
}
