/*
 * Provides the cutscene singleton's hooks for start, frame, reconnect and clearing, each with an
 * empty body.
 */
namespace Client.Cinema;

/// <summary>The cutscenes.</summary>
[Pending("cinema")]
public sealed partial class CinemaManager : Singleton<CinemaManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }
}
