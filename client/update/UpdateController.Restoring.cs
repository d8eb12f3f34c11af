using System.Collections;
using static Client.Update.UpdateManager;

namespace Client.Update;

// Replaces bundles that turn out to be damaged while the game runs.
public sealed partial class UpdateController
{
    private const string Temporaries = "restored";

    private Routine? m_Restoring;

    /// <summary>True while a damaged bundle is downloaded again, or the player is asked about it. Meanwhile loading has no time limit.</summary>
    public static bool IsRestoring => s_Instance.OrNull()?.m_Restoring is { IsDone: false };

    /// <summary>Downloads a bundle again if its file differs from the list. The answer is whether that has succeeded.</summary>
    /// <param name="isNeeded">True when the game can't continue without the bundle. If its download fails, the player is asked whether to try again.</param>
    internal UpdateAnswer<bool> Restore(string bundle, string file, bool isNeeded)
    {
        // Bundles are restored one after the other, so that the player is only asked one question at a time.
        var restored = new UpdateAnswer<bool>();
        m_Restoring = CoroutineManager.Instance.StartRoutine(Restore(bundle, file, isNeeded, restored, m_Restoring));
        return restored;
    }

    private IEnumerator Restore(string bundle, string file, bool isNeeded, UpdateAnswer<bool> restored, Routine? before)
    {
        if (before is { IsDone: false })
            yield return before;

        // A micro client may have downloaded bundles that aren't in the saved list yet.
        if (MiniUpdateController.IsFetching)
            MiniUpdateController.instance.WriteFileListInfo();
        var search = Task.Run(() => InstalledFiles.FindDamaged(LoadLocalFileList(), bundle, file));
        yield return EndOf(search);
        if (search.Result is not { } info)
        {
            restored.Set(false);
            yield break;
        }

        Log.Warning($"{file} is damaged");

        // If the download fails, the next start checks the whole package and downloads what is damaged. A file in the client's own folder needs no
        // such note: the next load finds it damaged again.
        if (file.StartsWith($"{ResourcePath.streamingBundlePath}/", StringComparison.Ordinal))
            ClientVersion.DoubtsPackage = true;
        do
        {
            yield return FetchAnew(info, restored);
            if (isNeeded && !restored.IsDone)
                yield return AskToTryAgain(restored);
        }
        while (isNeeded && !restored.IsDone);
        restored.Set(false);
    }

    private IEnumerator FetchAnew(BundleInfo info, UpdateAnswer<bool> restored)
    {
        // If the player went on without the update information, there is no address yet, so it is requested here.
        yield return CheckResVersion();
        foreach (string root in new[] { Server.resUpdateUrl, Server.standbyResUpdateUrl })
        {
            if (restored.IsDone || root.Length == 0)
                continue;
            var download = new BundleDownloads($"{root}/{ResourceConst.PkgBundleFolder}", [info], ResourcePath.persistentBundlePath, Temporaries);
            while (!download.IsDone)
                yield return null;
            if (download.TryTake(out _, out bool succeeded) && succeeded)
                restored.Set(true);
        }
    }

    /// <summary>Asks the player whether to try again. Only a player who is already in the world can continue without the bundle.</summary>
    private static IEnumerator AskToTryAgain(UpdateAnswer<bool> restored)
    {
        bool isInWorld = ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Game;
        var answered = new UpdateAnswer<bool>();
        Action goOn = () =>
        {
            restored.Set(false);
            answered.Set(true);
        };
        Server.ShowUpdateResFailPanel(ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, answered.Button(true), isInWorld ? goOn : (Action)QuitGame,
            ESystemTextType.ESystemText_Retry, isInWorld ? ESystemTextType.ESystemText_Continue : ESystemTextType.ESystemText_Exit);
        yield return answered;
    }
}
