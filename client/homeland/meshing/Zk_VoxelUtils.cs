using System.Numerics;

namespace Client.Homeland;

/// <summary>The turns that bring a face that looks up to the other five sides of a block.</summary>
public static class Zk_VoxelUtils
{
    public static readonly Quaternion s_Q_Down = Rotations.FromEuler(0, 180, 180);
    public static readonly Quaternion s_Q_Front = Rotations.FromEuler(-90, 180, 0);
    public static readonly Quaternion s_Q_Back = Rotations.FromEuler(-90, 0, 0);
    public static readonly Quaternion s_Q_Left = Rotations.FromEuler(-90, 90, 0);
    public static readonly Quaternion s_Q_Right = Rotations.FromEuler(-90, -90, 0);

    private static readonly Matrix4x4[] s_Turns =
        [Matrix4x4.Identity, Exact(s_Q_Down), Exact(s_Q_Left), Exact(s_Q_Right), Exact(s_Q_Front), Exact(s_Q_Back)];

    public static Matrix4x4 TurnOf(Zk_Voxel_Direction dir) => s_Turns[(int)dir];

    // Rounding errors would open cracks between neighbouring faces.
    private static Matrix4x4 Exact(Quaternion quarterTurns)
    {
        var turn = Matrix4x4.CreateFromQuaternion(quarterTurns);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                turn[row, column] = MathF.Round(turn[row, column]);
        return turn;
    }
}
