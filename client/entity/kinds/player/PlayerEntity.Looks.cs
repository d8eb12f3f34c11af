/*
 * Keeps the player's look in step with the record and the settings. The ChangeFashion overloads,
 * ChangeFashionDisable and a finished resource update all end in Redress, which swaps the parts of
 * the existing model between taking attachments off and putting them on again. While the player
 * has another shape, Redress only stores the look in m_LookAfterTransform. The capsule's size and
 * the delayed return of the wings are handled apart from that, the latter by polling
 * UpdateDelayShowWing.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// The fashions that the player wears, and dressing its model anew.
public partial class PlayerEntity
{
    private static readonly CfgPlayerControlInfo s_DefaultControl = new();

    private PBRoleFashionShow? m_DefaultFashionShow;
    private bool mDelayShowWing;
    private double mShowWingTime;

    /// <summary>The look that was asked for during a transform, and waits for its end.</summary>
    private PBRoleFashionShow? m_LookAfterTransform;

    /// <summary>The record's fashions, or the default ones where the settings have switched fashions off.</summary>
    public PBRoleFashionShow? playerFashionShow
    {
        get
        {
            var registry = EntityManager.GetInstance();
            // Where IsPlayer() holds, m_DisableFashion alone decides; otherwise
            // m_DisableUserFashion does, and only for the user or a double. Any other entity shows
            // its record's fashions whatever the settings say.
            bool isSwitchedOff = IsPlayer() ? registry.m_DisableFashion : IsUserOrDouble && registry.m_DisableUserFashion;
            return isSwitchedOff || m_PBEntityData == null ? m_DefaultFashionShow : m_PBEntityData.fashion_view;
        }
    }

    public void ChangeFashion(PBRoleFashionShow? roleFashionView)
    {
        // Only a model that was really changed has its animation replayed; a look that was put off
        // or is null leaves the current one running.
        if (Redress(roleFashionView))
            mStateManager.ReplayAni();
    }

    /// <summary>Replaces the record's fashions, and keeps its figure.</summary>
    public void ChangeFashion(int fashionWeaponId, int[]? fashionIDs)
    {
        var look = PlayerInstanceUtils.FashionsOf([fashionWeaponId, .. fashionIDs ?? []]);
        // Has to come before the assignment below, which drops the old fashion_view and the figure
        // data in it.
        look.figure_data.AddRange(m_PBEntityData?.fashion_view?.figure_data ?? []);
        m_PBEntityData?.fashion_view = look;
        // Goes through playerFashionShow, not through the new look itself: with fashions switched
        // off the record still takes the change, but the default look is worn.
        ChangeFashionDisable();
    }

    /// <summary>Wears what the record and the settings say now.</summary>
    public void ChangeFashionDisable() => ChangeFashion(playerFashionShow);

    public override void OnMiniResUpdateComplete(bool isSuccess, object?[]? args)
    {
        // Reset on failure too, and before ChangeFashion, because redressing checks for missing
        // resources again.
        m_uMiniResRegisterID = MiniResWait.None;
        if (isSuccess)
            ChangeFashion(playerFashionShow);
    }

    /// <summary>Sizes the model's capsule for the occupation and the figure's height.</summary>
    /// <param name="partFigureInfoList">A figure in place of the record's.</param>
    public void SetControllerBound(float centerOffsetY, List<CfgPartFigureInfo>? partFigureInfoList)
    {
        if (m_EntityDisplay.ActorInstance is not { } model)
            return;

        var row = pbRoleMainData == null ? null : PlayerConfigManager.GetInstance().GetCfgPlayerControlInfo(Occupation, Gender);
        var control = row ?? s_DefaultControl;
        float height = row == null ? control.height : control.height * FigureHeightScale(partFigureInfoList);
        // Half the scaled height keeps the capsule's foot at centerOffsetY. With height 2, scale
        // 1.1 and offset 0.1, the height becomes 2.2 and the centre 1.2, so the foot is at 0.1.
        // Without a row the default control is used unscaled and the offset is ignored.
        Vector3 center = row == null ? control.Center : control.Center.WithY(height * 0.5f + centerOffsetY);
        model.SetControllerBound(center, control.radius, height, control.skinWidth);
        if (IsUser())
            Zk_Utils.s_ComputeUserPosHeightRadius = control.radius;
    }

    public virtual void EnableCloth(bool enable) => m_EntityDisplay.characterInstance?.EnableCloth(enable);

    /// <summary>Hides the wings for so many seconds.</summary>
    public void DelayShowWing(float time)
    {
        if (time <= 0 || m_WingModule == null)
            return;

        m_WingModule.ShowWing(isShow: false);
        (mDelayShowWing, mShowWingTime) = (true, Time.Now + time);
    }

    public void UpdateDelayShowWing()
    {
        // The wings come back on the first call at or after the end time; a second DelayShowWing
        // before then replaces that time, even with an earlier one.
        if (!mDelayShowWing || mShowWingTime > Time.Now)
            return;

        (mDelayShowWing, mShowWingTime) = (false, 0);
        RefreshWingShow();
    }

    /// <summary>
    /// A figure that is given and not empty replaces the record's entirely: if it lacks the height
    /// part the scale is 1, not the record's value.
    /// </summary>
    private float FigureHeightScale(List<CfgPartFigureInfo>? figure) => figure is { Count: > 0 }
        ? figure.Find(static part => part.part_index == CharacterInstance.s_FigureHeightPart)?.part_scale ?? 1
        : m_PBEntityData?.fashion_view?.figure_data.Find(static part => part.part_index == CharacterInstance.s_FigureHeightPart)?.part_scale ?? 1;

    /// <summary>Changes the model in place. False when there is nothing to change now.</summary>
    private bool Redress(PBRoleFashionShow? look)
    {
        if (look == null || m_EntityDisplay.characterInstance is not { } model)
            return false;

        if (IsInShape)
        {
            // Only the latest look is kept; each further request during the transform overwrites
            // it.
            m_LookAfterTransform = look;
            return false;
        }

        // Attachments and effects come off before the parts are swapped and go back on after it,
        // so that none hangs on a part that is being replaced.
        TakeOffAttachments();
        HideEffects();
        var wishes = NewModelWishes(mWeaponData, PlayerInstanceOtherData.KeepLayer);
        wishes.is_show_weapon = m_IsShowWeapon;
        List<string>? missing = null;
        PlayerInstanceUtils.InstanceChangeRes(model, GodWeaponId, Occupation, Gender, Camp, PlayerInstanceUtils.FashionsOrDefault(look), wishes, ref missing);
        CheckNeedMiniResUpdate(missing);
        PutOnAttachments();
        RevertAllAttachFx();
        ResetZoneEffectModule(isRegister: false);
        return true;
    }

    private void TakeOffAttachments()
    {
        m_HeadDressModule?.UnAttach();
        UnAttachAllPartDress();
        m_WingModule?.UnAttach();
        TakeOffCarried();
    }

    private void PutOnAttachments()
    {
        m_HeadDressModule?.Attach();
        AttachAllPartDress();
        m_WingModule?.Attach();
        PutOnCarried();
    }

    protected override void TakeOffCarried()
    {
        base.TakeOffCarried();
        PutPickupObjectAside();
    }

    protected override void PutOnCarried()
    {
        base.PutOnCarried();
        HoldPickupObject();
    }

    private void ClearLooks()
    {
        (m_DefaultFashionShow, m_LookAfterTransform) = (null, null);
        (mDelayShowWing, mShowWingTime) = (false, 0);
        // UpdateFashionCoupleAfx acts only when the wanted effect differs from this, so a leftover
        // id would keep the same effect from being attached again.
        m_FashionCoupleAfxId = 0;
    }
}
