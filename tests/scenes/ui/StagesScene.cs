/*
 * Drives the client's character stages as a player would, by presses, drags and Lua calls, and
 * checks what comes of it. Steps is the path: it enters the town, opens the wardrobe, and runs the
 * wardrobe, portrait and stage visits one after another. Each part is an iterator that hands back
 * waits, so its checks run between frames. The parts share the one active stage and the open
 * wardrobe panel, whose buttons lead to the portraits and the other stages, so the panel has to
 * stay open until the last visit is over. Loaded is the common wait for models, and pictures taken
 * under a name are read again by later checks.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Config;
using Client.Core;
using Client.Entity;
using Client.Presentation;
using Client.Scene;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Animation;
using Engine.Device;
using Engine.Pictures;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;
using PBProto;
using Solen.Common;
using Solen.Common.Config;

namespace Watched;

/// <summary>The player opens the wardrobe from the main interface, tries things on, and goes from there to every other stage and to the portraits.</summary>
public sealed class StagesScene : ClientScene
{
    /// <summary>
    /// The two ids are equal but belong to different things: Town goes to EnterWorld, Elder is an
    /// NPC id for a portrait. Changing one does not call for changing the other.
    /// </summary>
    private const int Town = 1001, Elder = 1001;

    private static SolenUISceneManager Stages => SolenUISceneManager.GetInstance();

    /// <summary>
    /// Reads the first entry of the player's shown fashion anew at each use, so a value kept
    /// earlier can be compared with it. It throws if there is no fashion data or nothing is shown.
    /// </summary>
    private static int RobeOfUser => EntityManager.GetInstance().GetUserFashionData()!.show_data[0].id;

    private static bool ShowsWorld => CameraControl.instance!.mainCamera!.Enabled;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town);
        yield return Press("MainInterfacePanel/Buttons/Wardrobe");
        yield return Wardrobe();
        yield return Portraits();
        Script($"CallHostFromLua.OnPartDressChange({Me.Id}, 1, 2)");
        // The number is the least count of models that Visit waits for, not an exact one. The name
        // builds the paths, so "Beast" presses WardrobePanel/Shows/Beast and then expects
        // BeastPanel/Heading.
        foreach (var (show, models) in ((string, int)[])[("Beast", 1), ("Hero", 3), ("Steed", 1), ("Party", 3), ("Wedding", 2), ("PetBattle", 3)])
            yield return Visit(show, models);

        // At the same place as the last press: a quicker one would be the second half of a double click.
        yield return Watch.Seconds(0.5);
        yield return Press("WardrobePanel/Heading/Close");
        yield return WaitFor("MainInterfacePanel/Buttons/Wardrobe");
        // Three things have to be undone together by closing the wardrobe: the resting camera, the
        // active stage and the switched-off swipes.
        Watch.Check(ShowsWorld && !Stages.IsHaveUIScene() && JoystickInput.AreSwipesOn, "the main camera should be back, and answer swipes");
        yield return Watch.Picture("the world again");

        // Scripts that hide the world may leave it to the client to find out that there is no stage.
        PanelManager.SetMUISceneRoot(true);
        // This runs after the wardrobe has closed, so the camera is off here by the script's wish
        // alone, with no stage to account for it.
        Watch.Check(!ShowsWorld, "scripts should be able to hide the world");
        // The argument is true again, as in the call that hid the world, yet the camera has to
        // come back, because no stage stands.
        PanelManager.SetMUISceneRootByAvatar(true);
        Watch.Check(ShowsWorld, "it should come back when no stage is shown");
    }

    /// <summary>
    /// Expects the wardrobe to have been opened already. "Place" is pressed four times in all, out,
    /// back, out and back, so the copy is on its stage again when the portraits begin.
    /// </summary>
    private IEnumerator Wardrobe()
    {
        yield return Loaded(() => Stages.GetActiveUIScene(), 1);
        Watch.Check(!ShowsWorld, "the main camera should rest");
        foreach (string thing in (string[])["Robe", "Wings", "Wreath", "Tail"])
            yield return Press($"WardrobePanel/Try/{thing}");
        yield return Loaded(() => Stages.GetActiveUIScene(), 4);
        yield return HurtCopy();

        var copy = Stages.GetWardrobeScene()!.Copy!.trans!;
        // Taken before the drag, as the check measures the angle between this and the rotation
        // afterwards. The drag starts in the middle of the screen and goes 120 pixels sideways.
        var before = copy.Rotation;
        var middle = new Vector2(Display.Width, Display.Height) / 2;
        yield return Watch.Drag(middle, middle + new Vector2(120, 0));
        Watch.Check(Rotations.Angle(before, copy.Rotation) > 10, "a drag should turn the copy");

        // Has to be read before "Keep" is pressed. The wait asks for any other id than this one,
        // not for a certain robe.
        int own = RobeOfUser;
        yield return Press("WardrobePanel/Try/Keep");
        yield return Watch.Require(() => RobeOfUser != own, "the player should wear what it keeps");
        yield return Press("WardrobePanel/Try/Deer");
        yield return Loaded(() => Stages.GetActiveUIScene(), 4);
        yield return Watch.Picture("wardrobe with the deer");
        yield return KeepPicture();
        yield return Press("WardrobePanel/Try/Deer");
        yield return TryOnFollower();
        yield return Press("WardrobePanel/Try/Place");
        // Outdoors the models are counted below the copy's own object, not below the active stage
        // as in the waits before.
        yield return Loaded(() => Stages.GetWardrobeScene()!.Copy!.trans!.Owner, 4);
        yield return Watch.Seconds(1);
        yield return Watch.Picture("wardrobe outdoors");
        Watch.Check(!JoystickInput.AreSwipesOn, "swipes should turn only the circling camera");
        // Three conditions in one: there is a main camera, it has something to watch, and it is
        // the same camera that carries the SimpleCamera.
        Watch.Check(Camera.Main is { Watched: not null } view && view == Outdoors(), "grass should grow for the view outdoors, and trees in its way fade");
        yield return NightFalls();

        // Back to the stage, and out again.
        var main = CameraControl.instance!.mainCamera!;
        bool hadPost = main.PostProcessing;
        // Switched on before going out again, so that the second view has something to take over.
        // The old value is put back after the check, which keeps the change out of the later
        // pictures.
        main.PostProcessing = true;
        yield return Press("WardrobePanel/Try/Place");
        yield return Press("WardrobePanel/Try/Place");
        Watch.Check(Outdoors()?.PostProcessing == true, "the second view outdoors should have the effects of the main camera too");
        main.PostProcessing = hadPost;
        yield return Press("WardrobePanel/Try/Place");

        // Searches anew at each call, because the view outdoors comes and goes with the presses of
        // "Place". Without a SimpleCamera it gives null, and the checks that use it then fail.
        static Camera? Outdoors() => SceneObject.FindComponent<SimpleCamera>()?.GetComponent<Camera>();
    }

    // The scene is lit anew behind the wardrobe, and no light of the day stays.
    private IEnumerator NightFalls()
    {
        // Needs the picture that Wardrobe has just taken under this name. It is the measure for
        // both changes below.
        float usual = Brightness("wardrobe outdoors");
        // With a usual brightness of 0.5, night has to fall below 0.3.
        yield return LightAnew("night", light => light < usual * 0.6f, "it should be dark at night");
        // Has to follow the night: before it, the scene would already be as bright as usual and
        // the check would prove nothing. With a usual 0.5, anything between 0.47 and 0.53 passes.
        yield return LightAnew("day", light => MathF.Abs(light - usual) < 0.03f, "and as bright as before by day");
    }

    /// <summary>
    /// Takes the mean of the green channel over the whole screen as brightness. The picture must
    /// have been taken before under this name.
    /// </summary>
    private float Brightness(string picture) => Watch.Pictures[picture].Average(0, 0, Display.Width, Display.Height).G;

    /// <summary>
    /// Waits first for the main light to hang below an object named after the hour, then takes
    /// pictures until the brightness is right or the time is up.
    /// </summary>
    private IEnumerator LightAnew(string hour, Func<float, bool> isRight, string whatShouldBe)
    {
        const double LongestChange = 2;
        string picture = $"wardrobe by {hour}";
        CallHostFromLua.ChangeLightingInfo(hour);
        yield return Watch.Until(() => SceneMainLight.light_tran?.Parent?.Name == hour, $"it should become {hour}");
        // The time starts when the new light is there, so a slow load does not use up the two
        // seconds meant for the change of brightness.
        double end = Time.Now + LongestChange;
        // The picture comes before the test, so there is one to measure even in the first round.
        // Each round uses the same name, and Brightness reads it by that name.
        do
            yield return Watch.Picture(picture);
        while (!isRight(Brightness(picture)) && Time.Now < end);
        // The loop also ends when time runs out, so the result has to be tested once more here.
        Watch.Check(isRight(Brightness(picture)), whatShouldBe);
    }

    // What a script keeps of a panel has the stage behind it.
    private IEnumerator KeepPicture()
    {
        // The name is put together from the two arguments of the script call: 'wardrobe' and '1'
        // give wardrobe_1.jpg.
        string file = Path.Combine(Folders.Persistent, "GameScreenshots", "wardrobe_1.jpg");
        Script("NetManagerToLua.TakeScreenshot('wardrobe', '1')");
        yield return Watch.Require(() => File.Exists(file), "the screenshot should be written");
        // The picture to compare with is the one Wardrobe took just before this method, with the
        // deer still on the stage.
        var (kept, seen) = (Picture.Decode(File.ReadAllBytes(file))!, Watch.Pictures["wardrobe with the deer"]);
        // Averages a field 200 wide and 100 high around the middle column. At a width of 1280 it
        // spans 540 to 740. It goes by each picture's own width, so the two need not be equally
        // wide.
        float MiddleOf(Picture picture) => picture.Average(picture.Width / 2 - 100, 100, 200, 100).G;
        Watch.Check(MathF.Abs(MiddleOf(kept) - MiddleOf(seen)) < 0.1f, "the screenshot should show the stage behind the panel");
    }

    private IEnumerator TryOnFollower()
    {
        const int Carp = 2;
        var wardrobe = Stages.GetWardrobeScene()!;
        // Called directly and not by a button. The next line reads the mount at once, so the
        // instance has to exist when this returns, while its model may still be loading.
        wardrobe.OnWardrobeMountChange(Carp, stage_lv: 0, silence: true);
        var carp = wardrobe.Copy!.followMountMoudle!.mountInstance!;
        yield return Watch.Require(() => carp.IsLoadActorResComplete(), "the carp should load");
        yield return Watch.Seconds(1);
        Watch.Check(Vector3.Distance(carp.trans.Position, wardrobe.Copy.trans!.Position) < 5, $"the carp should float beside the copy, not at {carp.trans.Position}");
        yield return Watch.Picture("wardrobe with the carp");
        wardrobe.OnWardrobeMountChange(0, stage_lv: 0, silence: true);
    }

    // Its battle texts stand on the screen's canvas, where the stage's camera sees it.
    private IEnumerator HurtCopy()
    {
        int id = Stages.GetWardrobeScene()!.Copy!.entityID;
        HeadInfoManager.GetInstance().ShowHeadInfo(id, id, 1, hurt: 321, 0, "", 0, 0, 0);
        var texts = Find("HeadNamePanel")!.GetComponent<UIHeadNamePanel>()!;
        // The pattern matches exactly one running text; none or two keep the wait going. The
        // position below is then read from that one.
        yield return Watch.Until(() => texts.RunningItems is [_], "the copy should have a battle text");
        yield return Watch.Seconds(0.2);
        yield return Watch.Picture("wardrobe");
        // The text stands in the canvas's world, so its position goes through the canvas's camera
        // to become pixels. On a screen of 1280 by 720 the middle is (640, 360), and a text at
        // (640, 500) is 140 away and passes.
        var place = RectTransform.ToScreenPoint(PanelCoreManager.uiMainCavas!.WorldCamera, texts.RunningItems[0].Transform.Position);
        Watch.Check(Vector2.Distance(place, new Vector2(Display.Width, Display.Height) / 2) < 300, $"it should stand over the copy, not at {place}");
    }

    private IEnumerator Portraits()
    {
        // Closed while its models still load, and opened again.
        yield return Press("WardrobePanel/Shows/Collection");
        yield return WaitFor("CollectionPanel/Frames");
        Script("CollectionPanel.OnClickCloseBtn()");
        yield return Press("WardrobePanel/Shows/Collection");
        yield return WaitFor("CollectionPanel/Frames");
        // Fetched after the second opening, so these belong to the panel that stays. The list is
        // kept to the end, where the same objects are asked whether they have let go of model and
        // camera.
        var portraits = Find("CollectionPanel/Frames")!.GetComponentsInChildren<SolenUIAvatar>();
        // A portrait without a model counts as not loaded. An empty list would pass here, but it
        // fails at the check of the places below.
        yield return Watch.Until(() => portraits.All(one => one.actorInstance?.IsLoadActorResComplete() == true), "six portraits should load");
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("portraits");
        Watch.Check(portraits.TrueForAll(static one => one.mainAvatar.renderTexture is { Width: > 100, Height: > 100 }), "all should be drawn finely");
        // The first opening took places as well. Had closing it not freed them, the second six
        // could not hold 0 to 5 again. This also proves that there are exactly six portraits.
        Watch.Check(portraits.Select(one => one.m_AvatarIndex).Order().SequenceEqual([0, 1, 2, 3, 4, 5]), "the places should have been used again");

        var place = PlaceOf(portraits[0].Owner);
        yield return Watch.Drag(place, place + new Vector2(100, 0));
        Watch.Check(Rotations.Angle(Quaternion.Identity, portraits[0].actorInstance!.trans.LocalRotation) > 30, "a drag should turn the player");
        // The angle is a goal and not an addition: the drag has already turned the player by more
        // than 30 degrees, and it still has to end at 90. The wait leaves a tenth of a second to
        // spare.
        portraits[0].SetAvatarRotate(angle: 90, time: 0.5f);
        yield return Watch.Seconds(0.6);
        Watch.Check(MathF.Abs(portraits[0].actorInstance!.trans.LocalEulerAngles.Y - 90) < 1, "the player should turn to the side in half a second");
        portraits[1].SetAlpha(0.4f);
        portraits[2].SetGray(true);
        yield return Watch.Picture("turned, faded and grey");
        yield return OtherPortraits(portraits);
        yield return Press("CollectionPanel/Heading/Close");
        Watch.Check(portraits.All(one => one.actorInstance == null && one.mainAvatar.avatarCamera == null), "closed portraits should hold nothing");
    }

    /// <summary>
    /// Gives the same six portraits other kinds of figures. All requests go out before the first
    /// wait, so settings made here can reach a portrait ahead of its model.
    /// </summary>
    private IEnumerator OtherPortraits(List<SolenUIAvatar> portraits)
    {
        portraits[0].ShowUserHeaddressAvatar(sheetID: 1, callback: null);
        portraits[1].ShowAvatarByNpcID(Elder, attachFx: false, callBack: null);
        // Asked for right after the request for the model, with no wait between. The portrait has
        // to remember it, and the wait for celadon further down proves that.
        portraits[1].ChangeActorInstanceMaterial("celadon");
        portraits[2].SetGray(false);
        portraits[2].ShowPlayerMechaAvatar((EOccupationType)1, gender: 1, camp: 0, [9001, 9002, 9003, 3001], weapon_id: 101, callBack: null);
        portraits[3].ShowUserPartDressAvatar(sheetID: 2, gender: 2, camp: 0, callback: null);
        portraits[4].ShowHeaddressAvatar(sheetID: 1, occ: 1, callback: null);
        portraits[5].ShowPartDressAvatar(sheetID: 1, gender: 1, callback: null);
        // The range takes portraits 1, 2 and 3, and the next line takes 4 and 5. Portrait 0 gets
        // no new record, and portrait 5 gets another one straight after.
        portraits[1..4].ForEach(one => one.SetAvatarProperty(avatarID: 1));
        portraits[4..].ForEach(one => one.SetAvatarProperty(avatarID: 6));
        // Keeps the camera of record 6 but turns the model by 40 degrees. No model is handed over,
        // so the turn has to be applied when the model arrives.
        portraits[5].SetAvatarProperty(new CfgAvatarInfo
        {
            fullPerspectiveCamera = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgAvatarInfo>(6)!.fullPerspectiveCamera,
            modelPerspectiveCamera = new CfgCameraModelData { rot = new Vector3(0, 40, 0) },
        }, actorInstance: null);
        var picture = (RectTransform)portraits[5].Transform.Find("RenderTexture")!;
        // Halves the width and leaves the height. The check for 0.5 relies on a square picture:
        // 100 by 100 becomes 50 by 100.
        picture.SizeDelta *= new Vector2(0.5f, 1);
        yield return Watch.Until(() => portraits.All(one => one.actorInstance?.IsLoadActorResComplete() == true), "the other portraits should load");
        yield return Watch.Until(() => WearsCeladon(portraits[1].actorInstance), "a material that was asked for early should be put on");
        yield return Settle();
        Watch.Check(MathF.Abs(portraits[5].actorInstance!.trans.LocalEulerAngles.Y - 40) < 1,
            "a model should be turned as its record says, also when it comes later");
        Watch.Check(MathF.Abs(portraits[5].mainAvatar.avatarCamera!.Aspect - 0.5f) < 0.01f, "a narrow picture should show less, and squeeze nothing");
        yield return Watch.Picture("other portraits");
    }

    /// <summary>
    /// One renderer with the material is enough. A missing model or material counts as not wearing
    /// it, so the method can be polled while things load.
    /// </summary>
    private static bool WearsCeladon(ActorInstance? model)
        => model?.Owner.GetComponentsInChildren<Renderer>().Exists(renderer => renderer.SharedMaterial?.Name.Contains("celadon") == true) == true;

    private IEnumerator Visit(string show, int models)
    {
        yield return Press($"WardrobePanel/Shows/{show}");
        yield return WaitFor($"{show}Panel/Heading");
        yield return Loaded(() => Stages.GetActiveUIScene(), models);
        // Runs on a stage with an enemy slot and is passed over on the others. Both waits read the
        // same slot object: first its enemy has to fall, then a hit has to be counted on the next
        // one.
        if (Stages.GetActiveUIScene()?.GetComponent<UIWuyuangeSceneView>()?.EnemySlot is { } enemy)
        {
            yield return Watch.Until(() => !enemy.Alive, "the pets should win");
            yield return Watch.Until(() => enemy.GetHitCount == 1, "the pets should strike the next enemy");
        }
        Watch.Check(!ShowsWorld, $"the main camera should rest behind {show}");
        yield return Watch.Picture(show);
        // The extra steps work on the active stage, so they have to end before the panel is closed
        // below.
        if (show == "Hero")
            yield return OtherKinds();
        else if (show == "Beast")
            yield return MoveAndPaint();
        else if (show == "Party")
            yield return TapSlot();
        else if (show == "Wedding")
            Watch.Check(PartsOnStage().All(static part => part.Owner.Layer == LayerUtils.UISceneLayer), "the stage's camera should see all that the pair wears");
        yield return Press($"{show}Panel/Heading/Close");
    }

    /// <summary>
    /// Starts from the models and not from the stage, so renderers of the scenery that belong to no
    /// model are left out.
    /// </summary>
    private static IEnumerable<Renderer> PartsOnStage()
        => Stages.GetActiveUIScene()!.GetComponentsInChildren<ActorInstance>().SelectMany(static model => model.Owner.GetComponentsInChildren<Renderer>());

    private IEnumerator MoveAndPaint()
    {
        var stage = Stages.GetActiveUIScene()!.GetComponent<UISceneBg>()!;
        Script("""
            LuaFramework.PanelManager.SetInstanceTween("[0.5,0,0]", "[0,120,0]", 0.2)
            LuaFramework.PanelManager.ChangeUISceneEntityMaterial("celadon")
            """);
        yield return Watch.Until(() => WearsCeladon(stage.entityObj), "the fox should turn to celadon");
        // Longer than the 0.2 seconds of the tween, so the checks see its end. They leave a little
        // room: 0.49 for a goal of 0.5, and one degree either way around 120.
        yield return Watch.Seconds(0.3);
        Watch.Check(stage.entityObj!.trans is { Position.X: > 0.49f, EulerAngles.Y: > 119 and < 121 }, "the fox should have moved and turned");
        yield return Watch.Picture("moved and painted");
        Script("LuaFramework.PanelManager.ClearUISceneEntityMaterial()");
        // Checked with no wait after the script, so the old material has to be back as soon as the
        // call returns.
        Watch.Check(!WearsCeladon(stage.entityObj), "the fox should have its fur back");

        var director = new SceneObject("show", stage.Transform).AddComponent<TimelineDirector>();
        // Far longer than the few frames waited below, so the stop that is counted comes from the
        // skip and not from the timeline running out.
        director.Timeline = new Timeline { FixedDuration = 60 };
        stage.mDirectors.Add(director);
        int stops = 0;
        // The second round finds callbacks that outlive their play: the count has to be 1 and then
        // 2, while one left over from the first play would make it 3.
        for (int play = 1; play <= 2; play++)
        {
            Stages.PlayStaticDirector(0, () => stops++);
            yield return Watch.Frames(2);
            Stages.SkipStaticDirector(0, time: 0);
            yield return Watch.Frames(3);
            Watch.Check(stops == play, $"a timeline that is skipped to its end should tell of it once; {stops} stops after {play} plays");
        }
    }

    private IEnumerator TapSlot()
    {
        var stage = Stages.GetActiveUIScene()!.GetComponent<UIMultipleSceneBg>()!;
        foreach (int slot in (int[])[0, 1, 2])
        {
            // The model hangs below its stand, and the stand carries the click component, so the
            // tap is aimed and listened for there.
            var stand = stage.GetEntityInstanceByIndex(slot)!.trans.Parent!;
            // Declared inside the loop, so each slot has its own flag and a tap on an earlier slot
            // cannot count for a later one.
            bool isTapped = false;
            stand.GetComponent<ModelClick>()!.onClick.Add(() => isTapped = true);
            // Aims one unit above the stand's origin, and through the stage's camera, since the
            // main camera rests. XY drops the depth and keeps the pixels.
            yield return Watch.Press(stage.mainCamera!.WorldToScreen(stand.Position + Vector3.UnitY).XY());
            yield return Watch.Frames(2);
            Watch.Check(isTapped, $"a tap should reach slot {slot}");
        }
    }

    private IEnumerator OtherKinds()
    {
        Script($"CallHostFromLua.OnWeaponSoulChange({Me.Id}, 1)");
        User.m_PBEntityData!.mecha = new PBEntityMecha { mecha_weapon_id = 101, mecha_dressed_fashion = { 9001, 9002, 9003, 3001 } };
        (string Kind, string Call, int Models)[] requests =
        [
            ("clone", "Show3DModel(0, 0, 0)", 1),
            ("clone on the deer", "SetPlayerMountId(1, 0, 0, 0, 0)", 2),
            ("mecha clone", "Show3DModel(27, 0, 0)", 1),
            ("ring bearer", "Show3DModel(11, 1, 0)", 1),
            ("revealed", "ShowGodWeaponModel(101, 0.3, '', true, 1)", 1),
            ("dressed", "ShowFashionModel(0, 1002, 1)", 1),
            ("winged", "ShowPlayerWithWingModel(0, 1002, 101, 1, 1, true, 1)", 2),
            ("wings", "Show3DModel(5, 1, 0)", 1),
            ("treasure", "Show3DModel(25, 1, 0)", 1),
            ("weapon", "ShowShenBingModel(101, 0, 0)", 1),
            ("mecha", "ShowPlayerMechaModel(1, 1, 0, 1, { 9001, 9002, 9003, 3001 }, 101, 0, 1, true)", 2),
        ];
        foreach (var (kind, call, models) in requests)
        {
            Script($"LuaFramework.PanelManager.{call}");
            yield return Loaded(() => Stages.GetActiveUIScene(), models);
            // The glow is waited for on its own, because Loaded looks at models and not at
            // effects.
            if (kind == "clone")
                yield return Watch.Until(static () => SceneObject.FindComponents<FxInstance>().Exists(static glow => glow.Owner.Layer == LayerUtils.UISceneLayer),
                    "the stage's camera should see the glow of the weapon");
            else if (kind is "dressed" or "winged")
                Watch.Check(PartsOnStage().Any(static part => part.SharedMaterial?.Name.Contains("face") == true),
                    $"who is {kind} in one dress should have a head");
            yield return Watch.Picture($"kind {kind}");
            // Checked after each request, since any of them could draw the shadow away. A missing
            // shadow component fails too.
            Watch.Check(VarpZkUserShadow.instance?.centerTarget == User.trans, $"the shadow map should stay with the player, and not go to the {kind}");
        }

        yield return ComeBack();
        yield return HideBeforeReveal();
        yield return FailInTimeline();

        Script("LuaFramework.PanelManager.ShowFashionModel(0, 1002, 1)");
        var dressed = Stages.GetActiveUIScene()!.GetComponent<UISceneBg>()!.entityObj!;
        Script("LuaFramework.PanelManager.Clear3DModel()");
        // Read after the stage has cleared the model, so the comparison covers just what the role
        // screens do. The figure is also switched off first, which would show if they switched it
        // on again.
        int life = dressed.life;
        dressed.Owner.SetActive(false);
        CreateRoleManager.GetInstance().SetRoleActive(true);
        CreateRoleManager.GetInstance().ClearOldInstance();
        Watch.Check(!dressed.Owner.ActiveSelf && dressed.life == life, "the role screens should not touch a figure that the stage has given back");
    }

    private IEnumerator ComeBack()
    {
        var stage = Stages.GetActiveUIScene()!.GetComponent<UISceneBg>()!;
        // Weapon, treasure and the same weapon again, with no frame between. If the stage still
        // took the weapon for the one on show, it would pass over the last request and keep the
        // treasure.
        Script("LuaFramework.PanelManager.ShowShenBingModel(101, 0, 0) LuaFramework.PanelManager.Show3DModel(25, 1, 0)");
        var treasure = stage.entityObj;
        Script("LuaFramework.PanelManager.ShowShenBingModel(101, 0, 0)");
        Watch.Check(stage.entityObj != treasure, "a weapon should be shown again after something else");

        Script("LuaFramework.PanelManager.Show3DModel(0, 0, 0) LuaFramework.PanelManager.SetPlayerMountId(1, 0, 0, 0, 0)");
        yield return Loaded(() => stage.Owner, 2);
        var rider = stage.entityObj!.trans;
        // Kept before the turn. An unchanged local rotation with a changed world rotation means
        // that what the rider sits on has turned.
        var (seated, facing) = (rider.LocalRotation, rider.Rotation);
        Script("LuaFramework.PanelManager.ShowModelRotate('[0,90,0]')");
        Watch.Check(rider.LocalRotation == seated && rider.Rotation != facing, "a script should turn the deer together with its rider");
        Script("LuaFramework.PanelManager.SetPlayerMountId(0, 0, 0, 0, 0)");
        yield return Watch.Until(() => stage.entityObj!.IsAnimationPlaying("stand"), "who has got off should stand");
    }

    private IEnumerator HideBeforeReveal()
    {
        // The reveal of this weapon is still to come when the next script replaces it and hides
        // the newcomer. The wait of 0.6 is twice the 0.3 given here, so a late reveal would have
        // struck by then.
        Script("LuaFramework.PanelManager.ShowGodWeaponModel(102, 0.3, '', true, 1)");
        Script("LuaFramework.PanelManager.ShowFashionModel(0, 1002, 1) LuaFramework.PanelManager.SetActive3DModel(false)");
        yield return Watch.Seconds(0.6);
        Watch.Check(!Stages.GetActiveUIScene()!.GetComponent<UISceneBg>()!.entityObj!.Owner.ActiveSelf, "a model that replaced another should not be revealed in its place");
    }

    private IEnumerator FailInTimeline()
    {
        // Both errors have to be announced before the script runs. One is raised by the start
        // callback, the other by the stop callback.
        Watch.ExpectError("no start");
        Watch.ExpectError("no stop");
        Script("LuaFramework.PanelManager.UISceneStopPlayable()");
        Script("LuaFramework.PanelManager.UIScenePlayPlayable('lanterns', function() error 'no start' end, function() error 'no stop' end)");
        var player = Stages.GetActiveUIScene()!.GetComponent<UISceneBg>()!.m_PlayableController!;
        yield return Watch.Until(player.IsPlayableLoadComplete, "the timeline should come");
        yield return Watch.Frames(3);
        Watch.Check(player.Owner.GetComponentInChildren<TimelineDirector>() != null, "it should play on after an error of the scripts");
        // Goes to the end so that the stop callback is called and raises the second error. The
        // frames after it let that happen before the next step begins.
        player.ScrubToEndTime();
        yield return Watch.Frames(3);
    }

    /// <summary>
    /// Takes a function and not an object, because the stage may not exist yet or may be replaced
    /// while waiting; null just keeps the wait going. Models beyond the least have to be complete
    /// too: with a least of 2 and three present, one still loading holds it up.
    /// </summary>
    private IEnumerator Loaded(Func<SceneObject?> below, int least)
    {
        yield return Watch.Require(() => below()?.GetComponentsInChildren<ActorInstance>() is { } models && models.Count >= least
            && models.All(model => model.IsLoadActorResComplete()), $"{least} models should stand on {Stages.GetCurBgName()}");
        yield return Watch.Seconds(0.4);
    }
}
