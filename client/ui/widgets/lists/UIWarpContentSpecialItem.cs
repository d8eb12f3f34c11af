using Engine.UI;

namespace Client.UI;

/// <summary>Marks a panel that a list can take in as its header.</summary>
public sealed class UIWarpContentSpecialItem : Component
{
    [Authored] public string m_Key = "";

    /// <summary>Its height is that of the header.</summary>
    [Authored] public RectTransform? m_ShowObj;

    private bool m_IsPutAway;

    /// <summary>The list no longer shows the panel.</summary>
    internal void PutAway()
    {
        m_IsPutAway |= Owner.ActiveSelf;
        Owner.SetActive(false);
    }

    /// <summary>Shows the panel again, unless somebody else had hidden it.</summary>
    internal void TakeOut()
    {
        if (m_IsPutAway)
            Owner.SetActive(true);
        m_IsPutAway = false;
    }
}
