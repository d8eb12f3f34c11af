namespace Client.Combat;

/// <summary>The paths of missiles.</summary>
public enum EFlyCurveType
{
    Line = 0,
    Parabola = 1,
    SecondLine = 2,
    Wave = 3,
    Falling = 4,
    Authored = 5,
}
