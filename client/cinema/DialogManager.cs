/*
 * Provides the singleton for talk close-ups with its start, frame, reconnect and clearing hooks,
 * whose bodies are empty.
 */
namespace Client.Cinema;

/// <summary>The close-ups of talks.</summary>
[Pending("cinema")]
public sealed partial class DialogManager : Singleton<DialogManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }
}
