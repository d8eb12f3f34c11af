/*
 * Turns a text such as "time_scale#0:500:0.3" into one effect object and plays it. The overloads
 * lead into each other: an id is looked up as a row, a row yields its texts in order, and the
 * overload for a text does the work. That one picks the class by the name before the '#', passes
 * on the entity, lets the object read the rest and starts it. The manager itself keeps no hold of
 * an effect.
 */
namespace Client.Combat;

/// <summary>Plays what skills do to the whole scene: shakes, slow motion, special cameras. The tables write each as "type#a:b:c".</summary>
public sealed class SpecialEffectManager : Singleton<SpecialEffectManager>
{
    public static BaseSpecialEffect? GetSpecialEffectByType(ESpecialEffectType effectType) => effectType switch
    {
        ESpecialEffectType.shake_camera => new SpecialShakeCamera(),
        ESpecialEffectType.msg_code => new SpeciaMsgCode(),
        ESpecialEffectType.camera_effect => new SpecialCameraEffect(),
        ESpecialEffectType.npc_option => new SpecialNPCOption(),
        ESpecialEffectType.close_ui => new SpecialCloseUI(),
        ESpecialEffectType.time_scale => new SpecialTimeScale(),
        ESpecialEffectType.hide_effect => new SpecialHideEffect(),
        ESpecialEffectType.hide_pet_magic => new SpecialHidePetMagic(),
        ESpecialEffectType.camera_param => new SpeciaCameraParam(),
        ESpecialEffectType.camera_radial_blur => new SpecialCameraRadialBlur(),
        ESpecialEffectType.camera_animation => new SpecialCameraAnimation(),
        ESpecialEffectType.bubble => new SpecialBubble(),
        ESpecialEffectType.add_color => new SpecialAddColorEffect(),
        ESpecialEffectType.afx => new SpecialAfxEffect(),
        _ => null,
    };

    public void PlaySpecialEffect(int entityID, int specialEffectID) => PlaySpecialEffect(entityID, Fight.Row<ConfSkillSpecial>(specialEffectID));

    public void PlaySpecialEffect(int entityID, ConfSkillSpecial? cfgSkillSpecial)
    {
        // For a null row the count is null too, and a comparison with null is false, so nothing
        // plays.
        for (int i = 0; i < cfgSkillSpecial?.effect.Count; i++)
            PlaySpecialEffect(entityID, cfgSkillSpecial.effect[i]);
    }

    public void PlaySpecialEffect(int entityID, string? paramStr)
    {
        // A null text, or one without exactly one '#', ends here without a log entry.
        if (paramStr?.Split('#') is not [var name, var parameters])
            return;

        // Names are matched in lower case, so "Shake_Camera" is found, while "Invalid" is not. A
        // number such as "99" does parse, and ends at the null check below.
        if (!Enum.TryParse(name.ToLowerInvariant(), out ESpecialEffectType type))
        {
            Log.Error($"The special effect \"{paramStr}\" is of no known type.");
            return;
        }

        if (GetSpecialEffectByType(type) is not { } effect)
            return;

        effect.entityID = entityID;
        // The answer is not used: after an unreadable field the effect still plays, with the
        // values read so far and defaults for the rest.
        effect.ParseParam(parameters);
        effect.PlaySpecialEffect();
    }

    public void PlaySpecialEffectByAnimFx(int entityID, ConfAnimationFxSet? cfgAnimationFxSet)
    {
        for (int i = 0; i < cfgAnimationFxSet?.specialEffectID_list.Count; i++)
            PlaySpecialEffect(entityID, cfgAnimationFxSet.specialEffectID_list[i]);
    }

    public void PlaySpecialEffectByAnimFxID(int entityID, int animFxID) => PlaySpecialEffectByAnimFx(entityID, Fight.Row<ConfAnimationFxSet>(animFxID));
}
