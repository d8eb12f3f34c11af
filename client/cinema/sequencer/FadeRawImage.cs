/*
 * The picture is switched on for the span of the action, and its colour is worked out anew from
 * the time in UpdateTime. SetTime serves jumps, so it settles the visibility before the colour.
 */
using Engine.Animation;
using Engine.UI;

namespace Client.Cinema;

/// <summary>Fades a picture in over the first quarter of its time and out over the last.</summary>
public sealed class FadeRawImage : GlobalAction
{
    private const float FadingPart = 0.25f;

    [Authored] public RawImage? target;
    [Authored] public Color tint = Color.Grey;

    protected override void OnCreated() => End();

    protected override void Trigger() => Show(isShown: true);

    /// <summary>
    /// The distance to the nearer end is divided by a quarter of the duration. With a duration of
    /// 8, time 1 gives 1 / 2 = 0.5 and time 7 the same, while 2 to 6 give 1 or more. A duration of
    /// 0 gives 0 and avoids the division.
    /// </summary>
    protected override void UpdateTime(float time, float deltaTime)
        => target.OrNull()?.Color = ColorTransition.Blend(Color.Clear, tint, Duration > 0 ? Math.Min(time, Duration - time) / (Duration * FadingPart) : 0);

    protected override void SetTime(float time, float deltaTime)
    {
        // Must come before UpdateTime, since Show also resets the colour to clear.
        Show(isShown: time >= 0 && time <= Duration);
        UpdateTime(time, deltaTime);
    }

    protected override void End() => Show(isShown: false);

    protected override void Stop() => End();

    protected override void ReverseTrigger() => End();

    protected override void ReverseEnd() => Trigger();

    private void Show(bool isShown)
    {
        if (target.IsAlive())
            (target.Enabled, target.Color) = (isShown, Color.Clear);
    }
}
