using Engine.Device;

namespace Client.Config;

/// <summary>The versions that the installed package was built with.</summary>
public partial class ResVersion
{
    /// <summary>
    /// The program's version as one number, with two digits for each of the last two parts. −1 if it has fewer than three parts or one isn't a
    /// number.
    /// </summary>
    public int AppVersionInt
    {
        get
        {
            string[] parts = Product.Version.Split('.');
            return parts.Length >= 3 && int.TryParse(parts[0], out int major) && int.TryParse(parts[1], out int minor) && int.TryParse(parts[2], out int binary)
                ? major * 10_000 + minor * 100 + binary
                : -1;
        }
    }

    public string AppVersionStr => Product.Version;

    public int ResVersionInt => Major * 10_000_000 + Minor * 100_000 + Binary * 1_000 + Resource;

    public string ResVersionStr => $"{Major}.{Minor}.{Binary}.{Resource}";
}
