using Engine.Animation;

namespace Client.Presentation;

/// <summary>Resets the art of an effect before it is used again, so that it always looks the same.</summary>
internal static class FxReuse
{
    private static readonly List<IFxReusable> s_Found = [];

    public static void StartOver(SceneObject art)
    {
        art.GetComponentsInChildren(s_Found, includeInactive: true);
        foreach (var part in s_Found)
            part.Reset();
        s_Found.Clear();
        Replay.FromStart(art);
    }
}
