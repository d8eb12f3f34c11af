namespace Engine;

// Switching objects on and off, with everything below them.
public sealed partial class SceneObject
{
    private bool _activeSelf = true;
    private static readonly Stack<List<Component>> s_spareLists = new();

    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf => _activeSelf;

    /// <summary>Active itself and below active parents only.</summary>
    public bool IsActive { get; private set; }

    public void SetActive(bool active)
    {
        if (IsDestroyed || _activeSelf == active)
            return;
        _activeSelf = active;
        RefreshActive();
    }

    /// <summary>
    /// Works out anew whether this tree is active. The whole tree has its new state before the first callback runs,
    /// and each callback is called only if the state still holds when its turn comes.
    /// </summary>
    internal void RefreshActive()
    {
        // What is being built or about to go never wakes; what is about to go can still be switched off.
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
    /// Wakes everything on and below this object at once. For an enabled callback that works with what stands below it, which otherwise wakes
    /// only after that callback.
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
