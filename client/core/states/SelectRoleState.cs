/*
 * Shows the characters to choose from on scene 999 and clears them away on leaving. Enter both
 * calls OnSceneLoaded itself and passes it to the load, so its steps have to bear being repeated
 * within one visit. Leave releases the hold on the world, hides the panel and clears what the two
 * role managers have built up.
 */
namespace Client.Core;

/// <summary>The player chooses a character, on the stage of the login scene.</summary>
public sealed class SelectRoleState() : GameState(EGameStateType.SelectRole)
{
    private const int LoginScene = 999;

    private IDisposable? m_WorldHold;

    public override void Enter(GameState? preState)
    {
        if (CameraControl.instance is { } camera)
            camera.targetTrans = null;

        // The scene may stand already: then the models show at once. Once it is loaded they are set up again.
        OnSceneLoaded();
        GameSceneManager.GetInstance().LoadLoginScene(LoginScene, OnSceneLoaded);
        FxManager.s_FxLevel = SolenAdapterSetting.s_fx_special_level;
        SelectRotateModel.EnableSelectRotate(true);
        SelectRoleManager.GetInstance().OnEnterState();
    }

    private void OnSceneLoaded()
    {
        // Drops a load that finishes after the state was left. The direct call from Enter passes,
        // because ClientStateMgr makes a state current before it calls Enter.
        if (ClientStateMgr.GetInstance().cur_stateType != gameStateType)
            return;
        if (CameraControl.instance is { } camera)
        {
            // In a second run ??= keeps the hold of the first and does not call HideWorld again,
            // so the one Dispose in Leave is enough.
            if (camera.SetDunmmyCameraActive(true))
                m_WorldHold ??= camera.HideWorld(EWorldRest.Camera, set_mainlight: false);
            camera.SetCreateRoleCameraActive(false);
        }
        CreateRoleManager.GetInstance().SetCreateFaceSceneNodeActive(false);
        GameSceneManager.GetInstance().PlayCurSceneBgMusic();
        CreateRoleManager.GetInstance().OnEnterSelectRole();
        // Without scene information there are no models and no panel yet; the callback of the load
        // tries again.
        if (!SelectRoleManager.GetInstance().InitSceneInfo())
            return;
        SelectRoleManager.GetInstance().CreateSelectRole();
        PanelCoreManager.GetInstance().ShowUIPanel("SelectPlayerPanel", active: true);
    }

    public override void Leave(GameState nextState)
    {
        m_WorldHold?.Dispose();
        m_WorldHold = null;
        CameraControl.instance?.SetDunmmyCameraActive(false);
        PanelCoreManager.GetInstance().ShowUIPanel("SelectPlayerPanel", active: false);
        CreateRoleManager.GetInstance().Clear();
        CreateRoleManager.GetInstance().ClearOldInstance();
        SelectRoleManager.GetInstance().OnExitState();
    }
}
