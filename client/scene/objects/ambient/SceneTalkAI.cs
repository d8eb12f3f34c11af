namespace Client.Scene;

/// <summary>Picks a line for a bystander now and then, and passes it to the handler, which shows it.</summary>
public sealed class SceneTalkAI : Component
{
    private const float FirstTrySeconds = 5;

    public delegate void ActionTalkDelegate(int talkId, Transform? target);

    public static ActionTalkDelegate? ActionTalkHandler;

    [Authored] public Transform? m_TargetTran;
    [Authored] public List<int> talkList = [];

    /// <summary>Seconds between tries, and the chance of speaking at each.</summary>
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
