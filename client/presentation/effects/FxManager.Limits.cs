using static Client.Presentation.EFxType;

namespace Solen.Common;

// Decides which effects are shown. This depends on two limits and on six settings of the player.
public sealed partial class FxManager
{
    private readonly int[] m_SkillEffectTypes = Kinds(EFx_FriendPlayerSkill, EFx_EnemyPlayerSkill, EFx_FriendPlayerPetSkill, EFx_EnemyPlayerPetSkill);

    private readonly int[] m_ActiveEffectTypes = Kinds(EFx_Player, EFx_PlayerPet, EFx_Monster, EFx_FriendPlayerPetSkill, EFx_EnemyPlayerPetSkill,
        EFx_PlayerMount, EFx_PlayerChibang, EFx_PlayerFacade);

    private readonly int[] m_PlayerTypes = Kinds(EFx_Player, EFx_PlayerPet, EFx_FriendPlayerSkill, EFx_EnemyPlayerSkill, EFx_FriendPlayerPetSkill,
        EFx_EnemyPlayerPetSkill, EFx_PlayerMount, EFx_PlayerChibang, EFx_PlayerFacade);

    private readonly int[] m_MountTypes = Kinds(EFx_UserMount, EFx_PlayerMount);
    private readonly int[] m_WingTypes = Kinds(EFx_UserChibang, EFx_PlayerChibang);
    private readonly int[] m_PlayerFacadeTypes = Kinds(EFx_PlayerFacade);
    private readonly int[] m_UserFacadeTypes = Kinds(EFx_UserFacade);
    private readonly int[] m_ForceShowTypes = Kinds(EFx_UI, EFx_Static, EFx_Preload);
    private List<int> m_DisableTypes = [];

    /// <summary>
    /// The kinds that are replaced by fakes when the limit is reached. The other kinds in <see cref="m_ActiveEffectTypes"/> only count towards it.
    /// </summary>
    private static readonly EFxType[] s_CappedKinds = [EFx_Player, EFx_PlayerPet, EFx_Monster];

    private bool m_DisableFx;
    private bool m_DisablePlayerFx;
    private bool m_DisableChibangFx;
    private bool m_DisableMountFx;
    private bool m_DisableUserFacadeFx;
    private bool m_DisablePlayerFacadeFx;
    private bool m_UpdateDisableFx;

    public bool disableFx { get => m_DisableFx; set => Switch(ref m_DisableFx, value); }

    public bool disablePlayerFx { get => m_DisablePlayerFx; set => Switch(ref m_DisablePlayerFx, value); }

    /// <summary>True when the effects of wings are switched off.</summary>
    public bool disableChibangFx { get => m_DisableChibangFx; set => Switch(ref m_DisableChibangFx, value); }

    public bool disableMountFx { get => m_DisableMountFx; set => Switch(ref m_DisableMountFx, value); }

    public bool disableUserFacadeFx { get => m_DisableUserFacadeFx; set => Switch(ref m_DisableUserFacadeFx, value); }

    public bool disablePlayerFacadeFx { get => m_DisablePlayerFacadeFx; set => Switch(ref m_DisablePlayerFacadeFx, value); }

    private bool IsSkillCapReached => m_ActiveFxCounter.GetKeyCount(m_SkillEffectTypes) >= s_MaxSkillEffect;

    private void Switch(ref bool flag, bool value)
    {
        m_UpdateDisableFx |= flag != value;
        flag = value;
    }

    public bool IsDisableType(int fxType) => m_DisableTypes.Contains(fxType);

    /// <summary>Whether a new instance of the kind would be a fake.</summary>
    public bool IsUseFake(EFxType fxType)
    {
        if (fxType is EFx_UI or EFx_TeleportFx or EFx_Preload)
            return false;
        if (IsDisableType((int)fxType))
            return true;
        if (m_SkillEffectTypes.Contains((int)fxType) && IsSkillCapReached)
            return s_FrameSkillFake = true;
        return s_CappedKinds.Contains(fxType) && m_ActiveFxCounter.GetKeyCount(m_ActiveEffectTypes) >= s_MaxActiveEffect;
    }

    /// <summary>Called once a frame. Applies changed settings, and shows effects that the limits allow again.</summary>
    public void UpdateAllDisable()
    {
        if (!IsSkillCapReached)
            s_FrameSkillFake = false;
        if (m_UpdateDisableFx)
            ApplySwitches();
        foreach (var kind in s_CappedKinds)
            ShowNextThatAwaitsRoom(kind);
        foreach (int kind in m_SkillEffectTypes)
            ShowNextThatAwaitsRoom((EFxType)kind);
    }

    /// <summary>Shows one of the effects that weren't shown because of a limit, if the limit allows it now.</summary>
    private void ShowNextThatAwaitsRoom(EFxType kind)
    {
        if (m_FakeFxCounter.GetObjListByKey((int)kind)?.FindLast(static fx => fx.IsAlive() && fx.AwaitsRoom) is { } fx && !IsUseFake(kind))
            Load(fx, fx.m_ParticleKey, fx.Owner.Layer);
    }

    private void ApplySwitches()
    {
        m_UpdateDisableFx = false;
        var before = m_DisableTypes;
        m_DisableTypes = [.. SwitchedOffKinds().Distinct()];
        foreach (int kind in before.Except(m_DisableTypes))
            ChangeFxToActive((EFxType)kind);
        foreach (int kind in m_DisableTypes.Except(before))
            ChangeFxToFake((EFxType)kind);
    }

    private List<int> SwitchedOffKinds() =>
    [
        .. m_DisableFx ? Enumerable.Range(0, (int)EFx_Count).Except(m_ForceShowTypes) : [],
        .. m_DisablePlayerFx ? m_PlayerTypes : [],
        .. m_DisableMountFx ? m_MountTypes : [],
        .. m_DisableChibangFx ? m_WingTypes : [],
        .. m_DisableUserFacadeFx ? m_UserFacadeTypes : [],
        .. m_DisablePlayerFacadeFx ? m_PlayerFacadeTypes : [],
    ];

    /// <summary>Shows effects that have been replaced by fakes, as far as the limits allow. Effects of skills stay as they are.</summary>
    public void EnableAllFx()
    {
        for (var kind = EFx_Unknown; kind < EFx_Count; kind++)
            if (kind is not (EFx_UI or EFx_TeleportFx) && !m_FightFxTypes.Contains((int)kind))
                ChangeFxToActive(kind);
    }

    public void DisableAllFx()
    {
        for (var kind = EFx_Unknown; kind < EFx_Count; kind++)
            if (kind is not (EFx_UI or EFx_TeleportFx))
                ChangeFxToFake(kind);
    }

    private void ChangeFxToActive(EFxType fxType)
    {
        foreach (var fx in NewestFirst(m_FakeFxCounter, fxType))
        {
            // The callback of another effect that has just been loaded may have returned this one.
            if (!fx.IsAlive() || fx.Art != EFxArt.HeldBack)
                continue;
            if (IsUseFake(fxType))
                return;

            Load(fx, fx.m_ParticleKey, fx.Owner.Layer);
        }
    }

    private void ChangeFxToFake(EFxType fxType)
    {
        foreach (var fx in NewestFirst(m_ActiveFxCounter, fxType))
        {
            if (!fx.IsAlive())
                continue;
            fx.UnLoadRes();
            SetArt(fx, EFxArt.HeldBack);
        }
    }

    private static FxInstance[] NewestFirst(CommonCounter<int, FxInstance> counter, EFxType fxType)
        => [.. Enumerable.Reverse(counter.GetObjListByKey((int)fxType) ?? [])];
}
