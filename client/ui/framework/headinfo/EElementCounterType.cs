namespace Client.UI;

/// <summary>Whether the element of an attack is strong or weak against that of its target. The rows of battle texts use these numbers.</summary>
public enum EElementCounterType
{
    None = 1,
    Counter = 2,
    Countered = 3,
}
