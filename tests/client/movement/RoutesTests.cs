/*
 * Checks the route search over portals between scenes, and the waypoint circuits with the tracker
 * that leads an object round them. The first two tests compare one computed result with a table of
 * cases. The last one plays frames, moving an object towards the tracker's target and noting which
 * corners it comes near.
 */
using System.Numerics;
using Client.Movement;
using Engine;
using Portal;
using Solen.Common.Config;

namespace Tests;

public sealed class RoutesTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    /// <param name="portals">Each is start scene, target scene and weight, a digit each. Scenes 1 to 4 exist.</param>
    [Theory]
    [InlineData("125 131 321", 2, "3 2", 2)]
    [InlineData("121 129", 2, "2", 1)]
    [InlineData("120 230 340", 4, "2 3 4", 0)]
    [InlineData("131 121 241 341", 4, "2 4", 2)]
    [InlineData("121 291 231", 3, "2 3", 2)]
    [InlineData("181 122 231", 3, "2 3", 3)]
    [InlineData("121 411", 4, "", int.MaxValue)]
    public void TheCheapestChainOfPortalsIsTaken(string portals, int target, string chain, int weight)
    {
        if (portals.Contains("291"))
            ExpectError("Scene ID : 9 don't exist");
        // "125" becomes a portal from scene 1 to scene 2 with weight 5. Its scene_id is the
        // target, so a chain reads as the scenes entered, without the start.
        var edges = portals.Split(' ').Select(text => new PortalInfo(text[0] - '0', text[1] - '0', text[2] - '0', new CfgPortal { scene_id = text[1] - '0' }));
        var scenes = Enumerable.Range(1, 4).Select(id => new ScenePortalsInfo(id, [.. edges.Where(edge => edge.staSceneID == id)])).ToList();

        var route = PortalManager.GetInstance().GetProtalPath(scenes, 1, target)!;

        // In the first case the direct portal costs 5 and the way over scene 3 costs 1 + 1, hence
        // "3 2" and 2. An unreachable target gives an empty chain with int.MaxValue, not null.
        Assert.Equal((chain, weight), (string.Join(' ', route.cfgPortalList.Select(portal => portal.scene_id)), route.weight));
    }

    [Theory]
    [InlineData(false, 0, 0, 0)]
    [InlineData(false, 40, 0, 0)]
    [InlineData(false, 15, 10, 5)]
    [InlineData(false, -5, 0, 5)]
    [InlineData(true, 10, 10, 0)]
    [InlineData(true, 5, 5, -1.25f)]
    [InlineData(true, 35, -1.25f, 5)]
    public void ACircuitIsClosed(bool isSmooth, float distance, float x, float z)
    {
        var square = new WayPointCircuit();
        Assert.True(square.InitPath([Vector3.Zero, new(10, 0, 0), new(10, 0, 10), new(0, 0, 10)], isSmooth));

        // The square is 40 round, so 40 wraps to the start and -5 counts back to 35, the middle of
        // the last side. Smoothed, the curve still meets the corner at 10 but bulges 1.25 outwards
        // halfway along a side.
        Assert.Equal(0, Vector3.Distance(new Vector3(x, 0, z), square.GetRoutePosition(distance)), 1e-4f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATrackerLeadsAllTheWayRoundItsCircuit(bool isSmooth)
    {
        var square = new WayPointCircuit();
        square.InitPath([Vector3.Zero, new(40, 0, 0), new(40, 0, 40), new(0, 0, 40)], isSmooth);
        var tracker = new SceneObject("kart").AddComponent<WaypointTracker>();
        tracker.StartTrack(square);
        List<int> passed = [0];

        for (int frame = 0; frame < 900 && passed.Count < 5; frame++)
        {
            FrameLoop.RunFrame(0.05);
            Vector3 position = tracker.Transform.Position;
            tracker.Transform.Position += (tracker.targetPosition - position).Normalized() * 0.5f;
            // A new corner becomes nearest about halfway along a side, and only changes are noted,
            // so the list shows skipped corners and turning back.
            int nearest = Enumerable.Range(0, 4).MinBy(corner => Vector3.Distance(position, square.GetPoint(corner)));
            if (nearest != passed[^1])
                passed.Add(nearest);
        }

        Assert.Equal([0, 1, 2, 3, 0], passed);
    }
}
