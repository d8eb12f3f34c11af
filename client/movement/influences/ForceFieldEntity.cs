/*
 * Takes its shape, direction and speed from the creature's sheet, which BuildEntity reads into
 * mConf. ForceFieldMgr passes the local player's position to IsInField on each update and lists
 * the visible fields that contain it. GetForceFieldDir and GetForceFieldSpeed then describe the
 * push. Without mConf, before the build and after Clear, no position is inside and the speed is 0.
 */
using System.Numerics;
using Engine.Physics;
using PBProto;

namespace Client.Movement;

/// <summary>A creature that is a current or a whirl: it pushes the local player for as long as the player stands in its shape.</summary>
public sealed class ForceFieldEntity : CharacterEntity
{
    private bool mFixHeight = true;
    private CfgCreatureForceField? mConf;
    private BoxCollider? m_Obstacle;

    public override EEntityType entityType => EEntityType.ForceField;

    public override int layerMask => LayerUtils.NpcLayer;

    protected override bool HidesModelWithEffects => true;

    public override bool FixHeight() => mFixHeight;

    /// <summary>
    /// Distance is measured in three dimensions, so height counts too. With an inner radius of 2
    /// and an outer one of 5, a player 1 from the middle is outside, and one at exactly 2 or 5 is
    /// inside.
    /// </summary>
    public bool IsInField(Vector3 position)
    {
        if (mConf is not { } shape)
            return false;

        Vector3 away = position - m_Pos;
        float distance = away.Length();
        bool isInRing = distance >= shape.inner_radius && distance <= shape.outer_radius;
        // Signed distance along the facing, negative behind the middle. In a rectangle of length
        // 10 and width 4, a player 4 ahead and 1 aside passes, as 4 <= 5 and 1 <= 2; at 3 aside
        // the width test fails. The sideways rest includes height.
        float along = Vector3.Dot(away, forward);
        return shape.type switch
        {
            EForceFieldType.EForceField_Circle => isInRing,
            EForceFieldType.EForceField_Sector => isInRing && Vectors.Angle(away.WithY(0), forward.WithY(0)) <= shape.sector_angle,
            EForceFieldType.EForceField_Rect => MathF.Abs(along) <= shape.length / 2 && (away - forward * along).Length() <= shape.width / 2,
            _ => false,
        };
    }

    /// <summary>Towards its middle, or the way that it faces.</summary>
    public Vector3 GetForceFieldDir(Vector3 position) => mConf == null ? Vector3.Zero : mConf.moveforward ? (m_Pos - position).Normalized() : forward;

    public float GetForceFieldSpeed() => mConf?.speed ?? 0;

    public override bool BuildEntity()
    {
        // The sheet is read only after the base build succeeds and both the entity data and
        // client_info are there; otherwise mConf keeps its old value.
        if (!base.BuildEntity() || m_PBEntityData is not { } record || cfgCreatureSheet is not { client_info: not null } creature)
            return false;

        mFixHeight = creature.fix_height;
        mConf = creature.force_field;
        if (ArtRowOf(creature) is not { } art)
            return false;

        BuildModel(art, record);
        LoadFsm(FsmOf(art));
        SetFlyStatus((EFlyStateType)record.fly_state, markServer: false, change: false);
        return true;
    }

    public override bool BuildEntityEnd()
    {
        base.BuildEntityEnd();
        m_MoveModule.OnStand();
        PlayStaticFx(EFxType.EFx_Static);
        return true;
    }

    public override void Clear()
    {
        // The box was added to the model's object in BuildModel, so it is destroyed here before
        // the base class clears the entity.
        m_Obstacle.OrNull()?.DestroyNow();
        (m_Obstacle, mConf, mFixHeight) = (null, null, true);
        base.Clear();
    }

    private void BuildModel(CfgCreatureArtSheet art, PBEntityData record)
    {
        var description = new SimpleCharacterResInfo(art.prefab_name, art.animator_name, art.controller_name)
        {
            closeCastShadows = true,
            actorAnimationList = [.. art.animation_info.Select(static clip => clip.name)],
        };
        var model = ActorManager.GetInstance().GetSimpleCharacterInstance(description, isFake: m_IsUseFake);
        m_EntityDisplay.BindInstance(model);
        model.entityID = m_EntityID;
        model.Owner.Name = m_EntityID.ToString();
        // Only a negative layer falls back to OperationNpcLayer; 0 is used as a layer of its own.
        model.Owner.SetLayerOfTree(art.layer < 0 ? LayerUtils.OperationNpcLayer : art.layer);
        model.SetScale(art.scale);
        model.MoveTo(record.pos.ToVector3());
        model.SetRotation(rotation, shield_rotate: false);

        // Matches a missing obs_info as well as one with use off; m_Obstacle is then not assigned.
        if (art.obs_info is not { use: true } obstacle)
        {
            model.DisableControllerBound();
            return;
        }

        m_Obstacle = model.Owner.AddComponent<BoxCollider>();
        TypeParser.ParseVector3(obstacle.center, out Vector3 centre);
        TypeParser.ParseVector3(obstacle.size, out Vector3 size);
        (m_Obstacle.Centre, m_Obstacle.Size) = (centre, size);
    }
}
