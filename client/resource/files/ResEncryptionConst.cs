namespace Client.Resource;

/// <summary>How a package hides its resource files. The build decides whether it does.</summary>
public static class ResEncryptionConst
{
    public static bool ResEncryptionEnable;

    /// <summary>The folder of the package that holds the scrambled files, the bundle in it with their list, and the list's text.</summary>
    public const string ResEncryptionFolder = "res";

    public static string ResEncryptionKey => BuildSettings.ResourceKey;
}
