namespace Engine;

/// <summary>
/// The components with one of the update callbacks, sorted by the order of their class and by age. Components can be added and removed at any time,
/// even while the list is running. Added ones are called from the next run on.
/// </summary>
internal sealed class UpdateList(int slot, string callback, Action<Component> call)
{
    private Component?[] _items = new Component?[256];
    private readonly List<Component> _joining = [];
    private int _count;
    private bool _hasHoles;

    public void Add(Component component)
    {
        component.Slots[slot] = int.MaxValue - 1;
        _joining.Add(component);
    }

    public void Remove(Component component)
    {
        int index = component.Slots[slot];
        component.Slots[slot] = -1;
        if (index < 0)
            return;
        if (index < _count && _items[index] == component)
        {
            _items[index] = null;
            _hasHoles = true;
        }
        else
        {
            _joining.Remove(component);
        }
    }

    public void Clear()
    {
        Array.Clear(_items);
        _joining.Clear();
        _count = 0;
        _hasHoles = false;
    }

    public void Run()
    {
        Settle();
        int i = 0;
        while (i < _count)
        {
            try
            {
                RunFrom(ref i);
            }
            catch (Exception exception)
            {
                if (_items[i] is { } failed)
                    failed.LogFailure(exception, callback);
                else
                    Log.Exception(exception, $"{callback} of a component that has just switched itself off");
                i++;
            }
        }
    }

    private void RunFrom(ref int i)
    {
        // For the most common list the method is called directly, because calling it through a delegate would take twice as long.
        if (slot == 1)
        {
            for (; i < _count; i++)
                _items[i]?.OnUpdate();
            return;
        }
        for (; i < _count; i++)
            if (_items[i] is { } component)
                call(component);
    }

    private void Settle()
    {
        if (_hasHoles)
            CloseHoles();
        if (_joining.Count > 0)
            TakeInJoiners();
    }

    private void CloseHoles()
    {
        int kept = 0;
        for (int i = 0; i < _count; i++)
            if (_items[i] is { } component)
                Place(component, kept++);
        Array.Clear(_items, kept, _count - kept);
        _count = kept;
        _hasHoles = false;
    }

    private void TakeInJoiners()
    {
        _joining.Sort(ComponentClass.CallOrder);
        int total = _count + _joining.Count;
        if (total > _items.Length)
            Array.Resize(ref _items, Math.Max(total, _items.Length * 2));

        // Merged from the end, so that no entry is overwritten before it has been moved.
        int old = _count - 1, joining = _joining.Count - 1;
        for (int to = total - 1; joining >= 0; to--)
        {
            if (old >= 0 && ComponentClass.CallOrder(_items[old]!, _joining[joining]) > 0)
                Place(_items[old--]!, to);
            else
                Place(_joining[joining--], to);
        }
        _count = total;
        _joining.Clear();
    }

    private void Place(Component component, int index)
    {
        _items[index] = component;
        component.Slots[slot] = index;
    }
}
