/*
 * Shows, hides, fades and exchanges the player's weapon, and keeps one set of weapon data for the
 * player and one for its mecha. There are two ways to exchange. ChangeWeapon writes the new id to
 * the record and dresses the whole player again, while ExchangeWeaponModels swaps just the weapon
 * parts on the player's own model for another specialisation. Both load the animation states
 * afterwards, as a weapon can bring states with it. A fade runs in a tween that calls
 * ShowWeaponAlpha, and m_WeaponAlpha remembers its target for models shown later.
 */
namespace Client.Entity;

// Showing, fading and exchanging the divine weapon.
public partial class PlayerEntity
{
    /// <summary>The model is built with its weapon.</summary>
    protected bool m_IsShowWeapon = true;

    private readonly List<int> m_WqEffectList = [];

    // A mecha has weapons of its own, while those of the player wait on the hidden model.
    private readonly PlayerWeaponData m_OwnWeaponData = new();
    private readonly PlayerWeaponData m_MechaWeaponData = new();
    private Tween? m_PlayWeaponShowTweener;

    /// <summary>To where the weapon has faded or is fading. It holds in each shape that the player takes.</summary>
    private float m_WeaponAlpha = 1;

    /// <summary>
    /// Chosen at each access by the present shape, so a result should not be kept across a
    /// transform. Code that means the player's own weapon whatever the shape uses m_OwnWeaponData
    /// directly.
    /// </summary>
    public PlayerWeaponData mWeaponData => m_TransformationState == EntityTransformationState.TransformationMecha ? m_MechaWeaponData : m_OwnWeaponData;

    public int weapon_occu => mWeaponData.occu;

    /// <summary>The effects of the weapon in the present specialisation.</summary>
    public List<int>? wqEffectList => PlayerInstanceUtils.WeaponRow(GodWeaponId)?.client?.spec.Find(spec => spec.spec_id == GetSpecId())?.fx_list;

    public void ClearEffectList()
    {
        foreach (int runtimeID in m_WqEffectList)
            AttachedFxManager.GetInstance().RemoveActorFxByRuntimeID(runtimeID);
        m_WqEffectList.Clear();
    }

    public void ChangeEffectByLogicType(ESpecialEffectLogicType type, bool show)
    {
        // Hiding the weapon's effects is the one case handled; showing them, or another type,
        // changes nothing.
        if (type == ESpecialEffectLogicType.Weapon && !show)
            ClearEffectList();
    }

    /// <summary>Some clips, such as sitting, put the weapon away.</summary>
    public override bool PlayAnimation(string? animation, string? mountAni, float crossFadeTime, bool force, float speed = 1, float beginTime = 0)
    {
        // A creature's clips say nothing about the weapon, so its visibility is left alone in that
        // shape. A missing clip name is looked up as "".
        if (!IsTransformNpc())
            SetWeaponActive(PlayerConfigManager.GetInstance().GetWeaponActive(weapon_occu, isSpecialSkill: false, animation ?? ""));
        return base.PlayAnimation(animation, mountAni, crossFadeTime, force, speed, beginTime);
    }

    public void PlayWeaponAni(CfgWeaponAni? ani, float speed) => mWeaponData.PlayerWeaponAni(ani, m_EntityDisplay.characterInstance, speed);

    public void SetWeaponActive(bool active)
    {
        // A wish made before the model is ready is dropped, not stored for later.
        if (m_EntityDisplay.isReady)
            mWeaponData.SetWeaponActive(m_EntityDisplay.characterInstance, active);
    }

    /// <summary>Fades the weapon from the alpha that it has. The effects are played when the fade begins; times are seconds.</summary>
    public void PlayWeaponAlpha(float target_alpha, float delay, float duration, int[]? afx_id_list)
    {
        if (m_EntityDisplay.characterInstance is not { } model)
            return;

        // The old tween must end first, or two of them would write different alphas to the same
        // model.
        StopWeaponFade();
        m_WeaponAlpha = target_alpha;
        // With a duration of 0 or less the alpha is set at once, and neither the delay nor
        // afx_id_list is used.
        if (duration <= 0)
        {
            ShowWeaponAlpha(target_alpha);
            return;
        }

        m_PlayWeaponShowTweener = Tweens.Float(model.weapon_alpha_val, target_alpha, duration, ShowWeaponAlpha)
            .Delay(delay).Ease(Ease.Linear).OnStart(PlayEffects);

        void PlayEffects()
        {
            // A null list plays nothing, and ids of 0 or less are passed over as empty entries.
            foreach (int fxId in afx_id_list ?? [])
            {
                if (fxId > 0)
                    PlayFxOnSelf(fxId);
            }
        }
    }

