namespace Client.Scene;

/// <summary>Places that set something off.</summary>
[Pending("scene")]
public static partial class DynamicTrigger
{
    public static int s_DynamicTriggerCount;
}
