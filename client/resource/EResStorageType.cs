namespace Client.Resource;

/// <summary>Where the loader looks for the file of a resource.</summary>
public enum EResStorageType
{
    EResStorage_None = 0,

    /// <summary>Among the bundles of the client, own data before the package.</summary>
    EResStorage_Internal = 1,

    /// <summary>The path of the resource is that of the file.</summary>
    EResStorage_Patch = 2,
    EResStorage_www = 3,
}
