/*
 * Runs the timeline of a skill on the client. PlayAction cleans up after the last play, remembers
 * caster and skill, and loads the timeline's entries into one queue per kind. OnUpdate compares
 * the head of each queue with the time since the start and hands due entries to the Play overloads
 * or to UpdateClientReport. EndPlay sets m_PlayID to 0, which halts OnUpdate without emptying the
 * queues; Clear also removes the entities and forgets caster and skill.
 */
using System.Numerics;
using PBProto;

namespace Client.Combat;

/// <summary>Demonstrates a skill without a server: plays its scripted reports, entities, lines and jumps at their times, against dummies.</summary>
public sealed partial class ClientZhanbaoManager : Singleton<ClientZhanbaoManager>
{
    /// <summary>The number by which the entries of a timeline mean the one who demonstrates the skill.</summary>
    private const int ScriptedCaster = 0;

    /// <summary>
    /// Only the head of a queue is looked at, so entries must be listed in order of time. An early
    /// entry behind a late one waits for it.
    /// </summary>
    private readonly Queue<CfgClientFightReport> m_PlayFightReport = [];
    private readonly Queue<CfgClientEntityReport> m_PlayEntityReport = [];
    private readonly Queue<CfgClientEntityPosition> m_PlayPositionReport = [];
    private readonly Queue<CfgClientSkillLine> m_PlaySkillLineReport = [];
    private readonly Queue<CfgClientSpecialReport> m_PlaySepcialActionReport = [];
    private readonly Queue<CfgClientEntityStateReport> m_PlayEntityStateReport = [];
    /// <summary>
    /// Lines that this play has added and not yet removed, kept so that RemoveLines can take them
    /// away if the play is cut short.
    /// </summary>
    private readonly HashSet<int> m_DrawnLines = [];
    /// <summary>
    /// The value of Time.Now at which the timeline was loaded; the times of the entries count from
    /// here.
    /// </summary>
    private double m_PlayFighReportTime;
    /// <summary>
    /// The entity that scripted id 0 stands for, or 0 when there is none.
    /// </summary>
    private int m_WardrobeEntityID;
    private int m_SkillID;

    /// <summary>The timeline that plays, or 0.</summary>
    public int m_PlayID { get; private set; }

    public void PlayAction(int src, int skillId)
    {
        // Ends what is left of an unfinished play. That needs the caster and the skill of that play, so it comes before they change.
        BeforeNextClear();
        // Empties the queues, so the early returns below leave nothing of the old timeline behind.
        Load(new CfgClientSkillActionSheet());
        (m_WardrobeEntityID, m_SkillID) = (src, skillId);
        if (Fight.Character(src) is not { } caster)
            return;

        caster.updateMove = true;
        caster.m_MoveModule.ForceStopJump();
        caster.m_SkillModule.SetNextSkillClearExpress(next: true);
        SolenUISceneManager.GetInstance().GetWardrobeScene()?.ResetPlayerPos();

        // A skill may borrow a timeline. Skill 500 with client_skill_action_id 77 plays timeline
        // 77; with 0, or without a row, it plays timeline 500.
        int timelineID = Fight.Row<CfgSkillSheet>(skillId) is { client_skill_action_id: not 0 } skill ? skill.client_skill_action_id : skillId;
        if (Fight.Row<CfgClientSkillActionSheet>(timelineID) is not { } timeline)
            return;

        // Removes what the last play summoned and frees its dummies before the new timeline reuses
        // the same scripted ids.
        ClearEntity();
        Load(timeline);
    }

    /// <summary>
    /// Goes further than AbortCompanionSkill: dummies, summoned entities, caster and skill are all
    /// given up. A companion on show is left to ReleaseSkillShowCompanion.
    /// </summary>
    public void StopAction() => Clear();

    public static void SkillEnd(int src, int skillId) => CallLuaMethodManager.ClientSkillReportEnd(skillId);

    public override void OnUpdate(float deltaTime)
    {
        if (m_PlayID == 0)
            return;

        // Each list plays one entry a frame at most.
        double elapsed = Time.Now - m_PlayFighReportTime;
        // The user's entity is needed as owner of what is summoned. Until it exists, a due entry
        // stays at the head and, through the check below, holds up the other queues.
        if (m_PlayEntityReport.TryPeek(out var entity) && elapsed >= entity.time && Fight.Entities.userEntity is { } user)
            Play(m_PlayEntityReport.Dequeue(), user);

        // One entity appears in a frame. The other entries wait until all entities that are due have appeared.
        if (m_PlayEntityReport.TryPeek(out var late) && elapsed >= late.time)
            return;
        // Comes after the entities, so that a state finds the entity it is meant for.
        if (m_PlayEntityStateReport.TryPeek(out var state) && elapsed >= state.time)
            Play(m_PlayEntityStateReport.Dequeue());
        // A position due at 1.0 for an entity that is created at 1.5 waits until then, and so do
        // the positions queued behind it. One whose entity is not going to appear is played and
        // has no effect.
        if (m_PlayPositionReport.TryPeek(out var position) && elapsed >= position.time && !IsStillToCome(position.entity_id))
            Play(m_PlayPositionReport.Dequeue());
        if (m_PlayFightReport.TryPeek(out var report) && elapsed >= report.time)
            UpdateClientReport(m_PlayFightReport.Dequeue());
        if (m_PlaySkillLineReport.TryPeek(out var line) && elapsed >= line.time)
            Play(m_PlaySkillLineReport.Dequeue());
        if (m_PlaySepcialActionReport.TryPeek(out var jump) && elapsed >= jump.time)
            Play(m_PlaySepcialActionReport.Dequeue());

        if (m_PlayFightReport.Count + m_PlayEntityReport.Count + m_PlayPositionReport.Count + m_PlaySkillLineReport.Count
            + m_PlaySepcialActionReport.Count == 0)
            EndPlay();
    }

