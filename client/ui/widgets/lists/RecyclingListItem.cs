using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Client.UI;

/// <summary>On each item of a list: knows its entry, and stands and is named accordingly.</summary>
public abstract class RecyclingListItem : Component
{
    /// <summary>Made once for all lists, so that scrolling over known entries allocates nothing.</summary>
    private static readonly Dictionary<int, string> s_Names = [];

    [Authored] public SceneObject? m_SelectObj;

    /// <summary>Shows while the item is not selected.</summary>
    [Authored] public SceneObject? m_RejectObj;

    private RecyclingList? warpContent;
    private int index = -1;

    public RecyclingList WarpContent { set => warpContent = value; }

    /// <summary>Setting it places the item and has it filled soon. -1 in the pool.</summary>
    public int Index
    {
        get => index;
        set
        {
            index = value;
            UpdatePosition();
            Owner.Name = CollectionsMarshal.GetValueRefOrAddDefault(s_Names, value, out _) ??= value.ToString("00", CultureInfo.InvariantCulture);
            if (value < 0)
                return;
            OnPlaced();
            warpContent?.FillSoon(this);
        }
    }

    public void UpdatePosition() => Transform.LocalPosition = warpContent?.GetLocalPositionByIndex(index) ?? default;

    public void Clear()
    {
        if (index >= 0)
            warpContent?.TellCleared(Owner, index);
        index = -1;
        Transform.LocalPosition = Vector3.Zero;
        Owner.Name = "-1";
        SetSelect(active: false);
    }

    public virtual void SetSelect(bool active)
    {
        m_SelectObj.OrNull()?.SetActive(active);
        m_RejectObj.OrNull()?.SetActive(!active);
    }

    protected virtual void OnPlaced() { }
}
