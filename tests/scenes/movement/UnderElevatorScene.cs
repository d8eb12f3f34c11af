/*
 * Tests an elevator landing on a waiting player. For each of four sideways offsets it waits until
 * the platform is up, puts the player on the floor below it, and follows the player's height until
 * the platform is down again.
 */
using System.Collections;
using System.Numerics;
using Client.Scene;
using Engine;

namespace Watched;

/// <summary>An elevator comes down on players who stand in different places below it, and takes them up.</summary>
public sealed class UnderElevatorScene : KindsScene
{
    private const float Travel = 6;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training, isEmpty: true);
        Transform platform = SceneElevator.GetSceneElevator(1)!.m_AttachTans!.Parent!;
        foreach (float aside in (float[])[0, 0.5f, 1, 1.5f])
        {
            yield return Watch.Until(() => platform.LocalPosition.Y > Travel - 0.1f, "the platform should rise");
            User.ForceResetPostion(new Vector3(32.1f + aside, Floor, 80), 0);
            float lowest = Floor;
            yield return Watch.Until(() =>
            {
                // The minimum is taken inside the polled condition, so a brief push below the
                // floor still fails the check after the player has recovered.
                lowest = MathF.Min(lowest, User.position.Y);
                return platform.LocalPosition.Y < 0.01f;
            }, "the platform should come down");
            Watch.Check(lowest > Floor - 0.1f && User.mInMobileGround, $"the player should stand on the platform, not be pressed down to {lowest}");
        }
    }
}
