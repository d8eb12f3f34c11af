/*
 * Binds the fight module's messages to the client's managers and builds the requests that go the
 * other way. RegisterMsgHandler ties each incoming id to a private handler, and most of these only
 * pass the content on to the manager or entity module that keeps it, so no fight state is held
 * here. A refused cast takes more: OnUseSkillResponse tells the caster's casting module first and
 * then decides whether the player gets to see the reason. The static Send methods can be called
 * from anywhere and go through one private Send, which drops a null message. Handlers that change
 * the player do nothing while there is no player entity.
 */
using System.Numerics;
using PBProto;
using Solen.MsgHandle;
using static PBProto.FIGHT_MOD_MSGID;

namespace Client.Combat;

/// <summary>Sends the local player's casts, and hands what the server says about fights to those whom it concerns.</summary>
public sealed class FightMsgHandler : MsgHandlerBase
{
    /// <summary>
    /// Looked up afresh at each use and null while there is no player entity, so a handler must
    /// allow for that and must not keep the result.
    /// </summary>
    private static UserEntity? User => EntityManager.GetInstance().userEntity;
    private static ClientEventManager Events => ClientEventManager.GetInstance();

    /// <summary>
    /// The type argument has to be the message that the server sends under that id. The compiler
    /// checks only that it agrees with the handler's parameter, not that it belongs to the id.
    /// </summary>
    public override void RegisterMsgHandler()
    {
        On<PBMsgUseSkillResponse>(MSGID_FIGHT_USESKILL_RESPONSE, OnUseSkillResponse);
        On<PBMsgSkillCDNotify>(MSGID_FIGHT_SKILLCD_NOTIFY, OnSkillCDNotify);
        On<PBMsgDeactivateBuffResponse>(MSGID_FIGHT_DEACTIVATE_BUFF_RESPONSE, OnDeactivateBuffResponse);
        On<PBMsgActiveXPResponse>(MSGID_FIGHT_ACTIVATE_XP_RESPONSE, OnActiveXPResponse);
        On<PBMsgActivateBuffRespnose>(MSGID_FIGHT_ACTIVATE_BUFF_RESPONSE, OnActiveBuffResponse);
        On<PBFightReport>(MSGID_FIGHT_REPORT_NOTIFY, OnSkillFightReportNotice);
        On<PBMsgSkillLeftUseCountNotify>(MSGID_FIGHT_SKILL_LEFT_USE_COUNT_NOTIFY, OnSkillLeftUseCountNotify);
        On<PBMsgFightAddSkillLineNotify>(MSGID_FIGHT_ADD_SKILL_LINE_NOTIFY, OnAddSkillLineNotify);
        On<PBMsgFightRemoveSkillLineNotify>(MSGID_FIGHT_REMOVE_SKILL_LINE_NOTIFY, OnRemoveSkillLineNotify);
        On<PBMsgEPNotify>(MSGID_FIGHT_EPVALUE_NOTIFY, OnEPNotify);
        On<PBMsgFightPlayHeadInfoNotify>(MSGID_FIGHT_PLAY_HEAD_INFO_NOTIFY, OnPlayHeadInfoNotify);
        On<PBMsgFightEnergyInitNotify>(MSGID_FIGHT_ENERGY_INIT_NOTIFY, OnMsgFightEnergyInitNotify);
        On<PBMsgFightEnergyChangeNotify>(MSGID_FIGHT_ENERGY_CHANGE_NOTIFY, OnEnergyChangeNotify);
        On<PBMsgFightSkillPlayFx>(MSGID_FIGHT_SKILL_PLAY_FX, OnSkillPlayFxNotify);
    }

    /// <summary>
    /// A null request is dropped without a sign to the caller, as in SendRequestStopSkill.
    /// </summary>
    public static void SendRequestUseSkill(PBMsgUseSkillRequest? request) => Send(MSGID_FIGHT_USESKILL_REQUEST, request);

