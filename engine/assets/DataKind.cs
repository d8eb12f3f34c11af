namespace Engine.Assets;

/// <summary>What a stored value is. The numbers stand in the bundles.</summary>
public enum DataKind : byte
{
    None,
    Bool,
    Int,
    Float,
    Text,

    /// <summary>A few numbers that belong together: a vector, colour or rotation.</summary>
    Numbers,
    Curve,
    List,
    Record,
    Asset,

    /// <summary>An object of the same tree.</summary>
    Object,

    /// <summary>A component of the same tree.</summary>
    Component,
}
