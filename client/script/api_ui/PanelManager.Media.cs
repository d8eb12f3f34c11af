using Engine.Scripting;

namespace Client.Script;

/// <summary>Videos and web pages.</summary>
public partial class PanelManager
{
    /// <summary>Plays a video from a web address, or one of the game's own videos by name. The function is called once when it ends.</summary>
    public static void PlayWithUrl(WidgetAddress video, string? url, bool isAbsPath, ScriptFunction? call_backFun) =>
        video.Video?.PlayWithUrl(isAbsPath ? ScriptReach.WebOrFile(url) : url, isAbsPath, Calling(call_backFun));

    public static void PauseVideo(WidgetAddress video, bool pause) => video.Video?.Pause(pause);

    public static void SetVideoResolution(WidgetAddress video, int width, int height) => video.Video?.SetVideoResolution(width, height);

    public static void EnableDrag(WidgetAddress video, bool value) => video.Video?.EnableDrag(value);

    public static void SetAspectRatio(WidgetAddress video, int value) => video.Video?.SetAspectRatio(value);

    public static void SetLoop(WidgetAddress video, bool loop) => video.Video?.SetLoop(loop);

    /// <summary>The seconds that are counted down after the end of the video, before the function is called.</summary>
    public static void SetCountDownTime(WidgetAddress video, float value) => video.Video?.mEndCountDown = value;

    public static void Navigate(WidgetAddress page, string? url) => page.WebPage?.Navigate(ScriptReach.WebOrFile(url));

    /// <summary>Sets the global script function that receives the page's messages.</summary>
    public static void RegisterFunc(WidgetAddress page, string? jsFuncName, string? luaFuncName)
    {
        if (page.WebPage is { } found)
        {
            found.SetRegisterFunction(jsFuncName, luaFuncName);
            Log.Info($"RegisterFunc: {jsFuncName} => {luaFuncName}");
        }
        else if (page.Panel != null)
        {
            Log.Error($"RegisterFunc: not a UIBrowser, compid: {page.Id}");
        }
    }

    public static void EvalJS(WidgetAddress page, string? jsStr) => page.WebPage?.EvalJS(jsStr);

    /// <summary>Does nothing: popup windows always cover the page. Scripts still call it.</summary>
    public static void SetNewWindowMode(WidgetAddress page, int mode) { }
}
