/*
 * Applies entity changes that scripts report to the matching character on the client. Each method
 * finds its target by id through CharacterOf and does nothing when that gives null, so a report
 * for an unknown entity has no effect. State changes and revivals take several steps whose order
 * matters, while the others are a single assignment or call.
 */
using PBProto;

namespace Client.Script;

// What the server tells only the scripts about an entity, and they pass on.
public static partial class CallHostFromLua
{
    /// <summary>
    /// Speeds arrive as thousandths, so 5500 is stored as 5.5.
    /// </summary>
    private const float Thousandths = 0.001f;

    public static void SetEntityMoveSpeed(int entity_id, float speed)
    {
        if (CharacterOf(entity_id) is not { } character)
            return;
        character.moveModule.moveSpeed = speed * Thousandths;
        if (character.IsPlayerOrUser())
            character.stateManager.UpdateUpperLowerBodySpeed();
    }

    public static void OnUpdateFightMode(int entity_id, int status) => CharacterOf(entity_id)?.UpdateFightMode(status);

    public static void OnEntityFlyStateChange(int entity_id, int state, bool markServer, bool change)
        => CharacterOf(entity_id)?.SetFlyStatus((EFlyStateType)state, markServer, change);

    public static void OnEntityStateChange(int entity_id, int state)
    {
        if (CharacterOf(entity_id) is not { } character)
            return;
        character.SetEntityState((EEntityStateType)state);
        // This tests the state just set: a character that is now dead stops a move of its own, but
        // a passive move is left to finish.
        if (character.IsDead() && character.moveModule.IsClientMoving() && !character.moveModule.IsPassiveMove())
            character.moveModule.OnStand();
        // Pushed last, so that a listener reading the character finds the new state and the
        // stopped movement.
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_Entity_StateChange, isImmediately: true, timeLock: 0, entity_id);
    }

    public static void OnEntityLogicTypeChange(int entity_id, int state) => CharacterOf(entity_id)?.m_CurEntityLogicType = (EEntityLogicType)state;

    public static void OnEntityCurHpChange(int entity_id, long hp) => CharacterOf(entity_id)?.propertyModule.SetCurHp(hp, callLua: false);

    public static void OnEntityRevive(int entity_id)
    {
        if (CharacterOf(entity_id) is not { } character)
            return;
        character.SetReviveState();
        // Tested after SetReviveState, so the normal state is forced only on a character that
        // still counts as dead.
        if (character.IsDead())
            character.SetEntityState(EEntityStateType.EEntityState_Normal);
        (character as UserEntity)?.CheckReturnHangupPosByRevive();
    }

    private static CharacterEntity? CharacterOf(int entity_id) => EntityManager.GetInstance().GetEntity<CharacterEntity>(entity_id);
}
