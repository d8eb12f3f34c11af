using PBProto;

namespace Client.Movement;

/// <summary>Tells the server whom the local player runs into while a buff lasts.</summary>
public sealed class EntityColliderProbeByBuff : EntityColliderProbe
{
    /// <summary>The number of this one buff on the player, not that of its row.</summary>
    private readonly int m_BuffID;

    /// <summary>The buff itself: one that is renewed at once has the same number, and a probe of its own.</summary>
    private readonly EntityBuffInfo? m_Buff;

    private readonly float m_CheckDistance;

    /// <summary>Contacts count only while the player moves.</summary>
    private readonly bool m_CheckMove;

    public EntityColliderProbeByBuff(CharacterEntity entity, int buffID, int buffTplId) : base(entity)
    {
        var parameters = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgBuffSheet>(buffTplId)?.buff_param;
        m_BuffID = buffID;
        m_Buff = entity.m_BuffModule.Find(buffID);
        m_CheckDistance = parameters?.buff_param1 ?? -1;
        m_CheckMove = parameters?.buff_param2 > 0;
    }

    public override bool IsValid() => m_CheckDistance >= 0 && m_Buff != null && m_OwnerEntity.m_BuffModule.Find(m_BuffID) == m_Buff;

    public override bool IsCollision(CharacterEntity? targetEntity, float distance)
        => distance < m_CheckDistance && targetEntity?.IsDead() == false && (!m_CheckMove || m_OwnerEntity.IsMoving());

    public override void OnEnterCollision(List<EntityCollider> entered)
    {
        if (entered.Count == 0)
            return;

        var report = new PBMsgFightCollisionByBuffReport { buff_id = m_BuffID };
        foreach (var contact in entered)
            report.entity_id.Add(contact.EntityId);
        NetManager.GetInstance().Send((int)FIGHT_MOD_MSGID.MSGID_FIGHT_COLLISION_BYBUFF_REPORT, report);
    }
}