    public override void ReturnLogin()
    {
        base.ReturnLogin();
        ClearDeadMan();
    }

    /// <summary>
    /// The order matters. Pending buff removals are translated with the caster, the skill and the
    /// entity lists, so those are cleared only afterwards.
    /// </summary>
    public override void Clear()
    {
        BeforeNextClear();
        ClearDeadMan();
        Load(new CfgClientSkillActionSheet());
        EndPlay();
        m_WardrobeEntityID = m_SkillID = 0;
    }

    /// <summary>
    /// A change of scene ends the demonstration through OnSceneLoadStart.
    /// </summary>
    protected override void OnInit() => ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_SceneLoadStart, OnSceneLoadStart);

    private static void Fill<T>(Queue<T> pending, List<T> entries)
    {
        pending.Clear();
        entries.ForEach(pending.Enqueue);
    }

    /// <summary>
    /// Looks for a creation that is still queued. The caster and entities already present need no
    /// wait, and queued dismissals do not count.
    /// </summary>
    private bool IsStillToCome(int scriptedID)
    {
        if (m_RecordEntityList.ContainsKey(scriptedID))
            return false;
        foreach (var entry in m_PlayEntityReport)
            if (entry.is_create && (int)entry.entity_id == scriptedID)
                return true;
        return false;
    }

    private void OnSceneLoadStart(ClientEvent e) => StopAction();

    private void EndPlay() => (m_PlayID, m_PlayFighReportTime) = (0, 0);

    private void Load(CfgClientSkillActionSheet timeline)
    {
        (m_PlayID, m_PlayFighReportTime) = (timeline.id, Time.Now);
        Fill(m_PlayFightReport, timeline.reports);
        Fill(m_PlayEntityReport, timeline.entity);
        Fill(m_PlayPositionReport, timeline.position);
        Fill(m_PlaySkillLineReport, timeline.line);
        Fill(m_PlaySepcialActionReport, timeline.spec);
        Fill(m_PlayEntityStateReport, timeline.entity_state);
    }

    /// <summary>Takes away the lines and buffs that an unfinished play would have taken away later.</summary>
    private void BeforeNextClear()
    {
        // Must run while the caster, the skill and the entity lists of the old play are intact,
        // since Translate reads them all.
        RemoveLines();
        while (m_PlayFightReport.TryDequeue(out var entry))
        {
            var report = Translate(entry);
            // Filters after the translation, not before. Dummies go to scripted ids in the order
            // in which they are met, so dropping actions first could send a buff removal to
            // another dummy than the one that got the buff.
            report.fight_action.RemoveAll(static action => action.action_type != EFightActionType.EFightAction_BuffRemove);
            ZhanbaoManager.GetInstance().ZhanbaoReceive(report);
        }
    }

    private void RemoveLines()
    {
        foreach (int id in m_DrawnLines)
            SkillLineMgr.GetInstance().RemoveLine(id);
        m_DrawnLines.Clear();
    }

    private void Play(CfgClientSkillLine entry)
    {
        if (!entry.is_create)
        {
            // A removal is passed on even if this play did not draw the line; taking an unknown id
            // out of the set does nothing.
            m_DrawnLines.Remove(entry.line_id);
            SkillLineMgr.GetInstance().RemoveLine(entry.line_id);
            return;
        }

        m_DrawnLines.Add(entry.line_id);
        // The line keeps its scripted id. Its two ends go through Resolve, so each may claim a
        // dummy.
        SkillLineMgr.GetInstance().AddLine(new PBSkillLine
        {
            line_id = entry.line_id,
            sheet_id = entry.sheet_id,
            begin_entity_id = Resolve(entry.begin_entity_id),
            end_entity_id = Resolve(entry.end_entity_id),
            break_distance = entry.break_distance,
            break_time = entry.break_time,
        });
    }

    private void Play(CfgClientSpecialReport entry)
    {
        // The action's number is used directly as the jump state, so the two enums must agree on
        // both jumps. Other kinds leave the queue without effect.
        if (entry.action_type is EClientSkillActionType.EClientSkillAction_JumpOne or EClientSkillActionType.EClientSkillAction_JumpTwo)
            Fight.Character(m_WardrobeEntityID)?.m_MoveModule.JumpUp((EJumpStateType)entry.action_type);
    }

    private void Play(CfgClientEntityPosition entry)
    {
        // Moves only the caster or a summoned entity. Unlike Resolve, it does not turn an unknown
        // id into a dummy.
        if (Fight.Character(entry.entity_id == ScriptedCaster ? m_WardrobeEntityID : m_RecordEntityList.GetValueOrDefault(entry.entity_id)) is not { } moved)
            return;

        var place = new Vector3(entry.x, entry.y, entry.z);
        // A speed of 0 puts the entity there at once; any other speed makes it travel.
        if (entry.speed != 0)
            moved.SetMoveState(place, entry.angle, entry.speed, new Vector3(entry.fly_x, entry.fly_y, entry.fly_z), entry.move_angle);
        else
            moved.ForceResetPostion(place, entry.angle, isInitAngle: true);
    }

    private void Play(CfgClientEntityStateReport entry)
    {
        if (Fight.Character(m_RecordEntityList.GetValueOrDefault(entry.entity_id)) is not { } entity)
            return;

        entity.SetEntityState((EEntityStateType)entry.state);
        // A state that leaves the entity dead also halts a movement still running on the client,
        // or the body would go on moving.
        if (entity.IsDead() && entity.m_MoveModule.IsClientMoving())
            entity.m_MoveModule.OnStand();
    }
}
