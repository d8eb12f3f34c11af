/*
 * Opens the panels that belong to the world on entry and switches on automatic reconnecting, and
 * on leaving stops the pings to the game server.
 */
using Engine.Device;

namespace Client.Core;

/// <summary>The player is in the world.</summary>
public sealed class MainGameState() : GameState(EGameStateType.Game)
{
    private const string FirstEntryKey = "r5_cg_";

    public override void Enter(GameState? preState)
    {
        var panels = PanelCoreManager.GetInstance();
        panels.ShowUIPanel("HeadNamePanel", active: true);
        panels.ShowUIPanel("ScreenFxPanel", active: true);
        panels.ShowUIPanel("MsgCodePanel", active: true);
        panels.ShowUIPanel("ScreenEffectPanel", active: true);
        NetManager.GetInstance().m_AutoReconnectFlag = true;
        // Just the presence of the key is tested here, not its value, so later entries skip both
        // the write and the save.
        if (!Preferences.Has(FirstEntryKey))
        {
            Preferences.Write(FirstEntryKey, 1);
            Preferences.Save();
        }
        FxManager.s_FxLevel = SolenAdapterSetting.s_fx_special_level;
    }

    public override void Leave(GameState nextState) => MsgHeartbeatManager.GetInstance().StopPingGameServer();
}
