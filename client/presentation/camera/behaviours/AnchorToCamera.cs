/*
 * Polls the camera each frame and, when the zoom value of its current projection has changed,
 * rescales the object in proportion to that value's ratio to the standard one.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Scales an object with a camera's zoom, so that its size on the screen doesn't change.</summary>
public sealed class AnchorToCamera : Component
{
    private const float SmallestChange = 0.0001f, SmallestSize = 0.001f;

    [Authored] public Camera? mCamera;
    [Authored] public float mStandardFieldOfView = 40;
    [Authored] public float mStandardOrthographicSize = 5;
    [Authored] public Vector3 mStandardScale = Vector3.One;

    private float mCurFieldView = 40;
    private float mCurOrthographicSize = 5;

    protected override void OnStarted()
    {
        // Counting the standard zoom as already handled leaves the object's scale untouched until
        // the camera departs from it.
        if (mCamera.IsAlive())
            (mCurFieldView, mCurOrthographicSize) = (mStandardFieldOfView, mStandardOrthographicSize);
    }

    protected override void OnUpdate()
    {
        if (!mCamera.IsAlive())
            return;
        if (mCamera.Orthographic)
            Follow(mCamera.OrthographicSize, ref mCurOrthographicSize, mStandardOrthographicSize);
        else
            Follow(mCamera.FieldOfView, ref mCurFieldView, mStandardFieldOfView);
    }

    private void Follow(float size, ref float last, float standard)
    {
        if (MathF.Abs(size - last) < SmallestChange)
            return;
        last = size;
        // Multiplying the standard scale, not the current one, keeps changes from accumulating:
        // size 20 with standard 40 gives half of it. Tiny values leave the scale as it was and
        // avoid dividing by zero.
        if (size >= SmallestSize && standard >= SmallestSize)
            Transform.LocalScale = mStandardScale * (size / standard);
    }
}
