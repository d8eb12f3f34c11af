using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Handles the header: another panel that is shown inside the list, above the first line. It is destroyed together with the list and loaded again
/// when needed.
/// </summary>
public partial class UIWarpContent
{
    /// <summary>The parent of the header, at the top of the content.</summary>
    [Authored] public RectTransform? m_SpecialShowNode;

    private UIWarpContentSpecialItem? m_UIWarpContentSpecialItem;
    private bool m_ShowSpecialNode;

    /// <summary>The room that the header takes.</summary>
    private Vector2 Header => new(0, m_ShowSpecialNode && m_SpecialShowNode.IsAlive() ? m_SpecialShowNode.SizeDelta.Y : 0);

    public void SetSpecialShow(string key, SceneObject? panelObject)
    {
        if (!panelObject.IsAlive() || !m_SpecialShowNode.IsAlive())
            return;
        if (m_UIWarpContentSpecialItem.OrNull() is { } embedded)
        {
            m_ShowSpecialNode = embedded.m_Key == key;
            if (m_ShowSpecialNode)
                return;
            embedded.PutAway();
        }
        if (panelObject.Transform is not RectTransform panel)
            return;

        m_ShowSpecialNode = true;
        panel.SetParent(m_SpecialShowNode, keepWorldPlace: false);
        panel.ResetLocal();
        panel.Stretch();
        m_UIWarpContentSpecialItem = panelObject.GetComponent<UIWarpContentSpecialItem>();
        m_UIWarpContentSpecialItem?.TakeOut();
        if (m_UIWarpContentSpecialItem is not { m_ShowObj: { IsDestroyed: false } shown } header)
        {
            Log.Error("未挂接脚本UIWarpContentSpecialItem或者未设置显示对象！");
            return;
        }

        header.m_Key = key;
        m_SpecialShowNode.SizeDelta = m_SpecialShowNode.SizeDelta with { Y = shown.Rect.Height };
        Init(dataCount, keepPos: false);
    }

    public void RemoveSpecialShow()
    {
        if (!m_ShowSpecialNode)
            return;
        m_ShowSpecialNode = false;
        m_UIWarpContentSpecialItem.OrNull()?.PutAway();
        m_UIWarpContentSpecialItem = null;
        Init(dataCount, keepPos: false);
    }
}
