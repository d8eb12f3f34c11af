namespace Client.Platform;

/// <summary>Talks between players.</summary>
[Pending("platform")]
public sealed partial class VoiceManager : Singleton<VoiceManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }

    public bool IsYouMi() => false;
}
