using Engine.UI;

namespace Client.UI;

/// <summary>
/// A button that is held down: it reports once when it has been held long enough, and reports each release. It also reports when the finger
/// slides up, and when it then slides down again. The button that records voice messages uses this: what a slide means is up to the scripts.
/// </summary>
public sealed class YuloRepeatButton : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IBeginDragHandler, IDragHandler
{
    /// <summary>Movement in pixels between two drag events that counts as a slide.</summary>
    private const float SlideStep = 10;

    /// <summary>Called on a slide: with true for down, false for up.</summary>
    public static Action<bool>? PushVoiceEvent;

    /// <summary>Seconds until a held press is reported.</summary>
    [Authored] public float interval = 0.1f;

    [Authored] public readonly Signal onPress = new();
    [Authored] public readonly Signal onRelease = new();

    private bool hadInvoke;
    private bool isPointerDown;
    private double recordTime;
    private float _startTouchPos;
    private bool _startFingerFlag;
    private bool onclick_flag;

    /// <summary>
    /// True when the button was hidden while a finger held it. The release has then been reported already, and
    /// further events of that finger are ignored.
    /// </summary>
    private bool m_IsCutOff;

    public void OnPointerDown(PointerEvent? e)
    {
        // Another listener may have hidden the button in response to this press. A hidden button gets no release event.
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

    // A hidden button gets no release event, and a voice recording would never stop.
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
