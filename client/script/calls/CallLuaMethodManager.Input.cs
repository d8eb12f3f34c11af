namespace Client.Script;

// What the player's keys and taps tell the scripts.
public static partial class CallLuaMethodManager
{
    /// <summary>1 is up, 2 down, 3 left and 4 right.</summary>
    public static void OnClickArrowKey(int arrow) => Util.Call(Table + "OnClickArrowKey", arrow);

    public static void OnMountJoystickClick() => Util.Call(Table + "OnMountJoystickClick");

    public static void HitEntityNoSelect() => Util.Call(Table + "HitEntityNoSelect");

    public static void HandleTouchEntity(int entityID, bool isClientNpc) => Util.Call(Table + "HandleTouchEntity", entityID, isClientNpc);
}
