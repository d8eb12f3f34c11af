namespace Engine.Device;

/// <summary>Shakes the device in the player's hand; a desktop has nothing to shake.</summary>
public static class Vibration
{
    public static bool IsPresent => false;

    public static void Once()
    {
    }
}
