namespace Engine.Device;

/// <summary>The state of the machine's battery.</summary>
public static class Battery
{
    private const string Supplies = "/sys/class/power_supply";

    /// <summary>Charge from 0 to 1; negative when the machine has no battery.</summary>
    public static float Level => Read("capacity") is { } text && int.TryParse(text, out int percent) ? Math.Clamp(percent / 100f, 0, 1) : -1;

    public static BatteryState State => Read("status") switch
    {
        "Charging" => BatteryState.Charging,
        "Discharging" => BatteryState.Discharging,
        "Not charging" => BatteryState.NotCharging,
        "Full" => BatteryState.Full,
        _ => BatteryState.Unknown,
    };

    private static string? Read(string fact)
    {
        if (!Directory.Exists(Supplies))
            return null;
        foreach (string supply in Directory.EnumerateDirectories(Supplies))
            if (DeviceFacts.ReadLine(Path.Combine(supply, "type")) == "Battery" && DeviceFacts.ReadLine(Path.Combine(supply, "scope")) != "Device")
                return DeviceFacts.ReadLine(Path.Combine(supply, fact));
        return null;
    }
}
