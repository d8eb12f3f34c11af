namespace Engine.Device;

/// <summary>Makes the device vibrate. A desktop computer can't do that.</summary>
public static class Vibration
{
    public static bool IsPresent => false;

    public static void Once()
    {
    }
}
