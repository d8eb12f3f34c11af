namespace Client.Update;

/// <summary>The install has ended.</summary>
public delegate void InstallComplete();
