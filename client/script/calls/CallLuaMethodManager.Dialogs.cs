namespace Client.Script;

// Calls about the close-ups in dialogs.
public static partial class CallLuaMethodManager
{
    /// <param name="index">The number of the nearest bone in the list that the scripts have set, or -1.</param>
    public static void TouchNpcInteractArea(int index, float x, float y) => Util.Call(Table + "TouchNpcInteractArea", index, x, y);
}
