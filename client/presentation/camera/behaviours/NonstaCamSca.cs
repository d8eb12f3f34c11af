using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Widens a camera's view on screens that are squarer than the one the interface was drawn for.</summary>
public sealed class NonstaCamSca : Component
{
    [Authored] public Camera? mCamera;

    private float mSrcFieldOfView;
    private float mSrcOrthographicSize;

    public void RefreshSize()
    {
        if (!mCamera.IsAlive())
            return;
        if (mSrcFieldOfView > 0)
            mCamera.FieldOfView = mSrcFieldOfView * AutoUIScale.s_HeightScale;
        if (mSrcOrthographicSize > 0)
            mCamera.OrthographicSize = mSrcOrthographicSize * AutoUIScale.s_HeightScale;
    }

    protected override void OnStarted()
    {
        mCamera = mCamera.OrNull() ?? GetComponent<Camera>();
        if (mCamera != null)
            (mSrcFieldOfView, mSrcOrthographicSize) = (mCamera.FieldOfView, mCamera.OrthographicSize);
        RefreshSize();
    }
}
