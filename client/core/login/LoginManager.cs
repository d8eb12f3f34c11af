using PBProto;

namespace Client.Core;

/// <summary>
/// Keeps the account's roles and leads the ways into the world and back to the login screen. The screens themselves are scripts.
/// </summary>
public sealed partial class LoginManager : SingletonBase<LoginManager>
{
    public const float DEF_TIMEOUT = 20;
    public const float DEF_CONNECT_TIMEOUT = 8;
    public const string m_LogoResName = "login.png";

    /// <summary>A package that holds this picture needs no effects for its login screen.</summary>
    public const string m_LogoBgResName = "loginbg.png";

    public PreLoginInfo m_LastLoginInfo = PreLoginInfo.emptyLoginInfo;

    /// <summary>Which way the skill bar was dragged to change the god weapon: 1 to the right, 2 down.</summary>
    public int m_RightFlag;

    public bool m_ShengbingQuickChange;

    /// <summary>The server's debugging switch for this player.</summary>
    public int isDebug;

    public string m_RoleName = "";
    public int m_RoleGender = 1;
    public int m_RoleOccupID;
    public int m_RoleStyle;
    public int m_RoleFaceID;
    public PBRoleFashionShow? m_PBRoleFashionShow;

    public int AccId { get; private set; }

    public PBAccRole4Login? currentRole { get; set; }

    public PBAccRoleList4Login? roleInfoList { get; private set; }

    public int roleCount => roleInfoList?.acc_role.Count ?? 0;

    /// <summary>−1 without such a role.</summary>
    public int GetRoleLoginLevelByIndex(int index) => RoleAt(index)?.role_lv ?? -1;

    /// <summary>Seconds until the role is deleted; 0 when it stays.</summary>
    public int OnSelectRoleNew(int index) => RoleAt(index)?.time_before_delete ?? 0;

    /// <summary>How wide a name shows: characters beyond the Latin ones take two places.</summary>
    public int GetRoleNameLength(string? roleName)
    {
        int length = 0;
        foreach (char character in roleName ?? "")
            length += character > 127 || character == '?' ? 2 : 1;
        return length;
    }

    public void OnCancelCreateRole()
        => ClientStateMgr.GetInstance().EnterState(roleCount > 0 ? EGameStateType.SelectRole : EGameStateType.Login);

    // Scripts and other callers still name these operations, but there is nothing left for them to do.
    public void OnCreateRole(string roleName, int occu, int style) { }

    public void PlaySelectRoleAni(int index, string aniName) { }

    public void ReportLoginException(string channel, bool isLoginIp, string message, string title) { }

    public static void SetQiutFlag(bool flag) { }

    public void Lua_SDKSwitchAccount() => SDKInterface.Instance.SwitchAccount();

    /// <summary>The download before the choice of a role has ended; a failed one does not keep the player from choosing.</summary>
    public void OnMiniResUpdateComplete()
    {
        MiniClientManager.GetInstance().ClearForceDownloadInfo();
        UILoadingPanel.s_Instance?.Close(false);
        ClientStateMgr.GetInstance().EnterState(EGameStateType.SelectRole);
    }

    public void OnLoginDataResponseNew(PBMsgLoginDataResponse? message)
    {
        if (message == null || !NetManager.HandleReturnCode(message.return_code))
            return;
        AccId = message.acc_id;
        if (message.acc_role_list == null)
            return;
        roleInfoList = message.acc_role_list;
        TellRolesChanged();
    }

    public void OnNewRoleResponseNew(PBMsgNewRoleResponse? message)
    {
        if (message is not { return_code: 0 })
            return;
        roleInfoList = message.acc_role_list;
        TellRolesChanged();
    }

    /// <summary>The role goes at once, or is marked to go after a while.</summary>
    public void OnRemoveRoleResponse(PBMsgRemoveRoleResponse message)
    {
        if (RoleOf(message.role_id) is not { } role)
            return;
        if (message.time_before_delete != 0)
        {
            role.time_before_delete = message.time_before_delete;
            return;
        }
        roleInfoList!.acc_role.Remove(role);
        TellRolesChanged();
    }

    public void OnRecoverRoleResponse(PBMsgRecoverRoleResponse? message)
    {
        if (message != null && RoleOf(message.role_id) is { } role)
            role.time_before_delete = 0;
    }

    public void OnSwitchServerNotify(PBMsgSwitchServerNotify? message)
    {
        if (message == null)
            return;
        StepOrder.Run(EMoment.SwitchServer);
        Util.Call("Game.OnSwitchServer", message.service_listen_ip, message.service_listen_port, message.session_id);
    }

    private PBAccRole4Login? RoleAt(int index) => (uint)index < (uint)roleCount ? roleInfoList!.acc_role[index] : null;

    private PBAccRole4Login? RoleOf(int role_id) => roleInfoList?.acc_role.Find(role => role.role_id == role_id);

    private static void TellRolesChanged() => ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_AccountRoleListChanged, isImmediately: false);
}
