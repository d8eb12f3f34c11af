/*
 * Carries out the event clips and quick-time actions of a timeline through OnPlayEvent and
 * OnPlayAction, which are installed as static handlers. An event clip brings a type and two
 * strings whose layout depends on that type, so each case unpacks them itself. Fields remember
 * what clips have left behind: panels asked for, animators switched off, and the open quick-time
 * panel. A quick-time action stays current until it is deactivated by the timeline or by
 * OnCinemaQTEEnd, and both ways go through OnPlayAction.
 */
using System.Globalization;

namespace Client.Cinema;

// The event clips and quick-time actions of timelines, and what of them is undone at the end.
public sealed partial class CinemaManager
{
    private const string QuickTimePanel = "QTE1Panel";

    /// <summary>
    /// Names of the animators now switched off, each held once.
    /// </summary>
    private readonly List<string> m_ChangeSceneMultiSyncAnimList = [];
    private readonly List<string> m_EventOpenUINames = [];
    private string m_QTEOpenUIName = "";
    private ZkActionPlayable? m_CurActionPlayable;

    private void OnPlayEvent(EZkEventType event_type, string paramStr, string paramStr1)
    {
        // "3:1" gives "3" and "1", and further parts are ignored. Without a colon both stay empty.
        var (first, second) = paramStr.Split(':') is [var left, var right, ..] ? (left, right) : ("", "");
        switch (event_type)
        {
            case EZkEventType.OpenUI:
                // Noted even when paramStr1 is empty and nothing is shown here, because
                // GoOnWithout looks the name up.
                m_EventOpenUINames.Add(paramStr);
                if (paramStr1.Length > 0)
                    Panels.CallLuaShowUIPanel(paramStr, [.. paramStr1.Split(';')]);
                break;
            case EZkEventType.EnableSkip:
                TellScripts(ClientEventID.CE_CinemaSkip_Change, NumberIn(paramStr) ?? 0);
                break;
            case EZkEventType.PlaySceneObjAnim:
                PlaySceneObjAnim(paramStr, paramStr1.Split(':'));
                break;
            case EZkEventType.SceneSyncAnim when paramStr.Length > 0:
                SwitchSceneAnimator(paramStr, enabled: NumberIn(paramStr1) == 1);
                break;
            case EZkEventType.CustomUIEvent:
                CallLuaMethodManager.TriggerUICustomEvent(paramStr, paramStr1);
                break;
            case EZkEventType.SceneObjActive:
                // "12:1" shows object 12, while "12:0" or "12:x" disables it.
                SceneResManager.GetInstance().DisableObjs(NumberIn(first) ?? -1, "", disable: NumberIn(second) is null or 0);
                break;
            case EZkEventType.ChangeSceneLight when paramStr.Length > 0:
                Scenes.ChangeSceneLight(paramStr);
                break;
            case EZkEventType.EntityAFXByNickname:
                EntityManager.GetInstance().EntityPlayAfxByNickName(first, NumberIn(second) ?? 0);
                break;
        }
    }

    private static int? NumberIn(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : null;

    private static void PlaySceneObjAnim(string indexOrName, string[] stateAndFade)
    {
        // "run:0.5" plays state run with fade 0.5, and "run" alone fades in 0. Split gives at
        // least one element, so the state can be read by index.
        float fade = float.TryParse(stateAndFade.ElementAtOrDefault(1), CultureInfo.InvariantCulture, out float seconds) ? seconds : 0;
        int? index = NumberIn(indexOrName);
        SceneResManager.GetInstance().PlaySceneObjAnimator(index ?? 0, index == null ? indexOrName : "", stateAndFade[0], fade);
    }

    private void SwitchSceneAnimator(string name, bool enabled)
    {
        SceneMultiSyncAnimator.SetAnimatorEnabled(name, enabled);
        // Removing first keeps a name from being listed twice when it is switched off again.
        m_ChangeSceneMultiSyncAnimList.Remove(name);
        if (!enabled)
            m_ChangeSceneMultiSyncAnimList.Add(name);
    }

    private void OnPlayAction(ZkActionPlayable actionPlayable, string param, bool active)
    {
        // An action of another type becomes current too, but leaves the panel alone when it
        // starts.
        m_CurActionPlayable = active ? actionPlayable : null;
        if (active && actionPlayable.m_ActionType != EZkActionType.QTE1)
            return;
        ClosePanel(m_QTEOpenUIName);
        m_QTEOpenUIName = active ? QuickTimePanel : "";
        if (active)
            Panels.CallLuaShowUIPanel(QuickTimePanel, [param]);
    }

    private void OnCinemaQTEEnd(ClientEvent clientEvent)
    {
        if (m_CurActionPlayable is not { } action)
            return;
        action.OnPlayActionEnd(clientEvent.GetParameter<int>(1));
        // Clears the current action, so a second end event finds none and does nothing.
        OnPlayAction(action, "", active: false);
    }
}
