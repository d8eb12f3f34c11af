namespace Sample.Characters;

/// <summary>
/// The appearances from which the parts for players are made. Body 1, hair 1 and head 1 come from the first appearance of a gender, and so on.
/// </summary>
public static class PlayerLooks
{
    public const int HeadCount = 2;

    /// <summary>The colour from which the eyebrows are made. Every head can be worn with every hair, so it suits them all.</summary>
    public const int Eyebrows = 0x46302E;

    public static readonly FigureLook[] Women =
    [
        new(),
        new() { Outfit = Outfit.Gown, HairCut = HairCut.Loose, Iris = Iris.Jade, IsKeen = true, Hair = 0x34344C, Coat = 0xEE8CA0, Sash = 0x9C3C64 },
        new() { Outfit = Outfit.Armour, HairCut = HairCut.Buns, Hair = 0x84492E, Coat = 0x3C4868 },
    ];

    public static readonly FigureLook[] Men =
    [
        new() { IsMan = true, Iris = Iris.Slate, Hair = 0x303244, Coat = 0x3E62A8, Sash = 0xE0A040 },
        new() { IsMan = true, Outfit = Outfit.Gown, HairCut = HairCut.Loose, IsKeen = true, Hair = 0x9CA0B4, Coat = 0x6CA898, Sash = 0x2E5058 },
        new() { IsMan = true, Outfit = Outfit.Armour, HairCut = HairCut.Buns, Hair = 0x46302E, Coat = 0x503C48, Sash = 0xB83834 },
    ];
}
