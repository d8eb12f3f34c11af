/*
 * Remembers a bundle's assets and dependencies for builds that don't make it again.
 */
using Engine.Assets;

namespace Tools.Builder;

internal sealed class MadeBundle
{
    public List<AssetInfo> Assets { get; set; } = [];
    public string[] Needs { get; set; } = [];
}
