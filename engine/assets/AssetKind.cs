namespace Engine.Assets;

/// <summary>
/// One kind of asset: its name in bundles, and how it is written and read. To add a kind, derive a class from <see cref="AssetKind{T}"/> in its own
/// file in the folder kinds and add it to the list in <see cref="AssetKinds"/>. Assets that only contain data don't need a kind: derive them from
/// <see cref="Asset"/> and mark their fields as authored.
/// </summary>
public abstract class AssetKind
{
    /// <summary>The name in bundles and source files, in lower case.</summary>
    public abstract string Name { get; }

    /// <summary>The class of the assets. Derived classes belong to the same kind.</summary>
    public abstract Type Type { get; }

    /// <summary>The class name that is stored in the bundle; empty when the kind alone determines the class.</summary>
    internal virtual string ClassNameOf(EngineObject asset) => "";

    /// <summary>Creates a copy that the caller may change. Kinds whose assets are never changed return the original.</summary>
    internal virtual EngineObject Copy(EngineObject original) => original;

    internal abstract void WriteAsset(EngineObject asset, AssetWriter to);

    /// <summary>Does the part of the loading that can run on any thread, above all the decoding.</summary>
    internal abstract object Prepare(ReadOnlyMemory<byte> data);

    /// <summary>
    /// Creates the asset on the main thread, in steps that are short enough to fit between two frames. The first step returns the asset. Other assets
    /// can refer to it from then on.
    /// </summary>
    internal abstract IEnumerator<EngineObject> Build(object prepared, AssetLinks links);
}

/// <inheritdoc/>
public abstract class AssetKind<T> : AssetKind where T : Asset
{
    public override Type Type => typeof(T);

    /// <summary>
    /// True for kinds that read references or use something that belongs to the main thread. All others are read on background threads.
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
