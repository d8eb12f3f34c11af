using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>A hidden camera with a texture. It draws what another camera sees in a plane mirror.</summary>
internal sealed class ReflectionCamera(string name)
{
    public static readonly PropertyId TextureId = "_ReflectionTex";

    private Camera? m_Camera;
    private RenderTexture? m_Texture;

    public RenderTexture? texture => m_Texture.OrNull();

    /// <summary>Gives the camera the view of another one, reflected at a plane. The caller can change other settings before the camera draws.</summary>
    /// <param name="clip">Nothing behind this plane is drawn.</param>
    public Camera Aim(Camera viewer, Plane mirror, Plane clip, int width, int height)
    {
        var camera = m_Camera = m_Camera.OrNull() ?? MakeCamera();
        var reflection = Matrix4x4.CreateReflection(mirror);
        camera.CopyFrom(viewer);
        camera.Transform.SetWorldPlace(Vector3.Transform(viewer.Transform.Position, reflection), viewer.Transform.Rotation);
        camera.SetView(reflection * viewer.View);
        var seenClip = Plane.Transform(clip, camera.View);
        camera.SetProjection(Projections.WithNearPlane(viewer.Projection, new Vector4(seenClip.Normal, seenClip.D)));
        camera.Target = TextureOfSize(Math.Max(width, 1), Math.Max(height, 1));
        camera.Viewport = new Rect(0, 0, 1, 1);
        (camera.InvertsFaces, camera.PostProcessing, camera.RendersShadows) = (true, false, false);
        return camera;
    }

    /// <summary>Returns a plane through a point, moved along its normal by an offset.</summary>
    public static Plane PlaneAt(Vector3 point, Vector3 normal, float offset) => new(normal, -Vector3.Dot(normal, point) - offset);

    public void Release()
    {
        m_Camera.OrNull()?.Owner.Destroy();
        m_Texture.OrNull()?.Destroy();
        (m_Camera, m_Texture) = (null, null);
    }

    private Camera MakeCamera()
    {
        var camera = new SceneObject(name).AddComponent<Camera>();
        camera.Enabled = false;
        return camera;
    }

    private RenderTexture TextureOfSize(int width, int height)
    {
        if (m_Texture.IsAlive() && m_Texture.Width == width && m_Texture.Height == height)
            return m_Texture;
        m_Texture.OrNull()?.Destroy();
        return m_Texture = new RenderTexture(width, height, 16, RenderFormat.Hdr, name: name) { Wrap = TextureWrap.Clamp };
    }
}
