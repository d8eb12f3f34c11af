using System.Numerics;
using Client.Net;
using PBProto;

namespace Sample.Server;

/// <summary>Any object in a scene. Its data is always up to date, because it is sent to clients when they first see the entity.</summary>
public class WorldEntity(PBEntityData data)
{
    public const uint PlayerKind = 1;
    public const uint CreatureKind = 2;

    public PBEntityData Data => data;

    public int Id => data.entity_id;

    /// <summary>Null while the entity is in no scene.</summary>
    public SceneLine? Scene { get; internal set; }

    public Vector3 Position
    {
        get => data.pos.ToVector3();
        internal set => data.pos = ToMessage(value);
    }

    public bool IsDead => data.state == (int)EEntityStateType.EEntityState_Death;

    /// <summary>The entity's position on a moving platform, which its normal data can't contain. Null on firm ground.</summary>
    internal PBMsgSceneEntityMobileGroundStateNotify? OnPlatform { get; set; }

    /// <summary>True when the owner's client has hidden the entity. Then only the owner's client knows it.</summary>
    internal bool IsPutAway { get; set; }

    /// <summary>The current movement, or null while the entity stands still.</summary>
    public Walk? Walk { get; internal set; }

    /// <summary>What the entity does by itself when it has nothing else to do. Set it to null to control the entity yourself.</summary>
    public Habit? Habit { get; set; }

    /// <summary>Creates a replacement some time after the entity's death.</summary>
    internal Action? Respawn { get; set; }

    public static PBPosition ToMessage(Vector3 position) => new() { x = position.X, y = position.Y, z = position.Z };
}
