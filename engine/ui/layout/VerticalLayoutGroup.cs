namespace Engine.UI;

/// <summary>Arranges its children in a column, from top to bottom.</summary>
public sealed class VerticalLayoutGroup : LineLayoutGroup
{
    private protected override int MainAxis => 1;
}