    public void ChangeWeapon(int weaponId, bool replayAni)
    {
        if (m_EntityDisplay.characterInstance == null || playerFashionShow is not { } look)
            return;

        // The record is written first because AssembleOwnLook reads the weapon from it through
        // GodWeaponId. The new id stays there even if Redress then reports false.
        pbRoleMainData?.shenbing_id = weaponId;
        m_CfgPlayerGenderInfo = null;
        if (!Redress(look))
            return;

        ChangeFsm();
        if (replayAni)
            mStateManager.ReplayAni();
    }

    public void ChangeXpWeapon(bool is_xp)
    {
        // Remembered before the mount is released, so that RefreshOther knows whether to build it
        // again.
        bool rides = m_MountModule is { m_IsRide: true };
        if (rides)
            m_MountModule?.ReleaseMount(0, 0);

        ChangeWeapon(GodWeaponId, replayAni: false);
        // ChangeWeapon returns before its own ChangeFsm when there is no model or look or when
        // Redress reports false, so the states are loaded here in any case.
        ChangeFsm();
        RefreshOther(resetMount: rides);
    }

    /// <summary>Builds the wings and the auras again.</summary>
    public void RefreshOther(bool resetMount)
    {
        m_WingModule?.ChangeWing(m_WingModule.m_WingId, force: true);
        // The aura belongs to a player on foot, so it is not built in the air or on a mount;
        // PutOnAdornments keeps the same rule.
        if (!isFlying && !isRiding)
            m_HuoyueduModule?.ChangeHuoyueduFxID(m_HuoyueduModule.m_HuoyueduID, force: true);
        m_JianpoModule?.ChangeJianpoFxID(m_JianpoModule.m_JianPoID);
        if (resetMount)
            m_MountModule?.BuildMount();
        mStateManager.ReplayAni();
    }

    /// <summary>Takes up the weapon of the present specialisation.</summary>
    public void ChangeXpMode() => ExchangeWeaponModels(GetSpecId());

    /// <summary>A negative specialisation only takes the weapon away.</summary>
    public void ChangeWeaponBySpecid(int specid)
    {
        ExchangeWeaponModels(specid);
        if (specid >= 0)
            m_WeaponSoulModule?.ChangeWeaponSoul(m_WeaponSoulModule.weaponSoulId, changeSpec: true);
    }

    private void ExchangeWeaponModels(int specId)
    {
        // The old weapon is removed from the data before its part on the model is exchanged, and
        // the new one is attached after that. A negative specId passes a null weapon to
        // ExchangeWeaponPart and stops there, with empty hands and unchanged states.
        m_OwnWeaponData.RemoveWeapon();
        var weapon = specId < 0 ? null : PlayerInstanceUtils.WeaponRow(GodWeaponId);
        PlayerInstanceUtils.ExchangeWeaponPart(OwnModel, weapon, Occupation, Gender, Camp, specId);
        if (specId < 0)
            return;

        List<string>? missing = null;
        PlayerInstanceUtils.AttachWeapon(OwnModel, weapon, Occupation, Gender, Camp, specId, LookFxType, m_OwnWeaponData,
            isUI: false, ref missing, isReplaceRes: false);
        // A creature keeps its own states. The weapon has still been exchanged on the player's own
        // model, which comes back when the transform ends.
        if (!IsTransformNpc())
        {
            ChangeFsm();
            mStateManager.ReplayAni();
        }

        m_OwnWeaponData.RefreshWeaponActive(OwnModel);
    }

    private void ShowWeaponAlpha(float alpha)
    {
        m_EntityDisplay.characterInstance?.PlayWeaponAlphaEffect(alpha);
        // The effects follow the target and not the present alpha. In a fade from 1 to 0 they go
        // out at the first step, and in a fade from 0 to 1 they are there from the first step.
        m_EntityDisplay.characterInstance?.SetWeaponEffectActive(m_WeaponAlpha > 0);
    }

    private void StopWeaponFade()
    {
        m_PlayWeaponShowTweener?.Kill();
        m_PlayWeaponShowTweener = null;
    }

    private void ClearWeapons()
    {
        // The fade is stopped first, or its next step would write to the model of an entity that
        // has been cleared. The alpha goes back to 1 so that the next use starts with a visible
        // weapon.
        StopWeaponFade();
        m_OwnWeaponData.Clear();
        m_MechaWeaponData.Clear();
        m_WqEffectList.Clear();
        (m_IsShowWeapon, m_WeaponAlpha) = (true, 1);
    }
}
