namespace Client.Actor;

/// <summary>Turns a model's head towards the player.</summary>
[Pending("actor")]
public sealed partial class ActorLookAtUser : Component
{
    public static bool s_UpdateLookAt = true;
}
