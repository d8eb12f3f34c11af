/*
 * Shows the updater's progress on the loading screen. ShowUIInfo takes each step with its
 * arguments and either sets a line of text or forwards the arguments to the method that asks the
 * matching question. During downloads, the other methods set the bar and the secondary text from
 * counts and sizes in bytes. Nothing is remembered between calls, so each call must bring complete
 * figures.
 */
using static Client.Core.ESystemTextType;

namespace Client.Update;

// What the loading screen shows while the updater works.
public sealed partial class UpdateManager
{
    /// <summary>Shows a step of the update. Some steps are shown as a line of text, others as a question.</summary>
    public void ShowUIInfo(EUpdateType eUpdateType, params object?[] args)
    {
        // There is no default case: a value without a case shows nothing, and the actions in its
        // arguments are never run. A new member of EUpdateType therefore needs a case here. Steps
        // shown as a line of text ignore the arguments.
        switch (eUpdateType)
        {
            case EUpdateType.EUpdate_Install: ShowUpdateTip(ESystemText_Install); break;
            // The array is passed on as it is, not wrapped in a second one, so the positions stay
            // the same for the panel method.
            case EUpdateType.EUpdate_RecommendUpdate: ShowRecommendUpdatePanel(args); break;
            case EUpdateType.EUpdate_ForceUpdate: ShowForceUpdatePanel(args); break;
            case EUpdateType.EUpdate_App: ShowUpdateTip(ESystemText_UpdateApp); break;
            case EUpdateType.EUpdate_AppFailed: ShowUpdateAppFailedPanel(args); break;
            case EUpdateType.EUpdate_CheckResUpdate: ShowUpdateTip(ESystemText_CheckResUpdate); break;
            case EUpdateType.EUpdate_CheckResComplete: ShowUpdateTip(ESystemText_CheckResComplete); break;
            case EUpdateType.EUpdate_UpdateRes: ShowUpdateTip(ESystemText_UpdateRes); break;
            case EUpdateType.EUpdate_SpaceNotEnough: ShowSpaceNotEnoughPanel(args); break;
            case EUpdateType.EUpdate_ResSizeWarn: ShowResSizeWarnPanel(args); break;
            case EUpdateType.EUpdate_ResFailed: ShowUpdateResFailPanel(args); break;
            // The end of the update is announced with the text for local initialisation.
            case EUpdateType.EUpdate_End: ShowUpdateTip(ESystemText_LocalInit); break;
            case EUpdateType.EUpdate_MiniSel: ShowMiniClientSelPanel(args); break;
            case EUpdateType.EUpdate_MiniSpaceNotEnough: ShowMiniSpaceNotEnoughPanel(args); break;
            case EUpdateType.EUpdate_CommonSingle: ShowCommonSinglePanel(args); break;
            case EUpdateType.EUpdate_CommonMulti: ShowCommonMultiPanel(args); break;
            case EUpdateType.EUpdate_RecommendInstall: ShowRecommendInstallPanel(args); break;
            case EUpdateType.EUpdate_CheckConfResUpdate: ShowUpdateTip(ESystemText_CheckConfResUpdate); break;
            case EUpdateType.EUpdate_UpdateConfRes: ShowUpdateTip(ESystemText_UpdateConfRes); break;
            case EUpdateType.EUpdate_ConfResFailed: ShowUpdateConfResFailPanel(args); break;
            case EUpdateType.EUpdate_ConfEnd: ShowUpdateTip(ESystemText_UpdateConfEnd); break;
            case EUpdateType.EUpdate_PublishInfoFailed: ShowPublishInfoFailPanel(args); break;
            case EUpdateType.EUpdate_CopySpaceNotEnough: ShowCopyResSpaceNotEnoughPanel(args); break;
            case EUpdateType.EUpdate_CheckAppUpdate: ShowUpdateTip(ESystemText_CheckAppUpdate); break;
            case EUpdateType.EUpdate_MiniError: ShowMiniClientInitErrorPanel(args); break;
            case EUpdateType.EUpdate_ResUpdateInfoFailed: ShowResUpdateInfoFailedPanel(args); break;
            case EUpdateType.EUpdate_PublishUrlInfoFailed: ShowPublishUrlInfoFailPanel(args); break;
            case EUpdateType.EUpdate_PublishQianYi: ShowPublishQianYiPanel(args); break;
            case EUpdateType.EUpdate_CheckPublishInfo: ShowUpdateTip(ESystemText_CheckPublishInfo); break;
            case EUpdateType.EUpdate_UpdateDiffPack: ShowUpdateTip(ESystemText_UpdateDiffPack); break;
            case EUpdateType.EUpdate_DiffPackFailed: ShowUpdateDiffPackFailPanel(args); break;
            case EUpdateType.EUpdate_DiffPackEnd: ShowUpdateTip(ESystemText_UpdateDiffPackEnd); break;
            case EUpdateType.EUpdate_MultiProcessWarn: ShowMultiProcessWarnPanel(args); break;
            case EUpdateType.EUpdate_MultiProcessWarn1: ShowMultiProcessWarn1Panel(args); break;
        }
    }

