namespace Engine.UI;

public enum CanvasMode
{
    /// <summary>In front of everything, one unit a pixel.</summary>
    Overlay,

    /// <summary>Filling the view of a camera, at a distance from it.</summary>
    Camera,

    /// <summary>Anywhere in the world.</summary>
    World,
}
