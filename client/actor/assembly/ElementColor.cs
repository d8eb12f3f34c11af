namespace Client.Actor;

/// <summary>The dye of one channel of a part, counted from 1.</summary>
public readonly record struct ElementColor(int part, Color color)
{
    public static Color NotDyed => new(-1, -1, -1);

    public bool IsDyed => color is { R: >= 0, G: >= 0, B: >= 0 };
}
