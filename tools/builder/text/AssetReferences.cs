using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>Finds the references of assets that contain no objects. They can only refer to other assets.</summary>
internal sealed class AssetReferences(TextBundle bundle) : ISourceReferences
{
    public DataValue Find(Type type, string reference, SourceValue at) => DataValue.Of(bundle.FindAsset(type, reference, at));

    public AssetAddress AddInner(string name, DataRecord asset) => bundle.AddInner("", name, asset);

    public DataRecord Complete(DataRecord boundCall, SourceValue at) => throw at.Mistake("calls can only be bound in templates and scenes");
}
