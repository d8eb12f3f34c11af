using PBProto;

namespace Sample.Server;

/// <summary>What the publisher has put out: files in a folder that is laid out like a package, and their versions.</summary>
public sealed record Release
{
    /// <summary>Holds the folder of the bundles.</summary>
    public required string Folder { get; init; }

    /// <summary>0 while the publisher has no news, as during maintenance.</summary>
    public int ResVersion { get; init; }

    public int ConfResVersion { get; init; }

    /// <summary>What clients are told about newer application packages.</summary>
    public PBMsgPublishUpdateInfo2Response Application { get; init; } = new();

    /// <summary>The name of a pack with all changes, where there is one.</summary>
    public string DiffPack { get; init; } = "";

    /// <summary>The version that the pack changes.</summary>
    public int DiffPackFrom { get; init; }

    /// <summary>Clients count their files at each start.</summary>
    public bool ChecksFiles { get; init; } = true;
}
