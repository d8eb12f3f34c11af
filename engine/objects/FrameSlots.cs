namespace Engine;

/// <summary>Where a component stands in the three update lists, so that it leaves them without a search. −1 is "not in the list".</summary>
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
