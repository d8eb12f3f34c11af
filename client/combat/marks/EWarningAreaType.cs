namespace Client.Combat;

/// <summary>The shapes of ground warnings, and what each is anchored to.</summary>
public enum EWarningAreaType
{
    CircleOnTarget = 3,
    CircleOnCaster = 4,
    RectangleFromTarget = 7,
    RectangleFromCaster = 8,
    CircleOnPoint = 17,
}
