namespace Client.Scene;

/// <summary>A crowded scene runs several times side by side, on lines. Knows the player's line and asks the server for another.</summary>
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

    /// <summary>The server answers with a scene change; the player waits for it behind a panel.</summary>
    public void SendSwitchLineRequest(int lineID)
    {
        if (lineID != m_CurLine)
            EntityMsgHandler.SendSceneSwitchLineRequest(lineID);
    }
}
