using System.Numerics;
using Engine.Navigation;

namespace Client.Entity;

// The place to which the automatic fight returns when no enemy is near, and the drops that it picks up on its way.
public sealed partial class AutoFightModule
{
    /// <summary>Zero for none.</summary>
    public Vector3 mHangupPos;
    public int mHangupScene;

    /// <summary>The way back to the place of a monster ends this many metres before its body.</summary>
    private const float RoomAroundMonster = 2;

    // A way to the top of a wall ends below it.
    private const float DropReach = 2;

    private readonly NavPath m_PathToDrop = new();

    /// <summary>The way back ends this many metres before the hang-up point.</summary>
    private float m_HangupOffset;

    private static FightSettingConfigManager FightSettings => FightSettingConfigManager.GetInstance();

    private bool IsBusy
        => isGathering || m_User.IsMoving() || m_User.IsFindingPath() || m_User.m_MoveModule.isQingGong
            || m_User.m_UseSkillModule is not { IsCasting: false } skills || skills.IsInClientShowCDStatus() || skills.IsInCommonCDStaus();

    /// <param name="isforce">Also while it walks a path.</param>
    public void ResetHangupToTarget(int entityID, bool isforce)
    {
        if (!IsAutoFight || (!isforce && m_User.IsFindingPath()) || EntityManager.GetInstance().GetEntity(entityID) is not { } entity)
            return;
        HangUpAt(entity.position);
        if (entity is CharacterEntity other && other != m_User)
            m_HangupOffset = RoomAroundMonster + other.m_PropertyModule.Radius;
    }

    public bool CanReturnHangupPos()
    {
        if (GameSceneManager.s_close_auto || !IsAutoFight
            || m_User.m_UserGameState != UserEntity.UserGameState.Normal || m_User.IsDead() || m_User.isControlled || m_User.m_DelayResetPos)
            return false;

        // Behind the loading screen it would set out in the next scene.
        var scene = GameSceneManager.GetInstance();
        if (AIControllerManager.IsCannotOperateManual() || scene.scene_id != mHangupScene)
            return false;
        if (IsBusy || scene.hangupType != (int)EHangupType.EHangup_Point || mHangupPos == Vector3.Zero)
            return false;
        float leash = FightSettings.GetReturnHangupMinDis(m_User.m_PropertyModule.IsPvPStatus) + FightSettings.GetHangupFindRange();
        return Vector3.Distance(m_User.m_Pos, mHangupPos) >= leash;
    }

    public void CheckReturnHangupPos()
    {
        if (CanReturnHangupPos())
            ReturnToHangupPos();
    }

    /// <summary>After a revival it walks back only when there is nothing to fight, here or there.</summary>
    public void CheckReturnHangupPosByRevive()
    {
        var entities = EntityManager.GetInstance();
        var targets = UserTargetMgr.GetInstance();
        if (!CanReturnHangupPos() || entities.GetEntity(targets.mTargetId)?.IsDead() == false)
            return;
        var near = entities.GetAliveEntitiesInRange(mHangupPos.X, mHangupPos.Y, mHangupPos.Z, FightSettings.GetHangupFindRange(), targets.mTaskNPCUnion);
        if (targets.GetTargetEntityList(near) is not { Count: > 0 })
            ReturnToHangupPos();
    }

    public void ReturnToHangupPos()
    {
        // From outside the search range the player would be sent back again at once.
        float offset = MathF.Min(m_HangupOffset, FightSettings.GetHangupFindRange());
        m_User.m_AIController?.DoMoveAction(mHangupPos, isCameraFollow: false, offset, EPathStopType.EPathStop_None);
    }

    /// <summary>The drop that it was after, while that can be picked up; else the nearest.</summary>
    public static DropItemEntity? GetValidPickItemEntity()
    {
        var entities = EntityManager.GetInstance();
        return entities.GetEntity<DropItemEntity>(UserTargetMgr.GetInstance().mPickTargetId) is { } chosen && EntityManager.CanPickUp(chosen)
            ? chosen
            : entities.GetEntity<DropItemEntity>(entities.GetNearestDropItemEntity());
    }

    public bool CheckNavToDropEntity(DropItemEntity? drop)
    {
        if (drop == null)
            return false;
        Vector3 onGround = m_User.m_Pos.WithY(m_User.GetPositionHeight(getTag: false, out _, out _));
        return Navigation.FindWholePath(onGround, drop.m_DropPos, m_User.pathLayer, m_PathToDrop)
            && MathF.Abs(m_PathToDrop.Corners[^1].Y - drop.m_DropPos.Y) < DropReach;
    }

    private void HangUpAt(Vector3 place) => (mHangupPos, mHangupScene, m_HangupOffset) = (place, GameSceneManager.GetInstance().scene_id, 0);
}
