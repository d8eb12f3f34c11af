namespace Client.Actor;

/// <summary>
/// Holds the assemblies that wait for their resources and completes one per check, so that a crowd is built over many frames. It is only
/// built at once behind the loading screen, and where the player saw the same crowd a moment ago.
/// </summary>
public sealed class ActorAssembleManager : BaseSingle<ActorAssembleManager>
{
    /// <summary>Seconds between two checks.</summary>
    public static float s_check_assemble_interval = 0.05f;

    private readonly List<ActorAssemble> m_ActorAssembleList = [];
    private float m_CheckAssembleTime;
    private bool m_IsRestoring;

    /// <summary>While this is true models appear without fading in: for the player, these characters have been there all along.</summary>
    public bool IsRestoring => m_IsRestoring || Haste.IsOn;

    public override void OnInit() => isInited = true;

    /// <summary>From now on each check completes all assemblies that have their resources, until a check finds none.</summary>
    public void RestoreAll() => m_IsRestoring = true;

    /// <summary>A new assembly, already waiting; null for a kind that is not built. Characters and those with priority go first.</summary>
    public ActorAssemble? GetActorAssemble(EAssembleType type, bool priority)
    {
        ActorAssemble? assemble = type switch
        {
            EAssembleType.EAssemble_Character => new CharacterAssemble(),
            EAssembleType.EAssemble_SimpleCharacter or EAssembleType.EAssemble_TankPart => new SimpleCharacterAssemble(),
            EAssembleType.EAssemble_Item => new ItemAssemble(),
            _ => null,
        };
        Enqueue(assemble, first: priority || type == EAssembleType.EAssemble_Character);
        return assemble;
    }

    public void ReEntryActorAssemble(EAssembleType type, ActorAssemble? assemble) => Enqueue(assemble, first: type == EAssembleType.EAssemble_Character);

    /// <summary>Ends an assembly: its model and all its resources are given back.</summary>
    public void RemoveActorAssemble(ActorAssemble? assemble)
    {
        if (assemble == null)
            return;
        assemble.Clear();
        m_ActorAssembleList.Remove(assemble);
    }

    public bool IsWaitLoading(ActorAssemble? assemble) => assemble != null && m_ActorAssembleList.Contains(assemble);

    public override void DoUpdate(float deltaTime)
    {
        m_CheckAssembleTime += deltaTime;
        if (m_CheckAssembleTime < s_check_assemble_interval && !IsRestoring)
            return;
        m_CheckAssembleTime = 0;

        // Only as many as wait at this moment: a callback may ask for another look, and this loop would not end.
        int most = IsRestoring ? m_ActorAssembleList.Count : 1;
        int completed = 0;
        while (completed < most && CompleteNext())
            completed++;

        // The scripts put their models up again only after the first check, so this goes on until a check completes nothing.
        m_IsRestoring &= completed > 0;
    }

    private bool CompleteNext()
    {
        int ready = m_ActorAssembleList.FindIndex(static assemble => assemble.isLoaded);
        if (ready < 0)
            return false;
        var completed = m_ActorAssembleList[ready];
        m_ActorAssembleList.RemoveAt(ready);
        completed.OnLoadResComplete();
        return true;
    }

    private void Enqueue(ActorAssemble? assemble, bool first)
    {
        if (assemble != null && !IsWaitLoading(assemble))
            m_ActorAssembleList.Insert(first ? 0 : m_ActorAssembleList.Count, assemble);
    }
}
