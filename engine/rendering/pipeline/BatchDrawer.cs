using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Draws batches with one pass of their materials' shaders.</summary>
internal static unsafe class BatchDrawer
{
    private const int TrianglesAtOnce = 20_000;

    private static Material? s_standIn;
    private static int s_waiting;

    private static Material StandIn => s_standIn.IsAlive() ? s_standIn : s_standIn = new Material("Internal/StandIn");

    /// <param name="mayBeCovered">True when the batches are drawn to the screen, where a cover may hide that some are left out for now.</param>
    public static void Draw(ReadOnlySpan<DrawBatch> batches, string pass, bool mayBeCovered)
    {
        foreach (ref readonly var batch in batches)
            if (mayBeCovered && ShaderWarmUp.IsBehindCover(batch))
                ShaderWarmUp.DrawBehindCover(batch, pass);
            else
                Draw(batch, pass);
    }

    /// <param name="replacement">A material to use instead of the batch's own.</param>
    public static void Draw(in DrawBatch batch, string passName, Material? replacement = null)
    {
        if (!batch.Geometry.IsAlive())
            return;
        var material = replacement ?? batch.Material;
        var shader = material.Shader.OrNull();
        if (shader == null)
        {
            if (passName == "main")
                DrawPass(batch, StandIn, StandIn.Shader!, StandIn.Shader!.FindPass(passName)!);
            return;
        }

        foreach (var pass in shader.Passes)
            if (pass.Name == passName)
                DrawPass(batch, material, shader, pass);
    }

    private static void DrawPass(in DrawBatch batch, Material material, Shader shader, ShaderPass pass)
    {
        var program = shader.Program(pass, material.KeywordMask(shader) | shader.SwitchedKeywords(material, batch.Properties, batch.Bounds),
            pass.Name == "main" ? batch.Use : batch.Use & (ShaderUse.Skinned | ShaderUse.Lean));
        if (program == null)
        {
            if (material != StandIn && pass.Name == "main")
                DrawPass(batch, StandIn, StandIn.Shader!, StandIn.Shader!.FindPass("main")!);
            return;
        }

        var state = Shader.StateOf(pass, material);
        if (batch.Stencil.IsOn)
            state.Stencil = batch.Stencil;
        GraphicsDevice.SetState(state);
        program.Use(material, batch.Properties, batch.Texture, batch.ClipRectangle);
        if (batch.Lightmap != null)
            batch.Lightmap.Use(ShaderProgram.LightmapUnit);

        batch.Geometry.Use();
        void* first = (void*)(batch.FirstIndex * batch.Geometry.IndexSize);
        if (GraphicsDevice.HasBaseInstance)
            GraphicsDevice.Gl.DrawElementsInstancedBaseInstance(PrimitiveType.Triangles, (uint)batch.IndexCount, batch.Geometry.IndexType, first,
                (uint)batch.InstanceCount, (uint)batch.FirstInstance);
        else
        {
            InstanceBuffer.Start(batch.FirstInstance);
            GraphicsDevice.Gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)batch.IndexCount, batch.Geometry.IndexType, first, (uint)batch.InstanceCount);
        }
        Drawing.Statistics.Count(batch);
        StartPixels(batch.IndexCount / 3 * batch.InstanceCount);
    }

    // A software renderer starts on the pixels only when it is told to. So it draws the pixels of the first objects while the vertices of later ones
    // are still being calculated.
    private static void StartPixels(int triangles)
    {
        s_waiting += triangles;
        if (!GraphicsDevice.IsSoftware || s_waiting < TrianglesAtOnce)
            return;
        s_waiting = 0;
        GraphicsDevice.Gl.Flush();
    }
}
