namespace Client.Cinema;

/// <summary>The light on the speakers of a dialog's close-up.</summary>
[Pending("cinema")]
public sealed partial class DialogLight : ComponentSingleton<DialogLight>
{
    public void SetLightParent(Transform? parent) { }
}
