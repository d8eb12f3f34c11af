using System.Numerics;

namespace Engine.Navigation;

/// <summary>
/// Sets the area of ground for the navigation mesh: that of the collider on the same object or, with a size, all ground inside that box.
/// </summary>
public sealed class NavigationMark : Component
{
    [Authored] private string _area = "Walkable";
    [Authored] private Vector3 _size;

    /// <summary>A name from <see cref="NavAreas"/>. With any other name, the ground is removed from the mesh.</summary>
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
