using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Shows one of several options and opens a list to choose another. The list is a copy of a template below the control. The template is an inactive
/// object that contains a toggle with a label, which is copied for each option.
/// </summary>
public class Dropdown : Selectable, IPointerClickHandler, ISubmitHandler, ICancelHandler
{
    private const int ListOrder = 30000;

    [Authored] public readonly Signal<int> ValueChanged = new();

    [Authored] private List<string> _options = [];
    [Authored] private int _value;
    [Authored] private Label? _captionText;
    [Authored] private RectTransform? _template;

    /// <summary>Stored as authored data, so that a copy of the control knows that the list which was copied with it is open.</summary>
    [Authored] private SceneObject? _list;
    private SceneObject? _blocker;

    /// <summary>
    /// True once code has set the options or the caption. The caption then no longer follows the stored value when the control is enabled.
    /// </summary>
    private bool _hasCaption;

    /// <summary>Setting this changes neither the caption nor the value. An open list closes if the options are different.</summary>
    public IReadOnlyList<string> Options
    {
        get => _options;
        set
        {
            _hasCaption = true;
            if (_options.SequenceEqual(value))
                return;
            _options = [.. value];
            Hide();
        }
    }

    /// <summary>The label that shows the selected option.</summary>
    public Label? CaptionText
    {
        get => _captionText.OrNull();
        set
        {
            _captionText = value;
            RefreshShownValue();
        }
    }

    public RectTransform? Template { get => _template.OrNull(); set => _template = value; }

    /// <summary>The index of the selected option. <see cref="ValueChanged"/> is only sent when it really changes.</summary>
    public int Value
    {
        get => _value;
        set
        {
            if (SetSilently(value))
                ValueChanged.Send(_value);
        }
    }

    public bool IsOpen => _list.IsAlive();

    /// <returns>True if the value has changed.</returns>
    public bool SetSilently(int value)
    {
        value = Math.Clamp(value, 0, Math.Max(0, _options.Count - 1));
        bool changed = _value != value;
        _value = value;
        RefreshShownValue();
        return changed;
    }

    public void SetOptions(IEnumerable<string> options)
    {
        Options = [.. options];
        _value = Math.Clamp(_value, 0, Math.Max(0, _options.Count - 1));
        RefreshShownValue();
    }

    /// <summary>Writes the selected option into the caption.</summary>
    public void RefreshShownValue()
    {
        _hasCaption = true;
        if (CaptionText is { } caption)
            caption.Text = _value < _options.Count ? _options[_value] : "";
    }

    public virtual void OnPointerClick(PointerEvent? e) => Show();

    public virtual void OnSubmit() => Show();

    public virtual void OnCancel() => Hide();

    /// <summary>Opens the list of options.</summary>
    public void Show()
    {
        if (!IsActiveAndEnabled || !IsInteractable || IsOpen || Template is not { } template || Canvases.FindAbove(Transform)?.Root is not { } root)
            return;

        _blocker = MakeBlocker(root);
        _list = template.Owner.Copy(template.Parent);
        _list.Name = "Options";
        BringToFront(_list, ListOrder);
        _list.SetActive(true);
        FillList((RectTransform)_list.Transform);
        KeepOnScreen((RectTransform)_list.Transform, root.Rect);
    }

    // Creates an invisible button behind the list that covers the whole canvas. Pressing it closes the list.
    private SceneObject MakeBlocker(Canvas root)
    {
        var blocker = UI.RectTransform.New("Blocker", root.Transform);
        blocker.Stretch();
        blocker.Owner.AddComponent<Image>().Color = Color.Clear;
        BringToFront(blocker.Owner, ListOrder - 1);
        var button = blocker.Owner.AddComponent<Button>();
        button.Transition = ControlTransition.None;
        button.Clicked.Add(Hide);
        return blocker.Owner;
    }

    private static void BringToFront(SceneObject o, int order)
    {
        var canvas = o.GetOrAddComponent<Canvas>();
        canvas.OverrideSorting = true;
        canvas.SortingOrder = order;
        o.GetOrAddComponent<GraphicRaycaster>();
    }

    private void FillList(RectTransform list)
    {
        if (list.Owner.GetComponentInChildren<Toggle>(includeInactive: true) is not { } pattern)
        {
            Log.Error($"{Owner.Path}: the template of the dropdown has no toggle");
            return;
        }

        var content = pattern.RectTransform.ParentRect!;
        float height = pattern.RectTransform.Rect.Height;
        float margin = MathF.Max(0, content.Rect.Height - height);

        // The content grows, and the first entry stays where the pattern is, whatever that hangs on.
        var first = pattern.RectTransform;
        first.SetInset(1, content.Rect.YMax - first.LocalPosition.Y - first.Rect.YMax, height, fromEnd: true);
        for (int i = 0; i < _options.Count; i++)
            AddEntry(pattern, content, i, height);
        pattern.Owner.SetActive(false);

        content.SetSize(1, height * _options.Count + margin);
        float wanted = content.Rect.Height + MathF.Max(0, list.Rect.Height - FindViewHeight(content));
        if (wanted < list.Rect.Height)
            list.SetSize(1, wanted);
    }

    private static float FindViewHeight(RectTransform content) => content.ParentRect?.Rect.Height ?? content.Rect.Height;

    private void AddEntry(Toggle pattern, RectTransform content, int index, float height)
    {
        var entry = pattern.Owner.Copy(content);
        entry.Name = $"Option {index}: {_options[index]}";
        var rect = (RectTransform)entry.Transform;
        rect.AnchoredPosition = pattern.RectTransform.AnchoredPosition - new Vector2(0, height * index);
        if (entry.GetComponentInChildren<Label>(includeInactive: true) is { } label)
            label.Text = _options[index];
        var toggle = entry.GetComponent<Toggle>()!;
        toggle.SetSilently(index == _value);
        entry.SetActive(true);
        toggle.ValueChanged.Add(_ => Choose(index));
    }

    private void Choose(int index)
    {
        Value = index;
        Hide();
    }

    // If the list would go beyond the lower edge of the screen, it opens upwards instead.
    private void KeepOnScreen(RectTransform list, RectTransform root)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        list.GetWorldCorners(corners);
        if (root.InverseTransformPoint(corners[0]).Y >= root.Rect.Y)
            return;
        var pivot = list.Pivot;
        list.AnchorMin = list.AnchorMin with { Y = 1 - list.AnchorMin.Y };
        list.AnchorMax = list.AnchorMax with { Y = 1 - list.AnchorMax.Y };
        list.Pivot = pivot with { Y = 1 - pivot.Y };
        list.AnchoredPosition = list.AnchoredPosition with { Y = -list.AnchoredPosition.Y };
    }

    public void Hide()
    {
        _list?.Destroy();
        _blocker?.Destroy();
        _list = _blocker = null;
    }

    /// <summary>
    /// Removes the open list that was copied with the control. Its options have no listeners, and there is no button behind it to close it.
    /// </summary>
    private void CloseCopiedList()
    {
        if (_blocker != null)
            return;
        if (_list?.Transform.IsBelow(Transform) == true)
            _list.Destroy();
        _list = null;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        CloseCopiedList();
        if (!_hasCaption)
            RefreshShownValue();
        if (Template is { } template && template.Owner.ActiveSelf && template.Parent == Transform)
            template.Owner.SetActive(false);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Hide();
    }
}
