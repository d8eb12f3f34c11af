using System.Collections;

namespace Zk.Lighting;

/// <summary>Switches a scene between its lightings.</summary>
[Pending("scene/environment")]
public sealed partial class ZkLightingInfoRoot : Component
{
    public static ZkLightingInfoRoot? instance => null;

    /// <summary>The lighting that the scene begins with; empty for none.</summary>
    public string startKey => "";

    public IEnumerator ActionChangeLighting(string name)
    {
        yield break;
    }
}
