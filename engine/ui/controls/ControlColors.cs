/*
 * Holds one colour per control state and looks it up on each call, so a changed field counts from
 * the next lookup.
 */
namespace Engine.UI;

/// <summary>The colours with which a control shows its states.</summary>
[Authored]
public sealed class ControlColors
{
    public Color Normal = Color.White;
    public Color Highlighted = new(0.85f, 0.85f, 0.85f);
    public Color Pressed = new(0.7f, 0.7f, 0.7f);
    public Color Selected = new(0.96f, 0.96f, 0.96f);
    public Color Disabled = new(0.78f, 0.78f, 0.78f, 0.5f);
    public float FadeSeconds = 0.1f;

    /// <summary>
    /// Normal has no arm of its own; it and undefined values reach the last one.
    /// </summary>
    public Color Of(ControlState state) => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => Normal,
    };
}
