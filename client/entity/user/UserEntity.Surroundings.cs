namespace Client.Entity;

// Its coming to the ground of a scene, and what it carries about in the homeland.
public sealed partial class UserEntity
{
    /// <summary>How far above a place of unknown height the search for ground begins.</summary>
    private const float TeleportRayHeight = 2000;

    /// <summary>The scene in which it has to find the ground by itself; 0 for none.</summary>
    public int m_WaitFixTeleportHeight;

    public PreviewObject? mPreviewObject => m_PutPreviewModule.mPreviewObject;

    public void ClearClientArea() => m_WhereaboutsModule.ClearClientArea();

    public override void ChangeMoveZone(string zoneTag)
    {
        base.ChangeMoveZone(zoneTag);
        m_WhereaboutsModule.ReportGround(zoneTag);
    }

    public void SetNeedFixTeleportHeight(int sceneID) => m_WaitFixTeleportHeight = sceneID;

    /// <summary>Puts it on the ground of a scene that has just loaded, where the server knew no height.</summary>
    public void FixTeleportHeight()
    {
        if (m_WaitFixTeleportHeight == 0 || m_WaitFixTeleportHeight != GameSceneManager.GetInstance().scene_id)
            return;
        m_WaitFixTeleportHeight = 0;

        float ground = Zk_Utils.ComputeUserPosHeight(m_Pos, ref s_Ray, Zk_Utils.ComputeUserPosHeightMask, getTag: false, out _, out _,
            out m_GroundModule.ground_normal, TeleportRayHeight);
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
        m_PutPreviewModule.ShowPreview(1, 1, 1, sheetId: 0, blockType);
    }

    public override void PickupObject(int sheetId)
    {
        base.PickupObject(sheetId);
        if (SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(sheetId)?.homeland is { } size)
            m_PutPreviewModule.ShowPreview(size.length, size.width, size.height, sheetId, blockType: 0);
        else
            m_PutPreviewModule.DestroyPreview();
    }

    public override void LayDown()
    {
        base.LayDown();
        m_PutPreviewModule.DestroyPreview();
    }

    public PreviewObject? GetPreviewObject() => mPreviewObject;

    public void ShowWaterFx(int length, int width, int height, string rightFx, string wrongFx)
        => m_PutPreviewModule.ShowWaterFx(length, width, height, rightFx, wrongFx);

    public void ClearWaterFx() => m_PutPreviewModule.ClearWaterFx();

    private void OnChangeScene(ClientEvent clientEvent)
    {
        m_ZoneEffectModule?.ResetZoneEffect();
        EntityVisibilityManager.OnChangeSceneInit();
    }
}
