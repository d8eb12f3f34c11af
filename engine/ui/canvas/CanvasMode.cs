namespace Engine.UI;

public enum CanvasMode
{
    /// <summary>In front of everything. One unit is one pixel, unless the canvas is scaled.</summary>
    Overlay,

    /// <summary>Fills the view of a camera, at a distance from it.</summary>
    Camera,

    /// <summary>An object in the world, at any place.</summary>
    World,
}
