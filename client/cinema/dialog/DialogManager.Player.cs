/*
 * Starts a close-up of the local player, either with a cloned entity, framed by ShotOf, or with a
 * bare model, framed by a given row of the camera sheet. Both ways call Release first, so the last
 * speaker is gone even when no new one can be shown. Once the copy exists, SetCamera places the
 * camera and makes it the current one. The copy is kept in m_Entity or m_ActorInstance, from which
 * Release later removes it.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Cinema;

// The close-ups of the local player.
public sealed partial class DialogManager
{
    private const float DragCenter = 1.2f, DragRadius = 1.4f, DragHeight = 2.4f;

    /// <summary>Shows the player's double. It is moved only when neither the place nor the angles are zero.</summary>
    public void InitUserDialogCamera(Camera? camera, Vector3 pos, Vector3 rot)
    {
        Release();
        if (User is not { } user)
            return;
        if (user.IsTransformNpc() && user.mTransformNpcId > 0)
        {
            InitNpcDialogCamera(camera, user.mTransformNpcId, pos, rot, enableController: true);
            return;
        }
        if (ShotOf(user) is not { } shot)
            return;

        m_FaceExpressionKey = PlayerConfigManager.GetInstance().GetPlayerFaceExpressionModelName(user.Occupation, user.Gender);
        m_Entity = user.CloneDialogEntity();
        // The id is kept beside the entity because EntityModel returns a model only while this id
        // still leads to the clone, and Release removes the clone by it.
        m_DialogEntityId = m_Entity?.m_EntityID ?? 0;
        if (m_Entity is not { } clone || EntityModel is not { } model)
            return;

        model.ClearActorAllFx();
        model.AddLoadedCallback(succeeded =>
        {
            (clone as PlayerEntity)?.LoadedCallback(succeeded);
            OnModelLoaded(succeeded);
        });
        if (!pos.IsCloseTo(Vector3.Zero) && !rot.IsCloseTo(Vector3.Zero))
        {
            clone.SetPosition(pos);
            clone.rotation = Rotations.FromEuler(rot);
        }
        // This must follow the move, since the shot is laid out from where the clone stands now.
        SetCamera(camera, shot.Around(clone.position, clone.rotation, Vector3.One));
        SetLightActive(true);
    }

    /// <summary>Shows a bare copy of the player's model, which drags may turn.</summary>
    public void InitUserCamera(Camera? camera, int cameraID, bool canRotate)
    {
        Release();
        if (User is not { } user
            || user.GetCloneEntityInstance(LayerUtils.DialogLayer, is_show_weapon: true, in_ui: true, pre_anis: null, show_wing: false) is not { } model)
            return;

        m_ActorInstance = model;
        model.Name = "dialog_user";
        model.Owner.SetLayerOfTree(LayerUtils.DialogLayer);
        model.trans.SetWorldPlace(user.position, user.rotation);
        DialogLight.GetInstance().SetLightParent(model.trans);
        model.AddLoadedCallback(OnModelLoaded);
        if (canRotate)
        {
            model.Owner.GetOrAddComponent<ModelRotate>();
            model.SetControllerBound(new Vector3(0, DragCenter, 0), DragRadius, DragHeight, skinWidth: 0);
        }
        SetCamera(camera, DialogShot.OfRow(cameraID).GetValueOrDefault().Around(user.position, user.rotation, Vector3.One));
        SetLightActive(true);
    }

    private static DialogShot? ShotOf(UserEntity user)
    {
        // A camera id other than 0 decides alone: if its row is missing the result is null,
        // without falling back to the default framing.
        if (user.GetDialogCameraID() is not 0 and var cameraId)
            return DialogShot.OfRow(cameraId);

        // With neither kind of info, height and radius are 0, so the computed size is 0 and
        // SetCamera leaves the orthographic size as it was.
        var (height, radius) = user.cfgPlayerGenderInfo switch
        {
            { avatar_info: { } avatar } => (avatar.height, avatar.radius),
            { control_info: { } control } => (control.height, control.radius),
            _ => (0, 0),
        };
        return DialogShot.CalculateDefaultDialogCamera(SettingMgr.GetInstance().dialog_camera, height, modelFlyHeight: 0, radius, instanceScale: 1);
    }
}
