/*
 * Passes events from scripts into the client, reads and sets the client state, and chooses which
 * calls the client makes back into the scripts. PushEvent leaves the id and timing to the script,
 * while the calls with a fixed event id go through PushNow. Registering and unregistering share
 * SwitchCall, which writes the table in CallLuaMethodManager.
 */
using Engine.Window;
using static Client.Script.GameApi;

namespace Client.Script;

// Client events, the state of the client, and two text functions.
public sealed partial class CallHostFromLua
{
    private const int NoRole = -1;

    public static void PushEvent(int eventId, bool isImmediately, float timeLock, object[]? arms)
        => ClientEventManager.GetInstance().PushEvent(eventId, isImmediately, timeLock, arms);

    public static void OnMainWindowPanelHideEvent(string? showlist) => PushNow(ClientEventID.CE_HUDActiveChange, showlist ?? "");

    public static void OnMainWindowPanelToggleEvent(string? panle, bool toggle) => PushNow(ClientEventID.CE_HUDStateChange, panle, toggle);

    public static void SetHudFightPressState(int press)
    {
        // Stored before the event, so that handlers reading the flag see the new value.
        UISkillBarPanel.s_PressHudFightArea = press == 1;
        PushNow(ClientEventID.CE_HudFightPress_Change);
    }

    /// <summary>The index counts from 1.</summary>
    public static void SelectPlayerLoadTexture(int index)
    {
        // Script index 1 asks for slot 0. A level of -1 raises no event, whereas 0 is passed on as
        // a level.
        if (LoginManager.GetInstance().GetRoleLoginLevelByIndex(index - 1) is var level and not NoRole)
            PushNow(ClientEventID.CE_SelectPlayerLoadTexture, level);
    }

    public static void UpdateUserLevel(int level) => PushNow(ClientEventID.CE_UpdateUserLevel, level);

    public static void RegisterCallLuaMethod(int type) => SwitchCall(type, isWanted: true);

    public static void UnRegisterCallLuaMethod(int type) => SwitchCall(type, isWanted: false);

    public static int GetClientState() => (int)ClientStateMgr.GetInstance().cur_stateType;

    public static void SetGameActiveState(int stateID) => ClientStateMgr.GetInstance().EnterState((EGameStateType)stateID);

    public static void QuitGame() => GameHost.Quit();

    /// <summary>
    /// An empty pattern gives false, unlike string.Contains, which finds it in any text. Case
    /// matters.
    /// </summary>
    public static bool StringContains(string? s, string? pattern)
        => !string.IsNullOrEmpty(pattern) && s?.Contains(pattern, StringComparison.Ordinal) == true;

    /// <summary>
    /// A no-break space looks the same but gives no opportunity for a line break, so the words stay
    /// together.
    /// </summary>
    public static string? ReplaceSpaceToNoBreak(string? str) => str?.Replace(' ', '\u00A0');

    private static void SwitchCall(int type, bool isWanted)
    {
        // Numbers below 0 or from ECLM_Count upwards are dropped, so they never index the table.
        if (type is >= 0 and < (int)ECallLuaMethodType.ECLM_Count)
            CallLuaMethodManager.m_CurRegisterCallLuaMethod[type] = isWanted;
    }
}
