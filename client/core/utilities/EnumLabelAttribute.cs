namespace Client.Core;

/// <summary>How a content tool shows an enumeration or one of its members. The running game does not read it.</summary>
[AttributeUsage(AttributeTargets.Enum | AttributeTargets.Field)]
public sealed class EnumLabelAttribute(string label, params int[] order) : Attribute
{
    public readonly string label = label;
    public readonly int[] order = order;
}
