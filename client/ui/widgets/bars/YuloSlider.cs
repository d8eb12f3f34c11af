using Engine.UI;

namespace Client.UI;

/// <summary>Takes a slider to a target: at once, after a delay, or in a movement that may wrap at the top like a bar of experience.</summary>
public sealed class YuloSlider : Component
{
    private const float SameValue = 1e-5f;

    /// <summary>Seconds of a movement; of one step for whole numbers.</summary>
    [Authored] public float m_subTime = 0.3f;
    [Authored] public float m_delayTime;
    [Authored] private Slider? m_slider;

    /// <summary>Moves to its targets instead of jumping.</summary>
    [Authored] public bool isNewSlider;
    [Authored] public bool hideHandleIfFull;
    [Authored] private float m_value;

    /// <summary>Falls back while nobody holds it.</summary>
    [Authored] public bool m_OpenAutoBack;
    [Authored] public float m_BackSpeed = 1;

    /// <summary>Not shown now, so a target is taken at once.</summary>
    public bool mFirst = true;

    private float distance;
    private float time;
    private float delayTime;
    private bool mTaskSlider;

    /// <summary>What the slider tells now comes from here and is no drag.</summary>
    private bool m_IsWriting;

    /// <summary>Found on first use, for scripts also set sliders that were never shown.</summary>
    public Slider? slider => m_slider.IsAlive() ? m_slider : m_slider = GetComponent<Slider>();

    public bool Firt { get => mFirst; set => mFirst = value; }

    /// <summary>Runs to the top and on from 0 before it reaches the target.</summary>
    public bool TaskSlider { get => mTaskSlider; set => mTaskSlider = value; }

    public float minValue { get => slider?.MinValue ?? 0; set => SetRange(value, maxValue); }

    public float maxValue { get => slider?.MaxValue ?? 0; set => SetRange(minValue, value); }

    /// <summary>The target. It may lie outside the range, which scripts may set only afterwards.</summary>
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

    /// <summary>What is shown; setting it ends a movement.</summary>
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
        // What has begun to run over the top goes on, also to a second target.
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

        // The slider has cut its value to the range: that is no new target.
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
            // A full bar that goes to 0 has no way over the top.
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
