namespace Client.Actor;

/// <summary>The model of a character.</summary>
[Pending("actor")]
public partial class CharacterInstance : ActorInstance
{
    public static bool s_enableHitEffect = true;
}
