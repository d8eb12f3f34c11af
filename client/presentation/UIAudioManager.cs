/*
 * Overrides the singleton's hooks with empty bodies, so starting, updating, reconnecting and
 * clearing do nothing here.
 */
namespace Client.Presentation;

/// <summary>The sounds of the interface.</summary>
[Pending("presentation")]
public sealed partial class UIAudioManager : Singleton<UIAudioManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }
}
