namespace Engine.Animation;

/// <summary>
/// Something that happens at a moment of a <see cref="Cutscene"/>. Items are components on objects below it.
/// Game code derives from the four kinds: <see cref="GlobalEvent"/>, <see cref="GlobalAction"/>, <see cref="ActorEvent"/> and <see cref="ActorAction"/>.
/// </summary>
public abstract class CutsceneItem : Component
{
    /// <summary>Seconds from the beginning of the cutscene.</summary>
    [Authored] public float StartTime;

    /// <summary>What the item has done stays when the cutscene stops.</summary>
    [Authored] public bool KeepsResult;

    /// <summary>The cutscene that plays this item.</summary>
    public Cutscene? Cutscene { get; internal set; }

    /// <summary>The group in which the item stands, which names its actors.</summary>
    public CutsceneGroup? Group { get; internal set; }

    public virtual float EndTime => StartTime;

    internal ItemPhase Phase { get; set; }

    /// <summary>Notes down what the item is going to change, so that it can be put back when the cutscene stops.</summary>
    protected internal virtual void Record(CutsceneRecord record) { }

    internal ItemPhase PhaseAt(float time) => time < StartTime ? ItemPhase.Before : time < EndTime ? ItemPhase.During : ItemPhase.After;

    /// <summary>Tells the item, each of its actors in turn.</summary>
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
