using System.Numerics;

namespace Client.Presentation;

/// <summary>Shows one effect for <see cref="UIScreenFxPanel"/> and returns itself to the panel when the effect has ended.</summary>
public sealed class UIScreenFxInfo : Component
{
    /// <summary>The duration in seconds for an effect that has none.</summary>
    public const int C_DEF_DURATION = 3;

    private const float SecondsAfterEnd = 0.1f;

    public UIScreenFxPanel? m_UIScreenFxPanel;

    private double m_StartTime;
    private bool m_IsPermanent;
    private UIFxController? m_ParticleController;

    public Transform trans => Transform;

    /// <summary>True when the effect has ended. An effect that isn't shown at all counts as ended, so that the next one in the queue can start.</summary>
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

        // With a z of 0 in the world, the effect would be inside the camera and invisible.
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
