namespace Client.Actor;

/// <summary>The registry of all models.</summary>
[Pending("actor")]
public static partial class ActorManager
{
    public static bool useInstancePool;
}
