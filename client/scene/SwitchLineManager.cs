namespace Client.Scene;

/// <summary>
/// Stores on which line the player is, and asks the server for another one. Lines are copies of the same scene, used when there are many players.
/// </summary>
public sealed class SwitchLineManager : Singleton<SwitchLineManager>
{
    private int m_CurLine;

    public int curLine => m_CurLine;

    /// <summary>Called at every scene change with the line that the server has sent.</summary>
    public void SetCurrentLine(int line)
    {
        m_CurLine = line;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Change_Line_Set);
    }

    /// <summary>Asks the server for another line. The answer is a scene change.</summary>
    public void SendSwitchLineRequest(int lineID)
    {
        if (lineID != m_CurLine)
            EntityMsgHandler.SendSceneSwitchLineRequest(lineID);
    }
}
