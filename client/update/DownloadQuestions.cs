using System.Collections;
using Engine.Device;
using static Client.Update.UpdateManager;

namespace Client.Update;

/// <summary>The questions that the player is asked before a large download.</summary>
internal static class DownloadQuestions
{
    /// <summary>Asks the player. The routine ends when the download can start. Otherwise the player quits the game.</summary>
    /// <param name="neededRoom">How many bytes must be free on the device.</param>
    public static IEnumerator Ask(long neededRoom, long downloadSize)
    {
        var server = UpdateManager.GetInstance();
        var goesOn = new UpdateAnswer<bool>();
        if (!IsLocalSpaceEnough(neededRoom))
        {
            StartupLogUtil.Log("无法更新资源_本地内存空间不足", report_back: true, report_third: true);
            server.ShowUIInfo(EUpdateType.EUpdate_SpaceNotEnough, goesOn.Button(true), (Action)QuitGame);
            yield return goesOn;
        }
        else if (Network.Kind == NetworkKind.Carrier && downloadSize > (long)server.moNetDownloadSizeWarn << 20)
        {
            StartupLogUtil.Log("无法更新资源_移动网络更新过大", report_back: true, report_third: true);
            server.ShowUIInfo(EUpdateType.EUpdate_ResSizeWarn, downloadSize, goesOn.Button(true), (Action)QuitGame);
            yield return goesOn;
        }
    }
}
