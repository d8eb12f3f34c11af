namespace Client.Presentation;

/// <summary>An effect as it is written in scripts and tables: "name", "name:soundId" or "name:soundId:depth". A part that isn't a number counts as 0.</summary>
public readonly record struct FxString(string Name, int AudioID, int Depth)
{
    public static FxString Parse(string text)
    {
        string[] parts = text.Split(':');
        return new FxString(parts[0], Number(parts, 1), Number(parts, 2));
    }

    private static int Number(string[] parts, int index) => index < parts.Length && int.TryParse(parts[index], out int value) ? value : 0;
}
