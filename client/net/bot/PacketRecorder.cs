using PBProto;

namespace Client.Net;

/// <summary>Records what a played client sends, for load-test players to repeat.</summary>
public sealed class PacketRecorder
{
    private readonly Lock m_Lock = new();
    private PBRobotSendingRecord? m_Record;
    private DateTime m_StartDateTime;
    private int m_SwitchSceneCount;

    /// <summary>The recorder that listens to the game's connection now; null for none.</summary>
    public static volatile PacketRecorder? s_Current;

    public bool IsStarted() => s_Current == this;

    public void StartRecord()
    {
        lock (m_Lock)
        {
            m_Record = new PBRobotSendingRecord();
            m_StartDateTime = DateTime.UtcNow;
            m_SwitchSceneCount = 0;
        }
        s_Current = this;
        Log.Info("---Start Recording---");
    }

    /// <summary>Takes a frame as it goes to the socket. Called by the worker.</summary>
    public void RecordPacket(ReadOnlySpan<byte> frame)
    {
        lock (m_Lock)
            m_Record?.packet.Add(new PBRobotSendingPacket
            {
                sending_time = (float)(DateTime.UtcNow - m_StartDateTime).TotalSeconds,
                sending_data = frame.ToArray(),
                switch_scene_cnt = m_SwitchSceneCount,
            });
    }

    public void SwitchScene()
    {
        lock (m_Lock)
            m_SwitchSceneCount++;
    }

    /// <summary>Writes the recording to the file that <see cref="RobotClient"/> plays.</summary>
    public void StopRecord(string file)
    {
        if (s_Current == this)
            s_Current = null;
        lock (m_Lock)
        {
            if (m_Record == null)
                return;
            FileUtils.Replace(file, m_Record.Encode());
            m_Record = null;
        }
        Log.Info("---Stop Record---");
    }
}
