using PBProto;

namespace Client.Net;

/// <summary>
/// Asks the server for a sign of life while the player is in the game. When none comes, it either has the connection restored
/// without the player noticing or has the scripts tell the player that it is lost.
/// </summary>
public sealed class MsgHeartbeatManager : Singleton<MsgHeartbeatManager>
{
    private const double Never = double.MaxValue;
    private const double PING_TIMEOUT = 120;
    private const double BACKGROUND_GUARD = 10;
    private const double PingInterval = 5;
    private const double TimeoutAfterReset = 5;
    private const double SocketActionTime = 5;
    private const double LongestAbsence = 1800;
    private const int FramesBetweenChecks = 30;

    private readonly PBMsgHeartbeatRequest m_PBMsgHeartbeatRequest = new();
    private bool m_StartPing;
    private bool m_AllowSendPing = true;
    private double m_LastPingTime = -1;
    private double mPingTimeout = Never;
    private bool mCheckNet = true;
    private bool mResetPingTimeout;
    private double mInBackgroundTime;
    private double mBackGroundGuardTime;
    private float m_CostTime;
    private double m_SocketActionAutoReConnectTime = double.MinValue;

    private enum EFailure
    {
        Disconnected = 1,
        NoAnswer = 2,
    }

    /// <summary>The login took over a socket error: for a short while from now on the connection is restored silently.</summary>
    public bool socketActionAutoReConnect
    {
        private get => Time.Now <= m_SocketActionAutoReConnectTime;
        set => m_SocketActionAutoReConnectTime = value ? Time.Now + SocketActionTime : double.MinValue;
    }

    /// <summary>No other frame takes so long: the machine or the process has stood still.</summary>
    internal static bool HasSlept => Time.UnscaledDelta >= TimeoutAfterReset;

    private static bool IsInGame => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Game;

    /// <summary>Milliseconds from the last request to its answer.</summary>
    public float GetLag() => m_CostTime;

    public void StartPingGameServer()
    {
        m_AllowSendPing = true;
        m_StartPing = true;
        mCheckNet = true;
        mPingTimeout = Never;
    }

    public void StopPingGameServer() => m_StartPing = false;

    public override void OnUpdate(float deltaTime)
    {
        if (!m_StartPing)
            return;

        NoteSleep();
        if (mResetPingTimeout)
        {
            ResetPingTimeout();
            return;
        }
        TrySendPing();
        if (!IsInGame || !CheckConnection() || Time.UnscaledNow < mPingTimeout)
            return;
        // Nobody has asked the server while the machine slept.
        if (HasSlept)
            mResetPingTimeout = true;
        else
            OnCheckFailed(EFailure.NoAnswer);
    }

    public void OnMsgHeartbeatResponse(int msgId, PBMsgHeartbeatResponse? response)
    {
        if (response == null)
            return;
        m_AllowSendPing = true;
        mPingTimeout = Time.UnscaledNow + PING_TIMEOUT;

        // The key's milliseconds begin anew after some weeks.
        m_CostTime = (float)Math.IEEERemainder(Time.UnscaledNow * 1000 - response.key, 1L << 32);
    }

    public void OnFocusLose()
    {
        LogFocus(nameof(OnFocusLose));
        if (IsInGame)
            mInBackgroundTime = Time.UnscaledNow;
    }

    public void OnFocusCheckNet()
    {
        LogFocus(nameof(OnFocusCheckNet));
        if (!IsInGame)
            return;
        mBackGroundGuardTime = Time.Now + BACKGROUND_GUARD;
        mCheckNet = true;
        mResetPingTimeout = true;
    }

    /// <summary>Whether a failed connection may be restored without the player noticing.</summary>
    public bool IsFocusAutoRecover()
    {
        if (socketActionAutoReConnect)
            return true;
        NoteSleep();
        return Time.Now <= mBackGroundGuardTime && mInBackgroundTime > 0 && Time.UnscaledNow < mInBackgroundTime + LongestAbsence;
    }

    /// <summary>
    /// Treats a sleep of the machine like a loss of focus, because nothing else reports it. Called by every method that may be the first to
    /// ask in the frame afterwards.
    /// </summary>
    private void NoteSleep()
    {
        if (IsInGame && HasSlept)
            (mInBackgroundTime, mBackGroundGuardTime) = (Time.UnscaledNow - Time.UnscaledDelta, Time.Now + BACKGROUND_GUARD);
    }

    private void ResetPingTimeout()
    {
        mResetPingTimeout = false;
        m_AllowSendPing = true;
        m_LastPingTime = 0;
        TrySendPing();
        mPingTimeout = Time.UnscaledNow + TimeoutAfterReset;
        Log.Info($"ResetPingTimeout mPingTimeout  = {mPingTimeout} -------------- time = {Time.Now}, unscaledTime = {Time.UnscaledNow}, frame = {Time.Frame}");
    }

    private void TrySendPing()
    {
        if (!m_AllowSendPing || Time.UnscaledNow < m_LastPingTime + PingInterval)
            return;
        m_AllowSendPing = false;
        m_LastPingTime = Time.UnscaledNow;
        m_PBMsgHeartbeatRequest.key = (int)(long)(Time.UnscaledNow * 1000);
        HeartbeatMsgHandler.SendHeartbeatRequest(m_PBMsgHeartbeatRequest);
    }

    private bool CheckConnection()
    {
        if (!mCheckNet)
            return false;
        // A socket error allows a silent restoration only for a short time, so it doesn't wait for the next regular check: where frames are
        // slow, that would come too late.
        if (NetManager.GetInstance().IsConnected || (!socketActionAutoReConnect && Time.Frame % FramesBetweenChecks != 0))
            return true;
        OnCheckFailed(EFailure.Disconnected);
        return false;
    }

    private void OnCheckFailed(EFailure code)
    {
        Log.Warning($"Check Failed {(int)code}-------------- time = {Time.Now}, unscaledTime = {Time.UnscaledNow}, frame = {Time.Frame}");
        mCheckNet = false;
        if (IsFocusAutoRecover())
        {
            LoginManager.GetInstance().OnReConnectServer();
            return;
        }
        mPingTimeout = Never;
        NetManager.GetInstance().DisConnect(silence: true);
        CallLuaMethodManager.LostConnectionPrompt(true);
    }

    private static void LogFocus(string what) => Log.Info(
        $"{what} {ClientStateMgr.GetInstance().cur_stateType} {NetManager.GetInstance().IsConnected} -------------- time = {Time.Now}, unscaledTime = {Time.UnscaledNow}");
}
