/*
 * Joins a mount to the model on the stage in one of two ways, chosen by follow_mount in the
 * mount's configuration: the mount is attached to the model, or the model to the mount.
 * SetPlayerMountId needs the model to be on the stage already and removes the previous mount
 * before it adds the new one. ClearMount puts the model back on the stand, and TurnedModel tells
 * the rest of the class which of the two to turn.
 */
using System.Numerics;

namespace Client.UI;

// The mount that the model rides or that stands beside it.
public sealed partial class UISceneBg
{
    private readonly HeldModel mMountInstance = new();
    /// <summary>
    /// Keeps its value after ClearMount; with no mount held, TurnedModel gives entityObj either
    /// way.
    /// </summary>
    private bool m_IsMountFollowing;

    /// <summary>The mount and its rider turn together: whoever hangs on the other one is taken along.</summary>
    private ActorInstance? TurnedModel => m_IsMountFollowing ? entityObj : mMountInstance.Model ?? entityObj;

    public void SetPlayerMountId(int mount_id, int stage_lv, Vector3 localPos)
    {
        // Runs before the checks, so an unknown mount id leaves the model standing without a
        // mount.
        ClearMount();
        if (instance == null || entityObj is not { } rider
            || MountConfigManager.GetInstance().GetMountClientInfoByMountId(mount_id, stage_lv) is not { } client)
            return;
        if (ShowModels.Mount(client, castsShadows: true, firstClip: "") is not { } mount)
            return;

        mMountInstance.Hold(mount);
        ShowModels.SetLayer(mount, LayerUtils.UISceneLayer);
        mount.trans.SetParent(instance.Transform, keepWorldPlace: false);
        // The mount takes the rider's world rotation before the two are joined, so both face the
        // same way. The position, in contrast, is relative to the stand.
        mount.trans.Rotation = rider.trans.Rotation;
        mount.trans.LocalPosition = localPos;
        ShowModels.AddEffect(mount, client.attach_fx_id, LayerUtils.UISceneLayer);
        m_IsMountFollowing = client.follow_mount;
        if (m_IsMountFollowing)
            Follow(mount, rider, client, ShowModels.Row<CfgMountSheet>(mount_id)?.client_info?.scene_scale ?? 1);
        else
            Ride(mount, rider, client);
        rider.PlayAnimation(client.ui_scene_user_ani);
    }

    public void SetPlayerMountAni(string? ani)
    {
        if (!string.IsNullOrEmpty(ani))
            mMountInstance.Model?.PlayAnimation(ani);
    }

    /// <summary>Sets whether a drag turns the model. While the model rides, the drag turns the mount and the rider with it.</summary>
    public void SetModelRotateActive(bool active) => TurnedModel?.GetComponent<ModelRotate>()?.Enabled = active;

    /// <summary>Removes the mount together with its effects.</summary>
    public void ClearMount()
    {
        // The rider is taken off and put back on the stand before the mount is released, so that
        // it doesn't leave together with the mount. The stand can't be null here, because
        // SetPlayerMountId holds a mount only after checking it.
        if (mMountInstance.Model is { } mount && entityObj is { } rider)
        {
            mount.UnattachInstance(rider);
            RoleModels.PutOn(instance!.Transform, rider.trans);
            rider.SetScale(1);
            rider.EnableControllerBound();
            rider.PlayAnimation(ShowModels.Stand);
        }
        mMountInstance.Release();
    }

    private static void Follow(CharacterInstance mount, ActorInstance rider, CfgMountClientInfo client, float scale)
    {
        rider.AttachActorInstance(mount, client.follow_stickbone_name, Vector3.Zero);
        mount.SetScale(scale);
        rider.SetScale(1);
        ShowModels.SetPersonBound(rider, radius: 0.8f);
    }

    private void Ride(CharacterInstance mount, ActorInstance rider, CfgMountClientInfo client)
    {
        mount.trans.LocalScale = Vector3.One;
        mount.AttachActorInstance(rider, client.mount_stickbone, Vector3.Zero, client.creature_stickbone);
        // A scale of 0 would give no usable reciprocal, so the rider then keeps the scale it has.
        if (client.scale != 0)
            rider.SetScale(1 / client.scale);
        // Where a drag turns the camera, the mount isn't made turnable as well.
        if (!m_IsCameraRotate && client.control_info is { } control)
        {
            ShowModels.MakeTurnable(mount);
            ShowModels.SetBound(mount, control);
        }
        // The rider's own bound stays off while it rides; ClearMount switches it on again.
        rider.DisableControllerBound();
    }
}
