namespace Client.UI;

/// <summary>
/// Functions by which the widgets play sounds and effects and call scripts. They are set at start-up; a widget skips the call when one is not set.
/// </summary>
public static class RunTimeDelegate
{
    public static Action<int>? PlaySoundAction;
    public static Action<string>? CallLuaNoParamAction;
    public static Action<UIFxController?>? UIFxController_PlayAction;
    public static Action<UIFxController?>? UIFxController_StopAction;
}
