namespace Client.Scene;

/// <summary>Bends grass and water around what moves.</summary>
[Pending("scene/environment")]
public static partial class InteractionPosition
{
    public static void Update() { }

    public static void Register(Transform? tran, bool force_register) { }

    public static void UnRegister(Transform? tran) { }
}
