/*
 * Asks the player for a decision in a dialog on the loading screen. ShowUIInfo forwards its
 * untyped arguments to the public Show methods, which read them by position with the small helpers
 * at the end, choose the texts and pass the button actions on, mostly through Ask for two buttons
 * or Tell for one. The dialog is looked up through Dialog for each question. The methods return
 * nothing, so the player's choice reaches the updater only through those actions. An argument that
 * is absent or of another type becomes null, zero, an empty text or a default label, not an
 * exception.
 */
using static Client.Core.ESystemTextType;

namespace Client.Update;

// The updater's questions. Their arguments are given by position: first texts and numbers, if any, then the actions of the buttons.
public sealed partial class UpdateManager
{
    /// <summary>This text is its own key in the built-in texts. It is shown as it is if they don't contain it.</summary>
    private const string DamagedPackage = "This copy of the game is damaged: it names no server. Please install it again.";

    /// <summary>
    /// Arguments: version, package size in MiB, then the two actions. Without a size, Number gives
    /// 0 and GetUpdateAppDesc leaves the size line out.
    /// </summary>
    public void ShowRecommendUpdatePanel(params object?[] args)
        => Ask(ESystemText_UpdateAppTitle, GetUpdateAppDesc(Number(args, 0), Number(args, 1)), ESystemText_Update, ESystemText_Continue, Action(args, 2), Action(args, 3));

    /// <summary>
    /// Takes the same arguments as the recommended update, but the dialog has one button text. Both
    /// actions are still handed over.
    /// </summary>
    public void ShowForceUpdatePanel(params object?[] args)
        => Tell(ESystemText_UpdateAppTitle, GetUpdateAppDesc(Number(args, 0), Number(args, 1)), ESystemText_Update, Action(args, 2), Action(args, 3));

    public void ShowUpdateAppFailedPanel(params object?[] args)
        => Ask(ESystemText_UpdateAppTitle, Text(ESystemText_UpdateAppFailed, Text(args, 0)), ESystemText_Retry, ESystemText_Exit, Action(args, 1), Action(args, 2));

    public void ShowSpaceNotEnoughPanel(params object?[] args)
        => Ask(ESystemText_UpdateTitle, Text(ESystemText_SpaceNotEnough), ESystemText_Update, ESystemText_Exit, Action(args, 0), Action(args, 1));

    public void ShowResSizeWarnPanel(params object?[] args)
        => Ask(ESystemText_UpdateTitle, Text(ESystemText_ResSizeWarn, CommonUtilities.SizeConvert2Str((ulong)Size(args, 0))), ESystemText_Update, ESystemText_Exit, Action(args, 1), Action(args, 2));

    /// <summary>
    /// Arguments: error code, the two actions, then optional button texts at 3 and 4. A text given
    /// at 3 wins over the one that ResFailure suggests. For example, ERR_DOWNLOAD_FILELIST1 alone
    /// offers Retry, but with ESystemText_Continue at 3 it offers Continue.
    /// </summary>
    public void ShowUpdateResFailPanel(params object?[] args)
    {
        var (content, ok) = ResFailure(Number(args, 0));
        Ask(ESystemText_UpdateTitle, Text(content), Type(args, 3, ok), Type(args, 4, ESystemText_Exit), Action(args, 1), Action(args, 2));
    }

    public void ShowMiniClientSelPanel(params object?[] args)
        => Ask(ESystemText_MiniUpdateTitle, Text(ESystemText_MiniUpdateWarn), ESystemText_MiniUpdate, ESystemText_MiniPause, Action(args, 0), Action(args, 1));

    public void ShowMiniSpaceNotEnoughPanel(params object?[] args)
        => Ask(ESystemText_UpdateTitle, Text(ESystemText_SpaceNotEnough), ESystemText_Continue, ESystemText_Exit, Action(args, 0), Action(args, 1));

    /// <summary>
    /// The caller supplies finished texts here, so they are not looked up in ApplicationFixedText.
    /// A missing one is passed on as an empty text.
    /// </summary>
    public void ShowCommonSinglePanel(params object?[] args)
        => Dialog?.ShowSingleConfirm(Text(args, 0), Text(args, 1), Text(args, 2), Action(args, 3), Action(args, 4));

    public void ShowCommonMultiPanel(params object?[] args)
        => Dialog?.ShowMultiConfirm(Text(args, 0), Text(args, 1), Text(args, 2), Text(args, 3), Action(args, 4), Action(args, 5));

    public void ShowRecommendInstallPanel(params object?[] args)
        => Ask(ESystemText_InstallAppTitle, Text(ESystemText_InstallDesc, ClientVersion.AppVersionInt2String(Number(args, 0))), ESystemText_InstallOK,
            ESystemText_Continue, Action(args, 1), Action(args, 2));

