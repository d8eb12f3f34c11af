namespace Client.Entity;

/// <summary>A creature that the server places: a townsperson, a monster, a companion.</summary>
[Pending("entity/kinds")]
public partial class NPCEntity : CharacterEntity
{
    public bool rotateAfterDie;

    public override EEntityType entityType => EEntityType.NPC;

    public override int layerMask => LayerUtils.NpcLayer;

    public static ActorInstance? CreateInstance(CfgCreatureSheet cfgCreature, bool use_fake, EActorPriorityType priorityType, EMiniCheckResType miniCheckResType,
        ref List<string>? miniResList, EEntityType entityType, List<string>? pre_anis, bool closeCastShadows) => null;

    public override int GetSheetID() => cfgCreatureSheet?.id ?? 0;

    public void SetAttachedEntityId(int entityId) { }
}
