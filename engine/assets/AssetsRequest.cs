namespace Engine.Assets;

/// <summary>All assets of a bundle that are being loaded over several frames.</summary>
public sealed class AssetsRequest : IOperation
{
    private readonly Bundle _bundle;
    private int _handedOver;
    private long _ticket = -1;
    private EngineObject?[]? _assets;

    internal AssetsRequest(Bundle bundle)
    {
        _bundle = bundle;
        BundleRequest.StartWork(Prepare);
    }

    private void Prepare()
    {
        foreach (var slot in _bundle.Slots)
        {
            slot.Prepare();
            MainThread.Post(() => HandOver(slot));
        }
    }

    private void HandOver(AssetSlot slot)
    {
        AssetWork.Add(slot);
        _handedOver++;
    }

    public bool IsDone
    {
        get
        {
            if (_assets != null || !_bundle.IsOpen)
                return true;
            if (_handedOver < _bundle.AssetCount || _bundle.Slots.Any(s => !s.IsDone))
                return false;

            // Assets in other bundles that these refer to may still be incomplete.
            if (_ticket < 0)
                _ticket = AssetWork.Ticket;
            if (!AssetWork.IsPast(_ticket))
                return false;
            _assets = [.. _bundle.Slots.Select(s => s.Asset)];
            return true;
        }
    }

    public float Progress => IsDone ? 1 : _bundle.Slots.Count(s => s.IsDone) / (float)Math.Max(1, _bundle.AssetCount);

    /// <summary>All assets in order; null for one that couldn't be loaded. The array is empty until the request is done.</summary>
    public EngineObject?[] Assets => IsDone && _assets != null ? _assets : [];
}