    /// <summary>
    /// Only the first button can be renamed, by a text at 3. The second one stays Exit.
    /// </summary>
    public void ShowUpdateConfResFailPanel(params object?[] args)
        => Ask(ESystemText_UpdateTitle, Text(ConfFailure(Number(args, 0))), Type(args, 3, ESystemText_Continue), ESystemText_Exit, Action(args, 1), Action(args, 2));

    /// <summary>
    /// The two numbers for the text are not side by side: the first is at 0 and the second at 3,
    /// behind the actions. ShowPublishUrlInfoFailPanel uses the same order.
    /// </summary>
    public void ShowPublishInfoFailPanel(params object?[] args)
        => Ask(ESystemText_PublishInfoTitle, Text(ESystemText_PublishInfoFailed, Number(args, 0), Number(args, 3)), ESystemText_PublishInfoRetry, ESystemText_Exit, Action(args, 1), Action(args, 2));

    public void ShowCopyResSpaceNotEnoughPanel(params object?[] args)
        => Ask(ESystemText_InstallTitle, Text(ESystemText_SpaceNotEnough), ESystemText_ContinueCopy, ESystemText_Exit, Action(args, 0), Action(args, 1));

    /// <summary>
    /// Exit is the first button here, while the other questions that offer it put it second. The
    /// action at 0 therefore belongs to Exit and the one at 1 to Cancel.
    /// </summary>
    public void ShowMiniClientInitErrorPanel(params object?[] args)
        => Ask(ESystemText_MiniUpdateTitle, Text(ESystemText_MiniInitErrorWarn), ESystemText_Exit, ESystemText_Cancel, Action(args, 0), Action(args, 1));

    /// <summary>
    /// There is no error code, so the actions start at 0 and the optional text of the second button
    /// follows at 2.
    /// </summary>
    public void ShowResUpdateInfoFailedPanel(params object?[] args)
        => Ask(ESystemText_UpdateTitle, Text(ESystemText_ResUpdateInfoFailed), ESystemText_Retry, Type(args, 2, ESystemText_Exit), Action(args, 0), Action(args, 1));

    public void ShowPublishUrlInfoFailPanel(params object?[] args)
        => Ask(ESystemText_PublishUrlInfoTitle, Text(ESystemText_PublishUrlInfoFailed, Number(args, 0), Number(args, 3)), ESystemText_PublishUrlInfoRetry,
            ESystemText_Exit, Action(args, 1), Action(args, 2));

    /// <summary>
    /// The one action fills both places, so the outcome is the same whichever of them the dialog
    /// runs.
    /// </summary>
    public void ShowPublishQianYiPanel(params object?[] args)
        => Tell(ESystemText_PublishInfoTitle, Text(args, 0), ESystemText_Exit, Action(args, 1), Action(args, 1));

    /// <summary>The package contains no server address. Trying again is useless, because that would read the same package.</summary>
    internal void ShowDamagedPackagePanel()
        => Tell(ESystemText_InstallTitle, ApplicationFixedText.GetStaticString(DamagedPackage), ESystemText_Exit, QuitGame, QuitGame);

    public void ShowUpdateDiffPackFailPanel(params object?[] args)
    {
        // Only the network error has its own text. Other codes, and the 0 that stands for a
        // missing argument, get the general one.
        var content = Number(args, 0) == ErrorMsgCodeDefine.ERR_DOWNLOAD_NETWORK ? ESystemText_NetworkError : ESystemText_UpdateDiffPackFailed;
        Ask(ESystemText_UpdateTitle, Text(content), ESystemText_Continue, ESystemText_Exit, Action(args, 1), Action(args, 2));
    }

    public void ShowMultiProcessWarnPanel(params object?[] args)
        => Ask(ESystemText_UpdateTitle, Text(ESystemText_MultiProcessWarn), ESystemText_MultiProcessOK, ESystemText_Exit, Action(args, 0), Action(args, 1));

    public void ShowMultiProcessWarn1Panel(params object?[] args)
        => Ask(ESystemText_UpdateTitle, Text(ESystemText_MultiProcessError), ESystemText_MultiProcessContinue, ESystemText_Exit, Action(args, 0), Action(args, 1));

