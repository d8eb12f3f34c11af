namespace Engine.Assets;

/// <summary>All assets of a bundle that are being loaded over several frames.</summary>
public sealed class AssetsRequest : IOperation
{
    private readonly Bundle _bundle;
    private readonly EngineObject?[] _assets;
    private int _handedOver;
    private long _ticket;

    /// <summary>All are there, but what they refer to in other bundles may still be incomplete.</summary>
    private bool _hasAll;
    private bool _isComplete;

    internal AssetsRequest(Bundle bundle)
    {
        _bundle = bundle;
        _assets = new EngineObject?[bundle.AssetCount];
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
        Queue(slot);
        _handedOver++;
    }

    private void Queue(AssetSlot slot)
    {
        AssetWork.Add(slot);
        _ticket = AssetWork.Ticket;
    }

    public bool IsDone
    {
        get
        {
            if (_isComplete || !_bundle.IsOpen)
                return true;
            TakeHold();
            if (_handedOver < _assets.Length || !AssetWork.IsPast(_ticket))
                return false;
            if (_hasAll)
                return _isComplete = true;
            QueueMissing();
            return false;
        }
    }

    /// <summary>A sweep that runs meanwhile frees what nobody holds.</summary>
    private void TakeHold()
    {
        for (int i = 0; i < _assets.Length; i++)
            _assets[i] ??= _bundle.Slots[i].Asset;
    }

    private void QueueMissing()
    {
        _hasAll = true;
        foreach (var slot in _bundle.Slots)
        {
            if (slot.IsDone)
                continue;
            Queue(slot);
            _hasAll = false;
        }

        _ticket = AssetWork.Ticket;
    }

    public float Progress => IsDone ? 1 : _bundle.Slots.Count(s => s.IsDone) / (float)Math.Max(1, _bundle.AssetCount);

    /// <summary>All assets in order; null for one that couldn't be loaded. The array is empty until the request is done.</summary>
    public EngineObject?[] Assets => IsDone && _isComplete ? _assets : [];
}
