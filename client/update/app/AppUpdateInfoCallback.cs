namespace Client.Update;

/// <summary>Learns what the server says about a newer application package.</summary>
/// <param name="appUpdateType">An <see cref="EAppUpdateType2"/>.</param>
public delegate void AppUpdateInfoCallback(int appUpdateType, int latestVersion, int size);
