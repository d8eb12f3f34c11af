using System.Numerics;

namespace Client.Homeland;

/// <summary>The cells between two corners, each cut towards zero. The far ends are left out.</summary>
public readonly struct BlockVolume(Vector3 from, Vector3 to)
{
    private readonly Zk_Voxel_Int3 m_From = Zk_Voxel_Int3.Of(from), m_To = Zk_Voxel_Int3.Of(to);

    public bool Contains(Zk_Voxel_Int3 cell)
        => cell.X >= m_From.X && cell.X < m_To.X && cell.Y >= m_From.Y && cell.Y < m_To.Y && cell.Z >= m_From.Z && cell.Z < m_To.Z;

    public IEnumerable<Zk_Voxel_Int3> Cells()
    {
        for (int x = m_From.X; x < m_To.X; x++)
            for (int z = m_From.Z; z < m_To.Z; z++)
                for (int y = m_From.Y; y < m_To.Y; y++)
                    yield return new Zk_Voxel_Int3(x, y, z);
    }
}