    public static void SendRequestStopSkill(PBMsgStopSkillRequest? request) => Send(MSGID_FIGHT_STOPSKILL_REQUEST, request);

    public static void SendCancelBuffRequest(int buff_guid) => Send(MSGID_FIGHT_CANCEL_BUFF_REQUEST, new PBMsCancelBuffRequest { buff_guid = buff_guid });

    /// <summary>
    /// What is passed as buffId goes out as buff_guid, the same field that SendCancelBuffRequest
    /// fills.
    /// </summary>
    public static void SendActiveBuffRequest(int buffId, int entityId)
        => Send(MSGID_FIGHT_ACTIVATE_BUFF_REQUEST, new PBMsgActivateBuffRequest { buff_guid = buffId, entity_id = entityId });

    public static void SendDeactivateBuffRequest(int buffId, int entityId)
        => Send(MSGID_FIGHT_DEACTIVATE_BUFF_REQUEST, new PBMsgDeactivateBuffRequest { buff_guid = buffId, entity_id = entityId });

    public static void SendActiveXPRequest() => Send(MSGID_FIGHT_ACTIVATE_XP_REQUEST, new PBMsgActiveXPRequest());

    public static void SendSkillTargetPositionReport(int skillId, Vector3 position)
        => Send(MSGID_FIGHT_SKILL_TARGET_POSITION_REPORT, new PBMsgSkillTargetPositionReport { skill_id = skillId, target_position = OnTheWire(position) });

    public static void SendSkillAbortRequest(int skillId) => Send(MSGID_FIGHT_SKILL_ABORT_REQUEST, new PBMsgFightSkillAbortRequest { skill_id = skillId });

    public static void SendPassiveMoveNotify(Vector3 position)
        => Send(MSGID_FIGHT_PASSIVE_MOVE_NOTIFY, new PBMsgFightPassiveMoveNotify { position = OnTheWire(position) });

    /// <summary>
    /// Copies the axes one to one, with no change of unit or origin. It is internal so that code
    /// that builds its own request can convert positions in the same way.
    /// </summary>
    internal static PBPosition OnTheWire(Vector3 position) => new() { x = position.X, y = position.Y, z = position.Z };

    private static void Send(FIGHT_MOD_MSGID id, WireRecord? message)
    {
        if (message != null)
            SendToServer((int)id, message);
    }

    private static void On<T>(FIGHT_MOD_MSGID id, Action<T> handler) where T : WireRecord, new()
        => Register((int)id, handler);

    private static void OnUseSkillResponse(PBMsgUseSkillResponse response)
    {
        // Only a refusal has to be undone here; 0 needs no action.
        if (response.return_code == 0)
            return;

        // The answer may name a pet as well as the player, or an entity that is gone. With a null
        // caster the clean-up is skipped, but the two caster tests below also pass, since null
        // differs from true, so the reason is still shown unless the player is dead.
        var caster = EntityManager.GetInstance().GetEntity<CharacterEntity>(response.actor_id);
        if (caster?.m_UseSkillModule is { } casting)
        {
            // Both calls name the skill, because other casts may have been asked for since and
            // must keep their own state.
            casting.ClearCommonCD(response.skill_id);
            casting.OnRefused(response.skill_id);
        }

        // The dead and the stunned see why nothing comes of what they had asked for, and a pet strikes without being asked to.
        if (User?.IsDead() != true && caster?.m_BuffModule.Forbids(SkillRows.Of(response.skill_id)) != true
            && (caster as UserPetEntity)?.m_NormalSkillSequence.Contains(response.skill_id) != true)
            CallLuaMethodManager.ParseReturnCode(response.return_code, response.skill_id);
    }

    /// <summary>The cooldowns are the local player's, whichever entity the notice names.</summary>
    private static void OnSkillCDNotify(PBMsgSkillCDNotify notify) => User?.m_UseSkillModule?.SetCDInfo(notify.skill_cd_info);

