/*
 * Works out where a missile is at a given moment. PosRefresh aims anew, turns the time since
 * begin_time into a ratio, and GetPos sends that ratio through the path that flyType selects. The
 * paths bend the straight line from mFlyStartPos to mFlyTarPos, so when Aim moves the target
 * point, the whole path shifts with it.
 */
using System.Numerics;

namespace Client.Combat;

// The paths. The ratio runs from 0 at the start to 1 at the target.
public sealed partial class SkillFly
{
    /// <summary>The length of flight at which a wave has its plain amplitudes.</summary>
    private const float DISTANCE = 10;

    private float mDiyCurveHeight, mDiyCurveAngle;

    // The wave: half-waves over the flight, amplitudes aside and upwards, and their phases in half-waves.
    private int mCycleCount = 2;
    private float mTopX = 4, mTopY = 4;
    private int mOffsetXCnt = 2, mOffsetYCnt = 1;

    private Vector3 span => mFlyTarPos - mFlyStartPos;

    private Vector3 side => new Vector3(-span.Z, 0, span.X).Normalized();

    public Vector3 PosRefresh(out bool isEnd, float timeOffset)
    {
        Aim();
        // With a FlyTime of 2, 0.5 elapsed and an offset of 0.1, the ratio is 0.3. A FlyTime of 0
        // arrives at once.
        float ratio = m_Order.FlyTime > 0 ? (float)(Time.Now - begin_time + timeOffset) / m_Order.FlyTime : 1;
        isEnd = ratio >= 1 || !Enum.IsDefined((EFlyCurveType)fly_afx.flyType);
        return GetPos(ratio);
    }

    public Vector3 GetPos(float ratio)
    {
        var curve = (EFlyCurveType)fly_afx.flyType;
        if (ratio >= 1)
            return curve == EFlyCurveType.Wave && m_Order.TargetPosition != Vector3.Zero ? m_Order.TargetPosition : mFlyTarPos;
        if (curve == EFlyCurveType.Authored)
            return GetPosByDiyCurve(ratio);

        var point = curve switch
        {
            EFlyCurveType.Parabola => GetPosByPaowuxian(ratio, m_Order.Height),
            EFlyCurveType.Falling => GetPosByPaowuxian2(ratio),
            EFlyCurveType.Wave => GetPosByRandom(span.Length(), ratio),
            _ => GetPosByLine(ratio),
        };
        // The sideways arc is widest at half way: a span of 10 and a rate of 0.2 give 2 there, and
        // nothing at either end.
        return point + side * (span.Length() * fly_afx.horizontal_paroblola_rate * Arch(ratio));
    }

    private static float Arch(float ratio) => 4 * ratio * (1 - ratio);

    private Vector3 GetPosByLine(float ratio) => mFlyStartPos + span * ratio;

    private Vector3 GetPosByPaowuxian(float ratio, float parabolaHeight) => GetPosByLine(ratio) + Vector3.UnitY * (parabolaHeight * Arch(ratio));

    /// <summary>
    /// The arch is used from its top down, which gives 1 - ratio². A fall from 8 to 0 is still at 6
    /// half way, then speeds up.
    /// </summary>
    private Vector3 GetPosByPaowuxian2(float ratio) => GetPosByLine(ratio) with { Y = mFlyTarPos.Y - span.Y * Arch(0.5f + ratio / 2) };

    private Vector3 GetPosByRandom(float needMoveDis, float ratio)
    {
        if (span is { X: 0, Z: 0 })
            return GetPosByLine(ratio);

        // Cycle counts and phases are whole half-waves, so both sines are 0 at start and target;
        // an odd phase only flips the side.
        float aside = mTopX * float.SinPi(mCycleCount * ratio + mOffsetXCnt);
        float up = mTopY * float.SinPi(mCycleCount * ratio + mOffsetYCnt);
        return GetPosByLine(ratio) + (side * aside + Vector3.UnitY * up) * (needMoveDis / DISTANCE);
    }

    private Vector3 GetPosByDiyCurve(float ratio)
    {
        if (fly_afx.diy_curve is not { distance: > 0 } curve)
            return mFlyTarPos;

        var roll = Quaternion.CreateFromAxisAngle(span.Normalized(), float.DegreesToRadians(mDiyCurveAngle));
        // The curve is drawn for its own distance and scaled to the flight: a distance of 10 over
        // a span of 20 doubles the bend.
        float bend = BulletCurves.GetCurveValue(curve.curve_id, ratio) * mDiyCurveHeight * span.Length() / curve.distance;
        return GetPosByLine(MathF.Max(ratio, 0)) + Vector3.Transform(Vector3.UnitY, roll).Normalized() * bend;
    }

    private void ParamsRandom()
    {
        mCycleCount = GameRandom.Range(0, 5) == 4 ? 2 : 1;
        (mTopY, mOffsetYCnt) = (GameRandom.Range(0.5f, 1), GameRandom.Range(0, 2));
        (mTopX, mOffsetXCnt) = (GameRandom.Range(1f, 4), GameRandom.Range(0, 2));
    }
}
