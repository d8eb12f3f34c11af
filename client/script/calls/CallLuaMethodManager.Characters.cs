/*
 * Forwards questions and notices about characters to script functions, found by a name built from
 * Table and a string. Questions go through Util.Invoke, whose last type argument is the type of
 * the answer; notices go through Util.Call and bring nothing back. This part stores no values, so
 * a getter asks the scripts again on each call. The names are plain strings: the compiler can't
 * notice when one no longer matches its script function, so rename both sides together.
 */
namespace Client.Script;

/// <summary>Calls about a character: its health and energy, its head display and what happens to it.</summary>
public static partial class CallLuaMethodManager
{
    public static int GetUserRelationType(int entityId) => Util.Invoke<int, int>(Table + "GetUserRelationType", entityId);

    /// <summary>
    /// Read as long, while the other point getters here use int; the last type argument must stay
    /// in step with the return type, or large health values would not fit.
    /// </summary>
    public static long GetEntityMaxHp(int entityId) => Util.Invoke<int, long>(Table + "GetEntityMaxHp", entityId);

    public static int GetEntityCurAp(int entityId) => Util.Invoke<int, int>(Table + "GetEntityCurAp", entityId);

    public static int GetEntityMaxAp(int entityId) => Util.Invoke<int, int>(Table + "GetEntityMaxAp", entityId);

    public static int GetEntityCurKp(int entityId) => Util.Invoke<int, int>(Table + "GetEntityCurKp", entityId);

    public static int GetEntityMaxKp(int entityId) => Util.Invoke<int, int>(Table + "GetEntityMaxKp", entityId);

    public static int GetEntityCurMp(int entityId) => Util.Invoke<int, int>(Table + "GetEntityCurMp", entityId);

    public static int GetEntityMaxMp(int entityId) => Util.Invoke<int, int>(Table + "GetEntityMaxMp", entityId);

    public static void SetEntityCurHp(int entityId, long hp) => Util.Call(Table + "SetEntityCurHp", entityId, hp);

    public static void SetEntityMaxHp(int entityId, long hp) => Util.Call(Table + "SetEntityMaxHp", entityId, hp);

    /// <summary>
    /// Takes no entity id, unlike the health setters above, so the script side has to know whom the
    /// values belong to.
    /// </summary>
    public static void SetUserEP(long current, long max) => Util.Call(Table + "SetUserEP", current, max);

    public static void UpdateEntityState(int entityId, int state) => Util.Call(Table + "UpdateEntityState", entityId, state);

    public static void UpdateEntityTargetID(int entityId) => Util.Call(Table + "UpdateEntityTargetID", entityId);

    public static void UpdateEntityFriendTargetID(int entityId) => Util.Call(Table + "UpdateEntityFriendTargetID", entityId);

    public static void OnChangeClientShowState(int entityId, bool real) => Util.Call(Table + "OnChangeClientShowState", entityId, real);

    public static void InitEntityHeadInfo(int entityId) => Util.Call(Table + "InitEntityHeadInfo", entityId);

    public static void AddEntityHeadInfo(int entityId) => Util.Call(Table + "AddEntityHeadInfo", entityId);

    public static void RemoveEntityHeadInfo(int entityId) => Util.Call(Table + "RemoveEntityHeadInfo", entityId);

    public static void CloseToUser(int entityId, int sheetId) => Util.Call(Table + "CloseToUser", entityId, sheetId);

    public static void AwayFromUser(int entityId, int sheetId) => Util.Call(Table + "AwayFromUser", entityId, sheetId);

    public static void OnUserRideMount() => Util.Call(Table + "OnUserRideMount");

    public static void OnUserRestMount() => Util.Call(Table + "OnUserRestMount");

    /// <summary>
    /// The name is written out in full, without Table, because this function is looked up under
    /// Game; adding the prefix would change which function is called.
    /// </summary>
    public static void OnChangeScene() => Util.Call("Game.OnChangeScene");
}
