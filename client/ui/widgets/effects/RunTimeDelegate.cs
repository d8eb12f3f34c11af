namespace Client.UI;

/// <summary>The widgets' way to sounds, scripts and effects. Filled at start-up; a widget that finds a slot empty skips the call.</summary>
public static class RunTimeDelegate
{
    public static Action<int>? PlaySoundAction;
    public static Action<string>? CallLuaNoParamAction;
    public static Action<UIFxController?>? UIFxController_PlayAction;
    public static Action<UIFxController?>? UIFxController_StopAction;
}
