/*
 * Switches features of the outdoor scene off and on and counts the pixels that change, then checks
 * that lighting and weather follow the scene and the clock. Compare does the counting while time
 * is held, and Stand puts the player and the camera where the feature can be seen. Steps raises
 * the graphics level before the shadow, mirror and image effects and lowers it for the town.
 * Compare leaves a feature switched on, so whatever would spoil later pictures is switched off or
 * removed by its caller.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Entity;
using Client.Presentation;
using Client.Scene;
using Engine;
using Engine.Rendering;

namespace Watched;

/// <summary>The meadow: grass, a flight through each lighting, mist and rain, and at the best level the mirror of the pond and the player's shadow.</summary>
public sealed class WeatherScene : ClientScene
{
    private const int Town = 1001;
    private const int Field = 1002;

    /// <summary>The flight towards the pond goes on by one leg in each lighting.</summary>
    private static readonly Vector3 FlightStart = new(70, 17, 18), FlightLeg = new(6, 0, 3);

    public override double FrameTime => 1 / 30.0;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Field);
        ShareClock();
        Watch.Check(ShadowDraw.instance!.shadows.Length == 0, "the player has a shadow of its own and none of the blobs");
        yield return Stand(new Vector3(88, 0, 34), yaw: 60);
        yield return Compare("grass", on => TerrainGrass.EnableGrass = on);
        // Bent grass changes far less of the picture than the other features, so 300 pixels are
        // enough here instead of 1500.
        yield return Compare("bending", EntityManager.GetInstance().ChangeAllInteractionPosState, leastPixels: 300);
        yield return ShowLightings();

        SolenAdapterSetting.SetGraphicLevel((int)EDeviceLevel.Gao);

        // Without the sun's own shadows, which the sample lets the player cast as well.
        foreach (var part in User.trans!.Owner.GetComponentsInChildren<Renderer>())
            part.Shadows = ShadowCasting.Off;
        yield return Compare("own-shadow", VarpZkUserShadow.Open);

        SceneObject clouds = AddClouds();
        yield return Stand(new Vector3(112, 0, 25), yaw: -15);
        yield return Compare("mirror", on => WaterReflection.s_enable = on);
        yield return Compare("clouds", clouds.SetActive);
        yield return Compare("rush", Rush);
        // The comparison ends with the blur on, and it would smear the pictures that follow.
        Rush(on: false);
        yield return ShowImageEffects();

        // The lightings shown earlier ended with day. Rain has to be falling now, so that the move
        // to the town can show whether it stops.
        GameSceneManager.GetInstance().ChangeSceneLight("rain");
        yield return Watch.Require(() => Shader.Globals.HasKeyword("_ENABLE_RAIN"), "it should rain again");
        // The flash is caught by polling the global brightness, and the picture is taken as soon
        // as it exceeds 1.
        yield return Watch.Require(() => Shader.Globals.GetFloat("_GlobalAlbedo") > 1, "lightning should flash");
        yield return Watch.Picture("lightning");

        SolenAdapterSetting.SetGraphicLevel((int)EDeviceLevel.JiDi);
        Server.World.SwitchScene(Me, Town, new Vector3(50, 10, 14));
        yield return StandIn(Town);
        // The keyword is global and would outlast the scene if nothing cleared it. The second half
        // also holds when the camera has no such child at all.
        Watch.Check(!Shader.Globals.HasKeyword("_ENABLE_RAIN") && CameraControl.instance!.Transform.Find("RainOnCamera") is not { Owner.IsActive: true },
            "the rain stays behind in its scene");
        Watch.Check(Shader.Globals.GetFloat("_Grass_TerrainWidth") > 1, "grass comes along to the town");
        yield return Watch.Picture("town");

        const float SecondsUntilDusk = 1000;
        // The server's clock moves on while the player is in the town. The field must therefore
        // choose its lighting by the new time on entry, not keep the rain it had when the player
        // left.
        Server.World.Advance(SecondsUntilDusk);
        Server.World.SwitchScene(Me, Field);
        yield return StandIn(Field);
        Watch.Check(SceneMainLight.light_tran?.Parent?.Name == "dusk", "it should have grown dusk meanwhile");
    }

    // The lowest level has removed the clouds of the scene for good.
    private static SceneObject AddClouds() => Sample.SampleContent.Open("prefab/normal/weather.bundle").Load<SceneObject>()!.Copy();

    private static void Rush(bool on)
    {
        RenderFeature_RadialBlur.AddCamera(Camera.Main);
        RenderPipelineSetting.RadialBlurEffect(on, factor: 12);
    }

    /// <summary>
    /// The y of place is replaced by the height found from y = 25, so callers pass 0. The teleport
    /// goes through the server, hence the wait until the client's player is within one unit before
    /// the camera is turned.
    /// </summary>
    private IEnumerator Stand(Vector3 place, float yaw)
    {
        var down = new Ray(place, -Vector3.UnitY);
        place.Y = Zk_Utils.ComputePosHeight(place.WithY(25), ref down);
        Server.World.Teleport(Me, place);
        yield return Watch.Require(() => Vector3.Distance(User.position, place) < 1, $"the player should be put at {place}");
        (CameraControl.instance!.findingPathCameraFollow, CameraControl.instance.currentAngleY, CameraControl.instance.currentAngleX) = (false, yaw, 8);
        yield return Watch.Seconds(1.5);
    }

    private IEnumerator ShowLightings()
    {
        // The camera goes where the player's pivot goes.
        Transform flyer = CameraControl.instance!.targetTrans!;
        // Kept relative to the parent, so that restoring it puts the pivot back on the player
        // after a flight in world coordinates.
        Vector3 home = flyer.LocalPosition;
        flyer.Position = FlightStart;
        // Day comes last, so the comparisons after the flight start in daylight.
        foreach (string lighting in (string[])["dusk", "night", "mist", "rain", "day"])
        {
            GameSceneManager.GetInstance().ChangeSceneLight(lighting);
            yield return Watch.Require(() => SceneMainLight.light_tran?.Parent?.Name == lighting, $"the sun of {lighting} should rise");
            yield return FlyOn(flyer, seconds: Watch.InWindow ? 4 : 0.5);
            yield return Watch.Picture(lighting);
            bool fallsDrops = CameraControl.instance!.Transform.Find("RainOnCamera") is { Owner.IsActive: true };
            Watch.Check(fallsDrops == (lighting == "rain"), $"drops fall around the camera only in the rain, and it is {lighting}");
            // The comparison with 0 binds first, so this demands fog in the mist and equally its
            // absence in the other four lightings.
            Watch.Check(Shader.Globals.GetFloat("_FogEnd") > 0 == (lighting == "mist"), $"fog lies low only in the mist, and it is {lighting}");
        }

        flyer.LocalPosition = home;
        yield return Watch.Seconds(0.5);
    }

    private static IEnumerator FlyOn(Transform flyer, double seconds)
    {
        for (double end = Time.Now + seconds; Time.Now < end;)
        {
            // The shares of Delta in seconds add up to about 1, so the leg is equally long at any
            // speed. With 0.5 seconds and a Delta of 1/30, some 15 frames move the flyer by (0.4,
            // 0, 0.2) each.
            flyer.Position += FlightLeg * (float)(Time.Delta / seconds);
            yield return null;
        }
    }

    private IEnumerator ShowImageEffects()
    {
        // It makes the fog of the world's own shaders thicker.
        var fog = new SceneObject("Fog").AddComponent<SceneHeightFog>();
        fog.m_HeightFogAsset = new HeightFogAsset { start = 5, end = 60, height_line = 10, height = 12 };
        var effect = Camera.Main!.Owner.AddComponent<HeightFog>();
        yield return Compare("fog-effect", on => effect.Enabled = on);
        // Both parts of the fog go at once, so that the blur is compared on a picture without it.
        effect.DestroyNow();
        fog.Owner.DestroyNow();

        var blur = new RenderPassFeature_Blur();
        RendererData.All[0].Features.Add(blur);
        yield return Compare("blur", on => blur.IsActive = on);
        blur.IsActive = false;
    }

    /// <summary>Checks that a feature changes the picture, while time stands still.</summary>
    private IEnumerator Compare(string feature, Action<bool> show, int leastPixels = 1500)
    {
        // Held until the iterator ends. If time ran on, anything that moves between the two
        // pictures would count as a change.
        using var still = TimeScale.Hold(0);
        // Off comes before on, so the feature stays on afterwards. The two frames let the change
        // reach the screen before the picture is taken.
        foreach (bool on in (bool[])[false, true])
        {
            show(on);
            yield return Watch.Frames(2);
            yield return Watch.Picture(on ? feature : $"no-{feature}");
        }

        // Pixels are paired by position and differ when green is more than 10 apart: 100 against
        // 111 counts, 100 against 110 does not. The pictures are found by feature name, so each
        // comparison needs a name of its own.
        int changed = Watch.Pictures[feature].Pixels.Zip(Watch.Pictures[$"no-{feature}"].Pixels).Count(pair => Math.Abs(pair.First.G - pair.Second.G) > 10);
        Watch.Check(changed > leastPixels, $"{feature} should change the picture, not only {changed} pixels");
    }
}
