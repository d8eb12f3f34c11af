using Engine.Rendering;

namespace Client.Scene;

/// <summary>Tells all shaders of the scene's height fog while it is enabled.</summary>
public sealed class SceneHeightFog : Component
{
    private static readonly PropertyId s_Color = "_HFogColor";
    private static SceneHeightFog? s_Inst;

    [Authored] public HeightFogAsset? m_HeightFogAsset;

    public static SceneHeightFog? instance => s_Inst.OrNull();

    protected override void OnStarted() => s_Inst = this;

    protected override void OnUpdate()
    {
        if (m_HeightFogAsset.IsAlive())
            HeightFogAsset.Send(m_HeightFogAsset, Shader.Globals, s_Color);
    }

    protected override void OnDisabled() => HeightFogAsset.Send(null, Shader.Globals, s_Color);
}
