/*
 * Names panels as constants for code that opens, closes or compares them through PanelCoreManager,
 * which finds a panel by this text. Each value must equal the panel's name in the configuration,
 * because a request for a name without a row is only logged and opens nothing. The values have to
 * stay compile-time constants, since EscPopUI uses some of them as case labels.
 */
namespace Client.UI;

/// <summary>The panels that the client opens by itself.</summary>
public static class PanelConst
{
    public const string Panel_Login = "LoginPanel";
    public const string Panel_CreateRole = "CreatePlayerPanel";
    public const string Panel_SelectRole = "SelectPlayerPanel";
    public const string Panel_Connecting = "ConnectingPanel";
    public const string Panel_MainWindow = "MainWindowPanel";
    public const string Panel_MainInterface = "MainInterfacePanel";
    public const string Panel_GMPanel = "GMPanel";
    public const string Panel_HeadName = "HeadNamePanel";
    public const string Panel_ScreenFx = "ScreenFxPanel";
    public const string Panel_Head = "HeadPanel";
    public const string Panel_Bubble = "BubblePanel";
    public const string Panel_CinemaLoading = "CinemaLoadingPanel";
    public const string Panel_Cinema = "CinemaPanel";
    public const string Panel_CinemaDialog = "CinemaDialogPanel";
    public const string Panel_CinemaCaption = "CinemaCaptionPanel";
    public const string Panel_CinemaHead = "CinemaHeadPanel";
    public const string Panel_CinemaLetter = "CinemaLetterPanel";
    public const string Panel_CinemaTitle = "CinemaTitlePanel";
    public const string Panel_QTE1 = "QTE1Panel";
    public const string Panel_Aside = "AsidePanel";
    public const string Panel_Guide = "GuidePanel";
    public const string Panel_Video = "VideoPanel";
    public const string Panel_MsgCode = "MsgCodePanel";
    public const string Panel_ScreenEffect = "ScreenEffectPanel";
    public const string Panel_PowerSaving = "PowerSavingPanel";
    public const string WaitChangeScene = "WaitChangeScenePanel";
    /// <summary>
    /// The back key closes this panel and opens Panel_CreateRole again, so both names must stay
    /// valid together.
    /// </summary>
    public const string Panel_CreateFace = "CreateFacePanel";
}
