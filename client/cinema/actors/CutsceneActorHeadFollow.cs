/*
 * Moves its object after every update to the head of the actor chosen in Init, plus an offset, and
 * gives it the camera's rotation. Init has to run first, because UpdatePosition does nothing
 * without a living actor. The last camera place, camera rotation and head position are kept, so a
 * frame in which none of them has changed leaves the transform alone.
 */
using System.Numerics;

namespace Client.Cinema;

/// <summary>Keeps a bubble over an actor's head, facing the cutscene's camera at a steady size on the screen.</summary>
public sealed class CutsceneActorHeadFollow : Component
{
    private CutsceneActor? m_CutsceneActor;
    private Vector3 m_LastHeadPos, m_LastCamPos, m_Offset;
    private Quaternion m_LastCamRotation = Quaternion.Identity;
    private float m_FactorRate = 1;

    /// <param name="factorRate">Scale for each metre from the camera; 0 for the configured one.</param>
    public void Init(int actorIndex, Vector3 offset, float factorRate)
    {
        var cinema = CinemaManager.GetInstance();
        m_CutsceneActor = cinema.GetPlayHeadActor(actorIndex);
        (m_Offset, m_LastHeadPos, m_LastCamPos) = (offset, Vector3.Zero, Vector3.Zero);
        m_FactorRate = factorRate > 0 ? factorRate : cinema.Factor;
    }

    public void UpdatePosition()
    {
        if (!m_CutsceneActor.IsAlive())
            return;
        var eye = CinemaCam.curCinemaCam.OrNull()?.Transform;
        // Without a camera the last known place stands in, so just a moving head leads to an
        // update.
        Vector3 head = m_CutsceneActor.GetHeadPosition(), eyePlace = eye?.Position ?? m_LastCamPos;
        var eyeRotation = eye?.Rotation ?? m_LastCamRotation;
        if (Zk_Utils.IsEqualEx(eyePlace, m_LastCamPos) && eyeRotation.IsCloseTo(m_LastCamRotation) && Zk_Utils.IsEqualEx(head, m_LastHeadPos))
            return;
        (m_LastCamPos, m_LastCamRotation, m_LastHeadPos) = (eyePlace, eyeRotation, head);
        Transform.Position = head + m_Offset;
        // Scaling with distance cancels the shrinking of perspective: at a rate of 0.2, the scale
        // is 1 at 5 metres and 2 at 10.
        Transform.LocalScale = new Vector3(eye == null ? 1 : Vector3.Distance(eyePlace, head) * m_FactorRate);
        if (eye != null)
            Transform.Rotation = eye.Rotation;
    }

    protected override void OnLateUpdate() => UpdatePosition();
}
