namespace Client.Scene;

/// <summary>From time to time chooses a random sentence for a character in the background, and calls a delegate that shows it.</summary>
public sealed class SceneTalkAI : Component
{
    private const float FirstTrySeconds = 5;

    public delegate void ActionTalkDelegate(int talkId, Transform? target);

    public static ActionTalkDelegate? ActionTalkHandler;

    [Authored] public Transform? m_TargetTran;
    [Authored] public List<int> talkList = [];

    /// <summary>The seconds between two attempts, and the probability that the character speaks.</summary>
    [Authored] public float m_ActionFrequency = 10;
    [Authored] public float m_Weight = 0.5f;

    protected override void OnStarted() => Timers.Every(m_ActionFrequency, _ => ActionTalk(), delay: FirstTrySeconds, owner: this);

    [Callable]
    public void ActionTalk()
    {
        if (Owner.IsActive && talkList.Count > 0 && GameRandom.Value <= m_Weight)
            ActionTalkHandler?.Invoke(talkList[GameRandom.Range(0, talkList.Count)], m_TargetTran);
    }
}