    public static void ShowUpdateTip(ESystemTextType eSystemTextType) => UILoadingPanel.SetLoadingText(ApplicationFixedText.GetStaticString(eSystemTextType));

    /// <param name="initProgress">Where the bar stood when the download began.</param>
    /// <param name="maxProgressVal">The part of the bar that the download fills.</param>
    public static void ShowDownloadInfo(int downloadedCnt, int totalCnt, long downloadedSize, long totalSize, float initProgress, float maxProgressVal)
    {
        // Capped so that the bar can't pass initProgress + maxProgressVal and the text can't show
        // more than the total.
        downloadedSize = Math.Min(downloadedSize, totalSize);
        // With 30 of 120 bytes, initProgress 0.2 and maxProgressVal 0.5, the bar stands at 0.25 *
        // 0.5 + 0.2 = 0.325.
        UILoadingPanel.SetProgress(Share(downloadedSize, totalSize) * maxProgressVal + initProgress);
        UILoadingPanel.SetViceLoadingText($"({Math.Min(downloadedCnt, totalCnt)}/{totalCnt})({Size(downloadedSize)}/{Size(totalSize)})");
    }

    /// <summary>
    /// The cap is applied only here. ShowDownloadDiffPackInfo shows its figures unchanged, so its
    /// direct callers must keep the downloaded size within the total.
    /// </summary>
    public static void ShowDownloadAppInfo(long downloadedSize, long totalSize) => ShowDownloadDiffPackInfo(Math.Min(downloadedSize, totalSize), totalSize);

    public static void ShowDownloadDiffPackInfo(long downloadedSize, long totalSize)
    {
        UILoadingPanel.SetProgress(Share(downloadedSize, totalSize));
        UILoadingPanel.SetViceLoadingText($"{Size(downloadedSize)}/{Size(totalSize)}");
    }

    /// <summary>Returns a description of an application package, with its size if that is known.</summary>
    public static string GetUpdateAppDesc(int version, int size)
    {
        string text = Text(ESystemText_UpdateDesc, ClientVersion.AppVersionInt2String(version));
        // The size is in MiB, like updateAppSize, and goes into the text as a plain number.
        // Anything below 1 counts as unknown and adds no second line.
        return size < 1 ? text : $"{text}\n{Text(ESystemText_UpdateAppSize, size)}";
    }

    /// <summary>
    /// An empty download gives 0, because 0 / 0 would be NaN. The division is done in double, since
    /// dividing the long values would give 0 until the download is complete.
    /// </summary>
    private static float Share(long part, long whole) => whole == 0 ? 0 : (float)((double)part / whole);

    /// <summary>
    /// Expects a size that isn't negative, because the cast to ulong would turn it into a huge
    /// number. The overload that reads an argument list is a different method and returns a long.
    /// </summary>
    private static string Size(long bytes) => CommonUtilities.SizeConvert2Str((ulong)bytes);
}
