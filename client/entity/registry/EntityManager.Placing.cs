using System.Numerics;

namespace Client.Entity;

// Keeping entities in their places while the scene under them loads or changes.
public sealed partial class EntityManager
{
    /// <summary>How far above ground that has risen under it the local player is put.</summary>
    private const float GroundClearance = 0.01f;

    /// <summary>The ground may have moved: every character finds its place anew.</summary>
    public void SetPosChanged()
    {
        foreach (var entity in allEntity)
            (entity as CharacterEntity)?.SetPosChanged();
    }

    /// <summary>The scene is about to go. Whoever stands on its platforms or rides its lines would go with it.</summary>
    public void LeaveScene()
    {
        // The end of a ride may take a passenger out of the list.
        foreach (var entity in allEntity.ToArray())
            (entity as CharacterEntity)?.LeaveScene();
    }

    public void UpdateOperationEntityInteractInfos()
    {
        for (int i = 1; i < allEntity.Count; i++)
            (allEntity[i] as OperationEntity)?.UpdateInteractInfo();
    }

    /// <summary>Walks the local player to a free spot this far from a place, to its left or right, so that a crowd does not stand on one point.</summary>
    public void MoveToRandomPos(int mapID, Vector3 position, float dis, float offset)
    {
        if (userEntity is not { AIController: { } paths } user)
            return;
        Vector3 spot = FindNoBlockPos(position, (position - user.position).Normalized(), dis);
        if (mapID == GameSceneManager.GetInstance().scene_id)
            spot.Y = Zk_Utils.ComputePosHeight(spot, ref CharacterEntity.s_Ray);
        paths.DoMoveAction(entityID: 0, mapID, spot, offset, isCameraFollow: true, forceMoveDis: 0, EAIMoveArrivedType.EType_Normal);
    }

    private static Vector3 FindNoBlockPos(Vector3 position, Vector3 approach, float distance)
    {
        bool firstSide = GameRandom.Range(0, 2) == 0;
        foreach (bool side in (ReadOnlySpan<bool>)[firstSide, !firstSide])
        {
            Vector3 spot = position - Zk_Utils.RotatePos(approach, side) * distance;
            if (IsCanStand(spot))
                return spot;
        }
        return position;
    }

    internal static bool IsCanStand(Vector3 spot)
    {
        if (GameSceneManager.GetInstance().is_homeland)
            return true;
        if (NavMeshManager.GetInstance().IsBlock(spot))
            return false;
        int layer = Zk_Utils.GetRayCastPointLayer(spot, ref CharacterEntity.s_Ray);
        return layer != LayerUtils.SmallObjectLayer && layer != LayerUtils.OperationNpcLayer;
    }

    /// <summary>
    /// Lifts the local player out of blocks that have appeared around its feet, or lets it down to those far below. All others look for their ground.
    /// </summary>
    private void RefreshUserHeight(ClientEvent clientEvent)
    {
        foreach (var entity in allEntity)
            (entity as CharacterEntity)?.mPosForceUpdate = true;
        if (userEntity is not { m_InTraffic: false, IsCarried: false } user)
            return;
        user.SetForceUpdate();
        float ground = MathF.Max(user.GetPositionHeight(getTag: true, out _, out _), ChunkManager.instance.GetFreeHeight(user.m_Pos));
        if (ground <= user.m_Pos.Y)
            return;
        user.ForceResetPostion(user.position.WithY(ground + GroundClearance));
    }

    /// <summary>The second half of a teleport that waited for its transition. The event carries id, place, angle, speed, and the numbers of scene and placing.</summary>
    private void ForceResetEntityPos(ClientEvent teleport)
    {
        // A place in a scene that has been left meanwhile means nothing in this one.
        if (teleport.GetParameter<int>(4) != SceneNumber || GetEntity<CharacterEntity>(teleport.GetParameter<int>(0)) is not { } character)
            return;

        // The server has put it elsewhere since.
        if (teleport.GetParameter<int>(5) != character.m_ServerPlacings)
            return;
        character.ForceResetPostion(teleport.GetParameter<Vector3>(1), teleport.GetParameter<float>(2), teleport.GetParameter<float>(3));
        (character as UserEntity)?.m_DelayResetPos = false;
    }
}
