using System.Numerics;

namespace Client.Net;

/// <summary>How an object is fixed to an actor. Other modes than the first two and the direction leave it where it is.</summary>
public enum EAttachModeType
{
    EAttachMode_UserBone = 0,
    EAttachMode_Follow = 1,
    EAttachMode_Follow1 = 2,
    EAttachMode_UnFollow = 3,
    EAttachMode_UnFollow1 = 4,
    EAttachMode_SpawnDir = 5,
    EAttachMode_None = 6,
}

/// <summary>What message handlers share: units, distances, and things fixed to actors.</summary>
public static class ClientCommon
{
    public const int IsClientShow = 0;
    public const int INVALID_SKILL_ID = 0;
    public const int INVALID_SKILL_STAGE = -1;
    public const float Default_FlySpeed = 15;
    public const long INVALID_ANIMATIONID = -1;

    private const float ClientUnitsPerServerUnit = 0.01f;

    public static float ConvertServerPosToClient(int x) => x * ClientUnitsPerServerUnit;

    /// <param name="is3D">Otherwise the distance in the ground plane.</param>
    public static float GetDistance(Vector3 pos1, Vector3 pos2, bool is3D)
    {
        var way = pos2 - pos1;
        if (!is3D)
            way.Y = 0;
        return way.Length();
    }

    /// <summary>Seconds that something takes from one character to the other.</summary>
    public static float ComputeFlyTime(int srcID, int targetId, float flySpeed)
    {
        if (flySpeed <= 0)
            return 0;
        var entities = EntityManager.GetInstance();
        if (entities.GetEntity<CharacterEntity>(srcID) is not { } source || entities.GetEntity<CharacterEntity>(targetId) is not { } target)
            return 0;
        return GetDistance(source.m_Pos, target.m_Pos, is3D: false) / flySpeed;
    }

    /// <summary>The message as the scripts take it.</summary>
    public static byte[] PBToLuaByteBuffer(WireRecord message) => message.Encode();

    public static void Attach(ActorInstance? actor, Transform? attachTran, EAttachModeType attachMode, int bone, Vector3 offset, bool local_offset, float local_scale)
        => Attach(actor, attachTran, attachMode, bone, offset, local_offset, isFollowRotate: false, Vector3.Zero, local_rot_offset: false, local_scale);

    public static void Attach(ActorInstance? actor, Transform? attachTran, EAttachModeType attachMode, int bone, Vector3 offset, bool local_offset,
        bool isFollowRotate, Vector3 rot_offset, bool local_rot_offset, float local_scale)
    {
        if (actor == null || !attachTran.IsAlive())
            return;
        switch (attachMode)
        {
            case EAttachModeType.EAttachMode_SpawnDir:
                actor.MoveObjectToSelfPosLookAtUser(attachTran, offset);
                break;
            case EAttachModeType.EAttachMode_Follow:
                PlaceAtBone(actor, attachTran, bone, offset, local_offset, local_scale, isFollowRotate ? rot_offset : null);
                break;
            case EAttachModeType.EAttachMode_UserBone:
                actor.AttachObjcetByBoneIndex(attachTran, bone, isFollow: true, offset, local_offset, rot_offset, local_rot_offset, local_scale);
                break;
        }
    }

    private static void PlaceAtBone(ActorInstance actor, Transform attachTran, int bone, Vector3 offset, bool local_offset, float local_scale, Vector3? rot_offset)
    {
        // The root of an actor that is knocked into the air stays on the ground.
        if (bone == 0)
            offset.Y -= actor.m_JiFeiHeight;
        var place = actor.GetBoneByIndex(bone, includeSelf: true);
        ActorInstance.MoveObjectToPosition(place, attachTran, offset, isFollowRotate: false, local_offset, local_scale);
        if (!place.IsAlive() || rot_offset is not { } turn)
            return;
        var angles = place.EulerAngles;
        attachTran.EulerAngles = new Vector3(Angles.Positive(angles.X), Angles.Positive(angles.Y), Angles.Positive(angles.Z)) + turn;
    }
}
