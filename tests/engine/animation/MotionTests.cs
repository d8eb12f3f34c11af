/*
 * Checks motion that is worked out from frame to frame: a SpringBone strand with a collider, a
 * LookAt that turns at a limited speed, and a clip that drives the blend shape of a mesh. Each
 * test builds its own objects, lets Run step the static FrameLoop, which the constructor has
 * reset, and compares the result within a tolerance.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Tests;

public class MotionTests
{
    public MotionTests() => FrameLoop.Reset();

    private static Transform MakeStrand(out SpringBone spring)
    {
        var head = new SceneObject("head").Transform;
        head.Position = new Vector3(0, 2, 0);
        var bone = head;
        for (int i = 0; i < 4; i++)
        {
            bone = new SceneObject("hair", bone).Transform;
            // The first bone sits in the head itself and three follow 0.2 apart, so the strand is
            // 0.6 long and ends at y = 1.4.
            bone.LocalPosition = new Vector3(0, i == 0 ? 0 : -0.2f, 0);
        }
        spring = head.GetChild(0).Owner.AddComponent<SpringBone>();
        return bone;
    }

    private static void Run(double seconds, double frame = 1 / 60.0)
    {
        // The small margin keeps summed rounding from adding a frame: 0.2 s at 1/60 is 12 frames.
        for (double t = 0; t < seconds - 1e-6; t += frame)
            FrameLoop.RunFrame(frame);
    }

    [Fact]
    public void HairSwingsAfterTheHeadAndKeepsItsLength()
    {
        var end = MakeStrand(out var spring);
        var head = end.Root;
        // Lets the strand come to rest first, so the lag below comes from the head alone.
        Run(0.2);
        for (int i = 0; i < 12; i++)
        {
            // 0.06 a frame is 3.6 units a second, fast enough to leave the hair behind.
            head.Position += new Vector3(0.06f, 0, 0);
            Run(1 / 60.0);
        }
        float behind = head.Position.X - end.Position.X;
        Assert.True(behind > 0.1f, $"{behind} behind");
        Assert.Equal(0.2f, Vector3.Distance(end.Position, end.Parent!.Position), 4);

        Run(3);
        Assert.True(Math.Abs(head.Position.X - end.Position.X) < 0.01f);

        // Switched off it hangs as it was made; a leap of the body takes it along.
        head.Position += new Vector3(50, 0, 0);
        Run(1 / 60.0);
        // The strand is 0.6 long, so 0.7 leaves no room for hair trailing after the leap.
        Assert.True(Vector3.Distance(end.Position, head.Position) < 0.7f);
        spring.Enabled = false;
        Assert.Equal(Quaternion.Identity, end.Parent.LocalRotation);
    }

    [Fact]
    public void HairStaysOutOfColliders()
    {
        var end = MakeStrand(out var spring);
        var ball = new SceneObject("shoulder").AddComponent<StrandCollider>();
        // The end of the strand hangs at (0, 1.4, 0), about 0.07 from this centre and so inside
        // the ball; it has to be pushed out.
        ball.Transform.Position = new Vector3(0.05f, 1.45f, 0);
        ball.Radius = 0.2f;
        spring.Colliders.Add(ball);
        Run(2);
        float distance = Vector3.Distance(end.Position, ball.Transform.Position);
        Assert.True(distance > 0.19f, $"{distance} from the middle");
    }

    [Fact]
    public void AHeadTurnsAsFarAsItMay()
    {
        var body = new SceneObject("body");
        var target = new SceneObject("target").Transform;
        // 45 degrees to the side, which is beyond the limit of 30.
        target.Position = new Vector3(5, 0, 5);
        var look = body.AddComponent<LookAt>();
        (look.Bone, look.Target, look.LimitSide, look.Speed) = (new SceneObject("head", body.Transform).Transform, target, 30, 100);

        // Two frames of 0.1 s at 100 degrees a second give 20; two more would give 40, but the
        // limit holds it at 30.
        Run(0.2, 0.1);
        Assert.Equal(20, look.Bone.EulerAngles.Y, 1);
        Run(0.2, 0.1);
        Assert.Equal(30, look.Bone.EulerAngles.Y, 1);
        Assert.True(look.IsAtLimit);
    }

    [Fact]
    public void AClipMovesTheShapesOfAMesh()
    {
        var mesh = new Mesh("face");
        mesh.BlendShapes.Add(new BlendShape("frown", []));
        // Second in the list, so the curve must find the shape by its name, not take the first
        // one.
        mesh.BlendShapes.Add(new BlendShape("smile", []));
        var face = new SceneObject("face");
        face.AddComponent<SkinnedRenderer>().Mesh = mesh;
        var clip = new AnimationClip("smile");
        clip.SetCurve("", nameof(SkinnedRenderer), "blendShape.smile", Curve.Linear(0, 0, 1, 100));
        var player = face.AddComponent<ClipPlayer>();
        player.DefaultClip = clip;
        player.Play();
        // The first of the six frames shows time 0, so the last stands at 0.5 s, half of 100.
        Run(0.6, 0.1);
        Assert.Equal(50, face.GetComponent<SkinnedRenderer>()!.GetShapeWeight(1), 2);
        face.DestroyNow();
    }
}
