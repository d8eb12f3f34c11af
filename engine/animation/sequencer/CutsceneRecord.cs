namespace Engine.Animation;

/// <summary>How things stood before a cutscene, to be put back when it stops.</summary>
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

    /// <summary>Anything else. The action is left out when its owner is gone by then.</summary>
    public void Keep(EngineObject owner, Action undo) => _undo.Add(() =>
    {
        if (owner.IsAlive())
            undo();
    });

    /// <summary>The last change first.</summary>
    internal void Undo()
    {
        for (int i = _undo.Count - 1; i >= 0; i--)
            _undo[i]();
        _undo.Clear();
    }
}
