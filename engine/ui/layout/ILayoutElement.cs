namespace Engine.UI;

/// <summary>A component that tells the layout how large its rectangle should be. Axis 0 is horizontal, 1 vertical.</summary>
public interface ILayoutElement
{
    /// <summary>Called before the sizes are read, for children first. When it is called for axis 1, the widths are already final.</summary>
    void CalculateInput(int axis);

    /// <summary>A negative size means that the component doesn't decide. The same is true for the two methods below.</summary>
    float MinSize(int axis);

    float PreferredSize(int axis);

    /// <summary>The element's share of the remaining space.</summary>
    float FlexibleSize(int axis);

    /// <summary>The component with the highest priority that returns a size decides. With equal priorities the largest size counts.</summary>
    int LayoutPriority => 0;
}
