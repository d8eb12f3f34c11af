/*
 * Starts the client from a package that lacks the bundles in s_Later and checks that whatever was
 * asked for too early turns up later without being asked for again. The pretended carrier network
 * holds back the general download, so a bundle comes only when something waits for it or Fetch
 * names it. Steps goes through talk, wardrobe, figure, homeland and mount, each needing its own
 * bundles still missing. FetchTheRest comes last, because it lets the whole download run and the
 * client is complete afterwards. The download speed is shared by all steps, so a step that slows
 * it sets it back.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Cinema;
using Client.Core;
using Client.Entity;
using Client.Homeland;
using Client.Presentation;
using Client.Scene;
using Client.UI;
using Client.Update;
using Engine;
using Engine.Audio;
using Engine.Device;
using Engine.Rendering;
using PBProto;
using Sample.Server;
using Sample.World;
using Solen.Common;
using Tools.Builder;

namespace Watched.Update;

/// <summary>A client that plays while much of its package is still being fetched: all that was missing when it was asked for appears by itself.</summary>
public sealed class LateContentScene : ClientScene
{
    private const int Town = 1001, Homeland = 1020;
    private const int Guard = 1003, Ogre = 2004, Dart = 1, Well = 4813;
    /// <summary>
    /// Herb and Head are both 3001 without clashing: one is spawned as a creature, the other is
    /// worn as part of a figure.
    /// </summary>
    private const int Herb = 3001, Portal = 3002, Whirlwind = 3004, Kart = 110001251, Aura = 4003, Gown = 1002, Hair = 2001, Head = 3001, FoxTail = 2;

    /// <summary>
    /// Beginnings of bundle names, not whole ones: Fetch asks for wings.bundle where this list says
    /// wings. The dot after lantern keeps longer names that begin alike from matching.
    /// </summary>
    private static readonly string[] s_Later =
    [
        "scenes/homeland", "scenes/shore", "prefab/cube_world/mat", "prefab/cinema/summons", "prefab/audio/waves", "prefab/fx/fx_aura",
        "prefab/ui/panel/talkpanel", "prefab/ui/panel/mainwindowpanel", "prefab/ui/panel/headpanel", "prefab/ui/scenepanel/wardrobe",
        "prefab/character/prefab/herb", "prefab/character/prefab/teleport", "prefab/character/prefab/force_field", "prefab/character/prefab/kart",
        "prefab/character/mesh/female_body2", "prefab/character/prefab/fox_tail", "prefab/character/prefab/carp", "prefab/character/prefab/scarecrow",
        "prefab/character/prefab/wings", "prefab/character/prefab/lantern.", "prefab/character/prefab/dart", "prefab/character/prefab/ogre", "prefab/character/prefab/well",
    ];

    private static MiniClientManager Mini => MiniClientManager.GetInstance();

    protected override void BeforeStart()
    {
        // Nothing is fetched but what the player waits for.
        Network.Pretended = NetworkKind.Carrier;
        // The thin package is made from the full one, so Folders.Package may only be pointed at it
        // after Make has read from there.
        string thin = Path.Combine(Game.Work, "thin");
        ThinPackage.Make(Folders.Package, thin, s_Later);
        // Tells the client that it may play with an incomplete package.
        Game.Publishing.Release = Game.Publishing.Release with { Application = new PBMsgPublishUpdateInfo2Response { enable_mini = true } };
        Folders.Package = thin;
    }

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town, isEmpty: false);
        yield return WaitFor("MainWindowPanel/root/PRo_Rocker");
        yield return TalkBeforeThePanelIsThere();
        yield return OpenAPanelBeforeItsStageIsThere();
        yield return ShowAFigureBeforeItsWingsAreThere();
        yield return ComeHomeBeforeTheLandIsThere();
        // The remaining steps spawn their creatures and look for them in the town, so the player
        // has to be back there first.
        Server.World.SwitchScene(Me, Town);
        yield return StandIn(Town);
        yield return ShowARiderBeforeTheMountIsThere();
        yield return FetchTheRest();
    }

    /// <summary>One press is enough: the talk begins when its panel has come.</summary>
    private IEnumerator TalkBeforeThePanelIsThere()
    {
        // Slow enough that the notice about fetching can be seen before the panel arrives.
        Game.Publishing.BytesPerSecond = 15_000;
        yield return Press("RoadPanel/Step");
        yield return Watch.Require(() => IsThere("MsgCodePanel/Line") && TextOf("MsgCodePanel/Line/Text").Contains("still being fetched"), "the player should be told");
        yield return Watch.Picture("told");
        // There is no second press: the panel has to open from the one made before the download.
        yield return WaitFor("TalkPanel/Words");
        yield return Settle();
        yield return Watch.Seconds(1);
        yield return Watch.Picture("talk");
        Script("TalkPanel.OnClickCloseBtn()");

        // The same button now leads to a cutscene, whose bundle is missing too. It starts by
        // itself once fetched, and is then skipped so that it does not cover the next step.
        yield return Press("RoadPanel/Step");
        yield return Watch.Require(() => CinemaManager.GetInstance().IsPlayingCutscene(isReally: true), "the story should be told when it has come");
        Script("CallHostFromLua.SkipCurCutscene()");
        yield return Watch.Require(() => !CinemaManager.GetInstance().IsPlayingCutscene(isReally: false), "the story should end");
        Game.Publishing.BytesPerSecond = 1_000_000;
    }

    private IEnumerator OpenAPanelBeforeItsStageIsThere()
    {
        // The wardrobe's panel opens while its stage is still missing. The picture taken once all
        // has settled records stage and robe together.
        yield return Press("MainInterfacePanel/Buttons/Wardrobe");
        yield return Press("WardrobePanel/Try/Robe");
        yield return Settle();
        yield return Watch.Seconds(1);
        yield return Watch.Picture("wardrobe");
        Script("WardrobePanel.OnClickCloseBtn()");
        yield return WaitFor("MainInterfacePanel/Buttons/Wardrobe");
    }

    /// <summary>Wings and the treasure, a lantern, hang on the figure of a panel.</summary>
    private IEnumerator ShowAFigureBeforeItsWingsAreThere()
    {
        PanelCoreManager.GetInstance().ShowUIPanel("HeroPanel", active: true);
        yield return WaitFor("HeroPanel/Heading");
        yield return Settle();
        // Shows that the figure stood without them first; otherwise the wait below could pass on
        // models that were there from the start.
        Watch.Check(!IsInSight("wings") && !IsInSight("lantern"), "neither wings nor lantern should be there yet");
        Fetch("wings", "lantern");
        yield return Watch.Until(static () => IsInSight("wings") && IsInSight("lantern"), "both should come to the figure");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("winged");
        // IsInSight also looks at the stage of the active panel, so the panel is closed before
        // other steps search.
        PanelCoreManager.GetInstance().ShowUIPanel("HeroPanel", active: false);
        yield return WaitFor("MainInterfacePanel/Buttons/Wardrobe");
    }

    private IEnumerator ComeHomeBeforeTheLandIsThere()
    {
        Server.World.SwitchScene(Me, Homeland);
        // Must be seen before StandIn, which waits until the player has arrived.
        yield return Watch.Require(() => UILoadingPanel.s_IsLoading, "the loading screen should hold the player");
        yield return StandIn(Homeland);
        var blocks = ChunkManager.instance;
        // One chunk being made is not enough, as others may still be loading; the height below is
        // read only when both conditions hold.
        yield return Watch.Require(() => blocks.GetChunk(64, 48) is { mCreated: true } && !blocks.IsLoading(), "the blocks should come");
        Watch.Check(blocks.chunk_row_count == 8 && blocks.GetHeight(64, 40, 20) == BlockLand.Yard, $"the land should be that of the server, not {blocks.GetHeight(64, 40, 20)} high");
        // Blocks can stand before their materials are fetched, so the colours are waited for
        // separately.
        yield return Watch.Until(() => MaterialsOf(blocks.chunk_root).Any(static name => name.Contains("grass")), "the land should get its colours");
        yield return Settle();

        // What the player takes into the hand is not there yet either.
        yield return Press("HomelandPanel/Carrying/Scarecrow");
        // Half a second gives the model time to appear, so that its absence says something.
        yield return Watch.Seconds(0.5);
        Watch.Check(!IsInSight("scarecrow"), "the scarecrow should not be there yet");
        var well = Server.World.Spawn(Me.Scene!, Well, Me.Position + new Vector3(3, 0, 3), static data => data.homeland_object = true);
        // An object named after the well's id exists before the model does. The model shows up
        // later as its child, which is what the wait after Fetch looks for.
        yield return Watch.Until(() => SceneObject.Find($"HomelandObject/{well.Id}") != null, "the place of the well should be known");
        Fetch("scarecrow", "well");
        yield return Watch.Until(static () => IsInSight("scarecrow"), "the scarecrow should appear in front of the player");
        yield return Watch.Until(() => SceneObject.Find($"HomelandObject/{well.Id}")!.Transform.ChildCount > 0, "the well should appear");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("home");
    }

    private IEnumerator ShowARiderBeforeTheMountIsThere()
    {
        const int Carp = 2;
        PanelCoreManager.GetInstance().ShowUIPanel("CollectionPanel", active: true);
        yield return WaitFor("CollectionPanel");
        yield return Settle();

        // So slow that the mount does not come before somebody has looked.
        Game.Publishing.BytesPerSecond = 100;
        // Inactive ones are included because the portrait may not be switched on before it is
        // given something to show.
        var portrait = Find("CollectionPanel")!.GetComponentsInChildren<SolenUIAvatar>(includeInactive: true)[0];
        // Gown - 1 and not Gown, which would ask for the mesh female_body2 here, while
        // FetchTheRest needs it still missing.
        portrait.ShowPlayerMountAvatar((EOccupationType)1, gender: 2, camp: 0, shenbing_id: 0, spec_id: 0, [Gown - 1, Hair, Head], Carp, stageLv: 1, userAlpha: 1,
            touxian_lv: 0, occu_stage: 0, wingId: 0, callBack: null);
        yield return Settle();
        yield return Watch.Seconds(1);
        yield return Watch.Picture("rider");
        // Both halves matter: the rider must not wait for the mount, and the mount must really be
        // absent at this moment.
        Watch.Check(portrait.actorInstance is { Owner.IsActive: true, actorObj: not null } && !IsInSight("carp"), "the rider should be shown alone");
        Game.Publishing.BytesPerSecond = 1_000_000;
        yield return Watch.Until(static () => IsInSight("carp"), "the mount should come to its rider");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("mounted");
        PanelCoreManager.GetInstance().ShowUIPanel("CollectionPanel", active: false);
        yield return WaitFor("MainInterfacePanel/Buttons/Wardrobe");
    }

    /// <summary>Things are asked for, and only then the player lets the client fetch the rest.</summary>
    private IEnumerator FetchTheRest()
    {
        // If the general download had already begun, the absences checked below would prove
        // nothing.
        Watch.Check(Mini.IsPauseUpdate(), "the download should still wait");
        var dart = new PBEntityData { entity_type = (uint)EEntityType.Bullet, sheet_id = Dart, pos = WorldEntity.ToMessage(Me.Position + new Vector3(-4, 0, 6)) };
        // The three creatures stand at x offsets -2, 0 and 2 and the dart at -4, all 6 ahead, so
        // each can be told apart in the pictures.
        int[] things = [.. new[] { Herb, Portal, Whirlwind }.Select((creature, i) => Server.World.Spawn(Me.Scene!, creature, Me.Position + new Vector3(2 * i - 2, 0, 6)).Id),
            Server.World.Spawn(Me.Scene!, dart).Id];
        int guard = Server.World.Spawn(Me.Scene!, Guard, Me.Position + new Vector3(-2, 0, 4)).Id;
        List<string>? missing = null;
        // Built here directly and not through a server entity, so it has to be removed by hand at
        // the end.
        var figure = PlayerInstanceUtils.CreateInstance(0, 1, 2, 0, [new() { id = Gown }, new() { id = Hair }, new() { id = Head }], new PlayerInstanceOtherData(), ref missing)!;
        var tail = ModelAdornments.AddPartDress(figure, FoxTail, gender: 2, LayerUtils.UserLayer, ref missing)!;
        figure.trans.Position = User.position + new Vector3(1.5f, 0, 0);
        AttachedFxManager.GetInstance().AddFxByEffectID4Actor(Aura, figure);
        // The gown's mesh is missing, yet the figure must have a body; the check below makes sure
        // that it is not the gown's.
        yield return Watch.Require(() => figure.actorObj != null, "a figure should wear something else meanwhile");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("missing");
        // Things have no model at all, whereas the figure and the changed creatures get a
        // substitute. The message lists the models found, to show which one came too soon.
        Watch.Check(things.All(static id => ModelOf(id).Length == 0) && !Hears("waves") && !Wears(figure, "female_body2"),
            $"what is not there should not be seen or heard yet, but {string.Join(", ", things.Select(ModelOf))} {(Hears("waves") ? "waves" : "")}");

        (EntityManager.GetInstance().GetEntity(guard) as NPCEntity)!.Transform2Npc(Ogre, effect_id: 0);
        // The name must be filled and must not be the ogre's, so neither an invisible guard nor an
        // early ogre passes.
        yield return Watch.Require(() => ModelOf(guard).Length > 0 && !ModelOf(guard).Contains("ogre"), "another creature should stand for the ogre");
        User.Transform2Npc(Kart, effect_id: 0, show_jump: false);
        yield return Watch.Require(() => ModelOf(User.m_EntityID).Length > 0, "another creature should stand for the kart");
        // Off the carrier network the paused download may run. Nothing is asked for again after
        // this line; the waits below only watch things arrive.
        Network.Pretended = NetworkKind.Local;
        yield return Watch.Require(() => !Mini.isMiniClient, "the client should become complete");
        yield return Watch.Until(() => things.All(static id => ModelOf(id).Length > 0), "herb, portal, whirlwind and dart should appear");
        yield return Watch.Until(() => ModelOf(guard).Contains("ogre"), "the guard should look like an ogre");
        yield return Watch.Until(() => Wears(figure, "female_body2"), "the figure should wear the gown");
        yield return Watch.Until(() => tail.actorObj != null, "and the tail");
        yield return Watch.Until(() => ModelOf(User.m_EntityID).Contains("kart"), "the kart should take its stand-in's place");
        yield return Watch.Until(static () => Hears("waves"), "the waves should be heard");
        // An instance is listed before its particles are loaded, so the particle object has to be
        // there as well.
        yield return Watch.Until(static () => FxManager.GetInstance().GetFxInstanceList(EFxType.EFx_Static).Exists(static fx => fx is { m_ParticleKey: "fx_aura", particleObj: not null }),
            "the aura should shine");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("arrived");
        ActorManager.GetInstance().RemoveActorInstance(figure);
    }

    /// <summary>
    /// Adds folder and ending, so callers give the bare model name. It gets past the pause that
    /// holds the other bundles.
    /// </summary>
    private static void Fetch(params string[] models) => Mini.ForceDownloadRes([.. models.Select(static model => $"prefab/character/prefab/{model}.bundle")]);

    /// <summary>In the world, in the player's hand or on the stage of a panel.</summary>
    private static bool IsInSight(string model)
    {
        // Any of the three may be missing, for instance when the hand is empty or no panel has a
        // stage; such a place counts as having nothing in sight. Hidden actors are left out, and a
        // part of the name is enough.
        SceneObject?[] places = [SceneObject.Find("Actor_Root"), User.mPreviewObject?.trans?.Owner, SolenUISceneManager.GetInstance().GetActiveUIScene()];
        return places.Any(place => place?.GetComponentsInChildren<ActorInstance>(includeInactive: false).Exists(shown => shown.actorObj?.Name.Contains(model) == true) == true);
    }

    /// <summary>
    /// Goes by the name of the mesh itself, and counts renderers that are switched off, so it tells
    /// what is worn and not what is visible.
    /// </summary>
    private static bool Wears(CharacterInstance figure, string mesh)
        => figure.Owner.GetComponentsInChildren<SkinnedRenderer>(includeInactive: true).Exists(skin => skin.Mesh?.Name.Contains(mesh) == true);

    /// <summary>
    /// The clip's name must match exactly and the source must be playing; a loaded but silent clip
    /// does not count.
    /// </summary>
    private static bool Hears(string clip)
        => SoundManager.GetInstance().rootTrans.Owner.GetComponentsInChildren<AudioSource>(includeInactive: true).Exists(source => source.IsPlaying && source.Clip?.Name == clip);

    /// <summary>
    /// An empty slot gives an empty name, so callers can search the names without testing for null.
    /// </summary>
    private static IEnumerable<string> MaterialsOf(SceneObject root)
        => root.GetComponentsInChildren<Renderer>(includeInactive: true).SelectMany(static shown => shown.SharedMaterials).Select(static material => material?.Name ?? "");
}
