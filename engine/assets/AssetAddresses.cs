using System.Runtime.CompilerServices;

namespace Engine.Assets;

/// <summary>Remembers in which bundle an asset lies, so that others can refer to it when they are written.</summary>
public static class AssetAddresses
{
    private static readonly ConditionalWeakTable<EngineObject, AssetAddress> s_addresses = [];

    public static AssetAddress? Find(EngineObject asset) => s_addresses.TryGetValue(asset, out var address) ? address : null;

    public static void Set(EngineObject asset, AssetAddress address) => s_addresses.AddOrUpdate(asset, address);
}
