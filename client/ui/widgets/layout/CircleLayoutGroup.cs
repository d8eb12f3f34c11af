using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Arranges its children on a circle or an arc. Angles are in degrees, counterclockwise from the right.</summary>
public sealed class CircleLayoutGroup : LayoutGroup
{
    public enum LayoutMode { Hypodispersion, Sector }

    [Authored] public LayoutMode mode;
    [Authored] public float radius;
    [Authored] public float initAngle;

    /// <summary>When true, neighbours are always <see cref="keepRadLenVal"/> apart, measured along the arc.</summary>
    [Authored] public bool keepRadLen;
    [Authored] public float keepRadLenVal;
    [Authored] public float sectorAngle;
    [Authored] public bool sectorAlignCenter;

    /// <summary>Despite the name, true places the children counterclockwise: the angle grows from child to child.</summary>
    [Authored] public bool sectorClockwise = true;

    public override void CalculateInput(int axis)
    {
        base.CalculateInput(axis);
        if (LaidOutChildren.Count > 0)
            SetTotals(axis, radius, Arrange()[axis], flexible: 0);
    }

    public override void SetLayout(int axis) => Arrange();

    /// <returns>The size of the box around the children.</returns>
    private Vector2 Arrange()
    {
        var (start, step) = FindAngles(LaidOutChildren.Count);
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (int i = 0; i < LaidOutChildren.Count; i++)
        {
            var child = LaidOutChildren[i];
            var (sin, cos) = MathF.SinCos(Angles.ToRadians(start + i * step));
            var place = new Vector2(cos, sin) * radius;
            child.Place(new Vector2(0.5f), place - RectTransform.Rect.Center, child.Rect.Size);

            var half = child.Rect.Size * child.LocalScale.XY() / 2;
            (min, max) = (Vector2.Min(min, place - half), Vector2.Max(max, place + half));
        }
        return max - min;
    }

    private (float Start, float Step) FindAngles(int count)
    {
        if (mode == LayoutMode.Hypodispersion)
            return (initAngle, 360f / count);

        int sign = sectorClockwise ? 1 : -1;
        float arc = sign * sectorAngle;
        if (keepRadLen)
        {
            float step = radius == 0 ? 0 : sign * Angles.ToDegrees(keepRadLenVal / radius);
            return (sectorAlignCenter ? initAngle + (arc - (count - 1) * step) / 2 : initAngle, step);
        }
        if (sectorAlignCenter)
            return (initAngle + arc / (count + 1), arc / (count + 1));
        return (initAngle, count > 1 ? arc / (count - 1) : 0);
    }
}
