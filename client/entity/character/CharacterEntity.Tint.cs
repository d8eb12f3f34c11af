using Engine.Rendering;

namespace Client.Entity;

// A colour added for a while, and a material in place of the model's own.
public abstract partial class CharacterEntity
{
    /// <summary>The material that was last asked for.</summary>
    public string m_CurLogicChangeMatName = "";
    public string m_CurChangeMatName = "";
    public Material? m_CurChangeMaterial;

    /// <summary>The colour is at full strength and its time runs.</summary>
    private bool m_IsShowAddColor;
    private float m_ShowAddColorTime;
    private float m_DisappearTime;
    private Tween? m_PlayAddColorTweener;
    private Color m_AddColor = ActorMaterialProperties.NoTint;

    public string cur_logic_mat_name => m_CurLogicChangeMatName;

    public Material? cur_change_material => m_CurChangeMaterial;

    /// <summary>A model that comes later, as a mount, a companion or another shape, looks as the character does now.</summary>
    /// <param name="isBody">It stands for the character itself. Tints, sizes and the hiding by a skill leave a mount alone.</param>
    public void GiveLookTo(ActorInstance model, bool isBody)
    {
        if (isBody)
        {
            model.PlayAddColorEffect(m_AddColor);
            model.SetRollHideScale(m_SkillModule.hideScale);
            model.SetLogicScale(mLogicScale * m_BuffModule.GetBuffScale());
        }

        GiveAlphaTo(model);
        if (m_CurChangeMaterial != null)
            model.ChangeMaterial(m_CurChangeMaterial);
        else
            model.ClearChangeMaterial(destroy: false);
    }

    /// <summary>An alpha of 0 without a fade is that of a creature which has yet to fade in, and some never do.</summary>
    private void GiveAlphaTo(ActorInstance model)
    {
        model.SetMaxAlpha(m_MaxAlpha);
        model.PlayAlphaEffect(m_CurAlpha == 0 && m_Fade == EFade.None && !IsPlayerOrUser() ? model.alpha_val : m_CurAlpha, force: true);
    }

    /// <summary>After the delay the colour rises, holds for the duration and sinks again. All times are seconds.</summary>
    public void PlayAddColorEffect(Color color, float duration, float delay, float appearTime, float disappearTime)
    {
        if (duration == 0 || m_EntityDisplay.characterInstance == null)
            return;

        m_IsShowAddColor = false;
        m_ShowAddColorTime = duration;
        m_DisappearTime = disappearTime;
        TweenAddColor(color, appearTime)?.Delay(delay).Ease(Ease.Linear).OnComplete(() => m_IsShowAddColor = true);
    }

    public void UpdateAddColorEffect()
    {
        if (!m_IsShowAddColor)
            return;

        m_ShowAddColorTime -= Time.Delta;
        if (m_ShowAddColorTime <= 0)
            RemoveAddColorEffect();
    }

    public void RemoveAddColorEffect()
    {
        m_IsShowAddColor = false;
        m_ShowAddColorTime = 0;
        TweenAddColor(Color.Black, m_DisappearTime);
    }

    /// <summary>Stops where it is: the model keeps the colour it has.</summary>
    public void ClearAddColorEffect()
    {
        m_IsShowAddColor = false;
        m_ShowAddColorTime = m_DisappearTime = 0;
        m_PlayAddColorTweener?.Kill();
        m_PlayAddColorTweener = null;
    }

    public void ChangeMaterial(string? matName)
    {
        if (string.IsNullOrEmpty(matName) || matName == m_CurLogicChangeMatName)
            return;

        m_CurLogicChangeMatName = matName;
        EntityManager.GetInstance().LoadMaterialRes(this, matName);
    }

    /// <summary>Answers whether it keeps the material; one that a newer request has overtaken is refused.</summary>
    public bool LoadMaterialResCompleted(string? matName, Material? mat)
    {
        if (string.IsNullOrEmpty(matName) || matName != m_CurLogicChangeMatName || matName == m_CurChangeMatName)
            return false;
        if (!mat.IsAlive())
        {
            // The entity keeps what it wears, and the name can be asked for again.
            m_CurLogicChangeMatName = m_CurChangeMatName;
            return false;
        }

        ReleaseMaterial();
        (m_CurChangeMatName, m_CurChangeMaterial) = (matName, mat);
        m_EntityDisplay.ActorInstance?.ChangeMaterial(mat);
        TellCompanions(mat, static (model, value) => model.ChangeMaterial(value));
        return true;
    }

    public void ClearChangeMaterial(bool destroy)
    {
        m_CurLogicChangeMatName = "";
        if (m_CurChangeMaterial != null)
        {
            ReleaseMaterial();
            m_EntityDisplay.ActorInstance?.ClearChangeMaterial(destroy);
            TellCompanions(destroy, static (model, value) => model.ClearChangeMaterial(value));
        }

        m_CurChangeMatName = "";
    }

    public void SetMaterialIncludeHolds(string? matName) => IncludingHolds(matName, static (character, name) => character.ChangeMaterial(name));

    public void RecoverMaterialIncludeHolds() => IncludingHolds(false, static (character, destroy) => character.ClearChangeMaterial(destroy));

    /// <summary>Makes the same call on the models that belong to its look without hanging on its own: what it rides and what floats beside it.</summary>
    private void TellCompanions<T>(T value, Action<ActorInstance, T> call)
    {
        if (m_MountModule?.m_MountInstance is { } mount)
            call(mount, value);
        if (m_FollowMountModule?.mountInstance is { } follower)
            call(follower, value);
        if (m_QiBaoModule?.qibaoInstance is { } treasure)
            call(treasure, value);
    }

    private Tween? TweenAddColor(Color target, float seconds)
    {
        m_PlayAddColorTweener?.Kill();
        m_PlayAddColorTweener = m_EntityDisplay.characterInstance != null ? Tweens.Colour(m_AddColor, target, seconds, ShowAddColor) : null;
        return m_PlayAddColorTweener;
    }

    private void ShowAddColor(Color color)
    {
        m_AddColor = color;
        m_EntityDisplay.characterInstance?.PlayAddColorEffect(color);
    }

    private void ReleaseMaterial()
    {
        if (m_CurChangeMaterial != null)
            MatResManager.GetInstance().RemoveMatResRef(m_CurChangeMatName, m_CurChangeMaterial);
        m_CurChangeMaterial = null;
    }
}
