using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.World;

// The part for light and weather.
public sealed partial class Valley
{
    private void MakeWeather()
    {
        var spot = Textures.Spot();
        _rain = new SceneObject("Rain", _root).AddComponent<ParticleSystem>();
        _rain.SharedMaterial = new Material("Effects/Particle") { MainTexture = spot };
        _rain.Settings = new ParticleSettings
        {
            Rate = 1500,
            Limit = 2500,
            Lifetime = new(0.7f, 1),
            Speed = 0,
            Size = new(0.012f, 0.02f),
            Wind = new Vector3(1.5f, -17, 0.5f),
            ColorA = new Color(0.8f, 0.86f, 0.95f, 0.4f),
            ColorB = new Color(0.7f, 0.78f, 0.9f, 0.25f),
            Shape = ParticleShape.Box,
            ShapeSize = new Vector3(34, 3, 34),
            Facing = ParticleFacing.Stretched,
            Stretch = 0.05f,
            StartsFull = true,
            Duration = 1
        };

        _fireflies = new SceneObject("Fireflies", _root).AddComponent<ParticleSystem>();
        _fireflies.SharedMaterial = new Material("Effects/Particle") { MainTexture = spot };
        _fireflies.SharedMaterial.SetFloat("_Blend", (float)BlendMode.Add);
        _fireflies.SharedMaterial.SetFloat("_Brightness", 6);
        _fireflies.Settings = new ParticleSettings
        {
            Rate = 22,
            Limit = 200,
            Lifetime = new(3, 6),
            Speed = 0.1f,
            Size = new(0.05f, 0.1f),
            ColorA = new Color(1, 0.85f, 0.4f),
            ColorB = new Color(0.8f, 1, 0.45f),
            ColorsOverLife = [Color.White.WithAlpha(0), Color.White, Color.White.WithAlpha(0.2f), Color.White, Color.White.WithAlpha(0)],
            Shape = ParticleShape.Box,
            ShapeSize = new Vector3(50, 3, 50),
            Turbulence = 0.5f,
            Drag = 0.6f,
            StartsFull = true,
            Duration = 6
        };
        _fireflies.Transform.Position = Ground.PlaceAt(0, 0) + new Vector3(0, 1.6f, 0);
    }

    /// <summary>Changes the light, the sky, the fog and the rain.</summary>
    public void Set(Weather weather)
    {
        var settings = RenderSettings.Current;
        settings.FogStart = 25;
        settings.FogHeightRange = weather == Weather.Rain ? 260 : 70;
        switch (weather)
        {
            case Weather.Dusk:
                Shine(new Vector3(9, -62, 0), new Color(1, 0.56f, 0.3f), 2.5f);
                SetAmbient(settings, new Color(0.42f, 0.42f, 0.62f), new Color(0.5f, 0.4f, 0.46f), new Color(0.24f, 0.2f, 0.22f));
                SetFog(settings, new Color(0.72f, 0.5f, 0.5f), 620, 14);
                SetSky(new Color(0.2f, 0.26f, 0.5f), new Color(0.96f, 0.62f, 0.42f), new Color(1, 0.62f, 0.45f), new Color(0.42f, 0.34f, 0.5f), 0.5f);
                break;
            case Weather.Rain:
                Shine(new Vector3(55, -40, 0), new Color(0.78f, 0.84f, 0.92f), 0.5f);
                SetAmbient(settings, new Color(0.56f, 0.61f, 0.67f), new Color(0.5f, 0.54f, 0.58f), new Color(0.27f, 0.28f, 0.27f));
                SetFog(settings, new Color(0.58f, 0.64f, 0.69f), 260, 40);
                SetSky(new Color(0.4f, 0.46f, 0.53f), new Color(0.62f, 0.67f, 0.71f), new Color(0.66f, 0.7f, 0.74f), new Color(0.36f, 0.41f, 0.47f), 0.95f);
                break;
            default:
                Shine(new Vector3(36, -64, 0), new Color(1, 0.94f, 0.84f), 2.5f);
                SetAmbient(settings, new Color(0.5f, 0.62f, 0.8f), new Color(0.46f, 0.52f, 0.58f), new Color(0.28f, 0.27f, 0.22f));
                SetFog(settings, new Color(0.66f, 0.79f, 0.91f), 560, 22);
                SetSky(new Color(0.2f, 0.43f, 0.76f), new Color(0.74f, 0.86f, 0.95f), new Color(1, 0.99f, 0.97f), new Color(0.64f, 0.72f, 0.84f), 0.56f);
                break;
        }

        bool dusk = weather == Weather.Dusk, rain = weather == Weather.Rain;
        _rain.Owner.SetActive(rain);
        _fireflies.Owner.SetActive(dusk);
        Shader.Globals.SetFloat("_Wetness", rain ? 0.8f : 0);
        _water.SetFloat("_Rain", rain ? 1 : 0);
        _lamp.SetColor("_GlowColor", new Color(1, 0.7f, 0.4f, dusk ? 2.6f : rain ? 0.9f : 0.12f));
        foreach (var light in _lampLights)
            light.Intensity = dusk ? 2.6f : rain ? 0.8f : 0;
    }

    /// <summary>Moves the rain to where the camera is.</summary>
    public void Follow(Camera camera) => _rain.Transform.Position = camera.Transform.Position + camera.Transform.Forward * 12 + new Vector3(0, 9, 0);

    private void Shine(Vector3 angles, Color color, float intensity)
    {
        _sun.Transform.EulerAngles = angles;
        _sun.Color = color;
        _sun.Intensity = intensity;
    }

    private static void SetAmbient(RenderSettings settings, Color sky, Color equator, Color ground) =>
        (settings.AmbientSky, settings.AmbientEquator, settings.AmbientGround) = (sky, equator, ground);

    private static void SetFog(RenderSettings settings, Color color, float end, float height) =>
        (settings.FogColor, settings.FogEnd, settings.FogHeight) = (color, end, height);

    private void SetSky(Color zenith, Color horizon, Color cloud, Color cloudShade, float cover)
    {
        _sky.SetColor("_ZenithColor", zenith);
        _sky.SetColor("_HorizonColor", horizon);
        _sky.SetColor("_CloudColor", cloud);
        _sky.SetColor("_CloudShade", cloudShade);
        _sky.SetFloat("_Cover", cover);
    }
}
