using System.Numerics;
using Engine.Rendering;

namespace Client.Cinema;

/// <summary>The close-ups of talks: a copy of the speaker on the dialog layer, seen by a camera of the dialog panel in place of the main one.</summary>
public sealed partial class DialogManager : Singleton<DialogManager>
{
    public enum EStoryCameraDirType
    {
        EStoryCameraDir_None,
        EStoryCameraDir_Forward,
        EStoryCameraDir_Backward,
        EStoryCameraDir_Up,
        EStoryCameraDir_Down,
        EStoryCameraDir_Left,
        EStoryCameraDir_Right,
    }

    private const string StandClip = "stand";
    private const float MainViewSize = 5;

    private ActorInstance? m_ActorInstance;
    private BaseEntity? m_Entity;
    private int m_DialogEntityId;
    private Camera? m_CurCamera;

    // A script may set a panel's camera up before the panel is shown.
    private bool m_WasCameraShown;
    private IDisposable? m_WorldHold;

    // Where the camera was in the last frame, and the size of the panel in which it hangs.
    private (Vector3 Place, Vector3 PanelScale)? m_LastView;

    public Camera? curCamera => m_CurCamera.OrNull();

    /// <summary>The copy of the NPC or of the player's model.</summary>
    public ActorInstance? actorInstance => m_ActorInstance.OrNull();

    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    // A change of scene takes the double away, and its object may serve another entity by now.
    private CharacterInstance? EntityModel
        => m_Entity != null && EntityManager.GetInstance().GetEntity(m_DialogEntityId) == m_Entity
            ? m_Entity.m_EntityDisplay.ActorInstance as CharacterInstance
            : null;

    public override void OnUpdate(float deltaTime)
    {
        EndWithCamera();
        KeepCameraInPlace();
        UpdateEntrance();
    }

    public override void OnReConnect() => Clear();

    public override void Clear() => SetDialogCameraActive(m_CurCamera, active: false);

    /// <summary>Puts a camera where the main camera is, without a model.</summary>
    public void ShowUserDialogCamera(Camera? camera)
    {
        Release();
        if (!camera.IsAlive() || CameraControl.instance is not { } control)
            return;
        var view = control.mainCamera.OrNull()?.Transform ?? control.Transform;
        camera.FieldOfView = control.fieldOfView;
        SetCamera(camera, new DialogShot(view.Position, view.EulerAngles, MainViewSize));
    }

    /// <summary>
    /// One camera at a time stands in for the main one: a new one takes the place of the last. Switching off the one that is on ends the close-up.
    /// </summary>
    public void SetDialogCameraActive(Camera? camera, bool active)
    {
        if (active && !camera.IsAlive())
            return;
        camera.OrNull()?.Enabled = active;
        if (curCamera is { } current && current != camera)
        {
            if (!active)
                return;
            current.Enabled = false;
        }

        UserController.isInteractState = active;
        HideWorld(active);
        if (!active)
            Release();
        m_CurCamera = active ? camera : null;
        m_WasCameraShown = false;
        m_LastView = null;
    }

    // Its panel may close, or be unloaded, without a word from its script.
    private void EndWithCamera()
    {
        if (m_CurCamera == null)
            return;
        bool isShown = curCamera is { Owner.IsActive: true };
        if (!isShown && (m_WasCameraShown || curCamera == null))
            SetDialogCameraActive(m_CurCamera, active: false);
        else
            m_WasCameraShown |= isShown;
    }

    // A window of another shape gives the panel another size, which would carry the camera away from the speaker.
    private void KeepCameraInPlace()
    {
        if (curCamera?.Transform is not { Parent: { } panel } view)
            return;
        if (m_LastView is { } last && last.PanelScale != panel.LossyScale)
            view.Position = last.Place;
        m_LastView = (view.Position, panel.LossyScale);
    }

    private void HideWorld(bool hides)
    {
        if (!hides)
            m_WorldHold?.Dispose();
        m_WorldHold = hides ? m_WorldHold ?? CameraControl.instance?.HideWorld(EWorldRest.Camera) : null;
    }

    public void InitSimpleAniFsm(int animFsmID) => actorInstance?.InitSimpleAniFsm(animFsmID);

    public void PlaySimpleAni(string? ani) => actorInstance?.PlaySimpleAni(ani);

    public bool TryPlaySimpleAni(string? ani) => actorInstance?.TryPlaySimpleAni(ani) ?? false;

    public void ClearSimpleAniFsm() => actorInstance?.ClearSimpleAniFsm();

    public void Release()
    {
        // First, because the light hangs below the model that is given back next.
        SetLightActive(false);
        MiniResWait.Cancel(ref m_SpeakerWait);
        if (actorInstance is { } model)
        {
            model.GetComponent<ModelRotate>()?.DestroyNow();
            foreach (var lookAt in m_RestingLookAts)
                lookAt.OrNull()?.Enabled = true;
            ActorManager.GetInstance().RemoveActorInstance(model);
        }
        if (m_Entity != null)
            EntityManager.GetInstance().RemoveEntity(m_DialogEntityId);

        m_RestingLookAts.Clear();
        m_ActorInstance = null;
        m_Entity = null;
        m_CurNpcId = 0;
        m_EnableController = false;
        (m_IsPlayingBorn, m_FirstFrame, m_DefaultAnimName) = (false, false, StandClip);
        (m_FaceExpressionKey, m_WaitFaceExpressionId, m_WaitLipSyceAudio) = ("", null, null);
        m_CheckInteractTime = 0;
        m_CheckInteractInterval = 0;
        m_CurNpcAreaPoints = null;
        m_ClickPoint = Vector3.Zero;
        m_CurNpcAttachList.Clear();
        m_CurUserAttachList.Clear();
    }

    private static void SetLightActive(bool active)
    {
        if (DialogLight.HasInstance)
            DialogLight.GetInstance().SetLightActive(active);
    }

    private void SetCamera(Camera? camera, DialogShot shot)
    {
        if (!camera.IsAlive())
            return;
        var place = camera.Transform;
        (place.Position, place.EulerAngles) = (shot.Position, shot.Angles);
        if (shot.Size != 0 && place.ChildCount > 0 && place.GetChild(0).GetComponent<Camera>() is { Orthographic: true } inner)
            inner.OrthographicSize = shot.Size;
        SetDialogCameraActive(camera, active: true);
    }
}
