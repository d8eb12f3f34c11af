namespace Engine.UI;

/// <summary>Puts the children below each other, from the top.</summary>
public sealed class VerticalLayoutGroup : LineLayoutGroup
{
    private protected override int MainAxis => 1;
}
