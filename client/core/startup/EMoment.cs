namespace Client.Core;

/// <summary>What happens to the player as a whole. Each moment runs its steps of <see cref="StepOrder"/>.</summary>
[Flags]
public enum EMoment
{
    /// <summary>The server announces that it moves the player. The old scene and its entities are still there.</summary>
    Notice = 1 << 0,

    /// <summary>The player leaves a place, also if the next one lies in the same scene.</summary>
    Leave = 1 << 1,

    /// <summary>The player leaves the scene as well.</summary>
    LeaveScene = 1 << 2,

    /// <summary>Arrived in the same scene, at another place or on another line.</summary>
    SameScene = 1 << 3,

    /// <summary>Arrived in another scene that uses the scene resource which is already loaded.</summary>
    SameResource = 1 << 4,

    /// <summary>Arrived in a scene whose resource was loaded.</summary>
    Loaded = 1 << 5,

    /// <summary>The present scene was loaded anew.</summary>
    Reloaded = 1 << 6,

    /// <summary>The scene behind the login screens has been loaded.</summary>
    LoginScene = 1 << 7,

    /// <summary>Back to the login screen.</summary>
    ReturnLogin = 1 << 8,

    /// <summary>The server sends the player on to another server.</summary>
    SwitchServer = 1 << 9,

    /// <summary>A lost connection is being restored. The old entities stay until the server has answered.</summary>
    Reconnect = 1 << 10,

    /// <summary>After <see cref="SwitchServer"/> or <see cref="Reconnect"/> the server has answered, and the player's entity has been made anew.</summary>
    Rebuilt = 1 << 11,

    /// <summary>Connected again in the scene where the connection was lost, in place of <see cref="SameScene"/>. The player shall not notice it.</summary>
    Resumed = 1 << 12,
}
