namespace Client.UI;

/// <summary>The clock of widgets that go on while the game's time stands still.</summary>
public static class RealTime
{
    public static float time => (float)Time.UnscaledNow;

    public static float deltaTime => Time.UnscaledDelta;
}
