/*
 * Puts together the set of animation states that the player uses and hands it to the state
 * manager. SetFsm takes the set of the specialisation, SpecialFsmMegre lays further sets over it,
 * and the result goes to InitStateInfo. ChangeFsm is the way in after something has changed that
 * the layers depend on, such as the weapon, the shape or the carried thing. Picking up and laying
 * down therefore change mPickupObject first and call ChangeFsm afterwards. Flying up and the
 * entity that moves along with the player are handled here too.
 */
using System.Numerics;
using PBProto;

namespace Client.Entity;

// Which set of animation states is in force, and the things whose carrying changes it.
public partial class PlayerEntity
{
    private const int DefaultFsmID = 503010001;

    /// <summary>The specialisation's states, with those of swimming, transform or weapon, and carrying laid over them.</summary>
    public ConfFSMInfo? mConfFSM;

    /// <summary>The block or homeland object in its hands.</summary>
    public PickupObject? mPickupObject;

    public string GetCurStand() => mConfFSM?.stateList.Find(static state => state.stateType == (int)EAniStateType.ZhanLi)?.animation ?? "";

    /// <summary>
    /// DefaultFsmID serves both when the occupation has no row and when the row has no entry for
    /// the specialisation.
    /// </summary>
    public int GetFsmID() => cfgPlayerInfo?.fsm.Find(row => row.spec_id == GetSpecId())?.fsm_id ?? DefaultFsmID;

    public void SetFsm(int fsm_id)
    {
        mConfFSM = ConfFSMUtils.GetConFsmInfo(fsm_id);
        // Merging replaces mConfFSM, so it must be done after the base set is loaded and before
        // the state manager receives the result.
        SpecialFsmMegre();
        mStateManager.InitStateInfo(mConfFSM);
    }

    public override void ChangeFsm()
    {
        // The upper layers are unlocked and emptied before the set is exchanged, so that a clip
        // begun under the old states does not play on over the new ones.
        LockLayer2(lock_layer: false);
        PlayAnimationForLayer2("", replay: false, crossFadeTime: 0);
        ClearAllExtraLayerAnimation();
        LoadStates();
        if (IsUser())
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_XPStatus_Change);
    }

    /// <summary>A later layer wins over an earlier one.</summary>
    public void SpecialFsmMegre()
    {
        var settings = SettingMgr.GetInstance();
        // Either the player swims or the whole scene is one for swimming.
        if (m_IsSwim || GameSceneManager.GetInstance().is_swim)
            MergeFsm(settings.swim_fsm_id);

        // A transformed player does not get the states of its weapon, though GodWeaponId keeps its
        // value. The wings of a mecha come after its body and so win over it.
        if (mIsTransform)
        {
            MergeFsm(m_TransformSpecialFsmID);
            MergeFsm(m_TransformMechaWingFsmID);
        }
        else if (GodWeaponId != 0)
        {
            MergeFsm(ShenbingAttachManager.GetShenbingSpec(GodWeaponId, Occupation, Gender, Camp, GetSpecId())?.fsm_id ?? 0);
        }

        if (mPickupObject != null)
            MergeFsm(mPickupObject.mIsBlock ? settings.GetPickBlockFsmID() : settings.GetPickObjectFsmID());
    }

    public override void SetFlyStatus(EFlyStateType status, bool markServer, bool change = true)
    {
        bool wasFlying = isFlying;
        base.SetFlyStatus(status, markServer, change);
        // The base call settles isFlying, so the values before and after it are compared. Just the
        // step from ground to air goes on; landing, or a change between two flying states, ends
        // here.
        if (wasFlying || !isFlying)
            return;

        // The state is held for the three phases of the ascent together: phases of 1, 0.5 and 1
        // hold it for 2.5. This happens also when change is false, as in BuildEntity, where the
        // move module is not told.
        if (FlyConfig is { } config)
            ForceState(GetUpState(), config.up_duration_1 + config.up_duration_2 + config.up_duration_3);
        if (change)
            m_MoveModule.OnFlyingUp();
    }

    public override void SetPosition(Vector3 pos)
    {
        base.SetPosition(pos);

        // The test of the position also ends the recursion when two records name each other.
        if (EntityManager.GetInstance().GetEntity<CharacterEntity>(AttachEntityId) is { } attached && attached.position != m_Pos)
            attached.SetPosition(m_Pos);
    }

    public virtual void PickupCube(int blockType) => PickUp(carried => carried.CreateBlock(blockType));

    public virtual void PickupObject(int sheetId) => PickUp(carried => carried.CreateObject(sheetId));

    public virtual void LayDown()
    {
        if (mPickupObject == null)
            return;

        // The hands must be empty before the states are loaded, or SpecialFsmMegre would lay the
        // carrying set over them again.
        ClearCarrying();
        ChangeFsm();
    }

    protected override void LoadOwnStates() => SetFsm(GetFsmID());

    private void MergeFsm(int fsmId)
    {
        // An id of 0 or less stands for "no layer" and leaves the set as it is, so callers can
        // pass a missing row as 0.
        if (fsmId > 0)
            mConfFSM = ConfFSMUtils.MergeConfFSMInfo(mConfFSM, fsmId);
    }

    private void PickUp(Action<PickupObject> create)
    {
        // Must be read before ClearCarrying empties the field. A player whose hands were full just
        // exchanges the thing: the states are not loaded again and the pick-up clip is not played.
        bool wasCarrying = mPickupObject != null;
        ClearCarrying();
        mPickupObject = new PickupObject();
        create(mPickupObject);
        HoldPickupObject();
        if (wasCarrying)
            return;

        // The carrying set has to be merged before PickUpObj is entered, since the state is looked
        // up in the set that is then in force.
        ChangeFsm();
        mStateManager.SetState(EAniStateType.PickUpObj);
    }

    // In its own hands, also where it rides.
    private void HoldPickupObject()
    {
        if (mPickupObject?.carriedObject.OrNull() is { } carried)
        {
            string bone = SettingMgr.GetInstance().GetPickupObjBoneName();
            m_EntityDisplay.ActorInstance?.AttachObjcetByBoneName(carried.Transform, bone, isFollow: true, Vector3.Zero, immediately: true, local_offset: false);
        }
    }

    /// <summary>Takes the carried thing off the skeleton, which is about to go to another character.</summary>
    private void PutPickupObjectAside()
    {
        if (mPickupObject?.carriedObject.OrNull() is not { } carried)
            return;

        m_EntityDisplay.ActorInstance?.RemoveWaitProcessObject(carried.Transform);
        carried.Transform.SetParent(ActorManager.GetInstance().attachCacheTran, keepWorldPlace: false);
    }

    private void ClearCarrying()
    {
        // Taken off the skeleton first, while the object still exists, and then destroyed. With
        // empty hands nothing happens.
        PutPickupObjectAside();
        mPickupObject?.Destroy();
        mPickupObject = null;
    }
}
