namespace Client.Actor;

/// <summary>Describes a character that is put together from a skeleton and parts.</summary>
public sealed class CharacterResInfo : ActorResInfo
{
    private readonly Dictionary<EActorElementType, ActorElementInfo?> m_ActorElementInfos = [];

    /// <summary>The key of the skeleton.</summary>
    public string actorBone { get; set; } = "";

    public override EAssembleType GetAssembleType() => EAssembleType.EAssemble_Character;

    /// <summary>Fills a slot, changing the info that it has. False for an empty mesh name.</summary>
    public bool SetMeshElementInfo(EActorElementType eActorElementType, string? meshName, int isDynamicBone = 0, string? matName = "")
    {
        if (string.IsNullOrEmpty(meshName))
            return false;
        var info = m_ActorElementInfos[eActorElementType] = GetActorElementInfo(eActorElementType) ?? new ActorElementInfo();
        info.SetMeshElementInfo(meshName, isDynamicBone, matName);
        return true;
    }

    /// <summary>Each part that stands for another, with that other one.</summary>
    public List<(EActorElementType Element, ActorElementInfo Real)> StandIns
        => [.. m_ActorElementInfos.Where(static part => part.Value?.StandsFor != null).Select(static part => (part.Key, part.Value!.StandsFor!))];

    /// <summary>Puts parts on for the time until the real ones have been fetched. Slots for which there is nothing yet stay empty.</summary>
    public void PutOnStandIns(Action putOn, Predicate<ActorElementInfo> isThere)
    {
        var wanted = m_ActorElementInfos.ToDictionary(static part => part.Key, static part => part.Value?.Copy());
        putOn();
        foreach (var (element, worn) in m_ActorElementInfos.ToArray())
        {
            var real = wanted.GetValueOrDefault(element) ?? new ActorElementInfo();
            var shown = worn != null && isThere(worn) ? worn : new ActorElementInfo();
            if (shown.meshName != real.meshName)
                shown.StandsFor = real.StandsFor ?? real;
            m_ActorElementInfos[element] = shown;
        }
    }

    public ActorElementInfo? GetActorElementInfo(EActorElementType eActorElementType) => m_ActorElementInfos.GetValueOrDefault(eActorElementType);

    public void SetActorElementInfo(EActorElementType eActorElementType, ActorElementInfo? info) => m_ActorElementInfos[eActorElementType] = info;
}
