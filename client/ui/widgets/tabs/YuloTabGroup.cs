namespace Client.UI;

/// <summary>Keeps one of its tabs selected and reports which one. It is placed on the parent of the tabs.</summary>
public sealed class YuloTabGroup : Component
{
    public delegate void TabDelegate(int index);

    public TabDelegate? onClick;

    [Authored] public bool m_changeColor;
    [Authored] public Color m_activeColor = Color.White;
    [Authored] public Color m_inactiveColor = Color.White;

    /// <summary>When true, the selected tab is reported once at the start.</summary>
    [Authored] public bool m_AwakeDelegate = true;

    private List<YuloTab>? m_Tabs;

    /// <summary>
    /// The tabs in the order in which they were added. Destroyed tabs are removed here. The tabs of the template are added on first use, because a
    /// script may need them before they have started.
    /// </summary>
    public List<YuloTab> tabs
    {
        get
        {
            if (m_Tabs == null)
            {
                m_Tabs = [];
                AddChildTabs();
            }
            m_Tabs.RemoveAll(static tab => !tab.IsAlive() || tab.Owner.IsLeaving);
            return m_Tabs;
        }
    }

    public int Count => tabs.Count;

    /// <summary>The number of the selected tab, or -1 when none is selected.</summary>
    public int selectIndex => tabs.FindIndex(static tab => tab.selected);

    public void AddTab(YuloTab? tab)
    {
        if (!tab.IsAlive() || tabs.Contains(tab))
            return;

        // A copy of the selected tab is marked as selected too, and would then ignore clicks.
        bool hasSelected = selectIndex >= 0;
        tabs.Add(tab);
        if (hasSelected)
            tab.Mark(isSelected: false);
    }

    public void ClearTabs() => tabs.Clear();

    /// <summary>A number beyond the last tab deselects all tabs.</summary>
    public void SetActiveTab(int tabIndex)
    {
        if (tabIndex < 0)
            return;
        var chosen = TabAt(tabIndex);
        SelectNoneBut(chosen);
        chosen?.selected = true;
    }

    /// <summary>Selects a tab. The selection is reported even if the tab was already selected.</summary>
    public void SetActiveTab(YuloTab? tab)
    {
        if (!tab.IsAlive())
            return;
        SelectNoneBut(null);
        tab.selected = true;
    }

    public void SetTabRedPointActive(int tabIndex, bool value) => TabAt(tabIndex)?.SetRedObjActive(value);

    public void SetTabTagActive(int tabIndex, int index) => TabAt(tabIndex)?.SetTagActive(index);

    public void OnTabClick(YuloTab? tab)
    {
        if (!tab.IsAlive())
            return;
        SelectNoneBut(tab);
        tab.Mark(isSelected: true);
        onClick?.Invoke(Math.Max(tabs.IndexOf(tab), 0));
    }

    protected override void OnStarted()
    {
        if (m_AwakeDelegate && selectIndex >= 0)
            onClick?.Invoke(selectIndex);
    }

    private YuloTab? TabAt(int index) => (uint)index < (uint)tabs.Count ? tabs[index] : null;

    private void SelectNoneBut(YuloTab? kept)
    {
        // Counted anew each time, because pages that are hidden here may destroy tabs.
        for (int i = 0; i < tabs.Count; i++)
            if (tabs[i] != kept)
                tabs[i].Mark(isSelected: false);
    }

    private void AddChildTabs()
    {
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i).GetComponent<YuloTab>() is { Owner.ActiveSelf: true } tab && tab.MayJoin(this))
                AddTab(tab);
    }
}
