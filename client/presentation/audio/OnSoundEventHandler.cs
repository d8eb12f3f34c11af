namespace Client.Presentation;

/// <summary>Called once when a sound has ended or was stopped.</summary>
public delegate void OnSoundEventHandler();
