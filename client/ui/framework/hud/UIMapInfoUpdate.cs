using System.Numerics;

namespace Client.UI;

/// <summary>A marker on the minimap that follows an entity. When the entity is gone, the marker stays at its last place.</summary>
public sealed class UIMapInfoUpdate : Component
{
    private BaseEntity? m_Entity;
    private int m_EntityLife;
    private ClientEntity? m_ClientEntity;

    /// <summary>The last point on the picture; null until the entity has been shown.</summary>
    private Vector3? m_LastPoint;

    public int m_EntityID { get; private set; }

    public void SetInfo(int entityId)
    {
        m_EntityID = entityId;
        m_Entity = EntityManager.GetInstance().GetEntity(entityId);
        m_EntityLife = m_Entity?.life ?? 0;
        m_ClientEntity = null;
        m_LastPoint = null;
    }

    public void SetClientInfo(int entity_id)
    {
        m_EntityID = entity_id;
        m_Entity = null;
        m_ClientEntity = ClientEntityManager.GetInstance().GetClientEntityByEntityID(entity_id);
        m_LastPoint = null;
    }

    public void UpdatePosition(Vector3 curPos)
    {
        // The point on the map is compared, and not the place in the world, because each scene has another scale.
        var point = UIHudMapPanel.MapPointOf(curPos);
        if (m_LastPoint is { } last && Zk_Utils.IsEqualEx(point, last))
            return;
        m_LastPoint = point;
        Transform.LocalPosition = point;
    }

    protected override void OnLateUpdate()
    {
        // Entity objects are reused, and then belong to another entity.
        if (m_Entity != null && m_Entity.life == m_EntityLife)
            UpdatePosition(m_Entity.position);
        else if (m_ClientEntity != null)
            UpdatePosition(ClientEntityManager.PlaceOf(m_ClientEntity));
    }
}
