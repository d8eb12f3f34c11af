/*
 * Registers the cases in which material values, keywords, the render queue and an object's scale
 * change while the scene runs. Build calls AddMaterialStates, which passes the ball's material on
 * to AddSceneryStates, and later AddScaledParticles. Each hands a switch and a check to Add, and
 * Play goes through them in the order of registration. The cases share materials, the sun and the
 * quality settings, so what one switch leaves behind is where the next case starts.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;
using Engine.Rendering;

namespace Watched;

// What the game writes into materials and scales while it runs.
public sealed partial class DrawingFeaturesScene
{
    private static float PersonChanged(Picture off, Picture on) => Changed(off, on, 560, 150, 160, 400);

    private static float BallChanged(Picture off, Picture on) => Changed(off, on, 800, 320, 130, 150);

    private void AddMaterialStates(MeshRenderer ball, SkinnedRenderer person)
    {
        var skin = person.Material!;
        List<int> channels = [1, 2, 3, 4];
        channels.ForEach(channel => skin.SetColor($"_DyeColor{channel}", new Color(0.1f, 0.9f, 0.1f)));
        Add("dye", on => channels.ForEach(channel => skin.SetFloat($"_DYE_GRAY_VLUE{channel}", on ? 1 : 0)),
            (_, on) => At(on, 640, 380) is var c && c.G > c.R + 0.15f && c.G > c.B + 0.15f, "the person is green");
        Add("grey at the lowest quality", on =>
        {
            (QualitySettings.Level, _camera.PostProcessing) = (on ? 0 : 2, !on);
            skin.SetFloat("_GrayFactor", on ? 1 : 0);
        }, (_, on) => At(on, 640, 380) is var c && MathF.Abs(c.R - c.B) < 0.06f, "the person is grey");

        var outline = new OutlineFeature();
        RendererData.All[0].Features.Add(outline);
        foreach (var (property, gone) in new[] { ("_Alpha", 0), ("_DissolveThreshold", 1) })
            Add($"gone by {property}", on =>
            {
                // Shadow and outline are on in both pictures, since otherwise there would be
                // nothing that could be left over.
                _sun.CastsShadows = outline.IsActive = person.Enabled = true;
                skin.SetFloat(property, gone);
                // The off picture hides the person, the on picture shows it enabled but faded
                // away, so equal pictures mean that no trace remains. Of 260 × 400 pixels fewer
                // than 104 may differ.
                person.Enabled = on;
            }, (off, on) => Changed(off, on, 520, 150, 260, 400) < 0.001f, "neither outline nor shadow is left of the person");
        Add("half faded", on =>
        {
            (_sun.CastsShadows, outline.IsActive, person.Enabled) = (false, false, true);
            // Undoes the end values the two cases above write. Add also runs this switch once in
            // Build, so the first cases in Play start with a visible person.
            skin.SetFloat("_DissolveThreshold", 0);
            skin.SetFloat("_Alpha", on ? 0.5f : 1);
        }, (off, on) => PersonChanged(off, on) > 0.02f, "half of the person shows");

        AddSceneryStates(ball.SharedMaterial!);
    }

    private void AddSceneryStates(Material stone)
    {
        stone.SetFloat("_Alpha", 0.5f);
        Add("thinned", on => stone.SetKeyword("ZK_ALPHA_ON", on), (off, on) => BallChanged(off, on) is > 0.2f and < 0.85f, "half of the ball's pixels show");
        Add("blended by factors", on =>
        {
            // An alpha of 0 makes OneMinusSourceAlpha a factor of 1, which keeps the floor behind
            // the ball in full.
            stone.SetFloat("_DstBlend", (int)(on ? BlendFactor.OneMinusSourceAlpha : BlendFactor.Zero));
            stone.SetKeyword("_ALPHAPREMULTIPLY_ON", on);
            stone.RenderQueue = on ? Shader.TransparentQueue : -1;
            stone.Color = stone.Color.WithAlpha(on ? 0 : 1);
        }, (_, on) => MathF.Abs(Light(on, 860, 420) - Light(on, 1000, 420)) < 0.05f, "the floor shows through the ball");

        stone.SetFloat("_IsRoomPart", 1);
        // The 2.3 is the x of the ball's centre, so the edge runs through its middle. The floor
        // has a material of its own without _IsRoomPart and must not change by one counted pixel.
        Shader.Globals.SetVector("_RoomClipRect", new Vector4(-9, -9, 2.3f, 9));
        Add("room clip", on => Shader.Globals.SetKeyword("_ROOMCLIP", on),
            (off, on) => Changed(off, on, 940, 370, 50, 70) > 0.5f && Changed(off, on, 100, 550, 1100, 150) == 0, "the ball's right half is cut off, the floor is whole");
    }

    private void AddScaledParticles()
    {
        var mark = new SceneObject("Mark").AddComponent<ParticleSystem>();
        mark.SharedMaterial = new Material("Effects/Particle") { MainTexture = Texture2D.White };
        var red = new Color(1, 0, 0);
        mark.Settings = new ParticleSettings
        {
            Rate = 0, Burst = 1, Loops = false, Lifetime = 1000, Speed = 0, Size = 0.4f, ShapeSize = Vector3.Zero,
            Facing = ParticleFacing.Ground, ColorA = red, ColorB = red
        };
        // The quarter turn lays the object's z axis along the world's x axis, so the scale of 12
        // on z stretches the mark sideways in the picture.
        mark.Transform.SetWorldPlace(new Vector3(0, 0.02f, -1.5f), Rotations.FromEuler(0, 90, 0));
        mark.Owner.SetActive(false);
        Add("scaled particles", on =>
        {
            mark.Owner.SetActive(on);
            mark.Transform.LocalScale = new Vector3(1, 1, 12);
        }, (off, on) => Changed(off, on, 330, 524, 100, 12) > 0.3f, "the mark is drawn out along its object, across the picture");
    }
}
