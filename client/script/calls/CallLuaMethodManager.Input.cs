namespace Client.Script;

// Calls about the player's keys and taps.
public static partial class CallLuaMethodManager
{
    /// <param name="arrow">1 for up, 2 for down, 3 for left, 4 for right.</param>
    public static void OnClickArrowKey(int arrow) => Util.Call(Table + "OnClickArrowKey", arrow);

    public static void OnMountJoystickClick() => Util.Call(Table + "OnMountJoystickClick");

    public static void HitEntityNoSelect() => Util.Call(Table + "HitEntityNoSelect");

    public static void HandleTouchEntity(int entityID, bool isClientNpc) => Util.Call(Table + "HandleTouchEntity", entityID, isClientNpc);
}