    /// <summary>
    /// Chooses the message together with the first button's default text: Retry for the three
    /// FILELIST1 codes, Continue for the rest. Codes without an entry, such as ERR_DOWNLOAD_RES or
    /// 0, end in the general failure.
    /// </summary>
    private static (ESystemTextType Content, ESystemTextType Ok) ResFailure(int code) => code switch
    {
        ErrorMsgCodeDefine.ERR_DOWNLOAD_FILELIST_TIMEOUT => (ESystemText_FileListTimeout, ESystemText_Continue),
        ErrorMsgCodeDefine.ERR_DOWNLOAD_FILELIST => (ESystemText_FileListDownloadError, ESystemText_Continue),
        ErrorMsgCodeDefine.ERR_LOAD_FILELIST => (ESystemText_FileListLoadError, ESystemText_Continue),
        ErrorMsgCodeDefine.ERR_DOWNLOAD_NETWORK => (ESystemText_NetworkError, ESystemText_Continue),
        ErrorMsgCodeDefine.ERR_DOWNLOAD_FILELIST1_TIMEOUT => (ESystemText_FileList1Timeout, ESystemText_Retry),
        ErrorMsgCodeDefine.ERR_DOWNLOAD_FILELIST1 => (ESystemText_FileList1DownloadError, ESystemText_Retry),
        ErrorMsgCodeDefine.ERR_LOAD_FILELIST1 => (ESystemText_FileList1LoadError, ESystemText_Retry),
        _ => (ESystemText_UpdateFailed, ESystemText_Continue),
    };

    /// <summary>
    /// Knows only the network code and the CONF codes. ERR_DOWNLOAD_FILELIST, for instance, gets
    /// the general text here, although ResFailure has a special one for it.
    /// </summary>
    private static ESystemTextType ConfFailure(int code) => code switch
    {
        ErrorMsgCodeDefine.ERR_DOWNLOAD_NETWORK => ESystemText_NetworkError,
        ErrorMsgCodeDefine.ERR_DOWNLOAD_CONF_FILELIST_TIMEOUT => ESystemText_ConfFileListTimeout,
        ErrorMsgCodeDefine.ERR_DOWNLOAD_CONF_FILELIST => ESystemText_ConfFileListDownloadError,
        ErrorMsgCodeDefine.ERR_LOAD_CONF_FILELIST => ESystemText_ConfFileListLoadError,
        _ => ESystemText_UpdateConfFailed,
    };

    /// <summary>The dialog for the questions. If it is missing, the player can't be asked, and the update waits for ever.</summary>
    private static UpdateConfirmPanel? Dialog
    {
        get
        {
            if (UILoadingPanel.s_Instance.OrNull()?.m_UpdateConfirmPanel.OrNull() is { } dialog)
                return dialog;
            Log.Error("The loading screen has no dialog to ask the player with");
            return null;
        }
    }

    private static void Ask(ESystemTextType title, string content, ESystemTextType ok, ESystemTextType cancel, Action? onOK, Action? onCancel)
        => Dialog?.ShowMultiConfirm(title, content, ok, cancel, onOK, onCancel);

    private static void Tell(ESystemTextType title, string content, ESystemTextType ok, Action? onOK, Action? onCancel)
        => Dialog?.ShowSingleConfirm(title, content, ok, onOK, onCancel);

    /// <summary>
    /// Formats only if there are values, so braces in a plain text do no harm. If the text asks for
    /// more values than it gets, such as {1} with a single value, the unformatted text is shown
    /// instead of stopping the update with an exception.
    /// </summary>
    private static string Text(ESystemTextType type, params object[] values)
    {
        string text = ApplicationFixedText.GetStaticString(type);
        try
        {
            return values.Length == 0 ? text : string.Format(text, values);
        }
        catch (FormatException)
        {
            return text;
        }
    }

    /// <summary>
    /// An index past the end gives null, which lets callers leave out trailing arguments. The
    /// readers below turn that null into their own default.
    /// </summary>
    private static object? At(object?[] args, int index) => index < args.Length ? args[index] : null;

    /// <summary>
    /// Another delegate type, such as a Func&lt;bool&gt;, doesn't convert and gives null, as a
    /// missing argument does.
    /// </summary>
    private static Action? Action(object?[] args, int index) => At(args, index) as Action;

    /// <summary>
    /// The value must be boxed as ESystemTextType. A plain int with the same number doesn't match
    /// and yields the default.
    /// </summary>
    private static ESystemTextType Type(object?[] args, int index, ESystemTextType missing) => At(args, index) is ESystemTextType type ? type : missing;

    private static string Text(object?[] args, int index) => At(args, index) as string ?? "";

    /// <summary>
    /// A boxed value matches only its exact type, so a long or a uint gives 0 here.
    /// </summary>
    private static int Number(object?[] args, int index) => At(args, index) is int number ? number : 0;

    /// <summary>
    /// Accepts three integer types, because each boxed type needs its own pattern. A negative int
    /// becomes 0: the caller casts to ulong, where -1 would turn into 18446744073709551615.
    /// </summary>
    private static long Size(object?[] args, int index) => At(args, index) switch
    {
        long size => size,
        uint size => size,
        int size => Math.Max(size, 0),
        _ => 0,
    };
}
