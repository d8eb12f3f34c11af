namespace Client.Resource;

/// <summary>Which content a micro client has.</summary>
[Pending("resource")]
public sealed partial class MiniClientResManager : BaseSingle<MiniClientResManager>
{
    public bool isCheckLocalSpace => false;

    public long needFreeSpaceSize => 0;

    public int reDownloadCnt => 0;

    public bool forceAllResReload => false;

    public override void OnInit() { }
}
