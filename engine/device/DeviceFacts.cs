using System.Globalization;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Engine.Device;

/// <summary>Information about the computer. It is read once, when it is first needed. What can't be determined has a neutral value.</summary>
public static class DeviceFacts
{
    private static readonly Lazy<string> s_processor = new(() => FromProcessorList("model name") ?? FromProcessorList("Hardware") ?? "Unknown processor");
    private static readonly Lazy<int> s_frequency = new(ReadFrequency);
    private static readonly Lazy<int> s_memory = new(() => (int)(MemoryLine("MemTotal") / 1024));
    private static readonly Lazy<string> s_uniqueId = new(MakeUniqueId);
    private static readonly Lazy<string> s_model = new(() => ReadLine("/sys/class/dmi/id/product_name") ?? "Desktop");

    public static string Name => Environment.MachineName;

    public static string Model => s_model.Value;

    /// <summary>The kind of device, as used in reports.</summary>
    public static string Kind => "Desktop";

    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>The name of the processor.</summary>
    public static string Processor => s_processor.Value;

    /// <summary>The maximum frequency of the processor in MHz; 0 when unknown.</summary>
    public static int ProcessorFrequency => s_frequency.Value;

    /// <summary>The size of the memory in MiB.</summary>
    public static int Memory => s_memory.Value;

    /// <summary>The memory that is still available, in MiB.</summary>
    public static int FreeMemory => (int)(MemoryLine("MemAvailable") / 1024);

    /// <summary>A text that is always the same for this user on this computer. Neither can be identified from it.</summary>
    public static string UniqueId => s_uniqueId.Value;

    /// <summary>Set by the renderer when it starts.</summary>
    public static GraphicsFacts Graphics { get; set; } = new();

    /// <summary>The highest temperature reported by the computer's sensors, in degrees Celsius; null when there is no sensor.</summary>
    public static float? Temperature
    {
        get
        {
            float? hottest = null;
            if (!Directory.Exists("/sys/class/thermal"))
                return null;
            foreach (string zone in Directory.EnumerateDirectories("/sys/class/thermal", "thermal_zone*"))
                if (int.TryParse(ReadLine(Path.Combine(zone, "temp")), out int thousandths))
                    hottest = Math.Max(hottest ?? float.MinValue, thousandths / 1000f);
            return hottest;
        }
    }

    private static int ReadFrequency()
    {
        if (int.TryParse(ReadLine("/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq"), out int kilohertz))
            return kilohertz / 1000;
        return float.TryParse(FromProcessorList("cpu MHz"), CultureInfo.InvariantCulture, out float megahertz) ? (int)megahertz : 0;
    }

    // The id of the computer must stay private, so only a hash of it together with the user and the product is used.
    private static string MakeUniqueId()
    {
        string machine = ReadLine("/etc/machine-id") ?? Environment.MachineName;
        byte[] digest = SHA256.HashData(Encoding.UTF8.GetBytes($"{machine}/{Environment.UserName}/{Product.Identifier}"));
        return Convert.ToHexStringLower(digest.AsSpan(0, 16));
    }

    private static string? FromProcessorList(string name) => ValueAfterColon("/proc/cpuinfo", name);

    private static long MemoryLine(string name)
    {
        string? value = ValueAfterColon("/proc/meminfo", name);
        return value is not null && long.TryParse(value.Replace(" kB", ""), out long kibibytes) ? kibibytes : 0;
    }

    private static string? ValueAfterColon(string file, string name)
    {
        if (!File.Exists(file))
            return null;
        foreach (string line in File.ReadLines(file))
            if (line.StartsWith(name, StringComparison.Ordinal) && line.IndexOf(':') is > 0 and var colon)
                return line[(colon + 1)..].Trim();
        return null;
    }

    internal static string? ReadLine(string file)
    {
        try
        {
            return File.Exists(file) && File.ReadLines(file).FirstOrDefault()?.Trim() is { Length: > 0 } line ? line : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
