namespace Engine.UI;

/// <summary>A component that knows how large its rectangle would like to be. Axis 0 is across, 1 up.</summary>
public interface ILayoutElement
{
    /// <summary>Called for children first; the sizes along the other axis may be settled by then.</summary>
    void CalculateInput(int axis);

    /// <summary>Below 0 when the component has no say, as in the two below.</summary>
    float MinSize(int axis);

    float PreferredSize(int axis);

    /// <summary>Share of the room that is left over.</summary>
    float FlexibleSize(int axis);

    /// <summary>The highest priority with a say decides; among equals the largest size.</summary>
    int LayoutPriority => 0;
}
