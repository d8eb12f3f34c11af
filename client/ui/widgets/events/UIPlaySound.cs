/*
 * Sends pointer events and its own enabling and disabling to Act, which compares them with the one
 * trigger set in the template. On a match, Act calls the static onPlayUISound at once, or, with a
 * delay, leaves the call to OnUpdate. No sound is requested while onPlayUISound is null.
 */
namespace Client.UI;

/// <summary>
/// Plays a sound when its widget is clicked, pressed, shown and so on. The pointer events come from the object's <see cref="EventTriggerListener"/>,
/// which the template must contain.
/// </summary>
public sealed class UIPlaySound : Component
{
    public enum Trigger { OnClick = 0, OnDown = 1, OnEnter = 2, OnExit = 3, OnUp = 4, OnEnable = 5, OnDisable = 6 }

    public static Action<UIAudioType>? onPlayUISound;

    [Authored] public UIAudioType m_AudioType;
    [Authored] public bool ignoreTimeScale = true;

    /// <summary>Seconds, counted from the first frame after the trigger.</summary>
    [Authored] public float delay;
    [Authored] public Trigger trigger;

    private bool mStarted;
    private double mStartTime;
    /// <summary>
    /// True while a delayed sound is waiting for OnUpdate.
    /// </summary>
    private bool mIsPlayer;

    public bool canPlay => Enabled;

    protected override void OnCreated()
    {
        if (GetComponent<EventTriggerListener>() is not { } listener)
            return;
        listener.onClick.Add(() => OnPointer(Trigger.OnClick));
        listener.onDown.Add(() => OnPointer(Trigger.OnDown));
        listener.onEnter.Add(() => OnPointer(Trigger.OnEnter));
        listener.onExit.Add(() => OnPointer(Trigger.OnExit));
        listener.onUp.Add(() => OnPointer(Trigger.OnUp));
    }

    protected override void OnEnabled() => Act(Trigger.OnEnable);

    protected override void OnDisabled()
    {
        if (ApplicationSetting.is_playing)
            Act(Trigger.OnDisable);
    }

    protected override void OnUpdate()
    {
        if (!mIsPlayer)
            return;
        double now = ignoreTimeScale ? Time.UnscaledNow : Time.Now;
        if (!mStarted)
            (mStarted, mStartTime) = (true, now + delay);
        if (now < mStartTime)
            return;
        mIsPlayer = false;
        onPlayUISound?.Invoke(m_AudioType);
    }

    private void OnPointer(Trigger happened)
    {
        // The listener keeps the callbacks while this component is disabled, so the check is made
        // at each event.
        if (canPlay)
            Act(happened);
    }

    private void Act(Trigger happened)
    {
        if (happened != trigger)
            return;
        // Clearing mStarted makes OnUpdate set a new start time, so a trigger during the wait
        // restarts it: with a delay of 2, triggers at 0 and 1 give one sound at about 3.
        if (delay > 0)
            (mStarted, mIsPlayer) = (false, true);
        else
            onPlayUISound?.Invoke(m_AudioType);
    }
}
