namespace Client.Update;

/// <summary>Gets what the server has answered about a newer application package.</summary>
/// <param name="appUpdateType">An <see cref="EAppUpdateType2"/>.</param>
public delegate void AppUpdateInfoCallback(int appUpdateType, int latestVersion, int size);
