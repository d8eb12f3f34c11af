namespace Client.Entity;

/// <summary>Why an entity is hidden. Each reason has one writer, and the entity is shown again when none is left.</summary>
[Flags]
public enum EHideReason
{
    None = 0,

    /// <summary>A buff makes it invisible, and the local player's team does not see through it.</summary>
    Invisible = 1 << 0,

    /// <summary>The scripts leave it out: a scene without pets, an object of a task that has not begun.</summary>
    Rules = 1 << 1,

    /// <summary>It is switched off.</summary>
    Switch = 1 << 2,

    /// <summary>It goes with somebody whom it can't follow now, such as a pet whose owner swims.</summary>
    LeftBehind = 1 << 3,

    /// <summary>The camera looks at the building site in its place.</summary>
    Building = 1 << 4,
}
