using System.Globalization;
using Client.Core;
using Engine.Device;

namespace Sample.Server;

/// <summary>What the game server, the client and the load test must agree on. Read from "server.settings".</summary>
public sealed record ServerSettings
{
    /// <summary>0 lets the system choose a free port.</summary>
    public int LoginPort { get; init; }

    public int ScenePort { get; init; }

    /// <summary>The publisher's web server.</summary>
    public int PublishPort { get; init; }

    /// <summary>The scene in which new roles stand after they entered the world.</summary>
    public int Scene { get; init; }

    /// <summary>Where accounts and roles are kept between starts; without a file the server forgets them.</summary>
    public string? AccountFile { get; init; }

    /// <summary>The same for what players have built in the homeland.</summary>
    public string? HomelandFile { get; init; }

    public required string MessageKey { get; init; }

    public required string RobotPassword { get; init; }

    /// <summary>For packages whose files are scrambled.</summary>
    public required string ResourceKey { get; init; }

    /// <summary>The settings of a server that a person plays on: it keeps accounts and the homeland among the user's data.</summary>
    public static ServerSettings ReadForPlay()
    {
        string data = Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "sample.game.server");
        return Read() with { AccountFile = Path.Combine(data, "accounts.json"), HomelandFile = Path.Combine(data, "homeland.json") };
    }

    public static ServerSettings Read()
    {
        var values = SettingsFile.Read(Path.Combine(AppContext.BaseDirectory, "server.settings"));
        return new ServerSettings
        {
            LoginPort = Number("login_port"),
            ScenePort = Number("scene_port"),
            PublishPort = Number("publish_port"),
            Scene = Number("scene"),
            MessageKey = values["message_key"],
            RobotPassword = values["robot_password"],
            ResourceKey = values["resource_key"],
        };

        int Number(string name) => int.Parse(values[name], CultureInfo.InvariantCulture);
    }

    /// <summary>Makes this program's client speak with such a server.</summary>
    public void ApplyToClient()
    {
        BuildSettings.MessageKey = MessageKey;
        BuildSettings.RobotPassword = RobotPassword;
        BuildSettings.ResourceKey = ResourceKey;
    }
}
