using System.Numerics;

namespace Client.Script;

/// <summary>Calls about triggers, dropped items and client-only creatures.</summary>
public static partial class CallLuaMethodManager
{
    public static void OnEntityTriggerEnter(int entityId) => Util.Call(Table + "OnEntityTriggerEnter", entityId);

    public static void OnEntityTriggerExit(int entityId) => Util.Call(Table + "OnEntityTriggerExit", entityId);

    public static void RemoveEntity(int entityId) => Util.Call(Table + "RemoveEntity", entityId);

    public static void ItemFlyBag(int itemId, int entityId, Vector3 onScreen)
        => Util.Call(Table + "ItemFlyBag", itemId, entityId, onScreen.X, onScreen.Y, onScreen.Z);

    public static void InitClientHeadInfo(int sheetId, int entityId, bool valid) => Util.Call(Table + "InitClientHeadInfo", sheetId, entityId, valid);

    public static void AddClientHeadInfo(int sheetId, int entityId) => Util.Call(Table + "AddClientHeadInfo", sheetId, entityId);

    public static void DestoryClientHeadInfo(int entityId) => Util.Call(Table + "DestoryClientHeadInfo", entityId);

    /// <summary>Reports whether the head display of a client creature is visible, as 1 or 0.</summary>
    public static void ShieldClientEntityHeadInfo(int entityId, int sheetId, bool shown)
        => Util.Call(Table + "ShieldClientEntityHeadInfo", entityId, sheetId, shown ? 1 : 0);

    /// <summary>The same for a stall. The same script function is called, but with true or false instead of 1 or 0.</summary>
    public static void ShieldStallHeadInfo(int entityId, int sheetId, bool shown) => Util.Call(Table + "ShieldClientEntityHeadInfo", entityId, sheetId, shown);
}
