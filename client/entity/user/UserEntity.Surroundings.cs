namespace Client.Entity;

// The area and the ground that it walks on, and the homeland's marks that go before it.
public sealed partial class UserEntity
{
    /// <summary>How far above a place of unknown height the search for ground begins.</summary>
    private const float TeleportRayHeight = 2000;
    private const float FirstAreaTimer = 0.1f;

    /// <summary>The scene in which it has to find the ground by itself; 0 for none.</summary>
    public int m_WaitFixTeleportHeight;
    public CfgClientMapAreaInfo? oldClientArea;

    /// <summary>Shows where the carried block or object would be put.</summary>
    public PreviewObject? mPreviewObject;
    private WaterFx? mWaterFx;
    private float mUpdateAreaTimer = FirstAreaTimer;

    /// <summary>The kind of ground that the server was last told of.</summary>
    private string mGroundZoneTag = "";

    public void ClearClientArea() => oldClientArea = null;

    /// <summary>Tells the scripts when it enters or leaves an area of the map.</summary>
    public void UpdateAreaDiff(float deltaTime)
    {
        mUpdateAreaTimer += deltaTime;
        if (mUpdateAreaTimer < SettingMgr.GetInstance().updateAreaTime)
            return;
        mUpdateAreaTimer = 0;

        var scene = GameSceneManager.GetInstance();
        if (scene.isLoadingState)
            return;
        if (scene.clientMapAreaList is not { Count: > 0 } areas)
        {
            ClearClientArea();
            return;
        }

        var (left, entered) = (oldClientArea, SceneAreas.FindHighest(areas, m_Pos, anyShape: true));
        if (entered?.area_id == left?.area_id)
            return;
        oldClientArea = entered;
        CallLuaMethodManager.UserClientAreaChange(left?.area_id ?? 0, entered?.area_id ?? 0);
    }

    public override void ChangeMoveZone(string zoneTag)
    {
        base.ChangeMoveZone(zoneTag);
        if (string.IsNullOrEmpty(zoneTag) || zoneTag == mGroundZoneTag)
            return;
        mGroundZoneTag = zoneTag;
        EntityMsgHandler.SendZoneTagReport(zoneTag);
    }

    public void SetNeedFixTeleportHeight(int sceneID) => m_WaitFixTeleportHeight = sceneID;

    /// <summary>Puts it on the ground of a scene that has just loaded, where the server knew no height.</summary>
    public void FixTeleportHeight()
    {
        if (m_WaitFixTeleportHeight == 0 || m_WaitFixTeleportHeight != GameSceneManager.GetInstance().scene_id)
            return;
        m_WaitFixTeleportHeight = 0;

        float ground = Zk_Utils.ComputeUserPosHeight(m_Pos, ref s_Ray, Zk_Utils.ComputeUserPosHeightMask, getTag: false, out _, out _, out ground_normal,
            TeleportRayHeight);
        ForceResetPostion(m_Pos.WithY(ground), Zk_Utils.Vector3ToAngle(forward), m_MoveModule.curRealSpeed);
        mStateManager.SetState(EAniStateType.ZhanLi);
        SendMoveReport(force: true);
    }

    /// <summary>A flyer comes down to fight a target on the ground.</summary>
    public void CheckBattle2Ground()
    {
        if (EntityManager.GetInstance().GetEntity<CharacterEntity>(UserTargetMgr.GetInstance().mTargetId) is { isFlying: false })
            m_MoveModule.CheckBattle2Ground();
    }

    public override void PickupCube(int blockType)
    {
        base.PickupCube(blockType);
        ShowPreview(1, 1, 1, sheetId: 0, blockType);
    }

    public override void PickupObject(int sheetId)
    {
        base.PickupObject(sheetId);
        if (SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(sheetId)?.homeland is { } size)
            ShowPreview(size.length, size.width, size.height, sheetId, blockType: 0);
        else
            DestroyPreview();
    }

    public override void LayDown()
    {
        base.LayDown();
        DestroyPreview();
    }

    public PreviewObject? GetPreviewObject() => mPreviewObject;

    public void ShowWaterFx(int length, int width, int height, string rightFx, string wrongFx)
    {
        ClearWaterFx();
        mWaterFx = new WaterFx();
        mWaterFx.Create(length, width, height, rightFx, wrongFx);
    }

    public void ClearWaterFx()
    {
        mWaterFx?.Destroy();
        mWaterFx = null;
    }

    private void ShowPreview(int length, int width, int height, int sheetId, int blockType)
    {
        DestroyPreview();
        mPreviewObject = new PreviewObject();
        mPreviewObject.Create(length, width, height, sheetId, blockType);
    }

    private void DestroyPreview()
    {
        mPreviewObject?.Destory();
        mPreviewObject = null;
    }

    private void OnChangeScene(ClientEvent clientEvent)
    {
        m_ZoneEffectModule?.ResetZoneEffect();
        EntityVisibilityManager.OnChangeSceneInit();
    }

    private void ResetSurroundings()
    {
        m_WaitFixTeleportHeight = 0;
        oldClientArea = null;
        mUpdateAreaTimer = FirstAreaTimer;
        mGroundZoneTag = "";
    }
}
