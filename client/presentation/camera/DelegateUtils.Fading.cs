using System.Numerics;
using Engine.Physics;

namespace Client.Presentation;

// Makes characters transparent before they can hide the view: an NPC between the camera and the player, and the player's own model.
public static partial class DelegateUtils
{
    private const int FramesBetweenNpcChecks = 10;
    private const float LowestPitch = -90;

    private static readonly List<CastHit> s_Hits = [];

    private static ActorInstance? m_LastNpcInstance;

    /// <summary>The player's model. If it is a mount, its riders too.</summary>
    private static List<ActorInstance> s_LastTargets = [];
    private static List<ActorInstance> s_NextTargets = [];

    /// <summary>True while an NPC is transparent. The check is then done in every frame.</summary>
    private static bool ActionNpcAlpha;

    public static void ReturnLogin()
    {
        m_LastNpcInstance = null;
        s_LastTargets.Clear();
        s_NextTargets.Clear();
    }

    /// <summary>Makes all characters opaque again, because another camera will show them.</summary>
    public static void ShowFaded()
    {
        EndFade(m_LastNpcInstance);
        foreach (var faded in s_LastTargets)
            EndFade(faded);
        ReturnLogin();
    }

    private static void EndFade(ActorInstance? model)
    {
        if (model.IsAlive() && MayFade(model))
            model.PlayAlphaEffect(1);
    }

    /// <summary>Whether the camera may change this model's alpha. If other code has made the model invisible, it must stay invisible.</summary>
    private static bool MayFade(ActorInstance model) => model.alpha_val > 0 || model.IsLookedThrough;

    private static void CameraControl_UpdateNPCAlpha(float time, Transform? camera, CameraParameters? tuning, Vector3 pivot)
    {
        if (!camera.IsAlive() || tuning == null || !ActionNpcAlpha && Time.Frame % FramesBetweenNpcChecks != 0)
            return;
        var npc = NearestNpcInView(camera, tuning, pivot);
        if (npc != null && !MayFade(npc))
            npc = null;
        if (npc != m_LastNpcInstance)
            EndFade(m_LastNpcInstance);
        npc?.LookThrough(NpcAlpha(npc, Vector3.Distance(camera.Position, npc.Transform.Position), tuning, time));
        ActionNpcAlpha = npc is { alpha_val: < 1 } && npc == m_LastNpcInstance;
        m_LastNpcInstance = npc;
    }

    private static CharacterInstance? NearestNpcInView(Transform camera, CameraParameters tuning, Vector3 pivot)
    {
        var start = pivot + camera.Forward * tuning.check_npc_offset;
        Cast.RayAll(start, -camera.Forward, s_Hits, Vector3.Distance(start, camera.Position), tuning.npc_layer);
        SceneObject? nearest = null;
        float least = float.MaxValue;
        foreach (var hit in s_Hits)
        {
            float distance = Vector3.DistanceSquared(hit.Transform.Position, camera.Position);
            if (distance < least)
                (nearest, least) = (hit.Object, distance);
        }
        s_Hits.Clear();
        return nearest?.GetComponent<CharacterInstance>();
    }

    /// <summary>
    /// While the camera is near an NPC that is already faded, it only gets more transparent. Further away its alpha changes slowly.
    /// </summary>
    private static float NpcAlpha(ActorInstance npc, float distance, CameraParameters tuning, float time)
    {
        float alpha = Visibility(distance, tuning.hide_npc_dis, tuning.change_npc_dis, floor: 0);
        if (npc != m_LastNpcInstance || distance < tuning.reset_npc_dis)
            return MathF.Min(alpha, npc.alpha_val);
        float step = MathF.Abs(tuning.reset_npc_a_speed) * time;
        return MathF.Min(Math.Clamp(alpha, npc.alpha_val - step, npc.alpha_val + step), 1);
    }

    private static void CameraControl_UpdateTargetAlpha(Transform? camera, Transform? pivot, CameraParameters tuning, float pitch)
    {
        if (!camera.IsAlive() || !pivot.IsAlive())
            return;
        float distance = Vector3.Distance(camera.Position, pivot.Position);
        bool isClear = pitch > tuning.change_alpha_angle && distance > tuning.change_alpha_dis;
        s_NextTargets.Clear();
        if (!isClear && pivot.Owner.GetComponentInParent<CharacterInstance>() is { } model)
        {
            s_NextTargets.Add(model);
            model.AddRidersTo(s_NextTargets);
            s_NextTargets.RemoveAll(static target => !MayFade(target));
        }

        foreach (var former in s_LastTargets)
            if (!s_NextTargets.Contains(former))
                EndFade(former);

        float byDistance = Visibility(distance, tuning.hide_alpha_dis, tuning.change_alpha_dis, floor: 0);
        float byPitch = Visibility(pitch, tuning.hide_alpha_angle, tuning.change_alpha_angle, LowestPitch);
        foreach (var target in s_NextTargets)
            target.LookThrough(MathF.Min(byDistance, byPitch));
        (s_LastTargets, s_NextTargets) = (s_NextTargets, s_LastTargets);
    }

    /// <summary>
    /// Returns 0 up to <paramref name="hidden"/> and 1 from <paramref name="whole"/> on. Between them the result increases. If the first isn't below the
    /// second, <paramref name="floor"/> is used instead of it.
    /// </summary>
    private static float Visibility(float value, float hidden, float whole, float floor)
    {
        if (value >= whole)
            return 1;
        float start = whole > hidden ? hidden : floor;
        return value <= start ? 0 : (value - start) / (whole - start);
    }
}
