using Engine.Animation;

namespace Client.Presentation;

/// <summary>Brings reused art back to the state in which it was authored, so that it looks the same at every use.</summary>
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
