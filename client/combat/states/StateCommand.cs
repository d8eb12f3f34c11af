namespace Client.Combat;

/// <summary>When a character is knocked up and down, and how high it is meanwhile. Times are game times. Owned by its <see cref="StateManager"/>.</summary>
public sealed class StateCommand
{
    private const float SecondsPerMillisecond = 0.001f;

    /// <summary>Up to this height it counts as on the ground.</summary>
    private const float GroundTolerance = 0.01f;

    /// <summary>How high a knock-up throws from the ground, and from the air.</summary>
    public static float mTargetHeight = 1.5f, mTargetHeight2 = 2.8f;

    /// <summary>Seconds of the rise when the buff gives none.</summary>
    public static float mJifeiTime = 0.8f;

    /// <summary>From this height on, a falling character is thrown up again.</summary>
    public static float mJiLuoHeight = 1;

    // Bounds of the random factors, so that a crowd does not fly in step.
    public static float s_jifei_height_r_min = 0.8f;
    public static float s_jifei_height_r_max = 1.2f;
    public static float s_jifei_time_r = 0.8f;

    public bool m_JifeiState;
    public bool m_JidaoiState;

    private float s_jifei_acceleration;
    private float mInitialVelocity;
    private float mInitialHeight;
    private double mBeginTime;

    // The fall: from when, from where, and how fast at first.
    private double mUpTime;
    private float mJiFeiHeight;
    private float mDownVelocity;

    /// <summary>When it lands.</summary>
    public double jifei_up_time { get; private set; }

    /// <summary>Seconds of the rise.</summary>
    public float jifei_show_time { get; private set; }

    /// <summary>When the knock-down ends.</summary>
    public double jidao_up_time { get; private set; }

    /// <summary>When it begins to get up.</summary>
    public double paqi_time { get; set; }
    public bool isJife { get => m_JifeiState; set => m_JifeiState = value; }
    public bool isJiDao { get => m_JidaoiState; set => m_JidaoiState = value; }

    /// <summary>What the knocked character does now; None once it gets up.</summary>
    public EAniStateType state => m_JidaoiState ? EAniStateType.GetHit_Down
        : m_JifeiState ? EAniStateType.GetHit_Fly
        : Time.Now < paqi_time ? EAniStateType.GetHit_Lay
        : EAniStateType.None;

    private static float Gravity => SettingMgr.GetInstance().G;

    /// <summary>Knocks it up. Times are milliseconds; a rise time or both heights of 0 take the defaults.</summary>
    /// <param name="buffRemainTime">What is left of <paramref name="allTime"/>: a control that began earlier is joined part-way.</param>
    /// <param name="jifei_up_time">What getting up takes at the end.</param>
    public void SetJiFeiParam(long allTime, long buffRemainTime, int jifei_time, int jifei_up_time, float jifei_height = 0, float jifei_height2 = 0)
    {
        if (allTime <= 0 || buffRemainTime <= 0)
            return;

        mInitialHeight = GetJiFeiHeight();
        m_JifeiState = true;
        float rise = GameRandom.Range(s_jifei_time_r, 1) * (jifei_time >= 1 ? jifei_time * SecondsPerMillisecond : mJifeiTime);
        var (fromGround, fromAir) = jifei_height > 0 || jifei_height2 > 0 ? (jifei_height, jifei_height2) : (mTargetHeight, mTargetHeight2);
        mJiFeiHeight = MathF.Max(mInitialHeight > 0 ? fromAir : fromGround, 0) * GameRandom.Range(s_jifei_height_r_min, s_jifei_height_r_max);

        jifei_show_time = rise;
        mBeginTime = StartOf(allTime, buffRemainTime);
        mUpTime = mBeginTime + rise;
        this.jifei_up_time = mUpTime + MathF.Sqrt(2 * mJiFeiHeight / Gravity);
        paqi_time = Time.Now + (buffRemainTime - jifei_up_time) * SecondsPerMillisecond;

        // From below it is thrown and slows down; from above it starts at rest and sinks. Either way it is at the top when the rise ends.
        float climb = mJiFeiHeight - mInitialHeight;
        s_jifei_acceleration = -2 * MathF.Abs(climb) / (rise * rise);
        mInitialVelocity = climb > 0 ? 2 * climb / rise : 0;
        mDownVelocity = 0;
    }

    /// <summary>Knocks it down for <paramref name="jifei_time"/> milliseconds. One that is in the air is smashed to the ground.</summary>
    public void SetJiDaoParam(long allTime, long buffRemainTime, int jifei_time)
    {
        if (allTime < 1 || buffRemainTime < 1)
            return;

        m_JidaoiState = true;
        double start = StartOf(allTime, buffRemainTime);
        if (m_JifeiState)
            (mJiFeiHeight, mDownVelocity, mUpTime) = (GetJiFeiHeight(), SettingMgr.GetInstance().down_speed, start);
        jidao_up_time = start + jifei_time * SecondsPerMillisecond;
    }

    /// <summary>Knocks it up again, but only while it is high enough.</summary>
    public void SetJiLuoParam(int allTime, int buffRemainTime, int jifei_time, int jifei_up_time)
    {
        if (GetJiFeiHeight() >= mJiLuoHeight)
            SetJiFeiParam(allTime, buffRemainTime, jifei_time, jifei_up_time);
    }

    public float GetJiFeiHeight() => GetJiFeiHeight(Time.Now);

    public float GetJiFeiHeight(double curTime)
    {
        if (!m_JifeiState)
            return 0;

        float height = curTime < mUpTime
            ? Travel(mInitialHeight, mInitialVelocity, s_jifei_acceleration, (float)(curTime - mBeginTime))
            : Travel(mJiFeiHeight, -mDownVelocity, -Gravity, (float)(curTime - mUpTime));
        return height > GroundTolerance ? height : 0;
    }

    public void OnUpdate()
    {
        if (m_JifeiState && Time.Now > jifei_up_time)
            (m_JifeiState, jifei_up_time) = (false, 0);
        if (m_JidaoiState && Time.Now > jidao_up_time)
            (m_JidaoiState, jidao_up_time) = (false, 0);
    }

    public void Clear()
    {
        m_JifeiState = m_JidaoiState = false;
        jifei_up_time = jidao_up_time = paqi_time = jifei_show_time = 0;
    }

    private static double StartOf(long allTime, long remainTime) => Time.Now - (allTime - remainTime) * SecondsPerMillisecond;

    private static float Travel(float height, float velocity, float acceleration, float seconds) => height + (velocity + acceleration * seconds / 2) * seconds;
}
