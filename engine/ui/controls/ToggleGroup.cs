namespace Engine.UI;

/// <summary>Makes sure that at most one of its toggles is on.</summary>
public sealed class ToggleGroup : Component
{
    [Authored] private bool _allowNone;
    private readonly List<Toggle> _toggles = [];

    /// <summary>When true, pressing the toggle that is on switches it off.</summary>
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

        // Hidden toggles aren't in the group, so several may have been switched on meanwhile. The last of them stays on.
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
