using Engine.UI;

namespace Client.UI;

/// <summary>Marks a panel that a list can take in as its header.</summary>
public sealed class UIWarpContentSpecialItem : Component
{
    [Authored] public string m_Key = "";

    /// <summary>Its height is that of the header.</summary>
    [Authored] public RectTransform? m_ShowObj;
}
