namespace Solen.Common.Resource;

/// <summary>The loaded audio clips.</summary>
[Pending("resource")]
public sealed partial class AudioResManager : ComponentSingleton<AudioResManager>
{
    public static int s_GCTimeInternal;

    public void ClearAllUselessRes() { }
}
