namespace Client.Update;

/// <summary>Leads the update.</summary>
[Pending("update")]
public sealed partial class UpdateController : Component
{
    public static UpdateController? instance => null;

    public static void BeginUpdate() => StartupController.Instance?.UpdateEnd();

    public void CheckNeedBackgroundUpdateApp() { }
}
