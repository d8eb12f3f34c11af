namespace Client.Resource;

/// <summary>How long a part that was loaded in advance is kept.</summary>
public enum EActorResPreloadType
{
    EActorResPreload_Normal = 0,
    EActorResPreload_Always = 1,
}
