using Engine.Rendering;

namespace Client.UI;

/// <summary>Widens the view of a stage's camera on screens that are taller than the design, also when the window changes its shape.</summary>
public sealed class StageView : Component
{
    private float m_FieldOfView, m_OrthographicSize;

    /// <summary>By which the view is wider now; 0 before there is one.</summary>
    private float m_Scale;

    /// <summary>Takes the view that fits the design. The other kind of view keeps its size.</summary>
    public static void Set(Camera camera, float? fieldOfView = null, float? orthographicSize = null)
    {
        var view = camera.GetComponent<StageView>();
        if (view == null)
        {
            view = camera.Owner.AddComponent<StageView>();
            (view.m_FieldOfView, view.m_OrthographicSize) = (camera.FieldOfView, camera.OrthographicSize);
        }
        (view.m_FieldOfView, view.m_OrthographicSize) = (fieldOfView ?? view.m_FieldOfView, orthographicSize ?? view.m_OrthographicSize);
        view.Fit(camera);
    }

    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate()
    {
        if (m_Scale > 0 && m_Scale != AutoUIScale.s_HeightScale)
            Fit(GetComponent<Camera>()!);
    }

    private void Fit(Camera camera)
    {
        m_Scale = AutoUIScale.s_HeightScale;
        (camera.FieldOfView, camera.OrthographicSize) = (m_FieldOfView * m_Scale, m_OrthographicSize * m_Scale);
    }
}
