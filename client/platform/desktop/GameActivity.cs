using System.Collections;
using System.Security.Cryptography;
using System.Text.Json;
using Engine.Device;
using Engine.Web;
using Engine.Window;

namespace Client.Platform.Desktop;

/// <summary>
/// Hosts the game and the publisher's kit. Logging in gives the desktop's account; pictures go to the player's picture
/// folder; what only informs the publisher is taken and dropped.
/// </summary>
public sealed class GameActivity : IPlatformNotices
{
    private const int Granted = 0;
    private const int TokenDigits = 32;
    private const int PortraitSide = 512;
    private const int PortraitQuality = 90;
    private const string NothingKnown = "{}", NoPhone = "The desktop's account has no phone.";
    private static readonly string[] s_PicturePatterns = ["*.jpg", "*.jpeg", "*.png"];

    private static readonly HashSet<string> s_Notices =
    [
        "showAccountCenter", "sdkRoleInfoUpdate", "sdkPay", "sdkCreateRole", "sdkEnterGame", "sdkPlayLog", "sdkRoleLevelUp", "sdkGameTutorial",
        "SDKShowUAgreement", "SDKAppropriateIcon", "SDKAppropriateNotice", "openNotifyPermission",
        "OpenScan", "OpenPaiLianTu", "OpenLiveStream", "OpenActivityPur", "PerformanceAnalysis", "CustomerService",
        "showPlatform", "hidePlatform", "passBackSDK", "trackEvent", "reportPurchase", "showYinSi",
        "FacebookSharePhoto", "LineSharePhoto", "InstagramSharePhoto", "DiscordSharePhoto",
    ];

    public bool Takes(string method) => s_Notices.Contains(method);

    /// <summary>Tells which flavour of the kit there is: the standard one.</summary>
    public void GetAArFlag() => DesktopPlatform.Answer("SetSDKOpType", "0");

    public void sdkLogin() => DesktopPlatform.Answer("OnLoginSuc", AccountAsJson());

    public void sdkLogout() => DesktopPlatform.Answer("OnLogout");

    public void SDKChangeAccount() => DesktopPlatform.Answer("OnSwitchLogin", AccountAsJson());

    // Scripts wait for the answers to these, so the desktop gives them though it has nothing to tell.
    public void SDKAppConfig() => DesktopPlatform.Answer("OnAppConfig", NothingKnown);

    public void productDetail(string productId) => DesktopPlatform.Answer("ProductDetail", NothingKnown);

    public void SDKCheckBindPhoneState(string json) => DesktopPlatform.Answer("OnCheckBindPhoneSuc", NothingKnown);

    public void SDKGetVerificationCode(string json) => DesktopPlatform.Answer("OnGetVerificationCodeFail", NoPhone);

    public void SDKBindPhone(string json) => DesktopPlatform.Answer("OnBindPhoneFail", NoPhone);

    public void sdkExit() => GameHost.Quit();

    public bool initCallbackStartGame() => false;

    public string getChannelCode() => "desktop";

    public void SDKOpenUrl(string url) => Browser.Open(url);

    public string getPackageName() => Product.Identifier;

    public int checkSelfPermission(string permission) => Permissions.Has(permission) ? Granted : -1;

    public bool shouldShowRequestPermissionRationale(string permission) => false;

    /// <summary>A desktop grants everything unasked.</summary>
    public void MicPermissionRequest()
    {
    }

    public bool savePhoto(string filePath, string fileName)
    {
        bool saved = scanFile(filePath, fileName);
        if (saved)
            DesktopPlatform.Answer("OnSavePhotoSuccess");
        return saved;
    }

    /// <summary>Copies a picture or film to where the player finds it outside the game.</summary>
    public bool scanFile(string photoPath, string filename)
    {
        if (!File.Exists(photoPath) || Folders.PathInside(Folders.Pictures, filename) is not { } target)
            return false;
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.Copy(photoPath, target, overwrite: true);
        return true;
    }

    public void TakePhoto() => PickFromAlbum();

    public void PickFromAlbum() => FilePicker.Choose("Portrait", s_PicturePatterns, static file =>
    {
        if (file != null)
            Routines.Start(TakePortrait(file));
    });

    public PackageManager getPackageManager() => new();

    public void startActivity(LaunchIntent intent) => OwnProcess.StartsAgain = true;

    /// <summary>The process ends right afterwards, and the activity with it.</summary>
    public void finish()
    {
    }

    /// <summary>Puts the chosen picture where the game looks for the player's new portrait, small enough for all who will fetch it.</summary>
    private static IEnumerator TakePortrait(string file)
    {
        using var request = WebRequest.GetPicture(file, largestSide: PortraitSide).Send();
        yield return request;
        if (request.Picture is not { } picture)
        {
            Log.Warning($"{file} is no portrait: {request.Error}");
            yield break;
        }
        FileUtils.Replace(Path.Combine(Folders.Persistent, "head", "image.jpg"), picture.EncodeJpeg(PortraitQuality));
        DesktopPlatform.Answer("HeadImageCallBack");
    }

    private static string AccountAsJson() => JsonSerializer.Serialize(new Dictionary<string, string>
    {
        ["uid"] = DesktopPlatform.Account,
        ["userName"] = DesktopPlatform.Account,

        // New at each login, and nothing that requests or reports carry besides.
        ["token"] = RandomNumberGenerator.GetHexString(TokenDigits, lowercase: true),
    });
}
