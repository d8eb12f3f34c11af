using System.Numerics;
using Client.Config;

namespace Solen.Common.Config;

public partial class CfgClientMapAreaInfo
{
    private List<Vector3>? m_PointPos;

    /// <summary>The corners of the area. A text that is no vector stands as the zero vector at its place.</summary>
    public List<Vector3> point_pos => m_PointPos ??= point.ConvertAll(CfgUtils.Str2Vec3);
}
