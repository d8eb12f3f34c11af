namespace Client.UI;

/// <summary>The kind of control to which a template binds a method.</summary>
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
