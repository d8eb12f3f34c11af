using System.Globalization;

namespace Client.Script;

/// <summary>
/// The calls from the client to the scripts, which contain the rules of the game. Each method calls the function of the same name in the script table
/// "CallMethodFromCS". When there are no scripts or no such function, or when the function fails, the result is zero, false or null.
/// </summary>
public static partial class CallLuaMethodManager
{
    private const string Table = "CallMethodFromCS.";

    /// <summary>Which frequent events the scripts want to receive. The index is an <see cref="ECallLuaMethodType"/>.</summary>
    public static readonly bool[] m_CurRegisterCallLuaMethod = new bool[(int)ECallLuaMethodType.ECLM_Count];

    public static void OnCallLuaMethod(ECallLuaMethodType type, params object[] args)
    {
        if ((uint)type >= (uint)ECallLuaMethodType.ECLM_Count || !m_CurRegisterCallLuaMethod[(int)type])
            return;

        switch (type)
        {
            case ECallLuaMethodType.ECLM_OnJoystickMoveSta: Util.Call(Table + "OnJoystickMoveSta"); break;
            case ECallLuaMethodType.ECLM_OnJoystickMoveEnd: Util.Call(Table + "OnJoystickMoveEnd"); break;
            case ECallLuaMethodType.ECLM_DoJoystickMoveEnd: Util.Call(Table + "DoJoystickMoveEnd"); break;
            case ECallLuaMethodType.ECLM_OnStopFindingPath: Util.Call(Table + "OnStopFindingPath"); break;
            case ECallLuaMethodType.ECLM_UseSkillBySlot: Util.Call(Table + "UseSkillBySlot"); break;
            case ECallLuaMethodType.ECLM_MoveCallBack: Util.Call(Table + "MoveCallBack", args); break;
            case ECallLuaMethodType.ECLM_CameraAngleChange: Util.Call(Table + "CameraAngleChange", args); break;
            case ECallLuaMethodType.ECLM_CameraTweenComplete: Util.Call(Table + "OnCameraTweenComplete"); break;
            case ECallLuaMethodType.ECLM_UseSkillByHand: Util.Call(Table + "UseSkillByHand"); break;
        }
    }

    /// <summary>Shows the player the message with this number.</summary>
    public static void ParseMsgCode(int msgId, params object[] args) => Util.Call(Table + "ParseMsgCode", msgId, args);

    /// <summary>Returns true when the code is 0, which means success. Otherwise the player sees the message for the code.</summary>
    public static bool ParseReturnCode(int msgId, params object[] args)
    {
        if (msgId == 0)
            return true;
        ParseMsgCode(msgId, args);
        return false;
    }

    /// <summary>
    /// Calls the table "CallMethodFromCS" itself, with the name of a function as its first argument. This only works if the scripts have made the
    /// table callable.
    /// </summary>
    public static void CallLuaMethodToLua(string func_name, params object[] args) => Util.Call("CallMethodFromCS", func_name, args);

    /// <summary>The background picture of the loading screen for a scene. Also sets whether tips are shown.</summary>
    public static string GetLoadingBgTexPath(int sceneID, ref bool isShowTips, string preBgTexPath)
    {
        if (!UILoadingPanel.s_EnableChangeBg)
            return "";
        var answer = Util.Invoke<int, string, object[]>(Table + "GetLoadingBgTexPath", sceneID, preBgTexPath);
        isShowTips = answer is not { Length: >= 2 } || Number(answer, 1) == 1;
        return answer is { Length: >= 2 } ? Text(answer, 0) : "";
    }

    public static string? GetPreLoadingBgTexPath() =>
        UILoadingPanel.s_EnableChangeBg ? Util.Invoke<string>(Table + "GetPreLoadingBgTexPath") : "";

    public static string? GetLoadingBgTexPathByLevel(int level) =>
        UILoadingPanel.s_EnableChangeBg ? Util.Invoke<int, string>(Table + "GetLoadingBgTexPathByLevel", level) : "";

    public static void SystemSettingInitGraphic(
        int color_grading, float resolution_scale, float resolution_level_login, bool enable_anti, bool outline_anti,
        int fx_level, bool enable_depth, bool enable_bloom, bool enable_motion, bool enable_outline)
    {
        Util.Call(Table + "SystemSettingInitGraphic2", resolution_level_login >= 1 ? resolution_level_login : resolution_scale);
        Util.Call(
            Table + "SystemSettingInitGraphic", color_grading, resolution_scale, enable_anti, outline_anti, fx_level,
            enable_depth, enable_bloom, enable_motion, enable_outline);
    }

    /// <summary>The objects within the radius that the player may gather.</summary>
    public static List<int> GetCanGatherList(float radius) => [.. Util.Invoke<float, int[]>(Table + "GetCanGatherList", radius) ?? []];

    /// <summary>The players whose appearance is used for the actors of a cutscene.</summary>
    public static List<int> GetCinemaReplayRoleIDList(string key, int count) =>
        [.. Util.Invoke<string, int, int[]>(Table + "GetCinemaReplayRoleIDList", key, count) ?? []];

    /// <summary>The appearance of the players who are used for the actors of a cutscene.</summary>
    public static List<CinemraReplaceInfo> GetCinemraReplaceInfo(string key)
    {
        var infos = new List<CinemraReplaceInfo>();
        var answer = Util.Invoke<string, object[]>(Table + "GetCinemraReplaceInfo", key) ?? [];
        int position = 1;
        // The first value is the number of records. It can be larger than the number that actually follows.
        for (int i = Number(answer, 0); i > 0 && position < answer.Length; i--)
        {
            var info = new CinemraReplaceInfo();
            info.LoadFromObjectArray(answer, ref position);
            infos.Add(info);
        }
        return infos;
    }

    public static bool IsFunctionNPC(int sheetID, out int funcId)
    {
        funcId = Util.Invoke<int, int>(Table + "IsFunctionNPC", sheetID);
        return funcId != 0;
    }

    /// <summary>The level of the local player. When the scripts return 0, it is taken from the player's entity.</summary>
    public static int GetUserLevel()
        => Util.Invoke<int>(Table + "GetUserLevel") is not 0 and var level ? level : EntityManager.GetInstance().userEntity?.roleLevel ?? 0;

    public static int GetUserVipLevel()
        => Util.Invoke<int>(Table + "GetUserVipLevel") is not 0 and var level ? level : EntityManager.GetInstance().userEntity?.roleVipLevel ?? 0;

    public static int GetVizovaSimpleAniFsm(int occu, int shenbing_id, int gender_id, int wing_id, string model_id, out int fashionID)
    {
        var answer = Util.Invoke<int, int, int, int, string, object[]>(
            Table + "GetVizovaSimpleAniFsm", occu, shenbing_id, gender_id, wing_id, model_id) ?? [];
        fashionID = Number(answer, 1);
        return Number(answer, 0);
    }

    private static string Text(object[] answer, int index) =>
        index < answer.Length ? Convert.ToString(answer[index], CultureInfo.InvariantCulture) ?? "" : "";

    private static int Number(object[] answer, int index) =>
        int.TryParse(Text(answer, index), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
