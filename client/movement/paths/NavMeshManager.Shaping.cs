using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine.Navigation;

namespace Client.Movement;

// Tidying the points of a path, and the holes that some creatures cut into the mesh.
public sealed partial class NavMeshManager
{
    private const int CapsuleBlock = 1, BoxBlock = 2;
    private const float CarveMoveThreshold = 1, CarveAfterSeconds = 0.5f;

    /// <summary>A copy without the points that repeat the one before.</summary>
    [return: NotNullIfNotNull(nameof(pathPos))]
    public Vector3[]? RemoveSamePoint(Vector3[]? pathPos)
    {
        if (pathPos is not { Length: >= 2 })
            return pathPos;
        var kept = new Vector3[pathPos.Length];
        int count = 0;
        for (int i = 0; i < pathPos.Length; i++)
        {
            if (i == 0 || !Zk_Utils.IsEqualEx(pathPos[i], pathPos[i - 1]))
                kept[count++] = pathPos[i];
        }
        Array.Resize(ref kept, count);
        return kept;
    }

    /// <summary>Pushes the inner points this far off the edges of the mesh, in place.</summary>
    [return: NotNullIfNotNull(nameof(pathPos))]
    public Vector3[]? ComputePath(Vector3[]? pathPos, float radius)
    {
        if (pathPos == null || radius == 0)
            return pathPos;
        for (int i = 1; i < pathPos.Length - 1; i++)
        {
            if (Navigation.NearestEdge(pathPos[i], GetCanWalkLayer(), out NavHit edge) && edge.Distance < radius)
                pathPos[i] = edge.Point + edge.Normal * radius;
        }
        return pathPos;
    }

    public void AddDynamicBlock(CharacterEntity entity)
    {
        if (ModelOf(entity) is not { } model || entity.cfgCreatureSheet?.dynamic_block is not { block_type: not 0 } block)
            return;
        var obstacle = model.GetComponent<NavigationObstacle>() ?? model.AddComponent<NavigationObstacle>();
        (obstacle.MoveThreshold, obstacle.TimeToStationary) = (CarveMoveThreshold, CarveAfterSeconds);
        if (block.block_type == BoxBlock)
            (obstacle.Shape, obstacle.Size) = (ObstacleShape.Box, new Vector3(block.param1 + 1, block.param3 + 1, block.param2 + 1));
        else if (block.block_type == CapsuleBlock)
            (obstacle.Shape, obstacle.Radius, obstacle.Height) = (ObstacleShape.Capsule, block.param1 + 1, block.param2 + 1);
        obstacle.Carving = true;
        obstacle.Enabled = entity.IsVisible;
    }

    /// <summary>Nobody is kept from walking through a creature that is not there to be seen.</summary>
    public void SwitchDynamicBlock(CharacterEntity entity, bool blocks)
    {
        if (entity.cfgCreatureSheet?.dynamic_block != null)
            ModelOf(entity)?.GetComponent<NavigationObstacle>()?.Enabled = blocks;
    }

    public void DelDynamicBlock(CharacterEntity entity)
    {
        // At once: the model may be handed to another creature in this very frame.
        ModelOf(entity)?.GetComponent<NavigationObstacle>()?.DestroyNow();
    }

    private static SceneObject? ModelOf(CharacterEntity entity) => entity.m_EntityDisplay.ActorInstance.OrNull()?.Owner;
}
