/*
 * Connects the client to the push plugin through PlatformBridge. OnStarted publishes the owning
 * object in obj, and initPush hands that object's name to the plugin, so the component must have
 * started before initPush can register it. What comes back arrives in the [Callable] methods, of
 * which onReceiveClientId sets the tags and stores the id in SDKInterface.
 */
using Engine.Device;

namespace Client.Platform;

/// <summary>Registers the client with the push service and hears its messages. Of notifications only the length is logged.</summary>
public sealed class GetuiPush : Component
{
    public const string PluginName = "com.quillmoth.push.PushPlugin";

    private const string Tags = "ge,tui";
    private const string Alias = "getui";

    /// <summary>Where the service sends its messages.</summary>
    public static SceneObject? obj;

    public static void initPush()
    {
        AndroidPermissionManager.GetInstance().RequestNotificationPermission();
        // Without a live object there is no name to register, so this step is skipped; the version
        // and the switch are still asked and logged.
        if (obj.IsAlive())
            PlatformBridge.CallStatic(PluginName, "initPush", obj.Name);
        string version = PlatformBridge.CallStatic<string>(PluginName, "getVersion");
        Log.Info($"Push service {version}, switched on: {PlatformBridge.CallStatic<bool>(PluginName, "isPushTurnOn")}");
    }

    protected override void OnStarted()
    {
        obj = Owner;
        // The plugin is given only the object's name, so the object must outlive the scene in
        // which it started.
        obj.SurviveSceneChange();
    }

    [Callable]
    private void onReceiveClientId(string clientId)
    {
        Log.Info($"Push client id: {clientId}");
        PlatformBridge.CallStatic(PluginName, "setTag", Tags);
        PlatformBridge.CallStatic(PluginName, BindAliasActionType.kGtResponseBindType, Alias);
        PlatformBridge.CallStatic(PluginName, BindAliasActionType.kGtResponseUnBindType, Alias);
        SDKInterface.Instance.pushId = clientId;
    }

    [Callable] private void onReceiveMessage(string payloadJsonData) => Log.Info($"Push message: {payloadJsonData.Length} characters");

    [Callable] private void onNotificationMessageArrived(string msg) => Log.Info($"Notification arrived: {msg.Length} characters");

    [Callable] private void onNotificationMessageClicked(string msg) => Log.Info($"Notification clicked: {msg.Length} characters");
}
