namespace Client.UI;

/// <summary>A running line of text.</summary>
[Pending("ui/widgets")]
public partial class PaoMaDengText
{
    public static float s_MoveSpeed = 200;
    public static float s_StayTime = 2;
}
