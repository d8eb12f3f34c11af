using System.Numerics;
using Engine.Window;

namespace Client.Scene;

// The beginning of a scene change: leaves the old scene and decides how the new one is loaded.
public sealed partial class GameSceneManager
{
    /// <summary>True when the player's entity has just been created again, and the server hasn't sent its position yet.</summary>
    private bool m_ExpectsUserBack;

    /// <summary>
    /// Called when the server has moved the player to a scene. Returns false if the player is already there, or if there is no such scene in the tables.
    /// </summary>
    /// <param name="lastPos">The former position of the player. The server gets it back if the client can't change to the scene.</param>
    public bool LoadScene(int id, Vector3 lastPos)
    {
        bool isBack = m_ExpectsUserBack;
        m_ExpectsUserBack = false;
        StepOrder.Run(EMoment.Leave);
        if (SceneRow(id)?.client is not { } next || next.scene_res != SceneRow(scene_id)?.client?.scene_res)
            m_CurDynamicLight = null;

        if (m_CurSceneSheet?.id == id)
        {
            StepOrder.Run(isBack ? EMoment.Resumed : EMoment.SameScene);
            ArriveIfDue();
            return false;
        }

        StepOrder.Run(EMoment.LeaveScene);
        if (!ShowMiniDownloadUI(id, realChangeScene: true, raisePrority: true))
            return LoadSceneDirect(id);

        if (MiniClientManager.s_ForceDownloadSceneRes)
            HoldForDownload(id, lastPos);
        else
            GoBack(lastPos);
        return true;
    }

    /// <summary>Makes a scene the current one and loads it. Returns false if there is no such scene in the tables; then there is no current scene.</summary>
    public bool LoadSceneDirect(int id)
    {
        VarpZkUserShadow.Open(false);
        AnnounceStart(id);
        Gestures.IsOn = true;

        m_PreSceneSheet = m_CurSceneSheet;
        m_CurSceneSheet = SceneRow(id) is { client: not null } row ? row : null;
        m_CurSceneResSheet = null;
        LayOutBlocks();
        if (ClientBlock is not { } client)
        {
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.SCENE_CONFIG_NOT_EXIST, id);
            return false;
        }

        TakeOverRules(client);
        LoadSceneRes(client.scene_res);
        PreloadResManager.GetInstance().LoadSceneToPreloadRes();
        return true;
    }

    /// <summary>
    /// Called when another scene or line has been requested. A panel covers the screen until the server changes the scene or the connection is lost.
    /// Without a connection, the request wasn't sent.
    /// </summary>
    internal static void WaitForChange()
    {
        AIControllerManager.OnStartChangeScene();
        if (NetManager.GetInstance().IsConnected)
            PanelCoreManager.GetInstance().ShowUIPanel(PanelConst.WaitChangeScene, active: true);
    }

    internal static void EndWait() => PanelCoreManager.GetInstance().ShowUIPanel(PanelConst.WaitChangeScene, active: false);

    /// <summary>Updates <see cref="s_close_auto"/>.</summary>
    public void RefreshUserAutoFight() => s_close_auto = !CallLuaMethodManager.IsAutoFightTriggerOpen() || ClientBlock is { close_auto_fight: true };

    internal void ExpectUserBack() => m_ExpectsUserBack = true;

    /// <summary>Says nothing to a player who has only been moved to another server, and stands where it stood.</summary>
    internal void TellOfShortWay()
    {
        if (m_PreSceneSheet != null)
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.SAME_SCENE_LOADING);
    }

    internal void LayOutBlocks() => ChunkManager.instance.OnEnterScene(has_chunk);

    internal void AskForBlocksAgain()
    {
        if (has_chunk && ChunkManager.instance.has_chunk)
            ChunkManager.instance.AskAgain();
        else
            LayOutBlocks();
    }

    internal static void FreeUser()
    {
        var user = User;
        if (user != null)
        {
            user.LeaveScene();
            user.m_EnableManualOperation = true;
            user.m_DelayResetPos = false;
        }
        UserTargetMgr.GetInstance().SetFriendTarget(0);
        if (user is { m_SkillModule: { } skills })
        {
            user.mIsAutoAttack = false;
            user.m_UseSkillModule?.LeaveCastsBehind();
            skills.ForceStopSkillExpress();
        }
    }

    internal static void FreeCamera()
    {
        if (CameraControl.instance is not { } camera)
            return;
        camera.Enabled = true;
        camera.ClearModifyCameraPriority();

        // Scripts may have moved the camera's pivot to a position in this scene. It must return to the player.
        Tweens.KillAll(camera);
        DialogManager.GetInstance().EndMoves();
        User?.PutPivotOnModel();
    }

    /// <summary>Called when the tutorial for which the loading screen is still open won't start any more.</summary>
    internal void GiveUpTutorial()
    {
        if (s_CinemaPlaying)
            StartCinemaBegin();
    }

    private void TakeOverRules(CfgSceneClient client)
    {
        m_ForceShowFughtHud = 0;
        s_forbid_use_xp = false;
        s_forbid_use_wing_skill = false;
        RefreshUserAutoFight();
        SystemSettingManager.SetTmpDisablePlayerFacade(client.disable_facade);
        SystemSettingManager.SetTmpDisableUserFacade(client.disable_user_facade);
        User?.ClearClientArea();
    }

    internal static void AnnounceStart(int id)
    {
        Events.PushEvent(ClientEventID.CE_SceneLoadStart, isImmediately: true, timeLock: 0, id);
        Events.PushEventToLua(ClientEventID.CE_SceneLoadStart, isImmediately: true, timeLock: 0, id);
    }
}
