using Engine.Rendering;

namespace Client.Scene;

/// <summary>While this component is enabled, the light that characters get from their surroundings is multiplied by a factor.</summary>
public sealed class EnableUserLightProbe : Component
{
    private const string _EnableShaderName = "_EnableUserLightProbe";
    private const string _IntensityShaderName = "_UserLPIntensity";
    private static readonly PropertyId s_Enable = _EnableShaderName, s_Intensity = _IntensityShaderName;

    [Authored] public float m_LightProbeIntensity;

    protected override void OnEnabled() => OnUpdate();

    protected override void OnDisabled() => Shader.Globals.SetFloat(s_Enable, 0);

    // The values are sent in each frame, because another such component, for example on a stage, resets them when it is disabled.
    protected override void OnUpdate()
    {
        Shader.Globals.SetFloat(s_Enable, 1);
        Shader.Globals.SetFloat(s_Intensity, m_LightProbeIntensity);
    }
}
