using static Client.Presentation.EFxType;

namespace Solen.Common;

/// <summary>
/// Creates the instances of all effects and takes them back. If a limit or a setting doesn't allow an effect, the caller gets a fake, which is used in the
/// same way but shows nothing.
/// </summary>
public sealed partial class FxManager : Singleton<FxManager>
{
    /// <summary>When true, an effect that has just been loaded keeps all its parts, regardless of the quality level.</summary>
    public static bool s_UserFxMode;

    public static int s_UserFxPlayerCnt = 5;

    /// <summary>The quality level. It is the number of a bit in <see cref="FxSetting.FxResSet.fxlevel"/>.</summary>
    public static int s_FxLevel = 2;

    /// <summary>How many skill effects of other players and their pets can be shown at the same time.</summary>
    public static int s_MaxSkillEffect = 8;

    /// <summary>How many other effects of other players, pets and monsters can be shown at the same time.</summary>
    public static int s_MaxActiveEffect = 50;

    /// <summary>Whether a returned instance is put into the pool only in the next frame.</summary>
    public static bool s_CacheDelay = true;

    /// <summary>True when a skill effect wasn't shown because of the limit, and the limit is still reached.</summary>
    public static bool s_FrameSkillFake;

    /// <summary>The alpha of each kind of effect.</summary>
    public static readonly Dictionary<int, float> m_FxAlphaInfoList = [];

    /// <summary>Whether one instance of each of the player's skill effects stays loaded while it isn't used.</summary>
    public bool m_CacheUserSkillFx;

    private readonly int[] m_FightFxTypes = Kinds(EFx_UserSkill, EFx_FriendPlayerSkill, EFx_EnemyPlayerSkill, EFx_UserPetSkill,
        EFx_FriendPlayerPetSkill, EFx_EnemyPlayerPetSkill, EFx_MonsterSkill);

    private readonly CommonCounter<int, FxInstance> m_ActiveFxCounter = new();
    private readonly CommonCounter<int, FxInstance> m_FakeFxCounter = new();
    private readonly CommonCounter<int, FxInstance> m_FailedFxCounter = new();
    private readonly Dictionary<string, FxInstance> m_UserSkillFxInstanceCacheList = [];
    private Transform? m_ActiveFxRootTrans;

    /// <summary>The parent of all instances whose owner hasn't set another one.</summary>
    public Transform activeFxRootTrans
    {
        get
        {
            if (m_ActiveFxRootTrans.IsAlive())
                return m_ActiveFxRootTrans;
            var root = new SceneObject("Fx_Active");
            root.SurviveSceneChange();
            return m_ActiveFxRootTrans = root.Transform;
        }
    }

    public void SetCacheUserSkillFx(bool cache) => m_CacheUserSkillFx = cache;

    /// <summary>
    /// Returns an instance. The caller must return it with <see cref="AddCache(FxInstance?, bool)"/>, even if it is empty. Returns null for a skill effect of
    /// other players or monsters that wouldn't be shown.
    /// </summary>
    /// <param name="lasts">True for an effect that stays until the caller ends it. Any other effect is skipped when its files must first be downloaded.</param>
    public FxInstance? GetFxInstance(string? fxName, EFxType fxType, int layer = 0, bool lasts = false)
    {
        if (string.IsNullOrEmpty(fxName) || IsUseFake(fxType) && (fxType == EFx_MonsterSkill || m_SkillEffectTypes.Contains((int)fxType)))
            return null;

        if (fxType == EFx_UserSkill && m_CacheUserSkillFx && m_UserSkillFxInstanceCacheList.Remove(fxName, out var kept) && kept.IsAlive())
        {
            Show(kept, fxName);
            kept.Lasts = lasts;
            kept.Reuse(layer);
            return kept;
        }

        var fx = ComponentPoolManager.GetInstance().GetPooled<FxInstance>();
        Show(fx, fxName);
        (fx.fxType, fx.Lasts) = (fxType, lasts);
        Load(fx, fxName, layer);
        return fx;
    }

    private void Load(FxInstance fx, string fxName, int layer)
    {
        bool isPresent = MiniClientResManager.GetInstance().CheckFxRes(fxName, raisePriority: true);
        bool isHeldBack = IsUseFake(fx.fxType) || !isPresent && !fx.Lasts;
        SetArt(fx, isHeldBack ? EFxArt.HeldBack : isPresent ? EFxArt.Loading : EFxArt.Awaited);
        fx.LoadRes(fxName, layer);
    }

    private void Show(FxInstance fx, string fxName)
    {
        fx.Enabled = false;
        fx.Owner.Name = fxName;
        fx.Transform.SetParent(activeFxRootTrans, keepWorldPlace: false);
        fx.Owner.SetActive(true);
    }

