/*
 * Turns a creature row and its art row into a model in the scene. CreateInstance is the shared
 * path: Describe packs the art row's prefab, animator, controller and clips into a resource
 * description, and the actor manager makes the model from it. CreateNPCInstance takes the same
 * path for an entity and adds only the load priority that suits the creature's kind.
 */
using Engine.Animation;
using PBProto;

namespace Client.Entity;

// The model of a creature, for the entity and for all who show one outside the world.
public partial class NPCEntity
{
    private const string FallbackClip = "stand";

    /// <summary>Null for a creature without an art row. The caller gives the model back to the actor manager.</summary>
    /// <param name="pre_anis">Further clips to load with the model; the last of them is played first.</param>
    public static ActorInstance? CreateInstance(CfgCreatureSheet? cfgCreature, bool use_fake, EActorPriorityType priorityType,
        EMiniCheckResType miniCheckResType, ref List<string>? miniResList, List<string>? pre_anis, bool closeCastShadows)
    {
        if (cfgCreature == null || ArtRowOf(cfgCreature) is not { } art)
            return null;

        var resInfo = Describe(art, pre_anis, closeCastShadows);
        if (miniCheckResType.Checks())
            EntityResCheckManager.CheckNpcRes(miniCheckResType.Replaces(), resInfo, cfgCreature.creature_type, (int)cfgCreature.monster_type, ref miniResList);

        var model = ActorManager.GetInstance().GetSimpleCharacterInstance(resInfo, (CullingMode)art.culling_mode, use_fake, priorityType);
        if (art.color_info.Count > 0)
            model.SetMaterialColorInfo(art.color_info.ConvertAll(static color => color.GetInfo()));
        return model;
    }

    public virtual ActorInstance? CreateNPCInstance(CfgCreatureSheet? cfgCreature, bool use_fake)
    {
        // The arms are tried in order, so the boss must stand before the general monster, which
        // would match it too. A null row falls to the last arm, and CreateInstance then returns
        // null.
        var priority = cfgCreature switch
        {
            { creature_type: ECreatureType.ECreature_Monster, monster_type: (int)EMonsterType.EMonster_Boss } => EActorPriorityType.EActorPriority_Boss,
            { creature_type: ECreatureType.ECreature_Monster } => EActorPriorityType.EActorPriority_Character,
            _ => EActorPriorityType.EActorPriority_Npc,
        };
        // Nobody reads this list afterwards; during a build, AwaitOwnModel has already looked for
        // missing files.
        List<string>? missing = null;
        return CreateInstance(cfgCreature, use_fake, priority, EMiniCheckResType.EMiniCheckRes_None, ref missing, pre_anis: null,
            closeCastShadows: true);
    }

    internal static SimpleCharacterResInfo Describe(CfgCreatureArtSheet art, List<string>? pre_anis = null, bool closeCastShadows = true)
        => new(art.prefab_name, art.animator_name, art.controller_name) { closeCastShadows = closeCastShadows, actorAnimationList = ClipsToLoad(art, pre_anis) };

    private static List<string> ClipsToLoad(CfgCreatureArtSheet art, List<string>? pre_anis)
    {
        var clips = EntityResCheckManager.ClipNames(art.animation_info);
        foreach (string clip in pre_anis ?? [])
        {
            // Each clip goes to the front, which reverses the order: [a, b] before [stand] gives
            // [b, a, stand]. A clip that is already listed keeps its place.
            if (!string.IsNullOrEmpty(clip) && !clips.Contains(clip))
                clips.Insert(0, clip);
        }

        return clips.Count > 0 ? clips : [FallbackClip];
    }
}
