namespace Client.Combat;

/// <summary>Fights for the player.</summary>
[Pending("combat")]
public partial class LogicUserAutoFightState
{
    public static bool sEnableSkillBreakSkill = true;
    public static bool s_autoXp;
    public static bool s_autoSwitch;
    public static bool s_autoLongHou;
    public static bool s_autoInvalid;
    public static bool s_autoView;
    public static bool s_autoRange;
    public static float s_autoRangeDis;
    public static bool s_autoPet;
    public static bool s_autoQiBao;

    /// <summary>Slots that it may not use.</summary>
    public static readonly HashSet<int> s_banAutoSlot = [];

    /// <summary>Kinds of skills that it may not use, by slot.</summary>
    public static readonly Dictionary<int, HashSet<int>> s_banAutoSlotSkill = [];
}
