/*
 * Brings client entities in line with what the scripts report: speeds, fight and life states,
 * attachment to other entities, and the dongzuo data. Apart from the empty SetFightMode, each call
 * looks its entity up by id through CharacterOf or EntityOf, then passes the values on to it or to
 * one of its modules. An id that finds nothing changes nothing and raises no event, so scripts
 * need not check first. Where a call has several steps, the new state is stored before the code
 * that depends on it runs.
 */
using PBProto;
using static Client.Script.GameApi;

namespace Client.Script;

// Changes of entities that the server reports only to the scripts. With these calls the scripts pass them on to the client.
public sealed partial class CallHostFromLua
{
    /// <summary>
    /// Shared by the walking and the riding speed: 4500 from a script becomes 4.5.
    /// </summary>
    private const float Thousandths = 0.001f;

    /// <summary>The speed is in thousandths of a metre per second.</summary>
    public static void SetEntityMoveSpeed(int entity_id, float speed)
    {
        if (CharacterOf(entity_id) is not { } character)
            return;
        character.moveModule.moveSpeed = speed * Thousandths;
        // Players, the user and robots also have separate upper and lower body speeds to refresh;
        // other characters only store the value. This follows the assignment, so that the refresh
        // does not run against the old speed.
        if (character.IsPlayerOrUser() || character.IsRobot())
            character.stateManager.UpdateUpperLowerBodySpeed();
    }

    /// <summary>
    /// Changes only rideSpeed. The walking speed stays as it is, and no body speed refresh follows.
    /// </summary>
    public static void SetEntityMountMoveSpeed(int entity_id, float speed) => CharacterOf(entity_id)?.moveModule.rideSpeed = speed * Thousandths;

    public static void OnUpdateFightMode(int entity_id, int status) => CharacterOf(entity_id)?.UpdateFightMode(status);

    /// <summary>Does nothing. Scripts still call it.</summary>
    public static void SetFightMode(int entity_id, int fight_mode) { }

    /// <summary>
    /// Comparing with true turns the null of a missing character into false, so false can also mean
    /// that the id is unknown.
    /// </summary>
    public static bool GetUserEntityFightStatue(int entity_id) => CharacterOf(entity_id)?.propertyModule.IsPvPStatus == true;

    public static bool GetUserEntityPVEStatue(int entity_id) => CharacterOf(entity_id)?.propertyModule.IsPvEStatus == true;

    public static void OnEntityStateChange(int entity_id, int state)
    {
        if (CharacterOf(entity_id) is not { } character)
            return;
        // Comes first, so that IsDead below judges the new state and not the previous one.
        character.SetEntityState((EEntityStateType)state);
        // A character that dies while the client moves it is made to stand, which ends that
        // movement. A passive move is left to run.
        if (character.IsDead() && character.moveModule.IsClientMoving() && !character.moveModule.IsPassiveMove())
            character.moveModule.OnStand();
        // Pushed last, so that handlers find the state, and any stop on death, already applied.
        PushNow(ClientEventID.CE_Entity_StateChange, entity_id);
    }

    public static void OnEntityLogicTypeChange(int entity_id, int state) => CharacterOf(entity_id)?.m_CurEntityLogicType = (EEntityLogicType)state;

    /// <summary>
    /// The value comes from the scripts, so callLua is false to keep it from being reported back to
    /// them.
    /// </summary>
    public static void OnEntityCurHpChange(int entity_id, long hp) => CharacterOf(entity_id)?.propertyModule.SetCurHp(hp, callLua: false);

    public static void OnEntityRevive(int entity_id)
    {
        if (CharacterOf(entity_id) is not { } character)
            return;
        character.SetReviveState();
        // If the character still counts as dead after SetReviveState, the normal state is set
        // explicitly. This precedes the hang-up position check, which concerns only a UserEntity.
        if (character.IsDead())
            character.SetEntityState(EEntityStateType.EEntityState_Normal);
        (character as UserEntity)?.CheckReturnHangupPosByRevive();
    }

    /// <summary>
    /// Uses EntityOf instead of CharacterOf, so the target need not be a character.
    /// </summary>
    public static void SetEntityAlwaysVisibility(int entity_id, bool flag) => EntityOf(entity_id)?.isAlwaysVisibility = flag;

    public static void SetEntityState(int entity_id, int state_id, bool force, int move_type, float target_duration, bool need_replay, float speed,
        float begin_time)
        => CharacterOf(entity_id)?.stateManager.SetState(state_id, force, (EAllowMoveType)move_type, target_duration, need_replay, speed, begin_time);

    public static void ResetEntityState(int entity_id) => CharacterOf(entity_id)?.ResetState();

    /// <summary>
    /// The source is the one looked up and told to attach. The target goes on as a bare id and is
    /// not checked here.
    /// </summary>
    public static void EntityAttach(int src_entity_id, int tar_entity_id, string? attched_bone, string? attch_bone)
        => CharacterOf(src_entity_id)?.OnEntityAttach(tar_entity_id, attched_bone ?? "", attch_bone ?? "");

    public static void EntityUnAttach(int src_entity_id) => CharacterOf(src_entity_id)?.OnEntityUnAttach();

    /// <summary>
    /// The nine numbers are grouped in threes, in the order position, rotation, scale.
    /// </summary>
    public static void SetAttachBoneParam(int entity_id, string? bone_name, float pos_x, float pos_y, float pos_z, float rot_x, float rot_y,
        float rot_z, float scale_x, float scale_y, float scale_z)
        => CharacterOf(entity_id)?.SetAttachBoneParam(bone_name ?? "", new(pos_x, pos_y, pos_z), new(rot_x, rot_y, rot_z), new(scale_x, scale_y, scale_z));

    public static void SetDongzuoControl(int entity_id, bool state) => CharacterOf(entity_id)?.SetDongzuoControl(state);

    public static void GetDongzuoControl(int entity_id, out int state) => state = Flag(CharacterOf(entity_id)?.GetDongzuoControl());

    public static void SetDongzuoData(int entity_id, int dongzuo_id, int src_id, int tar_id)
        => CharacterOf(entity_id)?.SetDongzuoData(dongzuo_id, src_id, tar_id);

    public static void SetDongzuoFlyState(int entity_id, int fly_up_state, int drop_state, int drop_up_state, int gliding_state)
        => CharacterOf(entity_id)?.SetDongzuoFlyState(fly_up_state, drop_state, drop_up_state, gliding_state);

    public static void SetStateMapID(int entity_id, int map_id) => CharacterOf(entity_id)?.SetStateMapID(map_id);

    public static void LookAtTarget(int entity_id, int target_entity_id) => CharacterOf(entity_id)?.LookAtTarget(target_entity_id);

    public static void LookAtPoint(int entity_id, float x, float y, float z) => CharacterOf(entity_id)?.LookAtPoint(new(x, y, z));

    public static void SetEntityAnimationSpeed(int entity_id, float speed) => CharacterOf(entity_id)?.SetAnimationSpeed(speed);
}
