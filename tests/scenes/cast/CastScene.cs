using System.Collections;
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Watched;

/// <summary>Contact sheets of the sample's cast, from its bundles: everybody, faces close up, and strips of their moves.</summary>
public sealed class CastScene : WatchedScene
{
    private const float FieldOfView = 12;
    private const int MostTriangles = 3600, MostCoarseTriangles = 2100;

    private readonly CastModels _cast = new();
    private readonly List<SceneObject> _shown = [];
    private Camera _camera = null!;

    public override bool NeedsFewPictures => true;

    public override void Build()
    {
        _camera = Studio.Make(Vector3.UnitZ, Vector3.Zero, FieldOfView);
        SceneObject.Find("floor")!.Destroy();
    }

    public override IEnumerator Play(Watch watch)
    {
        yield return Players(watch);
        yield return Faces(watch);
        yield return Strips(watch, "moves", "run", "jump_flip", "attack1");
        yield return Strips(watch, "fight", "attack2", "attack3", "death");
    }

    private SceneObject Player(string gender, int look, string form = "")
        => _cast.Player(gender, $"body{look}{form}", $"hair{look}{form}", $"head{(look == 2 ? 2 : 1)}{form}", "sword");

    private IEnumerator Players(Watch watch)
    {
        for (int i = 0; i < 6; i++)
        {
            string gender = i % 2 == 0 ? "female" : "male";
            SceneObject fine = Player(gender, i / 2 + 1), coarse = Player(gender, i / 2 + 1, "_low");
            var (many, few) = (CastModels.TrianglesOf(fine), CastModels.TrianglesOf(coarse));
            watch.Check(many < MostTriangles && few < MostCoarseTriangles, $"a dressed figure stays small ({many} and {few} triangles)");
            Show(_cast.Pose(fine, "human/stand"), i * 0.78f - 1.95f, 0, yaw: 20 - i * 8);
            Show(_cast.Pose(coarse, "human/stand"), i * 0.78f - 1.95f, -10, yaw: 150 + i * 12);
        }
        yield return Shoot(watch, "players", middle: 0.95f, height: 2.8f, clears: false);
        yield return Shoot(watch, "coarse", middle: -9.05f, height: 2.8f);
    }

    private IEnumerator Faces(Watch watch)
    {
        int[] shapes = [-1, -1, -1, -1, 3, 4, 5, 6];
        for (int i = 0; i < shapes.Length; i++)
        {
            var player = _cast.Pose(Player(i % 2 == 0 ? "female" : "male", i / 2 % 3 + 1), "human/stand");
            player.Transform.Find("head")!.GetComponent<SkinnedRenderer>()!.SetShapeWeight(shapes[i], 100);
            Show(player, i % 4 * 0.6f - 0.9f, i / 4 * -10 - i % 2 * 0.07f, yaw: 18 - i % 4 * 12);
        }
        yield return Shoot(watch, "faces", middle: 1.35f, height: 1.35f, clears: false);
        yield return Shoot(watch, "moods", middle: -8.65f, height: 1.35f);
    }

    private IEnumerator Strips(Watch watch, string name, params string[] clips)
    {
        const int Frames = 8;
        for (int row = 0; row < clips.Length; row++)
            for (int i = 0; i < Frames; i++)
                Show(_cast.Pose(Player(row % 2 == 0 ? "female" : "male", row + 1), "human/" + clips[row], (i + 0.4f) / Frames), i * 1.35f - 4.8f, row * -2.05f, yaw: -62);
        yield return Shoot(watch, name, middle: -1.05f, height: 6.4f);
    }

    /// <param name="x">From the middle of the picture to the right.</param>
    private void Show(SceneObject model, float x, float y, float yaw)
    {
        model.Transform.Position = new Vector3(-x, y, 0);
        model.Transform.EulerAngles = new Vector3(0, yaw, 0);
        foreach (var renderer in model.GetComponentsInChildren<Renderer>())
            renderer.Shadows = ShadowCasting.Off;
        _shown.Add(model);
    }

    private IEnumerator Shoot(Watch watch, string name, float middle, float height, bool clears = true)
    {
        float distance = height / 2 / MathF.Tan(float.DegreesToRadians(FieldOfView / 2));
        _camera.Transform.Position = new Vector3(0, middle + distance * 0.08f, distance);
        _camera.Transform.LookAt(new Vector3(0, middle, 0));
        yield return watch.Frames(12);
        yield return watch.Picture(name);
        if (!clears)
            yield break;
        _shown.ForEach(model => model.Destroy());
        _shown.Clear();
    }
}
