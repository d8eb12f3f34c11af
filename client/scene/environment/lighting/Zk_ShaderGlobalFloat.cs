using Engine.Rendering;

namespace Client.Scene;

/// <summary>A number that a scene sends to all shaders, with the name of the shader property.</summary>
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
