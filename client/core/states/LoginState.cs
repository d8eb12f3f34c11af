namespace Client.Core;

/// <summary>The login screen.</summary>
public sealed class LoginState() : GameState(EGameStateType.Login)
{
    public override void Enter(GameState? preState)
    {
        var panels = PanelCoreManager.GetInstance();
        panels.ShowUIPanel("LoginPanel", active: true);
        panels.ShowUIPanel("ScreenFxPanel", active: true);
        panels.ShowUIPanel("MsgCodePanel", active: true);
        UILoadingPanel.s_Instance?.Close(false);
        PreloadResManager.GetInstance().LoginPreloadRes();
        FxManager.s_FxLevel = SolenAdapterSetting.s_fx_special_level;
        SolenGame.AndroidCheckServiceRuning();
        CustomWindow.ClearClickTime();
        GameSceneManager.GetInstance().StopSceneBgMusic();
    }

    public override void OnUpdate(float deltaTime) => CustomWindow.UpdateShow(deltaTime);

    public override void Leave(GameState nextState)
    {
        PanelCoreManager.GetInstance().ShowUIPanel("LoginPanel", active: false);
        PanelCoreManager.GetInstance().ShowUIPanel("ScreenEffectPanel", active: true);
        CustomWindow.ClearClickTime();
    }
}
