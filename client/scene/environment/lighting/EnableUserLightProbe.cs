using Engine.Rendering;

namespace Client.Scene;

/// <summary>Scales the light that characters get from their surroundings while it is enabled.</summary>
public sealed class EnableUserLightProbe : Component
{
    private const string _EnableShaderName = "_EnableUserLightProbe";
    private const string _IntensityShaderName = "_UserLPIntensity";
    private static readonly PropertyId s_Enable = _EnableShaderName, s_Intensity = _IntensityShaderName;

    [Authored] public float m_LightProbeIntensity;

    protected override void OnEnabled() => OnUpdate();

    protected override void OnDisabled() => Shader.Globals.SetFloat(s_Enable, 0);

    // Sent each frame, because another such component, as on a stage, switches the light off when it is disabled.
    protected override void OnUpdate()
    {
        Shader.Globals.SetFloat(s_Enable, 1);
        Shader.Globals.SetFloat(s_Intensity, m_LightProbeIntensity);
    }
}
