namespace Client.Scene;

/// <summary>Bends grass and water around what moves.</summary>
[Pending("scene")]
public static partial class InteractionPosition
{
    public static void Update() { }
}
