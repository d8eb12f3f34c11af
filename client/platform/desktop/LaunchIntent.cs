namespace Client.Platform.Desktop;

/// <summary>The wish to start the game anew.</summary>
public sealed class LaunchIntent
{
    public LaunchIntent setFlags(int flags) => this;

    public LaunchIntent addFlags(int flags) => this;
}
