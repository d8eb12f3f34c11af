namespace Engine.Assets;

/// <summary>Finds the objects to which the data of an asset refers, and logs values that don't fit.</summary>
internal sealed class AssetLinks(Bundle? bundle, string assetName)
{
    private readonly List<string> _fields = [];

    /// <summary>
    /// The object tree that is being created, for references within it. The components are in the order of the data; a missing one is null.
    /// </summary>
    public List<(SceneObject Object, List<Component?> Components)>? Tree { get; set; }

    /// <summary>What is being loaded at the moment, for log messages.</summary>
    public string Place { get; set; } = $"\"{assetName}\"";

    public string Asset => bundle == null ? $"\"{assetName}\"" : $"\"{assetName}\" of {bundle}";

    /// <summary>Returns the asset at an address. When there is none, it logs an error and returns null.</summary>
    public EngineObject? FindAsset(AssetAddress address, Type wanted)
    {
        var from = address.Bundle.Length == 0 ? bundle : OpenBundles.Find(address.Bundle);
        if (from == null)
        {
            Log.Error($"{Where} stays empty: it refers to {address}, which is not open");
            return null;
        }
        if (from.FindSlot(address, wanted) is not { } slot)
        {
            Log.Error($"{Where} stays empty: there is no {(address.Kind.Length > 0 ? address.Kind : wanted.Name)} {address}");
            return null;
        }
        return slot.Reach();
    }

    public SceneObject? FindObject(int index) => Tree != null && (uint)index < (uint)Tree.Count ? Tree[index].Object : null;

    public Component? FindComponent(int objectIndex, int index)
    {
        if (Tree == null || (uint)objectIndex >= (uint)Tree.Count)
            return null;
        var components = Tree[objectIndex].Components;
        return (uint)index < (uint)components.Count ? components[index] : null;
    }

    public void Enter(string field) => _fields.Add(field);

    public void Leave() => _fields.RemoveAt(_fields.Count - 1);

    public void Complain(string what) => Log.Error($"{Where} {what}");

    private string Where => _fields.Count == 0 ? Place : $"{Place}.{string.Join('.', _fields)}";
}
