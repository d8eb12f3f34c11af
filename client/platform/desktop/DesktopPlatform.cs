using Engine.Device;

namespace Client.Platform.Desktop;

/// <summary>
/// The desktop in the place of the phone: offers the classes that the client calls by name, and sends their later answers
/// to the object that waits for them.
/// </summary>
public static class DesktopPlatform
{
    /// <summary>The object that receives the answers of the publisher's kit.</summary>
    public const string Receiver = "(sdk_callback)";

    /// <summary>The account that logs in when the game asks the publisher's kit for one.</summary>
    public static string Account { get; set; } = Environment.UserName;

    /// <summary>Called once, before anything of the game runs.</summary>
    public static void Install()
    {
        PlatformBridge.Offer("com.solen.k4.PluginTool", typeof(BasePlugin));
        PlatformBridge.Offer("com.quillmoth.r5.r5plugintool.R5PluginTool", typeof(EditionPlugin));
        PlatformBridge.Offer("com.quillmoth.lbsdk.MainActivity", typeof(IncrementalUpdate));
        PlatformBridge.Offer("com.quillmoth.headimg.MainActivity", typeof(HeadImageStore));
        PlatformBridge.Offer("android.os.Build$VERSION", typeof(SystemVersion));
        PlatformBridge.Offer("android.os.Process", typeof(OwnProcess));
        PlatformBridge.Offer(GetuiPush.PluginName, typeof(PushService));
        PlatformBridge.Activity = new PlatformObject(new GameActivity());

        PlatformServices.VoiceRooms = new LocalVoiceRooms();
        PlatformServices.VoiceMessages = new LocalVoiceMessages();
        PlatformServices.VoiceEngine = new LocalVoiceEngine();
        PlatformServices.Analytics = new AnalyticsSink();
        PlatformServices.CrashReporter = new CrashSink();
        PlatformServices.PublisherLibrary = PublisherLibrary.Find;
        PcEditions.Choose();
    }

    internal static void Answer(string message, string text = "") => PlatformBridge.Send(Receiver, message, text);
}
