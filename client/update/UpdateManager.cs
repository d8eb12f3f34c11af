using Engine.Window;
using PBProto;

namespace Client.Update;

/// <summary>What the servers say about updates, and the updater's questions to the player.</summary>
[Pending("update")]
public sealed partial class UpdateManager : BaseSingle<UpdateManager>
{
    public string noticeUrl { get; set; } = "";

    public int updateResVersion { get; set; }

    public int updateConfResVersion { get; set; }

    public bool isShowExamineServer { get; set; }

    public override void OnInit() => isInited = true;

    public void RequestPublishInfo(string updateUrl, Action<Zk_Request_Result, string> callback) => callback(Zk_Request_Result.Failed_None, "");

    public void OnSetAppUpdateInfo(PBMsgPublishUpdateInfo2Response? response) { }

    public void OnSetResUpdateInfo(PBMsgPublishResUpdate2Response? response) { }

    public void ShowUIInfo(EUpdateType eUpdateType, params object?[] args) { }

    public static void QuitGame() => GameHost.Quit();
}
