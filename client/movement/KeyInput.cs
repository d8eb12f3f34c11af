namespace Client.Movement;

/// <summary>Turns the keyboard and mouse into moves.</summary>
[Pending("movement")]
public partial class KeyInput
{
    public static bool s_PcClickPath;
}
