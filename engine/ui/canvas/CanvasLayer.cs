using System.Runtime.InteropServices;

namespace Engine.UI;

/// <summary>
/// The elements of one canvas in drawing order, and the batches made from them. Refreshing it is cheap while no element changes or moves.
/// </summary>
internal sealed partial class CanvasLayer : IDisposable
{
    private readonly Canvas _canvas;
    private readonly List<LayerEntry> _entries = [];

    /// <summary>True when nothing from the last time can be reused.</summary>
    private bool _isNew = true;

    public CanvasLayer(Canvas canvas) => _canvas = canvas;

    public Canvas Canvas => _canvas;

    /// <summary>False when the canvas was disabled after the last rebuild.</summary>
    public bool IsShown => _canvas.IsActiveAndEnabled;

    /// <summary>True when elements were added or removed, or have changed their order.</summary>
    public bool IsTreeStale { get; set; } = true;

    /// <summary>The elements from back to front.</summary>
    public ReadOnlySpan<LayerEntry> Entries => CollectionsMarshal.AsSpan(_entries);

    public void Refresh()
    {
        if (IsTreeStale)
        {
            IsTreeStale = false;
            _entries.Clear();
            Walk(_canvas.Transform, CanvasGroup.AlphaAbove(_canvas.Transform), 0);
            _isNew = true;
        }
        if (FindChanges() || _isNew)
            BuildBatches();
        _isNew = false;
    }

    private void Walk(Transform at, float alpha, int maskDepth)
    {
        if (!at.Owner.IsActive)
            return;
        if (at is not RectTransform rect)
        {
            WalkChildren(at, alpha, maskDepth);
            return;
        }
        if (rect.Canvas is { } canvas && canvas != _canvas && (canvas.IsLayer || !canvas.IsActiveAndEnabled))
            return;

        if (rect.Group is { IsActiveAndEnabled: true } group)
            alpha = group.IgnoreParentGroups ? group.Alpha : alpha * group.Alpha;

        var renderer = rect.Renderer is { IsActiveAndEnabled: true } ? rect.Renderer : null;
        bool masks = renderer != null && rect.Mask is { IsMasking: true };
        if (renderer != null)
        {
            if (masks && rect.Mask!.ShowsGraphic)
                _entries.Add(new LayerEntry { Renderer = renderer, Alpha = alpha, MaskDepth = maskDepth });
            _entries.Add(new LayerEntry { Renderer = renderer, Alpha = alpha, MaskDepth = maskDepth, Step = masks ? StencilStep.Open : StencilStep.Show });
        }
        WalkChildren(rect, alpha, masks ? maskDepth + 1 : maskDepth);
        if (masks)
            _entries.Add(new LayerEntry { Renderer = renderer!, Alpha = alpha, MaskDepth = maskDepth, Step = StencilStep.Close });
    }

    private void WalkChildren(Transform at, float alpha, int maskDepth)
    {
        for (int i = 0; i < at.ChildCount; i++)
            Walk(at.GetChild(i), alpha, maskDepth);
    }

    private bool FindChanges()
    {
        bool changed = false;
        foreach (ref var entry in CollectionsMarshal.AsSpan(_entries))
        {
            var renderer = entry.Renderer;
            int version = renderer.Transform.Version;
            if (!renderer.IsDirty && entry.SeenVersion == version)
                continue;
            entry.SeenVersion = version;
            entry.Changed = changed = true;
        }

        // A mask is in the list more than once, so the marks are only cleared after all entries were checked.
        if (changed)
            foreach (ref readonly var entry in CollectionsMarshal.AsSpan(_entries))
                entry.Renderer.IsDirty = false;
        return changed;
    }

    public void Dispose() => _mesh.Destroy();
}
