using PBProto;

namespace Sample.Server;

/// <summary>A published release: its files, in a folder with the same structure as a package, and their versions.</summary>
public sealed record Release
{
    /// <summary>The folder that contains the folder of the bundles.</summary>
    public required string Folder { get; init; }

    /// <summary>0 when the publisher has no information about updates, for example during maintenance.</summary>
    public int ResVersion { get; init; }

    public int ConfResVersion { get; init; }

    /// <summary>Information for clients about newer versions of the application.</summary>
    public PBMsgPublishUpdateInfo2Response Application { get; init; } = new();

    /// <summary>The name of an archive with all changes, or empty if there is none.</summary>
    public string DiffPack { get; init; } = "";

    /// <summary>The version to which this archive can be applied.</summary>
    public int DiffPackFrom { get; init; }

    /// <summary>Whether clients must check at each start that all files are there.</summary>
    public bool ChecksFiles { get; init; } = true;
}
