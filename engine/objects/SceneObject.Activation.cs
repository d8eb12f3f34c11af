namespace Engine;

// Activates and deactivates objects together with everything below them.
public sealed partial class SceneObject
{
    private bool _activeSelf = true;
    private static readonly Stack<List<Component>> s_spareLists = new();

    /// <summary>Whether the object itself is switched on. It is only active when all its parents are too.</summary>
    public bool ActiveSelf => _activeSelf;

    /// <summary>True when this object and all its parents are switched on.</summary>
    public bool IsActive { get; private set; }

    public void SetActive(bool active)
    {
        if (IsDestroyed || _activeSelf == active)
            return;
        _activeSelf = active;
        RefreshActive();
    }

    /// <summary>
    /// Updates the active state of this object and everything below it. All states are changed before the first callback is called. A callback is
    /// only called if the state hasn't changed again before its turn.
    /// </summary>
    internal void RefreshActive()
    {
        // Objects that are still being built, or are about to be destroyed, must not be activated. They can still be deactivated.
        if (_heldBack && !IsActive)
            return;
        bool parentActive = Transform.Parent?.Owner.IsActive ?? true;
        if (IsActive == (parentActive && _activeSelf))
            return;

        SetActiveOfTree(parentActive);
        if (!IsTemplate)
            SyncTree();
    }

    /// <summary>
    /// Enables all components on and below this object immediately. Call this in an OnEnabled callback that uses child objects, because they would
    /// only be enabled after the callback.
    /// </summary>
    public void WakeTree()
    {
        if (IsActive && !IsTemplate)
            SyncTree();
    }

    private void SetActiveOfTree(bool parentActive)
    {
        bool active = parentActive && _activeSelf;
        if (IsActive == active)
            return;
        IsActive = active;
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).Owner.SetActiveOfTree(active);
    }

    private void SyncTree()
    {
        var components = RentList();
        components.AddRange(_components);
        foreach (var component in components)
        {
            component.Sync();
            if (!IsActive)
                component.StopAllRoutines();
        }

        components.Clear();
        for (int i = 0; i < Transform.ChildCount; i++)
            components.Add(Transform.GetChild(i));
        foreach (var child in components)
            if (child.IsAlive())
                child.Owner.SyncTree();
        ReturnList(components);
    }

    private static List<Component> RentList() => s_spareLists.TryPop(out var list) ? list : [];

    private static void ReturnList(List<Component> list)
    {
        list.Clear();
        s_spareLists.Push(list);
    }
}
