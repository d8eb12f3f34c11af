namespace Client.Resource;

/// <summary>Whether and how a package scrambles its resource files. The build of the package decides that.</summary>
public static class ResEncryptionConst
{
    public static bool ResEncryptionEnable;

    /// <summary>
    /// The name of the package's folder with the scrambled files. The bundle in it that contains their list, and the list itself, have the same name.
    /// </summary>
    public const string ResEncryptionFolder = "res";

    public static string ResEncryptionKey => BuildSettings.ResourceKey;
}
