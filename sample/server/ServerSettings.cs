using System.Globalization;
using Client.Core;
using Engine.Device;

namespace Sample.Server;

/// <summary>The settings that the game server, the client and the load test share. They are read from "server.settings".</summary>
public sealed record ServerSettings
{
    /// <summary>With 0 the system chooses a free port.</summary>
    public int LoginPort { get; init; }

    public int ScenePort { get; init; }

    /// <summary>The port of the publisher's web server.</summary>
    public int PublishPort { get; init; }

    /// <summary>The scene in which new characters start.</summary>
    public int Scene { get; init; }

    /// <summary>The file in which accounts and characters are stored. Without it, they are lost when the server ends.</summary>
    public string? AccountFile { get; init; }

    /// <summary>The file in which the buildings of the homeland are stored.</summary>
    public string? HomelandFile { get; init; }

    public required string MessageKey { get; init; }

    public required string RobotPassword { get; init; }

    /// <summary>The key for packages with encrypted files.</summary>
    public required string ResourceKey { get; init; }

    /// <summary>Returns the settings for a server to play on. It stores accounts and the homeland in the user's data folder.</summary>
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

    /// <summary>Sets the client's build settings so that it can communicate with a server that uses these settings.</summary>
    public void ApplyToClient()
    {
        BuildSettings.MessageKey = MessageKey;
        BuildSettings.RobotPassword = RobotPassword;
        BuildSettings.ResourceKey = ResourceKey;
    }
}
