namespace Engine.Device;

/// <summary>The state of the computer's battery.</summary>
public static class Battery
{
    private const string Supplies = "/sys/class/power_supply";

    // Searched only once, because the battery is queried many times a second.
    private static readonly Lazy<string?> s_folder = new(FindFolder);

    /// <summary>The charge from 0 to 1; negative when there is no battery.</summary>
    public static float Level => Read("capacity") is { } text && int.TryParse(text, out int percent) ? Math.Clamp(percent / 100f, 0, 1) : -1;

    public static BatteryState State => Read("status") switch
    {
        "Charging" => BatteryState.Charging,
        "Discharging" => BatteryState.Discharging,
        "Not charging" => BatteryState.NotCharging,
        "Full" => BatteryState.Full,
        _ => BatteryState.Unknown,
    };

    private static string? Read(string fact) => s_folder.Value is { } folder ? DeviceFacts.ReadLine(Path.Combine(folder, fact)) : null;

    private static string? FindFolder() => Directory.Exists(Supplies) ? Directory.EnumerateDirectories(Supplies).FirstOrDefault(IsOwnBattery) : null;

    private static bool IsOwnBattery(string supply)
        => DeviceFacts.ReadLine(Path.Combine(supply, "type")) == "Battery" && DeviceFacts.ReadLine(Path.Combine(supply, "scope")) != "Device";
}
