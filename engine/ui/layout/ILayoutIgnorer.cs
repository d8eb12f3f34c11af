namespace Engine.UI;

/// <summary>A component that can exclude its object from the parent's layout.</summary>
public interface ILayoutIgnorer
{
    bool IgnoresLayout { get; }
}
