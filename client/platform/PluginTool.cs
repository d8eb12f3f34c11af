using Engine.Device;

namespace Client.Platform;

/// <summary>
/// Calls the game's own plug-ins on the platform: device facts, the package's files, clipboard, brightness, installer. Errors of the
/// plug-ins reach the caller except where an operation names its answer for that case.
/// </summary>
public sealed partial class PluginTool
{
    public const string PluginName = "com.solen.k4.PluginTool";
    public const string R5PluginName = "com.quillmoth.r5.r5plugintool.R5PluginTool";
    private const string IncrementalUpdateName = "com.quillmoth.lbsdk.MainActivity";

    private static PluginTool? mInst;

    private PlatformObject? m_Obj_Activity;
    private PlatformObject? m_R5_Obj_Activity;

    public static PluginTool instance
    {
        get
        {
            if (mInst != null)
                return mInst;
            mInst = new PluginTool();
            mInst.Init();
            return mInst;
        }
    }

    public PlatformObject obj_Activity => m_Obj_Activity ??= PlatformBridge.Create(PluginName);

    public PlatformObject r5_Obj_Activity => m_R5_Obj_Activity ??= PlatformBridge.Create(R5PluginName);

    public int VersionCode { get; set; }

    public bool Init()
    {
        try
        {
            r5_Obj_Activity.Call<bool>("Init");
            return obj_Activity.Call<bool>("Init");
        }
        catch (PlatformException exception)
        {
            Log.Warning($"A plug-in could not be started: {exception.Message}");
            return false;
        }
    }

    public static string GetPackageName() => Activity.Call<string>("getPackageName");

    public string GetResPath() => $"{ResourcePath.persistentDataPath}/";

    public bool HasViberator() => obj_Activity.Call<bool>("HasViberator");

    public void HitHard() => obj_Activity.Call("HitHard");

    /// <summary>Whether a program runs on this device.</summary>
    public bool IsServiceRunning(string packageName, bool is_equals)
    {
        bool isRunning = r5_Obj_Activity.Call<bool>("IsRunning", packageName, is_equals);
        Log.Info($"IsServiceRunning {packageName} {is_equals} ------ {isRunning}");
        return isRunning;
    }

    /// <summary>Hands a package to the system's installer.</summary>
    public void Install(string file) => r5_Obj_Activity.Call("InstallApk", file);

    public void OpenUrl(string url) => Browser.Open(url);

    public void AndroidMess(string titleInfo, string messageInfo, string positiveButton, string delFun)
        => obj_Activity.Call("Mess", titleInfo, messageInfo, positiveButton, delFun);

    public void AndroidMessDoubleButton(string titleInfo, string messageInfo, string cancelButton, string otherButton, string cancelFun, string otherFun)
        => obj_Activity.Call("MessDoubleButton", titleInfo, messageInfo, cancelButton, otherButton, cancelFun, otherFun);

    public void AndroidShowProgressDialog(string titleInfo, string messageInfo) => obj_Activity.Call("ShowProgressDialog", titleInfo, messageInfo);

    public void AndroidCancleProgressDialog() => obj_Activity.Call("CancleProgressDialog");

    public void CopyToClipboard(string strInput)
    {
        if (!string.IsNullOrEmpty(strInput))
            Guard(() => obj_Activity.Call("CopyTextToClipboard", strInput), LogError);
    }

    public string GetFromClipboard() => Guard(() => obj_Activity.Call<string>("GetTextFromClipboard"), LogError, "");

    public void EnableLockScreen() => obj_Activity.Call("EnableLockScreen");

    public int GetScreenBrightness() => obj_Activity.Call<int>("getScreenBrightness");

    public void SetScreenBrightness(int brightness) => Guard(() => obj_Activity.Call("setBrightness", brightness), null);

    public void EntryPowerSaving(int brightness) => SetScreenBrightness(brightness);

    public void OutPowerSaving(int brightness) => Guard(() => obj_Activity.Call("resetBrightness"), null);

    /// <summary>Lets the player choose a film; its path comes back as a message.</summary>
    public void ChoiceVideo() => r5_Obj_Activity.Call("ChoiceVideo");

    public string GetVideoPathByAlbum(string path) => r5_Obj_Activity.Call<string>("isExists", path);

    /// <summary>Puts a picture or film into the player's album.</summary>
    public bool SavePhoto2Album(string photoPath, string filename)
        => PlatformBridge.Activity is { } activity
            && Guard(() => activity.Call<bool>("scanFile", photoPath, filename), static exception => Log.Info($"PluginTool:SavePhoto2Album Ex is {exception}"), false);

    public static void LebianCheck(int k)
        => Guard(() => PlatformBridge.CallStatic(IncrementalUpdateName, "LebianCheck", k), static exception => Log.Info($"No Lebian + {exception}"));

    private static PlatformObject Activity => PlatformBridge.Activity ?? throw new PlatformException("The game has no activity");

    private static void LogError(PlatformException exception) => Log.Error(exception.ToString());

    private static void Guard(Action call, Action<PlatformException>? report) => Guard(() =>
    {
        call();
        return true;
    }, report, false);

    /// <param name="report">Null for what many devices refuse as a matter of course.</param>
    private static T Guard<T>(Func<T> call, Action<PlatformException>? report, T failed)
    {
        try
        {
            return call();
        }
        catch (PlatformException exception)
        {
            report?.Invoke(exception);
            return failed;
        }
    }
}
