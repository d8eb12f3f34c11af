namespace Client.Net;

/// <summary>Watches the connection.</summary>
[Pending("net")]
public sealed partial class MsgHeartbeatManager : Singleton<MsgHeartbeatManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }

    public bool socketActionAutoReConnect { get; set; }

    public void StartPingGameServer() { }

    public void StopPingGameServer() { }

    public void OnFocusCheckNet() { }

    public void OnFocusLose() { }

    public bool IsFocusAutoRecover() => false;
}
