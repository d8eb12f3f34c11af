namespace Client.Combat;

/// <summary>The ground that a skill will strike.</summary>
/// <param name="Reach">A circle's outer radius, a rectangle's length.</param>
/// <param name="Breadth">A circle's inner radius, a rectangle's width.</param>
/// <param name="Angle">Degrees from the way that the anchor faces.</param>
/// <param name="Offset">How far from the anchor it lies, in that direction.</param>
public readonly record struct WarningArea(EWarningAreaType Type, float Reach, float Breadth, float Angle = 0, float Offset = 0)
{
    public bool IsCircle => Type is EWarningAreaType.CircleOnTarget or EWarningAreaType.CircleOnCaster or EWarningAreaType.CircleOnPoint;

    public bool IsRectangle => Type is EWarningAreaType.RectangleFromTarget or EWarningAreaType.RectangleFromCaster;
}
