/*
 * Casts a ray from the mouse through the current dialog camera and reports hits on the shown model
 * to Lua, with the nearest named bone and the place on screen. SetNpcDialogAreaPoint supplies the
 * bones and the pause between casts; Release clears both, so they must be set again after it.
 */
using System.Numerics;
using Engine.Physics;
using Engine.Window;

namespace Client.Cinema;

// Taps on the NPC's body, told to the scripts by the nearest of the bones that they named.
public sealed partial class DialogManager
{
    private const float TapReach = 100;

    private readonly List<CastHit> m_TapHits = [];
    private double m_CheckInteractTime;
    private float m_CheckInteractInterval;
    private int[]? m_CurNpcAreaPoints;
    private Vector3 m_ClickPoint;

    public void SetNpcDialogAreaPoint(float check_interval, int[]? pointArr) => (m_CheckInteractInterval, m_CurNpcAreaPoints) = (check_interval, pointArr);

    public void InteractRaycast()
    {
        if (curCamera is not { } camera || Time.Now < m_CheckInteractTime)
            return;
        // The pause counts from each cast, hit or miss: with 0.5, a cast at 10 allows the next at
        // 10.5.
        m_CheckInteractTime = Time.Now + m_CheckInteractInterval;
        var ray = camera.ScreenToRay(Input.MousePosition);
        m_TapHits.Clear();
        Cast.RayAll(ray.Origin, ray.Direction, m_TapHits, TapReach, 1 << LayerUtils.DialogLayer);
        foreach (var hit in m_TapHits)
            CheckNpcInteractArea(hit.Collider.GetComponent<CharacterInstance>(), hit.Point);
    }

    public void InteractDispose() => m_ClickPoint = Vector3.Zero;

    private void CheckNpcInteractArea(CharacterInstance? model, Vector3 point)
    {
        // A point close to the last one told is dropped, until InteractDispose or Release forgets
        // it.
        if (model == null || model != m_ActorInstance || m_CurNpcAreaPoints is not { } bones || curCamera is not { } camera || point.IsCloseTo(m_ClickPoint))
            return;
        m_ClickPoint = point;
        var onScreen = camera.WorldToScreen(point);
        CallLuaMethodManager.TouchNpcInteractArea(NearestBone(model, bones, point), onScreen.X, onScreen.Y);
    }

    /// <summary>
    /// Returns the place in bones, not the bone's own index, and −1 if none is found. Squared
    /// distances 0.09 and 0.04 give 1; a tie keeps the earlier.
    /// </summary>
    private static int NearestBone(ActorInstance model, int[] bones, Vector3 point)
    {
        var (nearest, least) = (-1, float.MaxValue);
        for (int i = 0; i < bones.Length; i++)
        {
            if (model.GetBoneByIndex(bones[i], includeSelf: false) is { } bone && Vector3.DistanceSquared(bone.Position, point) is var away && away < least)
                (nearest, least) = (i, away);
        }
        return nearest;
    }
}
