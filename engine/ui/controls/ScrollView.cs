using System.Numerics;

namespace Engine.UI;

public enum ScrollMovement
{
    /// <summary>The content can be dragged without limits.</summary>
    Unrestricted,

    /// <summary>The content can be pulled beyond its ends and springs back.</summary>
    Elastic,

    /// <summary>The content stops at its ends.</summary>
    Clamped,
}

/// <summary>
/// Scrolls content that is larger than the visible area, by dragging, the mouse wheel and scrollbars. Scrolling down moves the content up, scrolling
/// right moves it to the left.
/// </summary>
[NeedsTransform(typeof(RectTransform))]
public partial class ScrollView : Component, IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler
{
    /// <summary>
    /// Sent at most once per frame, after all updates, when the position or size of the content has changed. Carries
    /// <see cref="NormalizedPosition"/>.
    /// </summary>
    [Authored] public readonly Signal<Vector2> ValueChanged = new();

    [Authored] private RectTransform? _content;
    [Authored] private RectTransform? _viewport;
    [Authored] private bool _horizontal = true;
    [Authored] private bool _vertical = true;
    [Authored] private ScrollMovement _movement = ScrollMovement.Elastic;
    [Authored] private float _elasticity = 0.1f;
    [Authored] private bool _inertia = true;
    [Authored] private float _decelerationRate = 0.135f;
    [Authored] private float _scrollSensitivity = 40;
    [Authored] private Scrollbar? _horizontalScrollbar;
    [Authored] private Scrollbar? _verticalScrollbar;

    private static readonly Vector2 s_nowhere = new(float.NaN);

    private Vector2 _askedWhileHidden = s_nowhere;
    private Vector2 _positionWhenAsked;
    private Rect _seenContent;
    private Rect _seenView;
    private Vector2 _velocity;
    private Vector2 _lastPosition;
    private Vector2 _dragStart;
    private Vector2 _contentStart;
    private Vector2 _contentDragged;
    private DragHold _drag;
    private bool _scrolling;

    public RectTransform RectTransform => (RectTransform)Transform;

    public RectTransform? Content { get => _content.OrNull(); set => _content = value; }

    /// <summary>The visible area. If none is set, it is the scroll view's own rectangle.</summary>
    public RectTransform Viewport { get => _viewport.OrNull() ?? RectTransform; set => _viewport = value; }

    public bool Horizontal { get => _horizontal; set => _horizontal = value; }

    public bool Vertical { get => _vertical; set => _vertical = value; }

    public ScrollMovement Movement { get => _movement; set => _movement = value; }

    /// <summary>About how many seconds the content needs to spring back.</summary>
    public float Elasticity { get => _elasticity; set => _elasticity = value; }

    /// <summary>When true, the content keeps moving for a while after a fast drag.</summary>
    public bool Inertia { get => _inertia; set => _inertia = value; }

    /// <summary>The part of the speed that is left after a second.</summary>
    public float DecelerationRate { get => _decelerationRate; set => _decelerationRate = value; }

    /// <summary>How many units one step of the mouse wheel scrolls.</summary>
    public float ScrollSensitivity { get => _scrollSensitivity; set => _scrollSensitivity = value; }

    public Scrollbar? HorizontalScrollbar
    {
        get => _horizontalScrollbar.OrNull();
        set => Connect(ref _horizontalScrollbar, value, OnHorizontalBar);
    }

    public Scrollbar? VerticalScrollbar
    {
        get => _verticalScrollbar.OrNull();
        set => Connect(ref _verticalScrollbar, value, OnVerticalBar);
    }

    /// <summary>In units per second.</summary>
    public Vector2 Velocity { get => _velocity; set => _velocity = value; }

    public bool IsDragging => _drag.IsHeld;

