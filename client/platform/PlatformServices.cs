namespace Client.Platform;

/// <summary>The outside services that the platform brings. Its side of the bridge fills them before the game starts; null is none.</summary>
public static class PlatformServices
{
    /// <summary>The rooms of the first voice service.</summary>
    public static IVoiceRoomService? VoiceRooms { get; set; }

    /// <summary>The messages of the first voice service.</summary>
    public static IVoiceMessageService? VoiceMessages { get; set; }

    /// <summary>The second voice service.</summary>
    public static IVoiceEngine? VoiceEngine { get; set; }

    public static IAnalyticsService? Analytics { get; set; }

    public static ICrashReporter? CrashReporter { get; set; }

    /// <summary>Gives the address of an entry point by its name where the PC publisher's library doesn't load.</summary>
    public static Func<string, nint>? PublisherLibrary { get; set; }

    /// <summary>A component on an object of its name that stays for the whole run, so that the platform's messages find it.</summary>
    internal static T NewReceiver<T>() where T : Component, new()
    {
        var home = new SceneObject(typeof(T).Name);
        home.SurviveSceneChange();
        return home.AddComponent<T>();
    }
}
