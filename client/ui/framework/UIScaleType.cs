namespace Client.UI;

/// <summary>Which of the movements in the configuration a button makes when it is pressed.</summary>
public enum UIScaleType
{
    None = 0,
    type_1 = 1,
    type_2 = 2,
    type_3 = 3,
    type_4 = 4,
    type_5 = 5,
}
