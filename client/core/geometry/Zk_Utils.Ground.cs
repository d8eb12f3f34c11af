using System.Numerics;
using Engine.Physics;

namespace Client.Core;

/// <summary>
/// Ground heights, found by casting down through the layers that count as ground. Each query leaves the last ray that it cast in
/// the caller's ray. A query that meets nothing answers the height it was given.
/// </summary>
public static partial class Zk_Utils
{
    internal const float RayLength = 2000;

    /// <summary>How far above a place a ray begins, so that it also finds ground that the place lies a little below.</summary>
    internal const float StartAbove = 2;
    internal const float AboveGround = 0.01f;
    private const float RetryHeight = 1000;
    private const float JustAboveGround = 0.001f;

    /// <summary>The radius of the ball that feels for the player's ground.</summary>
    public static float s_ComputeUserPosHeightRadius = 0.3f;

    public static int ComputePosHeightMask => LayerUtils.MaskOf(
        LayerUtils.PointToObjectLayer, LayerUtils.Ref_PointToObjectLayer, LayerUtils.TerrainLayer, LayerUtils.BuildingLayer,
        LayerUtils.ObjectLayer, LayerUtils.DefaultLayer, LayerUtils.DefaultIgnoreCamLayer, LayerUtils.SmallObjectLayer);

    public static int ComputeUserPosHeightMask => ComputePosHeightMask;

    public static int ComputePosHeightMaskContainWater => ComputePosHeightMask | LayerUtils.BitOf(LayerUtils.WatersLayer);

    public static int ComputeUserPosHeightMaskContainWater => ComputePosHeightMaskContainWater;

    public static int JumpComputeUserPosHeightMask => ComputePosHeightMask | LayerUtils.BitOf(LayerUtils.OperationNpcLayer);

    public static int QinGongComputeUserPosHeightMask => JumpComputeUserPosHeightMask | LayerUtils.BitOf(LayerUtils.WatersLayer);

    private static int WithoutBuildings => ComputePosHeightMask & ~LayerUtils.BitOf(LayerUtils.BuildingLayer);

    /// <summary>The player's ground: a ball keeps the feet out of narrow gaps that a ray falls through.</summary>
    public static float ComputeUserPosHeight(Vector3 pos, ref Ray ray, int mask, bool getTag, out string tag, out Transform? ground_tran, out Vector3 normal, float offsetHeight)
    {
        tag = "";
        ground_tran = null;
        normal = Vector3.UnitY;
        if (!CastDownOrOntoLand(pos, pos.Y + offsetHeight, ref ray, mask, out CastHit ground))
            return pos.Y;

        // The ball begins higher than the ray, and may first meet a thin roof over the player's head.
        Vector3 start = pos.WithY(pos.Y + offsetHeight + 0.5f);
        if (Cast.Sphere(start, s_ComputeUserPosHeightRadius, -Vector3.UnitY, out CastHit felt, RayLength, mask, TriggerRule.Ignore)
            && felt.Point.Y > ground.Point.Y && felt.Point.Y <= pos.Y + offsetHeight)
            ground = felt;

        normal = ground.Normal;
        if (getTag)
            (tag, ground_tran) = (ground.Tag, ground.Transform);
        return ground.Point.Y + AboveGround;
    }

    /// <param name="isHeightKnown">
    /// True if somebody stands or falls at the height of the place; false if the place is just a point of the map, whose height says
    /// nothing.
    /// </param>
    public static float ComputePosHeight(Vector3 pos, ref Ray ray, int mask, bool getTag, out string tag, out Transform? ground_tran, bool isHeightKnown = false)
    {
        tag = "";
        ground_tran = null;
        float from = pos.Y + StartAbove;
        if (!(isHeightKnown ? CastDownOrOntoLand(pos, from, ref ray, mask, out CastHit ground) : CastDownOrFromAbove(pos, from, ref ray, mask, out ground)))
            return pos.Y;
        if (getTag)
            (tag, ground_tran) = (ground.Tag, ground.Transform);
        return ground.Point.Y + AboveGround;
    }

