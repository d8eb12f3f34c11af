/*
 * Passes world, cutscene and download events on to the script table through Util, keeping no state
 * of its own.
 */
namespace Client.Script;

/// <summary>Calls about what happens in the world.</summary>
public static partial class CallLuaMethodManager
{
    public static void PreLoadCreatePlayerRes() => Util.Call(Table + "PreLoadCreatePlayerRes");

    public static int GetXinShouCinema() => Util.Invoke<int>(Table + "GetXinShouCinema");

    public static void OnMiniSceneResDownloadFail() => Util.Call(Table + "OnMiniSceneResDownloadFail");

    /// <summary>
    /// Both flags are already numbers and are passed on unchanged, in this order.
    /// </summary>
    public static void ShowMiniClientSceneResTips(int paused, int isWifi, double size)
        => Util.Call(Table + "ShowMiniClientSceneResTips", paused, isWifi, size);

    /// <summary>
    /// A null text doesn't stop the call, because Util checks only the function name.
    /// </summary>
    public static void AnimationEventToLua(string? text) => Util.Call(Table + "AnimationEventToLua", text);

    public static void ExecuteClientEvent(string? text) => Util.Call(Table + "ExecuteClientEvent", text);
}
