using System.Collections;
using System.Numerics;
using Engine.Navigation;

namespace Client.Movement;

/// <summary>Lays a trail of effects along the near part of the way to a task's target. It sits on the local player's model.</summary>
public sealed class TaskTrackModule_Effect : Component
{
    private const float UsualShowDistance = 25, UsualSpacing = 2;

    /// <summary>Keeps a script from asking for countless effects.</summary>
    private const float LeastSpacing = 0.1f;
    private const float RefreshSeconds = 1;
    private const float LeastMove = 0.1f;

    private readonly List<string> m_AlivePath = [];
    private readonly List<Vector3> m_NeedCreatePath = [];
    private readonly NavPath m_Way = new();
    private float m_HideTime = 30;
    private float m_MaxShowDis = UsualShowDistance;
    private float m_DeltaDis = UsualSpacing;
    private float m_UpdateTimer = RefreshSeconds;
    private bool m_TaskTrack;
    private string m_FxName = "";
    private string m_NickName = "";
    private Vector3 m_TargetPos;
    private BaseEntity? m_Entity;

    /// <summary>Where the entity stood when the trail was last laid.</summary>
    private Vector3 m_OwnerPositon;

    /// <summary>Advanced once in each frame while effects are being placed.</summary>
    private IEnumerator? m_Laying;

    private static SceneDynamicFxManager Effects => SceneDynamicFxManager.GetInstance();

    /// <param name="hideTime">Seconds until the trail goes by itself.</param>
    public void StartPathFx(BaseEntity? entity, Vector3 target, string? fxName, float hideTime, float showDis, float deltaDis)
    {
        if (entity == null)
            return;
        if (m_TaskTrack && m_FxName != fxName)
            Clear();
        (m_Entity, m_TargetPos, m_FxName) = (entity, target, fxName ?? "");
        (m_HideTime, m_MaxShowDis, m_DeltaDis) = (hideTime, showDis, MathF.Max(deltaDis, LeastSpacing));
        (m_NickName, m_TaskTrack) = ("TaskTrackFx", true);

        // The trail to a new target is laid also for one who stands still.
        m_OwnerPositon = Vector3.Zero;
    }

    public void StopPathFx()
    {
        if (m_TaskTrack)
            Clear();
    }

    /// <summary>The trail goes on from the model that takes the place of this one.</summary>
    public void HandTo(ActorInstance next)
    {
        if (!m_TaskTrack)
            return;
        var (entity, fxName, showDis, deltaDis) = (m_Entity as CharacterEntity, m_FxName, m_MaxShowDis, m_DeltaDis);
        Clear();
        next.StartTaskTrackEffect(entity, m_TargetPos, fxName, m_HideTime, showDis, deltaDis);
    }

    public void Clear()
    {
        foreach (string name in m_AlivePath)
            Effects.DestroySceneFx(name);
        m_AlivePath.Clear();
        m_NeedCreatePath.Clear();
        (m_Laying, m_Entity, m_TaskTrack) = (null, null, false);
        m_FxName = m_NickName = "";
        (m_MaxShowDis, m_DeltaDis, m_OwnerPositon) = (UsualShowDistance, UsualSpacing, Vector3.Zero);
    }

    /// <summary>Finds the points of the trail. Without a whole way to the target the old ones stay.</summary>
    public void CalcPathNode()
    {
        if (m_Entity is not { } entity || !Navigation.FindWholePath(entity.m_Pos, m_TargetPos, entity.pathLayer, m_Way))
            return;
        m_Laying = null;
        m_NeedCreatePath.Clear();
        for (int i = 0; i < m_Way.Corners.Count - 1; i++)
        {
            Vector3 corner = m_Way.Corners[i];
            if (Vector3.Distance(corner, entity.m_Pos) > m_MaxShowDis)
                continue;
            if (i > 0)
                m_NeedCreatePath.Add(corner);
            AddStretch(corner, m_Way.Corners[i + 1], entity.m_Pos);
        }
    }

    /// <summary>Moves, makes or removes one effect in each step.</summary>
    public IEnumerator CreatePathFx()
    {
        if (m_NeedCreatePath.Count == 0)
            yield break;
        for (int i = 0; i < m_NeedCreatePath.Count; i++)
        {
            Place(i, m_NeedCreatePath[i]);
            yield return null;
        }
        while (m_AlivePath.Count > m_NeedCreatePath.Count)
        {
            Effects.DestroySceneFx(m_AlivePath[^1]);
            m_AlivePath.RemoveAt(m_AlivePath.Count - 1);
            yield return null;
        }
    }

    protected override void OnUpdate()
    {
        if (m_TaskTrack && m_Entity != null && m_TargetPos != Vector3.Zero)
            Refresh(m_Entity, Time.Delta);
        if (m_Laying?.MoveNext() == false)
            m_Laying = null;
    }

    /// <summary>Ends the trail, whose effects nobody else knows. The component is also destroyed when its model goes back to the pool.</summary>
    protected override void OnDestroyed()
    {
        if (!SceneWorld.IsQuitting)
            StopPathFx();
    }

    private void Refresh(BaseEntity entity, float deltaTime)
    {
        m_UpdateTimer += deltaTime;
        m_HideTime -= deltaTime;
        if (m_UpdateTimer < RefreshSeconds)
            return;
        m_UpdateTimer = 0;
        if (m_HideTime < 0)
        {
            Clear();
        }
        else if (Vector3.Distance(entity.m_Pos, m_OwnerPositon) >= LeastMove)
        {
            m_OwnerPositon = entity.m_Pos;
            CalcPathNode();
            m_Laying = CreatePathFx();
        }
    }

    /// <summary>Counted from the far end, so that the points stay where they are while the player comes nearer.</summary>
    private void AddStretch(Vector3 from, Vector3 to, Vector3 viewer)
    {
        int pieces = (int)MathF.Ceiling(Vector3.Distance(from, to) / m_DeltaDis);
        Vector3 back = (from - to).Normalized() * m_DeltaDis;
        for (int j = 1; j < pieces; j++)
        {
            Vector3 point = to + back * j;
            point.Y = Zk_Utils.ComputePosHeight(point, ref CharacterEntity.s_Ray);
            if (Vector3.Distance(point, viewer) <= m_MaxShowDis)
                m_NeedCreatePath.Add(point);
        }
    }

    private void Place(int index, Vector3 point)
    {
        if (index == m_AlivePath.Count)
            m_AlivePath.Add(m_NickName + index);

        // A change of scene takes the effects away and leaves their names here.
        if (Effects.GetSceneDynamicFxInfo(m_AlivePath[index]) != null)
            Effects.ChangeDynamicFxPosition(m_AlivePath[index], point);
        else
            Effects.CreateSceneFx(m_AlivePath[index], m_FxName, SceneDynamicFxManager.Endless, point, Vector3.Zero, EFxType.EFx_Scene);
    }
}
