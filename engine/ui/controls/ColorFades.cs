namespace Engine.UI;

/// <summary>Changes the tint of renderers over a short time, also while the game stands still.</summary>
internal static class ColorFades
{
    private struct Fade
    {
        public CanvasRenderer Renderer;
        public Color From;
        public Color To;
        public float Seconds;
        public float Passed;
    }

    private static readonly List<Fade> s_fades = [];

    public static void Start(CanvasRenderer renderer, Color to, float seconds)
    {
        FrameLoop.Register(FramePhase.CanvasRebuild, -10, "colour fades", Run);
        s_fades.RemoveAll(f => f.Renderer == renderer);
        if (seconds <= 0 || renderer.Color == to)
            renderer.Color = to;
        else
            s_fades.Add(new Fade { Renderer = renderer, From = renderer.Color, To = to, Seconds = seconds });
    }

    private static void Run()
    {
        for (int i = s_fades.Count - 1; i >= 0; i--)
        {
            var fade = s_fades[i];
            fade.Passed += Time.UnscaledDelta;
            if (fade.Renderer.IsAlive())
                fade.Renderer.Color = Color.Lerp(fade.From, fade.To, fade.Passed / fade.Seconds);
            if (!fade.Renderer.IsAlive() || fade.Passed >= fade.Seconds)
                s_fades.RemoveAt(i);
            else
                s_fades[i] = fade;
        }
    }
}
