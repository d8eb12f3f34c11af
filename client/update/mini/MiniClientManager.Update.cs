namespace Client.Update;

// What the updater asks of the background download.
public sealed partial class MiniClientManager
{
    /// <summary>Bytes that are still to be fetched.</summary>
    public long needDownloadSize => 0;

    public static void SetMiniClientInfo(bool enable_mini, bool close_mini) { }

    public void SetMiniClientState(bool isMiniClient) { }

    public void Init(string resUrl, string standbyResUrl, string folder, Action<EMiniUpdateType> onComplete) { }

    public void StartMiniUpdate() { }

    public void PauseUpdate(bool pause) { }
}
