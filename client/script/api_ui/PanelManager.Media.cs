using Engine.Scripting;

namespace Client.Script;

/// <summary>Videos and web pages.</summary>
public partial class PanelManager
{
    /// <summary>Plays an address, or a video of the package by its name. The function is called once, at its end.</summary>
    public static void PlayWithUrl(WidgetAddress video, string? url, bool isAbsPath, ScriptFunction? call_backFun) =>
        video.Video?.PlayWithUrl(isAbsPath ? ScriptReach.WebOrFile(url) : url, isAbsPath, Calling(call_backFun));

    public static void PauseVideo(WidgetAddress video, bool pause) => video.Video?.Pause(pause);

    public static void SetVideoResolution(WidgetAddress video, int width, int height) => video.Video?.SetVideoResolution(width, height);

    public static void EnableDrag(WidgetAddress video, bool value) => video.Video?.EnableDrag(value);

    public static void SetAspectRatio(WidgetAddress video, int value) => video.Video?.SetAspectRatio(value);

    public static void SetLoop(WidgetAddress video, bool loop) => video.Video?.SetLoop(loop);

    /// <summary>Seconds that are counted down between the video's end and its function.</summary>
    public static void SetCountDownTime(WidgetAddress video, float value) => video.Video?.mEndCountDown = value;

    public static void Navigate(WidgetAddress page, string? url) => page.WebPage?.Navigate(ScriptReach.WebOrFile(url));

    /// <summary>Names the global function that gets what the page posts.</summary>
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

    /// <summary>Scripts still name it; new windows always lie over the page.</summary>
    public static void SetNewWindowMode(WidgetAddress page, int mode) { }
}
