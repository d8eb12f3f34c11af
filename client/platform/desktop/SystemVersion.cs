namespace Client.Platform.Desktop;

/// <summary>The system's interface level. This one needs no question before notifications are shown.</summary>
public static class SystemVersion
{
    public static int SDK_INT = 30;
}
