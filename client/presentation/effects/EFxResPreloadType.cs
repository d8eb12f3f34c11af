namespace Client.Presentation;

/// <summary>How long an effect that was loaded in advance is kept.</summary>
public enum EFxResPreloadType
{
    EFxResPreload_Always = 0,
    EFxResPreload_External = 1,
    EFxResPreload_Default = 2,
}
