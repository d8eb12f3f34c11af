/*
 * Gives homeland scenes their common ground: the scene's number, the frame step, and ways to
 * arrive and to take up a fixed view. A scene enters the world first and then yields ComeHome
 * before it touches blocks or panels.
 */
using System.Collections;
using System.Numerics;
using Client.Homeland;
using Client.Presentation;
using Sample.Server;
using Sample.World;

namespace Watched;

/// <summary>A scene in which the player is at home.</summary>
public abstract class HomelandGroundScene : ClientScene
{
    protected const int Homeland = 1020;
    protected const int Yard = BlockLand.Yard;

    /// <summary>
    /// The 30.0 matters, as 1 / 30 in whole numbers would be 0.
    /// </summary>
    public override double FrameTime => 1 / 30.0;

    protected static ChunkManager Blocks => ChunkManager.instance;
    protected HomelandMessages Land => Server.Module<HomelandMessages>();

    protected IEnumerator ComeHome()
    {
        // One created chunk is not enough; the others must have stopped loading too.
        yield return Watch.Require(() => Blocks.GetChunk(64, 48) is { mCreated: true } && !Blocks.IsLoading(), "the blocks should come");
        yield return WaitFor("HomelandPanel/Carrying");
        yield return Settle();
    }

    /// <summary>Has the server put the player into the yard, and looks down along z.</summary>
    protected IEnumerator StandAt(float x, float z)
    {
        yield return TeleportTo(new Vector3(x, Yard, z));
        var camera = CameraControl.instance!;
        (camera.findingPathCameraFollow, camera.currentAngleX, camera.currentAngleY, camera.viewDis) = (false, 35, 0, 7);
        User.rotation = Quaternion.Identity;
        yield return Watch.Seconds(1);
    }
}
