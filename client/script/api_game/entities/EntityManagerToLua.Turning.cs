/*
 * Turns a character's displayed model, an entity itself, or a character's head. Display turns go
 * through TurnDisplay, which writes clientRotation and leaves reallyRotation alone, so that
 * RecoverEntityForward can copy the latter back. TurnAtOnce instead changes the entity's own
 * forward and then brings its model into line. Head turns go through TurnHead, whose state lives
 * in the model's headTrans, headLookAtTran and headLookAt, and the Recover methods for heads
 * switch headLookAt off again.
 */
using System.Numerics;
using static Client.Script.GameApi;

namespace Client.Script;

// Turns characters and their heads. Some methods only turn the displayed model; the server doesn't know about that, and it can be undone.
public sealed partial class EntityManagerToLua
{
    public static void LookAtUserEntity(int entity_id, bool immediately) => TurnDisplay(CharacterOf(entity_id), User?.position, immediately);

    public static void EntityTurnEntity(int entityID, int targetEntityID)
        => TurnDisplay(CharacterOf(entityID), CharacterOf(targetEntityID)?.position, atOnce: true);

    public static void EntityTurnPos(int entityID, float x, float y, float z) => TurnDisplay(CharacterOf(entityID), new Vector3(x, y, z), atOnce: true);

    public static void RecoverEntityForward(int entity_id)
    {
        if (CharacterOf(entity_id) is { } character)
            character.clientRotation = character.reallyRotation;
    }

    /// <summary>
    /// A client entity with isFollow set is faced by its position, through UserTurnPos. Other ids
    /// are left to the player's own LookAtTarget.
    /// </summary>
    public static void UserLookAtEntity(int entity_id)
    {
        if (ClientEntities.GetClientEntityByEntityID(entity_id) is { isFollow: true, position: var place })
            UserTurnPos(place.X, place.Y, place.Z);
        else
            User?.LookAtTarget(entity_id);
    }

    /// <summary>
    /// Sets the player's real rotation, not clientRotation, so RecoverEntityForward doesn't undo
    /// it. The right side is evaluated only when there is a player.
    /// </summary>
    public static void UserTurnPos(float x, float y, float z) => User?.rotation = Facing(User.position, new(x, y, z));

    public static void SetEntityReverseForward(int entityID, int targetID)
    {
        // The positions are passed in the opposite order to Facing, so the entity looks away from
        // the target. Without a model nothing is turned, not even the entity's forward.
        if (EntityOf(entityID) is { entityDisplay.ActorInstance: not null } entity && EntityOf(targetID) is { } target)
            TurnAtOnce(entity, GroundDirection(target.position, entity.position));
    }

    public static void SetEntityForwardBySpecialOperationEntity(int entityID, int targetID, string? boneName)
    {
        // The height part of the bone's direction is dropped, so a tilted bone doesn't tilt the
        // entity.
        if (EntityOf(entityID) is { } entity && OperationOf(targetID)?.GetSceneInteractObjBoneTrans(boneName) is { } bone)
            TurnAtOnce(entity, bone.Forward.WithY(0));
    }

    /// <summary>
    /// Treats the direction as a point seen from the origin, which lets it share Facing with the
    /// methods that take positions.
    /// </summary>
    public static void GetLookAtEulerAngles(float dir_X, float dir_Y, float dir_Z, out float angleX, out float angleY, out float angleZ)
        => Split(Rotations.ToEuler(Facing(Vector3.Zero, new(dir_X, dir_Y, dir_Z))), out angleX, out angleY, out angleZ);

    public static void GetEntityLookAtEulerAngles(int entity_id, float x, float y, float z, out float angleX, out float angleY, out float angleZ)
        => Split(CharacterOf(entity_id) is { } entity ? Rotations.ToEuler(Facing(entity.position, new(x, y, z))) : null, out angleX, out angleY,
            out angleZ);

    /// <summary>Turns one character's head towards another's. Both are given by their creature rows; speaker 0 is the local player.</summary>
    public static void NpcHeadLookAtDirection(int npc_id, int speaker_id)
    {
        var speaker = speaker_id == 0 ? User?.entityDisplay.characterInstance : ModelOfCreature(speaker_id);
        // If the speaker has no model or no head bone, the NPC keeps whatever head target it had.
        if (HeadOf(speaker) is { } target)
            TurnHead(ModelOfCreature(npc_id), target);
    }

    public static void RecoverNpcHeadDirection(int npc_id) => ModelOfCreature(npc_id)?.headLookAt = false;

    public static void UserLookAtDirection(int speaker_id)
    {
        if (User?.entityDisplay.characterInstance is not { } model || Entities.GetEntityBySheetID<CharacterEntity>(speaker_id) is not { } speaker)
            return;
        // A speaker without a character model offers no new target, so looking is switched on with
        // the target the player's model already holds. A speaker with a model but no head bone
        // switches it off instead.
        if (speaker.entityDisplay.characterInstance is not { } other)
            TurnHead(model, model.headLookAtTran);
        else if (HeadOf(other) is { } target)
            TurnHead(model, target);
        else
            model.headLookAt = false;
    }

    public static void RecoverUserLookAtDirection()
    {
        // The target is cleared too, unlike for an NPC. Otherwise UserLookAtDirection could take
        // up the former target again when the next speaker has no model.
        if (User?.entityDisplay.characterInstance is { } model)
            (model.headLookAt, model.headLookAtTran) = (false, null);
    }

    private static Quaternion Facing(Vector3 from, Vector3 to) => Rotations.Look(GroundDirection(from, to));

    private static void TurnDisplay(CharacterEntity? character, Vector3? towards, bool atOnce)
    {
        if (character == null || towards is not { } point)
            return;
        var facing = Facing(character.position, point);
        character.clientRotation = facing;
        // Without atOnce only clientRotation changes here, and the model's transform is left as it
        // is.
        if (atOnce)
            character.LedInstance?.trans.Rotation = facing;
    }

    private static void TurnAtOnce(BaseEntity entity, Vector3 direction)
    {
        // The forward is set first because the model below takes its rotation from the entity. In
        // the other order it would get the old one.
        entity.forward = direction;
        var model = entity is CharacterEntity character ? character.LedInstance : entity.entityDisplay.ActorInstance;
        model?.trans.Rotation = entity.rotation;
    }

    private static CharacterInstance? ModelOfCreature(int sheetId) => Entities.GetEntityBySheetID<CharacterEntity>(sheetId)?.entityDisplay.characterInstance;

    private static Transform? HeadOf(CharacterInstance? model) => model?.GetBoneByIndex(Settings.tou_stickbone, includeSelf: false);

    /// <summary>
    /// The target may be null, since UserLookAtDirection passes on the stored one. A model without
    /// a head bone keeps its state unchanged.
    /// </summary>
    private static void TurnHead(CharacterInstance? model, Transform? target)
    {
        if (model != null && HeadOf(model) is { } head)
            (model.headTrans, model.headLookAtTran, model.headLookAt) = (head, target, true);
    }
}
