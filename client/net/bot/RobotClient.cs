using PBProto;

namespace Client.Net;

/// <summary>
/// The load test: logs many accounts in, one after the other, and lets each repeat a recording. It also makes the recording
/// of a played game. Stands in a scene of its own, whose data set it up.
/// </summary>
public sealed class RobotClient : Component
{
    public enum EWorkMode
    {
        WORK_MODE_NO = 0,
        WORK_MODE_RECORD = 1,
        WORK_MODE_PLAY = 2,
    }

    public static RobotClient? instance;

    /// <summary>How many players have failed.</summary>
    public static int m_LoginErrorCount;

    [Authored] public EWorkMode m_WorkMode;
    [Authored] public string m_ScriptName = "robot_rec";
    [Authored] public string m_LoginAddress = "";
    [Authored] public int m_LoginPort = 11004;
    [Authored] public int m_LoginCount = 30;
    [Authored] public float m_LoginInterval = 1;
    [Authored] public string m_RandAccountPrefix = "RandRobot";
    [Authored] public int m_Gender = 1;
    [Authored] public int m_Occupation = 1;
    [Authored] public int m_FaceId = 1;
    [Authored] public int m_Style = 1;

    public readonly PacketRecorder m_Recorder = new();

    /// <summary>What the players repeat. Read from the file of <see cref="m_ScriptName"/> unless it was set before the start.</summary>
    public PBRobotSendingRecord? m_Record;

    private SceneObject? m_Root;
    private RobotStatus? m_Status;
    private int m_LoginIndex;
    private float m_LoginTimeLeft;

    /// <summary>How many players have been started.</summary>
    public int LoginIndex => m_LoginIndex;

    private string RecordingFile => Path.Combine(ResourcePath.streamingAssetsPath, $"{Path.GetFileName(m_ScriptName)}.robot");

    public bool IsRecordMode() => m_WorkMode == EWorkMode.WORK_MODE_RECORD;

    /// <summary>
    /// The server sends the player to a scene. The first time this may happen in the frame in which the player enters the world, before the
    /// recording has begun. It counts all the same, for the players of the load test count it too.
    /// </summary>
    internal void OnSwitchScene()
    {
        if (!IsRecordMode())
            return;
        RecordWhilePlaying();
        m_Recorder.SwitchScene();
    }

    protected override void OnStarted()
    {
        instance = this;
        if (m_WorkMode != EWorkMode.WORK_MODE_PLAY)
            return;
        m_Record ??= WireRecord.Decode<PBRobotSendingRecord>(File.ReadAllBytes(RecordingFile));
        m_Root = new SceneObject("RobotRoot");
        m_Root.SurviveSceneChange();
        m_Status = new RobotStatus();
    }

    protected override void OnUpdate()
    {
        if (IsRecordMode())
            RecordWhilePlaying();
        if (m_WorkMode != EWorkMode.WORK_MODE_PLAY || m_Record == null)
            return;

        m_Status?.Show($"登录失败数量 : {m_LoginErrorCount}/{m_LoginIndex}");
        m_LoginTimeLeft -= Time.Delta;
        if (m_LoginTimeLeft > 0)
            return;
        m_LoginTimeLeft = m_LoginInterval;
        if (m_LoginIndex < m_LoginCount)
            StartPlayer(m_Record);
    }

    protected override void OnQuit() => StopRecording();

    protected override void OnDestroyed()
    {
        StopRecording();
        m_Root?.Destroy();
        m_Status?.Destroy();
        if (instance == this)
            instance = null;
    }

    private void StartPlayer(PBRobotSendingRecord record)
    {
        string account = $"{m_RandAccountPrefix}_{m_LoginIndex}";
        var player = new SceneObject(account, m_Root!.Transform).AddComponent<RobotPlayer>();
        player.m_Record = record;
        player.m_Account = account;
        player.m_Passwd = BuildSettings.RobotPassword;
        m_LoginIndex++;
    }

    /// <summary>A recording begins where its repetition does: as soon as the player stands in the world.</summary>
    private void RecordWhilePlaying()
    {
        bool isPlaying = ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Game;
        if (isPlaying && !m_Recorder.IsStarted())
            m_Recorder.StartRecord();
        else if (!isPlaying)
            StopRecording();
    }

    private void StopRecording()
    {
        if (m_Recorder.IsStarted())
            m_Recorder.StopRecord(RecordingFile);
    }
}
