/*
 * Renders the scene a second time, mirrored at the height of the water, and hands the picture to
 * the water material. While the component is enabled, Draw runs on each Drawing.BeforeCamera
 * event, so Water must be set by then. The second camera and its texture are made when first
 * needed and then reused.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.World;

/// <summary>Draws the world upside down into a texture for the lake to show.</summary>
public sealed class LakeMirror : Component
{
    private Camera? _mirror;
    private RenderTexture? _picture;

    public Material Water { get; set; } = null!;

    protected override void OnEnabled() => Drawing.BeforeCamera += Draw;

    protected override void OnDisabled()
    {
        Drawing.BeforeCamera -= Draw;
        _picture?.Destroy();
    }

    private void Draw(Camera camera)
    {
        bool wanted = camera == Camera.Main && !QualitySettings.Current.Lean;
        Water.SetKeyword("REFLECTION", wanted);
        if (!wanted)
            return;

        if (!_mirror.IsAlive())
        {
            _mirror = new SceneObject("Lake mirror", Transform).AddComponent<Camera>();
            _mirror.Enabled = false;
        }

        // Half the width and height means a quarter of the pixels: 1920 x 1080 becomes 960 x 540.
        int width = camera.PixelWidth / 2, height = camera.PixelHeight / 2;
        if (!_picture.IsAlive() || _picture.Width != width || _picture.Height != height)
        {
            _picture?.Destroy();
            _picture = new RenderTexture(width, height, 24, RenderFormat.Hdr, name: "Lake mirror");
        }

        _mirror.CopyFrom(camera);
        var place = camera.Transform.Position;
        _mirror.Transform.Position = place with { Y = 2 * Ground.WaterHeight - place.Y };
        // The scale comes first, so a height y becomes 2 * WaterHeight - y, and points on the
        // water stay in place.
        var turned = Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateTranslation(0, 2 * Ground.WaterHeight, 0);
        _mirror.SetView(turned * camera.View);

        // What lies under the water must not show: the near plane is laid onto its surface.
        var normal = Vector3.TransformNormal(Vector3.UnitY, _mirror.View);
        var surface = Vector3.Transform(new Vector3(0, Ground.WaterHeight - 0.05f, 0), _mirror.View);
        _mirror.SetProjection(Projections.WithNearPlane(camera.Projection, new Vector4(normal, -Vector3.Dot(normal, surface))));
        _mirror.Target = _picture;
        _mirror.PostProcessing = false;
        _mirror.RendersShadows = false;
        // Mirroring reverses the winding of the triangles, so front and back faces must be
        // swapped.
        _mirror.InvertsFaces = true;
        // Leaves out layer 4.
        _mirror.CullingMask = camera.CullingMask & ~(1 << 4);
        _mirror.Render();
        Water.SetTexture("_ReflectionTex", _picture);
    }
}
