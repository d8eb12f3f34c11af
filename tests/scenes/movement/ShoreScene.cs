using System.Collections;
using System.Numerics;
using Client.Presentation;
using Engine;
using Engine.Window;

namespace Watched;

/// <summary>In town the player wades into the lake and climbs on to the pier from its side. Neither holds it.</summary>
public sealed class ShoreScene : ClientScene
{
    private const int Town = 1001;
    private const float BesidePier = 60, OpenShore = 85;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town);
        yield return GoEastAndBack(BesidePier);
        yield return GoEastAndBack(OpenShore);
        Watch.Check(User.m_IsSwim, "the player should still swim");
        yield return Watch.Picture("swimming");
    }

    private IEnumerator GoEastAndBack(float z)
    {
        var start = new Vector3(84, 12, z);
        Server.World.Teleport(Me, start);
        yield return Watch.Require(() => MathF.Abs(User.position.Z - z) < 0.1f, "the player should be put on the shore");
        yield return Watch.Seconds(0.5);
        CameraControl.instance!.findingPathCameraFollow = false;
        CameraControl.instance.currentAngleY = 90;
        yield return Watch.Seconds(0.2);

        yield return Watch.Hold(Key.W, 5);
        Vector3 farthest = User.position;
        Watch.Check(farthest.X > start.X + 20, $"the player should get on, not stop at {farthest}");
        yield return Watch.Hold(Key.S, 0.4);
        Watch.Check(User.position.X < farthest.X - 1.5f, $"the player should get back from {farthest}");
    }
}
