namespace Client.Core;

/// <summary>What the publisher decides for a build. The program takes it from the package's settings, first thing.</summary>
public static class BuildSettings
{
    /// <summary>
    /// The publisher's public RSA key as an XML key value. Server addresses count only when they are signed with the private key that
    /// belongs to it.
    /// </summary>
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

    /// <summary>The secret with which these orders and reports are signed.</summary>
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

    private static readonly (string Name, Action<string> Set)[] s_Settings =
    [
        ("publisher_key", static value => PublisherKey = value),
        ("push_app_key", static value => PushAppKey = value),
        ("resource_key", static value => ResourceKey = value),
        ("message_key", static value => MessageKey = value),
        ("robot_password", static value => RobotPassword = value),
        ("questionnaire_key", static value => QuestionnaireKey = value),
        ("pc_edition", static value => PcEdition = value),
        ("pc_api_host", static value => PcApiHost = value),
        ("pc_api_secret", static value => PcApiSecret = value),
        ("launcher_uid", static value => LauncherUid = value),
        ("launcher_token", static value => LauncherToken = value),
        ("charge_sign", static value => ChargeSign = value),
        ("des_key", static value => DesKey = value),
        ("crash_app_id", static value => CrashAppId = value),
        ("head_bucket", static value => HeadBucket = value),
        ("allow_plain_http", static value => AllowsPlainHttp = value == "true"),
    ];

    /// <summary>How the settings are called in the settings file.</summary>
    public static IEnumerable<string> Names => s_Settings.Select(setting => setting.Name);

    /// <param name="setting">Gives a value by its name in the settings file, empty where there is none.</param>
    public static void Apply(Func<string, string> setting)
    {
        foreach (var (name, set) in s_Settings)
            set(setting(name));
    }
}
