namespace Engine.Assets;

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
