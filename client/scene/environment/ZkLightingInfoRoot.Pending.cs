/*
 * Adds a method that takes a lighting's name and changes nothing.
 */
namespace Zk.Lighting;

public sealed partial class ZkLightingInfoRoot
{
    [Pending("scene/environment")] public void ChangeLighting(string name) { }
}
