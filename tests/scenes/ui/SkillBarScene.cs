/*
 * Plays through the rarer cases of the skill bar with a real client and a test server: it hands
 * out skills, feeds keys, mouse and touches, and checks which buttons show and which casts the
 * server received. Steps prepares the player, a boar and the listeners, and then runs the cases
 * one after another. They share the player, his skills and cooldowns. The lists of casts and heard
 * events grow over the whole scene, and some checks compare them with fixed totals, so the cases
 * cannot be reordered freely. A case that changes skills, buffs or settings mostly puts them back
 * for the next.
 */
using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.Combat;
using Client.Config;
using Client.Core;
using Client.Net;
using Client.UI;
using Engine;
using Engine.Window;
using PBProto;
using Sample.Server;
using Solen.Common.ClientEvent;
using Solen.Common.Config;
using static PBProto.EFightActionType;
using static PBProto.FIGHT_MOD_MSGID;
using static Watched.FightReports;

namespace Watched;

/// <summary>What the skill bar shows only to some players: steered and held skills, energy, two skills in one place, marriage, and other shapes.</summary>
public sealed class SkillBarScene : KindsScene
{
    private const int Boar = 2001, HiddenKnives = 13, BoarsRage = 14;
    /// <summary>
    /// Skill ids. The usual skills 111, 112, Star (113) and 115 lie in slots 1 to 4 and appear in
    /// the ring as item_skill_0 to item_skill_3, so a button's number is one less than its slot.
    /// Slot 0 is the attack.
    /// </summary>
    private const int Slash = 101, Star = 113, Whirl = 114, Rush = 116, Knife = 117, FireRain = 118, ToYourSide = 121, ComeToMe = 122;
    /// <summary>
    /// Slots, not skills: they are the first number of each pair passed to Give. Marriage has two
    /// neighbouring slots, 300 and 301.
    /// </summary>
    private const int Special = 257, SecondRoll = 258, FirstOfMarriage = 300, Extern = 9997, TankEntry = 9998;
    private const string Bar = "MainWindowPanel/root/skillbar_panel", Group = Bar + "/root/skill_root", Ring = Group + "/ak_root";

    private WorldEntity _boar = null!;

    private FightMessages Fights => Server.Module<FightMessages>();

    /// <summary>
    /// Two orders matter here. Listening starts before the first event is expected. Hold expects no
    /// cast of 112 and exactly one of Star since the scene began, so it has to come before the
    /// steps that cast them, AimWithoutEffects and AimWhatATalentHasChanged.
    /// </summary>
    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        ShareClock();
        ListenTo("TryUseMarrySkill", "OnLongPressSkill", "OnLongPressSkillEnd");
        var place = User.position;
        _boar = Spawn(Boar, place.X + 2, place.Z);
        _boar.Habit = null;
        yield return Appear(_boar.Id);
        yield return Watch.Tap(Key.Tab);
        yield return Settle();

