namespace Client.Core;

/// <summary>What happens to the player as a whole. Each moment runs its steps of <see cref="StepOrder"/>.</summary>
[Flags]
public enum EMoment
{
    /// <summary>The server moves the player, and what stood around it still stands.</summary>
    Notice = 1 << 0,

    /// <summary>A place is left, be it for another one in the same scene.</summary>
    Leave = 1 << 1,

    /// <summary>The scene is left too.</summary>
    LeaveScene = 1 << 2,

    /// <summary>Arrived in the same scene, at another place or on another line.</summary>
    SameScene = 1 << 3,

    /// <summary>Arrived in another scene on the resource that stands.</summary>
    SameResource = 1 << 4,

    /// <summary>Arrived in a scene whose resource was loaded.</summary>
    Loaded = 1 << 5,

    /// <summary>The present scene was loaded anew.</summary>
    Reloaded = 1 << 6,

    /// <summary>The scene behind the login screens stands.</summary>
    LoginScene = 1 << 7,

    /// <summary>Back to the login screen.</summary>
    ReturnLogin = 1 << 8,

    /// <summary>The server sends the player on to another server.</summary>
    SwitchServer = 1 << 9,

    /// <summary>A lost connection is being restored. The old entities stand until the server has answered.</summary>
    Reconnect = 1 << 10,

    /// <summary>After either of these the player's entity has been made anew.</summary>
    Rebuilt = 1 << 11,

    /// <summary>Connected again in the scene where the connection was lost, in place of <see cref="SameScene"/>. The player shall not notice it.</summary>
    Resumed = 1 << 12,
}
