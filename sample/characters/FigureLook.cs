using Engine;

namespace Sample.Characters;

public enum HairCut
{
    Tail,
    Loose,
    Short,
}

/// <summary>What tells one figure from another.</summary>
public sealed record FigureLook
{
    public Color Skin { get; init; } = new(0.96f, 0.8f, 0.69f);
    public Color Hair { get; init; } = new(0.2f, 0.13f, 0.12f);
    public Color Coat { get; init; } = new(0.24f, 0.42f, 0.47f);
    public Color Trim { get; init; } = new(0.93f, 0.8f, 0.5f);
    public Color Trousers { get; init; } = new(0.88f, 0.86f, 0.82f);
    public Color Boots { get; init; } = new(0.3f, 0.2f, 0.16f);

    public HairCut HairCut { get; init; }

    /// <summary>The coat reaches down to the ankles.</summary>
    public bool HasGown { get; init; }

    public bool HasHat { get; init; }

    /// <summary>1 for the usual build; a little more or less for broad and slender ones.</summary>
    public float Breadth { get; init; } = 1;

    /// <summary>The fineness of the surface in metres: 0.02 gives about 17,000 vertices, 0.045 for crowds 3,000.</summary>
    public float Cell { get; init; } = 0.02f;

    /// <summary>A look for each number, for crowds.</summary>
    public static FigureLook Of(int seed)
    {
        var random = new Random(seed);
        Color Pick(params Color[] colours) => colours[random.Next(colours.Length)];
        return new FigureLook
        {
            Skin = Pick(new(0.96f, 0.8f, 0.69f), new(0.88f, 0.68f, 0.54f), new(0.68f, 0.47f, 0.35f), new(0.98f, 0.85f, 0.77f)),
            Hair = Pick(new(0.2f, 0.13f, 0.12f), new(0.45f, 0.26f, 0.14f), new(0.85f, 0.78f, 0.7f), new(0.12f, 0.12f, 0.17f), new(0.6f, 0.2f, 0.16f)),
            Coat = Pick(new(0.24f, 0.42f, 0.47f), new(0.56f, 0.27f, 0.27f), new(0.41f, 0.36f, 0.52f), new(0.33f, 0.45f, 0.34f), new(0.82f, 0.79f, 0.74f), new(0.72f, 0.54f, 0.35f)),
            Trim = Pick(new(0.93f, 0.8f, 0.5f), new(0.95f, 0.94f, 0.9f), new(0.25f, 0.2f, 0.24f)),
            Breadth = 0.94f + random.NextSingle() * 0.14f,
            HairCut = (HairCut)random.Next(3),
            HasGown = random.Next(2) == 0,
            HasHat = random.Next(4) == 0,
        };
    }
}
