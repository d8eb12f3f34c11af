/*
 * Checks how much of a mesh stays visible when it comes between the camera and the point that the
 * camera watches. The constructor builds a house of one wall collider and one roof renderer, with
 * the watched point eight units along Z. Each test then places things, lets frames pass and reads
 * Fade, where 1 is fully shown and 0 is gone. Trees, figures and stacked storeys get their own
 * objects beside the shared house.
 */
using System.Numerics;
using Engine;
using Engine.Physics;
using Engine.Rendering;

namespace Tests;

public sealed class SeeThroughTests : PhysicsFixture
{
    private readonly Camera _camera;
    private readonly SceneObject _house;
    private readonly MeshRenderer _roof;

    public SeeThroughTests()
    {
        _camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        _camera.Watched = new Vector3(0, 0, 8);
        _house = new SceneObject("House");
        _house.AddComponent<SeeThrough>();
        // The collider and the roof are separate children, so a roof that fades because of the
        // wall shows that the house is treated as a whole.
        new SceneObject("Wall", _house.Transform).AddComponent<BoxCollider>().Size = new Vector3(4, 4, 1);
        _roof = new SceneObject("Roof", _house.Transform).AddComponent<MeshRenderer>();
    }

    /// <summary>
    /// The wall is 4 wide and 1 thick. At x 3 it spans 1 to 5 and misses the line of sight at x 0;
    /// at z 8.8 its front is at 8.3, just behind the watched point at 8.
    /// </summary>
    [Theory]
    [InlineData(0, 4, true, "it hides them")]
    [InlineData(0, 8.8f, false, "they lean against its front")]
    [InlineData(0, 12, false, "it stands behind them")]
    [InlineData(3, 4, false, "it stands beside the view")]
    [InlineData(2.3f, 0, true, "the eye nearly touches it")]
    public void AHouseFadesAsAWholeWhereOneOfItsWallsIsInTheWay(float x, float z, bool fades, string why)
    {
        _house.Transform.Position = new Vector3(x, 0, z);
        RunFrames();
        Assert.True(_roof.Fade < 0.5f == fades, why);
    }

