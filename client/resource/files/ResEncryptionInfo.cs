namespace Client.Resource;

/// <summary>One file of the package's folder of scrambled files.</summary>
public sealed class ResEncryptionInfo
{
    /// <summary>Its name in that folder.</summary>
    public string file { get; set; } = "";

    /// <summary>Where it belongs, relative to the client's own bundles. Comes from outside: see <see cref="ResourcePath.PathInside"/>.</summary>
    public string src_file { get; set; } = "";

    public bool encryption { get; set; }
}
