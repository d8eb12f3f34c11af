using Engine.UI;

namespace Client.UI;

/// <summary>Marks a panel that can be shown as the header of a list.</summary>
public sealed class UIWarpContentSpecialItem : Component
{
    [Authored] public string m_Key = "";

    /// <summary>Its height becomes the header's height.</summary>
    [Authored] public RectTransform? m_ShowObj;

    private bool m_IsPutAway;

    /// <summary>Hides the panel, because the list no longer shows it.</summary>
    internal void PutAway()
    {
        m_IsPutAway |= Owner.ActiveSelf;
        Owner.SetActive(false);
    }

    /// <summary>Shows the panel again if <see cref="PutAway"/> had hidden it.</summary>
    internal void TakeOut()
    {
        if (m_IsPutAway)
            Owner.SetActive(true);
        m_IsPutAway = false;
    }
}
