/*
 * Adds, reuses and removes the entities that a demonstration needs, with ids drawn from
 * CreateNewEntityID. CreateDeadMan fills m_DeadManList and has to run before a play, since the
 * scripted reports find their targets there. While the timeline runs, Play adds summoned entities
 * to m_RecordEntityList and Dismiss takes them out. A companion on show is tracked by
 * m_CompanionEntityId alone and becomes the caster of its play once its model has loaded.
 */
using System.Numerics;
using PBProto;

namespace Client.Combat;

// The entities of a demonstration: dummies, what the skill summons, and a companion on show. Their ids count down from -1.
public sealed partial class ClientZhanbaoManager
{
    private const int LowestEntityID = -9999;

    // Entity ids by scripted id for what is summoned, by creature row for the dummies, and by scripted id for the dummies in use.
    private readonly Dictionary<int, int> m_RecordEntityList = [];
    private readonly Dictionary<int, int> m_DeadManList = [];
    /// <summary>
    /// The values are ids out of m_DeadManList. ClearEntity empties it, so each play that finds its
    /// timeline hands out the dummies afresh.
    /// </summary>
    private readonly Dictionary<int, int> m_DeadManUsedList = [];
    /// <summary>
    /// The id tried last. It starts at 0, so the first id handed out is -1.
    /// </summary>
    private int m_AutoEntityID;

    public int m_CompanionEntityId { get; private set; }

    /// <summary>
    /// A caster passes whatever the sign of its id; anyone else needs a negative id that is listed
    /// as summoned or as a dummy. 0 stands for nobody and fails even while m_WardrobeEntityID is 0.
    /// </summary>
    public bool CheckSkillReportNpc(int entityId)
        => entityId != 0 && (entityId == m_WardrobeEntityID || (entityId < 0
            && (m_RecordEntityList.ContainsValue(entityId) || m_DeadManList.ContainsValue(entityId))));

    /// <summary>Sets up the dummies that a skill is shown on. Those of other skills stay, unseen.</summary>
    public void CreateDeadMan(int skillId)
    {
        var actors = ActorsOf(skillId);
        if (actors.Count == 0)
            return;

        // Dummies are kept by creature row, so a dummy that still exists is moved and reset
        // instead of built again. Two actors with the same npc_id share one dummy, which ends up
        // at the place of the second.
        foreach (var actor in actors)
        {
            if (Fight.Character(m_DeadManList.GetValueOrDefault(actor.npc_id)) is { } dummy)
                Reset(dummy, actor.Pos);
            else if (GetPBEntityData(actor.npc_id, actor.Pos, actor.angle) is { } record)
                AddNpc(m_DeadManList[actor.npc_id] = record.entity_id, record);
        }

        foreach (var (creature, id) in m_DeadManList)
            if (!actors.Exists(actor => actor.npc_id == creature) && Fight.Character(id) is { } unused)
                Wipe(unused, alpha: 0);
    }

    /// <summary>
    /// Removes the dummies as well as all that was summoned. The assignments in m_DeadManUsedList
    /// go too, as they would point to dummies that are gone.
    /// </summary>
    public void ClearDeadMan()
    {
        Remove(m_DeadManList);
        ClearEntity();
    }

    public void PlayCompanionSkill(int companionId, string? posStr, float angle, int skillId)
    {
        // The old companion goes first, even if the new one turns out to have no row.
        ReleaseSkillShowCompanion();
        TypeParser.ParseVector3(posStr, out var place);
        if (Fight.Row<CfgCompanionSheet>(companionId) is not { } row || GetPBEntityData(row.creature_id, place, angle) is not { } record)
            return;

        int id = m_CompanionEntityId = record.entity_id;
        if (AddNpc(id, record) is not { } companion)
            return;

        companion.isAlwaysVisibility = true;
        // The skill waits for the model. Another companion may have taken the place by then, or
        // none may be left, so the id from the time of the call is compared with the current one.
        companion.m_EntityDisplay.ActorInstance?.AddLoadedCallback(success =>
        {
            if (success && m_CompanionEntityId == id)
                PlayAction(id, skillId);
        });
    }

    public void AbortCompanionSkill()
    {
        if (Fight.Character(m_CompanionEntityId) is { } companion)
        {
            companion.m_SkillModule.SetExpressReset();
            companion.mStateManager.SetState(EAniStateType.ZhanLi, force: true);
        }

        // Stops the clock but leaves the queues filled. The next PlayAction or Clear still sends
        // the buff removals that wait in them.
        EndPlay();
    }

    public void ReleaseSkillShowCompanion()
    {
        Fight.Entities.RemoveEntity(m_CompanionEntityId);
        m_CompanionEntityId = 0;
    }

