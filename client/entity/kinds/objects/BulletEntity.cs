/*
 * Flies a missile above the ground places that the server sends, by adding the row's height to
 * them before the base class gets them. BuildEntity takes the model, the effects and that height
 * from the missile's row, and OnUpdate hands the height to the move module before each base
 * update. Clear puts the starting values back.
 */
using System.Numerics;

namespace Client.Entity;

/// <summary>A missile that the server flies, at its row's height above the ground.</summary>
public sealed class BulletEntity : CharacterEntity
{
    private const float DefaultHeight = 1.5f;

    private float mHeightGround = DefaultHeight;
    private bool mFixHeight;
    private ConfBullet? m_ConfBullet;

    public override EEntityType entityType => EEntityType.Bullet;

    public override int layerMask => LayerUtils.NpcLayer;

    /// <summary>
    /// Looked up on first use and then kept until Clear. A null result is not kept, so a read
    /// before the record has arrived does no harm and the next one tries again.
    /// </summary>
    public ConfBullet? confBullet
        => m_ConfBullet ??= m_PBEntityData == null ? null : SheetCfgManager.GetInstance().GetSheetConfigByID<ConfBullet>(cfgCreatureSheetID);

    public static ActorInstance? CreateInstance(ConfBullet? bullet) => bullet?.client is { } client
        ? ActorManager.GetInstance().GetSimpleCharacterInstance(new SimpleCharacterResInfo(client.prefab_name) { closeCastShadows = true },
            Engine.Animation.CullingMode.AlwaysAnimate, isFake: false, EActorPriorityType.EActorPriority_Character)
        : null;

    /// <summary>It crosses a lake above the water.</summary>
    internal override int GroundMask => Zk_Utils.ComputePosHeightMaskContainWater;

    public override bool FixHeight() => mFixHeight;

    public override bool BuildEntity()
    {
        // A missile without a row or client part stops here and keeps the default height of 1.5,
        // with the fixed height off.
        if (!base.BuildEntity() || confBullet is not { client: { } client } row)
            return false;

        m_EntityDisplay.BindInstance(CreateInstance(row));
        PlayFxSet(client.born_afx);
        AddAttachFx(client.attach_afx);
        (mHeightGround, mFixHeight) = (client.height, row.fix_height);
        return true;
    }

    public override void InitEntity3DInfo(Vector3 serverPos, Vector3 serverForword, Vector3 serverMoveForward)
    {
        base.InitEntity3DInfo(Raised(serverPos), serverForword, serverMoveForward);
        // Adds the height to the Y that the base call has left in m_Pos, not to that of serverPos.
        SetPositionY(Raised(m_Pos).Y);
    }

    public override void SetMoveState(Vector3 pos, float angle, float speed, Vector3 flyDir, float move_angle)
        => base.SetMoveState(Raised(pos), angle, speed, flyDir, move_angle);

    public override void OnUpdate(double time, float deltaTime)
    {
        // The move module forgets it after each step.
        m_MoveModule.m_SpecialHeight = mHeightGround;
        base.OnUpdate(time, deltaTime);
    }

    /// <summary>It has hit or run out; the server takes it out of view afterwards.</summary>
    public void OnDestroy() => PlayFxSet(confBullet?.client?.dead_afx ?? 0);

    public override void Clear()
    {
        (mFixHeight, mHeightGround, m_ConfBullet) = (false, DefaultHeight, null);
        // The cached row must go, or confBullet would answer with it for the next record too.
        base.Clear();
    }

    /// <summary>The server names places on the ground.</summary>
    private Vector3 Raised(Vector3 place) => place.WithY(place.Y + mHeightGround);
}
