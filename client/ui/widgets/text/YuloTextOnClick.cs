using System.Numerics;

namespace Client.UI;

/// <summary>Acts on clicks on the links of a rich text.</summary>
[Pending("ui/widgets/text")]
public sealed partial class YuloTextOnClick : Component
{
    public static Action<string, Vector3>? OnClickTextEventAction;
}
