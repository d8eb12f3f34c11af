namespace Client.Core;

/// <summary>What the publisher decides for a build. The program takes it from the package's settings, first thing.</summary>
public static class BuildSettings
{
    /// <summary>The publisher's public RSA key as an XML key value. Server addresses count only when they are signed with its other half.</summary>
    public static string PublisherKey { get; set; } = "";

    /// <summary>The application key of the push service, for channels that name none.</summary>
    public static string PushAppKey { get; set; } = "";

    /// <summary>The key with which the package's resource files were scrambled, where they are.</summary>
    public static string ResourceKey { get; set; } = "";

    /// <summary>The key with which messages to the game server are scrambled. The server has the same.</summary>
    public static string MessageKey { get; set; } = "";

    /// <summary>The password of all accounts of the load test.</summary>
    public static string RobotPassword { get; set; } = "";

    /// <summary>Updates may come by plain http although the root address is https.</summary>
    public static bool AllowsPlainHttp { get; set; }

    /// <param name="setting">Gives a value by its name in the settings file, empty where there is none.</param>
    public static void Apply(Func<string, string> setting)
    {
        PublisherKey = setting("publisher_key");
        PushAppKey = setting("push_app_key");
        ResourceKey = setting("resource_key");
        MessageKey = setting("message_key");
        RobotPassword = setting("robot_password");
        AllowsPlainHttp = setting("allow_plain_http") == "true";
    }
}
