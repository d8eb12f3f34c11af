/*
 * Builds a small block mesh or a creature model below a fresh carriedObject, which the owner can
 * attach. Both create methods overwrite the fields without releasing what they held, so Destroy
 * has to come before the next one.
 */
using System.Numerics;

namespace Client.Homeland;

/// <summary>The block or homeland object in a player's hand. Owned by the player, who hangs it on a bone.</summary>
public sealed class PickupObject
{
    public const float scale = 0.4f;

    public bool mIsBlock;
    private SceneObject? mCubeObject;
    private ActorInstance? m_Model;

    public SceneObject? carriedObject { get; private set; }

    public bool IsBlock() => mIsBlock;

    public void CreateBlock(int blockType)
    {
        (carriedObject, mIsBlock) = (new SceneObject($"block_{blockType}"), true);
        mCubeObject = new SceneObject("cube", carriedObject.Transform);
        mCubeObject.Transform.LocalScale = new Vector3(scale);
        // A single cell without adjacency has all six sides exposed.
        Zk_Voxel_Core.CreateMesh(new[, ,] { { { (byte)blockType } } }, mCubeObject.Transform, adjacency: null, has_collider: false, merge_optimize: true);
    }

    public void CreateObject(int sheetId)
    {
        (carriedObject, mIsBlock) = (new SceneObject($"object_{sheetId}"), false);
        var held = new SceneObject("model", carriedObject.Transform).Transform;
        (held.LocalPosition, held.LocalScale) = (new Vector3(scale / 2), new Vector3(scale)); // where the middle of a block would be
        var creature = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(sheetId);
        // Without a sheet row, Create answers null and the holder stays empty.
        m_Model = ObjectModel.Create(creature, held, creature?.homeland?.height ?? 0);
    }

    public void Destroy()
    {
        ActorManager.GetInstance().RemoveActorInstance(m_Model);
        m_Model = null;
        // Before carriedObject, its parent, is destroyed, since the block's meshes are found
        // through the renderers below the cube.
        Zk_VoxelMesh.Destroy(mCubeObject);
        carriedObject.OrNull()?.Destroy();
        carriedObject = mCubeObject = null;
    }
}
