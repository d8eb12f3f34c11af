/*
 * Creates adornments from configuration rows, names them, puts them on the stage's layer and hangs
 * them on a model. Adorn is the entry for a whole set: part dresses and wings are added at once,
 * the treasure after the model has loaded. An id that is not set or has no row adds nothing and
 * doesn't stop the other adornments.
 */
using static Client.Actor.EActorPriorityType;
using static Client.UI.ShowModels;

namespace Client.UI;

// Attaches wings, treasures and other adornments to a player's model. They return to the pool together with it.
public sealed partial class SolenUISceneManager
{
    /// <summary>
    /// The model may be null, which Adorn uses to report a failed load; nothing is created then.
    /// </summary>
    public static void OnPlayerAttachQiBao(ActorInstance? attachIns, int qibaoSkinId, int wingId)
    {
        if (attachIns == null || qibaoSkinId == 0 || LingqiManager.GetInstance().GetCfgQiBaoSkinClient(qibaoSkinId) is not { } skin
            || Treasure(skin, EActorPriority_UserOwn) is not { } treasure)
            return;
        treasure.Owner.Name = $"qibao_{qibaoSkinId}";
        SetLayer(treasure, StageLayer);
        AddEffect(treasure, skin.ui_afx_id, StageLayer);
        HangTreasure(attachIns, treasure, skin, wingId);
    }

    private static void Adorn(HeldModel place, int gender, IEnumerable<int> partDressIds, int wingId, EFxType wingFxType, int treasureId)
    {
        if (place.Character is not { } figure)
            return;
        List<string>? missing = null;
        foreach (int id in partDressIds)
            ModelAdornments.AddPartDress(figure, id, gender, StageLayer, ref missing);
        AddWing(figure, wingId, gender, wingFxType, fades: false);
        // The figure is captured now but used when loading ends. On failure null is passed
        // instead, so no treasure is made.
        place.WhenLoaded(success => OnPlayerAttachQiBao(success ? figure : null, treasureId, wingId));
    }

    /// <summary>
    /// Returns the wings so that a caller can keep hold of them, or null for an id below 1, a row
    /// without client_info, or wings that couldn't be created.
    /// </summary>
    private static CharacterInstance? AddWing(ActorInstance figure, int wingId, int gender, EFxType fxType, bool fades)
    {
        if (wingId < 1 || Row<CfgWingSheet>(wingId) is not { client_info: { } client } row)
            return null;
        if (Wings(row, EActorPriority_UserOwn, effects: null, StageLayer, fxType, firstClip: "", fades, gender) is not { } wing)
            return null;
        wing.Owner.Name = $"wing_{wingId}";
        SetLayer(wing, StageLayer);
        ModelAdornments.HangWing(figure, wing, client, gender);
        return wing;
    }

    private static void AddWeaponEffects(UserEntity user, ActorInstance clone)
    {
        // The pattern lets neither null nor 0 through. Style, camp and specialisation come from
        // the user, while the effect goes on the clone.
        if (user.weaponSoulMoudle?.weaponSoulId is > 0 and int soul)
            AddEffect(clone, WeaponSoulConfigManager.GetInstance().GetWeaponSoulFxList(user.Style, soul, user.Camp, user.GetSpecId()), StageLayer,
                type: EFxType.EFx_User);
        if (user.weaponSxShowModule?.ShuXingShowId is > 0 and int show)
            AddEffect(clone, WeaponSXShowConfigManager.GetInstance().GetWeaponSXFx(show, user.Style, user.Camp), StageLayer, type: EFxType.EFx_User);
    }
}
