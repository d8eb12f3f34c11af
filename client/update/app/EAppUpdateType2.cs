namespace Client.Update;

/// <summary>How strongly the server wants the player to take a new application package.</summary>
public enum EAppUpdateType2
{
    EAppUpdate_None = 0,
    EAppUpdate_Recommend = 1,
    EAppUpdate_Force = 2,
}
