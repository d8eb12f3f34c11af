namespace Client.Script;

// The close-ups of talks.
public static partial class CallLuaMethodManager
{
    /// <param name="index">The place of the nearest bone in the list that the scripts gave, or −1.</param>
    public static void TouchNpcInteractArea(int index, float x, float y) => Util.Call(Table + "TouchNpcInteractArea", index, x, y);
}
