/*
 * Turns the player into a creature and back, and starts and stops the kart, which is such a
 * creature with its own physics. Transform2Npc sets the flags, has TakeShapeOf take the creature's
 * shape, and then starts the kart or returns the player to its seat. RevertTransform stops the
 * kart, clears the flags, leaves the shape and dresses the player's own model again. The protected
 * overrides add the player's share when a shape is loaded, taken, shown, left or forgotten, for
 * creatures and mechas alike. ClearTransform resets this state when the entity is cleared.
 */
using PBProto;

namespace Client.Entity;

// Taking another shape, for buffs and the mecha, and leaving it.
public partial class PlayerEntity
{
    private const int KartCreatureID = 110001251;
    private const int KartSheetID = 1;

    private bool mIsTransform;
    private bool mIsTransformShowJump;
    private bool mTransformHideHead;

    public bool isTransformShowJump => mIsTransformShowJump;

    /// <summary>
    /// Driving is no flag of its own: it follows from the id of the present creature, so zeroing
    /// mTransformNpcId in StopKart ends it.
    /// </summary>
    public override bool IsKartMoveActive => mTransformNpcId == KartCreatureID;

    public override float OwnScale => ShapeArt?.scale ?? 1;

    public bool IsTransform() => mIsTransform;

    public override bool IsTransformNpc() => mIsTransform && base.IsTransformNpc();

    /// <summary>Takes the look of a creature. The kart is one of them.</summary>
    public void Transform2Npc(int npc_id, int effect_id, bool show_jump)
    {
        if (m_EntityDisplay.characterInstance == null)
            return;

        (mIsTransform, mIsTransformShowJump) = (true, show_jump);
        var creature = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(npc_id);
        bool isTaken = TakeShapeOf(creature, effect_id);
        RefreshSkillBar();
        // The transform counts even if no shape was taken: mIsTransform stays true and the skill
        // bar has been refreshed. Kart, seat and name plate are then left alone, and for the local
        // player the scripts are told.
        if (!isTaken)
        {
            if (IsUser())
                ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_Buff_Transform);
            return;
        }

