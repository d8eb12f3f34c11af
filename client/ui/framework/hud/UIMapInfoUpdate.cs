using System.Numerics;

namespace Client.UI;

/// <summary>A marker on the minimap's picture that follows an entity. When the entity goes, the marker stays where it is.</summary>
public sealed class UIMapInfoUpdate : Component
{
    private BaseEntity? m_Entity;
    private int m_EntityLife;
    private ClientEntity? m_ClientEntity;
    private Vector3 m_LastEntityPos;

    public int m_EntityID { get; private set; }

    public void SetInfo(int entityId)
    {
        m_EntityID = entityId;
        m_Entity = EntityManager.GetInstance().GetEntity(entityId);
        m_EntityLife = m_Entity?.life ?? 0;
        m_ClientEntity = null;
    }

    public void SetClientInfo(int entity_id)
    {
        m_EntityID = entity_id;
        m_Entity = null;
        m_ClientEntity = ClientEntityManager.GetInstance().GetClientEntityByEntityID(entity_id);
    }

    public void UpdatePosition(Vector3 curPos)
    {
        if (Zk_Utils.IsEqualEx(curPos, m_LastEntityPos))
            return;
        m_LastEntityPos = curPos;
        Transform.LocalPosition = UIHudMapPanel.MapPointOf(curPos);
    }

    protected override void OnLateUpdate()
    {
        // Entities are pooled: in its next life this one is somebody else.
        if (m_Entity != null && m_Entity.life == m_EntityLife)
            UpdatePosition(m_Entity.position);
        else if (m_ClientEntity != null)
            UpdatePosition(m_ClientEntity.m_Position);
    }
}
