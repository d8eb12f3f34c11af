/*
 * Lists the charging states of a battery, with Unknown as default.
 */
namespace Engine.Device;

public enum BatteryState
{
    Unknown = 0,
    Charging = 1,
    Discharging = 2,
    NotCharging = 3,
    Full = 4,
}
