using Engine.Rendering;

namespace Client.Scene;

/// <summary>A number that a scene gives all shaders under a name of its choice.</summary>
[Authored]
public sealed class Zk_ShaderGlobalFloat
{
    public float m_value;
    public string property_name = "";

    public float value => m_value;

    public void RefreshShaderGlobal(float sent)
    {
        if (!string.IsNullOrEmpty(property_name))
            Shader.Globals.SetFloat(property_name, sent);
    }
}
