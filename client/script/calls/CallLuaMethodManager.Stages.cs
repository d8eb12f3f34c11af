namespace Client.Script;

/// <summary>Calls about the stages behind panels.</summary>
public static partial class CallLuaMethodManager
{
    public static void OnUISceneTweenComplete() => Util.Call(Table + "OnUISceneTweenComplete");
}
