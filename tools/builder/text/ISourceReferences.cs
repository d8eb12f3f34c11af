using Engine.Assets;

namespace Tools.Builder.Text;

/// <summary>Finds the assets, objects and components to which authored files refer.</summary>
internal interface ISourceReferences
{
    DataValue Find(Type type, string reference, SourceValue at);

    /// <summary>Adds an asset that is written where it is used.</summary>
    AssetAddress AddInner(string name, DataRecord asset);

    /// <summary>Finds out which component of its target object a bound call refers to.</summary>
    DataRecord Complete(DataRecord boundCall, SourceValue at);
}
