namespace Client.Scene;

/// <summary>Switches the features of the drawing.</summary>
[Pending("scene/environment")]
public static partial class RenderPipelineSetting
{
    public static void OpenCharacterOutline(bool open) { }

    public static void RadialBlurEffect(bool open, float factor) { }
}
