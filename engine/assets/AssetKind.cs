namespace Engine.Assets;

/// <summary>
/// One kind of asset: its name in bundles, and how it is written and read. To add a kind, derive from
/// <see cref="AssetKind{T}"/> in a file of its own in `kinds` and list it in <see cref="AssetKinds"/>.
/// Assets that are just data need no kind: derive them from <see cref="Asset"/> and mark their fields as authored.
/// </summary>
public abstract class AssetKind
{
    /// <summary>Stands in bundles and sources; lower case.</summary>
    public abstract string Name { get; }

    /// <summary>The class whose objects, derived ones included, are of this kind.</summary>
    public abstract Type Type { get; }

    /// <summary>The class to note in the bundle where the kind alone doesn't tell it.</summary>
    internal virtual string ClassNameOf(EngineObject asset) => "";

    /// <summary>What a user gets who wants an asset of his own; kinds that nobody changes in play share theirs.</summary>
    internal virtual EngineObject Copy(EngineObject original) => original;

    internal abstract void WriteAsset(EngineObject asset, AssetWriter to);

    /// <summary>Does what any thread can do ahead of the main thread: decoding, above all.</summary>
    internal abstract object Prepare(ReadOnlyMemory<byte> data);

    /// <summary>
    /// Makes the asset on the main thread, in steps that are short enough to fit between two frames.
    /// The first step answers the asset; others may refer to it from then on.
    /// </summary>
    internal abstract IEnumerator<EngineObject> Build(object prepared, AssetLinks links);
}

/// <inheritdoc/>
public abstract class AssetKind<T> : AssetKind where T : Asset
{
    public override Type Type => typeof(T);

    /// <summary>
    /// True for kinds that read references or touch what belongs to the main thread. All others are read on whatever thread
    /// is free.
    /// </summary>
    protected virtual bool NeedsMainThread => false;

    protected abstract void Write(T asset, AssetWriter to);

    protected abstract T Read(AssetReader from);

    internal sealed override void WriteAsset(EngineObject asset, AssetWriter to) => Write((T)asset, to);

    internal sealed override object Prepare(ReadOnlyMemory<byte> data) => NeedsMainThread ? data : Read(new AssetReader(data));

    internal sealed override IEnumerator<EngineObject> Build(object prepared, AssetLinks links)
    {
        yield return prepared as T ?? Read(new AssetReader((ReadOnlyMemory<byte>)prepared, links));
    }
}
