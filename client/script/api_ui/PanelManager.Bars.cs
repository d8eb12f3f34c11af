/*
 * Lets scripts control the progress bars, sliders and switches of a panel through an address. When
 * the address finds no widget, setters do nothing and getters return 0. Most slider methods work
 * on a MovingSlider, while the switch methods and SetSliderValueAnim use a plain Slider. That
 * animation runs through Slide, which stores the newest tween in the one shared field, and both
 * listener methods end in TellValues.
 */
using Engine.Scripting;
using Engine.UI;

namespace Client.Script;

/// <summary>Progress bars, sliders and switches.</summary>
public partial class PanelManager
{
    /// <summary>There is only one for all panels: a new movement stops the one before.</summary>
    private static Tween? mSliderTweener;

    public static void SetProgressbarValue(WidgetAddress bar, float val)
    {
        // A negative value leaves the bar as it was, while 0 is accepted and empties it.
        if (val >= 0)
            bar.Progressbar?.value = val;
    }

    public static void QuickSetProgressbarValue(WidgetAddress bar, float val)
    {
        if (val >= 0)
            bar.Progressbar?.QuickSetValue(val);
    }

    public static void SetProgressbarCount(WidgetAddress bar, int m_count)
    {
        // Here 0 means "leave the count unchanged", unlike the value setters above, which accept
        // 0.
        if (m_count != 0)
            bar.Progressbar?.count = m_count;
    }

    public static void SetSliderValue(WidgetAddress slider, float value) => slider.MovingSlider?.Value = value;

    public static void QuickSetSliderValue(WidgetAddress slider, float value) => slider.MovingSlider?.SliderValue = value;

    /// <summary>Moves the slider to the value gradually, even if it has not been shown yet.</summary>
    public static void NotFirstSetSliderValue(WidgetAddress slider, float value)
    {
        // The tuple assigns from left to right, so mFirst is already false when the Value setter
        // runs. Keep this order if the line is split up.
        if (slider.MovingSlider is { } found)
            (found.mFirst, found.Value) = (false, value);
    }

    public static void SetTaskSlider(WidgetAddress slider, float value, bool isOver) => slider.MovingSlider?.SetTaskSlider(value, isOver);

    public static void SetSliderDelayTime(WidgetAddress slider, float value) => slider.MovingSlider?.m_delayTime = value;

    public static void SetSliderSubTime(WidgetAddress slider, float value) => slider.MovingSlider?.m_subTime = value;

    public static void SetIsNewSlider(WidgetAddress slider, bool value) => slider.MovingSlider?.isNewSlider = value;

    public static void SetSliderMinValue(WidgetAddress slider, float value) => slider.MovingSlider?.minValue = value;

    public static void SetSliderMaxValue(WidgetAddress slider, float value) => slider.MovingSlider?.maxValue = value;

    public static float GetSliderValue(int pid, int compid) => new WidgetAddress(pid, compid).MovingSlider?.SliderValue ?? 0;

    public static float GetSliderMinValue(int pid, int compid) => new WidgetAddress(pid, compid).MovingSlider?.minValue ?? 0;

    public static float GetSliderMaxValue(int pid, int compid) => new WidgetAddress(pid, compid).MovingSlider?.maxValue ?? 0;

    public static void SetSliderInteractable(WidgetAddress slider, bool interactable) => slider.MovingSlider?.slider?.Interactable = interactable;

    /// <summary>Works for both kinds of slider. Each call adds another function.</summary>
    public static void OnSliderValueChanged(WidgetAddress slider, ScriptFunction? luafunc) => TellValues(slider.MovingSlider?.slider ?? slider.Slider, luafunc);

    public static void SetDoubleDeckSliderValue(WidgetAddress slider, float m_cur_num, float m_next_num, float m_pertube_num)
    {
        // The three numbers are taken together or not at all: one negative number leaves the old
        // ones in place.
        if (m_cur_num >= 0 && m_next_num >= 0 && m_pertube_num >= 0 && slider.DoubleDeck is { } found)
            (found.cur_num, found.pertube_num, found.next_num) = (m_cur_num, m_pertube_num, m_next_num);
    }

    public static void SetSwitchBtnValue(WidgetAddress slider, float value) => slider.Slider?.Value = value;

    public static void OnSwitchBtnValueChanged(WidgetAddress slider, ScriptFunction? luafunc) => TellValues(slider.Slider, luafunc);

    /// <summary>Moves a slider gradually. If the end value is lower than the start value, the slider runs to the top and continues from 0.</summary>
    public static void SetSliderValueAnim(WidgetAddress slider, float startVal, float endVal, float duration)
    {
        // This comes before the Kill, so a call for a missing slider doesn't stop a movement that
        // is running elsewhere.
        if (slider.Slider is not { } found)
            return;
        // Without this, the old tween would go on writing its own values, against the new one if
        // both move the same slider.
        mSliderTweener?.Kill();
        // The wrap assumes a slider that runs from 0 to 1. From 0.8 to 0.3 in 2 seconds, it goes
        // from 0.8 to 1 in the first second and from 0 to 0.3 in the next. Each part gets half the
        // time, whatever its distance.
        if (endVal >= startVal)
            Slide(found, startVal, endVal, duration);
        else
            Slide(found, startVal, 1, duration / 2).OnComplete(() => Slide(found, 0, endVal, duration / 2));
    }

    /// <summary>
    /// The second part of a wrap also starts here, so the field then holds that tween and a later
    /// call can stop it. OrNull is checked at each step because the slider can disappear while the
    /// tween runs.
    /// </summary>
    private static Tween Slide(Slider slider, float from, float to, float seconds) =>
        mSliderTweener = Tweens.Float(from, to, seconds, value => slider.OrNull()?.Value = value).Ease(Ease.OutCirc);

    /// <summary>
    /// With a null function, a listener is still added, but it does nothing.
    /// </summary>
    private static void TellValues(Slider? slider, ScriptFunction? func) => slider?.ValueChanged.Add(value => func?.Call().With(value).Run());
}
