/*
 * Runs a device through a fixed chain of tests, in which the first that decides ends the search.
 * CalculateLevel lowers the names, reads the document and tries each test; the processor goes
 * before the graphics device. GetLevelInfo looks up both of these, using MatchNum to read a model
 * number. Each decision is added through RecordCalculate to the shared CalculateResult, which
 * CalculateLevel starts afresh.
 */
using System.Text.RegularExpressions;
using Engine.Device;

namespace Client.Core;

/// <summary>Grades a device by the document "android_hardware": emulators, too little memory, known devices, processor, graphics.</summary>
public static partial class AndroidHardware
{
    /// <summary>The grade when nothing else decides.</summary>
    public const int Default_Level = 1;

    /// <summary>
    /// Both failure values must stay negative, because GetLevelInfo skips a family on any number
    /// below 0.
    /// </summary>
    private const int NoMatch = -1;
    private const int NoNumber = -2;
    /// <summary>
    /// The patterns come from the document, and one that backtracks heavily would otherwise hold up
    /// the caller.
    /// </summary>
    private static readonly TimeSpan s_LongestMatch = TimeSpan.FromSeconds(5);

    /// <summary>How the grade was found, for reports.</summary>
    public static string CalculateResult { get; private set; } = "";

    public static void CalculateLevel(string device, string cpu, string gpu, int memSize, out int level, out int special_id)
    {
        // Set before the document is read, so that without it the caller still gets grade 1 and
        // special id 0.
        level = Default_Level;
        special_id = 0;
        CalculateResult = $"[{device}]";
        // MatchNum respects case and gets its family names in lower case, so the hardware names
        // must be lowered too.
        device = device.ToLowerInvariant();
        cpu = cpu.ToLowerInvariant();
        gpu = gpu.ToLowerInvariant();
        if (XmlCfgManager.GetInstance().GetXmlConfigByName<CfgAndroidHardWare>("android_hardware") is not { } hardware)
            return;

        if (hardware.check_simulator && CheckSimulator())
        {
            SolenAdapterSetting.isSimulator = true;
            (level, special_id) = (hardware.simulator_level, hardware.simulator_special);
            RecordCalculate(level, special_id, "Simulator", "", "");
        }
        else if (memSize < hardware.mem_threshold)
        {
            // The special id stays 0, and the device's own entry is not looked at.
            level = (int)EDeviceLevel.JiDi;
            RecordCalculate(level, special_id, "mem", "", "");
        }
        else if (GetDeviceInfo(hardware, device) is { } known)
        {
            (level, special_id) = (known.quality, known.special_id);
            RecordCalculate(level, special_id, "device", device, known.name);
        }
        else if ((GetLevelInfo(hardware, cpu, is_cpu: true) ?? GetLevelInfo(hardware, gpu, is_cpu: false)) is { } part)
            (level, special_id) = (part.quality, part.special_id);
        else
            RecordCalculate(level, special_id, "unknown", cpu, gpu);
    }

    /// <summary>Emulators name a processor family that no phone has.</summary>
    public static bool CheckSimulator()
    {
        string processorType = DeviceFacts.Processor;
        Log.Info($"CheckSimulator processorType：{processorType}");
        // The blank after the second name is part of the test: x86 at the very end of the text
        // does not fit.
        return processorType.Contains("x86-64", StringComparison.OrdinalIgnoreCase) || processorType.Contains("x86 ", StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>
    /// The whole name must be equal. Entries without a name are passed over, or an empty device
    /// name would fit them.
    /// </summary>
    public static CfgAndroidDeviceInfo? GetDeviceInfo(CfgAndroidHardWare hardware, string device_name)
        => hardware.device.Find(known => known.name.Length > 0 && known.name.Equals(device_name, StringComparison.OrdinalIgnoreCase));

    /// <summary>The entry that fits a processor or a graphics device, by the number behind its family's name or by a part of its own name.</summary>
    public static CfgAndroidLevelInfo? GetLevelInfo(CfgAndroidHardWare? hardware, string hardware_name, bool is_cpu)
    {
        if (hardware == null || string.IsNullOrEmpty(hardware_name))
            return null;
        string kind = is_cpu ? "cpu" : "gpu";
        foreach (var family in is_cpu ? hardware.cpu : hardware.gpu)
        {
            // Rows with a name of their own also need a number behind the family's name, since a
            // negative result skips the whole family.
            int number = MatchNum(hardware_name, family.name.ToLowerInvariant());
            if (number < 0)
                continue;
            // The first fitting row wins, so order matters. A row without a name goes by its
            // range, both ends included: 640 fits 600 to 640.
            foreach (var info in family.info)
                if (info.name.Length == 0 && info.min <= number && number <= info.max)
                {
                    // Recorded here because CalculateLevel writes no record of its own for a
                    // processor or graphics match.
                    RecordCalculate(info.quality, info.special_id, kind + "_id", hardware_name, $"{info.min}-{info.max}");
                    return info;
                }
                else if (info.name.Length > 0 && hardware_name.Contains(info.name, StringComparison.OrdinalIgnoreCase))
                {
                    RecordCalculate(info.quality, info.special_id, kind + "_name", hardware_name, info.name);
                    return info;
                }
        }
        // Reached also when a family matched but none of its rows fitted, as the loop then goes on
        // to the next family.
        return null;
    }

    /// <summary>The first number behind a pattern; negative when there is none. A pattern that is malformed matches nothing.</summary>
    public static int MatchNum(string hardware_name, string key)
    {
        // An empty key would match at the start of the text and yield a number that belongs to no
        // family.
        if (string.IsNullOrEmpty(hardware_name) || string.IsNullOrEmpty(key))
            return NoMatch;
        try
        {
            // The key goes in unescaped and so acts as a regular expression. For the key "ab" and
            // the name "ab-x 12 v3", the text behind is "-x 12 v3", and the number 12.
            var behind = Regex.Match(hardware_name, $@"(?<={key})([\s\S]+)", RegexOptions.None, s_LongestMatch);
            if (!behind.Success)
                return NoMatch;
            var digits = FirstNumber().Match(behind.Value);
            return digits.Success ? int.Parse(digits.ValueSpan) : NoNumber;
        }
        catch (OverflowException exception)
        {
            // Digits beyond the range of int, such as 2147483648, end here and count as no number.
            Log.Exception(exception, $"reading the number behind {key} in {hardware_name}");
            return NoNumber;
        }
        catch (Exception exception) when (exception is ArgumentException or RegexMatchTimeoutException)
        {
            Log.Exception(exception, $"looking for {key} in {hardware_name}");
            return NoMatch;
        }
    }

    public static void RecordCalculate(int level, int special_id, string cal_type, string device_info, string cfg_info)
    {
        // Appends to what is there, so a phone short of memory gives "[name] [JiDi 0] [mem] []
        // []".
        CalculateResult = $"{CalculateResult} [{(EDeviceLevel)level} {special_id}] [{cal_type}] [{device_info}] [{cfg_info}]";
        Log.Info(CalculateResult);
    }

    /// <summary>
    /// Takes only the digits 0 to 9, because \d would also match digits of other scripts, which
    /// int.Parse rejects.
    /// </summary>
    [GeneratedRegex(@"[0-9]+")]
    private static partial Regex FirstNumber();
}
