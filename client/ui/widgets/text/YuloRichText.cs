using Engine.UI;

namespace Client.UI;

/// <summary>Text with pictures and links.</summary>
[Pending("ui/widgets")]
public partial class YuloRichText : Label
{
    public static string s_HrefColor = "";
}
