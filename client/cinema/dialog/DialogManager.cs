namespace Client.Cinema;

/// <summary>The close-ups of talks.</summary>
[Pending("cinema")]
public sealed partial class DialogManager : Singleton<DialogManager>
{
    public void InteractRaycast() { }
    public void InteractDispose() { }
}
