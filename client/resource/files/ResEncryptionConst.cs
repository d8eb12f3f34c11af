namespace Client.Resource;

/// <summary>Whether and how a package scrambles its resource files. The build of the package decides that.</summary>
public static class ResEncryptionConst
{
    public static bool ResEncryptionEnable;

    /// <summary>The folder of the package that holds the scrambled files, the bundle in it with their list, and the list's text.</summary>
    public const string ResEncryptionFolder = "res";

    public static string ResEncryptionKey => BuildSettings.ResourceKey;
}
