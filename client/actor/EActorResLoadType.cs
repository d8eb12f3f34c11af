namespace Client.Actor;

/// <summary>How far the model of a view has come.</summary>
public enum EActorResLoadType
{
    /// <summary>No model yet, or one is loading.</summary>
    EActorResLoad_None = 0,
    EActorResLoad_Success = 1,
    EActorResLoad_Failed = 2,
}
