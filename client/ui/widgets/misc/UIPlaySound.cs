namespace Client.UI;

/// <summary>Plays the sound of a widget.</summary>
[Pending("ui/widgets")]
public sealed partial class UIPlaySound : Component
{
    public static Action<UIAudioType>? onPlayUISound;
}
