using Engine.UI;

namespace Client.UI;

/// <summary>
/// A button to hold: it tells once that it has been held long enough, and each release. On the button that records a voice
/// message, sliding the finger down and up again marks the message as thrown away or kept.
/// </summary>
public sealed class YuloRepeatButton : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IBeginDragHandler, IDragHandler
{
    /// <summary>Pixels of one drag step that count as a slide.</summary>
    private const float SlideStep = 10;

    /// <summary>Hears of slides: true for down, false for up.</summary>
    public static Action<bool>? PushVoiceEvent;

    /// <summary>Seconds of holding before the press counts.</summary>
    [Authored] public float interval = 0.1f;

    [Authored] public readonly Signal onPress = new();
    [Authored] public readonly Signal onRelease = new();

    private bool hadInvoke;
    private bool isPointerDown;
    private double recordTime;
    private float _startTouchPos;
    private bool _startFingerFlag;
    private bool onclick_flag;

    /// <summary>It was hidden under the finger: the release has been told, and what the finger still does counts for nothing.</summary>
    private bool m_IsCutOff;

    public void OnPointerDown(PointerEvent? e)
    {
        // Who hears of the press first may have hidden the button, which then hears of no release.
        (isPointerDown, m_IsCutOff) = (IsActiveAndEnabled, false);
        recordTime = Time.Now;
        onclick_flag = false;
    }

    public void OnPointerUp(PointerEvent? e)
    {
        bool isTold = m_IsCutOff;
        isPointerDown = hadInvoke = m_IsCutOff = false;
        if (!isTold)
            onRelease.Send();
    }

    public void OnPointerClick(PointerEvent? e) => onclick_flag = true;

    public void OnBeginDrag(PointerEvent? e)
    {
        if (e == null)
            return;
        _startFingerFlag = true;
        _startTouchPos = e.Position.Y;
    }

    public void OnDrag(PointerEvent? e)
    {
        if (e == null || m_IsCutOff)
            return;
        float step = e.Position.Y - _startTouchPos;
        if (step < -SlideStep && !_startFingerFlag)
            Slide(true);
        else if (step > SlideStep && _startFingerFlag)
            Slide(false);
        _startTouchPos = e.Position.Y;
    }

    // A hidden button hears of no release, and a recording would go on.
    protected override void OnDisabled()
    {
        if (!isPointerDown || !ApplicationSetting.is_playing)
            return;
        OnPointerUp(null);
        m_IsCutOff = true;
    }

    protected override void OnUpdate()
    {
        if (!isPointerDown || hadInvoke || onclick_flag || Time.Now - recordTime <= interval)
            return;
        onPress.Send();
        hadInvoke = true;
    }

    private void Slide(bool down)
    {
        PushVoiceEvent?.Invoke(down);
        _startFingerFlag = down;
    }
}
