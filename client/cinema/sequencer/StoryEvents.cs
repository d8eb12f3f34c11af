using Engine.Animation;

namespace Client.Cinema;

/// <summary>Pauses the cutscene for a narrator's text, which the scripts show.</summary>
public sealed class PlayAsideEvent : GlobalEvent
{
    public static Action<int, bool, float>? s_OnPlayAsideEventHandler;

    [Authored] public int m_AsideID;

    protected override void Trigger()
    {
        if (m_AsideID >= 1)
            s_OnPlayAsideEventHandler?.Invoke(m_AsideID, true, 0);
    }
}

/// <summary>Pauses the cutscene for a dialog that the scripts lead.</summary>
public sealed class PlayDialogeEvent : GlobalEvent
{
    public static Action<int>? s_OnPlayDialogeEventHandler;

    [Authored] public int m_DialogeID;

    protected override void Trigger()
    {
        if (m_DialogeID >= 1)
            s_OnPlayDialogeEventHandler?.Invoke(m_DialogeID);
    }
}

/// <summary>Pauses the cutscene until the player has closed the letter that is shown. Without a letter it does nothing, for nobody would end the pause.</summary>
public sealed class PlayLetterEvent : GlobalEvent
{
    public static Action<int>? s_OnPlayLetterEventHandler;

    [Authored] public int m_LetterID;

    protected override void Trigger()
    {
        if (m_LetterID >= 1 && Cutscene?.Owner.GetComponentsInChildren<PlayCinemaLetterAction>().Exists(letter => letter.IsReadAt(StartTime)) == true)
            s_OnPlayLetterEventHandler?.Invoke(m_LetterID);
    }
}