    /// <summary>Ground that lies deeper than the allowed difference is not taken.</summary>
    public static float ComputePosHeight(Vector3 pos, float deltaHeight, ref Ray ray, int mask, bool getTag, out string tag, out Transform? ground_tran, float yOffset)
    {
        tag = "";
        ground_tran = null;
        if (!CastDownOrFromAbove(pos, pos.Y + yOffset, ref ray, mask, out CastHit ground))
            return pos.Y;
        if (getTag)
            (tag, ground_tran) = (ground.Tag, ground.Transform);
        return ground.Point.Y + deltaHeight < pos.Y ? pos.Y : ground.Point.Y + AboveGround;
    }

    public static float ComputePosHeight(Vector3 pos, ref Ray ray) => ComputeLayerPosHeight(pos, ref ray, ComputePosHeightMaskContainWater);

    public static float ComputeLayerPosHeight(Vector3 pos, ref Ray ray, int mask)
        => CastDownOrFromAbove(pos, pos.Y + StartAbove, ref ray, mask, out CastHit ground) ? ground.Point.Y + JustAboveGround : pos.Y;

    public static float ComputeSpecialNPCPosHeight(Vector3 pos, ref Ray ray)
        => CastDown(pos, pos.Y + 10, ref ray, 100, WithoutBuildings, out CastHit ground) ? ground.Point.Y + AboveGround : pos.Y;

    public static float ComputeSkillRecrdNPCPosHeight1(Vector3 pos, ref Ray ray)
        => CastDown(pos, 3000, ref ray, 4000, WithoutBuildings, out CastHit ground) ? ground.Point.Y + AboveGround : pos.Y;

    /// <summary>Characters of this kind keep the height at which they were recorded.</summary>
    public static float ComputeSkillRecrdNPCPosHeight2(Vector3 pos, ref Ray ray) => pos.Y;

    public static float ComputeFlyGroundHeight(Vector3 pos, ref Ray ray)
        => CastDown(pos, pos.Y + StartAbove, ref ray, RayLength, ComputePosHeightMaskContainWater, out CastHit ground) ? ground.Point.Y + AboveGround : pos.Y;

    /// <summary>The layer of what lies below; 0 when there is nothing.</summary>
    public static int GetRayCastPointLayer(Vector3 pos, ref Ray ray)
        => CastDownOrFromAbove(pos, pos.Y + StartAbove, ref ray, JumpComputeUserPosHeightMask, out CastHit ground) ? ground.Layer : 0;

    /// <summary>The height of the flight ceiling above a place; 0 when there is none.</summary>
    public static float GetRayCastPoint2Fly(Vector3 pos, ref Ray ray)
    {
        ray = new Ray(pos.WithY(pos.Y + 1), Vector3.UnitY);
        return Cast.Ray(ray, out CastHit ceiling, 1000, LayerUtils.BitOf(LayerUtils.FlyLayer), TriggerRule.Ignore) ? ceiling.Point.Y : 0;
    }

    private static bool CastDown(Vector3 pos, float from, ref Ray ray, float length, int mask, out CastHit hit)
    {
        ray = new Ray(pos.WithY(from), -Vector3.UnitY);
        return Cast.Ray(ray, out hit, length, mask, TriggerRule.Ignore);
    }

    /// <summary>
    /// Casts down for ground. If there is none because the place lies below the terrain, casts again from high above for the terrain alone:
    /// a roof that juts out beyond the terrain's edge is no ground to put somebody on.
    /// </summary>
    private static bool CastDownOrOntoLand(Vector3 pos, float from, ref Ray ray, int mask, out CastHit hit)
        => CastDown(pos, from, ref ray, RayLength, mask, out hit)
        || CastDown(pos, RetryHeight, ref ray, RayLength, mask & LayerUtils.BitOf(LayerUtils.TerrainLayer), out hit);

    /// <summary>Casts down for ground. If there is none because the place lies below it, casts again from high above.</summary>
    internal static bool CastDownOrFromAbove(Vector3 pos, float from, ref Ray ray, int mask, out CastHit hit)
        => CastDown(pos, from, ref ray, RayLength, mask, out hit) || CastDown(pos, RetryHeight, ref ray, RayLength, mask, out hit);
}
