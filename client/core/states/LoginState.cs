namespace Client.Core;

/// <summary>The login screen.</summary>
public sealed class LoginState() : GameState(EGameStateType.Login)
{
    public override void Enter(GameState? preState)
    {
        var panels = PanelCoreManager.GetInstance();
        panels.ShowUIPanel("LoginPanel", true);
        panels.ShowUIPanel("ScreenFxPanel", true);
        panels.ShowUIPanel("MsgCodePanel", true);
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
        PanelCoreManager.GetInstance().ShowUIPanel("LoginPanel", false);
        PanelCoreManager.GetInstance().ShowUIPanel("ScreenEffectPanel", true);
        CustomWindow.ClearClickTime();
    }
}
