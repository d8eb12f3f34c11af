using System.Diagnostics.CodeAnalysis;

namespace Engine.Web;

/// <summary>Interprets the addresses of requests: http and https addresses, "file://" followed by a path, and plain absolute paths.</summary>
public static class WebAddress
{
    private const string FileScheme = "file://";

    /// <summary>Returns the path if the address refers to a local file, or null if it refers to the web.</summary>
    public static string? LocalPath(string address)
    {
        if (!address.StartsWith(FileScheme, StringComparison.OrdinalIgnoreCase))
            return Path.IsPathRooted(address) ? address : null;

        // Callers put "file://" in front of plain paths, so "%20" may really be part of a file name. It is only decoded if there is no such file.
        string path = address[FileScheme.Length..];
        return path.Contains('%') && !File.Exists(path) ? Uri.UnescapeDataString(path) : path;
    }

    /// <summary>The part of an address that may be written to the log. What follows it often holds keys and names.</summary>
    public static string WithoutQuery(string? address) => address?.Split('?', '#')[0] ?? "";

    /// <summary>Returns whether the address is a complete http or https address.</summary>
    public static bool IsOnTheWeb([NotNullWhen(true)] string? address) => IsOnTheWeb(address, out _);

    public static bool IsOnTheWeb([NotNullWhen(true)] string? address, [NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    /// <summary>Returns the address as a URI. Throws <see cref="WebFailure"/> if it isn't an http or https address.</summary>
    internal static Uri OnTheWeb(string address) =>
        IsOnTheWeb(address, out Uri? uri) ? uri : throw new WebFailure(WebOutcome.ConnectionError, "Not an address that can be requested");
}
