namespace Client.UI;

/// <summary>Shows a picture of the package by its name.</summary>
[Authored, Pending("ui/widgets")]
public sealed partial class RawImageController : Component
{
    public void SetRawImage(string resName) { }
}
