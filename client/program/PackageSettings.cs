using Engine.Device;

namespace Client.Program;

/// <summary>What a content package tells the client about its game, in the file "client.settings". Read before anything else.</summary>
public sealed class PackageSettings(Dictionary<string, string> values)
{
    public const string FileName = "client.settings";

    public string this[string name]
    {
        get => values.GetValueOrDefault(name, "");
        set => values[name] = value;
    }

    public static PackageSettings Read(string package) => new(SettingsFile.Read(Path.Combine(package, FileName)));

    /// <summary>Why the client can't run with these settings; null when it can.</summary>
    public string? Mistake
    {
        get
        {
            if (this["name"].Length == 0)
                return $"{FileName} gives no name";
            // The identifier becomes the name of the folder with the player's data.
            if (this["identifier"] is not [not '.', ..] identifier || !identifier.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_' or '-'))
                return $"{FileName} needs an identifier of letters, digits and dots";
            if (!Version.TryParse(this["version"], out var version) || version.Build < 0)
                return $"{FileName} needs a version of three numbers";
            return null;
        }
    }

    /// <summary>The first setting that the client doesn't know, or null if it knows all.</summary>
    public string? UnknownName => values.Keys.Except(["name", "identifier", "version", "scrambled", .. BuildSettings.Names]).FirstOrDefault();

    public void Apply()
    {
        Product.Name = this["name"];
        Product.Identifier = this["identifier"];
        Product.Version = this["version"];
        BuildSettings.Apply(name => this[name]);
        ResEncryptionConst.ResEncryptionEnable = this["scrambled"] == "true";
    }

    public override string ToString() => string.Concat(values.Select(pair => $"{pair.Key} = {pair.Value}\n"));
}
