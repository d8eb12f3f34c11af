using Engine.Rendering;

namespace Client.Presentation;

/// <summary>
/// Widens a camera's view on screens that are less wide than the one for which the interface was designed. Also follows changes of the window's size.
/// </summary>
public sealed class NonstaCamSca : Component
{
    [Authored] public Camera? mCamera;

    /// <summary>The field of view and the orthographic size for a screen with the designed proportions.</summary>
    private float mSrcFieldOfView, mSrcOrthographicSize;

    /// <summary>The factor by which the view is widened now; 0 until the camera has been found.</summary>
    private float m_Scale;

    /// <summary>Sets the field of view or the orthographic size for a screen with the designed proportions. A value that isn't given doesn't change.</summary>
    public static void SetView(Camera camera, float? fieldOfView = null, float? orthographicSize = null)
    {
        var view = camera.Owner.GetOrAddComponent<NonstaCamSca>();
        if (view.m_Scale == 0)
            view.FindCamera();
        (view.mSrcFieldOfView, view.mSrcOrthographicSize) = (fieldOfView ?? view.mSrcFieldOfView, orthographicSize ?? view.mSrcOrthographicSize);
        view.RefreshSize();
    }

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
        if (m_Scale > 0)
            return;
        FindCamera();
        RefreshSize();
    }

    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate()
    {
        if (m_Scale > 0 && m_Scale != AutoUIScale.s_HeightScale)
            RefreshSize();
    }

    private void FindCamera()
    {
        mCamera = mCamera.OrNull() ?? GetComponent<Camera>();
        if (mCamera != null)
            (mSrcFieldOfView, mSrcOrthographicSize) = (mCamera.FieldOfView, mCamera.OrthographicSize);
    }
}
