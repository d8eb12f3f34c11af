using System.Numerics;
using Client.Net;
using PBProto;

namespace Sample.Server;

/// <summary>Anything that stands in a scene. Its record is what a client is given when it comes into view, so it is always kept current.</summary>
public class WorldEntity(PBEntityData data)
{
    public const uint PlayerKind = 1;
    public const uint CreatureKind = 2;

    public PBEntityData Data => data;

    public int Id => data.entity_id;

    /// <summary>Null while it stands nowhere.</summary>
    public SceneLine? Scene { get; internal set; }

    public Vector3 Position
    {
        get => data.pos.ToVector3();
        internal set => data.pos = ToMessage(value);
    }

    public bool IsDead => data.state == (int)EEntityStateType.EEntityState_Death;

    /// <summary>Where it stands on a platform, for which its record has no room; null on firm ground.</summary>
    internal PBMsgSceneEntityMobileGroundStateNotify? OnPlatform { get; set; }

    /// <summary>Its owner alone has it in view, whose client has put it away.</summary>
    internal bool IsPutAway { get; set; }

    /// <summary>The way it is walking; null while it stands.</summary>
    public Walk? Walk { get; internal set; }

    /// <summary>What it does by itself whenever it stands. Take it away to have the entity for yourself.</summary>
    public Habit? Habit { get; set; }

    /// <summary>Puts another in its place some time after its death.</summary>
    internal Action? Respawn { get; set; }

    public static PBPosition ToMessage(Vector3 position) => new() { x = position.X, y = position.Y, z = position.Z };
}
