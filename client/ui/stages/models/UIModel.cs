/*
 * Takes a creature from the pool through HeldModel, places it under this component and fades it by
 * moving an alpha value each frame. ShowModelByNpcID replaces the model and registers OnLoaded,
 * which applies what was requested while parts were still loading: layer, clip and alpha.
 * PlayAppearAlpha and PlayDisappearAlpha start a fade, OnUpdate carries it on and EndFade stops
 * it. Once the pool has taken the model back, actorInstance is null and playing or fading does
 * nothing.
 */
namespace Client.UI;

/// <summary>Shows a creature in a panel, drawn by the interface's own camera. It can be faded in and out.</summary>
public class UIModel : Component
{
    [Authored] public bool m_EnablePlayAlpha = true;

    /// <summary>Seconds.</summary>
    [Authored] public float m_AlphaTotalTimer = 1;
    [Authored] public UIRenderOrder? m_RenderOrder;
    public Action? onLoadActorComplete;

    private readonly HeldModel m_ActorInstance = new();
    private string? m_PlayAnim;
    private bool m_CanPlayAlpha;
    private bool m_IsPlayAppear;
    private float m_AlphaTimer;
    private float m_CurAlpha = 1;

    public ActorInstance? actorInstance => m_ActorInstance.Model;

    public void ShowModelByNpcID(int sheetID, string? anim, int afx_id)
    {
        RemoveEntity();
        if (ShowModels.Creature(sheetID, castsShadows: false) is not { } model)
            return;
        m_ActorInstance.Hold(model);
        RoleModels.PutOn(Transform, model.trans);
        model.entityID = sheetID;
        m_PlayAnim = anim;
        if (afx_id > 0)
            ShowModels.AddEffect(model, afx_id, Owner.Layer);
        // The callback may run at once if the model has already loaded, so the clip and the held
        // model must be set before it.
        model.AddLoadedCallback(_ => OnLoaded(model));
    }

    /// <summary>If the clip can't be played yet, it is played when the model has loaded.</summary>
    public bool PlayAnim(string? animName)
    {
        if (actorInstance is not { } model)
            return false;
        bool plays = model.PlayAnimation(animName);
        // A clip that plays clears the waiting one; otherwise OnLoaded would start the older clip
        // over it.
        m_PlayAnim = plays ? null : animName;
        return plays;
    }

    public void SetLoadedCallBack(Action? callback) => onLoadActorComplete = callback;

    public void PlayAppearAlpha(bool forcePlay)
    {
        if (actorInstance is not { } model)
            return;
        if (!m_EnablePlayAlpha)
        {
            EndFade();
            model.Owner.SetActive(true);
            SetAlpha(model, 1);
        }
        else if (!forcePlay && m_CurAlpha == 1)
            EndFade();
        else if (forcePlay || !m_IsPlayAppear)
            BeginFade(model, appears: true);
    }

    public virtual void PlayDisappearAlpha()
    {
        // An appearing fade that has just begun also has alpha 0, so the direction is checked too
        // and such a fade can be reversed.
        if ((m_CurAlpha != 0 || m_IsPlayAppear) && actorInstance is { Owner.ActiveSelf: true } model)
            BeginFade(model, appears: false);
    }

    public void RemoveEntity()
    {
        m_ActorInstance.Release();
        (m_CurAlpha, m_PlayAnim) = (1, null);
        EndFade();
    }

    protected override void OnStarted() => m_RenderOrder ??= GetComponent<UIRenderOrder>();

    protected override void OnUpdate()
    {
        if (!m_CanPlayAlpha || actorInstance is not { } model)
            return;
        m_AlphaTimer += Time.Delta;
        // At or past the total the ratio is exactly 1, which ends the fade and avoids dividing by
        // a total of 0. With a total of 1 and 0.25 seconds gone, alpha is 0.25 when appearing and
        // 0.75 when disappearing.
        float ratio = m_AlphaTimer >= m_AlphaTotalTimer ? 1 : m_AlphaTimer / m_AlphaTotalTimer;
        SetAlpha(model, m_IsPlayAppear ? ratio : 1 - ratio);
        if (ratio == 1)
            EndFade();
    }

    protected override void OnDestroyed()
    {
        if (ApplicationSetting.is_playing)
            RemoveEntity();
    }

    private void OnLoaded(ActorInstance model)
    {
        ShowModels.SetLayer(model, Owner.Layer);
        if (!string.IsNullOrEmpty(m_PlayAnim))
            model.PlayAnimation(m_PlayAnim);
        m_PlayAnim = null;
        // A fade may have begun or ended before the parts came, so the current alpha is applied
        // again. At 0 the model is switched off, unless it is just starting to appear.
        model.PlayAlphaEffect(m_CurAlpha);
        if (m_CurAlpha == 0 && !m_IsPlayAppear)
            model.Owner.SetActive(false);
        onLoadActorComplete?.Invoke();
        m_RenderOrder.OrNull()?.Refresh();
    }

    private void BeginFade(ActorInstance model, bool appears)
    {
        model.Owner.SetActive(true);
        SetAlpha(model, appears ? 0 : 1);
        (m_CanPlayAlpha, m_IsPlayAppear, m_AlphaTimer) = (true, appears, 0);
    }

    private void EndFade() => (m_CanPlayAlpha, m_IsPlayAppear, m_AlphaTimer) = (false, false, 0);

    private void SetAlpha(ActorInstance model, float alpha) => model.PlayAlphaEffect(m_CurAlpha = alpha);
}
