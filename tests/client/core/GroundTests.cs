/*
 * Checks which surface the height functions of Zk_Utils choose for a player, a creature or a place
 * named by the server. Each test builds a small world of box colliders with Box and then asks for
 * heights at chosen points. The constructor resets the frame loop and defines the layers first,
 * because Box looks its layer up by name. Most expected heights are the top of a box plus a lift
 * of 0.01.
 */
using System.Numerics;
using Client.Core;
using Engine;
using Engine.Physics;

namespace Tests;

public sealed class GroundTests
{
    private Ray _ray;

    public GroundTests()
    {
        FrameLoop.Reset();
        LayerNames.Define();
    }

    /// <summary>
    /// The box is centred on its place, so its top lies half its height above: a Building at 3.5
    /// with height 1 ends at 4.
    /// </summary>
    private static void Box(string layer, Vector3 place, Vector3 size, bool trigger = false)
    {
        var box = new SceneObject(layer) { Layer = Layers.Find(layer), Tag = layer + "Tag" };
        box.Transform.Position = place;
        var collider = box.AddComponent<BoxCollider>();
        collider.Size = size;
        collider.IsTrigger = trigger;
    }

    [Fact]
    public void FeetStandOnTheHighestGroundBelowThem()
    {
        Box("Terrain", new(0, -0.5f, 0), new(100, 1, 100));
        Box("Building", new(0, 3.5f, 0), new(4, 1, 4));
        Box("Water", new(0, 1.5f, 20), new(10, 1, 10));
        Box("Object", new(0, 8, 0), new(4, 1, 4), trigger: true);

        // The trigger box above, from 7.5 to 8.5, does not count as ground.
        Assert.Equal(4.01f, Zk_Utils.ComputePosHeight(new(0, 5, 0), ref _ray, Zk_Utils.ComputePosHeightMask, true, out string tag, out var ground), 3);
        Assert.Equal(("BuildingTag", "Building"), (tag, ground!.Name));
        // The same place gives the Terrain here, because this function passes over the Building.
        Assert.Equal(0.01f, Zk_Utils.ComputeSpecialNPCPosHeight(new(0, 5, 0), ref _ray), 3);
        // The Water ends at 2 and lifts by only 0.001.
        Assert.Equal(2.001f, Zk_Utils.ComputePosHeight(new(0, 5, 20), ref _ray), 3);

        // From below the ground it is found from high above; where there is none the height stays.
        Assert.Equal(0.01f, Zk_Utils.ComputePosHeight(new(30, -40, 0), ref _ray, Zk_Utils.ComputePosHeightMask, false, out _, out _), 3);
        Assert.Equal(7, Zk_Utils.ComputePosHeight(new(500, 7, 0), ref _ray, Zk_Utils.ComputePosHeightMask, false, out _, out _));
        Assert.Equal(Layers.Find("Building"), Zk_Utils.GetRayCastPointLayer(new(0, 5, 0), ref _ray));
    }

    /// <summary>The player sees itself by one of the rules, and its companions see it by the other.</summary>
    [Fact]
    public void ARoofBeyondTheLandIsNoGround()
    {
        Box("Terrain", new(0, 59.5f, 0), new(20, 1, 20));
        Box("Building", new(0, 70, 0), new(60, 1, 60));
        // At x = 15 the land, which ends at 10, is missing and only the roof is overhead, so the
        // height stays 60. At x = 5 the search from below finds the land's top at 60 and not the
        // roof's at 70.5.
        foreach (var (place, height) in new[] { (new Vector3(15, 60, 0), 60), (new Vector3(5, 40, 0), 60.01f) })
        {
            Assert.Equal(height, Zk_Utils.ComputeUserPosHeight(place, ref _ray, Zk_Utils.ComputeUserPosHeightMask, false, out _, out _, out _, 2), 3);
            Assert.Equal(height, Zk_Utils.ComputePosHeight(place, ref _ray, Zk_Utils.ComputePosHeightMask, false, out _, out _, isHeightKnown: true), 3);
        }
    }

    [Fact]
    public void ThePlayersFeetDoNotSinkIntoGaps()
    {
        Box("Terrain", new(0, -0.5f, 0), new(100, 1, 100));
        // The boxes end at -0.1 and 0.1, which leaves a gap 0.2 wide under the player. A single
        // ray down the middle would fall through to the Terrain at 0.
        Box("Object", new(-1.1f, 0.5f, 0), new(2, 1, 2));
        Box("Object", new(1.1f, 0.5f, 0), new(2, 1, 2));

        float height = Zk_Utils.ComputeUserPosHeight(new(0, 2, 0), ref _ray, Zk_Utils.ComputeUserPosHeightMask, true, out string tag, out _, out _, 1);
        Assert.InRange(height, 0.9f, 1.02f);
        Assert.Equal("ObjectTag", tag);
    }

    [Fact]
    public void AThinRoofOverThePlayersHeadIsNoGround()
    {
        Box("Terrain", new(0, -0.5f, 0), new(100, 1, 100));
        // The roof reaches from 2.05 to 2.15, just above a player whose feet are at 0.
        Box("Building", new(0, 2.1f, 0), new(4, 0.1f, 4));
        Assert.Equal(0.01f, Zk_Utils.ComputeUserPosHeight(Vector3.Zero, ref _ray, Zk_Utils.ComputeUserPosHeightMask, false, out _, out _, out _, 2), 3);
    }

    [Theory]
    [InlineData(3.74f, 10, 0.01f)] // Under the bridge only the ground counts.
    [InlineData(3.74f, 6.2f, 0.01f)]
    public void ServerHeightsTakeTheFloorThatThePlaceIsOn(float x, float bridge, float expected)
    {
        Box("Terrain", new(0, -0.5f, 0), new(100, 1, 100));
        Box("Building", new(0, bridge, 0), new(100, 0.5f, 100));
        Assert.Equal(expected, Zk_Utils.GetServerHeight(new(x, 0.5f, 2)), 2);
    }

    [Fact]
    public void ServerHeightsSlopeBetweenCornersButNotOverSteps()
    {
        Box("Terrain", new(0, -0.5f, 0), new(100, 1, 100));
        Box("Object", new(54, 0, 0), new(100, 2, 100));

        // The edge of the step lies at x = 4: the cell from 3.5 to 4 has both heights.
        Assert.Equal(0.01f, Zk_Utils.GetServerHeight(new(3.6f, 0.2f, 2)), 2);
        Assert.Equal(1.01f, Zk_Utils.GetServerHeight(new(3.6f, 0.9f, 2)), 2);
    }
}
