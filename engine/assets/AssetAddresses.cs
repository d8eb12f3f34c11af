using System.Runtime.CompilerServices;

namespace Engine.Assets;

/// <summary>Stores for each loaded asset from which bundle it comes, so that references to it can be written.</summary>
public static class AssetAddresses
{
    private static readonly ConditionalWeakTable<EngineObject, AssetAddress> s_addresses = [];

    public static AssetAddress? Find(EngineObject asset) => s_addresses.TryGetValue(asset, out var address) ? address : null;

    public static void Set(EngineObject asset, AssetAddress address) => s_addresses.AddOrUpdate(asset, address);
}