    /// <summary>
    /// 0 at the left and bottom end, 1 at the right and top end, and beyond these while the content is pulled past its ends. Always 0 when all
    /// content is visible.
    /// </summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalNormalizedPosition, VerticalNormalizedPosition);
        set
        {
            SetNormalizedPosition(value.X, 0);
            SetNormalizedPosition(value.Y, 1);
        }
    }

    public float HorizontalNormalizedPosition { get => GetNormalizedPosition(0); set => SetNormalizedPosition(value, 0); }

    public float VerticalNormalizedPosition { get => GetNormalizedPosition(1); set => SetNormalizedPosition(value, 1); }

    public void StopMovement() => _velocity = Vector2.Zero;

    /// <summary>
    /// Sets the normalized position of an axis. The layout of a hidden view may not be final, so the position is set again when it becomes visible.
    /// </summary>
    public void ScrollTo(float value, int axis)
    {
        SetNormalizedPosition(value, axis);
        _askedWhileHidden[axis] = Owner.IsActive ? float.NaN : value;
        _positionWhenAsked = Content?.AnchoredPosition ?? default;
    }

    private void ScrollWhereAsked(RectTransform content)
    {
        var asked = _askedWhileHidden;
        _askedWhileHidden = s_nowhere;
        if (content.AnchoredPosition != _positionWhenAsked)
            return;
        LayoutRebuild.Settle(content);
        for (int axis = 0; axis < 2; axis++)
            if (!float.IsNaN(asked[axis]))
                SetNormalizedPosition(asked[axis], axis);
    }

    private float GetNormalizedPosition(int axis)
    {
        Rect view = Viewport.Rect, content = ContentRect;
        float hidden = content.Size[axis] - view.Size[axis];
        return hidden <= 0.01f ? 0 : (view.Min[axis] - content.Min[axis]) / hidden;
    }

    private void SetNormalizedPosition(float value, int axis)
    {
        _askedWhileHidden[axis] = float.NaN;
        if (Content is not { } content)
            return;
        Rect view = Viewport.Rect, now = ContentRect;
        float hidden = now.Size[axis] - view.Size[axis];

        // Content that fits completely stays at its start, where it would spring back to anyway. That is 0 (left) on the horizontal axis and 1 (top)
        // on the vertical one.
        if (hidden <= 0 && _movement != ScrollMovement.Unrestricted)
            value = axis;
        float change = view.Min[axis] - value * hidden - now.Min[axis];
        if (MathF.Abs(change) < 0.01f)
            return;
        var position = content.AnchoredPosition;
        position[axis] += change;
        content.AnchoredPosition = position;
        _velocity[axis] = 0;
    }

    /// <summary>The rectangle around the content, in the viewport's space.</summary>
    private Rect ContentRect
    {
        get
        {
            if (Content is not { } content)
                return default;
            if (content.Parent == Viewport && content.LocalRotation.IsIdentity)
            {
                var scale = content.LocalScale.XY();
                return new Rect(content.LocalPosition.XY() + content.Rect.Min * scale, content.Rect.Size * scale);
            }

            Span<Vector3> corners = stackalloc Vector3[4];
            content.GetWorldCorners(corners);
            var min = new Vector2(float.MaxValue);
            var max = new Vector2(float.MinValue);
            foreach (var corner in corners)
            {
                var place = Viewport.InverseTransformPoint(corner).XY();
                min = Vector2.Min(min, place);
                max = Vector2.Max(max, place);
            }
            return Rect.FromMinMax(min, max);
        }
    }

    /// <summary>Returns how far the content would have to move back to fill the view, if it were first moved by this much.</summary>
    private Vector2 FindOvershoot(Vector2 move)
    {
        if (_movement == ScrollMovement.Unrestricted)
            return Vector2.Zero;
        Rect view = Viewport.Rect, content = ContentRect;
        Vector2 min = content.Min + move, max = content.Max + move, back = Vector2.Zero;
        if (_horizontal)
            back.X = min.X > view.X || content.Width <= view.Width ? view.X - min.X : max.X < view.XMax ? view.XMax - max.X : 0;

        // A list that is shorter than its view is aligned to the top.
        if (_vertical)
            back.Y = max.Y < view.YMax || content.Height <= view.Height ? view.YMax - max.Y : min.Y > view.Y ? view.Y - min.Y : 0;
        return new Vector2(MathF.Abs(back.X) < 0.01f ? 0 : back.X, MathF.Abs(back.Y) < 0.01f ? 0 : back.Y);
    }

    private void Connect(ref Scrollbar? field, Scrollbar? value, Action<float> listener)
    {
        field.OrNull()?.ValueChanged.Remove(listener);
        field = value;
        if (IsActiveAndEnabled)
            value?.ValueChanged.Add(listener);
    }

    private void OnHorizontalBar(float value) => SetNormalizedPosition(value, 0);

    private void OnVerticalBar(float value) => SetNormalizedPosition(value, 1);

    protected internal override void OnEnabled()
    {
        HorizontalScrollbar?.ValueChanged.Add(OnHorizontalBar);
        VerticalScrollbar?.ValueChanged.Add(OnVerticalBar);
        _lastPosition = Content?.AnchoredPosition ?? default;
    }

    protected internal override void OnDisabled()
    {
        HorizontalScrollbar?.ValueChanged.Remove(OnHorizontalBar);
        VerticalScrollbar?.ValueChanged.Remove(OnVerticalBar);
        _drag.End(null);
        _velocity = Vector2.Zero;
    }
}
