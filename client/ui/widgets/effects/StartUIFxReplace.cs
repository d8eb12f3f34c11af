namespace Client.UI;

/// <summary>Puts interface effects in the place of the start scene's placeholders.</summary>
[Pending("ui/widgets")]
public static partial class StartUIFxReplace
{
    public static void Replace() { }
}
