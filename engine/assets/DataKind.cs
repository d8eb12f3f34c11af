namespace Engine.Assets;

/// <summary>The type of a stored value. The numbers are stored in the bundles.</summary>
public enum DataKind : byte
{
    None,
    Bool,
    Int,
    Float,
    Text,

    /// <summary>Several numbers that belong together, such as a vector, a colour or a rotation.</summary>
    Numbers,
    Curve,
    List,
    Record,
    Asset,

    /// <summary>An object in the same tree.</summary>
    Object,

    /// <summary>A component in the same tree.</summary>
    Component,
}
