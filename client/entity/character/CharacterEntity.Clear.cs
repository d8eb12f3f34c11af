/*
 * Returns a character to its starting state in one ordered pass over its modules and fields. Clear
 * stops effects, skills and movement, disposes the display, then clears the look modules and the
 * remaining registrations, and leaves the plain fields and base.Clear to the end. Optional modules
 * are cleared only where they exist, and ResetFields sets the shadow module's field to null.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// Clears the character for the pool. What needs the model comes before the model goes.
public abstract partial class CharacterEntity
{
    public override void Clear()
    {
        m_FadeModule.Clear();
        OnEntityUnAttach();
        RemoveAllAttachSound();
        ClearDeathData();
        // Needs the holder's id, so it must run before ResetFields sets m_HeldByID to 0.
        EntityHoldManager.GetInstance().RemoveEntityOwner(m_HeldByID, m_EntityID);
        ClearMoveData();
        ClearPropertyData();
        EntitySkill_Clear();
        DisposeShadowModule();
        m_TintModule.Clear();
        m_ScaleModule.Clear();
        m_BuffModule.ClearBuff();
        m_SkillModule.Clear();
        m_SlideModule?.Clear();
        RemoveFlyEffects();
        NavMeshManager.GetInstance().DelDynamicBlock(this);
        ClearShape();
        m_EntityDisplay.Dispose();

        ClearLookModules();
        DisposeConfInfo();
        MiniResWait.Cancel(ref m_uMiniResRegisterID);
        m_PairActionModule?.Clear();
        ClearSkillLine();
        EarlyWarningManager.GetInstance().RemoveEarlyWarning(m_EntityID);
        // Goes through the field, because the AIController property of this class would build a
        // controller just to have it cleared.
        m_AIController?.Clear();
        mStateManager.Clear();
        m_ZoneEffectModule?.ClearZoneEffectInfo();
        m_SkillCDModule?.Dispose();
        ResetFields();
        base.Clear();
    }

    public void ClearMoveData()
    {
        m_MoveModule.ResetMoveData();
        m_TrafficModule?.Clear();
        m_GroundModule.Clear();
        // With 0 stored, the next read of the swim heights in this class fetches swim_water_height
        // from the settings again.
        m_SwimInWaterHeight = m_SwimOutWaterHeight = 0;
        force_update_logic = isFollowNpc = false;
    }

    public void ClearPropertyData() => m_PropertyModule.Clear();

    public void ClearSkillLine() => SkillLineMgr.GetInstance().RemoveLineByBeginEntity(m_EntityID);

    private void ClearLookModules()
    {
        m_MountModule?.Dispose();
        m_FollowMountModule?.Dispose();
        m_UseSkillModule?.Clear();
        m_HeadDressModule?.Clear();
        m_HuoyueduModule?.Clear();
        m_JianpoModule?.Clear();
        m_QiBaoModule?.Clear();
        m_WeaponSoulModule?.Clear();
        m_WuxunModule?.Clear();
        m_OccuAdvanceModule?.Clear();
        m_WeaponSXShowModule?.Clear();
        m_WingModule?.Clear();
        ForEachPartDress(static dress => dress.Clear());
    }

    private void ResetFields()
    {
        m_NeedResetStateManager = mCanAttack = true;
        m_HeldByID = m_StateMapID = 0;
        m_IsMoveControl = m_IsDongzuoConterol = false;
        m_DeathTime = 0;
        (m_ShowShadow, m_ShadowModule) = (false, null);
        m_ShadowFactor = DefaultShadowFactor;
        m_CloseToUser = false;
        m_CloseToUserDistance = -1;
        m_HeadPos = Vector3.Zero;

        m_CarryModule.Clear();
        m_SharedMountModule.Clear();
        m_IsRideNpc = false;
        // Written to the field, since SetFlyStatus would set animation states after mStateManager
        // has been cleared. The leap type below likewise bypasses its setter, which would call
        // ResetState.
        m_FlyStatus = EFlyStateType.EFlyState_Normal;
        m_QingGongMoveType = EQingGongType.EQingGong_None;
        m_NotAllowQinggong = _TankMoveActive = false;
        moveDir = EntityMoveDir.Forward;

        mPosForceUpdate = false;
    }
}
