namespace Client.Presentation;

/// <summary>Whether the clip of a sound has been loaded.</summary>
public enum ESoundStatusType
{
    ESoundStatus_Invalid = -1,
    ESoundStatus_Loading = 0,
    ESoundStatus_Loaded = 1,
}
