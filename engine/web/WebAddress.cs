using System.Diagnostics.CodeAnalysis;

namespace Engine.Web;

/// <summary>
/// Reads the addresses that requests take: http and https, "file://" in front of a path, and a bare absolute path.
/// </summary>
public static class WebAddress
{
    private const string FileScheme = "file://";

    /// <summary>The path of a local file that an address names, or null when it names something on the web.</summary>
    public static string? LocalPath(string address)
    {
        if (!address.StartsWith(FileScheme, StringComparison.OrdinalIgnoreCase))
            return Path.IsPathRooted(address) ? address : null;

        // Callers put the scheme in front of a plain path, so "%20" may be part of a name; only when no such file is
        // there is it read as an escape.
        string path = address[FileScheme.Length..];
        return path.Contains('%') && !File.Exists(path) ? Uri.UnescapeDataString(path) : path;
    }

    /// <summary>Whether an address is that of a web server's resource.</summary>
    public static bool IsOnTheWeb([NotNullWhen(true)] string? address) => IsOnTheWeb(address, out _);

    public static bool IsOnTheWeb([NotNullWhen(true)] string? address, [NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    /// <summary>The address of a web server's resource; throws a <see cref="WebFailure"/> for anything else.</summary>
    internal static Uri OnTheWeb(string address) =>
        IsOnTheWeb(address, out Uri? uri) ? uri : throw new WebFailure(WebOutcome.ConnectionError, "Not an address that can be requested");
}
