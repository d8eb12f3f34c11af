using System.Numerics;
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Asks whoever fills the slot to show a piece of the plot.</summary>
public sealed class PlayPlotEvent : ActorEvent
{
    public static Action<int>? s_PlayPlot;

    [Authored] public int id;

    protected override void Trigger(SceneObject actor) => s_PlayPlot?.Invoke(id);
}

/// <summary>Asks to hide the piece of the plot again.</summary>
public sealed class HidePlotEvent : ActorEvent
{
    public static Action? s_HidePlot;

    protected override void Trigger(SceneObject actor) => s_HidePlot?.Invoke();
}

public enum ESubtitleType
{
    TopLabel = 2,
    RightLabel = 3,
    TopIcon = 4,
    RightIcon = 5,
}

/// <summary>Asks whoever fills the slots to show a text or an icon.</summary>
public sealed class PlaySubtitleEvent : ActorEvent
{
    public static Action<ESubtitleType, int, Vector3>? s_PlaySubtitle;
    public static Action<ESubtitleType, string, Vector3>? s_PlaySubtitleIcon;

    [Authored] public ESubtitleType type = ESubtitleType.TopLabel;
    [Authored] public int titleID;
    [Authored] public string iconName = "";
    [Authored] public Vector3 position;

    protected override void Trigger(SceneObject actor)
    {
        if (type is ESubtitleType.TopLabel or ESubtitleType.RightLabel)
            s_PlaySubtitle?.Invoke(type, titleID, position);
        else
            s_PlaySubtitleIcon?.Invoke(type, iconName, position);
    }
}

/// <summary>Asks to hide the text or icon again.</summary>
public sealed class HideSubtitleEvent : ActorEvent
{
    public static Action? s_HideSubtitle;

    [Authored] public ESubtitleType type = ESubtitleType.TopLabel;

    protected override void Trigger(SceneObject actor) => s_HideSubtitle?.Invoke();
}
