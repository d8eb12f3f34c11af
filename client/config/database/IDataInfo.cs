namespace Client.Config;

/// <summary>A document of the document database.</summary>
public interface IDataInfo
{
    /// <summary>The document's payload, or null when its file is closed.</summary>
    byte[]? GetXMLBytes(out string typeName);

    /// <summary>The decoded document, or null when it is of another class.</summary>
    T? GetXMLData<T>() where T : WireRecord;

    /// <summary>How many times the document was fetched.</summary>
    int usedCount { get; set; }
}
