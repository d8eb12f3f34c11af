/*
 * Shows one answer and passes its index to the panel when it is clicked. The panel calls Show to
 * take an item and Hide to release it, and the active state of the owner marks which items are
 * taken.
 */
using Engine.UI;

namespace Client.Cinema;

/// <summary>One answer in the dialog panel's menu, which reuses it. Its children are "Text" and "fx".</summary>
public sealed class UICinemaDialogMenuItem : Component
{
    private int m_Index;
    private Action<int>? m_ClickFunc;

    public bool m_IsActive => Owner.ActiveSelf;

    private UIFxController? m_FxController => Transform.Find("fx")?.GetComponent<UIFxController>();

    public void Show(int index, string text, Action<int> clickFunc)
    {
        (m_Index, m_ClickFunc) = (index, clickFunc);
        Owner.SetActive(true);
        Transform.Find("Text")?.GetComponent<Label>()?.Text = text;
        // Ends an effect that may still run from the item's previous use.
        m_FxController?.Stop();
    }

    public void Hide() => Owner.SetActive(false);

    public void DrawAttention()
    {
        if (m_IsActive)
            m_FxController?.Play(isClear: false, restart: true);
    }

    /// <summary>
    /// Registered once per item; Show only swaps index and callback, so reuse doesn't pile up
    /// listeners.
    /// </summary>
    protected override void OnCreated() => EventTriggerListener.Get(Owner).onClick.Add(OnClickMenu);

    private void OnClickMenu() => m_ClickFunc?.Invoke(m_Index);
}
