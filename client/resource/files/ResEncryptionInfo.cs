namespace Client.Resource;

/// <summary>A file in the package's folder of scrambled files.</summary>
public sealed class ResEncryptionInfo
{
    /// <summary>The name of the file in that folder.</summary>
    public string file { get; set; } = "";

    /// <summary>
    /// The path to which the file is restored, relative to the client's own bundles. It comes from the package, so paths are made with
    /// <see cref="ResourcePath.PathInside"/>.
    /// </summary>
    public string src_file { get; set; } = "";

    public bool encryption { get; set; }
}
