using Engine.Rendering;

namespace Client.Scene;

/// <summary>Scales the light that characters get from their surroundings while it is enabled.</summary>
public sealed class EnableUserLightProbe : Component
{
    private const string _EnableShaderName = "_EnableUserLightProbe";
    private const string _IntensityShaderName = "_UserLPIntensity";
    private static readonly PropertyId s_Intensity = _IntensityShaderName;

    [Authored] public float m_LightProbeIntensity;

    protected override void OnEnabled()
    {
        Shader.Globals.SetFloat(_EnableShaderName, 1);
        OnUpdate();
    }

    protected override void OnDisabled() => Shader.Globals.SetFloat(_EnableShaderName, 0);

    protected override void OnUpdate() => Shader.Globals.SetFloat(s_Intensity, m_LightProbeIntensity);
}
