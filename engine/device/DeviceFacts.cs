using System.Globalization;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Engine.Device;

/// <summary>What is known of the machine. Read once on first use; a fact that the system hides answers a neutral value.</summary>
public static class DeviceFacts
{
    private static readonly Lazy<string> s_processor = new(() => FromProcessorList("model name") ?? FromProcessorList("Hardware") ?? "Unknown processor");
    private static readonly Lazy<int> s_frequency = new(ReadFrequency);
    private static readonly Lazy<int> s_memory = new(() => (int)(MemoryLine("MemTotal") / 1024));
    private static readonly Lazy<string> s_uniqueId = new(MakeUniqueId);
    private static readonly Lazy<string> s_model = new(() => ReadLine("/sys/class/dmi/id/product_name") ?? "Desktop");

    public static string Name => Environment.MachineName;

    public static string Model => s_model.Value;

    /// <summary>The kind of device, as reports name it.</summary>
    public static string Kind => "Desktop";

    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>The processor's name as its maker sells it.</summary>
    public static string Processor => s_processor.Value;

    /// <summary>Highest clock in MHz, 0 when unknown.</summary>
    public static int ProcessorFrequency => s_frequency.Value;

    /// <summary>Memory in MiB.</summary>
    public static int Memory => s_memory.Value;

    /// <summary>Memory that programs may still take, in MiB.</summary>
    public static int FreeMemory => (int)(MemoryLine("MemAvailable") / 1024);

    /// <summary>The same text on every start on this machine and for this user, and no key to either.</summary>
    public static string UniqueId => s_uniqueId.Value;

    /// <summary>Filled in by the drawing once it runs.</summary>
    public static GraphicsFacts Graphics { get; set; } = new();

    /// <summary>Hottest reading of the processor in degrees Celsius, null when there is no sensor.</summary>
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

    // The machine's own id stays private: only a digest of it, mixed with user and product, leaves this class.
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
