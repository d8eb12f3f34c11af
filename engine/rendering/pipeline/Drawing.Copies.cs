using System.Numerics;

namespace Engine.Rendering;

// The part that draws textures over whole targets.
public static partial class Drawing
{
    private static Material? s_copyMaterial;
    private static Material? s_defaultSky;
    private static DynamicMesh? s_fullScreen;

    internal static Material CopyMaterial => s_copyMaterial.IsAlive() ? s_copyMaterial : s_copyMaterial = new Material("Internal/Copy");

    internal static Material DefaultSky => s_defaultSky.IsAlive() ? s_defaultSky : s_defaultSky = new Material("Sky/Gradient");

    /// <summary>
    /// Draws a texture over a whole target, or over the screen when the target is null. The material reads the texture as "_MainTex"; without a
    /// material it is a plain copy. Where the material draws nothing, the target keeps its picture.
    /// </summary>
    public static void Copy(Texture source, RenderTexture? target, Material? material = null) => Copy(source, target, material, new Rect(0, 0, 1, 1));

    /// <summary>Does the same in a part of the target, given from 0 to 1. The rest of the target stays as it is.</summary>
    public static void Copy(Texture source, RenderTexture? target, Material? material, Rect part)
    {
        if (!GraphicsDevice.IsReady || !source.IsAlive())
            return;
        target ??= Screen;
        int x = (int)MathF.Round(part.X * target.Width), y = (int)MathF.Round(part.Y * target.Height);
        int width = (int)MathF.Round(part.Width * target.Width), height = (int)MathF.Round(part.Height * target.Height);
        if (width < 1 || height < 1)
            return;
        target.UseAsTarget(x, y, width, height);
        DrawCopy(source, material.IsAlive() ? material : CopyMaterial);
    }

    /// <summary>Draws a material over the whole current target.</summary>
    internal static void DrawCopy(Texture? source, Material material, ShaderUse use = ShaderUse.None, bool mayBeCovered = false)
    {
        var mesh = FullScreen;
        mesh.Prepare();
        var batch = new DrawBatch { Geometry = mesh, IndexCount = 3, Material = material, Texture = source, ClipRectangle = ShaderProgram.NoClip, InstanceCount = 1, Use = use };
        BatchDrawer.Draw([batch], "main", mayBeCovered);
    }

    // A single triangle that is larger than the picture. It is faster than two triangles that share an edge.
    internal static DynamicMesh FullScreen
    {
        get
        {
            if (s_fullScreen.IsAlive())
                return s_fullScreen;
            s_fullScreen = new DynamicMesh(4, "full screen");
            var vertices = s_fullScreen.AddVertices(3, out int first);
            vertices[0] = new DrawVertex(new Vector3(-1, -1, 0), Color32.White, Vector4.Zero, default);
            vertices[1] = new DrawVertex(new Vector3(-1, 3, 0), Color32.White, new Vector4(0, 2, 0, 0), default);
            vertices[2] = new DrawVertex(new Vector3(3, -1, 0), Color32.White, new Vector4(2, 0, 0, 0), default);
            var indices = s_fullScreen.AddIndices(3);
            (indices[0], indices[1], indices[2]) = (first, first + 1, first + 2);
            return s_fullScreen;
        }
    }
}
