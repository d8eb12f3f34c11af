/*
 * Each fade starts from the renderer's current colour and replaces the one before it.
 */
namespace Engine.UI;

/// <summary>Fades renderers to another colour, even while the game time stands still.</summary>
internal static class ColorFades
{
    public static void Start(CanvasRenderer renderer, Color to, float seconds)
    {
        // Also needed before the early return, or an older fade could overwrite the colour set
        // there.
        Tweens.KillAll(renderer);
        if (seconds <= 0 || renderer.Color == to)
        {
            renderer.Color = to;
            return;
        }
        Tweens.Colour(renderer.Color, to, seconds, color => Tint(renderer, color)).Ease(Ease.Linear).Unscaled().For(renderer);
    }

    private static void Tint(CanvasRenderer renderer, Color color)
    {
        if (renderer.IsAlive())
            renderer.Color = color;
    }
}
