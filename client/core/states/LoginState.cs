namespace Client.Core;

/// <summary>The login screen.</summary>
public sealed class LoginState() : GameState(EGameStateType.Login)
{
    private const string Panel = PanelConst.Panel_Login;

    /// <summary>The loading screen stays until the panel is there, for there is nothing to see without it.</summary>
    private bool m_IsCovered;

    public override void Enter(GameState? preState)
    {
        // Before the panel is shown: one that has been open before shows at once, and may start music of its own.
        GameSceneManager.GetInstance().StopSceneBgMusic();
        var panels = PanelCoreManager.GetInstance();
        panels.ShowUIPanel(Panel, active: true);
        panels.ShowUIPanel("ScreenFxPanel", active: true);
        panels.ShowUIPanel("MsgCodePanel", active: true);
        m_IsCovered = true;
        PreloadResManager.GetInstance().LoginPreloadRes();
        FxManager.s_FxLevel = SolenAdapterSetting.s_fx_special_level;
        SolenGame.AndroidCheckServiceRuning();
        CustomWindow.ClearClickTime();
    }

    public override void OnUpdate(float deltaTime)
    {
        CustomWindow.UpdateShow();
        if (m_IsCovered && !PanelCoreManager.GetInstance().IsComing(Panel))
            Uncover();
    }

    public override void Leave(GameState nextState)
    {
        Uncover();
        PanelCoreManager.GetInstance().ShowUIPanel(Panel, active: false);
        PanelCoreManager.GetInstance().ShowUIPanel("ScreenEffectPanel", active: true);
        CustomWindow.ClearClickTime();
    }

    private void Uncover()
    {
        if (m_IsCovered)
            UILoadingPanel.s_Instance?.Close(preload: false);
        m_IsCovered = false;
    }
}
