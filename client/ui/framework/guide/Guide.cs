using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>The ring that shrinks from the edges of the screen to the guide's element, and then switches itself off.</summary>
public sealed class Guide : Component
{
    private const float SmoothSeconds = 0.2f;

    /// <summary>At this distance from its final size, in units of the canvas, the ring counts as finished.</summary>
    private const float ArrivalDistance = 10;

    public RectTransform? target;

    private Material? material;

    /// <summary>The two radii now and at the end, in units of the canvas.</summary>
    private Vector2 m_Radii, m_GoalRadii;
    private Vector2 m_Velocity;

    /// <summary>True when the scripts have been told that the ring has reached the element.</summary>
    private bool is_play;

    public static Vector2 WorldToCanvasPos(Canvas canvas, Vector3 world)
    {
        var camera = canvas.Root.EventCamera;
        ((RectTransform)canvas.Transform).TryGetLocalPoint(RectTransform.ToScreenPoint(camera, world), camera, out var point);
        return point;
    }

    public void PlayCyc()
    {
        if (!target.IsAlive() || SceneObject.Find("Canvas10")?.GetComponent<Canvas>() is not { } canvas)
            return;
        Span<Vector2> corners = stackalloc Vector2[4];
        FindCorners(canvas, target, corners);
        m_GoalRadii = new Vector2(Vector2.Distance(corners[0], corners[3]), Vector2.Distance(corners[0], corners[1])) / 2;
        var center = (corners[0] + corners[2]) / 2;

        FindCorners(canvas, (RectTransform)canvas.Transform, corners);
        for (int i = 0; i < corners.Length; i++)
            m_Radii[i % 2] = MathF.Max(m_Radii[i % 2], Vector2.Distance(corners[i], center));

        material = GetComponent<Image>()?.Material;
        material?.SetVector("_Center", new Vector4(center, 0, 0));
        ShowRadii();
    }

    protected override void OnEnabled()
    {
        is_play = false;
        PlayCyc();
    }

    protected override void OnUpdate()
    {
        if (!GuideManager.GetInstance().isStartPlay || Time.Delta == 0)
            return;
        float before = m_Radii.X;
        m_Radii.X = Smoothing.Damp(m_Radii.X, m_GoalRadii.X, ref m_Velocity.X, SmoothSeconds, Time.Delta);
        m_Radii.Y = Smoothing.Damp(m_Radii.Y, m_GoalRadii.Y, ref m_Velocity.Y, SmoothSeconds, Time.Delta);
        ShowRadii();

        if (!is_play && MathF.Abs(m_GoalRadii.X - m_Radii.X) < ArrivalDistance)
        {
            is_play = true;
            ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_Guide_Anim_End, isImmediately: true);
        }
        if (Angles.AreClose(before, m_Radii.X))
            Owner.SetActive(false);
    }

    private static void FindCorners(Canvas canvas, RectTransform rect, Span<Vector2> corners)
    {
        Span<Vector3> inWorld = stackalloc Vector3[4];
        rect.GetWorldCorners(inWorld);
        for (int i = 0; i < inWorld.Length; i++)
            corners[i] = WorldToCanvasPos(canvas, inWorld[i]);
    }

    private void ShowRadii()
    {
        material?.SetFloat("_SilderX", m_Radii.X);
        material?.SetFloat("_SilderY", m_Radii.Y);
    }
}
