namespace Client.UI;

/// <summary>The atlases of icons.</summary>
[Pending("ui/framework")]
public static partial class AtlasManager
{
    public static int s_Level;

    public static void Init() { }
}
