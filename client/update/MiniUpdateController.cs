namespace Client.Update;

/// <summary>Downloads in the background.</summary>
[Pending("update")]
public partial class MiniUpdateController
{
    public static bool s_UseGraceBreakThread = true;
}
