/*
 * Shows the block world with no server behind it: a marker stands in for the player, and a
 * TestChunkData component holds the bytes of a BlockLand for it. MakeStage has to run before the
 * first wait, because it creates both the marker and that loader. Steps then moves the marker
 * across the land, so that chunks must appear around it and vanish behind it, and taps keys that
 * change the column at its place.
 */
using System.Collections;
using System.Numerics;
using Client.Homeland;
using Engine;
using Engine.Assets;
using Engine.Rendering;
using Engine.Window;
using Sample.World;

namespace Watched;

/// <summary>The block world from a file, without a connection: a marker crosses the land, and puts and removes blocks with M and N.</summary>
public sealed class OfflineBlocksScene : ClientScene
{
    private static ChunkManager Blocks => ChunkManager.instance;

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        var marker = MakeStage();
        marker.Position = new Vector3(8.5f, 30, 8.5f);
        yield return Watch.Require(() => Blocks.GetChunk(8, 8) is { mCreated: true } && !Blocks.IsLoading(), "the first corner should be built");
        yield return Watch.Picture("a corner");

        // MoveTowards covers at most 4 units a frame and ends exactly on the goal, so the exact
        // comparison does stop the loop.
        for (var goal = new Vector3(70.5f, BlockLand.Yard, 60.5f); marker.Position != goal;)
        {
            marker.Position = Vectors.MoveTowards(marker.Position, goal, 4);
            yield return null;
        }
        yield return Watch.Until(() => Blocks.mChunkList.Count(chunk => chunk.mCreated) == 25, "five by five chunks should have a mesh");
        Watch.Check(Blocks.GetChunk(8, 8) == null, "the first corner should be gone");

        yield return Watch.Tap(Key.M);
        yield return Watch.Tap(Key.M);
        Watch.Check(Blocks.GetHeight(70, 61, 30) == BlockLand.Yard + 2, "two blocks should be piled up");
        marker.Position -= Vector3.UnitX * 2;
        yield return Watch.Tap(Key.N);
        // The marker went from x 70.5 to 68.5, which leaves the pile in column 70 alone; one block
        // less than Yard gives Yard - 1.
        Watch.Check(Blocks.GetHeight(68, 61, 30) == BlockLand.Yard - 1, "a hole should be dug");
        yield return Settle();
        yield return Watch.Picture("a pile and a hole");
    }

    /// <summary>Puts the login's temple away, and answers a marker with a camera behind it.</summary>
    private static Transform MakeStage()
    {
        // ToList takes a snapshot, so disabling cameras cannot disturb the walk over the active
        // ones.
        Camera.Active.ToList().ForEach(camera => camera.Enabled = false);
        SceneObject.FindComponents<Renderer>().ForEach(renderer => renderer.Enabled = false);

        var marker = new SceneObject("Marker").Transform;
        var eye = new SceneObject("Eye", marker).AddComponent<Camera>().Transform;
        (eye.LocalPosition, eye.LocalEulerAngles) = (new Vector3(-2, 3.5f, -4), new Vector3(22, 30, 0));

        var loader = marker.Owner.AddComponent<TestChunkData>();
        (loader.mUser, loader.mTerrainBytes, loader.mEnableCreate) = (marker, new TextAsset("land", new BlockLand().Bytes), true);
        loader.mTerrainWidth = loader.mTerrainLength = BlockLand.Size;
        return marker;
    }
}
