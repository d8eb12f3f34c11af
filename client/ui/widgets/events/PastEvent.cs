using Engine.UI;

namespace Client.UI;

/// <summary>Takes a click and then passes it on to the interface object underneath.</summary>
public sealed class PastEvent : EventTrigger
{
    private static readonly List<RayHit> s_Hits = [];

    public Signal onClick = new();

    /// <summary>The object's component, added when there is none.</summary>
    public static PastEvent Get(SceneObject go) => go.GetComponent<PastEvent>() ?? go.AddComponent<PastEvent>();

    public override void OnPointerClick(PointerEvent? e)
    {
        onClick.Send();
        if (e != null)
            PassEvent(e);
    }

    public void PassEvent(PointerEvent data)
    {
        EventSystem.RaycastAll(data.Position, s_Hits);
        var below = s_Hits.Find(hit => hit.Object != data.CurrentHit.Object).Object;
        s_Hits.Clear();
        if (!below.IsAlive() || below.Layer != LayerUtils.UILayer || EventSystem.FindHandler<IPointerClickHandler>(below) is not { } handler)
            return;

        // No submit event as well, because a button would take it for a second click.
        EventSystem.Execute<IPointerClickHandler>(handler, data, (target, e) => target.OnPointerClick(e));
        EventSystem.Execute<IPointerUpHandler>(handler, data, (target, e) => target.OnPointerUp(e));
    }
}
