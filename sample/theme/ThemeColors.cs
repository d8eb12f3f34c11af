using Engine;

namespace Sample.Theme;

/// <summary>The colours of the game's interface: ink, paper, jade and gold, and red for important things.</summary>
public static class ThemeColors
{
    public static readonly Color Ink = Hex(0x171c22);
    public static readonly Color InkSoft = Hex(0x2a323b);
    public static readonly Color InkMist = Hex(0x55616b);
    public static readonly Color Paper = Hex(0xf6efdf);
    public static readonly Color PaperShade = Hex(0xe8dbc0);
    public static readonly Color PaperDeep = Hex(0xcdb98f);
    public static readonly Color Jade = Hex(0x2f7d6d);
    public static readonly Color JadeDeep = Hex(0x184f47);
    public static readonly Color JadeLight = Hex(0x8fd0bd);
    public static readonly Color Gold = Hex(0xc9a35b);
    public static readonly Color GoldLight = Hex(0xf3dfa9);
    public static readonly Color GoldDeep = Hex(0x83632e);
    public static readonly Color Cinnabar = Hex(0xb23a2b);
    public static readonly Color CinnabarDeep = Hex(0x7c211a);
    public static readonly Color Azure = Hex(0x3b6fa8);

    /// <summary>For text on paper.</summary>
    public static readonly Color TextDark = Hex(0x2f2820);
    public static readonly Color TextFaded = Hex(0x7d6f5a);

    /// <summary>For text on ink and jade.</summary>
    public static readonly Color TextLight = Hex(0xf7eed8);

    private static Color Hex(uint rgb) => Color32.FromPacked(rgb << 8 | 255);
}
