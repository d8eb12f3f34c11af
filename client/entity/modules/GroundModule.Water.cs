using System.Numerics;
using Engine.Physics;
using PBProto;

namespace Client.Entity;

// Wading and swimming.
public sealed partial class GroundModule
{
    private const float SwimTolerance = 0.001f;
    private const float DeepestWater = 100;

    /// <summary>There is water under or around it.</summary>
    public bool is_inwater;

    /// <summary>The character hangs above the height at which it swims, so the next height step measures again, though nothing has moved.</summary>
    public bool m_InWaterForceUpdate;

    private bool m_IsSwim;

    /// <summary>At its last look at the ground, that was the swim line of deep water.</summary>
    public bool IsOverDeepWater { get; private set; }

    public bool is_swim
    {
        get => m_IsSwim;
        set
        {
            if (m_IsSwim == value)
                return;

            m_IsSwim = value;
            m_OwnerEntity.ChangeFsm();
            if (isUser)
                OnUserSwimChanged();
        }
    }

    /// <summary>For a player who was put on the bottom of deep water, from where the search for ground does not reach the surface.</summary>
    private bool FindSurfaceAbove(ref float height)
    {
        Vector3 reached = place + Vector3.UnitY * GroundRayOffset;
        if (!isUser || m_IsSwim || !Cast.Ray(reached + Vector3.UnitY * DeepestWater, -Vector3.UnitY, out CastHit surface, DeepestWater,
            LayerUtils.BitOf(LayerUtils.WatersLayer), TriggerRule.Ignore))
            return false;

        // A tunnel below a lake is dry.
        if (Cast.Ray(surface.Point, -Vector3.UnitY, out _, surface.Point.Y - reached.Y, Zk_Utils.ComputeUserPosHeightMask, TriggerRule.Ignore))
            return false;

        height = surface.Point.Y;
        return true;
    }

    /// <summary>
    /// How high the ground is for this character, here: the floor, also that of shallow water, or the swim line of deep water. Whatever brings its feet
    /// down asks this.
    /// </summary>
    /// <param name="solids">The layers that hold the local player.</param>
    public float FindGround(int solids)
    {
        if (KeepsHeight(out float kept))
            return kept;

        Transform? top = null;
        float surface = is_inwater ? GetPlayerPositionHeight(containWater: true, getTag: true, out _, out top) : 0;
        float floor = isUser
            ? Zk_Utils.ComputeUserPosHeight(place, ref CharacterEntity.s_Ray, solids, getTag: false, out _, out _, out ground_normal, GroundRayOffset)
            : GetPositionHeight(getTag: false, out _, out _);
        return IsWater(top) ? HeightInWater(surface, floor, out _) : floor;
    }

    /// <summary>What holds it in water: the floor, or the swim line where that is higher.</summary>
    public float HeightInWater(float surface, float floor, out bool isDeep)
    {
        float depth = m_IsSwim ? m_OwnerEntity.swim_out_water_height : m_OwnerEntity.swim_in_water_height;
        isDeep = surface - floor >= depth;
        return isDeep ? surface - depth : floor;
    }

    public static bool IsWater(Transform? ground) => ground?.Owner.Layer == LayerUtils.WatersLayer;

    private float WadeOrSwim(float surface, ref string zoneTag, out bool swims)
    {
        float floor = GetPlayerPositionHeight(containWater: false, getTag: false, out _, out _);
        float height = HeightInWater(surface, floor, out bool isDeep);
        IsOverDeepWater = isDeep;
        swims = isDeep && (m_IsSwim || move.m_Footing.Feet <= height + SwimTolerance);
        if (isDeep)
            m_InWaterForceUpdate = !swims && isUser && SettingMgr.GetInstance().GetIsForceUpdateSwimming();
        if (!swims && isUser && m_OwnerEntity.GetWaterGroundTagByHeight(height - floor) is { Length: > 0 } wading)
            zoneTag = wading;
        return height;
    }

    /// <summary>
    /// A character that has come down to the swim line swims from this frame on, however it got there. On foot its model would sink on
    /// until the next look at the ground.
    /// </summary>
    private void BeginToSwim()
    {
        if (IsOverDeepWater && !m_IsSwim && !isFlying && !m_OwnerEntity.IsInTheAir && move.m_Footing.Feet <= move.m_GroundHeight + SwimTolerance)
            CheckMoveGround(out _);
    }

    private void ChangeSwimming(bool swims)
    {
        if (isUser && m_OwnerEntity.m_PBEntityData is { } record)
        {
            var clientData = record.client_data ?? new PBEntityClientData();
            if (clientData.data.Count == 0)
                clientData.data.Add(0);
            clientData.data[0] = swims ? 1 : 0;
            EntityMsgHandler.SendSceneEntityClientDataReport(clientData);
        }

        is_swim = swims;
    }

    /// <summary>Followers and mounts do not come along into the water.</summary>
    private void OnUserSwimChanged()
    {
        ClientEntityManager.GetInstance().ResetClientFollowEntityVisible();
        if (m_IsSwim)
        {
            m_OwnerEntity.OnRestMount();
            m_OwnerEntity.SetQingGongMoveTypeAndReport(EQingGongType.EQingGong_None);
        }
        else if (m_OwnerEntity.IsFindingPath())
        {
            m_OwnerEntity.m_AIController?.CheckSpeacialMove();
        }
    }
}
