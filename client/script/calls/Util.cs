using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Engine.Device;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Small functions for scripts: time, hashes, folders, logging and publishing information.</summary>
[ScriptClass("Util")]
public static partial class Util
{
    private static string mLocalPBDataPath = "";

    /// <summary>The value with which scripts compare missing objects of the client.</summary>
    public static object? nil => null;

    public static string DataPath => ResourcePath.persistentBundlePath;

    public static bool IsWifi => Network.Kind == NetworkKind.Local;

    /// <summary>The folder of the configuration data; empty until it is known how resources are loaded.</summary>
    public static string PBDataPath
    {
        get
        {
            if (mLocalPBDataPath.Length == 0)
                mLocalPBDataPath = ResourceConst.s_LoadType switch
                {
                    ELoadType.ELoad_AssetBundle => $"{ResourcePath.persistentConfDataBundlePath}/config_dat/",
                    ELoadType.ELoad_Resources => $"{Folders.Package}/../conf/config_dat/",
                    _ => "",
                };
            return mLocalPBDataPath;
        }
    }

    public static float Random(float min, float max) => GameRandom.Range(min, max);

    /// <summary>Milliseconds since 1970 (UTC).</summary>
    public static long GetTime() => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    /// <summary>Seconds since 1970 (UTC).</summary>
    public static int GetTimeStamp() => (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    public static double GetVelmarTime() => Time.Now;

    public static double GetVelmarRealtimeSinceStartup() => Time.RealSinceStart;

    public static string md5(string source) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(source)));

    public static string md5file(string file)
    {
        try
        {
            using var content = File.OpenRead(ScriptReach.File(file));
            return Convert.ToHexStringLower(MD5.HashData(content));
        }
        catch (Exception e)
        {
            throw new IOException("md5file() fail, error:" + e.Message, e);
        }
    }

    public static void ClearMemory() => AppFacade.Instance.LuaManager?.LuaGC();

    public static string WWWStreamingAssetsPath() => ResourcePath.wwwStreamingAssetsPath;

    public static void Log(string str) => Engine.Log.Info(str);

    public static void LogWarning(string str) => Engine.Log.Warning(str);

    public static void LogError(string str) => Engine.Log.Error(str);

    public static void LoadLuaContent(string content, string chunkName) => AppFacade.Instance.LuaManager?.LoadLuaContent(content, chunkName);

    /// <summary>The encoded information about the sales channel. Throws before the settings have been read.</summary>
    public static void GetPublishInfo(out byte[] buffer) => buffer = Encode(ApplicationSetting.channelInfo);

    /// <summary>The encoded information about the platform. Throws before the settings have been read.</summary>
    public static void GetPlatformInfo(out byte[] buffer) => buffer = Encode(ApplicationSetting.platformInfo);

    public static string GetPublishInfoJson() => ChannelSetting.channelInfoJson;

    /// <summary>
    /// Plain script numbers are floating-point. Whole ones are converted to integers, because formats like "{0:D2}" accept only those.
    /// </summary>
    public static string StringFormat(string format, object?[] args)
        => string.Format(CultureInfo.InvariantCulture, format, Array.ConvertAll(args, arg => arg is double number && (long)number == number ? (long)number : arg));

    private static byte[] Encode(WireRecord? record) => (record ?? throw new InvalidOperationException("The settings have not been read yet.")).Encode();
}
