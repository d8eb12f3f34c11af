namespace Client.Scene;

/// <summary>The scene's own lighting values. They are 0 while it is disabled.</summary>
public sealed class Zk_GlobalLitParam : SceneSingleton<Zk_GlobalLitParam>
{
    [Authored] public Zk_ShaderGlobalFloat?[] m_GlobalFloats = [];

    public static Zk_ShaderGlobalFloat? GetShaderGlobalFloat() => instance?.m_GlobalFloats.FirstOrDefault();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Send();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        foreach (var entry in m_GlobalFloats)
            entry?.RefreshShaderGlobal(0);

        // A stage may have set values with the same names, so those of the scene are sent again.
        instance?.Send();
    }

    private void Send()
    {
        foreach (var entry in m_GlobalFloats)
            entry?.RefreshShaderGlobal(entry.m_value);
    }
}
