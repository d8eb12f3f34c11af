namespace Client.Actor;

/// <summary>A part that is shown as a model of its own, with its effect.</summary>
public sealed class ActorElementShowData
{
    public string actorElementPrefab { get; set; } = "";

    public int attachFxID { get; set; }
}