        yield return Marry();
        yield return Steer();
        yield return Hold();
        yield return AimWithoutEffects();
        yield return AimWhatATalentHasChanged();
        yield return ShareAPlace();
        yield return RollAgain();
        yield return BreakOffWhatIsAimed();
        yield return EndTheFightWhileAiming();
        yield return TurnTheRing();
        yield return ChangeShape();
        yield return SitInATank();
    }

    /// <summary>
    /// Hands a report straight to the client, as if a fight had produced it. A buff added this way
    /// stays until a second report removes it, so callers send both.
    /// </summary>
    private static void Play(params PBFightAction[] actions) => ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(actions));

    /// <summary>
    /// For parts that must exist: a wrong path ends in a null reference, not in a failed check.
    /// </summary>
    private static T Part<T>(string path) where T : Component => Find(path)!.GetComponent<T>()!;

    /// <summary>
    /// Lets the server handle what is waiting, then returns all casts of this skill since the scene
    /// began. Callers that run after an earlier cast therefore note the count first and wait for it
    /// to grow.
    /// </summary>
    private List<PBMsgUseSkillRequest> CastsOf(int skill)
    {
        LetServerAnswer();
        return Server.Received.Of<PBMsgUseSkillRequest>(MSGID_FIGHT_USESKILL_REQUEST).FindAll(cast => cast.skill_id == skill);
    }

    /// <summary>
    /// Fills slots on the server and waits until the client shows the same. Skill 0 empties a slot:
    /// the client then has no data for it, the id is null, and null is what the comparison expects.
    /// Without that case the wait for an emptied slot would not end.
    /// </summary>
    private IEnumerator Give(params (int Slot, int Skill)[] skills)
    {
        Fights.GiveSkills(Me, skills);
        yield return Watch.Until(() => Array.TrueForAll(skills, given =>
            SkillSlotMgr.GetInstance().GetSkillDataBySlot(User.entityID, given.Slot)?.GetSkillID() == (given.Skill == 0 ? null : given.Skill)), "the skills should come");
        yield return Settle();
    }

    /// <summary>
    /// Called right before a step uses the bar, because the skills leave the screen when a fight is
    /// over, as EndTheFightWhileAiming shows.
    /// </summary>
    private IEnumerator KeepFighting()
    {
        yield return Watch.Tap(Key.Tab);
        yield return Watch.Seconds(0.4);
    }

    private IEnumerator Marry()
    {
        const string Skill = Group + "/marry_skill/skill/Button", Choice = Group + "/marry_skill/expand";
        // The button has to exist and be inactive. If it were missing, the value would be null and
        // the check would fail as well.
        Watch.Check(Find(Group + "/marry_skill/skill")?.ActiveSelf == false, "single players should have no marriage skill");
        // The second of the two slots is filled first, to show that the button does not depend on
        // the first one.
        yield return Give((FirstOfMarriage + 1, ComeToMe));
        yield return KeepFighting();
        Watch.Check(IsThere(Skill), "one skill should have a button, whatever its place");
        yield return Give((FirstOfMarriage, ToYourSide));
        yield return KeepFighting();
        yield return Press(Skill);
        // Nothing heard yet means that the press opened the choice without using a skill.
        Watch.Check(IsThere(Choice) && Heard("TryUseMarrySkill") == "", "of two skills one should be chosen first");
        yield return Watch.Picture("1-marriage");
        yield return Press(Choice + "/skill_1/Button");
        // The event carries the slot, not the skill: skill_1 stands for 300 + 1, where ComeToMe
        // lies. What was heard adds up, so the next use makes it "301 301".
        Watch.Check(!IsThere(Choice) && Heard("TryUseMarrySkill") == "301", "the choice should be used");
        yield return Give((FirstOfMarriage, 0));
        yield return Press(Skill);
        Watch.Check(Heard("TryUseMarrySkill") == "301 301", "the only skill should need no choice");
    }

    /// <summary>
    /// Moves first and changes the button a frame later, so the bar sees the pointer arrive before
    /// the press. When lifting at another place, the move counts as a drag with the button still
    /// down, which is how aims are led.
    /// </summary>
    private IEnumerator Finger(bool isDown, Vector2 place)
    {
        Input.FeedMouseMove(place);
        yield return null;
        Input.FeedMouseButton(0, isDown, place);
        yield return null;
    }

    /// <summary>
    /// Compares angles in radians across the turn. For 6.25 and 0.05 the plain difference is 6.2,
    /// but the remainder by a full circle is about -0.08, which is within the 0.1 allowed.
    /// </summary>
    private static bool Faces(float angle) => MathF.Abs(MathF.IEEERemainder(angle - Zk_Utils.Vector3ToAngle(User.forward), MathF.Tau)) < 0.1f;

    private IEnumerator Steer()
    {
        const string Skill = Group + "/extern_skill/item_skill_extern";
        // Counts the lit points out of eight places. Places that are missing or unlit do not
        // count, so a full store of five gives 5, and 2 after the cast.
        int Full() => Enumerable.Range(0, 8).Count(i => Find($"{Skill}/energy/point{i}/full") is { IsActive: true });
        yield return Give((Extern, FireRain));
        yield return KeepFighting();
        Watch.Check(Full() == 5 && !Find(Skill + "/Button/locked_cike")!.ActiveSelf, "the energy should be full");

        var button = PlaceOf(Find(Skill)!);
        yield return Finger(isDown: true, button);
        // This skill is cast when the finger goes down, not when it lifts, so the finger stays
        // down from here on while the skill runs.
        yield return Watch.Until(() => CastsOf(FireRain).Count == 1, "the skill should begin while the finger rests");
        Watch.Check(Faces(CastsOf(FireRain)[0].angle), "who aims at its own feet should not turn");
        yield return Watch.Until(() => User.skillModule.GetSkillLogicID() == FireRain, "it should run");
        Input.FeedMouseMove(button + new Vector2(-40, 40));
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("2-steered");
        LetServerAnswer();
        var reports = Server.Received.Of<PBMsgSkillTargetPositionReport>(MSGID_FIGHT_SKILL_TARGET_POSITION_REPORT);
        // The pattern needs at least two reports. The first and the last must lie more than two
        // units apart, which shows that the target went on moving with the finger after the cast.
        Watch.Check(reports is [var first, .., var last] && Vector3.Distance(first.target_position.ToVector3(), last.target_position.ToVector3()) > 2,
            "the finger should lead the skill");
        Watch.Check(Full() == 2 && Find(Skill + "/Button/locked_cike")!.ActiveSelf, "the skill should cost energy");

        // In the area where other aims are cancelled as well as elsewhere.
        var area = PlaceOf(Find(Bar + "/cancel_area")!);
        Input.FeedMouseMove(area);
        yield return Watch.Seconds(0.2);
        yield return Finger(isDown: false, area);
        yield return Watch.Until(() => Server.Received.Count(MSGID_FIGHT_SKILL_ABORT_REQUEST) == 1 && User.skillModule.GetSkillLogicID() == 0, "lifting should end it");
        Watch.Check(!Find(Skill + "/joycon")!.ActiveSelf, "the stick should go");
    }

    private IEnumerator Hold()
    {
        yield return KeepFighting();
        var button = PlaceOf(Find(Group + "/item_skill_special")!);
        yield return Finger(isDown: true, button);
        yield return Watch.Until(() => User.skillModule.GetSkillLogicID() == Whirl, "the whirl should begin while the finger rests");
        // Long enough to bring up the tips of another skill, as the same wait does further down.
        // The held skill has to go on instead.
        yield return Watch.Seconds(1.5);
        Watch.Check(User.skillModule.isCastingSkill && Heard("OnLongPressSkill") == "", "it should go on, without tips");
        yield return Finger(isDown: false, button);
        yield return Watch.Until(() => User.skillModule.GetSkillLogicID() != Whirl, "lifting should end the whirl");

        // A skill that is neither aimed nor held tells about itself.
        yield return KeepFighting();
        button = PlaceOf(Find(Ring + "/item_skill_3")!);
        yield return Finger(isDown: true, button);
        yield return Watch.Seconds(1.5);
        yield return Finger(isDown: false, button);
        Watch.Check(Heard("OnLongPressSkill") == "115" && TipsEnded() == 1 && CastsOf(115).Count == 0, "a long press should only show tips");

        yield return KeepFighting();
        button = PlaceOf(Find(Ring + "/item_skill_1")!);
        yield return Finger(isDown: true, button);
        yield return Watch.Seconds(1.5);
        // Broken off before the finger lifts, so the lifting finds no aim that it could cast.
        Part<UISkillBarPanel>(Bar).AbortDragSkill();
        yield return Finger(isDown: false, button);
        Watch.Check(Heard("OnLongPressSkill") == "115 112" && TipsEnded() == 2 && CastsOf(112).Count == 0,
            "the tips of an aim that was broken off should go, too");
        yield return AimWithTwoFingers();
        yield return ExchangeWhatIsAimed();
    }

    private IEnumerator ExchangeWhatIsAimed()
    {
        // Star was just cast with two fingers. If it were still cooling down, it could not be cast
        // in its new place either, and the check at the end would pass for the wrong reason.
        yield return Watch.Until(() => !Part<UISkillBarItem>(Ring + "/item_skill_2").IsInCD(), "the other skill should be ready");
        yield return KeepFighting();
        int before = CastsOf(Star).Count;
        var item = Part<UISkillBarItem>(Ring + "/item_skill_1");
        yield return Finger(isDown: true, PlaceOf(item.Owner));
        yield return Watch.Until(item.IsDragSkill, "the skill should be aimed");
        // Slot 2 belongs to item_skill_1, the button under the finger, so the skill changes in the
        // middle of the aim.
        Fights.GiveSkills(Me, [(2, Star)]);
        yield return Watch.Until(() => item.GetSkillId() == Star, "another skill should take its place");
        yield return Finger(isDown: false, PlaceOf(item.Owner));
        yield return Watch.Seconds(0.3);
        Watch.Check(CastsOf(Star).Count == before && CastsOf(112).Count == 0, "neither should be cast when the finger lifts");
        // Gives 112 back to its slot, where later steps look for it.
        yield return Give((2, 112));
    }

    /// <summary>
    /// Aims two skills at once with separate touches. One is let go on its button and must be cast,
    /// the other is led to the cancel area and must not be. The area has to stay for as long as
    /// either finger aims, which the check between the two lifts covers.
    /// </summary>
    private IEnumerator AimWithTwoFingers()
    {
        yield return KeepFighting();
        var (first, second) = (PlaceOf(Find(Ring + "/item_skill_1")!), PlaceOf(Find(Ring + "/item_skill_2")!));
        Input.FeedTouch(1, TouchPhase.Began, first);
        Input.FeedTouch(2, TouchPhase.Began, second);
        yield return Watch.Until(() => Part<UISkillBarItem>(Ring + "/item_skill_1").IsDragSkill() && Part<UISkillBarItem>(Ring + "/item_skill_2").IsDragSkill(),
            "both skills should be aimed");
        Input.FeedTouch(2, TouchPhase.Ended, second);
        yield return Watch.Seconds(0.1);
        Watch.Check(Find(Bar + "/cancel_area")!.IsActive, "the skill that is still aimed can be cancelled");
        var area = PlaceOf(Find(Bar + "/cancel_area")!);
        Input.FeedTouch(1, TouchPhase.Moved, area);
        yield return Watch.Seconds(0.1);
        Input.FeedTouch(1, TouchPhase.Ended, area);
        // Exactly one, because no earlier step has cast Star.
        yield return Watch.Until(() => CastsOf(Star).Count == 1, "the skill that was let go should be cast");
        Watch.Check(Faces(CastsOf(Star)[0].angle), "who aims at its own feet should not turn");
        yield return Watch.Seconds(0.1);
        Watch.Check(CastsOf(112).Count == 0 && !Find(Bar + "/cancel_area")!.IsActive, "the cancelled skill should not be cast");
        yield return Watch.Until(() => !User.m_SkillModule.isCastingSkill, "the cast should come to its end");
    }

    private IEnumerator AimWithoutEffects()
    {
        // A setting for the whole client, so it is switched back as soon as the aim has been
        // checked.
        SystemSettingManager.DisableAllFx(true);
        yield return AimAtPlace(Ring + "/item_skill_2", Star);
        yield return Watch.Until(() => Faces(CastsOf(Star)[^1].angle), "the player should turn there");
        SystemSettingManager.DisableAllFx(false);
        yield return Watch.Until(() => !User.m_SkillModule.isCastingSkill, "the cast should come to its end");
    }

    private IEnumerator AimWhatATalentHasChanged()
    {
        // Makes the client's question for a talent's level return 1, which meets the level that
        // the entry below asks for.
        Script("function CallMethodFromCS.GetTalentLevel() return 1 end");
        // The list belongs to the skill's own row, so the added entry changes how 112 is aimed
        // until Clear empties the list again.
        var casts = SkillRows.Of(112)!.talent_cast;
        casts.Add(new CfgSkillCast
        {
            cast_type = ESkillCastType.ESkillCast_Position, cast_direction_fx = "fx_aim_spot", direction_fx_scale = 2.5f,
            talent = { new CfgSkillCastTalent { talent_id = 1, talent_level = 1 } },
        });
        yield return AimAtPlace(Ring + "/item_skill_1", 112);
        casts.Clear();
        yield return Watch.Until(() => !User.m_SkillModule.isCastingSkill, "the cast should come to its end");
    }

    /// <summary>
    /// Aims the skill on this button, leads it away and expects a new cast that lands more than two
    /// units from the player. It waits for the cooldown and for a running cast first, since either
    /// would keep the aim from starting.
    /// </summary>
    private IEnumerator AimAtPlace(string path, int skill)
    {
        var item = Part<UISkillBarItem>(path);
        yield return Watch.Until(() => !item.IsInCD() && !User.m_SkillModule.isCastingSkill, "the skill should be ready");
        yield return KeepFighting();
        int before = CastsOf(skill).Count;
        var button = PlaceOf(item.Owner);
        yield return Finger(isDown: true, button);
        yield return Watch.Until(item.IsDragSkill, "the skill should be aimed");
        // Finger moves before it lifts, so this leads the aim 60 pixels to the side and up or
        // down, and then lets go.
        yield return Finger(isDown: false, button + new Vector2(-60, 60));
        yield return Watch.Until(() => CastsOf(skill).Count > before, "the skill should be cast");
        Watch.Check(Vector3.Distance(CastsOf(skill)[^1].target_position.ToVector3(), User.position) > 2, "it should fall where the finger led it");
    }

    private IEnumerator RollAgain()
    {
        const string Attack = Bar + "/root/item_skill_atk/Button", Roll = Bar + "/root/item_skill_roll2";
        yield return Give((SecondRoll, Rush));
        yield return Watch.Until(() => IsThere(Roll) && !IsThere(Attack), "the second roll should take the place of the attack");
        yield return Press(Roll + "/Button");
        // The skill is still in its slot here, so it is the use that brings the attack back. The
        // slot is emptied afterwards.
        yield return Watch.Until(() => IsThere(Attack) && !IsThere(Roll), "once it is used the attack should be back");
        yield return Give((SecondRoll, 0));
    }

    /// <summary>
    /// Three things may end an aim: a menu, a cutscene and death. Each is undone before the next
    /// begins, because BreakOffAim needs a living player and a bar that can be used.
    /// </summary>
    private IEnumerator BreakOffWhatIsAimed()
    {
        void Show(bool isShown) => Script($"LuaFramework.PanelManager.ShowPanel('MenuPanel', {(isShown ? 1 : 0)})");
        yield return BreakOffAim("the menu", () => Show(true), () => IsThere("MenuPanel/Window"));
        Show(false);
        yield return Watch.Until(() => !IsThere("MenuPanel/Window"), "the menu should close");

        var cinema = CinemaManager.GetInstance();
        yield return BreakOffAim("a cutscene", () => cinema.PlayCutscene(1), () => cinema.IsPlayingCutscene(isReally: true));
        cinema.StopCurCutscene();
        yield return Settle();

        // The damage is meant to kill at one blow. The button of the panel that follows brings the
        // player back for the later steps.
        yield return BreakOffAim("death", () => Fights.Hurt(Me, 100000), () => User.IsDead());
        yield return WaitFor("FallenPanel/Window/Here");
        yield return Press("FallenPanel/Window/Here");
        yield return Watch.Until(() => !User.IsDead(), "the player should rise");
        yield return Settle();
    }

    /// <summary>
    /// Starts an aim, lets something interrupt it and lifts the finger afterwards. The text names
    /// the interruption in the messages, begin causes it, and hasBegun tells when it has really
    /// come.
    /// </summary>
    private IEnumerator BreakOffAim(string by, Action begin, Func<bool> hasBegun)
    {
        var item = Part<UISkillBarItem>(Ring + "/item_skill_2");
        yield return Watch.Until(() => !item.IsInCD() && !User.m_SkillModule.isCastingSkill, "the skill should be ready");
        yield return KeepFighting();
        int casts = CastsOf(item.GetSkillId()).Count;
        yield return Finger(isDown: true, PlaceOf(item.Owner));
        yield return Watch.Until(item.IsDragSkill, "the skill should be aimed");
        begin();
        yield return Watch.Until(hasBegun, $"{by} should come");
        // The aim must end while the finger is still down. Lifting earlier would end it as well
        // and prove nothing.
        yield return Watch.Until(() => !item.IsDragSkill(), $"{by} should end the aim");
        yield return Finger(isDown: false, PlaceOf(item.Owner));
        Watch.Check(CastsOf(item.GetSkillId()).Count == casts, $"{by} should keep the skill from being cast");
    }

    private IEnumerator EndTheFightWhileAiming()
    {
        var (bar, item) = (Part<UISkillBarPanel>(Bar), Part<UISkillBarItem>(Ring + "/item_skill_2"));
        yield return Watch.Until(() => !item.IsInCD() && !User.m_SkillModule.isCastingSkill, "the skill should be ready");
        yield return KeepFighting();
        User.UpdateFightMode(1);
        // Stays in the fight for longer than the bar's delay, so that the aim, and not the delay,
        // is what keeps the skills once the fight ends.
        yield return Watch.Seconds(SettingMgr.GetInstance().recover_hud_time + 1);
        yield return Finger(isDown: true, PlaceOf(item.Owner));
        yield return Watch.Until(item.IsDragSkill, "the skill should be aimed");
        User.UpdateFightMode(0);
        Watch.Check(bar.IsFightHudShow, "the skills should stay for as long as one is aimed");
        // Lifted over the cancel area, so that the aim ends without a cast.
        yield return Finger(isDown: false, PlaceOf(Find(Bar + "/cancel_area")!));
        yield return Watch.Until(() => !bar.IsFightHudShow, "then they should go");
    }

    /// <summary>
    /// Heard joins the events with spaces. Dropping empty entries makes an empty text count as 0,
    /// where a plain split would give 1.
    /// </summary>
    private static int TipsEnded() => Heard("OnLongPressSkillEnd").Split(' ', StringSplitOptions.RemoveEmptyEntries).Length;

    private IEnumerator ShareAPlace()
    {
        const string First = Ring + "/item_skill_0";
        Play(Act(Me.Id, EFightAction_BuffAdd, Me.Id, HiddenKnives, HiddenKnives, -1, 0, 1, 1));
        yield return KeepFighting();
        yield return Watch.Until(() => Find(First + "/Button/coexist")!.IsActive, "the second skill should have a badge");
        yield return Watch.Picture("3-badge");

        // The cast before this one may still be under way.
        for (int press = 0; press < 5 && CastsOf(Knife).Count == 0; press++)
        {
            // Up to five presses, a second apart. The loop stops as soon as the server has
            // received a cast of Knife, and the check after it fails if none came.
            yield return Press(First);
            yield return Watch.Seconds(1);
        }
        Watch.Check(CastsOf(Knife).Count > 0, "the second skill should be cast first");
        Play(Act(Me.Id, EFightAction_BuffRemove, HiddenKnives));
        yield return Watch.Until(() => !Find(First + "/Button/coexist")!.ActiveSelf, "the badge should go with its buff");
    }

    private IEnumerator TurnTheRing()
    {
        var ring = Find(Ring)!.Transform;
        foreach (int swipe in (int[])[1, 2])
        {
            yield return KeepFighting();
            LoginManager.GetInstance().m_RightFlag = swipe;
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RefreshSkillChangeRota);
            yield return null;
            yield return Watch.Seconds(0.1);
            // Read while the ring is still turning. It should be at rest again by the time of the
            // checks below, half a second later.
            float turned = ring.LocalEulerAngles.Z;
            yield return Watch.Seconds(0.5);
            // Angles run from 0 to 360, so a turn the other way shows up as a large number: -30
            // degrees reads as 330. Hence swipe 1 expects the lower half and swipe 2 the upper.
            Watch.Check(swipe == 1 ? turned is > 1 and < 180 : turned is > 180 and < 359, $"the ring should turn with the finger, not stand at {turned}");
            // The remainder lets both ends of the circle pass as rest: 359.8 becomes -0.2.
            Watch.Check(MathF.Abs(MathF.IEEERemainder(ring.LocalEulerAngles.Z, 360)) < 0.5f, "the ring should come to rest as it was");
        }
    }

    private IEnumerator ChangeShape()
    {
        // Slots 3 and 4 are emptied, so that the other shape has few skills and item_skill_3 can
        // be expected to be missing.
        yield return Give((0, Slash), (1, Rush), (2, Star), (3, 0), (4, 0));
        // Remembered now, because the button disappears with the change of shape while the finger
        // is still on it.
        var changeTarget = PlaceOf(Find(Bar + "/item_change/Button")!);
        yield return Finger(isDown: true, changeTarget);
        Play(Act(Me.Id, EFightAction_BuffAdd, Me.Id, BoarsRage, BoarsRage, -1, 0, 1, 1));
        yield return Watch.Until(() => IsThere(Bar + "/transform_skill/item_skill_1"), "another shape should have its own skills");
        yield return Settle();
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("4-shape");
        Watch.Check(!IsThere(Bar + "/root") && !IsThere(Bar + "/item_change/Button") && !IsThere(Bar + "/transform_skill/item_skill_3"),
            "it should have nothing else");
        // Lifts where the button was. The press must be forgotten although the button is no longer
        // there to notice the lifting.
        yield return Finger(isDown: false, changeTarget);
        Watch.Check(!UISkillBarPanel.s_PressHudFightArea, "no finger should seem to rest on a button that has gone");
        int before = CastsOf(Slash).Count;
        yield return Watch.Tap(Key.J);
        yield return Watch.Until(() => CastsOf(Slash).Count > before, "the attack key should use the first of them");

        Play(Act(Me.Id, EFightAction_BuffRemove, BoarsRage));
        // Fills the ring with the usual skills again. Slot 0 kept Slash all along.
        yield return Give((1, 111), (2, 112), (3, 113), (4, 115));
        yield return KeepFighting();
        yield return Watch.Until(() => IsThere(Ring + "/item_skill_3") && !IsThere(Bar + "/transform_skill"), "the usual skills should come back");
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("5-back");
    }

    private IEnumerator SitInATank()
    {
        yield return Give((TankEntry, Star));
        yield return KeepFighting();
        Watch.Check(IsThere(Group + "/tank_skill/Button/suggest_fx"), "without a limit of points the tank should be ready");
        // There are two objects called tank_skill: the entry button in the skill group, checked
        // above, and this panel directly under the bar. The panel is shown by hand, without
        // entering a tank, and then has to be refreshed to take up the skills.
        Find(Bar + "/tank_skill")!.SetActive(true);
        Part<UISkillBarPanel>(Bar).RefreshTankSkill();
        yield return Settle();
        yield return Watch.Picture("6-tank");
        // The first button takes the attack from slot 0, which is still Slash, and the other one
        // the skill given to TankEntry.
        Watch.Check(Part<UISkillBarItem>(Bar + "/tank_skill/item_skill_0").GetSkillId() == Slash
            && Part<UISkillBarItem>(Bar + "/tank_skill/intank_skill").GetSkillId() == Star, "the tank's buttons should show its skills");
    }
}
