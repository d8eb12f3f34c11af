namespace Client.Scene;

/// <summary>
/// Knows on which line the player is, and asks the server for another. Lines are copies of one crowded scene that run side by side.
/// </summary>
public sealed class SwitchLineManager : Singleton<SwitchLineManager>
{
    private int m_CurLine;

    public int curLine => m_CurLine;

    /// <summary>The server names the line with every scene change.</summary>
    public void SetCurrentLine(int line)
    {
        m_CurLine = line;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Change_Line_Set);
    }

    /// <summary>Asks for another line. The server answers with a scene change.</summary>
    public void SendSwitchLineRequest(int lineID)
    {
        if (lineID != m_CurLine)
            EntityMsgHandler.SendSceneSwitchLineRequest(lineID);
    }
}
