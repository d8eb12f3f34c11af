using System.Text.Json;

namespace Client.Resource;

/// <summary>The files that a package holds in its folder of scrambled files.</summary>
public sealed class ResEncryptionList
{
    public List<ResEncryptionInfo> mList { get; set; } = [];

    /// <summary>Reads the list's text. Throws a <see cref="JsonException"/> when it is malformed.</summary>
    public static ResEncryptionList? Read(string json) => JsonSerializer.Deserialize<ResEncryptionList>(json);

    public string Write() => JsonSerializer.Serialize(this);

    public void AddFile(ResEncryptionInfo? info)
    {
        if (info != null)
            mList.Add(info);
    }
}
