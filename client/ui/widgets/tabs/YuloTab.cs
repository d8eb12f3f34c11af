using Engine.UI;

namespace Client.UI;

/// <summary>One tab in a row of tabs. It has a selected and an unselected look, a red notification point and further marks.</summary>
public sealed class YuloTab : Component
{
    [Authored] private bool m_Selected;

    /// <summary>When true, clicking the selected tab reports the selection again.</summary>
    [Authored] private bool m_Repeatable;
    [Authored] private SceneObject? m_SelectObj;
    [Authored] private SceneObject? m_RejectObj;
    [Authored] private SceneObject? m_ActiveObj;
    [Authored] private SceneObject? m_RedPointObj;
    [Authored] private YuloTabGroup? m_TabGroup;
    [Authored] private bool m_autoFindLabel = true;
    [Authored] private List<Label?> m_TextList = [];
    [Authored] private List<SceneObject?> m_TagObjList = [];
    [Authored] public readonly Signal onClick = new();

    private bool mRedPointInited;

    public SceneObject? selectObj { get => m_SelectObj.OrNull(); set => m_SelectObj = value; }

    public SceneObject? rejectObj { get => m_RejectObj.OrNull(); set => m_RejectObj = value; }

    public SceneObject? activeObj { get => m_ActiveObj.OrNull(); set => m_ActiveObj = value; }

    public SceneObject? redPointObj { get => m_RedPointObj.OrNull(); set => m_RedPointObj = value; }

    public bool autoFindLabel { get => m_autoFindLabel; set => m_autoFindLabel = value; }

    public bool repeatable { get => m_Repeatable; set => m_Repeatable = value; }

    public RectTransform? rectTransform => Transform as RectTransform;

    /// <summary>The group of the tab. When none is set, it is the one on the parent object, which is created if necessary.</summary>
    public YuloTabGroup? tabGroup
    {
        get
        {
            if (!m_TabGroup.IsAlive())
                tabGroup = Transform.Parent?.Owner.GetOrAddComponent<YuloTabGroup>();
            return m_TabGroup;
        }
        set
        {
            m_TabGroup = value;
            value?.AddTab(this);
        }
    }

    public bool selected
    {
        get => m_Selected;
        set
        {
            if (!m_Repeatable && value == m_Selected)
                return;
            m_Selected = value;
            Refresh(only_refresh: false);
        }
    }

    /// <summary>Updates the tab's look. With only_refresh false, a selected tab also reports its selection.</summary>
    public void Refresh(bool only_refresh)
    {
        activeObj?.SetActive(m_Selected);
        selectObj?.SetActive(m_Selected);
        rejectObj?.SetActive(!m_Selected);
        RefreshLabelColor();
        if (only_refresh || !m_Selected || tabGroup is not { } group)
            return;
        group.OnTabClick(this);
        onClick.Send();
    }

    public void OnClick()
    {
        bool isAgain = m_Selected && m_Repeatable;
        selected = true;
        if (isAgain)
            onClick.Send();
    }

    public void SetRedObjActive(bool value)
    {
        mRedPointInited = true;
        redPointObj?.SetActive(value);
    }

    /// <summary>Shows one of the tag marks and hides the others.</summary>
    public void SetTagActive(int index)
    {
        for (int i = 0; i < m_TagObjList.Count; i++)
            m_TagObjList[i].OrNull()?.SetActive(i == index);
    }

    public Label? GetUILabelByIndex(int index) => (uint)index < (uint)m_TextList.Count ? m_TextList[index].OrNull() : null;

    public void RefreshLabelColor()
    {
        if (tabGroup is not { m_changeColor: true } group)
            return;
        if (m_TextList.Count == 0 && m_autoFindLabel)
            m_TextList.AddRange(Owner.GetComponentsInChildren<Label>(includeInactive: true).Where(label => label.Owner != Owner));
        foreach (var label in m_TextList)
            label.OrNull()?.Color = m_Selected ? group.m_activeColor : group.m_inactiveColor;
    }

    /// <summary>Changes the selection without calling any listener.</summary>
    internal void Mark(bool isSelected)
    {
        if (m_Selected == isSelected)
            return;
        m_Selected = isSelected;
        Refresh(only_refresh: true);
    }

    internal bool MayJoin(YuloTabGroup group) => !m_TabGroup.IsAlive() || m_TabGroup == group;

    protected override void OnCreated()
    {
        if (!mRedPointInited)
            redPointObj?.SetActive(false);
    }

    protected override void OnStarted()
    {
        EventTriggerListener.Get(Owner).onClick.Add(OnClick);
        tabGroup?.AddTab(this);
        Refresh(only_refresh: true);
    }
}
