/*
 * Takes an effect from FxManager by resource name, seats it on this object's transform, and gives
 * it back to the manager's cache when cleared. CreateFx has to come before the object is enabled,
 * or OnEnabled finds nothing to play.
 */
namespace Client.Cinema;

/// <summary>The place of an effect in a cutscene. The effect plays each time the place is shown.</summary>
public sealed class CutsceneFx : Component
{
    [Authored] public string m_FxResName = "";
    [Authored] public SceneObject? m_FxObj;

    private FxInstance? m_FxInstance;

    public bool isLoaded => IsReady(m_FxInstance);

    /// <summary>
    /// A missing effect counts as ready, so one that could not be created does not block loading.
    /// </summary>
    internal static bool IsReady(FxInstance? effect) => effect.OrNull() is not { IsLoading: true };

    public bool CreateFx()
    {
        if (m_FxInstance.IsAlive())
            return true;
        m_FxInstance = FxManager.GetInstance().GetFxInstance(m_FxResName, EFxType.EFx_Cinema, Owner.Layer, lasts: true);
        if (m_FxInstance == null)
            return false;
        CutsceneActor.Seat(m_FxInstance.rootTrans, Transform);
        return true;
    }

    public void ClearFx()
    {
        if (m_FxInstance.IsAlive())
            FxManager.GetInstance().AddCache(m_FxInstance, cache: true);
        m_FxInstance = null;
    }

    protected override void OnEnabled() => m_FxInstance.OrNull()?.Play();

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            ClearFx();
    }
}
