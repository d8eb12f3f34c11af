namespace Client.UI;

/// <summary>The window behind many clicks on the login screen.</summary>
[Pending("ui/framework")]
public static partial class CustomWindow
{
    public static void UpdateShow(float deltaTime) { }

    public static void ClearClickTime() { }
}
