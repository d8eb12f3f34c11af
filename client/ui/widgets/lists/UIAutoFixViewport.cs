using Engine.UI;

namespace Client.UI;

/// <summary>Makes the view of a list as wide as a whole number of cells, and tells the list how many those are.</summary>
[NeedsTransform(typeof(RectTransform))]
public sealed class UIAutoFixViewport : Component
{
    /// <summary>The room there is.</summary>
    [Authored] public RectTransform? ViewRoot;
    [Authored] public float ViewOffset;
    [Authored] public float AutoFitSizeOffset;
    [Authored] public UIWarpContent? WarpContent;

    private int m_ViewSize;

    /// <summary>Fits again in the next frame.</summary>
    public void Reset()
    {
        WarpContent ??= Owner.GetComponentInChildren<UIWarpContent>(includeInactive: true);
        m_ViewSize = 0;
    }

    /// <summary>False when not even one cell fits.</summary>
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
