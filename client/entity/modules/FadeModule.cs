namespace Client.Entity;

/// <summary>
/// How much of a character can be seen through: it fades in and out, and invisibility bounds its alpha. What was decided last counts: a new
/// decision ends the fade before it.
/// </summary>
public sealed class FadeModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public bool m_EnablePlayAlpha = true;

    /// <summary>Seconds that a fade takes.</summary>
    public float m_AlphaTotalTimer = 1;

    public float m_CurAlpha = 1;

    /// <summary>At 0 it can neither be seen nor chosen as a target.</summary>
    public float m_MaxAlpha = 1;

    private EFade m_Fade;
    private float m_AlphaTimer;

    public bool IsFadingOut => m_Fade is EFade.Out or EFade.OutAndLeave;

    /// <summary>It has faded out, or is about to, without leaving the scene.</summary>
    public bool HasFadedAway => m_Fade is EFade.Out or EFade.Gone;

    /// <summary>The entity is removed when the running fade-out ends.</summary>
    public bool m_AlphaEndDestory => m_Fade == EFade.OutAndLeave;

    public bool CanBeSeen() => m_MaxAlpha > 0 && m_Fade != EFade.Transparent;

    /// <summary>Fades in, and calls off a removal that waits for a fade-out.</summary>
    public void PlayAppearAlpha(bool forcePlay)
    {
        if (m_AlphaEndDestory)
            m_Fade = EFade.Out;
        if (m_OwnerEntity.m_EntityDisplay.characterInstance == null || (!m_OwnerEntity.MayBeShown && HasFadedAway))
            return;

        if (!m_EnablePlayAlpha || (!forcePlay && (m_CurAlpha == 1 || ActorAssembleManager.GetInstance().IsRestoring)))
        {
            ShowOpaque();
            return;
        }

        if (!forcePlay && m_Fade == EFade.In)
            return;

        ShowAlpha(0);
        StartFade(EFade.In);
    }

    /// <summary>Fades out, and then becomes a fake or, when asked, leaves the scene.</summary>
    public void PlayDisappearAlpha(bool destory)
    {
        if (m_AlphaEndDestory)
            return;

        if (m_CurAlpha == 0 || m_OwnerEntity.m_EntityDisplay.characterInstance is not { Owner.ActiveSelf: true })
        {
            if (destory)
                EntityManager.GetInstance().ClearEntity(m_OwnerEntity.m_EntityID);
            return;
        }

        // Each visibility pass asks again; starting anew each time, the fade would never end.
        var fade = destory ? EFade.OutAndLeave : EFade.Out;
        if (IsFadingOut)
        {
            m_Fade = fade;
            return;
        }

        ShowAlpha(1);
        StartFade(fade);
    }

    /// <summary>The entity may leave the scene in here.</summary>
    public void UpdateSetAlpha()
    {
        if (m_Fade is EFade.None or EFade.Gone or EFade.Transparent)
            return;

        // A removal does not wait for a model that has gone.
        if (m_OwnerEntity.m_EntityDisplay.characterInstance == null && !m_AlphaEndDestory)
            return;

        m_AlphaTimer += Time.Delta;
        bool hasEnded = m_AlphaTimer >= m_AlphaTotalTimer;
        float done = hasEnded ? 1 : m_AlphaTimer / m_AlphaTotalTimer;
        m_CurAlpha = m_Fade == EFade.In ? done : 1 - done;
        ShowAlpha(m_CurAlpha);
        if (hasEnded)
            EndFade();
    }

    /// <summary>Sets the alpha at once. A running fade goes on.</summary>
    public void SetEntityAlpha(int alpha)
    {
        if (m_OwnerEntity.m_EntityDisplay.characterInstance == null)
            return;

        m_CurAlpha = alpha;
        ShowAlpha(alpha);
        if (m_Fade is EFade.None or EFade.Transparent)
            StartFade(alpha == 0 ? EFade.Transparent : EFade.None);
    }

    /// <summary>Called when the model has loaded out of sight. The character then fades in whenever it is shown.</summary>
    public void AwaitSight() => StartFade(EFade.Gone);

    public void ShowOpaque()
    {
        SetEntityAlpha(1);
        StartFade(EFade.None);
    }

    public void SetMaxAlpha(float maxAlpha)
    {
        if (maxAlpha == m_MaxAlpha)
            return;

        bool wasSeen = CanBeSeen();
        m_MaxAlpha = maxAlpha;
        FollowChange(wasSeen);

        if (m_OwnerEntity.m_EntityDisplay.ActorInstance is not { } model)
            return;

        GiveAlphaTo(model);
        m_OwnerEntity.TellCompanions(this, static (companion, fade) => fade.GiveAlphaTo(companion));
        CallLuaMethodManager.SetMaxAlpha(m_OwnerEntity.m_EntityID, maxAlpha);
    }

    /// <summary>
    /// Gives a new model the character's alpha. An alpha of 0 without a fade means a creature that has yet to fade in, and some never do:
    /// there the model keeps its own.
    /// </summary>
    public void GiveAlphaTo(ActorInstance model)
    {
        model.SetMaxAlpha(m_MaxAlpha);
        bool hasYetToFadeIn = m_CurAlpha == 0 && m_Fade == EFade.None && !m_OwnerEntity.IsPlayerOrUser();
        model.PlayAlphaEffect(hasYetToFadeIn ? model.alpha_val : m_CurAlpha, force: true);
    }

    public void Clear()
    {
        (m_Fade, m_AlphaTimer) = (EFade.None, 0);
        m_EnablePlayAlpha = true;
        m_AlphaTotalTimer = m_CurAlpha = m_MaxAlpha = 1;
    }

    private void FollowChange(bool wasSeen)
    {
        if (wasSeen == CanBeSeen())
            return;
        if (m_OwnerEntity.m_ShowShadow && CanBeSeen())
            m_OwnerEntity.RealRecoverShadowModule();
        else if (m_OwnerEntity.m_ShowShadow)
            m_OwnerEntity.RealDisposeShadowModule();
        m_OwnerEntity.FollowVisibility();
    }

    /// <summary>Applies the alpha to the model, and to the mount and what floats beside it, which would otherwise be seen alone.</summary>
    private void ShowAlpha(float alpha)
    {
        m_OwnerEntity.m_EntityDisplay.characterInstance?.PlayAlphaEffect(alpha);
        m_OwnerEntity.TellCompanions(alpha, static (companion, value) => companion.PlayAlphaEffect(value));
    }

    private void StartFade(EFade fade)
    {
        bool wasSeen = CanBeSeen();
        (m_Fade, m_AlphaTimer) = (fade, 0);
        FollowChange(wasSeen);
    }

    private void EndFade()
    {
        var ended = m_Fade;
        StartFade(ended == EFade.Out ? EFade.Gone : EFade.None);
        if (ended == EFade.OutAndLeave)
            EntityManager.GetInstance().ClearEntity(m_OwnerEntity.m_EntityID);
        else if (ended == EFade.Out)
            m_OwnerEntity.OnChangeShowState(disable: true);
    }
}
