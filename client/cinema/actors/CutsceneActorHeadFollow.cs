namespace Client.Cinema;

/// <summary>Keeps a plate over the head of a cutscene's actor.</summary>
[Pending("cinema")]
public sealed class CutsceneActorHeadFollow : Component
{
    public void Init(int actorIndex, float offset_x, float offset_y, float offset_z, float factorRate) { }
}
