using System.Numerics;

namespace Engine.Navigation;

/// <summary>
/// Tells the builder of the navigation mesh what kind of ground something is. On an object with a collider it speaks for
/// that collider, unless it has a size: then it speaks for all ground inside its box.
/// </summary>
public sealed class NavigationMark : Component
{
    [Authored] private string _area = "Walkable";
    [Authored] private Vector3 _size;

    /// <summary>A name of <see cref="NavAreas"/>; any other takes the ground from the mesh.</summary>
    public string Area
    {
        get => _area;
        set => _area = value;
    }

    public Vector3 Size
    {
        get => _size;
        set => _size = value;
    }

    internal int AreaIndex => NavAreas.IndexOf(_area);
}
