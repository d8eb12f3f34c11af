namespace Client.Core;

/// <summary>Where the client as a whole stands.</summary>
public enum EGameStateType
{
    None = -1,
    Launch = 0,
    Update = 1,
    Login = 2,
    CreateRole = 3,
    SelectRole = 4,
    Game = 5,
}
