using System.Numerics;

namespace Client.Presentation;

/// <summary>Holds one effect of <see cref="UIScreenFxPanel"/> and goes back to the panel when it is over.</summary>
public sealed class UIScreenFxInfo : Component
{
    /// <summary>Seconds that an effect without a duration of its own lasts.</summary>
    public const int C_DEF_DURATION = 3;

    private const float SecondsAfterEnd = 0.1f;

    public UIScreenFxPanel? m_UIScreenFxPanel;

    private double m_StartTime;
    private bool m_IsPermanent;
    private UIFxController? m_ParticleController;

    public Transform trans => Transform;

    /// <summary>An effect that isn't shown at all counts as over, so that the queue behind it goes on.</summary>
    private bool IsOver => m_ParticleController.OrNull() is not { IsEmpty: false, duration: var own }
        || Time.Now >= m_StartTime + (own > 0 ? own : C_DEF_DURATION) + SecondsAfterEnd;

    public void Play(string? fxName, int depth, bool is_permanent)
    {
        if (m_ParticleController.OrNull()?.m_FxName != fxName)
            Clear();
        if (string.IsNullOrEmpty(fxName))
            return;
        m_ParticleController = Owner.GetOrAddComponent<UIFxController>();
        m_ParticleController.SetDepth(depth);
        m_ParticleController.Play(fxName, restart: true, lasts: is_permanent);
        m_StartTime = Time.Now;
        m_IsPermanent = is_permanent;
    }

    /// <param name="use_abs_pos">Whether the offset is a position in the world.</param>
    public void SetParent(Transform? parentTran, float offset_x, float offset_y, float angle, bool use_abs_pos)
    {
        if (!parentTran.IsAlive())
            return;
        Owner.Layer = parentTran.Owner.Layer;
        trans.SetParent(parentTran, keepWorldPlace: false);
        trans.LocalScale = Vector3.One;
        trans.LocalEulerAngles = new Vector3(0, 0, angle);

        // At z = 0 of the world the effect would be inside the camera and not be seen.
        if (use_abs_pos)
            trans.Position = new Vector3(offset_x, offset_y, parentTran.Position.Z);
        else
            trans.LocalPosition = new Vector3(offset_x, offset_y, 0);
    }

    public void Clear()
    {
        m_ParticleController.OrNull()?.Stop();
        m_IsPermanent = false;
    }

    protected override void OnUpdate()
    {
        if (m_IsPermanent || !IsOver)
            return;
        if (m_UIScreenFxPanel.IsAlive())
        {
            m_UIScreenFxPanel.AddToCache(this);
            return;
        }
        Clear();
        Owner.Destroy();
    }
}
