namespace Client.Entity;

/// <summary>What of an entity is shown: its model, its title, both or neither.</summary>
public enum EEntityShowState
{
    None = 0,
    ShowMode = 1,
    ShowTitle = 2,
    ShowFull = 3,
    Unknown = 4,
}
