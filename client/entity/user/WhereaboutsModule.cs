namespace Client.Entity;

/// <summary>Tells the scripts which area of the map the local player has come to, and the server on what kind of ground it walks.</summary>
public sealed class WhereaboutsModule(UserEntity owner)
{
    private const float FirstAreaTimer = 0.1f;

    private readonly UserEntity m_User = owner;
    private CfgClientMapAreaInfo? oldClientArea;
    private float mUpdateAreaTimer = FirstAreaTimer;

    /// <summary>The kind of ground that the server was last told of.</summary>
    private string mGroundZoneTag = "";

    public void ClearClientArea() => oldClientArea = null;

    /// <summary>Looks for the area anew, once in a while.</summary>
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

        var (left, entered) = (oldClientArea, SceneAreas.FindHighest(areas, m_User.m_Pos, anyShape: true));
        if (entered?.area_id == left?.area_id)
            return;
        oldClientArea = entered;
        CallLuaMethodManager.UserClientAreaChange(left?.area_id ?? 0, entered?.area_id ?? 0);
    }

    public void ReportGround(string zoneTag)
    {
        if (string.IsNullOrEmpty(zoneTag) || zoneTag == mGroundZoneTag)
            return;
        mGroundZoneTag = zoneTag;
        EntityMsgHandler.SendZoneTagReport(zoneTag);
    }

    public void Clear()
    {
        oldClientArea = null;
        mUpdateAreaTimer = FirstAreaTimer;
        mGroundZoneTag = "";
    }
}
