using Engine.Rendering;

namespace Client.Scene;

/// <summary>Sends the scene's height fog to all shaders while it is enabled.</summary>
public sealed class SceneHeightFog : SceneSingleton<SceneHeightFog>
{
    private static readonly PropertyId s_Color = "_HFogColor";

    [Authored] public HeightFogAsset? m_HeightFogAsset;

    protected override void OnUpdate()
    {
        if (m_HeightFogAsset.IsAlive())
            HeightFogAsset.Send(m_HeightFogAsset, Shader.Globals, s_Color);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HeightFogAsset.Send(null, Shader.Globals, s_Color);
    }
}
