namespace Client.Entity;

/// <summary>The short flights of drops.</summary>
public enum EMoveTrackType
{
    EMoveTrack_None = 0,
    EMoveTrack_DropItem = 1,
    EMoveTrack_DropItemMove = 2,
    EMoveTrack_Pickup = 3,
}
