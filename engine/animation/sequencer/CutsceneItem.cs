namespace Engine.Animation;

/// <summary>
/// An element of a <see cref="Cutscene"/>. Items are components on the objects below it. Game code derives from one of the four kinds:
/// <see cref="GlobalEvent"/>, <see cref="GlobalAction"/>, <see cref="ActorEvent"/> and <see cref="ActorAction"/>.
/// </summary>
public abstract class CutsceneItem : Component
{
    /// <summary>Seconds from the start of the cutscene.</summary>
    [Authored] public float StartTime;

    /// <summary>When true, the item's changes are not undone when the cutscene stops.</summary>
    [Authored] public bool KeepsResult;

    /// <summary>The cutscene that plays this item.</summary>
    public Cutscene? Cutscene { get; internal set; }

    /// <summary>The group that contains the item.</summary>
    public CutsceneGroup? Group { get; internal set; }

    public virtual float EndTime => StartTime;

    internal ItemPhase Phase { get; set; }

    /// <summary>Stores what the item is going to change, so that it can be restored when the cutscene stops.</summary>
    protected internal virtual void Record(CutsceneRecord record) { }

    internal ItemPhase PhaseAt(float time) => time < StartTime ? ItemPhase.Before : time < EndTime ? ItemPhase.During : ItemPhase.After;

    /// <summary>Calls the item's method for an event; items for actors are called once for each actor.</summary>
    internal abstract void Tell(ItemCall call, float time, float delta);
}

internal enum ItemPhase
{
    Before,
    During,
    After,
}

internal enum ItemCall
{
    Trigger,
    UpdateTime,
    End,
    Reverse,
    ReverseTrigger,
    ReverseEnd,
    SetTime,
    Pause,
    Resume,
    Stop,
}
