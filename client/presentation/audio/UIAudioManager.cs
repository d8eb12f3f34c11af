namespace Client.Presentation;

/// <summary>The sounds of the interface.</summary>
[Pending("presentation")]
public sealed partial class UIAudioManager : Singleton<UIAudioManager>;
