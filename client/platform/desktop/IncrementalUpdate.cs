namespace Client.Platform.Desktop;

/// <summary>The starter of the phone's incremental updates, which the desktop does not have.</summary>
public static class IncrementalUpdate
{
    public static void LebianCheck(int k)
    {
    }
}
