namespace Engine.Rendering;

/// <summary>Turns the light that a camera gathered into the finished picture.</summary>
internal static class PostProcessing
{
    private static Material? s_finish;

    /// <summary>Draws the finished picture into the current target.</summary>
    public static void Finish(RenderTexture light)
    {
        if (!s_finish.IsAlive())
            s_finish = new Material("Internal/Finish");
        Drawing.DrawCopy(light, s_finish);
    }
}
