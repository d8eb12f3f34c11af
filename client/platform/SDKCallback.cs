using System.Collections;
using System.Globalization;
using Engine.Scripting;
using Engine.Web;
using Engine.Window;

namespace Client.Platform;

/// <summary>
/// Receives what the platform answers, as messages by name: hands them to the listeners of <see cref="SDKInterface"/> or to the scripts.
/// Stays for the whole run.
/// </summary>
public sealed partial class SDKCallback : Component
{
    private const long LargestVideo = 2L << 30;
    private const string ReceiverName = "(sdk_callback)";

    private static readonly Lock Lock = new();
    private static SDKCallback? _instance;

    public static int nScreenWidth;
    public static int nScreenHeight;

    /// <summary>The channel as the publisher's kit names it.</summary>
    public static string s_OtherChId = "";

    /// <summary>How far the platform's incremental update is.</summary>
    public static int _updateStatus;

    /// <summary>The kit is of the second flavour.</summary>
    public static bool _aar;

    /// <summary>The kit comes with the trade between players.</summary>
    public static bool _trade;

    /// <summary>The ticket of the desktop edition's store.</summary>
    public static string _steam_hx = "";

    public static int adjustWidth;
    public static int adjustHeight;
    public static ScriptFunction? s_SteamMicroTxnCallback;
    public static ScriptFunction? s_SteamAchievementCallback;

    /// <summary>Must stand before anything is asked of the platform.</summary>
    public static void InitCallback()
    {
        lock (Lock)
        {
            if (_instance.IsAlive())
                return;
            var receiver = SceneObject.Find(ReceiverName);
            if (receiver == null)
            {
                receiver = new SceneObject(ReceiverName);
                receiver.SurviveSceneChange();
            }
            _instance = receiver.GetComponent<SDKCallback>() ?? receiver.AddComponent<SDKCallback>();
            SDKInterface.Instance.GetAArFlag();
        }
    }

    public static void GetWebApiTicketReady(string hx) => _steam_hx = hx;

    public static void OnSteamMicroTxnAuthorization(uint appID, ulong orderID, byte authorized)
        => CallScript(() => s_SteamMicroTxnCallback?.Call().With(appID).With(orderID.ToString(CultureInfo.InvariantCulture)).With(authorized).Run(), "[CallHostFromLua] MicroTxn 回调异常");

    public static void OnSteamAchievementStored(string name, uint curProgress, uint maxProgress)
        => CallScript(() => s_SteamAchievementCallback?.Call().With(name).With(curProgress).With(maxProgress).Run(), "[SDKCallback] 成就同步回调异常");

    private static void CallScript(Action call, string failure)
    {
        try
        {
            call();
        }
        catch (Exception exception)
        {
            Log.Error($"{failure}: {exception.Message}");
        }
    }

    [Callable]
    private void FixResolutionCorutine()
    {
        (nScreenWidth, nScreenHeight) = (Display.Width, Display.Height);
        Log.Info($"OnGlobalLayout nScreenHeight + {nScreenHeight}");
        Log.Info($"OnGlobalLayout nScreenWidth + {nScreenWidth}");
        StartRoutine(FixResolution());
    }

    private static IEnumerator FixResolution()
    {
        yield return new WaitForSeconds(0.1);
        FillScreen(nScreenWidth, nScreenHeight);
        yield return new WaitForSeconds(3);
        FillScreen(nScreenWidth, nScreenHeight);
        AdjustResolution(Display.Width, Display.Height);
    }

    /// <summary>Screens larger than full HD in both directions are drawn with its height. For those a little smaller a size is only noted.</summary>
    private static void AdjustResolution(int width, int height)
    {
        const int FullWidth = 1920, FullHeight = 1080, SmallHeight = 720, Margin = 200;
        (adjustWidth, adjustHeight) = (width, height);
        if (width is >= FullWidth - Margin and < FullWidth || height is >= FullHeight - Margin and < FullHeight)
        {
            ScaleToHeight(SmallHeight);
            Log.Info($"OnGlobalLayout 1112 {adjustHeight}   ssfd + {adjustWidth}");
        }
        else if (width >= FullWidth && height >= FullHeight && (width, height) != (FullWidth, FullHeight))
        {
            ScaleToHeight(FullHeight);
            Log.Info($"OnGlobalLayout 111 3 {adjustHeight}   ssssfd + {adjustWidth}");
            FillScreen(adjustWidth, adjustHeight);
        }
    }

    private static void FillScreen(int width, int height)
    {
        if (GameWindow.Current is not { } window)
            return;
        window.IsFullScreen = true;
        window.SetPictureSize(width, height);
    }

    private static void ScaleToHeight(int height) => (adjustWidth, adjustHeight) = ((int)((float)adjustWidth / adjustHeight * height), height);

    /// <summary>Keeps a film of the web beside the client's own data, under its file name.</summary>
    [Callable]
    private void DownVideo(string url) => StartRoutine(FetchVideo(url));

    private static IEnumerator FetchVideo(string url)
    {
        string target = ResourcePath.PathInside($"{ResourcePath.persistentDataPath}/{ResourceConst.ResourceVideo}", FileUtils.GetFileNameWithSuffix(url));
        if (target.Length == 0)
            yield break;
        var request = WebRequest.Download(url, target);
        request.LargestSize = LargestVideo;
        request.Send();
        yield return request;
        if (!request.Succeeded)
        {
            Log.Info(request.Error ?? "");
            yield break;
        }
        Log.Info("DownLoad Complete");
        Log.Info("Can Play");
    }

    [Callable]
    private void RestartApp() => ApplicationRestart.Run();
}
