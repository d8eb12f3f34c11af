/*
 * Carries the six HasAdjacent answers for one block: Zk_Voxel_Core skips buried blocks and picks
 * exposed sides by it, and Zk_Voxel_Face.Of reads from it which edges of a face are open.
 */
namespace Client.Homeland;

/// <summary>On which sides a cell has a neighbour that hides its face.</summary>
public readonly record struct Zk_Voxel_Link(bool has_top, bool has_bottom, bool has_left, bool has_right, bool has_front, bool has_back)
{
    public bool IsBuried => has_top && has_bottom && has_left && has_right && has_front && has_back;

    public bool IsExposed(Zk_Voxel_Direction dir) => !(dir switch
    {
        Zk_Voxel_Direction.Up => has_top,
        Zk_Voxel_Direction.Down => has_bottom,
        Zk_Voxel_Direction.Left => has_left,
        Zk_Voxel_Direction.Right => has_right,
        Zk_Voxel_Direction.Front => has_front,
        _ => has_back,
    });
}
