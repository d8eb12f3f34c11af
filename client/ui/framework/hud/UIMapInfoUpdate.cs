using System.Numerics;

namespace Client.UI;

/// <summary>A marker on the minimap's picture that follows an entity. When the entity goes, the marker stays where it is.</summary>
public sealed class UIMapInfoUpdate : Component
{
    private BaseEntity? m_Entity;
    private int m_EntityLife;
    private ClientEntity? m_ClientEntity;

    /// <summary>Where it was last put on the picture; null until the entity has been shown.</summary>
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
        // By the point, not by the place in the world: each scene scales its map anew.
        var point = UIHudMapPanel.MapPointOf(curPos);
        if (m_LastPoint is { } last && Zk_Utils.IsEqualEx(point, last))
            return;
        m_LastPoint = point;
        Transform.LocalPosition = point;
    }

    protected override void OnLateUpdate()
    {
        // Entities are pooled: in its next life this one is somebody else.
        if (m_Entity != null && m_Entity.life == m_EntityLife)
            UpdatePosition(m_Entity.position);
        else if (m_ClientEntity != null)
            UpdatePosition(ClientEntityManager.PlaceOf(m_ClientEntity));
    }
}
