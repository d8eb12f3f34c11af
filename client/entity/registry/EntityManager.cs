namespace Client.Entity;

/// <summary>
/// The registry of everything that stands in the scene: keeps the entities by id and in order, and gives each its turn every frame.
/// An entity's turn may add and remove others, so every walk reads the list anew at each step. Main thread only.
/// </summary>
public sealed partial class EntityManager : Singleton<EntityManager>
{
    /// <summary>Every so many frames, characters check what they otherwise check only after a change.</summary>
    public const int PeriodicCheckFrames = 30;

    /// <summary>How many other players are in the scene.</summary>
    public static int s_PlayerCount;

    /// <summary>How fast players move by themselves.</summary>
    public float m_OriginMoveSpeed;

    /// <summary>The show state that was last given to all entities.</summary>
    public EEntityShowState m_CurHeadShowState = EEntityShowState.ShowFull;

    /// <summary>Other players are hidden while the local player talks to an NPC.</summary>
    public bool isUserTalkHidePlayer;

    private readonly Dictionary<int, BaseEntity?> m_Entities = [];
    private IDisposable? m_TimeScaleHold;
    private Engine.Timer? m_SlowMotionEnd;

    private enum Turn
    {
        Update,
        FixedUpdate,
        LateUpdate,
    }

    /// <summary>All entities in the order they came. Slot 0 is the local player's, and null without one.</summary>
    public List<BaseEntity?> allEntity { get; } = [];

    public int userEntityID { get; set; }

    /// <summary>Grows each time the scene is emptied. Work that ends later remembers it, and does nothing when it has changed.</summary>
    internal int SceneNumber { get; private set; }

    protected override void OnInit()
    {
        allEntity.Add(null);
        m_Entities[0] = null;

        var events = ClientEventManager.GetInstance();
        events.RegisterEvent(ClientEventID.CE_ChunkCreate, RefreshUserHeight);
        events.RegisterEvent(ClientEventID.CE_Entity_ForceResetPos, ForceResetEntityPos);
        Zk_ChunkResource.s_ChunkUpdate = ChunkUpdate;
    }

    public override void ReturnLogin() => AIControllerManager.StopUserAndUserPetAI(EPathStopType.EPathStop_None);

    public void UpdateAllEntities(double time, float deltaTime)
    {
        AnimatorStateBase.s_ForceCheckOver = Time.Frame % PeriodicCheckFrames == 0;
        EntityVisibilityManager.UpdateEntityInfo();
        Walk(Turn.Update, time, deltaTime);
        EntityVisibilityManager.UpdateEntityVisible();
    }

    public void FixedUpdateAllEntity(double fixedTime, float fixedDeltaTime) => Walk(Turn.FixedUpdate, fixedTime, fixedDeltaTime);

    public void LateUpdateAllEntities(double time, float deltaTime) => Walk(Turn.LateUpdate, time, deltaTime);

    /// <summary>Lets the scene run slower or faster, as the server or a boss's death asks, until the next change of scene at the latest.</summary>
    public void SetSceneTimeScale(float scale)
    {
        if (scale < 0 || !float.IsFinite(scale))
        {
            Log.Error($"The time scale {scale} is refused.");
            return;
        }

        ResetSceneTimeScale();
        m_TimeScaleHold = TimeScale.Hold(scale);
    }

    /// <summary>A slow motion that ends by itself, also when the entity that caused it has gone.</summary>
    public void SlowSceneDown(float scale, float realSeconds)
    {
        SetSceneTimeScale(scale);
        m_SlowMotionEnd = Timers.After(scale * realSeconds, ResetSceneTimeScale);
    }

    public void ResetSceneTimeScale()
    {
        m_SlowMotionEnd?.Cancel();
        m_SlowMotionEnd = null;
        m_TimeScaleHold?.Dispose();
        m_TimeScaleHold = null;
    }

    private void Walk(Turn turn, double time, float deltaTime)
    {
        for (int i = 0; i < allEntity.Count; i++)
        {
            if (allEntity[i] is not { } entity)
                continue;

            GiveTurn(entity, turn, time, deltaTime);

            // An entity whose fade has ended has left the list: its successor now stands in this slot.
            if (i > 0 && entity.m_IsInPool)
                i--;
        }
    }

    /// <summary>An entity that fails must not keep the others from their turn.</summary>
    private static void GiveTurn(BaseEntity entity, Turn turn, double time, float deltaTime)
    {
        try
        {
            if (turn == Turn.Update)
                entity.OnUpdate(time, deltaTime);
            else if (turn == Turn.FixedUpdate)
                entity.OnFixedUpdate(time, deltaTime);
            else
                entity.OnLateUpdate(time, deltaTime);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"updating entity {entity.m_EntityID} ({entity.GetType().Name})");
        }
    }
}
