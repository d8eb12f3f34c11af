namespace Client.Entity;

/// <summary>Why an entity is hidden. Each reason has one writer, who takes back only that, and the entity is shown again when none is left.</summary>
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

    // The reasons from here on hide the entity only for a while: its body disappears at once, and the entity doesn't become a fake.

    /// <summary>The player talks to somebody.</summary>
    Talk = 1 << 5,

    /// <summary>Partners do something together, and only their kind is shown.</summary>
    PartnerAction = 1 << 6,

    /// <summary>A special attack is shown without the player's pets.</summary>
    SpecialAttack = 1 << 7,

    /// <summary>The scripts show only one.</summary>
    AllButOne = 1 << 8,

    /// <summary>The scripts hide this one.</summary>
    Chosen = 1 << 9,

    /// <summary>The scripts hide all creatures of its row.</summary>
    Row = 1 << 10,

    /// <summary>A cutscene has a figure of its own for the player.</summary>
    Cutscene = 1 << 11,

    /// <summary>The player photographs the scene alone.</summary>
    Photo = 1 << 12,

    /// <summary>The three that scripts can give. An entity that they name to be shown again is free of all of them.</summary>
    ByScripts = AllButOne | Chosen | Row,

    OffStage = Talk | PartnerAction | SpecialAttack | ByScripts | Cutscene | Photo,
}
