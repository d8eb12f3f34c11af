/*
 * Follows one scripted journey from the training ground by night into the town. Steps starts the
 * trail and the move from a script, then watches the player pass the wall, reach the portal,
 * change scene and finish the walk. The move's callback writes into a script variable, which
 * WalkEnds hands back to the checks.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Presentation;
using Client.Script;

namespace Watched;

/// <summary>A script sends the player into another scene. It follows a trail, keeps to the mesh round the wall, takes the portal and walks on.</summary>
public sealed class JourneyScene : TrainingGroundScene
{
    private const int TrainingByNight = 1004, Town = 1001;

    private static readonly Vector3 s_goal = new(24, Floor, 62);

    private static bool HasTrail => SceneDynamicFxManager.GetInstance().GetSceneDynamicFxInfo("TaskTrackFx3") != null;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(TrainingByNight);
        yield return GoTo(51, 54, yaw: 180);
        // Each call of the callback appends its result, so a second arrival would make "truetrue"
        // and fail the comparison with "true".
        Script($$"""
            local ends = ""
            function WalkEnds() return ends end
            CallHostFromLua.StartTaskTrackPathFx(50, 10, 5, "fx_trail", 60, 25, 2)
            CallHostFromLua.DoSimpleMove({{Town}}, {{s_goal.X}}, 0, {{s_goal.Z}}, function(success) ends = ends .. tostring(success) end)
            """);
        // Standing at z 54 at first, the player is past the wall once z falls below 38; the trail
        // must still be there.
        yield return Within(10, () => User.position.Z < 38 && HasTrail, "the player should follow its trail round the wall");
        yield return Watch.Picture("1-trail");
        yield return Within(10, () => User.position.Z < 8, $"the player should reach the portal: {User.AIController!.DebugStr()}");
        yield return StandIn(Town);
        yield return Within(10, () => Util.Invoke<string>("WalkEnds") != "", "the walk should go on in the town");
        Watch.Check(Util.Invoke<string>("WalkEnds") == "true", $"the script should hear once of the arrival: {User.AIController.DebugStopStr()}");
        CheckNear(Zk_Utils.GetDistance(User.position, s_goal), 0, 0.5f, "the distance to the goal");
        yield return Watch.Picture("2-arrived");
        Script("CallHostFromLua.StopTaskTrackPathFx()");
        Watch.Check(!HasTrail && User.AIController.CurExecuteAction == null, "trail and action should be gone");
    }
}
