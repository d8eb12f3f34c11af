namespace Client.Scene;

/// <summary>The scene's own lighting values. They are 0 while it is disabled.</summary>
public sealed class Zk_GlobalLitParam : Component
{
    private static Zk_GlobalLitParam? s_Instance;

    [Authored] public Zk_ShaderGlobalFloat?[] m_GlobalFloats = [];

    public static Zk_ShaderGlobalFloat? GetShaderGlobalFloat() => s_Instance?.m_GlobalFloats.FirstOrDefault();

    protected override void OnEnabled()
    {
        s_Instance = this;
        foreach (var entry in m_GlobalFloats)
            entry?.RefreshShaderGlobal(entry.m_value);
    }

    protected override void OnDisabled()
    {
        if (s_Instance == this)
            s_Instance = null;
        foreach (var entry in m_GlobalFloats)
            entry?.RefreshShaderGlobal(0);
    }
}
