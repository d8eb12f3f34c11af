namespace Client.UI;

/// <summary>Real time, for widgets that continue while the game time is paused.</summary>
public static class RealTime
{
    public static double time => Time.UnscaledNow;

    public static float deltaTime => Time.UnscaledDelta;
}