    public void OnSkillEnd(int entityId)
    {
        // Without the test for 0, an end reported for nobody would match while no companion is on
        // show.
        if (entityId != 0 && entityId == m_CompanionEntityId)
            CallLuaMethodManager.OnCompanionShowSkillEnd();
    }

    private static BaseEntity? AddNpc(int id, PBEntityData record)
    {
        var npc = Fight.Entities.AddEntity(id, EEntityType.NPC, record);
        npc?.m_EntityDisplay.ActorInstance?.PlayAlphaEffect(1);
        return npc;
    }

    private static void Wipe(CharacterEntity dummy, float alpha)
    {
        // A cleared module takes no buffs until it has a list again, and the next demonstration wants to show some.
        dummy.m_BuffModule.ClearBuff();
        dummy.m_BuffModule.InitBuffByList(null);
        dummy.PauseAnimation(pause: false);
        dummy.m_EntityDisplay.ActorInstance?.PlayAlphaEffect(alpha);
    }

    private static void Reset(CharacterEntity dummy, Vector3 place)
    {
        Wipe(dummy, alpha: 1);
        dummy.mStateManager.stateCommand.m_JifeiState = false;
        dummy.m_EntityDisplay.ActorInstance?.PlayAnimation("stand");
        dummy.SetPosition(place);
        dummy.ActionMoveTo();
    }

    private static void Remove(Dictionary<int, int> entities)
    {
        // Walks a copy of the ids, so a change to the dictionary during a removal cannot break the
        // loop.
        foreach (int id in entities.Values.ToArray())
            Fight.Entities.RemoveEntity(id);
        entities.Clear();
    }

    /// <summary>
    /// Ends the summoned entities and frees the dummies for new roles, but leaves the dummies
    /// standing for the next play.
    /// </summary>
    private void ClearEntity()
    {
        Remove(m_RecordEntityList);
        m_DeadManUsedList.Clear();
    }

    private void Play(CfgClientEntityReport entry, UserEntity user)
    {
        int scriptedID = (int)entry.entity_id;
        if (!entry.is_create)
        {
            Dismiss(scriptedID);
            return;
        }

        // A scripted id that is already present is not created twice; it must be dismissed before
        // it can appear again.
        if (m_RecordEntityList.ContainsKey(scriptedID))
            return;

        // What is summoned belongs to the user's entity and takes its element, not that of the
        // caster on show.
        var record = NewRecord(entry.entity_type, entry.sheet_id, new Vector3(entry.x, entry.y, entry.z), entry.angle, user.GetElementType());
        record.owner_id = user.m_EntityID;
        m_RecordEntityList[scriptedID] = record.entity_id;
        EntityVisibilityManager.TryShowEntity(Fight.Entities.AddEntity(record.entity_id, (EEntityType)entry.entity_type, record) as CharacterEntity);
    }

    private void Dismiss(int scriptedID)
    {
        if (!m_RecordEntityList.TryGetValue(scriptedID, out int id))
            return;

        // An entity that fades out stays in the registry for a while, and must lie dead meanwhile.
        Fight.Entities.RemoveEntity(id);
        Fight.Character(id)?.SetEntityState(EEntityStateType.EEntityState_Death);
        m_RecordEntityList.Remove(scriptedID);
    }

    /// <summary>
    /// Null for a creature without a row, in which case no id is used up.
    /// </summary>
    private PBEntityData? GetPBEntityData(int creatureID, Vector3 place, float angle)
        => Fight.Row<CfgCreatureSheet>(creatureID) is { } row
            ? NewRecord((uint)EEntityType.NPC, (uint)creatureID, place, angle, (EElementType)row.element_type)
            : null;

    private PBEntityData NewRecord(uint type, uint sheetID, Vector3 place, float angle, EElementType element) => new()
    {
        entity_id = CreateNewEntityID(),
        entity_type = type,
        sheet_id = sheetID,
        pos = new PBPosition { x = place.X, y = place.Y, z = place.Z },
        angle = angle,
        element = element,
    };

    /// <summary>
    /// Counts down from the last id and skips those still in the registry. After -9999 it goes on
    /// at -1, where an old entity may still hold the id. 9999 tries cover the range once; 0 means
    /// that every id is taken.
    /// </summary>
    private int CreateNewEntityID()
    {
        for (int tries = 0; tries < -LowestEntityID; tries++)
        {
            if (--m_AutoEntityID < LowestEntityID)
            {
                m_AutoEntityID = -1;
                Log.Warning("client entity id beyond range!!!");
            }

            if (Fight.Entities.GetEntity(m_AutoEntityID) == null)
                return m_AutoEntityID;
        }

        return 0;
    }
}
