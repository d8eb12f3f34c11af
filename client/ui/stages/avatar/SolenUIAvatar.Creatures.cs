/*
 * Shows creatures, companions and pets in the panel. Each path removes the old model, takes a new
 * one, fits the camera to its art row, and only then adds effects and the callback for the end of
 * loading. Companions are shown as the creature they refer to, while pets have their own path
 * because their art depends on the skin. CreateTankPartInstance stands apart and doesn't touch the
 * panel.
 */
using Engine.Animation;
using static Client.UI.ShowModels;

namespace Client.UI;

// Creatures, companions and pets.
public sealed partial class SolenUIAvatar
{
    public void ShowAvatarByNpcID(int sheetID, bool attachFx, Action? callBack) => ShowNpcAvatar(sheetID, attachFx, callBack, Stand);

    /// <summary>Shows a creature with a given effect. The callback that was set before is kept.</summary>
    public void ShowAvatarByNpcID(int sheetID, int afx)
    {
        if (TakeCreature(sheetID) == null)
            return;
        AddEffect(actorInstance, afx);
        AddLoadedCallback();
    }

    public void ShowNpcAvatar(int sheetID, bool attachFx, Action? callBack, string? animation)
    {
        // Set before the model is taken, so it replaces the earlier callback even if the creature
        // can't be shown.
        onLoadActorComplete = callBack;
        if (TakeCreature(sheetID) is not { } art)
            return;
        actorInstance?.PlayAnimation(animation);
        if (attachFx)
            AddEffect(actorInstance, art.attach_fx_id);
        AddLoadedCallback();
    }

    public void ShowAvatarByCompanionID(int sheetID, string? animation)
    {
        // An unknown companion leaves the present model in place. A known one also clears the
        // earlier callback, since null is passed.
        if (Row<CfgCompanionSheet>(sheetID) is { } companion)
            ShowNpcAvatar(companion.creature_id, attachFx: false, callBack: null, animation);
    }

    public void ShowAvatarByPetID(int sheetID, int skinIndex, Action? callback)
    {
        // Comes before the row is looked up, so the old model goes even if the id is unknown; the
        // callback is then not used.
        RemoveEntity();
        if (Row<CfgPetSheet>(sheetID) is not { } pet
            || !TakeMain(Pet(pet, skinIndex, EActorPriorityType.EActorPriority_Story, firstClip: "", Layer), sheetID))
            return;
        SetAvatarProperty(PetEntity.GetPetSkinArtSheet(pet, skinIndex), EAvatarShowType.Pet);
        Finish(callback);
    }

    /// <summary>Makes a plain model from an art row. The caller has to release it.</summary>
    public static CharacterInstance? CreateTankPartInstance(CfgCreatureArtSheet? artSheet, EActorPriorityType priorityType)
    {
        if (artSheet == null)
            return null;
        var description = new SimpleCharacterResInfo(artSheet.prefab_name, artSheet.animator_name)
        {
            actorAnimationList = [.. artSheet.animation_info.Select(static clip => clip.name).Distinct()],
        };
        var model = ActorManager.GetInstance().GetSimpleCharacterInstance(description, CullingMode.CullCompletely, isFake: false, priorityType);
        model.SetScale(artSheet.scale);
        return model;
    }

    /// <summary>
    /// Null means that no model was taken or that there is no art row. Callers then add neither
    /// effect nor callback.
    /// </summary>
    private CfgCreatureArtSheet? TakeCreature(int sheetID)
    {
        RemoveEntity();
        if (!TakeMain(Creature(sheetID, castsShadows: false), sheetID))
            return null;
        var art = ArtOf(Row<CfgCreatureSheet>(sheetID));
        SetAvatarProperty(art, EAvatarShowType.Npc);
        return art;
    }
}
