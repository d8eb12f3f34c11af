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

    public ActorElementInfo? GetActorElementInfo(EActorElementType eActorElementType) => m_ActorElementInfos.GetValueOrDefault(eActorElementType);

    public void SetActorElementInfo(EActorElementType eActorElementType, ActorElementInfo? info) => m_ActorElementInfos[eActorElementType] = info;
}
