namespace Client.UI;

/// <summary>Text with pictures and links.</summary>
[Pending("ui/widgets")]
public partial class YuloRichText
{
    public static string s_HrefColor = "";
}
