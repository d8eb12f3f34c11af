namespace Engine.Rendering;

/// <summary>
/// Something that hands in draws of its own in each frame: canvases, particles, lines. Sources are asked once for each camera.
/// All transparent draws of a camera go into one order (see <see cref="DrawItem"/>), so a particle can lie between two layers of an interface.
/// Register with <see cref="Drawing.AddSource"/>.
/// </summary>
public interface IDrawSource
{
    void CollectDraws(Camera camera, DrawList list);

    /// <summary>What lies in front of all cameras. Places are pixels from the lower left corner of the screen.</summary>
    void CollectOverlay(DrawList list)
    {
    }
}
