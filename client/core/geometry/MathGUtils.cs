/*
 * Forwards comparisons, angles and parsing unchanged to Zk_Utils, and answers ground heights
 * itself over its own narrower mask. Both height queries overwrite the caller's ray, and return
 * the given height when nothing is met.
 */
using System.Numerics;
using Engine.Physics;

namespace Client.Core;

/// <summary>The older name of a part of <see cref="Zk_Utils"/>, with ground queries over fewer layers.</summary>
public static class MathGUtils
{
    /// <summary>
    /// Leaves out the object and default layers that Zk_Utils counts as ground, so a place on top
    /// of such an object gets the height of what lies beneath it.
    /// </summary>
    private static int GroundMask => LayerUtils.MaskOf(
        LayerUtils.PointToObjectLayer, LayerUtils.Ref_PointToObjectLayer, LayerUtils.TerrainLayer, LayerUtils.BuildingLayer);

    public static bool Vector3Equal(Vector3 src, Vector3 dest) => Zk_Utils.Vector3Equal(src, dest);

    public static bool Vector3EqualRejectY(Vector3 src, Vector3 dest) => Zk_Utils.Vector3EqualRejectY(src, dest);

    public static bool floatEqual(float src, float dest) => Zk_Utils.floatEqual(src, dest);

    public static Vector3 RadianToVector3(float radian) => Zk_Utils.RadianToVector3(radian);

    public static float Vector3ToAngle(Vector3 v) => Zk_Utils.Vector3ToAngle(v);

    public static Vector3 str2Vector3(string? message) => Zk_Utils.Str2Vec3(message);

    public static Color32 str2Color(string? message) => Zk_Utils.str2Color(message);

    public static float ComputePosHeight(Vector3 pos, ref Ray ray) => ComputePosHeight(pos, ref ray, out _);

    public static float ComputePosHeight(Vector3 pos, ref Ray ray, out string tag)
    {
        tag = "";
        // A height of 5 casts from 7 first, and only after a miss from high above.
        if (!Zk_Utils.CastDownOrFromAbove(pos, pos.Y + Zk_Utils.StartAbove, ref ray, GroundMask, out CastHit ground))
            return pos.Y;
        tag = ground.Tag;
        return ground.Point.Y + Zk_Utils.AboveGround;
    }

    /// <summary>The ground or water below a flight, and its layer.</summary>
    public static float ComputeFlyGroundHeight(Vector3 pos, ref Ray ray, out int layer)
    {
        // Set before the cast, so a miss also reports terrain.
        layer = LayerUtils.TerrainLayer;
        // Begins only 0.1 above the place and has no second try from above, unlike
        // ComputePosHeight.
        ray = new Ray(pos.WithY(pos.Y + 0.1f), -Vector3.UnitY);
        if (!Cast.Ray(ray, out CastHit ground, Zk_Utils.RayLength, GroundMask | LayerUtils.BitOf(LayerUtils.WatersLayer)))
            return pos.Y;
        layer = ground.Layer;
        return ground.Point.Y + Zk_Utils.AboveGround;
    }
}
