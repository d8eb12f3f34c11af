namespace Client.Cinema;

/// <summary>Turns players' films into movements.</summary>
[Pending("cinema")]
public static partial class VizovaManager
{
    public static void OnSelUploadVideo(string path) { }
}
