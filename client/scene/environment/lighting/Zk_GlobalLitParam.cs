namespace Client.Scene;

/// <summary>The lighting values that a scene sends to all shaders. They are 0 while this component is disabled.</summary>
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

        // A stage may have sent other values with the same names. So those of the scene are sent again.
        instance?.Send();
    }

    private void Send()
    {
        foreach (var entry in m_GlobalFloats)
            entry?.RefreshShaderGlobal(entry.m_value);
    }
}