    /// <summary>Takes an instance back at once.</summary>
    /// <param name="cache">When false, the instance is destroyed.</param>
    public void AddCache(FxInstance? fxInstance, bool cache = true)
    {
        if (!fxInstance.IsAlive() || cache && (fxInstance.IsIdle || TryKeepUserSkillFx(fxInstance)))
            return;

        fxInstance.Clear();
        if (!cache)
            fxInstance.Owner.Destroy();
        else if (s_CacheDelay)
            FxResManager.GetInstance().AddFxInstanceToCache(fxInstance);
        else
            ComponentPoolManager.GetInstance().AddToCache(fxInstance);
    }

    /// <summary>Takes an instance back after some seconds.</summary>
    /// <param name="unFollow">Whether the effect is detached from its parent now and stays where it is.</param>
    public void AddCache(FxInstance? fxInstance, float duration, bool unFollow = true) => fxInstance.OrNull()?.SetAutoRemove(duration, unFollow);

    private bool TryKeepUserSkillFx(FxInstance fx)
    {
        if (!m_CacheUserSkillFx || fx.fxType != EFx_UserSkill)
            return false;
        if (m_UserSkillFxInstanceCacheList.GetValueOrDefault(fx.m_ParticleKey).OrNull() is { } kept)
            return kept == fx;
        if (fx.empty)
            return false;

        m_UserSkillFxInstanceCacheList[fx.m_ParticleKey] = fx;
        fx.Rest();
        fx.Transform.SetParent(activeFxRootTrans, keepWorldPlace: false);
        fx.Transform.ResetLocal();
        return true;
    }

    public void SetFxToFailed(FxInstance fxInstance) => SetArt(fxInstance, EFxArt.Failed);

    /// <summary>Stops counting an instance.</summary>
    public void RemoveFxResRef(FxInstance fxInstance)
    {
        SetArt(fxInstance, EFxArt.None);
        if (m_UserSkillFxInstanceCacheList.GetValueOrDefault(fxInstance.m_ParticleKey) == fxInstance)
            m_UserSkillFxInstanceCacheList.Remove(fxInstance.m_ParticleKey);
    }

    internal void SetArt(FxInstance fx, EFxArt art)
    {
        var (before, after) = (CounterOf(fx.Art), CounterOf(art));
        fx.Art = art;
        if (before == after)
            return;
        before?.RemoveValue((int)fx.fxType, fx);
        after?.AddCountRef((int)fx.fxType, fx);
    }

    private CommonCounter<int, FxInstance>? CounterOf(EFxArt art) => art switch
    {
        EFxArt.Loading or EFxArt.There => m_ActiveFxCounter,
        EFxArt.HeldBack or EFxArt.Awaited => m_FakeFxCounter,
        EFxArt.Failed => m_FailedFxCounter,
        _ => null,
    };

    /// <summary>Returns a new list of all instances of a kind: real, fake and failed ones.</summary>
    public List<FxInstance> GetFxInstanceList(EFxType fxType) =>
    [
        .. GetFxInstanceList(fxType, EFxStateType.EFxState_Real) ?? [],
        .. GetFxInstanceList(fxType, EFxStateType.EFxState_Fake) ?? [],
        .. GetFxInstanceList(fxType, EFxStateType.EFxState_Failed) ?? [],
    ];

    /// <summary>Returns the list that this class itself uses, or null if it is empty. The caller must not change it.</summary>
    public List<FxInstance>? GetFxInstanceList(EFxType fxType, EFxStateType stateType) => stateType switch
    {
        EFxStateType.EFxState_Real => m_ActiveFxCounter.GetObjListByKey((int)fxType),
        EFxStateType.EFxState_Fake => m_FakeFxCounter.GetObjListByKey((int)fxType),
        EFxStateType.EFxState_Failed => m_FailedFxCounter.GetObjListByKey((int)fxType),
        _ => null,
    };

    public int GetParticleCount(EFxType fxType, EFxStateType stateType) => stateType == EFxStateType.EFxState_All
        ? m_ActiveFxCounter.GetKeyCount((int)fxType) + m_FakeFxCounter.GetKeyCount((int)fxType) + m_FailedFxCounter.GetKeyCount((int)fxType)
        : GetFxInstanceList(fxType, stateType)?.Count ?? 0;

    /// <summary>Destroys all instances of a kind, even if their owners still use them.</summary>
    public void ClearType(EFxType fxType)
    {
        foreach (var fx in GetFxInstanceList(fxType))
            AddCache(fx, cache: false);
    }

    public void ClearAllFx()
    {
        // This also destroys the player's skill effects that are kept for later, because they are counted too.
        for (var kind = EFx_Unknown; kind < EFx_Count; kind++)
            ClearType(kind);
        m_UserSkillFxInstanceCacheList.Clear();
    }

    public void DestoryFightFx()
    {
        foreach (int kind in m_FightFxTypes)
            ClearType((EFxType)kind);
    }

    private static int[] Kinds(params EFxType[] kinds) => Array.ConvertAll(kinds, static kind => (int)kind);
}
