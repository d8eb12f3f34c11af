namespace Engine.UI;

/// <summary>A component that sets sizes or positions along an axis.</summary>
public interface ILayoutController
{
    void SetLayout(int axis);
}

/// <summary>Arranges the children of its object.</summary>
public interface ILayoutGroup : ILayoutController;

/// <summary>Sets the rectangle of its own object.</summary>
public interface ILayoutSelfController : ILayoutController;
