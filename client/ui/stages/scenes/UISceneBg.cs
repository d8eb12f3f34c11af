/*
 * Keeps one model on a stand in front of a camera and manages what belongs to it: wings, effects,
 * a swapped material and a running movement. OnStart finds the stand, camera and effect nodes by
 * name, AttachParentNode takes the model over, and the placing methods then move the stand and
 * turn the model or the stand. DestroyEntityObj undoes all this in a fixed order, so that the
 * stage can take the next model. A node that wasn't found stays null, and the methods that need it
 * do nothing.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.UI;

/// <summary>A stage for one model, which may have wings and a mount. The stage manager creates the model and hands it over.</summary>
public sealed partial class UISceneBg : UISceneBase
{
    /// <summary>The effects of the wings.</summary>
    public readonly List<int> mEffects = [];

    private readonly HeldModel m_Entity = new();
    private readonly HeldModel m_Wing = new();
    private readonly PlayAfxData mPlayingAfs = new();
    private readonly SwappedMaterial m_Material;
    private SceneObject? instance;
    private SceneObject? mirrorObj;
    private UIFxController? mEffect;
    private Tween? m_Tweener;

    /// <summary>
    /// The callback reads m_Material when it runs, not when it is created, which is why it may name
    /// the field that is still being assigned here. It puts the material on once the model has
    /// loaded.
    /// </summary>
    public UISceneBg() => m_Material = new SwappedMaterial(m_Entity, () => m_Entity.WhenLoaded(_ => m_Material!.PutOn()));

    public override HeldModel Whole => m_Entity;

    public ActorInstance? entityObj => m_Entity.Model;

    public CharacterInstance? wingInstance => m_Wing.Character;

    public Camera? mainCamera { get; private set; }

    public override void OnStart()
    {
        instance = Transform.FindDescendant("instance")?.Owner;
        mirrorObj = instance?.Transform.Find("mirror_1")?.Owner;
        mainCamera = Transform.FindDescendant("Camera")?.GetComponent<Camera>();
        mEffect = Transform.FindDescendant("effect")?.GetComponent<UIFxController>();
        SetAllGameObjActive(false);
    }

    /// <summary>
    /// Without a model or a stand it returns before Hold, so the stage doesn't become the owner.
    /// </summary>
    public override void AttachParentNode(ActorInstance? acInstance)
    {
        if (acInstance == null || instance == null)
            return;
        m_Entity.Hold(acInstance);
        acInstance.trans.SetParent(instance.Transform, keepWorldPlace: true);
    }

    public override void DestroyEntityObj()
    {
        // The mount goes first, because ClearMount needs the rider to be still held to take it
        // off.
        ClearMount();
        // The movement ends before the model it turns is released.
        m_Tweener?.Kill();
        if (entityObj != null)
            mEffect?.Stop();
        mEffects.Clear();
        // Cleared while m_Entity still holds the model, since the swapped material works on that
        // holder.
        m_Material.Clear(destroy: true);
        m_Wing.Release();
        m_Entity.Release();
        mPlayingAfs.Forget();
    }

    public override void SetEntityObjectActive(bool activ) => entityObj?.Owner.SetActive(activ);

    public override void SetMirrorStatus(bool showactive) => mirrorObj?.SetActive(showactive);

    public override void SetInstancePos(CfgUISceneCameraInfo? cameraParams)
    {
        if (cameraParams == null || instance == null || mainCamera == null)
            return;
        // Here the stand itself is turned, and the model with it. SetSceneInstanceParam moves the
        // stand but turns TurnedModel instead.
        Jump(instance, cameraParams.InstancePos, instance.Transform, cameraParams.InstanceRot);
        StagePlacing.Aim(mainCamera, cameraParams);
        mEffect?.Transform.LocalPosition = cameraParams.EffectPos;
    }

    public void SetSceneInstanceParam(float x, float y, float z, float euler_x, float euler_y, float euler_z)
    {
        // A glide still running would overwrite the new place on its next step.
        m_Tweener?.Kill();
        if (TurnedModel is { } model && mainCamera != null && instance != null)
            Jump(instance, new Vector3(x, y, z), model.trans, new Vector3(euler_x, euler_y, euler_z));
    }

    public override void SetInstanceTween(float x, float y, float z, float euler_x, float euler_y, float euler_z, float duration)
    {
        if (TurnedModel is not { } model || mainCamera == null || instance == null)
            return;
        // Killed after the checks, so a call that can't start a new glide leaves the old one
        // running.
        m_Tweener?.Kill();
        m_Tweener = StagePlacing.Glide(instance.Transform, model.trans, new Vector3(x, y, z), new Vector3(euler_x, euler_y, euler_z), duration);
    }

    public void ShowModelRotate(string? euler) => TurnedModel?.trans.EulerAngles = CfgUtils.Str2Vec3(euler);

    /// <summary>The stand is switched off while it moves, so that the physics of hair and cloth doesn't see the jump.</summary>
    private static void Jump(SceneObject stand, Vector3 localPosition, Transform turned, Vector3 worldAngles)
    {
        // A stand that was already off stays off after the move.
        bool wasActive = stand.ActiveSelf;
        stand.SetActive(false);
        stand.Transform.LocalPosition = localPosition;
        turned.EulerAngles = worldAngles;
        stand.SetActive(wasActive);
    }
}
