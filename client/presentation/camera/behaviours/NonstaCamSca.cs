using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Widens a camera's view on screens that are squarer than the one the interface was drawn for.</summary>
public sealed class NonstaCamSca : Component
{
    [Authored] public Camera? mCamera;

    private float mSrcFieldOfView;
    private float mSrcOrthographicSize;

    /// <summary>By which the view is wider now.</summary>
    private float m_Scale;

    public void RefreshSize()
    {
        m_Scale = AutoUIScale.s_HeightScale;
        if (!mCamera.IsAlive())
            return;
        if (mSrcFieldOfView > 0)
            mCamera.FieldOfView = mSrcFieldOfView * m_Scale;
        if (mSrcOrthographicSize > 0)
            mCamera.OrthographicSize = mSrcOrthographicSize * m_Scale;
    }

    protected override void OnStarted()
    {
        mCamera = mCamera.OrNull() ?? GetComponent<Camera>();
        if (mCamera != null)
            (mSrcFieldOfView, mSrcOrthographicSize) = (mCamera.FieldOfView, mCamera.OrthographicSize);
        RefreshSize();
    }

    protected override void OnUpdate()
    {
        if (m_Scale != AutoUIScale.s_HeightScale)
            RefreshSize();
    }
}
