namespace Engine.Animation;

/// <summary>Stores the state of objects before a cutscene, to restore it when the cutscene stops.</summary>
public sealed class CutsceneRecord
{
    private readonly List<Action> _undo = [];

    public void KeepActive(SceneObject o)
    {
        bool active = o.ActiveSelf;
        Keep(o, () => o.SetActive(active));
    }

    public void KeepPlace(Transform transform)
    {
        var (place, rotation, scale) = (transform.AnchoredPlace, transform.LocalRotation, transform.LocalScale);
        Keep(transform, () => (transform.AnchoredPlace, transform.LocalRotation, transform.LocalScale) = (place, rotation, scale));
    }

    /// <summary>For everything else: the action restores the state. It is skipped if its owner has been destroyed.</summary>
    public void Keep(EngineObject owner, Action undo) => _undo.Add(() =>
    {
        if (owner.IsAlive())
            undo();
    });

    /// <summary>Restores the state, beginning with the last change.</summary>
    internal void Undo()
    {
        for (int i = _undo.Count - 1; i >= 0; i--)
            _undo[i]();
        _undo.Clear();
    }
}
