/*
 * Builds the dialog copy in two steps: InitActorInstance assembles the player's own look without a
 * weapon and binds it, then BuildEntityEnd poses it and hangs the shared DialogLight on it, until
 * Clear takes the light off again.
 */
namespace Client.Entity;

/// <summary>The local player's double in the close-up of a dialog: unarmed, lit by the dialog's light, and without what the player has switched off.</summary>
public sealed class DialogPlayerEntity : PlayerEntity
{
    public override EEntityType entityType => EEntityType.Dialog_Player;

    public override int layerMask => LayerUtils.DialogLayer;

    public override void InitActorInstance(bool use_fake, int layer)
    {
        (m_IsUseFake, m_IsShowWeapon) = (use_fake, false);
        var wishes = new PlayerInstanceOtherData
        {
            priorityType = EActorPriorityType.EActorPriority_Story,
            layer = layer,
            use_fake = use_fake,
            is_show_weapon = false,
            player_weapon = mWeaponData,
        };

        List<string>? missing = null;
        if (AssembleOwnLook(wishes, ref missing) is { } model)
            m_EntityDisplay.BindInstance(model);
    }

    public override bool BuildEntityEnd()
    {
        bool isBuilt = base.BuildEntityEnd();
        // A flying copy keeps the state that the base build gave it; the dialog pose is only for
        // one on the ground.
        if (isBuilt && !isFlying)
            mStateManager.SetState((int)SettingMgr.GetInstance().player_dialog_state_id);
        if (m_EntityDisplay.ActorInstance is { } model)
            DialogLight.GetInstance().SetLightParent(model.trans);
        return isBuilt;
    }

    public override void Clear()
    {
        // The light is a singleton that outlives this entity, so it is detached before the base
        // class clears the rest.
        DialogLight.GetInstance().SetLightParent(null);
        base.Clear();
    }
}
