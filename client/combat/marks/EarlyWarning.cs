/*
 * Shows a ground warning by placing, sizing and playing one pooled effect. Create fetches the
 * effect and stores the state that the other methods read, then sizes, places and starts it.
 * UpdatePosition has to be called again for the mark to follow its anchor, and Destroy hands the
 * effect back to FxManager.
 */
using System.Globalization;
using System.Numerics;

namespace Client.Combat;

/// <summary>One mark on the ground, which follows the entity that it is anchored to. Owned by <see cref="EarlyWarningManager"/>.</summary>
public sealed class EarlyWarning
{
    private int m_SrcId;
    private int m_TargetId;
    private Vector3 m_TargetPosition;
    private WarningArea m_Area;
    private double m_EndTime;

    public FxInstance? m_Fx { get; private set; }

    public int GetSrcId() => m_SrcId;

    public double GetEndTime() => m_EndTime;

    /// <summary>The duration is milliseconds. Without an effect to show, the warning is over at once.</summary>
    public void Create(int srcId, int fxId, int targetId, int duration, Vector3 targetPosition, in WarningArea area)
    {
        if (Fight.Row<ConfAnimationFxSet>(fxId) is not { effect_list: [var effect, ..] }
            || FxManager.GetInstance().GetFxInstance(effect.fx_Name, EFxType.EFx_Static) is not { } fx)
            return;

        float seconds = duration * Fight.SecondsPerMillisecond;
        (m_Fx, m_SrcId, m_TargetId, m_TargetPosition, m_Area, m_EndTime) = (fx, srcId, targetId, targetPosition, area, Time.Now + seconds);
        fx.playOnceDuration = seconds;
        Size(fx, effect);
        UpdatePosition();
        fx.Play();
    }

    public void UpdatePosition()
    {
        if (!m_Fx.IsAlive())
            return;
        if (m_Area.Type == EWarningAreaType.CircleOnPoint)
            m_Fx.SetPostion(m_TargetPosition);
        // A fixed point has no anchor and is already placed. If an anchoring entity is gone, the
        // mark stays where it last was.
        if (Anchor() is not { } anchor)
            return;

        var direction = Vector3.Transform(anchor.forward, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(m_Area.Angle))).Normalized();
        // A rectangle is placed by its middle: with offset 2 and reach 10 it sits 7 ahead of the
        // anchor and looks at the point 12 ahead.
        m_Fx.SetPostion(anchor.position + direction * (m_Area.Offset + (m_Area.IsRectangle ? m_Area.Reach / 2 : 0)));
        if (m_Area.IsRectangle)
            m_Fx.LookAtTarget(anchor.position + direction * (m_Area.Offset + m_Area.Reach));
    }

    public void Destroy()
    {
        FxManager.GetInstance().AddCache(m_Fx);
        m_Fx = null;
    }

    /// <summary>
    /// The invariant culture keeps the decimal point the same whatever the player's locale.
    /// </summary>
    private static string Text(float number) => number.ToString(CultureInfo.InvariantCulture);

    private BaseEntity? Anchor() => m_Area.Type switch
    {
        EWarningAreaType.CircleOnTarget or EWarningAreaType.RectangleFromTarget => Fight.Entities.GetEntity(m_TargetId),
        EWarningAreaType.CircleOnCaster or EWarningAreaType.RectangleFromCaster => Fight.Entities.GetEntity(m_SrcId),
        _ => null,
    };

    private void Size(FxInstance fx, ConfEffect effect)
    {
        var setting = SettingMgr.GetInstance().fixed_setting;
        var (_, reach, breadth, _, _) = m_Area;
        if (m_Area.IsRectangle)
        {
            fx.SetDynamicShowInfo(FxInstance.ShowRectangle, [Text(reach), Text(breadth)], new Vector3(setting?.rect_fx_width ?? 1, 1,
                setting?.rect_fx_length ?? 1));
        }
        else if (m_Area.IsCircle)
        {
            // With three or more configured parameters the sizes are doubled and the third is
            // kept: reach 5 and breadth 3 give 6 and 10, otherwise 3 and 5.
            string[] sizes = effect.dynamicShowParam is [_, _, var third, ..] ? [Text(2 * breadth), Text(2 * reach), third] : [Text(breadth), Text(reach)];
            fx.SetDynamicShowInfo(FxInstance.ShowCircle, sizes, new Vector3(setting?.circle_fx_size ?? 1));
        }
    }
}
