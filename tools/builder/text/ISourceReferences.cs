using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>Finds what authored references mean.</summary>
internal interface ISourceReferences
{
    DataValue Find(Type type, string reference, SourceValue at);

    /// <summary>Takes an asset that is written where it is used.</summary>
    AssetAddress AddInner(string name, DataRecord asset);

    /// <summary>Works out which component of its target a bound call means.</summary>
    DataRecord Complete(DataRecord boundCall, SourceValue at);
}
