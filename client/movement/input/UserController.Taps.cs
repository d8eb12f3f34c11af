using System.Numerics;
using Engine.Physics;
using Engine.Rendering;
using Engine.Window;

namespace Client.Movement;

// Choosing a target by tapping it.
public sealed partial class UserController
{
    private const int PrimaryButton = 0;
    private const float LongestTap = 0.2f;
    private const float TapReach = 100;

    public static bool enableRaycast = true;

    /// <summary>Taps belong to the dialog that is open.</summary>
    public static bool isInteractState;

    private readonly List<CastHit> m_Hits = [];

    /// <summary>When the pending tap was pressed.</summary>
    private double? m_ClickTime;

    private static int CharacterLayers => LayerUtils.MaskOf(LayerUtils.PlayerLayer, LayerUtils.NpcLayer, LayerUtils.OperationNpcLayer);

    /// <summary>Nobody behind something on such a layer can be tapped.</summary>
    public static bool IsStopRayLayer(int layer)
        => layer == LayerUtils.PointToObjectLayer || layer == LayerUtils.Ref_PointToObjectLayer || layer == LayerUtils.BuildingLayer
            || layer == LayerUtils.SmallObjectLayer || layer == LayerUtils.TerrainLayer || layer == LayerUtils.ObjectLayer;

    private void UpdateTaps()
    {
        if (isInteractState)
            InteractRaycast();
        else if (CameraControl.isOpenViceCamera)
            SpecialViewRaycast();
        else
            Raycast();
    }

    private static void InteractRaycast()
    {
        if (Input.IsMouseDown(PrimaryButton))
            DialogManager.GetInstance().InteractRaycast();
        if (Input.MouseWentUp(PrimaryButton))
            DialogManager.GetInstance().InteractDispose();
    }

    private void Raycast()
    {
        if (Input.MouseWentDown(PrimaryButton))
            m_ClickTime = TouchCheck.IsOverWorld && TouchCheck.IsPressOnWorld ? Time.Now : null;
        if (!Input.MouseWentUp(PrimaryButton))
            return;

        // The release was at some time in the last frame. That may have been a long one, so only the time before it counts.
        bool isTap = !Input.IsPressTakenBack && Time.Now - Time.Delta - m_ClickTime <= LongestTap;
        m_ClickTime = null;
        if (isTap)
            Pick(isSpecialView: false);
    }

    private void SpecialViewRaycast()
    {
        if (Input.MouseWentDown(PrimaryButton) && TouchCheck.IsPressOnWorld)
            Pick(isSpecialView: true);
    }

    /// <summary>A tap at the pointer chooses somebody.</summary>
    public bool IsSomebodyUnderPointer()
    {
        if (mUserEntity.m_ShieldClickSelectTraget || Camera.Main is not { } camera)
            return false;

        var choice = ShortcutOptionManager.GetInstance();
        choice.ClearHitEntityList();
        CollectHits(camera, CharacterLayers, takesAnybody: false);
        return choice.HasHits;
    }

    /// <param name="isSpecialView">The second camera counts too, and so do those who cannot be seen or selected otherwise.</param>
    private void Pick(bool isSpecialView)
    {
        if (mUserEntity.m_ShieldClickSelectTraget || Camera.Main is not { } camera)
            return;

        var choice = ShortcutOptionManager.GetInstance();
        choice.ClearHitEntityList();
        CollectHits(camera, CharacterLayers, isSpecialView);
        if (isSpecialView && CameraControl.instance?.viceCamera.OrNull() is { } second)
            CollectHits(second, LayerUtils.BitOf(LayerUtils.ExtraLayer), takesAnybody: true);
        choice.Dispose();
    }

    /// <summary>Whether a tap stops at something that the camera can look through: only behind the player, because it opens up as far as the player.</summary>
    private bool IsSolidToCamera(in CastHit hit, in Ray ray)
        => hit.Layer == LayerUtils.DefaultIgnoreCamLayer && Vector3.Dot(hit.Point - mUserEntity.position, ray.Direction.WithY(0)) > 0;

    private void CollectHits(Camera camera, int layers, bool takesAnybody)
    {
        Ray ray = camera.ScreenToRay(Input.MousePosition);
        m_Hits.Clear();
        Cast.RayAll(ray.Origin, ray.Direction, m_Hits, TapReach);

        // The tap means the one who stands in front.
        m_Hits.Sort(static (one, other) => one.Distance.CompareTo(other.Distance));

        float nearestStop = TapReach;
        foreach (var hit in m_Hits)
        {
            if (IsStopRayLayer(hit.Layer) || IsSolidToCamera(hit, ray))
                nearestStop = MathF.Min(nearestStop, hit.Distance);
        }

        foreach (var hit in m_Hits)
        {
            if (hit.Distance > nearestStop || (layers & LayerUtils.BitOf(hit.Layer)) == 0 || hit.Object.GetComponent<ActorInstance>() is not { } model)
                continue;
            if (EntityManager.GetInstance().GetEntity<CharacterEntity>(model.entityID) is { } entity
                && (takesAnybody || (entity.IsVisible && entity.CanSelect())))
                ShortcutOptionManager.GetInstance().AddHitEntity(entity);
        }
    }
}
