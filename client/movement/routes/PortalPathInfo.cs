/*
 * Holds the best way found so far to one scene while PortalManager searches: a cheaper way
 * replaces weight and chain together, and a processed entry is not expanded again.
 */
namespace Portal;

/// <summary>The cheapest known chain of portals to one scene. It is empty when none leads there.</summary>
public sealed class PortalPathInfo(int sceneID)
{
    public const int Unreachable = int.MaxValue;

    public readonly int m_SceneID = sceneID;
    public int m_Weight = Unreachable;
    public bool m_IsProcessed;

    private readonly List<CfgPortal> m_CfgPortalList = [];

    public int weight => m_Weight;
    public List<CfgPortal> cfgPortalList => m_CfgPortalList;

    public void AddPortal(CfgPortal? portal)
    {
        // A portal without a config still counts in the weight, so the chain can be shorter than
        // the way.
        if (portal != null)
            m_CfgPortalList.Add(portal);
    }

    public void Clear() => m_CfgPortalList.Clear();

    public override string ToString()
        => $"[SceneID:{m_SceneID} isPorcessed:{m_IsProcessed} weight:{m_Weight}]"
        + string.Concat(m_CfgPortalList.Select(static portal
            => $"\n Node ====> position:({portal.posX},{portal.posY},{portal.posZ}) scene_id:{portal.scene_id}"));
}