    /// <summary>
    /// Of this and the next two answers only the return code is used; no buff or XP state changes
    /// here.
    /// </summary>
    private static void OnDeactivateBuffResponse(PBMsgDeactivateBuffResponse response) => NetManager.HandleReturnCode(response.return_code);

    private static void OnActiveXPResponse(PBMsgActiveXPResponse response) => NetManager.HandleReturnCode(response.return_code);

    private static void OnActiveBuffResponse(PBMsgActivateBuffRespnose response) => NetManager.HandleReturnCode(response.return_code);

    private static void OnSkillFightReportNotice(PBFightReport report) => ZhanbaoManager.GetInstance().ZhanbaoReceive(report);

    private static void OnSkillLeftUseCountNotify(PBMsgSkillLeftUseCountNotify notify)
    {
        // The notice gives a point in time, while ChangeLeftUseCount wants the seconds that remain
        // and adds them to the unscaled clock. A restore_time of 1000 at second 990 gives 10. A
        // time already past gives a negative number, for which the slot's GetRestorePercent
        // returns 0. Narrowing to float comes after the subtraction, when the number is small.
        double seconds = notify.restore_time - TimeManager.cur_time_seconds;
        SkillSlotMgr.GetInstance().ChangeLeftUseCount(notify.skill_id, notify.left_use_count, (float)seconds);
    }

    private static void OnAddSkillLineNotify(PBMsgFightAddSkillLineNotify notify)
    {
        if (notify.line != null)
            SkillLineMgr.GetInstance().AddLine(notify.line);
    }

    private static void OnRemoveSkillLineNotify(PBMsgFightRemoveSkillLineNotify notify) => SkillLineMgr.GetInstance().RemoveLine(notify.line_id);

    private static void OnEPNotify(PBMsgEPNotify notify)
    {
        if (User is not { } user)
            return;

        // Set before the event is pushed, so that whoever handles it reads the new values.
        user.m_PropertyModule.SetEP(notify.cur_value, notify.max_value);
        Events.PushEvent(ClientEventID.CE_EPChange, isImmediately: false);
    }

    private static void OnPlayHeadInfoNotify(PBMsgFightPlayHeadInfoNotify notify)
    {
        if (User is not { } user)
            return;

        // A target id of 0 stands for the player, who is then both source and target of the text.
        // No damage is passed on, so special_id alone tells what is shown.
        int target = notify.target_id != 0 ? notify.target_id : user.m_EntityID;
        HeadInfoManager.GetInstance().ShowHeadInfo(user.m_EntityID, target, (int)EFightDamageType.EFightDamage_None, 0, 0, "", 0, 0, notify.special_id);
    }

    /// <summary>
    /// The first notice and later changes store the same two values and differ only in the event,
    /// by which listeners can tell them apart.
    /// </summary>
    private static void OnMsgFightEnergyInitNotify(PBMsgFightEnergyInitNotify notify)
        => SetEnergy(notify.energy, notify.max_energy, ClientEventID.CE_SkillEnergyInit);

    private static void OnEnergyChangeNotify(PBMsgFightEnergyChangeNotify notify)
        => SetEnergy(notify.energy, notify.max_energy, ClientEventID.CE_SkillEnergyChange);

    /// <summary>
    /// Goes out even without a player entity, unlike the energy events, with the skill id and the
    /// effect's name as the event's arguments.
    /// </summary>
    private static void OnSkillPlayFxNotify(PBMsgFightSkillPlayFx notify)
        => Events.PushEvent(ClientEventID.CE_SkillPlayFx, isImmediately: true, timeLock: 0, notify.skill_id, notify.fx_name);

    private static void SetEnergy(int energy, int maxEnergy, int eventID)
    {
        // Without a player the values are dropped, not kept for later, and no event is pushed.
        if (User is not { } user)
            return;

        (user.m_Energy, user.m_MaxEnergy) = (energy, maxEnergy);
        Events.PushEvent(eventID);
    }
}
