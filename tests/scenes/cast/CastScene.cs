/*
 * Lays out posed models in rows before one distant camera and takes a picture of each sheet. A
 * sheet calls Show for every model and then Shoot, which frames the given height, takes the
 * picture and destroys everything shown unless told to keep it. Players and Faces lay out two
 * groups 10 apart in height, shoot both and clear after the second. Players also checks triangle
 * counts; the other sheets are there to be looked at.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Rendering;
using Sample.Characters;

namespace Watched;

/// <summary>Contact sheets of the sample's cast, from its bundles: everybody, faces close up, and strips of their moves.</summary>
public sealed class CastScene : WatchedScene
{
    /// <summary>
    /// A narrow angle means a distant camera, so models at the edge of a sheet are seen at nearly
    /// the same angle as those in the middle.
    /// </summary>
    private const float FieldOfView = 12;
    private const int MostTriangles = 3300, MostCoarseTriangles = 1900;

    private readonly CastModels _cast = new();
    /// <summary>
    /// What the next clearing Shoot destroys. Things hung on a model are not listed, since they go
    /// with their carrier.
    /// </summary>
    private readonly List<SceneObject> _shown = [];
    private Camera _camera = null!;

    public override bool NeedsFewPictures => true;

    public override void Build()
    {
        _camera = Studio.Make(Vector3.UnitZ, Vector3.Zero, FieldOfView);
        // Many rows stand below zero, where the floor would hide them.
        SceneObject.Find("floor")!.Destroy();
    }

    public override IEnumerator Play(Watch watch)
    {
        yield return Players(watch);
        yield return Faces(watch);
        yield return Strips(watch, "moves", ["run"], ["jump_up", "jump_flip", "jump_fall", "jump_land"], ["attack1"]);
        yield return Strips(watch, "fight", ["attack2"], ["attack3"], ["death"]);
        yield return Gestures(watch);
        yield return Everybody(watch);
        yield return Finery(watch);
    }

    /// <summary>
    /// Look 2 has its own head, and the others share head 1. The form "_low" picks the coarse body,
    /// hair and head, but the sword is the same in both and counts towards both triangle limits.
    /// </summary>
    private SceneObject Player(string gender, int look, string form = "")
        => _cast.Player(gender, $"body{look}{form}", $"hair{look}{form}", $"head{(look == 2 ? 2 : 1)}{form}", "sword");

    private IEnumerator Players(Watch watch)
    {
        // Pairs of female and male go through looks 1, 1, 2, 2, 3, 3. Steps of 0.78 from -1.95 end
        // at 1.95, so the row is centred.
        for (int i = 0; i < 6; i++)
        {
            string gender = i % 2 == 0 ? "female" : "male";
            SceneObject fine = Player(gender, i / 2 + 1), coarse = Player(gender, i / 2 + 1, "_low");
            var (many, few) = (CastModels.TrianglesOf(fine), CastModels.TrianglesOf(coarse));
            watch.Check(many < MostTriangles && few < MostCoarseTriangles, $"a dressed figure stays small ({many} and {few} triangles)");
            Show(_cast.Pose(fine, "human/stand"), i * 0.78f - 1.95f, 0, yaw: 20 - i * 8);
            // Ten below the fine row and so outside its picture, which is only 2.8 high.
            Show(_cast.Pose(coarse, "human/stand"), i * 0.78f - 1.95f, -10, yaw: 150 + i * 12);
        }
        // Keeps the models, as the coarse ones still wait for their own picture.
        yield return Shoot(watch, "players", middle: 0.95f, height: 2.8f, clears: false);
        yield return Shoot(watch, "coarse", middle: -9.05f, height: 2.8f);
    }

    private IEnumerator Faces(Watch watch)
    {
        // One shape index for each player. The first four, with -1, make the faces sheet, the last
        // four the moods.
        int[] shapes = [-1, -1, -1, -1, 3, 4, 5, 6];
        for (int i = 0; i < shapes.Length; i++)
        {
            var player = _cast.Pose(Player(i % 2 == 0 ? "female" : "male", i / 2 % 3 + 1), "human/stand");
            player.Transform.Find("head")!.GetComponent<SkinnedRenderer>()!.SetShapeWeight(shapes[i], 100);
            // Whole-number division splits the players into two groups of four: 0 to 3 at height
            // 0, 4 to 7 at -10. Those at odd places stand 0.07 lower.
            Show(player, i % 4 * 0.6f - 0.9f, i / 4 * -10 - i % 2 * 0.07f, yaw: 18 - i % 4 * 12);
        }
        yield return Shoot(watch, "faces", middle: 1.35f, height: 1.35f, clears: false);
        yield return Shoot(watch, "moods", middle: -8.65f, height: 1.35f);
    }

    private IEnumerator Gestures(Watch watch)
    {
        string[] clips =
        [
            "walk", "talk", "bow", "wave", "gather", "sit", "carry", "sing", "jump_flip", "jump_fall", "leap", "glide", "fly_stand", "fly_run", "swim_stand",
            "swim_run",
            "fight_stand", "fight_run", "skill1", "skill2", "stun", "knock_fly", "get_up", "born",
        ];
        // Eight clips to a row, each held at its middle. The 24 clips give rows at 0, -2.05 and
        // -4.1, which fit the picture below: it reaches from -4.25 to 2.15. A fourth row would
        // fall outside.
        for (int i = 0; i < clips.Length; i++)
            Show(_cast.Pose(Player(i % 2 == 0 ? "female" : "male", i % 3 + 1), "human/" + clips[i], 0.5f), i % 8 * 1.35f - 4.8f, i / 8 * -2.05f, yaw: -40);
        yield return Shoot(watch, "gestures", middle: -1.05f, height: 6.4f);
    }

    private IEnumerator Everybody(Watch watch)
    {
        ShowRow(y: 0, step: 1.05f, "human/stand", "elder", "tea_seller", "child", "companion", "guard", "bandit");
        Show(_cast.Pose(_cast.Model("ogre"), "human/fight_stand"), 3.4f, -1.2f, yaw: 25);
        string[] beasts = ["boar", "mushroom", "fox", "snow_fox", "carp"];
        // The snow fox has no clips of its own here: "snow_fox" becomes "fox/stand".
        for (int i = 0; i < beasts.Length; i++)
            Show(_cast.Pose(_cast.Model(beasts[i]), beasts[i].Replace("snow_", "") + "/stand"), i * 1.25f - 3.4f, -1.7f, yaw: -28);
        // Clears the creatures, so that the things can use the same places.
        yield return Shoot(watch, "creatures", middle: 0.3f, height: 4.9f);

        ShowRow(y: 0, step: 2, "thing/stand", "stall", "teleport", "totem", "force_field");
        Show(_cast.Pose(_cast.Model("kart"), "kart/run"), -2.6f, -2, yaw: -40);
        Show(_cast.Pose(_cast.Model("herb"), "thing/stand"), -0.8f, -2, yaw: 0);
        Show(_cast.Item("pouch"), 0.2f, -2, yaw: 0);
        Show(_cast.Pose(_cast.Model("boar"), "boar/run", 0.1f), 1.5f, -2, yaw: -80);
        Show(_cast.Pose(_cast.Model("boar"), "boar/dead"), 3.2f, -2, yaw: -60);
        yield return Shoot(watch, "things", middle: 0.2f, height: 5.2f);
    }

    private void ShowRow(float y, float step, string clip, params string[] models)
    {
        // Starts at -3.5 and is not centred: six models at a step of 1.05 end at 1.75, which
        // leaves room for the ogre at 3.4.
        for (int i = 0; i < models.Length; i++)
            Show(_cast.Pose(_cast.Model(models[i]), clip), i * step - 3.5f, y, yaw: -12);
    }

    private IEnumerator Finery(Watch watch)
    {
        var deer = _cast.Pose(_cast.Model("deer"), "deer/run", 0.1f);
        foreach (var (gender, seat) in new[] { ("female", "seat"), ("male", "seat2") })
        {
            var rider = CastModels.Hang(_cast.Pose(_cast.Player(gender, "body1", "hair1", "head1"), "human/ride_stand"), deer, seat);
            // A hung model has its root at the bone. Moving the rider back by the place of the
            // seat in its own rig brings its seat, not its feet, to the deer's.
            rider.Transform.LocalPosition = -HumanRig.Rig["seat"].Place;
        }
        Show(deer, -1.8f, 0, yaw: -55);

        var winged = _cast.Pose(_cast.Player("female", "body2", "hair2", "head1"), "human/fly_stand");
        // The wings are posed by a clip of their own before they are hung, apart from the
        // wearer's.
        CastModels.Hang(_cast.Pose(_cast.Model("wings"), "wings/stand"), winged, "back");
        CastModels.Hang(_cast.Model("wreath"), winged, "crown");
        CastModels.Hang(_cast.Item("fan"), winged, "hand_r");
        Show(winged, 0, 0.6f, yaw: -10);

        var tailed = _cast.Pose(_cast.Player("female", "body1", "hair3", "head1"), "human/walk");
        CastModels.Hang(_cast.Model("fox_tail"), tailed, "waist");
        CastModels.Hang(_cast.Model("gourd"), tailed, "back");
        Show(tailed, 1.1f, 0, yaw: 105);
        Show(_cast.Model("lantern"), 1.5f, 2.1f, yaw: 0);
        Show(_cast.Pose(_cast.Player("male", "mecha_shoulder", "mecha_heart", "mecha_leg", "hair1", "head2", "sword"), "human/fight_stand"), 2.4f, 0, yaw: 25);
        yield return Shoot(watch, "finery", middle: 1.3f, height: 3.4f);
    }

    /// <param name="rows">The clips of a row share its frames.</param>
    private IEnumerator Strips(Watch watch, string name, params string[][] rows)
    {
        const int Frames = 8;
        for (int row = 0; row < rows.Length; row++)
        {
            for (int i = 0; i < Frames; i++)
            {
                // The whole part picks the clip and the fraction the moment within it. With four
                // clips, frame 3 gives 3.4 / 8 * 4 = 1.7: clip 1 at 0.7. The last frame gives 3.7,
                // so the index stays within the row.
                float moment = (i + 0.4f) / Frames * rows[row].Length;
                // Genders alternate by row, and the third row wears look 3.
                var player = Player(row % 2 == 0 ? "female" : "male", row == 2 ? 3 : 1);
                Show(_cast.Pose(player, "human/" + rows[row][(int)moment], moment % 1), i * 1.35f - 4.8f, row * -2.05f, yaw: -62);
            }
        }
        yield return Shoot(watch, name, middle: -1.05f, height: 6.4f);
    }

    /// <param name="x">From the middle of the picture to the right.</param>
    private void Show(SceneObject model, float x, float y, float yaw)
    {
        // The camera looks from positive z towards the origin, so its right is negative x.
        model.Transform.Position = new Vector3(-x, y, 0);
        model.Transform.EulerAngles = new Vector3(0, yaw, 0);
        foreach (var renderer in model.GetComponentsInChildren<Renderer>())
            renderer.Shadows = ShadowCasting.Off;

        // Hair and sashes settle at the new place when they are switched on.
        model.SetActive(false);
        model.SetActive(true);
        _shown.Add(model);
    }

    private IEnumerator Shoot(Watch watch, string name, float middle, float height, bool clears = true)
    {
        // Half the height over the tangent of half the angle: a sheet 2.8 high needs 1.4 /
        // tan(6°), about 13.3.
        float distance = height / 2 / MathF.Tan(float.DegreesToRadians(FieldOfView / 2));
        // Raised by 8 percent of the distance and aimed at the middle, the camera looks down by
        // about 4.6 degrees on every sheet, whatever its height.
        _camera.Transform.Position = new Vector3(0, middle + distance * 0.08f, distance);
        _camera.Transform.LookAt(new Vector3(0, middle, 0));
        // Time for the hair and sashes that Show has set going to come to rest.
        yield return watch.Frames(12);
        yield return watch.Picture(name);
        // What is kept stays in the list, so the next clearing call destroys both groups.
        if (!clears)
            yield break;
        _shown.ForEach(model => model.Destroy());
        _shown.Clear();
    }
}
