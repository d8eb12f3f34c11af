namespace Client.UI;

/// <summary>Keeps one of its tabs selected and tells which. Stands on their parent.</summary>
public sealed class YuloTabGroup : Component
{
    public delegate void TabDelegate(int index);

    public TabDelegate? onClick;

    [Authored] public bool m_changeColor;
    [Authored] public Color m_activeColor = Color.White;
    [Authored] public Color m_inactiveColor = Color.White;

    /// <summary>Tells of the selected tab once at the start.</summary>
    [Authored] public bool m_AwakeDelegate = true;

    private List<YuloTab>? m_Tabs;

    /// <summary>In the order of joining, without those that are gone. Those of the template join on first use, for a script may ask before they have started.</summary>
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

    /// <summary>-1 when none is selected.</summary>
    public int selectIndex => tabs.FindIndex(static tab => tab.selected);

    public void AddTab(YuloTab? tab)
    {
        if (!tab.IsAlive() || tabs.Contains(tab))
            return;

        // A copy of the selected tab looks selected, too, and would take no click.
        bool hasSelected = selectIndex >= 0;
        tabs.Add(tab);
        if (hasSelected)
            tab.Mark(isSelected: false);
    }

    public void ClearTabs() => tabs.Clear();

    /// <summary>An index beyond the tabs leaves none selected.</summary>
    public void SetActiveTab(int tabIndex)
    {
        if (tabIndex < 0)
            return;
        var chosen = TabAt(tabIndex);
        SelectNoneBut(chosen);
        chosen?.selected = true;
    }

    /// <summary>Tells of the tab even when it was selected.</summary>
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
        // The pages that go may take tabs with them.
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
