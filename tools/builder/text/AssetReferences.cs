using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>References from assets that hold no objects: to other assets only.</summary>
internal sealed class AssetReferences(TextBundle bundle) : ISourceReferences
{
    public DataValue Find(Type type, string reference, SourceValue at) => DataValue.Of(bundle.FindAsset(type, reference, at));

    public AssetAddress AddInner(string name, DataRecord asset) => bundle.AddInner(name, asset);

    public DataRecord Complete(DataRecord boundCall, SourceValue at) => throw at.Mistake("calls can only be bound in templates and scenes");
}
