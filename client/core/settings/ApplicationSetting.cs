using PBProto;

namespace Client.Core;

/// <summary>What holds for the whole application and is needed before anything else runs: versions, channel, addresses, server.</summary>
public static partial class ApplicationSetting
{
    public const string s_ServerIDKey = "ZK.ServerID";
    public const string s_GatewayIDKey = "ZK.GatewayD";

    /// <summary>The publisher's channel, as the package names it.</summary>
    public static string s_Channel = "";

    public static PbCfgPlatformInfo? platformInfo;
    public static PbCfgChannelInfoSetting? channelInfo;
    public static PbCfgPublishSrvlistSetting? srvListSetting;

    /// <summary>Only set when its signature is valid.</summary>
    public static RootURLConfig? rootUrlConfig;

    public static PlatFormURLConfig? platformUrlConfig;
    public static ResVersion? resVersion;
    public static HotCodeVersion? hotCodeVersion;

    /// <summary>Set by the updater.</summary>
    public static List<PbCfgPublishVersionLimit2>? server_limit;

    public static uint gameId;

    /// <summary>The server and gateway that were chosen last.</summary>
    public static int serverID;
    public static int gatewayID;

    /// <summary>False once the application ends.</summary>
    public static bool is_playing = true;

    /// <summary>The application has lost the focus.</summary>
    public static bool is_background;

    /// <summary>This is the first start after the installation.</summary>
    public static bool s_IsInstallApp;

    /// <summary>The scripts have initialised their managers.</summary>
    public static bool s_IsLuaReady;

    private static bool s_IsVerifyed;

    /// <summary>Whether the signature of the package's root address holds.</summary>
    public static bool IsVerifyed() => s_IsVerifyed;
}
