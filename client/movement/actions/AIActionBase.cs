using System.Numerics;
using PBProto;

namespace Client.Movement;

/// <summary>A place to walk to, and what to do there. An <see cref="AIController"/> keeps one of each kind and fills it for every request.</summary>
public abstract class AIActionBase
{
    /// <summary>The entity that is the goal, or 0.</summary>
    public int entityID;

    /// <summary>The server line to be on; 0 for any.</summary>
    public int lineID;
    public int sceneID;
    public Vector3 position;

    /// <summary>The goal as it was asked for; the walk puts <see cref="position"/> on the ground.</summary>
    public Vector3 askedPosition;

    /// <summary>At this distance from the goal the owner counts as arrived.</summary>
    public float offset;
    public EAIMoveArrivedType arrivedType;
    public bool isTouchMove;
    public bool isCameraFollow;

    /// <summary>A goal nearer than this is walked at in a straight line when there is no path.</summary>
    public float forceMoveDis;

    // Only reported to the scripts.
    public int linePrefer;
    public float randOffset;

    public abstract EAIActionType actionType { get; }

    /// <summary>The server was asked to switch to the action's line.</summary>
    public bool HasAskedForLine { get; set; }

    protected static UserEntity? User => EntityManager.GetInstance().userEntity;

    public virtual void Clear()
    {
        entityID = lineID = linePrefer = sceneID = 0;
        offset = randOffset = forceMoveDis = 0;
        isTouchMove = isCameraFollow = HasAskedForLine = false;
        position = askedPosition = Vector3.Zero;
        arrivedType = EAIMoveArrivedType.EType_Normal;
    }

    /// <summary>The path has ended: true on arrival, false when it was stopped.</summary>
    public virtual void Execute(bool success) { }

    /// <summary>Runs in every frame while the action is current, before the path is followed.</summary>
    public virtual void DoUpdate(NavMeshController controller) { }

    public void SerialToPB(PBToLuaAIAction? pbAction)
    {
        if (pbAction == null)
            return;
        (pbAction.action_type, pbAction.scene_id, pbAction.entity_id) = ((int)actionType, sceneID, entityID);
        (pbAction.line_id, pbAction.line_prefer) = (lineID, linePrefer);
        (pbAction.pos_x, pbAction.pos_y, pbAction.pos_z) = (position.X, position.Y, position.Z);
        (pbAction.offset, pbAction.rand_offset) = (offset, randOffset);
    }
}
