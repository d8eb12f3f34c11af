using System.Numerics;
using Engine.Rendering;

namespace Client.Movement;

// What the camera follows: a pivot above the player's model, or in photo mode one that the player can push aside.
public sealed partial class UserController
{
    private Transform? m_PivotTran;
    private Transform? m_PhotoPivotTran;

    /// <summary>From the pivot to the photo pivot.</summary>
    public static Vector3 photoPivotOff { get; set; }

    public bool isPhoto { get; private set; }

    public Transform? camTran => (CameraControl.instance?.mainCamera.OrNull() ?? Camera.Main)?.Transform;

    /// <summary>Made anew when it has gone with a model.</summary>
    public Transform pivotTran => m_PivotTran = m_PivotTran.OrNull() ?? new SceneObject("pivot").Transform;

    public Transform photoPivotTran
    {
        get
        {
            if (m_PhotoPivotTran.IsAlive())
                return m_PhotoPivotTran;

            m_PhotoPivotTran = new SceneObject("photo_pivot", ActorManager.GetInstance().rootTransform).Transform;
            m_PhotoPivotTran.SetWorldPlace(pivotTran.Position, pivotTran.Rotation);
            return m_PhotoPivotTran;
        }
    }

    /// <param name="reset">It goes to the given height above the model; else it keeps its place in the world.</param>
    public void SetPivotTran(Transform? instanceTran, float defaultHeight, bool reset)
    {
        var pivot = pivotTran;
        pivot.SetParent(instanceTran, keepWorldPlace: true);
        if (reset)
            pivot.LocalPosition = new Vector3(0, defaultHeight, 0);
        pivot.LocalRotation = Quaternion.Identity;
    }

    public void SetPivotPosY(float height) => pivotTran.LocalPosition = pivotTran.LocalPosition.WithY(height);

    public void SetPhoto(bool photo)
    {
        if (isPhoto == photo)
            return;

        isPhoto = photo;
        photoPivotOff = Vector3.Zero;
        OnLateUpdate();
        LetCameraFollow(photo ? photoPivotTran : pivotTran);
    }

    public void OnLateUpdate()
    {
        if (isPhoto)
            photoPivotTran.Position = pivotTran.Position + photoPivotOff;
    }

    private static void LetCameraFollow(Transform? pivot)
    {
        if (!pivot.IsAlive() || CameraControl.instance is not { } camera || camera.targetTrans == pivot)
            return;

        camera.targetTrans = pivot;
        camera.targetPosition = pivot.Position;
    }

    private void DestroyPivots()
    {
        CameraControl.instance?.targetTrans = null;
        m_PivotTran.OrNull()?.Owner.Destroy();
        m_PhotoPivotTran.OrNull()?.Owner.Destroy();
        m_PivotTran = m_PhotoPivotTran = null;
    }
}
