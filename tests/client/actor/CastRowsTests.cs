/*
 * Checks that the names in the sample's table rows lead to real models, clips, sounds and bones.
 * The field initializers read every text sheet below sample/tables/sheets into one mixed list of
 * rows. Rows picks and decodes those of one class, and StatesOf and Model narrow that down to one
 * state machine or one prefab. Load opens a bundle by its path and keeps the result for the rest
 * of the test. The tests about states and mounts pass the clips they gather to AssertClipsFit,
 * which compares the curves of each clip with the transforms of the model.
 */
using Client.Combat;
using Client.Config;
using Engine;
using Engine.Animation;
using Engine.Audio;
using Engine.Rendering;
using Sample;
using Solen.Common.Config;
using Tools.Builder.Tables;
using static Client.Combat.EAniStateType;

namespace Tests;

/// <summary>The client passes over a missing model, clip or bone without a word, so the names in the sample's rows are checked here.</summary>
public sealed class CastRowsTests : IDisposable
{
    private const string Skeleton = "female_characterbase";

    private readonly TestClient _client = new();
    /// <summary>
    /// Keyed by the full path, so equal names in two folders stay apart. A null result counts as
    /// not loaded, and the next request opens the path again.
    /// </summary>
    private readonly Dictionary<string, EngineObject?> _loaded = [];
    /// <summary>
    /// Rows of all classes lie side by side here with their payloads still encoded; Rows decodes
    /// only the class it is asked for.
    /// </summary>
    private readonly TableRow[] _rows =
        [.. Directory.GetFiles(Path.Combine(ProjectFolder.Root, "sample", "tables", "sheets"), "*.txt", SearchOption.AllDirectories)
        .SelectMany(file => TableReader.Read(file, File.ReadAllText(file)).Rows)];

    /// <summary>The body of players, and of creatures that look like one.</summary>
    private SceneObject Body => Load<SceneObject>(ResourceConst.ResourceCharacterBone, Skeleton);

    public void Dispose() => _client.Dispose();

    [Fact]
    public void EveryStateOfACreatureHasAClipThatFitsItsModel()
    {
        // Art without a machine has to be skipped, because StatesOf throws when no row has the id.
        foreach (var art in Rows<CfgCreatureArtSheet>().Where(art => art.fsm_id > 0))
        {
            var clips = StatesOf(art.fsm_id).Select(state => state.animation).Concat(art.animation_info.Select(clip => clip.name));
            // An empty prefab name means that the creature wears the skeleton of the players, so
            // its clips are measured against that.
            AssertClipsFit(art.prefab_name.Length > 0 ? Model(art.prefab_name) : Body, art.animator_name, clips);
        }
    }

    [Fact]
    public void WhoeverStrollsAboutAPlaceWalks()
    {
        var strollers = Rows<CfgSceneSheet>().SelectMany(scene => scene.creatures?.creature ?? []).Where(resident => resident.idle_ai == "wander");
        // Single makes the test fail as well when a resident has no art row, or more than one with
        // its id.
        var machines = strollers.Select(resident => Rows<CfgCreatureArtSheet>().Single(art => art.id == resident.sheet_id).fsm_id);
        // A machine without a Pao state fails too: Find returns null and reading its animation
        // throws.
        Assert.All(machines.Distinct(), machine => Assert.Equal("walk", StatesOf(machine).Find(state => state.stateType == (int)Pao)!.animation));
    }

    [Theory]
    [InlineData(503010001)]
    [InlineData(503010002)]
    public void PlayersHaveTheClipsOfTheirStates(int machine)
    {
        // A state can name a clip for standing alone, one for flying and several for riding. Those
        // left empty are dropped in AssertClipsFit.
        var clips = StatesOf(machine).SelectMany(state => state.ride_animations.Append(state.animation).Append(state.fly_animation));
        AssertClipsFit(Body, "human", clips);
    }

    [Fact]
    public void NobodyStandsOrRunsUprightInDeepWater()
    {
        // These state types may be missing from the second machine without failing the test.
        int[] inTheAir = [21, 22, 360, 361];
        var onLand = StatesOf(503010001).Where(state => state.state_layer is (int)EAnimatorStateLayer.Stand or (int)EAnimatorStateLayer.Move);
        // What remains are the types of the Stand and Move layers that only the first machine has.
        // Type 21 may be missing from the second machine, but a type outside the list that is
        // missing there is left over and fails.
        Assert.Empty(onLand.Select(state => state.stateType).Except(inTheAir).Except(StatesOf(503010002).Select(state => state.stateType)));
    }

    [Theory]
    [InlineData(503010001)]
    [InlineData(503010003)]
    public void TheGroundAnswersEveryRunAndForgetsItWhenThePlayerStands(int machine)
    {
        EAniStateType[] asked = [Pao, PaoEx, FightPao, DaoTui, ZouLeft, ZouRight, ZhanLi, BeiZhan];
        var clips = StatesOf(machine).Where(state => asked.Contains((EAniStateType)state.stateType)).Select(state => state.animation);
        // An empty animation name is not filtered out here, unlike in AssertClipsFit, so a state
        // without a clip fails unless the effect row lists an empty name.
        Assert.Empty(clips.Except(Rows<CfgZoneStateEffect>().Single(row => row.id == 1).state_effect.Select(effect => effect.name)));
    }

