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

    /// <summary>The 32 characters with which links to questionnaires are signed. Their service has the same.</summary>
    public static string QuestionnaireKey { get; set; } = "";

    /// <summary>Updates may come by plain http although the root address is https.</summary>
    public static bool AllowsPlainHttp { get; set; }

    /// <summary>Which PC edition this is, by a name of <see cref="PcEditions"/>; empty for none.</summary>
    public static string PcEdition { get; set; } = "";

    /// <summary>Scheme and host of the web service that takes the launcher edition's orders and reports.</summary>
    public static string PcApiHost { get; set; } = "";

    /// <summary>With which those are signed.</summary>
    public static string PcApiSecret { get; set; } = "";

    /// <summary>The user when the launcher names none.</summary>
    public static string LauncherUid { get; set; } = "";

    /// <summary>The token when the launcher gives none.</summary>
    public static string LauncherToken { get; set; } = "";

    /// <summary>What every notification to the charge server carries as its sign.</summary>
    public static string ChargeSign { get; set; } = "";

    /// <summary>The key of <see cref="DES"/>: ten letters and digits.</summary>
    public static string DesKey { get; set; } = "";

    /// <summary>The game's id at the crash reporter.</summary>
    public static string CrashAppId { get; set; } = "";

    /// <summary>Where portraits are stored until the server names a place.</summary>
    public static string HeadBucket { get; set; } = "";

    /// <param name="setting">Gives a value by its name in the settings file, empty where there is none.</param>
    public static void Apply(Func<string, string> setting)
    {
        PublisherKey = setting("publisher_key");
        PushAppKey = setting("push_app_key");
        ResourceKey = setting("resource_key");
        MessageKey = setting("message_key");
        RobotPassword = setting("robot_password");
        QuestionnaireKey = setting("questionnaire_key");
        PcEdition = setting("pc_edition");
        PcApiHost = setting("pc_api_host");
        PcApiSecret = setting("pc_api_secret");
        LauncherUid = setting("launcher_uid");
        LauncherToken = setting("launcher_token");
        ChargeSign = setting("charge_sign");
        DesKey = setting("des_key");
        CrashAppId = setting("crash_app_id");
        HeadBucket = setting("head_bucket");
        AllowsPlainHttp = setting("allow_plain_http") == "true";
    }
}
