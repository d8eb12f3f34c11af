/*
 * Puts mounts and wings on the portrait's stage, as the main model or as an addition to a player.
 * Shown alone, the mount or wing is held in m_ActorInstance through TakeMain. With a player, the
 * player stays there and the addition is held in m_MountInstance or m_WingInstance, so the player
 * must be held before AddMountAvatar or AddWingAvatar runs. A mount under a player takes over the
 * place, the camera settings and the rotation, and the rider follows as its attachment. Steps that
 * need the loaded files wait in load callbacks.
 */
using System.Numerics;
using PBProto;
using static Client.UI.ShowModels;

namespace Client.UI;

// Mounts and wings, alone and with a player.
public sealed partial class SolenUIAvatar
{
    public void ShowAvatarByMountID(int sheetID, int stageLv, Action? callback) => ShowMount(sheetID, stageLv, callback, moves: false);

    public void ShowMountAvatarEx(int sheetID, int stageLv, Action? callback) => ShowMount(sheetID, stageLv, callback, moves: true);

    /// <summary>
    /// Shows a player on a mount. The player is hidden until the mount has loaded. If there is no mount, or it must still be downloaded, the player
    /// is shown alone.
    /// </summary>
    public void ShowPlayerMountAvatar(EOccupationType occ, int gender, int camp, int shenbing_id, int spec_id, int[]? fashion_id_list, int mount_id,
        int stageLv, int userAlpha, int touxian_lv, int occu_stage, int wingId, Action? callBack)
    {
        // Also drops a waiting treasure, so AddQiBaoAvatar has to be called after this method, not
        // before.
        RemoveAll();
        if (TakePlayer(shenbing_id, spec_id, occ, gender, camp, Outfit(fashion_id_list)) is not { } rider)
            return;
        // Comes after TakePlayer because AddWingAvatar hangs the wing on the current main model.
        if (wingId > 0)
            AddWingAvatar(wingId, gender, callback: null);
        if (!AddMountAvatar(mount_id, stageLv, out _))
        {
            // AddMountAvatar would have placed the mount. Without one the player itself needs the
            // place, the bounds and the camera record of its occupation and gender.
            SetActorInstance(control: true);
            SetAvatarProperty(PlayerConfigManager.GetInstance().GetCfgPlayerGenderInfo((int)occ, gender)?.avatar_id ?? 0);
            AddRankEffects(touxian_lv, camp, occu_stage);
            Finish(callBack);
            return;
        }

        // The image may still be transparent from the model before, so the alpha is set again.
        SetAlpha(m_CurAlpha);
        // Stored only after SetAlpha has used the earlier value. RemoveAll sets that value back to
        // 1 when it releases a main model.
        m_CurAlpha = userAlpha;
        if (m_MountInstance.Model is { AwaitsFiles: true })
            rider.PlayAnimation(Stand);
        else
            rider.Owner.SetActive(false);
        m_MountInstance.WhenLoaded(_ =>
        {
            rider.Owner.SetActive(true);
            // The clip is the riding clip that AddMountAvatar left in m_PlayAnim. PlayWaitingClip
            // clears the field, so the clip is not played again by a later load.
            PlayWaitingClip(rider);
            AddRankEffects(touxian_lv, camp, occu_stage);
            OnMountLoaded(callBack);
        });
        // This path does not go through Finish, so LoadedCallback is not registered here and a
        // waiting treasure needs its own hook on the rider.
        rider.AddLoadedCallback(_ => AttachWaitingTreasure());
    }

    /// <summary>
    /// Mounts the player that is already shown, who stays visible while the mount loads. The
    /// callback runs only if a mount was added and has loaded.
    /// </summary>
    public void AddPlayerMountAvatar(int mount_id, int stageLv, int userAlpha, Action? callBack)
    {
        if (actorInstance == null)
            return;
        m_CurAlpha = userAlpha;
        if (AddMountAvatar(mount_id, stageLv, out _))
            m_MountInstance.WhenLoaded(_ => OnMountLoaded(callBack));
    }

    /// <summary>Puts the main model on a mount, and sets the camera for the mount.</summary>
    public bool AddMountAvatar(int mount_id, int stageLv, out int avatarID)
    {
        avatarID = 0;
        // Checked before RemoveMount, so an unknown mount leaves the current one in place and
        // returns false with avatarID 0.
        if (actorInstance is not { } rider || MountConfigManager.GetInstance().GetMountClientInfoByMountId(mount_id, stageLv) is not { } client)
            return false;
        RemoveMount();
        var mount = Mount(client, castsShadows: false, firstClip: "");
        if (!Take(m_MountInstance, mount, mount_id))
            return false;
        // The mount is parked in the portrait's slot instead of the rider, who is attached to it
        // below.
        SetActorInstance(mount);

        // A positive avatar_scale wins over the general scale: 0 and 1.5 give 1.5, while 0.8 and
        // 1.5 give 0.8.
        float scale = client.avatar_scale > 0 ? client.avatar_scale : client.scale;
        SetAvatarProperty(client.avatar_id, scale, client.avatar_info, EAvatarShowType.Mount, m_RenderTargetType, mount);
        mount.SetScale(scale);
        mount.AttachActorInstance(rider, client.mount_stickbone, Vector3.Zero, client.creature_stickbone, immediately: true, local_offset: false);
        // Cancels the mount's scale for the rider: a mount at 2 gives the rider 0.5, and 2 × 0.5 =
        // 1. A scale of 0 or less is skipped, which also avoids a division by zero. RemoveMount
        // sets the rider back to 1.
        if (scale > 0)
            rider.SetScale(1 / scale);
        AddEffect(mount, client.attach_ui_fx_id);
        ShowAnimAndPlayAudio(mount, client.attach_ui_fx_id);
        mount.InitSimpleAniFsm(client.ui_simplefsm_id);
        // The clip is started now and also kept in m_PlayAnim, so that PlayWaitingClip can start
        // it again after loading.
        rider.PlayAnimation(m_PlayAnim = client.ui_scene_user_ani);
        // Has to follow SetActorInstance, which gives the mount the default bounds that these
        // replace.
        if (client.control_info is { } control)
            SetBound(mount, control);
        avatarID = client.avatar_id;
        return true;
    }

