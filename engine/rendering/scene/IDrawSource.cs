namespace Engine.Rendering;

/// <summary>
/// Something that adds its own draws in each frame, such as a canvas. It is called once for each camera. All transparent draws of a camera are sorted
/// together (see <see cref="DrawItem"/>), so a particle can lie between two layers of an interface. Register it with <see cref="Drawing.AddSource"/>.
/// </summary>
public interface IDrawSource
{
    void CollectDraws(Camera camera, DrawList list);

    /// <summary>Adds draws that lie in front of all cameras. Their places are pixels from the lower left corner of the screen.</summary>
    void CollectOverlay(DrawList list)
    {
    }
}
