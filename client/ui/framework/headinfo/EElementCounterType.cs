namespace Client.UI;

/// <summary>How the element of a hit stands to that of its target, as the rows of battle texts number it.</summary>
public enum EElementCounterType
{
    None = 1,
    Counter = 2,
    Countered = 3,
}
