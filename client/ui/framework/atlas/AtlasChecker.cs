/*
 * Keeps the living atlases in one list: each joins in its constructor, leaves in Dispose, and is
 * asked every frame to redraw itself if its texture is gone.
 */
namespace Solen.Common.IconAtlas;

/// <summary>Checks each frame whether the graphics device has lost an atlas.</summary>
public sealed class AtlasChecker : Component
{
    private static AtlasChecker? s_Instance;

    private readonly List<RenderTextureAtlas> m_RenderTextureAtlasList = [];

    public static void Register(RenderTextureAtlas atlas)
    {
        if (!ApplicationSetting.is_playing)
            return;
        if (!s_Instance.IsAlive())
        {
            var home = new SceneObject("RenderTextureAtlasChecker");
            home.SurviveSceneChange();
            s_Instance = home.AddComponent<AtlasChecker>();
        }
        s_Instance.m_RenderTextureAtlasList.Add(atlas);
    }

    /// <summary>
    /// An atlas made outside play was never registered, so there may be no checker here.
    /// </summary>
    public static void UnRegister(RenderTextureAtlas atlas) => s_Instance.OrNull()?.m_RenderTextureAtlasList.Remove(atlas);

    protected override void OnUpdate()
    {
        // Backwards, so an atlas that unregisters itself during its check shifts only entries
        // already visited.
        for (int i = m_RenderTextureAtlasList.Count - 1; i >= 0; i--)
            Guarded.Run("drawing an icon atlas anew", m_RenderTextureAtlasList[i], static atlas => atlas.CheckRenderTexture());
    }
}
