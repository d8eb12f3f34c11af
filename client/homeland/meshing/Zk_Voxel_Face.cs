namespace Client.Homeland;

/// <summary>
/// An exposed face: its material, and across which of its edges (far, near, left, right) the surface goes on.
/// Both are packed into <see cref="face_type"/>, so faces merge only when both are equal. No face has the type 0.
/// </summary>
public readonly record struct Zk_Voxel_Face(ushort face_type)
{
    private const int EdgeBits = 4;

    /// <summary>Whether open edges get bevels.</summary>
    public static bool _SmoothFace = true;

    public int matIndex => (face_type >> EdgeBits) - 1;
    public bool adjacent_1 => (face_type & 1) != 0;
    public bool adjacent_2 => (face_type & 2) != 0;
    public bool adjacent_3 => (face_type & 4) != 0;
    public bool adjacent_4 => (face_type & 8) != 0;

    public static Zk_Voxel_Face Of(int matIndex, Zk_Voxel_Direction dir, in Zk_Voxel_Link link)
    {
        var (far, near, left, right) = dir switch
        {
            _ when !_SmoothFace => (true, true, true, true),
            Zk_Voxel_Direction.Up => (link.has_front, link.has_back, link.has_left, link.has_right),
            Zk_Voxel_Direction.Down => (link.has_back, link.has_front, link.has_left, link.has_right),
            Zk_Voxel_Direction.Left => (link.has_top, link.has_bottom, link.has_front, link.has_back),
            Zk_Voxel_Direction.Right => (link.has_top, link.has_bottom, link.has_back, link.has_front),
            Zk_Voxel_Direction.Front => (link.has_top, link.has_bottom, link.has_right, link.has_left),
            _ => (link.has_top, link.has_bottom, link.has_left, link.has_right),
        };
        return new((ushort)((matIndex + 1) << EdgeBits | (far ? 1 : 0) | (near ? 2 : 0) | (left ? 4 : 0) | (right ? 8 : 0)));
    }
}
