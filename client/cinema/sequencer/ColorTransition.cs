using Engine.Animation;
using Engine.UI;

namespace Client.Cinema;

/// <summary>Covers the screen with a picture whose colour goes from one to another.</summary>
public class ColorTransition : GlobalAction
{
    [Authored] public RawImage? target;
    [Authored] public Color From = Color.Black, To = Color.Clear;

    /// <summary>A colour on the way from one to another. A wholly transparent end takes the other's colour, or a fade to white would pass through grey.</summary>
    internal static Color Blend(Color from, Color to, float part)
        => Color.Lerp(from.A == 0 ? to.WithAlpha(0) : from, to.A == 0 ? from.WithAlpha(0) : to, part);

    protected override void Trigger()
    {
        if (!target.IsAlive())
            Log.Error("需要引用Canvas(使用Overlay模式)下的一个RawImage对象");
        Cover(From);
    }

    // Several fades may share a picture. So each shows it anew in every frame that it lasts, and one whose time lies elsewhere doesn't hide it.
    protected override void UpdateTime(float time, float deltaTime) => Cover(Blend(From, To, Duration > 0 ? time / Duration : 1));

    protected override void SetTime(float time, float deltaTime)
    {
        if (time >= 0 && time < Duration)
            Cover(Blend(From, To, time / Duration));
    }

    protected override void End() => target.OrNull()?.Owner.SetActive(false);

    protected override void ReverseTrigger() => End();

    protected override void Stop() => End();

    protected override void ReverseEnd() => Cover(To);

    private void Cover(Color color)
    {
        if (!target.IsAlive())
            return;
        target.Owner.SetActive(true);
        (target.Transform as RectTransform)?.SizeDelta = Canvases.ScreenSize;
        target.Color = color;
    }
}

public sealed class FadeFromBlack : ColorTransition;

public sealed class FadeFromWhite : ColorTransition
{
    public FadeFromWhite() => From = Color.White;
}

public sealed class FadeToBlack : ColorTransition
{
    public FadeToBlack() => (From, To) = (Color.Clear, Color.Black);
}

public sealed class FadeToWhite : ColorTransition
{
    public FadeToWhite() => (From, To) = (Color.Clear, Color.White);
}
