namespace Zk.Lighting;

/// <summary>Remembers the lighting of the scene while a stage of the interface has its own.</summary>
[Pending("scene/environment")]
public static partial class ZkCurrentSceneLightingInfo
{
    public static void Record() { }

    public static void Clear() { }

    public static void RecoverSceneLighting() { }
}
