namespace Client.Homeland;

/// <summary>The six sides of a block. Right is +x, front is +z.</summary>
public enum Zk_Voxel_Direction
{
    Up = 0,
    Down = 1,
    Left = 2,
    Right = 3,
    Front = 4,
    Back = 5,
}
