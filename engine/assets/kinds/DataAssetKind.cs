namespace Engine.Assets;

/// <summary>
/// Assets that only contain data: their authored fields are stored by name. This kind must be the last in the list, because it accepts every asset.
/// </summary>
internal sealed class DataAssetKind : AssetKind
{
    public override string Name => "data";

    public override Type Type => typeof(Asset);

    internal override void WriteAsset(EngineObject asset, AssetWriter to)
        => to.Write(AuthoredFields.Read(asset, target => DataValue.Of(to.AddressOf(target)), asset.GetType().FullName!));

    internal override string ClassNameOf(EngineObject asset) => asset.GetType().FullName!;

    internal override EngineObject Copy(EngineObject original)
    {
        var copy = (Asset)ContentClasses.Create(original.GetType());
        copy.Name = original.Name;
        AuthoredClass.Of(original.GetType()).CopyFields(original, copy);
        return copy;
    }

    internal override object Prepare(ReadOnlyMemory<byte> data) => new AssetReader(data).ReadRecord();

    internal override IEnumerator<EngineObject> Build(object prepared, AssetLinks links)
    {
        var record = (DataRecord)prepared;
        if (ContentClasses.Find(record.ClassName) is not { } type || !typeof(Asset).IsAssignableFrom(type))
            throw new BrokenDataException($"there is no data class \"{record.ClassName}\"");
        var asset = (Asset)ContentClasses.Create(type);
        yield return asset;
        AuthoredFields.Fill(asset, record, links);
    }
}
