namespace Sample.Characters;

public enum Outfit { Wanderer, Gown, Armour }

public enum HairCut { Tail, Loose, Buns }

/// <summary>The appearance of a person. Colours are written as 0xRRGGBB.</summary>
public sealed record FigureLook
{
    public bool IsMan { get; init; }
    public Outfit Outfit { get; init; }
    public HairCut HairCut { get; init; }
    public Iris Iris { get; init; }

    /// <summary>Gives narrower eyes and straighter eyebrows.</summary>
    public bool IsKeen { get; init; }

    /// <summary>Leaves out hair on top of the head, so that a hat fits.</summary>
    public bool HasHat { get; init; }

    public int Complexion { get; init; } = 0xF0C2A4;
    public int Hair { get; init; } = 0x46302E;
    public int Coat { get; init; } = 0x3E9C9A;
    public int Linen { get; init; } = 0xE6DECE;
    public int Sash { get; init; } = 0xD8483C;
    public int Trim { get; init; } = 0xDCAE58;
    public int Leather { get; init; } = 0x54403C;

    /// <summary>Uses a simplified model for crowds and the lowest quality.</summary>
    public bool IsCoarse { get; init; }

    /// <summary>Returns a random appearance for each number, for crowds.</summary>
    public static FigureLook Of(int seed)
    {
        var random = new Random(seed);
        int Pick(params int[] colours) => colours[random.Next(colours.Length)];
        return new FigureLook
        {
            IsMan = random.Next(2) == 0,
            Outfit = (Outfit)random.Next(2),
            HairCut = (HairCut)random.Next(3),
            Iris = (Iris)random.Next(3),
            IsKeen = random.Next(3) == 0,
            Complexion = Pick(0xF0C2A4, 0xDCA880, 0xB8845C, 0xF4CCB4),
            Hair = Pick(0x46302E, 0x7C4A2C, 0x2E3044, 0x8C3C30),
            Coat = Pick(0x3E9C9A, 0xB85450, 0x7C6CB0, 0x6C9860, 0x4C74B0, 0xD8A050),
            Sash = Pick(0xD8483C, 0x34405C, 0xE8B04C),
        };
    }
}
