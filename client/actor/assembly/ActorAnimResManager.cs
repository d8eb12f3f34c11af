namespace Client.Actor;

/// <summary>Keeps one kind of the parts of models.</summary>
[Pending("actor/assembly")]
public sealed partial class ActorAnimResManager : ActorResManager<ActorAnimResManager>
{
}
