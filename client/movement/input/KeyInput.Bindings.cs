using Engine.Window;

namespace Solen.Common;

// The table of bindings. Chords that were changed are kept in the preferences.
public sealed partial class KeyInput
{
    private const string PreferencePrefix = "ZK.CustomKey.";

    // Escape is missing on purpose: the frame loop answers it.
    private static readonly (ECustomEvent Id, KeyCode Key)[] s_DefaultKeys =
    [
        (ECustomEvent.MoveUp, KeyCode.Up), (ECustomEvent.MoveDown, KeyCode.Down),
        (ECustomEvent.MoveLeft, KeyCode.Left), (ECustomEvent.MoveRight, KeyCode.Right),
        (ECustomEvent.W, KeyCode.W), (ECustomEvent.S, KeyCode.S), (ECustomEvent.A, KeyCode.A), (ECustomEvent.D, KeyCode.D),
        (ECustomEvent.Space, KeyCode.Space), (ECustomEvent.RideMount, KeyCode.R),
        (ECustomEvent.Mouse0, KeyCode.Mouse0), (ECustomEvent.RightMouse, KeyCode.Mouse1),
        (ECustomEvent.SpeedUp, KeyCode.PadPlus), (ECustomEvent.SpeedDown, KeyCode.PadMinus),
    ];

    private readonly CustomEvent?[] CustomEventArray = new CustomEvent?[(int)ECustomEvent.Count];

    /// <summary>Binds the handlers, each to its stored chord or else to its default key.</summary>
    public void InitDefaultCustom()
    {
        for (var id = ECustomEvent.MoveUp; id <= ECustomEvent.D; id++)
            SetCustomMoveEvent(id, MoveStartInput, MoveKeyDownInput, MoveEndInput);
        SetCustomEvent(ECustomEvent.Space, OnSpace);
        SetCustomEvent(ECustomEvent.RideMount, RideMount);
        SetCustomEvent(ECustomEvent.Mouse0, OnMouse0);
        SetCustomEvent(ECustomEvent.RightMouse, OnClickRightMouse);
        SetCustomEvent(ECustomEvent.SpeedUp, SpeedUpInput);
        SetCustomEvent(ECustomEvent.SpeedDown, SpeedDownInput);

        foreach (var (id, key) in s_DefaultKeys)
            SetCustomKey(id, KeyCode.None, KeyCode.None, KeyCode.None, key, isReadLocal: true);
    }

    public void ResetDefalutCustom()
    {
        foreach (var (id, key) in s_DefaultKeys)
            SetCustomKey(id, KeyCode.None, KeyCode.None, KeyCode.None, key);
    }

    /// <summary>Makes a new binding, which has no chord yet.</summary>
    public void SetCustomEvent(ECustomEvent id, Action<ECustomEvent>? down) => NewBinding(id)?.SetCustomEvent(id, down);

    public void SetCustomMoveEvent(ECustomEvent id, Action<ECustomEvent>? start, Action<ECustomEvent>? move, Action<ECustomEvent>? end)
        => NewBinding(id)?.SetCustomMoveEvent(id, start, move, end);

    /// <summary>Gives a binding its chord, and stores that.</summary>
    /// <param name="isReadLocal">The chord is only the default: a stored one holds over it, and nothing is stored.</param>
    public void SetCustomKey(ECustomEvent id, KeyCode ctrl, KeyCode alt, KeyCode shift, KeyCode key, bool isReadLocal = false)
    {
        if (BindingOf(id) is not { } binding)
            return;

        binding.SetCustomKey(ctrl, alt, shift, key);
        if (!isReadLocal)
            SaveLocalCustomKey(id, ctrl, alt, shift, key);
        else if (PrefsUtils.GetInts(PreferencePrefix + (int)id) is [int storedCtrl, int storedAlt, int storedShift, int storedKey]
            && new SCustom((KeyCode)storedKey, (KeyCode)storedCtrl, (KeyCode)storedAlt, (KeyCode)storedShift) is { CanBePressed: true } stored)
            binding.SetCustomKey(stored.Ctrl, stored.Alt, stored.Shift, stored.Key);
    }

    public void SaveLocalCustomKey(ECustomEvent id, KeyCode ctrl, KeyCode alt, KeyCode shift, KeyCode key)
        => PrefsUtils.SetInts(PreferencePrefix + (int)id, [(int)ctrl, (int)alt, (int)shift, (int)key]);

    /// <summary>The name of the first other event that has this chord, or null.</summary>
    public string? GetConflictCustomEvent(ECustomEvent own, KeyCode ctrl, KeyCode alt, KeyCode shift, KeyCode key)
    {
        var chord = new SCustom(key, ctrl, alt, shift);
        return Array.Find(CustomEventArray, other => other?.GetMyCustomKey() == chord && other.GetMyECustomEvent() != own)?.GetMyECustomEvent().ToString();
    }

    private CustomEvent? BindingOf(ECustomEvent id) => (uint)id < CustomEventArray.Length ? CustomEventArray[(int)id] : null;

    private CustomEvent? NewBinding(ECustomEvent id)
    {
        BindingOf(id)?.Release();
        return (uint)id < CustomEventArray.Length ? CustomEventArray[(int)id] = new CustomEvent() : null;
    }
}
