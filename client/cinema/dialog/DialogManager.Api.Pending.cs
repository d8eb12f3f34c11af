/*
 * Declares entry points for the pivot and push moves of the camera, the effects of both speakers,
 * the face and the lips, each tagged Pending with the key cinema/dialog. The bodies here touch no
 * state of the manager: the void methods return at once, and VectorAngle gives 0 for any two
 * vectors.
 */
using System.Numerics;

namespace Client.Cinema;

// What scripts ask of the close-ups.
public sealed partial class DialogManager
{
    [Pending("cinema/dialog")] public static float VectorAngle(Vector2 from, Vector2 to) => 0;
    [Pending("cinema/dialog")] public void SmoothCameraToTargetPivot(Vector3 pos, float duration, bool changePivotTrans, float angle, int toEntityID, int ease) { }
    [Pending("cinema/dialog")] public void SmoothCameraToTargetLocalPivot(Vector3 pos, float duration, bool recover) { }
    [Pending("cinema/dialog")] public void KillPivotTween() { }
    [Pending("cinema/dialog")] public void CameraPushDistanceTween(float duration, float deltaDis, bool close) { }
    [Pending("cinema/dialog")] public void AddDialogUserAfx(int fxID) { }
    [Pending("cinema/dialog")] public void RemoveDialogUserAfx(int fxID) { }
    [Pending("cinema/dialog")] public void AddDialogNpcAfx(int fxID) { }
    [Pending("cinema/dialog")] public void RemoveDialogNpcAfx(int fxID) { }
    [Pending("cinema/dialog")] public void SetFaceExpression(int id, bool ignoreMouth, float time) { }
    [Pending("cinema/dialog")] public void OnLipSyncStart(long audioId) { }
}
