/*
 * Turns effect sets and single effect records into running effects on an actor. The overloads fill
 * in what the caller left out: Row looks up a record by its id, and RotationOf takes the rotation
 * from the actor's transform. They end in the AddFxByConfEffect4Actor overload with a rotation,
 * which starts one effect and registers its id. Sounds are started separately and then tied to an
 * effect by Accompanied.
 */
using System.Numerics;
using static Client.Presentation.EFxType;

namespace Client.Presentation;

// Adds effects to a given actor. The methods for a set of effects return the id of each effect, or 0 for those that couldn't be started.
public sealed partial class AttachedFxManager
{
    /// <summary>As an argument, this means that the layer depends on the kind of effect.</summary>
    public const int AnyLayer = -1;

    public List<int>? AddFxByAnimationID4ActorByID(int animationID, ActorInstance? actor, EFxType fxType = EFx_Static, float delay = 0,
        int layer = AnyLayer, bool playAudio = false)
    {
        // The delay is passed only to the effects, not to the sounds.
        var sounds = playAudio ? PlaySounds(entityID: 0, animationID, campId: 0) : null;
        return Accompanied(AddFxByAnimFxConf4Actor(Row<ConfAnimationFxSet>(animationID), actor, fxType, delay, layer), sounds);
    }

    public List<int>? AddFxByAnimFxConf4Actor(ConfAnimationFxSet? fxSet, ActorInstance? actor, EFxType fxType = EFx_Static, float delay = 0,
        int layer = AnyLayer, int campId = 0)
        => AddFxByAnimFxConf4Actor(fxSet, actor, RotationOf(actor), fxType, delay, layer, campId);

    /// <summary>
    /// A missing set gives null, but a missing actor gives a list of zeros. The ids from
    /// effectID_list come first, then those from effect_list: two ids and one record give three
    /// entries. Camera effects have no entry, and they are requested even if no effect could be
    /// started.
    /// </summary>
    public List<int>? AddFxByAnimFxConf4Actor(ConfAnimationFxSet? fxSet, ActorInstance? actor, Quaternion rotation, EFxType fxType = EFx_Static,
        float delay = 0, int layer = AnyLayer, int campId = 0, float effect_scale = 1, bool isHit = false, int srcEntityId = 0)
    {
        if (fxSet == null)
            return null;
        // Kinds without a layer of their own stay at AnyLayer. Its value equals KeepLayer in
        // ActiveEffectBase, so the instance then keeps its layer.
        if (layer == AnyLayer)
            layer = LayerOf(fxType);

        var ids = new List<int>(fxSet.effectID_list.Count + fxSet.effect_list.Count);
        foreach (int effectID in fxSet.effectID_list)
            ids.Add(AddFxByEffectID4Actor(effectID, actor, rotation, fxType, delay, layer, campId, effect_scale, isHit, srcEntityId));
        foreach (var effect in fxSet.effect_list)
            ids.Add(AddFxByConfEffect4Actor(effect, actor, rotation, fxType, delay, layer, campId, effect_scale, isHit, srcEntityId));
        foreach (int cameraEffect in fxSet.specialEffect_ui_scene)
            SolenUISceneManager.GetInstance().PlaySpecialCameraEffect(cameraEffect);
        return ids;
    }

    public int AddFxByEffectID4Actor(int effectID, ActorInstance? actor, EFxType fxType = EFx_Static, float delay = 0, int layer = AnyLayer,
        int campId = 0, float effect_scale = 1)
        => AddFxByConfEffect4Actor(Row<ConfEffect>(effectID), actor, fxType, delay, layer, campId, effect_scale);

    public int AddFxByEffectID4Actor(int effectID, ActorInstance? actor, Quaternion rotation, EFxType fxType = EFx_Static, float delay = 0,
        int layer = AnyLayer, int campId = 0, float effect_scale = 1, bool isHit = false, int srcEntityId = 0)
        => AddFxByConfEffect4Actor(Row<ConfEffect>(effectID), actor, rotation, fxType, delay, layer, campId, effect_scale, isHit, srcEntityId);

    public int AddFxByConfEffect4Actor(ConfEffect? confEffect, ActorInstance? actor, EFxType fxType = EFx_Static, float delay = 0,
        int layer = AnyLayer, int campId = 0, float effect_scale = 1)
        => AddFxByConfEffect4Actor(confEffect, actor, RotationOf(actor), fxType, delay, layer, campId, effect_scale);

    /// <summary>
    /// The range goes by the numeric order of the enum, so a kind inserted between its two ends
    /// also gets the NPC layer. The arms above it are tried first.
    /// </summary>
    private static int LayerOf(EFxType fxType) => fxType switch
    {
        EFx_User or EFx_UserSkill => LayerUtils.UserLayer,
        EFx_Player or EFx_FriendPlayerSkill or EFx_EnemyPlayerSkill => LayerUtils.PlayerLayer,
        EFx_UserPet or EFx_PlayerPet or EFx_Monster or (>= EFx_UserPetSkill and <= EFx_MonsterSkill) => LayerUtils.NpcLayer,
        _ => AnyLayer,
    };

    private static int LayerOf(ActorInstance? actor) => actor?.trans.OrNull()?.Owner.Layer ?? AnyLayer;

    private static Quaternion RotationOf(ActorInstance? actor) => actor?.trans.OrNull()?.Rotation ?? Quaternion.Identity;

    private static T? Row<T>(int id) where T : WireRecord => SheetCfgManager.GetInstance().GetSheetConfigByID<T>(id);

    private static List<long>? PlaySounds(int entityID, int animationID, int campId)
        => AnimationFxManager.GetInstance().PlayAudioByAnimationID(entityID, animationID, force_play: false, campId);

    /// <summary>
    /// Gives the sounds of a set to its first endless effect. When that effect ends, it stops the endless sounds. Otherwise they would never stop.
    /// </summary>
    private List<int>? Accompanied(List<int>? effects, List<long>? sounds)
    {
        // Failed effects have the id 0, which NewSerialID never returns, so GetAttachedFx finds
        // nothing and they are skipped. For the ids 0, 17 and 18, where only 18 is endless, the
        // sounds go to 18. If there is no endless effect, nothing takes the sounds.
        for (int i = 0; sounds != null && i < effects?.Count; i++)
        {
            if (GetAttachedFx(effects[i]) is not { m_ConfEffect.fx_RepeatMode: not 0 } lasting)
                continue;
            lasting.Accompany(sounds);
            break;
        }
        return effects;
    }
}
