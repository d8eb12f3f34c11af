/*
 * Supplies the current path for drawing, as raw corners or as a smoothed curve, and builds the
 * debug texts. RecordStop stores a description of the player's stop in a static field, which
 * DebugStopStr later joins with the path engine's own stop text.
 */
using System.Numerics;

namespace Client.Movement;

// The path for those who draw it, and texts for those who look for faults.
public sealed partial class AIController
{
    private const int SamplesPerCurve = 50;

    /// <summary>Why and where the local player's last action was stopped.</summary>
    private static string m_UserStopParam = "";

    public Vector3[]? GetAllPaths() => m_Controller.state == EPathStateType.EPathState_Finding ? m_Controller.path : null;

    /// <summary>The path with every second corner rounded off.</summary>
    public Vector3[]? GetAllFittingPaths()
    {
        var points = GetAllPaths();
        if (points is not { Length: > 1 })
            return points;
        List<Vector3> fitted = [];
        for (int i = 0; i + 1 < points.Length; i += 2)
        {
            for (int k = 0; k < SamplesPerCurve; k++)
            {
                float t = (float)k / SamplesPerCurve;
                Vector3 onFirstLeg = Vector3.Lerp(points[i], points[i + 1], t);
                // Blending two lerps by the same t gives a quadratic curve that starts at corner
                // i, bends towards i + 1 and heads for i + 2. Four corners give one curve over 0,
                // 1, 2 and then a straight piece from 2 to 3, as no corner 4 exists.
                fitted.Add(i + 2 < points.Length ? Vector3.Lerp(onFirstLeg, Vector3.Lerp(points[i + 1], points[i + 2], t), t) : onFirstLeg);
            }
        }
        if (points.Length % 2 == 0)
            fitted.Add(points[^1]);
        return [.. fitted];
    }

    public string GetFindInfo() => m_CurExecuteAction is { } action ? $"[{action.sceneID}, {Text(action.position)}, {action.actionType}]" : "[Stop]";

    public string DebugStr() => m_Controller.DebugStr();

    public string DebugStopStr() => $"Stop info :{m_UserStopParam}, \n {m_Controller.DebugStop()}";

    /// <summary>
    /// Must run while the action is still current, or GetFindInfo would yield only "[Stop]".
    /// </summary>
    private void RecordStop(UserEntity user, EPathStopType code)
        => m_UserStopParam = $"scene_id={SceneID}, stop_code={code}, pos={Text(user.m_Pos)}, {GetFindInfo()}";

    private static string Text(Vector3 v) => FormattableString.Invariant($"({v.X:0.00}, {v.Y:0.00}, {v.Z:0.00})");
}
