namespace Client.Cinema;

/// <summary>Stands on the root of a cutscene and plays it.</summary>
[Pending("cinema")]
public sealed partial class CutsceneInfo : Component
{
}
