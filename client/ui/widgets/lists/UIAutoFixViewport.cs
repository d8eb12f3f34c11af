using Engine.UI;

namespace Client.UI;

/// <summary>Makes the visible area of a list as wide as a whole number of cells, and sets that number as the list's cells per line.</summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class UIAutoFixViewport : Component
{
    /// <summary>The rectangle that limits the width.</summary>
    [Authored] public RectTransform? ViewRoot;
    [Authored] public float ViewOffset;
    [Authored] public float AutoFitSizeOffset;
    [Authored] public UIWarpContent? WarpContent;

    private int m_ViewSize;

    /// <summary>Makes the component fit the area again in the next frame.</summary>
    public void Reset()
    {
        WarpContent ??= Owner.GetComponentInChildren<UIWarpContent>(includeInactive: true);
        m_ViewSize = 0;
    }

    /// <summary>Calculates how many cells fit and how wide they are together. Returns false when not even one fits.</summary>
    public static bool CalculateFixMaxPerLine(float room, float cellSize, float cellSpaceSize, out int count, out float fitted)
    {
        float pitch = cellSize + cellSpaceSize;
        count = pitch > 0 ? (int)MathF.Floor((room + cellSpaceSize) / pitch) : 0;
        fitted = MathF.Ceiling(pitch * count - cellSpaceSize);
        return count > 0;
    }

    protected override void OnCreated() => Reset();

    protected override void OnUpdate()
    {
        if (!ViewRoot.IsAlive() || WarpContent.OrNull() is not { } list)
            return;
        int room = (int)MathF.Ceiling(ViewRoot.Rect.Size[list.Across] + ViewOffset);
        if (room == m_ViewSize)
            return;

        m_ViewSize = room;
        if (!CalculateFixMaxPerLine(room, list.Cell[list.Across], list.Gap[list.Across], out int count, out float fitted))
            return;
        ((RectTransform)Transform).SetSize(list.Across, fitted + AutoFitSizeOffset);
        list.ResetElementPerLine(count);
    }
}