        // A jump would never land: a kart's physics body falls by itself.
        if (IsKartMoveActive)
            m_MoveModule.EndAirborne();
        // Called for any creature; StartKart itself checks that this is the local player in
        // control of a kart.
        StartKart();
        if (!IsKartControlActive)
            ReturnToSeat();
        HideNamePlate(creature?.client_info?.transform_hide_head == true);
    }

    public void RevertTransform()
    {
        // Both values are needed further down, so they are read before the mecha is cancelled and
        // the shape is left.
        bool wasMecha = IsTransformMecha();
        int effectId = mNpcTranEffectId;
        StopKart();
        mIsTransform = mIsTransformShowJump = false;
        CancelFsmMecha();
        if (!wasMecha)
            RefreshSkillBar();
        HideNamePlate(hide: false);
        // If no shape was taken, dropping the flags and showing the name plate again was all there
        // was to undo.
        if (!IsInShape)
            return;

        // The seat is left before the models are exchanged and taken again when the player's own
        // look is back, so that the right model sits on it. The effect comes afterwards and plays
        // on that model.
        LeaveSeatForNow();
        LeaveShape();
        EnableDisplayPlayer();
        ReturnToSeat();
        PlayTransformEffect(effectId);
        ResetZoneEffectModule(isRegister: true);
    }

    /// <param name="partFigureInfoList">The proportions that a mecha has in place of the player's.</param>
    public virtual void LoadedTransformInstanceCallback(bool success, List<CfgPartFigureInfo>? partFigureInfoList)
    {
        // It must be the base method: this class's own OnShapeLoaded calls this callback, and
        // calling it from here would never end.
        base.OnShapeLoaded(success);
        if (!IsTransformMecha() || m_EntityDisplay.characterInstance is not { } model)
            return;

        ShapeMecha(model, partFigureInfoList);
        model.ResetUIHeadNamePos();
    }

    protected override void OnShapeLoaded(bool success)
    {
        LoadedTransformInstanceCallback(success, partFigureInfoList: null);
        if (success && IsUser())
            PlayFxSet(SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(mTransformNpcId)?.client_info?.born_fx_id ?? 0);
        ResetZoneEffectModule(isRegister: true);
    }

    protected override void TakeShape(ActorInstance model, EntityTransformationState state)
    {
        m_MoveModule.mQingGongModule.BreakOff();
        // Stopping also zeroes mTransformNpcId, so a former kart is over before the base class
        // takes the new shape.
        StopKart();
        base.TakeShape(model, state);

        // Creatures don't leap along the way that they walk.
        if (IsUser() && IsTransformNpc())
            SetQingGongMoveTypeAndReport(EQingGongType.EQingGong_None);
    }

    protected override void LeaveShape()
    {
        // The wing effect is removed by its id, so this must come before ForgetShape sets
        // mNpcWingFxId to 0.
        RemoveAttachFxByID(mNpcWingFxId);
        RemoveTransformAfx();
        base.LeaveShape();
    }

    protected override void ForgetShape()
    {
        base.ForgetShape();
        m_TransformWingInstance = null;
        mNpcWingFxId = m_TransformSpecialFsmID = m_TransformMechaWingFsmID = 0;
    }

    protected override void ShowInstead(ActorInstance model, ActorInstance? former)
    {
        base.ShowInstead(model, former);
        former?.HandTaskTrackTo(model);
        OnModelShown(model.trans);
        // A weapon that was half faded on the former model goes on with the same alpha on the new
        // one: 0.4 stays 0.4. Without a former model the remembered target is used.
        ShowWeaponAlpha(former?.weapon_alpha_val ?? m_WeaponAlpha);
        if (IsUser())
            EnableCloth(!isRiding);
        (this as UserEntity)?.SetPivotTran(model.trans, isUser: !IsInShape, curCameraPovitOffset, reset: true);
    }

    private void EnableDisplayPlayer()
    {
        if (!m_EntityDisplay.isReady)
            return;

        // The look is taken out of the field before use, so it is put on once and not again at the
        // next return. Where Redress reports false, the attached effects are brought back instead.
        var look = m_LookAfterTransform;
        m_LookAfterTransform = null;
        if (!Redress(look))
            RevertAllAttachFx();

        LoadStates();
        mStateManager.ReplayAni();
        if (IsUser() && IsFindingPath())
            m_AIController?.CheckSpeacialMove();
    }

    private void StartKart()
    {
        // Nothing starts unless this is the local player in control of a kart, with a model and a
        // table row.
        if (this is not UserEntity { IsKartControlActive: true } user || m_EntityDisplay.ActorInstance is not { } model
            || SheetCfgManager.GetInstance().GetSheetConfigByID<CfgKartSheet>(KartSheetID) is not { } row)
            return;

        // The kart is set up before the camera is told, because the camera follows the kart's
        // rigidbody.
        user.KartComponent?.InitKart(model.Owner, row);
        user.KartMoveModule?.Reset();
        CameraControl.instance?.StartKartCameraFollow(user.KartComponent?.KartRigidbody);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_User_KartChange, isImmediately: false);
    }

    private void StopKart()
    {
        if (this is UserEntity { IsKartControlActive: true } user)
        {
            user.KartComponent?.ClearKart();
            CameraControl.instance?.StopKartCameraFollow();

            // The driver goes on looking the way the kart went.
            CameraControl.instance?.ChangeCameraState(GameSceneManager.GetInstance().cur_camera_name, isReset: true, ignoreAngleType: EIgnoreAngleType.EIgnoreAngle_X);
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_User_KartChange, isImmediately: false);
        }

        // Done for other players as well, who have no kart component to clear but whose
        // IsKartMoveActive must turn false.
        mTransformNpcId = 0;
    }

    private void HideNamePlate(bool hide)
    {
        // The scripts hear of a change, not of a repeated wish, so reverting a transform that
        // never hid the name plate calls nothing.
        if (hide == mTransformHideHead)
            return;

        mTransformHideHead = hide;
        CallLuaMethodManager.TransformHideHead(m_EntityID, hide);
    }

    private void RefreshSkillBar()
    {
        if (IsUser())
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RefreshSkillBarViewPanel);
    }

    private void ClearTransform()
    {
        StopKart();
        CancelFsmMecha();
        RemoveTransformAfx();
        mIsTransform = mIsTransformShowJump = mTransformHideHead = false;
        m_MechaBianshenEndTime = 0;
    }
}
