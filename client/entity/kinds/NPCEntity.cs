namespace Client.Entity;

/// <summary>A creature in the scene.</summary>
[Pending("entity/kinds")]
public partial class NPCEntity : CharacterEntity
{
    public static ActorInstance? CreateInstance(CfgCreatureSheet cfgCreature, bool use_fake, EActorPriorityType priorityType, EMiniCheckResType miniCheckResType,
        ref List<string>? miniResList, EEntityType entityType, List<string>? pre_anis, bool closeCastShadows) => null;
}
