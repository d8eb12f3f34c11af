using Engine.UI;

namespace Client.UI;

/// <summary>Reports a click and then passes it on to the interface object underneath.</summary>
public sealed class PastEvent : EventTrigger
{
    private static readonly List<RayHit> s_Hits = [];

    /// <summary>
    /// The components that have already passed on the current click. When several lie on top of each other, the click must not return to one of them.
    /// </summary>
    private static readonly List<PastEvent> s_Passing = [];

    public Signal onClick = new();

    /// <summary>Returns the object's component, and adds one when it has none.</summary>
    public static PastEvent Get(SceneObject go) => go.GetComponent<PastEvent>() ?? go.AddComponent<PastEvent>();

    public override void OnPointerClick(PointerEvent? e)
    {
        // The tutorial may have put a copy over this object that forwards its clicks to the original, so the click can come back.
        if (s_Passing.Contains(this))
            return;
        onClick.Send();
        if (e != null)
            PassEvent(e);
    }

    public void PassEvent(PointerEvent data)
    {
        s_Passing.Add(this);
        try
        {
            if (HandlerBelow(data) is not { } handler)
                return;

            // No submit event is sent, because a button would take it for a second click.
            EventSystem.Execute<IPointerClickHandler>(handler, data, (target, e) => target.OnPointerClick(e));
            EventSystem.Execute<IPointerUpHandler>(handler, data, (target, e) => target.OnPointerUp(e));
        }
        finally
        {
            s_Passing.Remove(this);
        }
    }

    private static SceneObject? HandlerBelow(PointerEvent data)
    {
        EventSystem.RaycastAll(data.Position, s_Hits);
        var below = s_Hits.Find(hit => hit.Object != data.CurrentHit.Object && !HasPassed(hit.Object)).Object;
        s_Hits.Clear();
        return below.IsAlive() && below.Layer == LayerUtils.UILayer ? EventSystem.FindHandler<IPointerClickHandler>(below) : null;
    }

    private static bool HasPassed(SceneObject? hit) =>
        hit != null && s_Passing.Exists(passed => passed.IsAlive() && hit.Transform.IsBelow(passed.Transform));
}
