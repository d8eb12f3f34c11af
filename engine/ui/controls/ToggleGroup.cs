namespace Engine.UI;

/// <summary>Keeps at most one of its toggles on.</summary>
public sealed class ToggleGroup : Component
{
    [Authored] private bool _allowNone;
    private readonly List<Toggle> _toggles = [];

    /// <summary>Whether the toggle that is on can be turned off by pressing it again.</summary>
    public bool AllowNone
    {
        get => _allowNone;
        set => _allowNone = value;
    }

    public Toggle? Active => _toggles.Find(static t => t.IsOn);

    internal void Add(Toggle toggle)
    {
        if (_toggles.Contains(toggle))
            return;
        _toggles.Add(toggle);
        if (!toggle.IsOn)
            return;

        // Hidden toggles don't know of each other: of those that were turned on meanwhile the last one counts.
        if (Active is { } other && other.TurnedOn > toggle.TurnedOn)
            toggle.SetSilently(false);
        else
            TurnOffOthers(toggle, tell: false);
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal bool MayTurnOff(Toggle toggle) => _allowNone || _toggles.Exists(t => t != toggle && t.IsOn);

    internal void TurnOffOthers(Toggle chosen, bool tell)
    {
        foreach (var toggle in _toggles.ToArray())
        {
            if (toggle == chosen)
                continue;
            if (tell)
                toggle.IsOn = false;
            else
                toggle.SetSilently(false);
        }
    }
}
