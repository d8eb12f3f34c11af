/*
 * Defines three particle effects and the two textures they use. Add turns settings and a picture
 * into a template with its own material and stores both in a bundle per effect. The textures go
 * into a common bundle instead, because the fireflies and the fountain use the same spark.
 */
using Engine;
using Engine.Pictures;
using Engine.Rendering;
using Tools.Builder;
using Sample.Theme;

namespace Sample.Content.Things;

/// <summary>Creates small effects in the air for scenes. They share a bundle of textures.</summary>
public sealed class EffectsMaker : IContentMaker
{
    private const int PictureSize = 64;

    public void Make(PackageDraft package)
    {
        var pictures = package.Bundle("prefab/fx/common/pictures.bundle");
        var spark = ThemeScenery.Spark();
        spark.Name = "spark";
        var petal = Petal();
        pictures.Add(spark);
        pictures.Add(petal);

        // Rate times lifetime gives the number in the air: about 9 * 5 = 45 petals. Keep this
        // product in mind when changing either value.
        Add(package, "petals", petal, BlendMode.Alpha, new ParticleSettings
        {
            Rate = 9,
            Lifetime = 5,
            Speed = 0.3f,
            Size = new(0.16f, 0.3f),
            Spin = new(-120, 120),
            Rotation = new(0, 360),
            Gravity = 0.03f,
            Drag = 0.4f,
            Turbulence = 0.9f,
            Shape = ParticleShape.Box,
            ShapeSize = new(4, 0.5f, 4),
            StartsFull = true,
            ColorA = new Color(1, 0.8f, 0.84f),
            ColorB = Color.White,
        });
        // The colours over life go from clear to white and back to clear, so fireflies fade in and
        // out instead of popping up. About 6 * 4 = 24 are alive at once.
        Add(package, "fireflies", spark, BlendMode.Add, new ParticleSettings
        {
            Rate = 6,
            Lifetime = 4,
            Speed = 0.2f,
            Size = new(0.12f, 0.3f),
            Turbulence = 1.2f,
            Shape = ParticleShape.Box,
            ShapeSize = new(3, 1.5f, 3),
            ColorA = new Color(1, 0.9f, 0.4f),
            ColorB = new Color(0.6f, 1, 0.5f),
            ColorsOverLife = [Color.White.WithAlpha(0), Color.White, Color.White.WithAlpha(0)],
            StartsFull = true,
        });
        // Drops start at full strength and fade out. With 60 a second for 1.5 seconds, about 90
        // are alive, the most of the three effects.
        Add(package, "fountain", spark, BlendMode.Add, new ParticleSettings
        {
            Rate = 60,
            Lifetime = 1.5f,
            Speed = new(4, 6),
            Size = 0.16f,
            Gravity = 0.8f,
            Angle = 12,
            ColorA = new Color(0.5f, 0.85f, 1),
            ColorB = new Color(0.8f, 0.95f, 1),
            ColorsOverLife = [Color.White, Color.White.WithAlpha(0)],
        });
    }

    private static void Add(PackageDraft package, string name, Texture2D picture, BlendMode blend, ParticleSettings settings)
    {
        var bundle = package.Bundle($"prefab/fx/{name}.bundle");
        var template = SceneObject.NewTemplate(name);
        var material = new Material("Effects/Particle") { Name = name, MainTexture = picture };
        // The blend mode reaches the shader as a number, so the value of the enum must match what
        // the shader expects.
        material.SetFloat("_Blend", (float)blend);
        var particles = template.AddComponent<ParticleSystem>();
        particles.SharedMaterial = material;
        particles.Settings = settings;
        bundle.Add(template);
        bundle.Add(material);
    }

    private static Texture2D Petal()
    {
        using var painter = new Painter(PictureSize, PictureSize);
        // The outline is symmetrical about x = 32: the control points 4 and 60, 12 and 52, and the
        // tips 27 and 37 mirror each other. The dip to (32, 12) between the tips makes the notch
        // of the petal. Move points in pairs to keep the shape even.
        var shape = new Shape().MoveTo(32, 60).CurveTo(4, 44, 12, 10, 27, 5).LineTo(32, 12).LineTo(37, 5).CurveTo(52, 10, 60, 44, 32, 60).Close();
        painter.Draw(shape, Brush.Vertical(4, 60, new Color(1, 0.93f, 0.94f), new Color(0.98f, 0.7f, 0.76f), new Color(0.9f, 0.42f, 0.54f)));
        var texture = ThemeScenery.ToTexture(painter.ToPicture());
        texture.Name = "petal";
        return texture;
    }
}
