namespace Client.Presentation;

/// <summary>How far the clip of a sound is.</summary>
public enum ESoundStatusType
{
    ESoundStatus_Invalid = -1,
    ESoundStatus_Loading = 0,
    ESoundStatus_Loaded = 1,
}
