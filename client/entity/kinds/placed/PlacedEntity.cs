using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>
/// A light record of something that the scripts have placed. It has a body in the registry only while the local player is near;
/// the registry owns that body, and may take it away at any time.
/// </summary>
public abstract class PlacedEntity
{
    public const int OwnLayer = -1;

    public int m_EntityID;
    public int m_SheetID;
    public int m_BornSceneID;
    public Vector3 m_Position;

    /// <summary>Radians from the x axis towards the z axis.</summary>
    public float m_EntityAngle;
    public EEntityStateType m_EntityState;

    /// <summary>It is destroyed, not just hidden, when it goes out of sight.</summary>
    public bool m_NeedDestroy;

    protected int m_SpecialLayer = OwnLayer;

    private BaseEntity? m_Body;
    private int m_BodyLife;

    /// <summary>Its body; null without one.</summary>
    public BaseEntity? m_ReallyEntity => m_Body?.life == m_BodyLife ? m_Body : null;

    public BaseEntity? reallyEntity => m_ReallyEntity;

    internal CharacterEntity? character => m_ReallyEntity as CharacterEntity;

    public static bool IsCanStand(Vector3 position) => EntityManager.IsCanStand(position);

    public static Vector3 RotatePos(Vector3 dir, bool isPositive) => Zk_Utils.RotatePos(dir, isPositive);

    public abstract PBEntityData GetPBEntityData();

    public void ForceSetPosition(float x, float y, float z)
    {
        if (character is not { } body)
            return;
        m_Position = new Vector3(x, y, z);
        body.SetPosition(m_Position);
        body.ActionMoveTo();
    }

    public void SetAlpha(float alpha) => character?.curInstance?.PlayAlphaEffect(alpha);

    public virtual void Clear()
    {
        m_EntityState = EEntityStateType.EEntityState_Normal;
        m_NeedDestroy = false;
        m_Position = Vector3.Zero;
        m_EntityAngle = 0;
    }

    /// <summary>Answers whether it got a body now.</summary>
    internal bool EnterScene(EEntityLogicType logic)
    {
        // A body that is still fading out is taken back, but an entity of the server that has the same id is not ours.
        var entities = EntityManager.GetInstance();
        if (m_ReallyEntity != null || entities.GetEntity(m_EntityID) is { } known && !known.IsClientNpc())
            return false;

        var record = GetPBEntityData();
        m_Body = entities.AddEntity(m_EntityID, (EEntityType)record.entity_type, record);
        if (m_Body == null)
            return false;

        (m_BodyLife, m_Body.m_CurEntityLogicType) = (m_Body.life, logic);
        if (m_Body.m_PBEntityData != record)
            character?.ForceResetPostion(m_Position, m_EntityAngle);
        if (m_SpecialLayer >= 0)
            m_Body.SetEntityLayer(m_SpecialLayer);
        return true;
    }

    internal void LeaveScene()
    {
        if (m_ReallyEntity != null)
            EntityManager.GetInstance().RemoveEntity(m_EntityID);
        m_Body = null;
    }

    /// <summary>The connection is lost. The body stays in sight until the server has answered, as all entities do, and is removed together with them.</summary>
    internal void LeaveBody() => m_Body = null;

    protected PBEntityData Describe(EEntityType kind, bool canSelect) => new()
    {
        entity_id = m_EntityID,
        entity_type = (uint)kind,
        sheet_id = (uint)m_SheetID,
        pos = new PBPosition { x = m_Position.X, y = m_Position.Y, z = m_Position.Z },
        angle = m_EntityAngle,
        state = (int)m_EntityState,
        can_select = canSelect,
    };

    protected void UpdateSpecialLayer(int layer)
    {
        m_SpecialLayer = layer;
        if (layer >= 0)
            m_ReallyEntity?.SetEntityLayer(layer);
        else
            m_ReallyEntity?.RecoverEntityLayer();
    }
}
