namespace Client.Resource;

/// <summary>How long a part that was loaded ahead stays.</summary>
public enum EActorResPreloadType
{
    EActorResPreload_Normal = 0,
    EActorResPreload_Always = 1,
}
