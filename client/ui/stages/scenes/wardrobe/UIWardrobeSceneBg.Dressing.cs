/*
 * Forwards each change of outfit, state or effect to the player's copy or to one of its modules.
 * Without a copy the calls do nothing and are not remembered, so the copy has to exist first.
 * Dress applies several pieces in one go through the same public methods that change a single
 * piece.
 */
using PBProto;

namespace Client.UI;

// Changes the clothes, wings, weapon and so on of the player's copy. The copy is a real entity, so every change goes through one of its modules.
public sealed partial class UIWardrobeSceneBg
{
    public void OnWardrobeShenbingChange(int id) => Copy?.ChangeWeapon(id, replayAni: true);

    public void OnWardrobeFashionChange(int[]? ids) => Copy?.ChangeFashion(fashionWeaponId: 0, ids);

    public void OnWardrobeWingChange(int id) => Copy?.wingModule?.ChangeWing(id);

    public void OnWardrobeQihaiChange(int id) => Copy?.huoyueduModule?.ChangeHuoyueduFxID(id);

    public void OnWardrobeJianpoChange(int id) => Copy?.jianpoModule?.ChangeJianpoFxID(id);

    public void OnWardrobeHeadDressChange(int id) => Copy?.headDressMoudle?.ChangeHeadDress(id);

    public void OnWardrobeWeaponSoulChange(int id) => Copy?.weaponSoulMoudle?.ChangeWeaponSoul(id, changeSpec: true);

    /// <summary>
    /// partType selects the module; when the copy has none for it, the change is ignored.
    /// </summary>
    public void OnWardrobePartDressChange(int partType, int id) => Copy?.GetPartDressModule(partType)?.ChangePartDress(id);

    /// <summary>
    /// The copy gets the spec before its weapon is changed by the same spec, so the two do not
    /// disagree during the change.
    /// </summary>
    public void ChangeWeaponBySpecID(int spec)
    {
        Copy?.SetSpecId(spec);
        Copy?.ChangeWeaponBySpecid(spec);
    }

    public void OnForceFreshFsm() => Copy?.ChangeFsm();

    public void SetPlayerFsmID(int id) => Copy?.SetFsm(id);

    public void SetWardrobePlayerFight(bool fight) => Copy?.propertyModule.fightMode = fight ? 1 : 0;

    public void SetFlyState(int state, bool markServer, bool change) => Copy?.SetFlyStatus((EFlyStateType)state, markServer, change);

    public void AddAttachFx(int fx) => Copy?.AddAttachFx(fx);

    public void RemoveAttachFxByID(int fx) => Copy?.RemoveAttachFxByID(fx);

    /// <summary>
    /// The argument is evaluated only when there is a copy, so reading Copy again inside it cannot
    /// fail on null.
    /// </summary>
    public void AddWingAttachFx(int fx) => Copy?.AddAttachInstanceAttachFx(fx, Copy.wingModule?.m_WingInstance);

    public void SetWardrobeAfxId(int afx)
    {
        // The effect is addressed by entity id, not by model, so the copy is needed to supply the
        // id.
        if (Copy is { } copy)
            AnimationFxManager.GetInstance().PlayAnimationFxSetByID(copy.entityID, afx);
    }

    /// <summary>
    /// The colour goes straight to the model; without one it is dropped, not kept for later.
    /// </summary>
    public void SetInstanceElementMatColor(EActorElementType elementType, int part, Color color)
        => CopyModel?.SetElementMatColorByPart(elementType, part, color);

    public void AttachPlayerEffectID(int effect) => AttachEffect(CopyModel, effect);

    public void AttachPetEffectID(int effect) => AttachEffect(m_PetInstance.Model, effect);

    private static void AttachEffect(ActorInstance? model, int effect)
    {
        if (model != null)
            AttachedFxManager.GetInstance().AddFxByEffectID4Actor(effect, model);
    }

    /// <summary>
    /// Only ids above 0 are applied; 0 or less leaves that piece as it is and does not take it off.
    /// With wingID 0 and weaponSoul 12, only the weapon soul changes. Weapon, fashion and part
    /// dresses are not covered here.
    /// </summary>
    private void Dress(int wingID, int qihaiID, int jianpoID, int headdressID, int weaponSoul)
    {
        if (wingID > 0)
            OnWardrobeWingChange(wingID);
        if (qihaiID > 0)
            OnWardrobeQihaiChange(qihaiID);
        if (jianpoID > 0)
            OnWardrobeJianpoChange(jianpoID);
        if (headdressID > 0)
            OnWardrobeHeadDressChange(headdressID);
        if (weaponSoul > 0)
            OnWardrobeWeaponSoulChange(weaponSoul);
    }
}
