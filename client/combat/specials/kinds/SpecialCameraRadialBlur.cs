/*
 * Runs a coroutine that sets the blur's strength frame by frame while it rises and falls, and
 * stops it at the end. The duration spans the whole course: of 1000 ms with a rise of 200 and a
 * fall of 300, the full blur holds for 0.5 s.
 */
using System.Collections;

namespace Client.Combat;

/// <summary>Blurs the view from its middle outwards: the blur rises, holds and falls.</summary>
public sealed class SpecialCameraRadialBlur : BaseSpecialEffect
{
    public float delay, duration;
    public float blur_factor;
    public float sta_time, end_time;

    public override bool PlaySpecialEffect() => Start(Blur());

    protected override bool Parse(SpecialFields fields)
    {
        bool isRead = fields.Seconds(ref delay) && fields.Seconds(ref duration) && fields.Read(ref blur_factor)
            && fields.Seconds(ref sta_time) && fields.Seconds(ref end_time);
        blur_factor = MathF.Max(blur_factor, 0);
        // A rise or fall longer than the whole duration is dropped, so the blur then starts or
        // stops at a stroke.
        sta_time = sta_time > duration ? 0 : sta_time;
        end_time = end_time > duration ? 0 : end_time;
        return isRead;
    }

    private IEnumerator Blur()
    {
        if (delay > 0)
            yield return new WaitForSeconds(delay);
        // With a sta_time of 0 the loop does not run, so nothing is divided by 0.
        for (float time = Time.Delta; time < sta_time; time += Time.Delta)
        {
            Open(time / sta_time);
            yield return null;
        }

        Open(1);
        // If rise and fall use up the duration, the fall follows without a wait.
        if (duration - sta_time - end_time is > 0 and var hold)
            yield return new WaitForSeconds(hold);
        for (float time = Time.Delta; time < end_time; time += Time.Delta)
        {
            Open(1 - time / end_time);
            yield return null;
        }

        CameraControl.instance?.StopRadialBlurEffect();
    }

    private void Open(float share) => CameraControl.instance?.OpenRadialBlurEffect(blur_factor * share);
}
