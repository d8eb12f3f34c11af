using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Client.UI;

/// <summary>An item of a recycling list. It knows the number of its entry, which sets its position and name.</summary>
public abstract class RecyclingListItem : Component
{
    /// <summary>The names for the entry numbers. They are kept so that scrolling doesn't allocate new strings.</summary>
    private static readonly Dictionary<int, string> s_Names = [];

    [Authored] public SceneObject? m_SelectObj;

    /// <summary>Shown while the item is not selected.</summary>
    [Authored] public SceneObject? m_RejectObj;

    private RecyclingList? warpContent;
    private int index = -1;

    public RecyclingList WarpContent { set => warpContent = value; }

    /// <summary>The number of the entry, or -1 in the pool. Setting it moves the item and requests that the script fill it.</summary>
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
