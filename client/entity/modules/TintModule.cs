using Engine.Rendering;

namespace Client.Entity;

/// <summary>What changes a character's colours for a while: a tint that rises and sinks again, and a material in place of the model's own.</summary>
public sealed class TintModule(CharacterEntity owner) : BaseEntityModule(owner)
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

    /// <summary>After the delay the colour rises, holds for the duration and sinks again. All times are seconds.</summary>
    public void PlayAddColorEffect(Color color, float duration, float delay, float appearTime, float disappearTime)
    {
        if (duration == 0 || m_OwnerEntity.m_EntityDisplay.characterInstance == null)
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

    /// <summary>Ends the tint at once.</summary>
    public void ClearAddColorEffect()
    {
        m_IsShowAddColor = false;
        m_ShowAddColorTime = m_DisappearTime = 0;
        m_PlayAddColorTweener?.Kill();
        m_PlayAddColorTweener = null;
        ShowAddColor(ActorMaterialProperties.NoTint);
    }

    public void ChangeMaterial(string? matName)
    {
        if (string.IsNullOrEmpty(matName) || matName == m_CurLogicChangeMatName)
            return;

        m_CurLogicChangeMatName = matName;
        EntityManager.GetInstance().LoadMaterialRes(m_OwnerEntity, matName);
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
        m_OwnerEntity.m_EntityDisplay.ActorInstance?.ChangeMaterial(mat);
        m_OwnerEntity.TellCompanions(mat, static (model, value) => model.ChangeMaterial(value));
        return true;
    }

    public void ClearChangeMaterial(bool destroy)
    {
        m_CurLogicChangeMatName = "";
        if (m_CurChangeMaterial != null)
        {
            ReleaseMaterial();
            m_OwnerEntity.m_EntityDisplay.ActorInstance?.ClearChangeMaterial(destroy);
            m_OwnerEntity.TellCompanions(destroy, static (model, value) => model.ClearChangeMaterial(value));
        }

        m_CurChangeMatName = "";
    }

    public void GiveTintTo(ActorInstance model) => model.PlayAddColorEffect(m_AddColor);

    public void GiveMaterialTo(ActorInstance model)
    {
        if (m_CurChangeMaterial != null)
            model.ChangeMaterial(m_CurChangeMaterial);
        else
            model.ClearChangeMaterial(destroy: false);
    }

    public void Clear()
    {
        ClearAddColorEffect();
        ClearChangeMaterial(destroy: true);
    }

    private Tween? TweenAddColor(Color target, float seconds)
    {
        m_PlayAddColorTweener?.Kill();
        m_PlayAddColorTweener = m_OwnerEntity.m_EntityDisplay.characterInstance != null ? Tweens.Colour(m_AddColor, target, seconds, ShowAddColor) : null;
        return m_PlayAddColorTweener;
    }

    private void ShowAddColor(Color color)
    {
        m_AddColor = color;
        m_OwnerEntity.m_EntityDisplay.characterInstance?.PlayAddColorEffect(color);
    }

    private void ReleaseMaterial()
    {
        if (m_CurChangeMaterial != null)
            MatResManager.GetInstance().RemoveMatResRef(m_CurChangeMatName, m_CurChangeMaterial);
        m_CurChangeMaterial = null;
    }
}
