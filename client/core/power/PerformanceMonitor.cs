namespace Client.Core;

/// <summary>
/// Measures the frame rate in the game. When it stays low the scripts lower the quality, and restore it once the game runs smoothly
/// again. Placed in the start scene.
/// </summary>
public sealed class PerformanceMonitor : Component
{
    private const float fpsMeasurePeriod = 1;
    private const int SecondsPerAverage = 10;

    private static PerformanceMonitor? s_Inst;

    /// <summary>Frames in the last measured second.</summary>
    public static int s_RealFrame = 30;

    /// <summary>Set while a scene is loaded; loading times do not count.</summary>
    public static bool s_CheckStatistics;

    private readonly List<FrameEventInfo> mFrameEvents = [];
    private int m_FpsAccumulator;
    private double m_FpsNextPeriod;
    private int mTotalAverageFrame = 30;
    private int mStepAverageFrame = 30;
    private int mFrameThreshold = 20;
    private int mSmoothThreshold = 25;
    private int mStepLength = 30;
    private int mSilentlyCount = 2;
    private int mRecoverCount = 4;
    private bool mEnableLowCheck = true;
    private long mTotalStatisticsFrame;
    private long mStatisticsCount;
    private int mStepStatisticsFrame;
    private int mStepCount;
    private int mLowCount;
    private bool mSettingLower;
    private int mSmoothCount;

    public static PerformanceMonitor? instance => s_Inst.OrNull();

    public int TotalAverageFrame => mTotalAverageFrame;

    public void InitParams(int low_threshold, int smooth_threshold, int step_length, int silently_count, int recover_count, bool enable_lowcheck)
    {
        mFrameThreshold = low_threshold;
        mSmoothThreshold = smooth_threshold;
        mStepLength = step_length;
        mSilentlyCount = silently_count;
        mRecoverCount = recover_count;
        mEnableLowCheck = enable_lowcheck;
    }

    public void AddEventInfo(int frame, string key)
    {
        if (frame >= 1 && !string.IsNullOrEmpty(key))
            mFrameEvents.Add(new FrameEventInfo(frame, key));
    }

    public string GetDeviceFrameInfo() => $"[{PluginTool.instance.GetMobilePhoneMode()}] - [{DevicesLevel.level}] - [{mTotalAverageFrame}]";

    protected override void OnCreated()
    {
        s_Inst = this;

        // It measures in play, when another scene has long taken the start scene's place.
        Owner.SurviveSceneChange();
    }

    protected override void OnUpdate()
    {
        m_FpsAccumulator++;
        double now = Time.RealSinceStart;
        if (now <= m_FpsNextPeriod)
            return;
        s_RealFrame = m_FpsAccumulator;
        m_FpsAccumulator = 0;
        m_FpsNextPeriod = now + fpsMeasurePeriod;

        // A frame rate that was lowered on purpose says nothing of the device, nor does that of a window which the desktop rarely lets draw.
        if (s_CheckStatistics && !PowerSaving.IsPowerSaving && !ApplicationSetting.is_background && ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Game)
            AddSecond(s_RealFrame);
    }

    /// <summary>Takes one measured second of play into both averages.</summary>
    public void AddSecond(int frames)
    {
        if (mFrameEvents.Count > 0)
            AddToTotal(frames);

        mStepStatisticsFrame += frames;
        if (++mStepCount < mStepLength)
            return;
        mStepAverageFrame = mStepStatisticsFrame / mStepCount;
        mStepStatisticsFrame = 0;
        mStepCount = 0;
        if (mEnableLowCheck)
            CheckStep();
    }

    private void AddToTotal(int frames)
    {
        mTotalStatisticsFrame += frames;
        mStatisticsCount++;
        if (mStatisticsCount % SecondsPerAverage == 0)
            mTotalAverageFrame = (int)(mTotalStatisticsFrame / mStatisticsCount);
        if (mStatisticsCount >= mFrameEvents[0].frame)
            mFrameEvents.RemoveAt(0);
    }

    private void CheckStep()
    {
        if (mStepAverageFrame <= mFrameThreshold)
        {
            mSmoothCount = 0;
            if (++mLowCount >= mSilentlyCount && !mSettingLower)
            {
                mSettingLower = true;
                CallLuaMethodManager.SilentlyLower();
            }
            return;
        }

        mLowCount = 0;
        if (mSettingLower && mStepAverageFrame > mSmoothThreshold && ++mSmoothCount > mRecoverCount)
        {
            mSettingLower = false;
            CallLuaMethodManager.RecoverSetting();
        }
    }
}
