namespace Client.Combat;

/// <summary>The buffs of a character.</summary>
[Pending("combat")]
public partial class BuffModule
{
    public static int s_stateBuffType;
    public static bool s_CheckState;
}
