using Engine.UI;

namespace Client.Cinema;

/// <summary>What the panels of cutscenes share. They are open for the whole cutscene, and show something only when it tells them to.</summary>
public abstract class UICinemaPanelBase : UIPanelBase
{
    protected override void OnRegisterUIEvent() { }

    protected override void OnShow() => OnClose();

    /// <summary>Empties a slot that this panel has filled, so that no cutscene waits for a panel that is gone.</summary>
    protected void Leave<T>(ref T? slot) where T : Delegate
    {
        if (slot?.Target == this)
            slot = null;
    }

    protected static void Show(SceneObject? element, bool isShown) => element.OrNull()?.SetActive(isShown);

    protected static void Write(Label? label, string? text) => label.OrNull()?.Text = text ?? "";

    protected static Typewriter? TypewriterOf(Label? label) => label.OrNull()?.GetComponent<Typewriter>();

    /// <summary>Ends the typing of a text, however long it is.</summary>
    protected static void RevealGlyphs(Label? label, int leastCount)
    {
        if (label.IsAlive())
            label.Owner.GetOrAddComponent<LimitVisibleCharacters>().visibleCharacterCount = Math.Max(leastCount, label.Text.Length + 1);
    }

    protected static void OnClick(SceneObject? element, Action action)
    {
        if (element.IsAlive())
            EventTriggerListener.Get(element).onClick.Add(action);
    }
}
