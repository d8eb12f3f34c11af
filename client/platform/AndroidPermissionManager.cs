using System.Collections;
using Engine.Device;

namespace Client.Platform;

/// <summary>Asks the player, through the system, for what the game may use: the microphone, the storage, notifications.</summary>
public sealed partial class AndroidPermissionManager : Singleton<AndroidPermissionManager>
{
    private const string Microphone = "android.permission.RECORD_AUDIO";
    private const string WriteStorage = "android.permission.WRITE_EXTERNAL_STORAGE";
    private const string ReadStorage = "android.permission.READ_EXTERNAL_STORAGE";
    private const string Notifications = "android.permission.POST_NOTIFICATIONS";
    private const int FirstVersionThatAsks = 33;
    private const int FirstVersionWithChannels = 26;
    private const int Granted = 0;
    private const float StorageRetrySeconds = 0.02f;

    private static readonly List<string> permissionList = [];

    /// <summary>The place in the list of the permission that is asked for now. The next round of questions goes on from there.</summary>
    private static int index;

    /// <summary>Tells the scripts when the microphone may be used, and asks for it otherwise.</summary>
    public void RequestMicPermission()
    {
        Log.Info("RequestMicPermission");
        if (HasMicPermission())
            TellMicrophone();
        else
            Permissions.Request(Microphone);
    }

    public bool HasMicPermission() => Permissions.Has(Microphone);

    public bool HasStorageWritePermission() => Permissions.Has(WriteStorage);

    /// <summary>The game's activity explains first what the microphone is for.</summary>
    public void RequestDesMicPermission() => Activity.Call("MicPermissionRequest");

    /// <summary>Asks for the storage until it is granted.</summary>
    public void RequestPermission()
    {
        permissionList.Clear();
        permissionList.AddRange([ReadStorage, WriteStorage]);
        StartCheckPremission(StorageRetrySeconds);
    }

    public static void StartCheckPremission(float time)
    {
        if (permissionList.Count > 0)
            CoroutineManager.Instance.StartRoutine(Get(permissionList[index], time));
    }

    private static IEnumerator Get(string type, float time)
    {
        while (true)
        {
            if (!Permissions.Has(type))
            {
                Log.Info($"{type} is asked for");
                Permissions.Request(type);
                yield return new WaitForSeconds(time);
                continue;
            }
            Log.Info($"{type} is granted");
            if (type == Microphone)
                TellMicrophone();
            if (index >= permissionList.Count - 1)
                yield break;
            type = permissionList[++index];
        }
    }

    public void RequestAndroidNotificationPermission()
    {
        if (!ShouldRequestNotificationPermission())
            return;
        Log.Info("The permission to notify is asked for");
        if (ShouldShowRequestPermissionRationale(Notifications))
            ShowPermissionRationale(Notifications);
        else
            Permissions.Request(Notifications);
    }

    /// <summary>Called before the push service starts.</summary>
    public void RequestNotificationPermission()
    {
        Log.Info("The push service needs the permission to notify");
        CoroutineManager.Instance.StartRoutine(AskToNotify());
    }

    private IEnumerator AskToNotify()
    {
        int version = GetAndroidVersion();
        if (version < FirstVersionThatAsks)
        {
            Log.Info(version < FirstVersionWithChannels ? "This system lets every program notify" : "This system lets programs notify until the player forbids it");
            yield break;
        }
        if (!HasNotificationPermission())
        {
            Permissions.Request(Notifications);
            yield return new WaitForSeconds(1);
        }
        Log.Info(HasNotificationPermission() ? "The game may notify" : "The game may not notify");
    }

    public int GetAndroidVersion() => Ask(() => PlatformBridge.ReadStatic<int>("android.os.Build$VERSION", "SDK_INT"), "获取Android版本失败", 0);

    public bool HasNotificationPermission() => Ask(() => Activity.Call<int>("checkSelfPermission", Notifications) == Granted, "检查通知权限失败", false);

    public bool ShouldRequestNotificationPermission()
    {
        if (GetAndroidVersion() < FirstVersionThatAsks)
            return false;
        if (!HasNotificationPermission())
            return true;
        Log.Info("The game may notify already");
        return false;
    }

    public bool ShouldShowRequestPermissionRationale(string permission)
        => Ask(() => Activity.Call<bool>("shouldShowRequestPermissionRationale", permission), "检查权限请求理由失败", false);

    public void ShowPermissionRationale(string permission) => ShowCustomRationaleDialog(() => Permissions.Request(permission));

    public void ShowCustomRationaleDialog(Action onContinue)
    {
        Log.Info("The player is told what the permission is for");
        onContinue();
    }

    /// <summary>The system's question takes the focus, so the player's answer stands when the focus comes back.</summary>
    public void OnApplicationFocus(bool hasFocus)
    {
        if (hasFocus)
            CheckPermissionResult();
    }

    public void CheckPermissionResult()
    {
        if (HasNotificationPermission())
            OnPermissionGranted();
        else
            OnPermissionDenied();
    }

    public void OnPermissionGranted() => InitializeNotificationSystem();

    public void OnPermissionDenied() => Log.Warning("通知权限被拒绝，部分功能可能受限");

    public void InitializeNotificationSystem() => Log.Info("Notifications are ready");

    private static PlatformObject Activity => PlatformBridge.Activity ?? throw new PlatformException("The game has no activity");

    private static void TellMicrophone() => ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_Microphone_Permission, isImmediately: true);

    private static T Ask<T>(Func<T> question, string failure, T failed)
    {
        try
        {
            return question();
        }
        catch (PlatformException exception)
        {
            Log.Info($"{failure}: {exception.Message}");
            return failed;
        }
    }
}
