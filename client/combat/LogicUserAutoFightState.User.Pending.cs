namespace Client.Combat;

// What the local player needs of it.
public partial class LogicUserAutoFightState
{
    [Pending("combat")] public static LogicUserAutoFightState? s_Inst;
}
