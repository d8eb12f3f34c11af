namespace Client.Presentation;

/// <summary>How the main camera is set in each of its states.</summary>
[Pending("presentation")]
public sealed partial class CameraParameters : Asset
{
    public CameraParameters() : base("") { }
}
