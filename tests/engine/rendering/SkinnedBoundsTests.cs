/*
 * Checks that a skinned mesh's world bounds follow its bones rather than only its model, both with
 * the hips among the bound bones and with the neck alone.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Tests;

public sealed class SkinnedBoundsTests
{
    [Theory]
    [InlineData("hips", "neck")]
    [InlineData("neck")]
    public void AHeadStaysInsideItsBoundsWhenTheBodyWalksAndBows(params string[] boundTo)
    {
        FrameLoop.Reset();
        var model = new SceneObject("model").Transform;
        var hips = new SceneObject("hips", model).Transform;
        var spine = new SceneObject("spine", hips).Transform;
        var neck = new SceneObject("neck", spine).Transform;
        (hips.LocalPosition, neck.LocalPosition) = (new Vector3(0, 0.95f, 0), new Vector3(0, 0.55f, 0));

        var head = new SceneObject("head", model).AddComponent<SkinnedRenderer>();
        // The bind poses undo each bone's position, which equals its place in the model only
        // because the model still stands at the origin; they must be made before it moves.
        head.Mesh = new Mesh
        {
            BoneNames = boundTo,
            BindPoses = [.. boundTo.Select(name => Matrix4x4.CreateTranslation(-model.FindDescendant(name)!.Position))]
        };
        head.Mesh.SetVertices([new(-0.1f, 1.5f, -0.1f), new(0.1f, 1.72f, 0.1f)]);
        head.Mesh.RecalculateBounds();
        head.BindBones(hips);
        Assert.Equal(1.61f, head.WorldBounds.Center.Y, 0.01f);

        model.Position = new Vector3(30, 2, 0);
        spine.EulerAngles = new Vector3(80, 0, 0);
        // The neck rests at 0.95 + 0.55 = 1.5, so 0.22 above it is the mesh's top at 1.72, carried
        // along by the bow.
        Assert.True(head.WorldBounds.Contains(neck.TransformPoint(new Vector3(0, 0.22f, 0))));
    }
}
