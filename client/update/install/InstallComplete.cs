namespace Client.Update;

/// <summary>Called when the installation has ended.</summary>
public delegate void InstallComplete();
