/*
 * Holds one enemy model and takes it from creation through hits and death to removal. The stage
 * calls Create, then PlayHadHit when pets strike, and reads Alive to learn when to plan the next
 * enemy. Hits and death only set times; OnUpdate plays the delayed hit animation and releases the
 * dead model when these have passed.
 */
namespace Client.UI;

/// <summary>The place of the enemy on the pet battle stage. Times are in seconds; 0 means that nothing is planned.</summary>
public sealed class UIWuyuangeSceneViewEnemySlot : Component
{
    [Authored] public string GetHitAnimationName = "gethit";
    [Authored] public string DeadAnimationName = "death";
    [Authored] public int SimpleFSMId = UIWuyuangeSceneView.BattleFsmId;
    [Authored] public float DisapperAfterDead = 3;
    [Authored] public float PlayGetHitDelay = 1;
    /// <summary>
    /// With 8, the first seven hits only hurt and the eighth kills.
    /// </summary>
    [Authored] public int KillEnemyAfterHit = 8;

    private readonly HeldModel m_ActorInstance = new();
    private double m_PlayGetHitTime;
    private double m_ReleaseAfterDeadTime;

    /// <summary>
    /// Turns false at death, while the model stays visible for DisapperAfterDead seconds.
    /// </summary>
    public bool Alive { get; private set; }

    public int GetHitCount { get; private set; }

    public void Create(int sheetId)
    {
        // Empties the slot first, so a creation that fails below leaves no old enemy and Alive
        // false.
        Release();
        if (ShowModels.Row<CfgCreatureSheet>(sheetId) is not { client_info: not null } creature)
            return;
        List<string>? missing = null;
        // Held before the check for a character, so that Release also gives back a model of
        // another kind.
        m_ActorInstance.Hold(NPCEntity.CreateInstance(creature, use_fake: false, EActorPriorityType.EActorPriority_Story, ShowModels.NoReplace, ref missing,
            null, closeCastShadows: false));
        if (m_ActorInstance.Character is not { } model)
        {
            Release();
            return;
        }
        ShowModels.SetLayer(model, LayerUtils.UISceneLayer);
        RoleModels.PutOn(Transform, model.trans);
        if (ShowModels.ArtOf(creature) != null)
            model.InitSimpleAniFsm(UIWuyuangeSceneView.BattleFsmId);
        Alive = true;
    }

    /// <summary>Counts a hit; returns false when there was no enemy to hit. Several hits during the delay play the hit animation only once.</summary>
    public bool PlayHadHit()
    {
        if (!Alive || m_ActorInstance.Model == null)
            return false;
        if (++GetHitCount >= KillEnemyAfterHit)
        {
            // The result is ignored: the enemy dies even if the clip cannot be played, whereas
            // PlayDead then leaves it alive.
            Play(DeadAnimationName);
            Die();
        }
        else if (m_PlayGetHitTime == 0)
            m_PlayGetHitTime = Time.Now + PlayGetHitDelay;
        return true;
    }

    public bool PlayDead()
    {
        if (!Play(DeadAnimationName))
            return false;
        Die();
        return true;
    }

    public void Release()
    {
        m_ActorInstance.Release();
        Alive = false;
        GetHitCount = 0;
        m_PlayGetHitTime = 0;
        m_ReleaseAfterDeadTime = 0;
    }

    protected override void OnUpdate()
    {
        if (m_PlayGetHitTime > 0 && Time.Now > m_PlayGetHitTime)
        {
            // Reset before playing, so the animation runs once and the next hit can plan another.
            m_PlayGetHitTime = 0;
            Play(GetHitAnimationName);
        }
        if (m_ReleaseAfterDeadTime > 0 && Time.Now > m_ReleaseAfterDeadTime)
            Release();
    }

    /// <summary>
    /// Also cancels a planned hit animation, which would otherwise interrupt the death. A death at
    /// time 100 with a delay of 3 is released after 103.
    /// </summary>
    private void Die() => (Alive, m_PlayGetHitTime, m_ReleaseAfterDeadTime) = (false, 0, Time.Now + DisapperAfterDead);

    private bool Play(string clip) => clip.Length > 0 && m_ActorInstance.Model?.TryPlaySimpleAni(clip) == true;
}
