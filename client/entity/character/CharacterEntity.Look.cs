using Engine.Rendering;

namespace Client.Entity;

// How a character looks beyond its template, on its own model and on those that belong to it. Three modules remember it.
public abstract partial class CharacterEntity
{
    public float m_CurAlpha => m_FadeModule.m_CurAlpha;

    public bool m_AlphaEndDestory => m_FadeModule.m_AlphaEndDestory;

    public string cur_logic_mat_name => m_TintModule.m_CurLogicChangeMatName;

    public Material? cur_change_material => m_TintModule.m_CurChangeMaterial;

    /// <summary>Its size by the server's word, without what buffs do to it.</summary>
    public float mLogicScale { get => m_ScaleModule.mLogicScale; set => m_ScaleModule.mLogicScale = value; }

    public float GetMaxAlpha() => m_FadeModule.m_MaxAlpha;

    public bool CanBeSeen() => m_FadeModule.CanBeSeen();

    public void EnableEntityPlayAlpha(bool enablePlayAlpha) => m_FadeModule.m_EnablePlayAlpha = enablePlayAlpha;

    public void PlayAppearAlpha(bool forcePlay) => m_FadeModule.PlayAppearAlpha(forcePlay);

    public virtual void PlayDisappearAlpha(bool destory) => m_FadeModule.PlayDisappearAlpha(destory);

    public void SetEntityAlpha(int alpha) => m_FadeModule.SetEntityAlpha(alpha);

    public void SetMaxAlpha(float maxAlpha) => m_FadeModule.SetMaxAlpha(maxAlpha);

    public void SetMaxAlphaIncludeHolds(float maxAlpha) => IncludingHolds(maxAlpha, static (character, alpha) => character.SetMaxAlpha(alpha));

    /// <summary>Its size can be changed.</summary>
    public virtual bool LogicScaleValid() => false;

    public void ChangeScale(float scale, float changeTime) => m_ScaleModule.ChangeScale(scale, changeTime);

    public void PlayAddColorEffect(Color color, float duration, float delay, float appearTime, float disappearTime)
        => m_TintModule.PlayAddColorEffect(color, duration, delay, appearTime, disappearTime);

    public void ChangeMaterial(string? matName) => m_TintModule.ChangeMaterial(matName);

    public bool LoadMaterialResCompleted(string? matName, Material? mat) => m_TintModule.LoadMaterialResCompleted(matName, mat);

    public void ClearChangeMaterial(bool destroy) => m_TintModule.ClearChangeMaterial(destroy);

    public void SetMaterialIncludeHolds(string? matName) => IncludingHolds(matName, static (character, name) => character.ChangeMaterial(name));

    public void RecoverMaterialIncludeHolds() => IncludingHolds(false, static (character, destroy) => character.ClearChangeMaterial(destroy));

    /// <summary>A model that comes later, as a mount, a companion or another shape, looks as the character does now.</summary>
    /// <param name="isBody">It stands for the character itself. Tints, sizes and the hiding by a skill leave a mount alone.</param>
    public void GiveLookTo(ActorInstance model, bool isBody)
    {
        if (isBody)
        {
            m_TintModule.GiveTintTo(model);
            model.SetRollHideScale(m_SkillModule.HideScale);
            model.SetLogicScale(mLogicScale * m_BuffModule.GetBuffScale());
        }

        m_FadeModule.GiveAlphaTo(model);
        m_TintModule.GiveMaterialTo(model);
    }

    /// <summary>Makes the same call on the models that belong to its look without hanging on its own: what it rides and what floats beside it.</summary>
    internal void TellCompanions<T>(T value, Action<ActorInstance, T> call)
    {
        if (m_MountModule?.m_MountInstance is { } mount)
            call(mount, value);
        if (m_FollowMountModule?.mountInstance is { } follower)
            call(follower, value);
        if (m_QiBaoModule?.QibaoInstance is { } treasure)
            call(treasure, value);
    }
}
