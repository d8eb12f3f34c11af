namespace Client.Presentation;

/// <summary>Called once when a sound is over, whatever ended it.</summary>
public delegate void OnSoundEventHandler();
