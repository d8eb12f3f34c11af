namespace Engine.UI;

/// <summary>Arranges its children side by side.</summary>
public sealed class HorizontalLayoutGroup : LineLayoutGroup
{
    private protected override int MainAxis => 0;
}
