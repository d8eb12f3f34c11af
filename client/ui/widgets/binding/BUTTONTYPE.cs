namespace Client.UI;

/// <summary>The kinds of control whose event a template can connect to a method.</summary>
public enum BUTTONTYPE
{
    UIButton = 1,
    SceneObject = 2,
    UIPopList = 3,
    UIButtonByIndex = 4,
    PlayTween = 5,
    UIToggle = 6,
    UITab = 7,
    UITabGroup = 8,
}
