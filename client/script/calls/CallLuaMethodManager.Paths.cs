/*
 * Passes automatic actions, path results and tracks to the scripts, and asks them whether flying
 * or riding is allowed. An action or track is set with one call and cleared with another; nothing
 * here clears it on its own.
 */
namespace Client.Script;

/// <summary>Calls about automatic actions and their paths.</summary>
public static partial class CallLuaMethodManager
{
    /// <summary>
    /// The bytes go over as one argument and are neither read nor checked here.
    /// </summary>
    public static void SetExecuteAction(byte[] action, int syncCode) => Util.Call(Table + "SetExecuteAction", action, syncCode);
    public static void ClearExecuteAction() => Util.Call(Table + "ClearExecuteAction");
    public static void FindingPathSuccess(int actionType) => Util.Call(Table + "FindingPathSuccess", actionType);
    public static void FindingPathError(int actionType, int entityId, int entityType)
        => Util.Call(Table + "FindingPathError", actionType, entityId, entityType);
    public static void SetPathTrack(byte[] track) => Util.Call(Table + "SetPathTrack", track);
    public static void ClearPathTrack(int stopCode) => Util.Call(Table + "ClearPathTrack", stopCode);
    /// <summary>
    /// The goal is a single array argument, so its length and the order of its coordinates must be
    /// what the script expects.
    /// </summary>
    public static bool CanAutoFly(float[] goal) => Util.Invoke<float[], bool>(Table + "CanAutoFly", goal);
    public static bool CheckCanFly() => Util.Invoke<bool>(Table + "CheckCanFly");
    public static bool CanAutoRide(float[] goal) => Util.Invoke<float[], bool>(Table + "CanAutoRide", goal);
    public static void SetAutoGatherStatus(int npcId) => Util.Call(Table + "SetAutoGatherStatus", npcId);
    public static void SetAutoGatherStatusByNickName(string nickName) => Util.Call(Table + "SetAutoGatherStatusByNickName", nickName);
}
