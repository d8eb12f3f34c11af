namespace Client.Core;

/// <summary>A video that plays while the client starts.</summary>
[Authored]
public sealed class StartupVideoInfo
{
    /// <summary>A file of the package.</summary>
    public string video = "";

    /// <summary>Only on the first start of the installation.</summary>
    public bool only_once;

    public bool allow_skip;
}
