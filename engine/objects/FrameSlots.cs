namespace Engine;

/// <summary>
/// The index of a component in each of the three update lists, so that it can be removed without a search. -1 means that it isn't in the list.
/// </summary>
internal struct FrameSlots
{
    private int _fixed, _update, _late;

    public int this[int list]
    {
        readonly get => (list switch { 0 => _fixed, 1 => _update, _ => _late }) - 1;
        set
        {
            switch (list)
            {
                case 0: _fixed = value + 1; break;
                case 1: _update = value + 1; break;
                default: _late = value + 1; break;
            }
        }
    }
}
