using System.Numerics;

namespace Client.Script;

/// <summary>A position and direction of the main camera. Scripts let the camera glide from one to another. Angles are in degrees.</summary>
internal readonly record struct CameraView(Vector3 Pivot, float Pitch, float Yaw, float Distance)
{
    private bool IsSomewhere => float.IsFinite(Pivot.Length() + Pitch + Yaw + Distance);

    /// <summary>Null when there is no camera or no pivot.</summary>
    public static CameraView? Of(CameraControl? rig)
        => rig?.targetTrans.OrNull() is { } pivot ? new CameraView(pivot.Position, rig.currentAngleX, rig.currentAngleY, rig.viewDis) : null;

    /// <summary>The target angle, changed by a full turn if it is more than half a turn away.</summary>
    public static float ShortWay(float from, float goal)
        => Math.Abs(goal - from) <= 180 ? goal : goal > from ? goal - 360 : goal + 360;

    public static Tween Glide(CameraControl rig, float seconds, int ease, Action<float> step)
        => Tweens.Float(0, 1, seconds, part => step(Math.Clamp(part, 0, 1))).Ease(ease).For(rig);

    /// <param name="goal">With a negative distance the camera keeps its current one. If any number is not finite, the camera stays where it is.</param>
    /// <param name="isLocal">True when both positions are in the space of the pivot's parent.</param>
    public Tween GlideTo(CameraView goal, CameraControl rig, float seconds, int ease, bool isLocal = false)
    {
        var start = this;
        if (!goal.IsSomewhere)
            goal = start;
        return Glide(rig, seconds, ease, part =>
        {
            if (rig.targetTrans.OrNull() is not { } pivot)
                return;
            var place = Vector3.Lerp(start.Pivot, goal.Pivot, part);
            if (isLocal)
                pivot.LocalPosition = place;
            else
                pivot.Position = place;
            rig.targetPosition = pivot.Position;
            rig.currentAngleX = float.Lerp(start.Pitch, goal.Pitch, part);
            rig.currentAngleY = float.Lerp(start.Yaw, goal.Yaw, part);
            if (goal.Distance >= 0)
                rig.viewDis = float.Lerp(start.Distance, goal.Distance, part);
        });
    }
}