    [Theory]
    [InlineData(1.5f)]
    [InlineData(3)]
    [InlineData(4)]
    public void TheWallThatTheyStandAtStaysHoweverNearTheEyeComes(float distance)
    {
        _camera.Watched = new Vector3(0, 0, distance);
        _house.GetComponent<SeeThrough>()!.EyeRoom = 2.8f;
        _house.GetComponentsInChildren<BoxCollider>()[0].Size = new Vector3(20, 4, 1);

        // Seen aslant, a part of it is nearer to the eye than they are.
        Quaternion aslant = Rotations.FromEuler(0, 55, 0);
        // The wall's centre is 0.9 behind the watched point along its own normal, so its near face
        // is 0.4 away from them. At distance 4 the eye is about 4 * cos 55° + 0.4 = 2.7 from that
        // face, still within the EyeRoom of 2.8, yet the wall must stay.
        _house.Transform.SetWorldPlace(new Vector3(0, 0, distance) + Vector3.Transform(Vector3.UnitZ * 0.9f, aslant), aslant);
        RunFrames();
        Assert.Equal(1, _roof.Fade);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void ATreeFadesWhereItsCrownIsInTheWay(float x, bool fades)
    {
        var tree = new SceneObject("Tree").AddComponent<SeeThrough>();
        tree.Cover = new Vector4(0, 4, 0, 1);
        tree.Transform.LocalScale = new Vector3(2);
        // The scale of 2 lifts the cover's height of 4 to 8, which the position of -8 cancels, so
        // the crown is level with the view at (x, 0, 4).
        tree.Transform.Position = new Vector3(x, -8, 4);
        var leaves = tree.Owner.AddComponent<MeshRenderer>();
        RunFrames();
        Assert.Equal(fades, leaves.Fade < 0.5f);
    }

    /// <summary>
    /// The expected values fit the gap to the head divided by the room: a head of radius 1 at
    /// distance 2 leaves 1 of 2, thus 0.5. With the eye inside the head, 0.25 remains.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 1, "it is far enough")]
    [InlineData(0.9f, 0, 0.25f, "the eye is in the head")]
    [InlineData(2, 0, 0.5f, "the head is near")]
    public void AFigureFadesTheMoreTheNearerItsHeadIsToTheEye(float x, float z, float shown, string why)
    {
        var figure = new SceneObject("Ogre").AddComponent<NearFade>();
        (figure.Head, figure.Room) = (new Vector4(0, 3, 0, 1), 2);
        figure.Transform.Position = new Vector3(x, -3, z);
        var skin = figure.Owner.AddComponent<MeshRenderer>();
        RunFrames();
        Assert.True(MathF.Abs(skin.Fade - shown) < 0.01f, why);
    }

    [Fact]
    public void WhoStandsOnARoofStillSeesIt()
    {
        // With the house at (0, -4, 8) this collider's centre lands at (0, 0, 4), right in the
        // line of sight, while the wall lies below the watched point. The roof may therefore fade
        // only in part.
        new SceneObject("Floor above", _house.Transform).AddComponent<BoxCollider>().Centre = new Vector3(0, 4, -4);
        _house.Transform.Position = new Vector3(0, -4, 8);
        RunFrames();
        Assert.InRange(_roof.Fade, 0.2f, 0.8f);
    }

    [Fact]
    public void WhoRunsAgainstAWallTowardsTheEyeStillSeesIt()
    {
        // The wall now spans z 6.7 to 7.7: it is in the way, but only 0.3 from the watched point,
        // so it must not vanish wholly.
        _house.Transform.Position = new Vector3(0, 0, 7.2f);
        RunFrames();
        Assert.InRange(_roof.Fade, 0.2f, 0.5f);
    }

    [Theory]
    [InlineData(0, 0, 0, "it would hang in the air")]
    [InlineData(-4, 1, 0, "it alone hides them")]
    [InlineData(20, 1, 1, "neither hides them")]
    public void AStoreyDisappearsWithTheOneThatCarriesIt(float height, float lower, float upper, string why)
    {
        var storey = new SceneObject("Storey").AddComponent<SeeThrough>();
        storey.Carrier = _house.GetComponent<SeeThrough>();
        storey.Owner.AddComponent<BoxCollider>().Size = new Vector3(4, 4, 1);
        var walls = storey.Owner.AddComponent<MeshRenderer>();
        _house.Transform.Position = new Vector3(0, height, 4);
        // The storey is 4 above the house. At height 0 its wall spans y 2 to 6 and hides nothing,
        // so only its carrier can make it go; at height -4 it is itself in the way and the house
        // is not.
        storey.Transform.Position = new Vector3(0, height + 4, 4);
        RunFrames();
        Assert.True((_roof.Fade, walls.Fade) == (lower, upper), why);
    }

    [Fact]
    public void ItComesBackWhenNobodyIsWatched()
    {
        _house.Transform.Position = new Vector3(0, 0, 4);
        RunFrames();
        _camera.Watched = null;
        RunFrames();
        Assert.Equal(1, _roof.Fade);
    }

    [Fact]
    public void ItIsOutOfTheWayAtOnceWhenTheCameraIsBack()
    {
        _house.Transform.Position = new Vector3(0, 0, 4);
        _camera.Enabled = false;
        RunFrames();
        Assert.Equal(1, _roof.Fade);
        _camera.Enabled = true;
        // A single frame of 0.01 seconds must reach exactly 0, which a gradual fade from 1 would
        // not do.
        FrameLoop.RunFrame(0.01);
        Assert.Equal(0, _roof.Fade);
    }

    private static void RunFrames()
    {
        // Ten frames make one simulated second, time enough for a fade to settle before it is
        // read.
        for (int i = 0; i < 10; i++)
            FrameLoop.RunFrame(0.1);
    }
}
