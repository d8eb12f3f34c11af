using Engine.UI;

namespace Client.UI;

/// <summary>A slider that also reports when it is pressed and released.</summary>
public sealed class SliderEx : Slider
{
    [Authored] public readonly Signal onDown = new();
    [Authored] public readonly Signal onUp = new();

    public override void OnPointerDown(PointerEvent? e)
    {
        base.OnPointerDown(e);
        onDown.Send();
    }

    public override void OnPointerUp(PointerEvent? e)
    {
        base.OnPointerUp(e);
        onUp.Send();
    }
}
