namespace Engine.Assets;

/// <summary>Data assets of any class: their authored fields by name.</summary>
internal sealed class DataAssetKind : AssetKind
{
    public override string Name => "data";

    public override Type Type => typeof(DataAsset);

    internal override void WriteAsset(EngineObject asset, AssetWriter to)
        => to.Write(AuthoredFields.Read(asset, target => DataValue.Of(AssetWriter.AddressOf(target)), asset.GetType().FullName!));

    internal override object Prepare(ReadOnlyMemory<byte> data) => new AssetReader(data).ReadRecord();

    internal override IEnumerator<EngineObject> Build(object prepared, AssetLinks links)
    {
        var record = (DataRecord)prepared;
        if (ContentClasses.Find(record.ClassName) is not { } type || !typeof(DataAsset).IsAssignableFrom(type))
            throw new BrokenDataException($"there is no data class \"{record.ClassName}\"");
        var asset = (DataAsset)Activator.CreateInstance(type, nonPublic: true)!;
        yield return asset;
        AuthoredFields.Fill(asset, record, links);
    }
}
