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

/// <summary>A component that sets sizes or places along an axis.</summary>
public interface ILayoutController
{
    void SetLayout(int axis);
}

/// <summary>Arranges the children of its object.</summary>
public interface ILayoutGroup : ILayoutController;

/// <summary>Sets the rectangle of its own object.</summary>
public interface ILayoutSelfController : ILayoutController;

/// <summary>Lets an object stand outside its parent's layout.</summary>
public interface ILayoutIgnorer
{
    bool IgnoresLayout { get; }
}
