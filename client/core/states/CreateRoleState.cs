/*
 * Runs the stage on which a new character is made, from entry to exit. Enter starts loading scene
 * 999 and hands over OnSceneLoaded, which prepares the stage, the camera and the panel once the
 * scene is there. Leave takes these down again and releases the hold on the world that
 * OnSceneLoaded may have taken.
 */
namespace Client.Core;

/// <summary>The player makes a new character, on the stage of the login scene.</summary>
public sealed class CreateRoleState() : GameState(EGameStateType.CreateRole)
{
    private const int LoginScene = 999;

    private IDisposable? m_WorldHold;

    public override void Enter(GameState? preState)
    {
        if (SettingMgr.GetInstance().use_server_random_name)
            RoleRandomNameManager.GetInstance().OnInit();
        GameSceneManager.GetInstance().LoadLoginScene(LoginScene, OnSceneLoaded);
        FxManager.s_FxLevel = SolenAdapterSetting.s_fx_special_level;
        SelectRotateModel.EnableSelectRotate(false);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (SettingMgr.GetInstance().use_server_random_name)
            RoleRandomNameManager.GetInstance().CheckTimeOut();
    }

    private void OnSceneLoaded()
    {
        // The load can finish after the player has moved on. Leave has run by then, so anything
        // set up now would stay behind in the next state.
        if (ClientStateMgr.GetInstance().cur_stateType != gameStateType)
            return;
        var stage = CreateRoleManager.GetInstance();
        stage.InitChuangjueSceneInfo();
        if (CameraControl.instance is { } camera)
        {
            if (camera.SetCreateRoleCameraActive(true))
                m_WorldHold ??= camera.HideWorld(EWorldRest.Camera, set_mainlight: false);
            camera.SetDunmmyCameraActive(false);
        }
        stage.SetCreateFaceSceneNodeActive(false);
        stage.OnEnterCreateRole();
        PanelCoreManager.GetInstance().ShowUIPanel("CreatePlayerPanel", active: true);
        GameSceneManager.GetInstance().PlayCurSceneBgMusic();
    }

    public override void Leave(GameState nextState)
    {
        PanelCoreManager.GetInstance().ShowUIPanel("CreatePlayerPanel", active: false);
        CreateRoleManager.GetInstance().SetCreateFaceSceneNodeActive(false);
        CreateRoleManager.GetInstance().Clear();
        CreateRoleManager.GetInstance().ClearOldInstance();
        if (SettingMgr.GetInstance().use_server_random_name)
            RoleRandomNameManager.GetInstance().Clear();
        // The state object serves later visits too. If the disposed hold stayed in the field, the
        // ??= in OnSceneLoaded would keep it and not hide the world again.
        m_WorldHold?.Dispose();
        m_WorldHold = null;
        CameraControl.instance?.SetCreateRoleCameraActive(false);
    }
}
