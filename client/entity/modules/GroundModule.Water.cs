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

    /// <summary>The floor in shallow water, the swim line in deep water.</summary>
    private float HeightInWater(float surface, ref string zoneTag, out bool swims)
    {
        float floor = GetPlayerPositionHeight(containWater: false, getTag: false, out _, out _);
        float depth = m_IsSwim ? m_OwnerEntity.swim_out_water_height : m_OwnerEntity.swim_in_water_height;
        bool isDeep = surface - floor >= depth;
        float height = isDeep ? surface - depth : floor;
        swims = isDeep && (m_IsSwim || surface - move.m_Footing.Feet >= depth - SwimTolerance);
        if (isDeep)
            m_InWaterForceUpdate = !swims && isUser && SettingMgr.GetInstance().GetIsForceUpdateSwimming();
        if (!swims && isUser && m_OwnerEntity.GetWaterGroundTagByHeight(height - floor) is { Length: > 0 } wading)
            zoneTag = wading;
        return height;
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
