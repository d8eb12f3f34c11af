namespace Client.Entity;

// Fading in and out, and the bound on the alpha.
public abstract partial class CharacterEntity
{
    /// <summary>A fade is running.</summary>
    public bool m_CanPlayAlpha;

    /// <summary>The running fade is a fade-in.</summary>
    public bool m_IsPlayAppear;
    public bool m_EnablePlayAlpha = true;
    public float m_AlphaTimer;

    /// <summary>Seconds that a fade takes.</summary>
    public float m_AlphaTotalTimer = 1;

    /// <summary>The entity is removed when the running fade-out ends.</summary>
    public bool m_AlphaEndDestory;
    public float m_CurAlpha = 1;

    /// <summary>At 0 it can neither be seen nor chosen as a target.</summary>
    public float m_MaxAlpha = 1;

    /// <summary>A fade-out has left the model clear, so whatever shows it next must fade it in.</summary>
    private bool m_HasFadedOut;

    private bool isFadingOut => m_CanPlayAlpha && !m_IsPlayAppear;

    public float GetMaxAlpha() => m_MaxAlpha;

    public bool CanBeSeen() => m_MaxAlpha > 0;

    public void EnableEntityPlayAlpha(bool enablePlayAlpha) => m_EnablePlayAlpha = enablePlayAlpha;

    /// <summary>Fades in, and calls off a removal that waits for a fade-out.</summary>
    public void PlayAppearAlpha(bool forcePlay)
    {
        m_AlphaEndDestory = false;
        if (m_EntityDisplay.characterInstance is not { } model || (isFadingOut && !m_EnableVisible))
            return;

        m_HasFadedOut = false;
        if (!m_EnablePlayAlpha || (!forcePlay && m_CurAlpha == 1))
        {
            ShowOpaque();
            return;
        }

        if (!forcePlay && m_CanPlayAlpha && m_IsPlayAppear)
            return;

        model.PlayAlphaEffect(0, force: false);
        StartFade(appear: true);
    }

    /// <summary>Fades out, and then becomes a fake or, when asked, leaves the scene.</summary>
    public virtual void PlayDisappearAlpha(bool destory)
    {
        if (m_AlphaEndDestory)
            return;

        if (m_CurAlpha == 0 || m_EntityDisplay.characterInstance is not { Owner.ActiveSelf: true } model)
        {
            if (destory)
                EntityManager.GetInstance().ClearEntity(m_EntityID);
            return;
        }

        // Each visibility pass asks again; starting anew each time, the fade would never end.
        m_AlphaEndDestory = destory;
        if (isFadingOut)
            return;

        model.PlayAlphaEffect(1, force: false);
        StartFade(appear: false);
    }

    public void UpdateSetAlpha()
    {
        if (!m_CanPlayAlpha)
            return;

        // A removal does not wait for a model that has gone.
        var model = m_EntityDisplay.characterInstance;
        if (model == null && !m_AlphaEndDestory)
            return;

        m_AlphaTimer += Time.Delta;
        bool hasEnded = m_AlphaTimer >= m_AlphaTotalTimer;
        float done = hasEnded ? 1 : m_AlphaTimer / m_AlphaTotalTimer;
        m_CurAlpha = m_IsPlayAppear ? done : 1 - done;
        model?.PlayAlphaEffect(m_CurAlpha, force: false);
        if (hasEnded)
            EndFade();
    }

    /// <summary>Sets the alpha at once. A running fade goes on.</summary>
    public void SetEntityAlpha(int alpha)
    {
        if (m_EntityDisplay.characterInstance is not { } model)
            return;

        m_CurAlpha = alpha;
        model.PlayAlphaEffect(alpha, force: false);
    }

    public void ClearAlpha()
    {
        StopFade();
        m_AlphaEndDestory = m_HasFadedOut = false;
        m_EnablePlayAlpha = true;
        m_AlphaTotalTimer = m_CurAlpha = m_MaxAlpha = 1;
    }

    public void SetMaxAlpha(float maxAlpha)
    {
        if (maxAlpha == m_MaxAlpha)
            return;

        bool wasSeen = CanBeSeen();
        m_MaxAlpha = maxAlpha;
        if (wasSeen && !CanBeSeen())
            OnVanished();
        else if (!wasSeen && CanBeSeen() && m_ShowShadow)
            RealRecoverShadowModule();

        if (m_EntityDisplay.ActorInstance is not { } model)
            return;

        model.SetMaxAlpha(m_MaxAlpha);
        model.PlayAlphaEffect(m_CurAlpha, force: true);
        CallLuaMethodManager.SetMaxAlpha(m_EntityID, maxAlpha);
    }

    public void SetMaxAlphaIncludeHolds(float maxAlpha) => IncludingHolds(maxAlpha, static (character, alpha) => character.SetMaxAlpha(alpha));

    private void OnVanished()
    {
        if (m_ShowShadow)
            RealDisposeShadowModule();

        var targets = UserTargetMgr.GetInstance();
        if (targets.mTargetId == m_EntityID)
            targets.SetTargetForUserEntity(0);
        if (targets.mFriendTargetId == m_EntityID)
            targets.SetFriendTarget(0);
    }

    private void StartFade(bool appear) => (m_CanPlayAlpha, m_IsPlayAppear, m_AlphaTimer) = (true, appear, 0);

    private void StopFade() => (m_CanPlayAlpha, m_IsPlayAppear, m_AlphaTimer) = (false, false, 0);

    private void ShowOpaque()
    {
        StopFade();
        m_HasFadedOut = false;
        SetEntityAlpha(1);
    }

    private void EndFade()
    {
        bool wasFadingOut = isFadingOut;
        StopFade();
        if (!wasFadingOut)
            return;

        if (m_AlphaEndDestory)
        {
            EntityManager.GetInstance().ClearEntity(m_EntityID);
            return;
        }

        m_HasFadedOut = true;
        OnChangeShowState(disable: true);
    }
}
