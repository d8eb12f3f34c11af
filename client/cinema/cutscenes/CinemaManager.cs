namespace Client.Cinema;

/// <summary>The cutscenes.</summary>
[Pending("cinema")]
public sealed partial class CinemaManager : Singleton<CinemaManager>;
