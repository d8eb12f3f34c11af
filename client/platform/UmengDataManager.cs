namespace Client.Platform;

/// <summary>A small front to analytics.</summary>
[Pending("platform")]
public sealed partial class UmengDataManager : Singleton<UmengDataManager>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }

    public static void InitData() { }

    public static void SendException2TalkingDataOrCrasheye(string errorTitle, string stacktrace, string language) { }
}