    [Fact]
    public void EverySoundOfARowHasItsClip()
    {
        // The sing and cast sets may be null and then add no sounds, while the hit sets are a list
        // of their own.
        var ofSkills = Rows<CfgSkillExpressSheet>().SelectMany(skill => new[] { skill.sing_animationFx, skill.cast_animationFx }
            .SelectMany(set => set?.audio_list ?? []).Select(entry => entry.audio!).Concat(skill.hit_animationFx.SelectMany(set => set.audioID_list)));
        var sounds = Rows<ConfAudio>().Concat(Rows<ConfAnimationFxSet>().SelectMany(set => set.audioID_list)).Concat(ofSkills);
        // Many rows share a sound, so the names are made distinct before anything is opened.
        foreach (string name in sounds.Select(sound => sound.audio_name).Distinct())
            Load<AudioClip>(ResourceConst.ResourceAudio, name);
    }

    [Fact]
    public void EveryCutIsHeardAsItIsSeen()
    {
        // Each delay of a slash needs a sound with exactly the same delay. Slashes at 2 and 5 with
        // a sound only at 2 leave 5 over and fail, while sounds without a slash are allowed.
        foreach (var set in Rows<CfgSkillExpressSheet>().Select(skill => skill.cast_animationFx!))
            Assert.Empty(set.effect_list.Where(cut => cut.effect?.fx_Name == "fx_slash").Select(cut => cut.delay).Except(set.audio_list.Select(sound => sound.delay)));
    }

    [Fact]
    public void EveryPartFindsItsBonesInTheSkeleton()
    {
        var skeleton = Body.Transform;
        foreach (string mesh in Rows<CfgModelSheet>().SelectMany(model => new[] { model.mesh, model.mesh_mid }))
        {
            var part = Load<SceneObject>(ResourceConst.ResourceCharacterMesh, mesh);
            string[] bones = part.GetComponent<Client.Actor.BoneInfo>()!.m_BoneNames;
            // Bind poses and bone names are matched by index, so the counts must agree or the mesh
            // would hang on the wrong bones.
            Assert.Equal(part.GetComponent<SkinnedRenderer>()!.Mesh!.BindPoses.Length, bones.Length);
            Assert.All(bones, bone => Assert.NotNull(skeleton.FindDescendant(bone)));
        }
    }

    [Fact]
    public void MountsHaveTheirSeatsAndMoveWithTheirRiders()
    {
        foreach (var mount in Rows<CfgMountSheet>())
        {
            var look = mount.client_info_list[0];
            var model = Model(look.prefab_name);
            // The bone for the mount itself is appended to those of the seats, so a mount without
            // seat_info still has one bone to check.
            var seats = (mount.seat_info?.seat ?? []).Select(seat => seat.stick_bone).Append(look.mount_stickbone);
            Assert.All(seats, seat => Assert.NotNull(model.Transform.FindDescendant(seat)));
            // With follow_mount set, the mount needs no clips for the states of its rider, only
            // those of its own animation_info.
            var ridden = look.follow_mount ? [] : StatesOf(503010001).Select(state => state.mount_animation);
            AssertClipsFit(model, look.animator_name, ridden.Concat(look.animation_info.Select(clip => clip.name)));
        }
    }

    private void AssertClipsFit(SceneObject model, string folder, IEnumerable<string> names)
    {
        foreach (string name in names.Where(name => name.Length > 0).Distinct())
        {
            // Only curves that move a transform need a bone. Their path is followed step by step
            // from the root of the model, so a bone of the right name under another parent does
            // not count.
            var bones = Load<AnimationClip>(ResourceConst.ResourceCharacterAnim, $"{folder}/{name}")
                .Curves.Where(curve => curve.Component == ClipCurve.Transform);
            Assert.All(bones, curve => Assert.True(model.Transform.Find(curve.Path) != null, $"{model.Name} has no {curve.Path} for {name}"));
        }
    }

    /// <summary>
    /// Classes are matched by their simple name. The result is lazy, so walking it twice decodes
    /// the payloads twice and yields new records.
    /// </summary>
    private IEnumerable<T> Rows<T>() where T : WireRecord, new()
        => _rows.Where(row => row.Class.Name == typeof(T).Name).Select(row => WireRecord.Decode<T>(row.Payload));

    /// <summary>
    /// Throws when the id is missing or occurs twice, which turns a broken reference in a row into
    /// a failed test.
    /// </summary>
    private List<ConfFSMStateInfo> StatesOf(int machine) => Rows<ConfFSMInfo>().Single(row => row.id == machine).stateList;

    private SceneObject Model(string name) => Load<SceneObject>(ResourceConst.ResourceSimpleCharacter, name);

    private T Load<T>(string folder, string name) where T : EngineObject
    {
        string path = folder + name + ResourceConst.BundleExtensions;
        // The cast also covers entries from the cache, so asking for the same path as two
        // unrelated types throws.
        return (T)(_loaded.GetValueOrDefault(path) ?? (_loaded[path] = SampleContent.Open(path).Load<T>()))!;
    }
}
