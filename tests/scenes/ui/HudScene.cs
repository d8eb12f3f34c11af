/*
 * Plays the HUD in one session against the sample server, feeding mouse, touch and key input and
 * reading the outcome from the interface, the user's entity and the requests that the server
 * received. Steps runs the parts in an order that matters, because they share one player, one
 * world and the field _boar. Plates spawns that boar, Speak and Aim then use it, and the pet's
 * part waits for a fight to be under way. Parts that change a setting or hide a control mostly put
 * it back before the next one starts. Small helpers feed the pointer over several frames, and
 * Casts tells which skills were asked for.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Entity;
using Client.Scene;
using Client.Script;
using Client.UI;
using Engine;
using Engine.UI;
using Engine.Window;
using PBProto;
using Sample.Server;
using Client.Config;
using Solen.Common.ClientEvent;
using static PBProto.FIGHT_MOD_MSGID;

namespace Watched;

/// <summary>The HUD as a player uses it: the stick, the keys, an aimed skill, the pet, flight, plates and numbers, and a step of the guide.</summary>
public sealed class HudScene : ClientScene
{
    /// <summary>
    /// MostTaps bounds the loop in UseKeys: 300 taps with 0.3 s after each give a key at least 90 s
    /// to get its skill cast.
    /// </summary>
    private const int Meadow = 1002, Boar = 2001, MostTaps = 300;
    /// <summary>
    /// Compared with skill_id in the requests that reach the server, so they must match its skill
    /// data.
    /// </summary>
    private const int Slash = 101, Bolt = 111, WindBlade = 112, FallingStar = 113, Whirlwind = 114, Spring = 115, Rush = 116, Foxfire = 302;
    private const string Bar = "MainWindowPanel/root/skillbar_panel";
    private const string Ring = Bar + "/root/skill_root/ak_root", Rocker = "MainWindowPanel/root/PRo_Rocker";
    private const string Auto = Bar + "/root/auto_btn";

    /// <summary>
    /// Null until Plates has run; Speak and Aim read it without a check.
    /// </summary>
    private WorldEntity _boar = null!;

    /// <summary>
    /// Reading this has a side effect: the server gets its turn first, so that a request just sent
    /// is counted too.
    /// </summary>
    private List<PBMsgUseSkillRequest> Casts
    {
        get
        {
            LetServerAnswer();
            return Server.Received.Of<PBMsgUseSkillRequest>(MSGID_FIGHT_USESKILL_REQUEST);
        }
    }

    /// <summary>
    /// Looked up afresh at each use. Numbers also calls it while the panel is switched off, so Find
    /// has to return hidden objects as well.
    /// </summary>
    private static UIHeadNamePanel Texts => Find("HeadNamePanel")!.GetComponent<UIHeadNamePanel>()!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Meadow);

        // On a slow machine the boar would have more blows than the player has hit points.
        ShareClock();
        yield return WaitFor("StatusPanel/Player");
        Watch.Check(TextOf("StatusPanel/Player/Name") == "Lark", "the frame should name the player");
        yield return Walk();
        yield return FindTheStickUnderTheFinger();
        yield return WalkByMap();
        yield return ComeAndGo();
        yield return SwitchAutoFight();
        yield return Fly();
        yield return HideIdleStick();
        yield return Slider();
        yield return Plates();
        yield return Speak();
        yield return FollowTheGuide();
        yield return Aim();
        yield return UseKeys((Key.J, Slash));
        yield return CallThePetFromTheSaddle();
        yield return UseKeys((Key.Digit1, Bolt), (Key.Digit2, WindBlade), (Key.Digit4, Spring), (Key.Q, Rush));
        yield return Numbers();
        yield return ChoosePets();
        yield return Mecha();
        yield return HideParts();
    }

    /// <summary>
    /// Turns an offset seen from the camera into a place at the user's height. The flattened vector
    /// is not stretched again, so a tilted camera shortens it: pitched 30 degrees down, 28 ahead
    /// lands about 24 away.
    /// </summary>
    private static Vector3 Ahead(float right, float ahead)
        => User.position + HeadCanvas.WorldCamera!.Transform.TransformDirection(new Vector3(right, 0, ahead)).WithY(0);

    /// <summary>
    /// Null while the entity has no plate. Callers match on a scale above zero, which fails for a
    /// missing plate just as for one shrunk to nothing.
    /// </summary>
    private static Transform? PlateOf(WorldEntity entity)
        => PanelManager.HeadRoot.Owner.GetComponentsInChildren<HeadInfoUpdater>().Find(plate => plate.m_EntityId == entity.Id)?.Transform;

    /// <summary>
    /// Moves the pointer in six frames, from a sixth of the way to exactly the end, so that a drag
    /// is seen as movement and not as one jump. The button stays as it is, so a Finger call must
    /// have pressed it before.
    /// </summary>
    private IEnumerator Slide(Vector2 from, Vector2 to)
    {
        for (int step = 1; step <= 6; step++)
        {
            Input.FeedMouseMove(Vector2.Lerp(from, to, step / 6f));
            yield return null;
        }
        yield return Watch.Frames(2);
    }

    /// <summary>
    /// The pointer arrives a frame before the button changes, so the press or release meets what
    /// lies under the new place. A release elsewhere therefore drags there first.
    /// </summary>
    private IEnumerator Finger(bool isDown, Vector2 place)
    {
        Input.FeedMouseMove(place);
        yield return null;
        Input.FeedMouseButton(0, isDown, place);
        yield return Watch.Seconds(0.2);
    }

    /// <summary>
    /// Asks about the whole list of casts, not those since the last key, so a skill cast in an
    /// earlier part counts as cast.
    /// </summary>
    private bool WasCast(int skill) => Casts.Exists(cast => cast.skill_id == skill);

    /// <summary>
    /// Waits for the request and presses nothing; the caller must already have given the input.
    /// </summary>
    private IEnumerator Cast(int skill) => Watch.Until(() => WasCast(skill), $"skill {skill} should be cast");

    private IEnumerator Walk()
    {
        var map = Find("StatusPanel/Minimap/Mask/Inner/Map")!.Transform;
        var (start, mapStart) = (User.position, map.LocalPosition);
        var stick = PlaceOf(Find(Rocker + "/left_bottom/move")!);
        yield return Finger(isDown: true, stick);
        yield return Slide(stick, stick + new Vector2(30, 90));
        yield return Watch.Seconds(1.5);
        yield return Watch.Picture("walking");
        Watch.Check(Vector3.Distance(start, User.position) > 3, "the stick should move the player");

        // The mouse still holds the stick at this point, so this touch is a second finger that
        // comes and goes on it.
        Input.FeedTouch(1, TouchPhase.Began, stick);
        yield return null;
        Input.FeedTouch(1, TouchPhase.Moved, stick - new Vector2(0, 20));
        yield return null;
        Input.FeedTouch(1, TouchPhase.Ended, stick - new Vector2(0, 20));
        yield return Watch.Seconds(0.2);
        // The way walked so far gives the direction, and the position now is the new start for the
        // check below.
        var (way, after) = (User.position - start, User.position);
        yield return Watch.Seconds(0.5);
        // Measures the progress along the former direction: 2.5 units straight on give 2.5, a stop
        // gives 0 and a turn back is negative. More than 1 in half a second means that the first
        // finger still steers.
        Watch.Check(Vector3.Dot(way.Normalized(), User.position - after) > 1, "a second finger on the stick should change nothing");
        yield return Finger(isDown: false, stick + new Vector2(30, 90));
        Watch.Check(Vector3.Distance(mapStart, map.LocalPosition) > 3, "the minimap should scroll");
    }

    private IEnumerator FindTheStickUnderTheFinger()
    {
        // The margin of 0 comes last, which leaves the window's offsets at zero for the parts that
        // follow.
        foreach (int margin in (int[])[100, 0])
        {
            // As beside a notch.
            var window = (RectTransform)Find("MainWindowPanel")!.Transform;
            (window.OffsetMin, window.OffsetMax) = (new Vector2(margin, 0), new Vector2(-margin, 0));
            yield return Watch.Seconds(0.2);
            var (stick, knob) = (Find(Rocker + "/left_bottom/move")!, Find(Rocker + "/left_bottom/move/touch")!);
            // Set off from the centre, so that a stick resting in its usual place would miss the
            // finger by about 20 and fail the tolerance of 3.
            var finger = PlaceOf(stick) + new Vector2(20, 15);
            yield return Finger(isDown: true, finger);
            yield return Slide(finger, finger + new Vector2(0, 30));
            yield return Watch.Picture($"stick-{margin}");
            // Compares X alone, because the finger has meanwhile slid 30 upwards.
            Watch.Check(MathF.Abs(PlaceOf(knob).X - finger.X) < 3, $"the stick should come to the finger at {finger}, not to {PlaceOf(knob)}");
            yield return Finger(isDown: false, finger);
        }
    }

    private IEnumerator WalkByMap()
    {
        float start = User.position.X;
        // The press lands to the right of the user's marker, which the check below takes as the
        // way towards greater X.
        yield return Watch.Press(PlaceOf(Find("StatusPanel/Minimap/Mask/Inner/Map/User")!) + new Vector2(30, 0));
        // Waiting for the path to end as well keeps the player from walking on into the next part.
        yield return Watch.Until(() => User.position.X > start + 4 && !User.IsFindingPath(), "a click on the minimap should lead the player there");
    }

    private IEnumerator ComeAndGo()
    {
        Watch.Check(!Find(Ring)!.IsActive, "at peace the skills should be away");
        yield return Press(Bar + "/item_change/Button");
        Watch.Check(Find(Ring)!.IsActive && PanelManager.GetSkillBarPanelIsFightState(), "a fight control should bring the skills");
        // The delay comes from the settings, with half a second to spare for the skills to go.
        yield return Watch.Seconds(SettingMgr.GetInstance().recover_hud_time + 0.5);
        Watch.Check(!Find(Ring)!.IsActive, "the skills should go again");
    }

    private IEnumerator SwitchAutoFight()
    {
        // The two presses switch the automatic fight on and off again, so later parts are fought
        // by their own input.
        foreach (string look in (string[])["active", "stop"])
        {
            yield return Press(Auto);
            yield return Watch.Until(() => Find($"{Auto}/{look}")!.IsActive, $"the button should show that the automatic fight is now: {look}");
            Watch.Check(User.IsAutoFight == (look == "active"), "and it should be so");
        }
    }

    private IEnumerator Fly()
    {
        const string Mount = Rocker + "/left_bottom/mount", UpAndDown = Rocker + "/skill_fly";
        const string Knob = Bar + "/root/normal/skill_fly_root/skill_fly";
        yield return Press(Mount);
        yield return WaitFor(Knob);
        // The knob has just come in, and its place is read next; it must have stopped moving for
        // the drag to start on it.
        yield return Settle();
        yield return Watch.Drag(PlaceOf(Find(Knob)!), PlaceOf(Find(Knob)!) + new Vector2(0, 60));
        yield return Watch.Until(() => User.isFlying, "pulling the knob up should take off");
        yield return Watch.Seconds(2.5);
        yield return Watch.Picture("flying");
        // For a forward vector of length one, 0.1 allows a pitch of just under 6 degrees.
        Watch.Check(MathF.Abs(User.forward.Y) < 0.1f, "rising straight up should leave the rider level");
        // The knob has already brought the user into the air, so the presses land, take off and
        // land again, and the dismount below happens on the ground.
        foreach (bool isUp in (bool[])[false, true, false])
        {
            yield return Press(UpAndDown);
            yield return Watch.Until(() => User.isFlying == isUp, $"the fly button should lead {(isUp ? "up" : "down")}");
            yield return Watch.Seconds(1.5);
        }
        yield return Press(Mount);
        yield return Watch.Until(() => !IsThere(UpAndDown), "without the mount the fly button should go");
    }

    private IEnumerator HideIdleStick()
    {
        var look = Find(Rocker)!.GetComponent<CanvasGroup>()!;
        var stick = PlaceOf(Find(Rocker + "/left_bottom/move")!);
        // The event's true asks for hiding; the same event with false at the end takes that back,
        // so that later parts find the stick visible.
        Script("CallHostFromLua.PushEvent(338, true, 0, { true })");
        yield return Watch.Seconds(0.5);
        Watch.Check(look.Alpha < 0.1f, "an idle stick should hide when scripts ask for it");
        var (up, down) = (stick + new Vector2(0, 60), stick - new Vector2(0, 60));
        yield return Finger(isDown: true, stick);
        yield return Slide(stick, up);
        // The two holds last over 6 s together, longer than a released stick stays visible below,
        // so hiding counted from the press would be caught.
        yield return Watch.Seconds(3);
        yield return Slide(up, down);
        yield return Watch.Seconds(3);
        Watch.Check(look.Alpha > 0.9f, "it should show for as long as it is used");
        yield return Finger(isDown: false, down);
        // Finger has already waited 0.2 s, so the stick must still show about 4.2 s after the
        // release and be gone at about 6.2 s.
        yield return Watch.Seconds(4);
        Watch.Check(look.Alpha > 0.9f, "and for a while after");
        yield return Watch.Seconds(2);
        Watch.Check(look.Alpha < 0.1f, "then it should hide again");
        Script("CallHostFromLua.PushEvent(338, true, 0, { false })");
        yield return Watch.Seconds(0.3);
        Watch.Check(look.Alpha > 0.9f, "scripts should bring it back");
    }

    // No scene of the sample is a fly dungeon, so its stick is only brought out.
    private IEnumerator Slider()
    {
        var slider = Find(Rocker + "/fly_joycon")!;
        var knob = slider.Transform.Find("bg/touch")!;
        slider.SetActive(true);
        // Read once the slider is active and before the pull; the finger uses this fixed middle
        // even after the slider has moved away.
        var (rest, middle) = (slider.Transform.LocalPosition, PlaceOf(slider));
        yield return Finger(isDown: true, middle);
        yield return Slide(middle, middle + new Vector2(200, 30));
        // The pull of 200 is more than the knob takes: it stops between 70 and 80, without
        // following the 30 upwards, and the stick itself moves by more than 80.
        Watch.Check(knob.LocalPosition is { X: > 70 and <= 80, Y: 0 } && slider.Transform.LocalPosition.X > rest.X + 80, "the finger should pull knob and stick aside");
        yield return Watch.Picture("slider");
        yield return Finger(isDown: false, middle);
        Watch.Check(knob.LocalPosition.X == 0 && slider.Transform.LocalPosition.IsCloseTo(rest), "both should go back");
        slider.SetActive(false);
    }

    private IEnumerator Speak()
    {
        // Found by the entity's id in its name, and null if there is none. The check for silence
        // wants a bubble that exists but is inactive, so a destroyed one would fail it.
        SceneObject? Bubble() => PanelManager.UIBubbleRoot.Find($"bubble_{_boar.Id}")?.Owner;

        // A task may ask for a sign while a talk hides the interface.
        var (panels, settings) = (PanelCoreManager.GetInstance(), SettingMgr.GetInstance().cfg_setting!.common!);
        // Stays set until the interface is shown again, so that hiding and showing run under the
        // same setting. The sign is created in between.
        settings.hide_ui_root = true;
        panels.ShowMain(show: false, checkAudio: false);
        var sign = HeadInfoManager.GetInstance().CreateSceneBubble(_boar.Position.X - 1.5f, _boar.Position.Y + 1, _boar.Position.Z, "Build here");
        panels.ShowMain(show: true, checkAudio: false);
        settings.hide_ui_root = false;
        CallLuaMethodManager.ShowTalkAlone(_boar.Id, 2);
        yield return Watch.Frames(2);
        yield return Watch.Picture("bubbles");
        // Checks the scale too, because an active object shrunk to zero would not be seen.
        Watch.Check(sign is { IsActive: true, Transform.LocalScale.X: > 0 }, "the sign should show afterwards");
        Watch.Check(Bubble() is { IsActive: true, Transform.LocalScale.X: > 0 }, "the boar should speak");
        yield return Watch.Seconds(4.5);
        Watch.Check(Bubble() is { IsActive: false }, "it should fall silent");
        CallLuaMethodManager.ShowTalkAlone(_boar.Id, 1);
        yield return Watch.Frames(2);
        Watch.Check(Bubble() is { IsActive: true }, "the same bubble should serve again");
    }

    private IEnumerator Plates()
    {
        _boar = Server.World.Spawn(Me.Scene!, Boar, Ahead(1.2f, 1.5f));
        // Neither this boar nor the bot gets a habit, as the distances compared below count on
        // both staying where they are put.
        _boar.Habit = null;
        var bot = Server.World.SpawnBot(Me.Scene!, "Wren", Ahead(-4, 8));
        bot.Habit = null;
        // The pet names its owner twice, by role here and by entity in the spawned data.
        var fox = new PBPetMainData { pet_sheet_id = 1, owner_role_id = Me.Data.role_main_data!.role_id };
        Server.World.Spawn(Me.Scene!, new PBEntityData { entity_type = (uint)EEntityType.Pet, owner_id = Me.Id, pet_main_data = fox, pos = Me.Data.pos });
        yield return Watch.Until(() => PlateOf(_boar) is { LocalScale.X: > 0 } && PlateOf(bot) is { LocalScale.X: > 0 }, "plates should come");
        yield return Settle();
        // The bot stands about 9 units away and the boar about 2. If either plate were missing,
        // the comparison with null would be false and the check would fail.
        Watch.Check(PlateOf(bot)?.LocalScale.X > PlateOf(_boar)?.LocalScale.X, "a plate further off should be scaled up");

        Server.World.Teleport(bot, Ahead(0, 28));
        // This pattern also accepts a plate that is gone altogether, not just one scaled to zero.
        yield return Watch.Until(() => PlateOf(bot) is not { LocalScale.X: > 0 }, "a far plate should vanish");
        Server.World.Teleport(bot, Ahead(-4, 6));
        yield return Watch.Until(() => PlateOf(bot) is { LocalScale.X: > 0 }, "it should come back");
    }

    private IEnumerator FollowTheGuide()
    {
        const string Notice = "MainInterfacePanel/Buttons/Notice";
        // Opens a guide and closes it within one script, so the step that follows must come up in
        // spite of that.
        Script("LuaFramework.PanelManager.ShowGuide('ShopPanel/Window', true) LuaFramework.PanelManager.CloseGuide()");
        Script($"GuidePanel.PointAt('{Notice}', 'Read the news of the day')");
        yield return WaitFor("GuidePanel/Mark");
        yield return Watch.Seconds(0.6);
        yield return Watch.Picture("guide");

        // PointAt was called without saying whether the step is forced, and a press on another
        // button is still expected to do nothing.
        yield return Press("MainInterfacePanel/Buttons/Shop");
        Watch.Check(!PanelCoreManager.GetInstance().IsPanelActive("ShopPanel", realActive: false), "other buttons should not take the click");
        yield return Press(Notice);
        yield return WaitFor("NoticePanel");
        Watch.Check(!PanelCoreManager.GetInstance().IsPanelActive("GuidePanel", realActive: false), "the click should end the step");
        // Closes the panel that the click has opened, so that it does not cover the controls used
        // next.
        Script("NoticePanel.OnClickCloseBtn()");
    }

    private IEnumerator Aim()
    {
        yield return Watch.Tap(Key.Tab);
        Watch.Check(UserTargetMgr.GetInstance().mTargetId == _boar.Id && IsThere("StatusPanel/Target"), "Tab should choose the boar");
        yield return Watch.Seconds(0.4);

        // The three places are read before the first press, so both aims use the same points.
        var button = PlaceOf(Find(Ring + "/item_skill_2")!);
        var aimed = button + new Vector2(-10, 55);
        var cancel = PlaceOf(Find(Bar + "/cancel_area")!);
        yield return Finger(isDown: true, button);
        yield return Slide(button, cancel);
        yield return Settle();
        yield return Watch.Picture("cancelling");
        yield return Finger(isDown: false, cancel);
        // Three signs that nothing was cast: no common cooldown, no request at the server, and the
        // cancel area put away again.
        Watch.Check(!User.useSkillModule!.IsInCommonCDStaus() && !WasCast(FallingStar) && !Find(Bar + "/cancel_area")!.IsActive,
            "a release in the area should only end the aim");

        yield return Finger(isDown: true, button);
        // This time the finger passes through the cancel area and leaves it before the release, so
        // the visit alone must not end the aim.
        yield return Slide(button, cancel);
        yield return Slide(cancel, aimed);
        yield return Settle();
        yield return Watch.Picture("aiming");
        yield return Finger(isDown: false, aimed);
        yield return Cast(FallingStar);
        // Counts over both aims, so a late request from the cancelled one would show up as a
        // second cast.
        Watch.Check(Casts.Count(cast => cast.skill_id == FallingStar) == 1, "only the second aim should cast");
        yield return Watch.Until(() => TextOf(Ring + "/item_skill_2/Button/cd_time") != "", "the cooldown should show");
    }

    /// <summary>
    /// Taps each key until its skill is cast. A skill that is already among the casts gets no tap
    /// at all, so the calls name skills that earlier parts have not used.
    /// </summary>
    private IEnumerator UseKeys(params (Key Key, int Skill)[] keys)
    {
        foreach (var (key, skill) in keys)
        {
            // A key does nothing while another skill still runs.
            for (int taps = 0; taps < MostTaps && !WasCast(skill); taps++)
            {
                yield return Watch.Tap(key);
                yield return Watch.Seconds(0.3);
            }
            // Returns at once after a success; when the taps have run out, this is the wait that
            // fails with the skill's name.
            yield return Cast(skill);
        }
    }

    private IEnumerator CallThePetFromTheSaddle()
    {
        yield return Watch.Until(() => User.propertyModule.fightMode != 0, "there should still be a fight");

        // A blow that still waits would get the player off again.
        yield return Watch.Until(() => !User.m_SkillModule.isCastingSkill && User.useSkillModule!.GetCacheSkillId() == 0, "the player should have struck");
        yield return Watch.Tap(Key.R);
        yield return Watch.Until(() => User.isRiding && !Find(Ring)!.IsActive, "the skills should make room for the rider");
        yield return Watch.Seconds(1);
        // The first press is expected to get the player off the mount. If it has led to the pet's
        // skill as well, UseKeys below finds the cast and taps no more.
        yield return Watch.Tap(Key.E);
        yield return Watch.Until(() => !User.isRiding, "the pet's key should get the player off the mount");
        yield return UseKeys((Key.E, Foxfire));
    }

    private IEnumerator Mecha()
    {
        var mecha = Find(Bar + "/root/skill_root/item_skill_mecha")!;
        // Asks for the button's own switch, so that a skill bar which is away as a whole cannot
        // make this check pass.
        Watch.Check(!mecha.ActiveSelf, "without its skill the mecha's button should be away");
        yield return Watch.Tap(Key.Tab);
        var skill = SkillSlotMgr.GetInstance().CreateSkillData(Whirlwind);
        mecha.GetComponent<UIMechaSkillItem>()!.SetSkillData(UIMechaSkillItem.MECHA_BIANSHEN_SLOT, skill);
        Watch.Check(mecha.Transform.Find("skill_root/skill_item/Button")!.Owner.IsActive, "with it the button should come");
    }

    private IEnumerator HideParts()
    {
        var bar = Find(Bar + "/root")!.Transform;
        foreach (bool isShown in (bool[])[false, true])
        {
            // The event carries the part's name and whether it is shown. The doubled braces become
            // the Lua table's single ones.
            Script($"CallHostFromLua.PushEvent(11157, true, 0, {{ 'skillbar_panel', {(isShown ? "true" : "false")} }})");
            yield return Watch.Seconds(0.4);
            // Folding away works by scale and not by switching off, so the bar is compared with
            // exactly 0 or 1.
            Watch.Check(bar.LocalScale.X == (isShown ? 1 : 0), $"scripts should {(isShown ? "bring the skill bar back" : "fold the skill bar away")}");
        }

        bool IsShown(string part) => Find("MainWindowPanel/root/" + part)!.IsActive;
        // Entries are parted by semicolons, each a name and a value. The last one has no value and
        // must not upset the others.
        Script("CallHostFromLua.PushEvent(11156, true, 0, { 'PRo_Rocker,False;battery_panel,true;nonsense' })");
        Watch.Check(!IsShown("PRo_Rocker") && IsShown("battery_panel"), "scripts should hide the stick alone");
        Script("CallHostFromLua.PushEvent(11156, true, 0, { 'battery_panel,no' })");
        // The second message does not mention the stick, and that alone must bring it back. The
        // value "no" hides a part just as "False" did.
        Watch.Check(IsShown("PRo_Rocker") && !IsShown("battery_panel"), "each message should state all that is hidden");
        yield return CatchUp();
    }

    // What happens while a part is away shows when it is back.
    private IEnumerator CatchUp()
    {
        var (window, look) = (Find("MainWindowPanel")!, Find("MainWindowPanel/root")!.GetComponent<CanvasGroup>()!);
        Push(ClientEventID.GE_OpenFuncBtnPanel);
        yield return Watch.Seconds(0.5);
        Watch.Check(look.Alpha < 0.1f, "the window should make room for the buttons");
        // The window is off while both messages go out, so it has to find out the current state
        // when it is switched on again.
        window.SetActive(false);
        Push(ClientEventID.GE_CloseFuncBtnPanel, false);
        GameSceneManager.GetInstance().SetForceShowHud(1);
        Push(ClientEventID.CE_AreaForceShowHudChange);
        yield return Watch.Seconds(0.2);
        window.SetActive(true);
        yield return Watch.Seconds(0.5);
        Watch.Check(look.Alpha > 0.9f, "the window should come back after the buttons");
        // Waits past the time after which ComeAndGo saw the skills leave, so they are still there
        // just because the place demands them.
        yield return Watch.Seconds(SettingMgr.GetInstance().recover_hud_time + 0.5);
        Watch.Check(Find(Ring)!.IsActive, "skills that a place calls for should stay");
        // The same key mounts and then dismounts, and the skills must be the opposite of riding
        // both times.
        foreach (bool rides in (bool[])[true, false])
        {
            yield return Watch.Tap(Key.R);
            yield return Watch.Until(() => User.isRiding == rides && Find(Ring)!.IsActive != rides, $"the skills should {(rides ? "make room for the rider" : "come back")}");
        }
        yield return Watch.Tap(Key.Tab);
        yield return Watch.Seconds(SettingMgr.GetInstance().recover_hud_time + 0.5);
        Watch.Check(Find(Ring)!.IsActive, "they should stay as before the ride");
    }

    private static void Push(int eventId, params object[] values) => ClientEventManager.GetInstance().PushEvent(eventId, isImmediately: true, 0, values);

    private IEnumerator ChoosePets()
    {
        const int Fox = 1, Fawn = 2, Empty = (int)UIPetItem.EPetSlotType.IsEmpty;
        // Replaces the script functions that the client asks about pets: two pets are equipped,
        // and the slot type is reported as empty. With two dollar signs, double braces insert a C#
        // value and single ones stay Lua tables, so the first function returns { 1, 2 }. The event
        // comes last, when the new answers are in place.
        Script($$"""
            function CallMethodFromCS.GetEquipPetIDList() return { {{Fox}}, {{Fawn}} } end
            function CallMethodFromCS.GetPetSkillSlotType() return {{Empty}} end
            function CallMethodFromCS.OpenPartnerFightPanel() IsChoosingPets = true end
            function WantsPets() return IsChoosingPets end
            CallHostFromLua.PushEvent(3981, true, 0, {})
            """);
        yield return Press(Bar + "/item_change/Button");
        // Two pets leave the third slot empty, so this press should call OpenPartnerFightPanel,
        // which sets the flag that WantsPets returns.
        yield return Press(Bar + "/root/skill_root/pet_skill/root/pet3/Button");
        yield return Watch.Picture("pets");
        Watch.Check(IsThere(Bar + "/root/skill_root/pet_skill/root/pet2/Button/skill_mask"), "the second pet should have a slot");
        Watch.Check(Util.Invoke<bool>("WantsPets"), "an empty slot should lead to the choice of pets");
    }

    private IEnumerator Numbers()
    {
        const int Damage = 1, Critical = 8, Heal = 10;
        yield return Watch.Seconds(1);
        var boar = Server.World.Spawn(Me.Scene!, Boar, Ahead(2.5f, 1.5f));
        yield return Watch.Until(() => PlateOf(boar) != null, "another boar should come");
        yield return Watch.Tap(Key.Tab);
        // The four numbers start 0.15 s apart, so the first has to be still running when they are
        // counted after about 0.6 s.
        foreach (var (target, kind, amount) in new[] { (boar.Id, Damage, 128), (Me.Id, Heal, 50), (boar.Id, Critical, 2046), (Me.Id, Damage, 17) })
        {
            HeadInfoManager.GetInstance().ShowHeadInfo(Me.Id, target, kind, amount, 0, "", 0, 0, 0);
            yield return Watch.Seconds(0.15);
        }
        yield return Watch.Picture("fight");
        Watch.Check(Texts.RunningItems.Count >= 4, "the numbers should rise");

        // The boar may run, so the number is held against its head when both have been placed for the frame. It may also end on the way.
        HeadInfoManager.GetInstance().ShowHeadInfo(Me.Id, boar.Id, Damage, 3, 0, "", 0, 0, 0);
        yield return Watch.Until(() => Texts.RunningItems.Any(text => text.entityID == boar.Id), "a number should rise above the boar");
        // Takes the last match, because the earlier numbers for this boar may still be running.
        var following = Texts.RunningItems.Last(text => text.entityID == boar.Id);
        following.headBarInfo!.m_IsFollowUser = true;
        yield return WaitForEndOfFrame.Instance;
        Vector3? offset = null;
        // Ends early when the item no longer belongs to this boar, since its position would then
        // say nothing about following.
        for (int frame = 0; frame < 6 && following.entityID == boar.Id; frame++)
        {
            // The first frame sets the offset and so compares it with itself; the later frames are
            // the real test.
            offset ??= OffsetOf(following);
            Watch.Check(Vector3.Distance(offset.Value, OffsetOf(following)) < 0.05f, "a number that follows should not jump about");
            yield return WaitForEndOfFrame.Instance;
        }
        foreach (bool isShown in (bool[])[false, true])
        {
            Texts.Owner.SetActive(isShown);
            Watch.Check(Texts.RunningItems.All(text => text.Owner.IsActive == isShown), "no number should hang in the air while their panel is hidden");
        }
        // Waits for the list to empty, so that no number from here runs on into the next part.
        yield return Watch.Until(() => Texts.RunningItems.Count == 0, "the numbers should end");
    }

    /// <summary>
    /// The gap between a number and the bone it is tied to, in world space. The entity must still
    /// exist, as a missing one is not handled.
    /// </summary>
    private static Vector3 OffsetOf(UIHeadDynamicInfo number)
    {
        var head = EntityManager.GetInstance().GetEntity<CharacterEntity>(number.entityID)!.entityDisplay;
        return number.Transform.Position - head.GetBonePosition(SettingMgr.GetInstance().headinfo_stickbone, 0);
    }
}