    /// <summary>
    /// Plays only the sound named in the effect's row and starts no animation. The instance is just
    /// tested for null.
    /// </summary>
    public static void ShowAnimAndPlayAudio(ActorInstance? instance, int fx_id)
    {
        if (instance != null && Row<ConfAnimationFxSet>(fx_id) is { } set)
            SoundManager.GetInstance().PlaySound(set.show_audio_id);
    }

    public void LoadMountBack()
        => actorInstance?.PlayAnimationByEnd("idle", crossFadeTime: 0, speed: 1, restart: false, clearQueue: false, beginTime: 0, OnAnimationMountEnd);

    /// <summary>
    /// Queues the standing clip on the model that is the main one at that moment, whether or not
    /// the clip before it was finished.
    /// </summary>
    public void OnAnimationMountEnd(string modelName, string animationName, bool isFinished) => actorInstance?.QueueAnimation(Stand);

    public void AddWingAvatar(int sheetID, int gender, Action? callback)
    {
        // Released before the lookup, so an id without a row takes the wing off and leaves none.
        m_WingInstance.Release();
        if (actorInstance is not { } model || Row<CfgWingSheet>(sheetID) is not { client_info: { } client } row)
            return;
        var wing = CreateWing(row, EFxType.EFx_UI, gender);
        if (!Take(m_WingInstance, wing, sheetID))
            return;
        wing.Owner.Name = $"wing_{sheetID}";
        ModelAdornments.HangWing(model, wing, client, gender);
        wing.AddLoadedCallback(_ =>
        {
            wing.PlayAlphaEffect(1);
            callback?.Invoke();
        });
    }

    public void ShowAvatarByWingID(int sheetID)
    {
        if (TakeWing(sheetID) is not { } client)
            return;
        // TakeWing returns a record only after TakeMain has succeeded, so the main model exists
        // here. These bounds replace the default ones from TakeMain.
        if (client.avatar_control is { } control)
            SetBound(actorInstance!, control);
        SetAvatarProperty(client.avatar_id, client.scale, client.avatar_control, EAvatarShowType.Wing, m_RenderTargetType);
        Finish(() =>
        {
            actorInstance?.PlayAlphaEffect(1);
            actorInstance?.PlayAnimation(Stand);
        });
    }

    public void ShowWingAvatarEx(int sheetID, Action? callback)
    {
        if (TakeWing(sheetID) is not { } client)
            return;
        SetAvatarProperty(client.avatar_id);
        Finish(callback);
    }

    /// <summary>
    /// Holds the mount as the main model, not in m_MountInstance. The old model is removed before
    /// the lookup, so if no mount is found the stage stays empty and the callback is not
    /// registered.
    /// </summary>
    private void ShowMount(int sheetID, int stageLv, Action? callback, bool moves)
    {
        RemoveEntity();
        if (MountConfigManager.GetInstance().GetMountClientInfoByMountId(sheetID, stageLv) is not { } client
            || !TakeMain(Mount(client, castsShadows: false, firstClip: ""), sheetID))
            return;
        AddEffect(actorInstance, client.attach_ui_fx_id);
        ShowAnimAndPlayAudio(actorInstance, client.attach_ui_fx_id);
        if (moves)
            actorInstance?.InitSimpleAniFsm(client.ui_simplefsm_id);
        SetAvatarProperty(client.avatar_id, client.scale, client.avatar_info, EAvatarShowType.Mount, m_RenderTargetType);
        Finish(callback);
    }

    private void OnMountLoaded(Action? callBack)
    {
        // The mount may have been taken away before its load was reported.
        if (m_MountInstance.Model is not { } mount)
            return;
        SetLayer(mount, Layer);
        // Turning the mount turns the attached rider too, so only the mount gets the stored
        // rotation.
        mount.trans.LocalRotation = m_Quaternion;
        callBack?.Invoke();
    }

    /// <summary>The rider is taken off first, because it would otherwise go back to the pool with the mount.</summary>
    private void RemoveMount()
    {
        if (m_MountInstance.Model is { } mount && actorInstance is { } rider)
        {
            // Undoes what mounting did to the rider: the attachment, the inverse scale, the hiding
            // during the load, the place and the riding clip.
            mount.UnattachInstance(rider);
            rider.SetScale(1);
            rider.Owner.SetActive(true);
            Park(rider);
            PlayAnim(Stand);
        }
        m_MountInstance.Release();
    }

    /// <summary>
    /// Makes a wing the main model and returns its client record. Null means that the row, its
    /// client record or the model was missing, and the stage is then left without a main model.
    /// </summary>
    private CfgWingClientInfo? TakeWing(int sheetID)
    {
        RemoveEntity();
        if (Row<CfgWingSheet>(sheetID) is not { client_info: { } client } row
            || !TakeMain(CreateWing(row, EFxType.EFx_UserChibang, gender: 0), sheetID))
            return null;
        actorInstance?.InitSimpleAniFsm(client.wing_fsm_id);
        return client;
    }

    private CharacterInstance? CreateWing(CfgWingSheet? row, EFxType fxType, int gender)
        => Wings(row, EActorPriorityType.EActorPriority_Story, effects: null, Layer, fxType, gender: gender);
}
