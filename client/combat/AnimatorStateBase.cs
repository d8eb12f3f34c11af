namespace Client.Combat;

/// <summary>One state of a character's animation.</summary>
[Pending("combat")]
public abstract partial class AnimatorStateBase
{
    /// <summary>Set by the registry on the frames in which every state checks whether it is over.</summary>
    public static bool s_ForceCheckOver;
}
