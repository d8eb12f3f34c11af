namespace Engine.UI;

/// <summary>Lets an object stand outside its parent's layout.</summary>
public interface ILayoutIgnorer
{
    bool IgnoresLayout { get; }
}
