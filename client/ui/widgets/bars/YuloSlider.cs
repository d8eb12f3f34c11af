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
    private float temp_value;
    private float delayTime;
    private bool mTaskSlider;
    private bool m_IsPressDragObj;

    /// <summary>Found on first use, for scripts also set sliders that were never shown.</summary>
    public Slider? slider => m_slider.IsAlive() ? m_slider : m_slider = GetComponent<Slider>();

    public bool Firt { get => mFirst; set => mFirst = value; }

    /// <summary>Runs to the top and on from 0 before it reaches the target.</summary>
    public bool TaskSlider { get => mTaskSlider; set => mTaskSlider = value; }

    public float minValue { get => slider?.MinValue ?? 0; set => slider?.MinValue = value; }

    public float maxValue { get => slider?.MaxValue ?? 0; set => slider?.MaxValue = value; }

    /// <summary>The target.</summary>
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
                distance = mTaskSlider ? maxValue - SliderValue + value : value - SliderValue;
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
        mTaskSlider = newValue < m_value || isOver;
        Value = newValue;
    }

    public void ChangeValue(float v)
    {
        // Noted first: the slider tells of the change from within its setter.
        temp_value = v;
        slider?.Value = v;
    }

    protected override void OnStarted()
    {
        slider?.ValueChanged.Add(OnSlideValueChange);
        if (slider is not SliderEx pressable)
            return;
        pressable.onDown.Add(() => m_IsPressDragObj = true);
        pressable.onUp.Add(() => m_IsPressDragObj = false);
    }

    protected override void OnEnabled()
    {
        Arrive();
        mFirst = false;
    }

    protected override void OnDisabled()
    {
        Arrive();
        (mFirst, m_IsPressDragObj) = (true, false);
    }

    protected override void OnUpdate()
    {
        if (m_OpenAutoBack && !m_IsPressDragObj)
        {
            if (SliderValue != minValue && SliderValue != maxValue)
                ChangeValue(MathF.Max(SliderValue - m_BackSpeed * Time.Delta, 0));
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
        if (MathF.Abs(v - (isNewSlider ? temp_value : m_value)) <= SameValue)
            return;
        (m_value, temp_value, mTaskSlider) = (v, v, false);
        if (hideHandleIfFull)
            slider?.Handle?.Owner.SetActive(MathF.Abs(v - maxValue) > SameValue);
    }
}
