using Engine.UI;

namespace Client.UI;

/// <summary>
/// Moves a slider to a target value: at once, after a delay, or gradually. A gradual movement may run over the maximum and start again at 0, like an
/// experience bar on a level-up.
/// </summary>
public sealed class YuloSlider : Component
{
    private const float SameValue = 1e-5f;

    /// <summary>Seconds that a movement takes. With whole numbers, seconds that each step takes.</summary>
    [Authored] public float m_subTime = 0.3f;
    [Authored] public float m_delayTime;
    [Authored] private Slider? m_slider;

    /// <summary>True to move gradually; false to jump to the target.</summary>
    [Authored] public bool isNewSlider;
    [Authored] public bool hideHandleIfFull;
    [Authored] private float m_value;

    /// <summary>Makes the slider fall back to 0 while nobody holds it.</summary>
    [Authored] public bool m_OpenAutoBack;
    [Authored] public float m_BackSpeed = 1;

    /// <summary>True while the slider is not visible. A target is then applied at once.</summary>
    public bool mFirst = true;

    private float distance;
    private float time;
    private float delayTime;
    private bool mTaskSlider;

    /// <summary>True while this component writes the slider's value, so that the change isn't taken for a drag by the player.</summary>
    private bool m_IsWriting;

    /// <summary>Searched on first use, because scripts also set sliders that were never shown.</summary>
    public Slider? slider => m_slider.IsAlive() ? m_slider : m_slider = GetComponent<Slider>();

    public bool Firt { get => mFirst; set => mFirst = value; }

    /// <summary>True to run to the maximum and continue from 0 before reaching the target.</summary>
    public bool TaskSlider { get => mTaskSlider; set => mTaskSlider = value; }

    public float minValue { get => slider?.MinValue ?? 0; set => SetRange(value, maxValue); }

    public float maxValue { get => slider?.MaxValue ?? 0; set => SetRange(minValue, value); }

    /// <summary>The target. It may lie outside the range, because scripts may set the range only afterwards.</summary>
    public float Value
    {
        get => m_value;
        set
        {
            if (value == m_value)
                return;
            (m_value, delayTime) = (value, m_delayTime);
            if (!isNewSlider)
                mFirst = false;

            if (isNewSlider && !mFirst)
                BeginMove();
            else if (isNewSlider || m_delayTime <= 0)
                Arrive();
        }
    }

    /// <summary>The value that is visible now. Setting it ends a movement.</summary>
    public float SliderValue
    {
        get => slider?.Value ?? 0;
        set
        {
            m_value = value;
            Arrive();
        }
    }

    public void SetTaskSlider(float newValue, bool isOver)
    {
        if (newValue == m_value)
            return;
        // A movement over the maximum continues, even if another target is set meanwhile.
        mTaskSlider |= newValue < m_value || isOver;
        Value = newValue;
    }

    public void ChangeValue(float v)
    {
        bool wasWriting = m_IsWriting;
        m_IsWriting = true;
        slider?.Value = v;
        m_IsWriting = wasWriting;
    }

    protected override void OnStarted()
    {
        slider?.ValueChanged.Add(OnSlideValueChange);
        ShowHandle();
    }

    protected override void OnEnabled()
    {
        Arrive();
        mFirst = false;
    }

    protected override void OnDisabled()
    {
        Arrive();
        mFirst = true;
    }

    protected override void OnUpdate()
    {
        if (m_OpenAutoBack && slider is not SliderEx { IsPressed: true })
        {
            if (SliderValue != minValue && SliderValue != maxValue)
                ChangeValue(m_value = MathF.Max(SliderValue - m_BackSpeed * Time.Delta, 0));
            return;
        }
        if (!isNewSlider && delayTime <= 0)
            return;
        delayTime -= Time.Delta;
        if (delayTime > 0 || (SliderValue == m_value && !mTaskSlider))
            return;

        if (isNewSlider && !mFirst)
            Move();
        else
            Arrive();
        mFirst = false;
    }

    private void SetRange(float least, float most)
    {
        if (slider is not { } shown)
            return;
        m_IsWriting = true;
        (shown.MinValue, shown.MaxValue) = (least, most);
        m_IsWriting = false;
        ShowHandle();

        // Changing the range may have clamped the slider's value, so the target is applied again.
        if (isNewSlider && !mFirst)
            BeginMove();
        else if (delayTime <= 0 && !m_OpenAutoBack)
            ChangeValue(m_value);
    }

    private void BeginMove() => distance = mTaskSlider ? maxValue - SliderValue + m_value : m_value - SliderValue;

    private void Arrive()
    {
        mTaskSlider = false;
        ChangeValue(m_value);
    }

    private void Move()
    {
        float num = SliderValue + Step();
        if (distance > 0 && mTaskSlider)
        {
            if (num >= maxValue)
                (num, mTaskSlider) = (0, false);
        }
        else
        {
            // When a full bar is set to 0, the distance is 0: there is nothing to run through.
            mTaskSlider = false;
            num = distance > 0 ? MathF.Min(num, m_value) : distance < 0 ? MathF.Max(num, m_value) : m_value;
        }
        ChangeValue(num);
    }

    private float Step()
    {
        if (slider is not { WholeNumbers: true })
            return m_subTime > Time.Delta ? distance * Time.Delta / m_subTime : distance;
        time += Time.Delta;
        if (time < m_subTime)
            return 0;
        time = 0;
        return MathF.Sign(distance);
    }

    private void OnSlideValueChange(float v)
    {
        ShowHandle();
        if (!m_IsWriting)
            (m_value, mTaskSlider) = (v, false);
    }

    private void ShowHandle()
    {
        if (hideHandleIfFull)
            slider?.Handle?.Owner.SetActive(MathF.Abs(SliderValue - maxValue) > SameValue);
    }
}
