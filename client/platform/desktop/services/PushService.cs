using Engine.Device;

namespace Client.Platform.Desktop;

/// <summary>Stands for the push service: gives the client an id, takes tags and aliases, and never has a notification.</summary>
public static class PushService
{
    public static void initPush(string receiver) => PlatformBridge.Send(receiver, "onReceiveClientId", "desktop-" + DeviceFacts.UniqueId);

    public static string getVersion() => Product.EngineVersion;

    public static bool isPushTurnOn() => true;

    public static void setTag(string tags) => Log.Info($"Push tags: {tags}");

    public static void bindAlias(string alias) => Log.Info($"Push alias bound: {alias}");

    public static void unbindAlias(string alias) => Log.Info($"Push alias unbound: {alias}");
}
