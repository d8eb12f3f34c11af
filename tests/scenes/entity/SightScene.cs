/*
 * Hides five entities in twelve ways and compares the signs that remain of them with a model of
 * who should be hidden. Steps sets the stage, notes which signs each entity has while nothing
 * hides it, then begins and ends the ways singly and in random order. The model is a set of (way,
 * id) pairs: an entity counts as hidden while any pair names it, and Agree polls the client until
 * that holds. Two checks that no longer need the model follow, one on choosing among the dead and
 * one on losing a driver.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Client.Scene;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Rendering;
using PBProto;
using Solen.Common;
using static PBProto.EFightActionType;
using static Watched.FightReports;

namespace Watched;

/// <summary>
/// Every way to hide somebody takes away all that would tell where it is, and gives nothing back that another way still hides: for the player,
/// another player, a monster, a townsperson and the player's pet.
/// </summary>
public sealed class SightScene : KindsScene
{
    private const int Boar = 2001, Deer = 1, Bound = 2, Unseen = 6, Nobody = 999, Line = 77;

    /// <summary>
    /// Steps fills these in after spawning. Signs and Ways read them at each call, so neither may
    /// be used before that.
    /// </summary>
    private int _me, _friend, _boar, _elder, _pet;

    /// <summary>A way to hide some of them. Its end also takes back what the ways that it outweighs say of them.</summary>
    private sealed record Way(string Name, int[] Hidden, Action Begin, Action End, string[]? Outweighed = null)
    {
        /// <summary>
        /// The pairs are value tuples and compare by content, so the reasons of a freshly built Way
        /// match those stored from an earlier one.
        /// </summary>
        public IEnumerable<(string Way, int Id)> Reasons => Hidden.Select(id => (Name, id));
    }

    /// <summary>Something that tells of somebody who can be seen. Not everybody has all of them.</summary>
    private sealed record Sign(string Name, Func<int, bool> IsThere);

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        // The four places used here lie at least 2.5 units apart. The signs for effects and blob
        // shadows go by nearness, within 0.8 and 1 unit, so closer neighbours would be taken for
        // one another.
        yield return GoTo(50, 24);
        var friend = Server.World.SpawnBot(Me.Scene!, "Reed", At(46, 27));
        var boar = Spawn(Boar, 54, 27);
        boar.Habit = null;
        (_me, _friend, _boar, _elder) = (Me.Id, friend.Id, boar.Id, Spawn(Elder, 50, 26.5f).Id);
        _pet = SpawnPet(Me, new PBPetMainData { pet_sheet_id = 1 }).Id;
        int[] all = [_me, _friend, _boar, _elder, _pet];
        yield return Appear(all);
        yield return Watch.Seconds(0.5);
        foreach (int id in all)
            ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(id, EFightAction_BuffAdd, id, Bound, Bound, -1, 0, 1, 1)));
        // The sign called "line" looks up Line + id, so these three get a line that begins and
        // ends at themselves. The player and the pet get none here.
        foreach (int id in (int[])[_friend, _boar, _elder])
            SkillLineMgr.GetInstance().AddLine(new PBSkillLine { line_id = Line + id, sheet_id = 1, begin_entity_id = id, end_entity_id = id });
        yield return Settle();
        // The answers are thrown away. Asking for a speech bubble that is not there makes the
        // entity speak, and the bubble can then be found after the pause.
        Array.ForEach(all, static id => Array.Find(Signs, static sign => sign.Name == "speech bubble")!.IsThere(id));
        yield return Watch.Seconds(0.5);

        // Each kind of sign must be seen on at least one entity. A kind that nobody shows would
        // drop out of every later comparison without notice.
        yield return Within(3, () => Array.TrueForAll(Signs, sign => all.Any(sign.IsThere)), "there should be signs of every kind at the start");
        // An entity is later asked just for the signs it has now, so one that it lacks here can
        // never count as a fault.
        var usual = all.ToDictionary(static id => id, id => Signs.Where(sign => sign.IsThere(id)).ToArray());
        yield return Watch.Picture("seen");

        foreach (var way in Ways)
        {
            way.Begin();
            yield return Agree(usual, [.. way.Reasons], way.Name);
            way.End();
            yield return Agree(usual, [], $" the end of {way.Name}");
        }

        // The end of any other way gives them an alpha again, so it takes no part in what follows.
        foreach (int alpha in new[] { 0, 1 })
        {
            // With alpha 0 the filter below lets all ids through, so all five should be hidden.
            // With alpha 1 it lets none through, so all should show again.
            Array.ForEach(all, id => EntityManagerToLua.SetEntityAlpha(id, alpha));
            yield return Agree(usual, [.. all.Where(_ => alpha == 0).Select(static id => (" alpha", id))], $" an alpha of {alpha}");
        }

        // Fixed seeds repeat the same choices in each run, so a failing story can be played again.
        for (int seed = 1; seed <= 3; seed++)
            yield return EndInAnyOrder(usual, new Random(seed));
        // This declares the boar and the townsperson dead, so it has to come after the comparisons
        // that expect their usual signs.
        yield return ChooseTheLiving(boar.Position);
        yield return LoseTheDriver();
    }

    /// <summary>
    /// Toggles a random way in each of the first 25 steps, then ends whatever is still begun until
    /// no reason is left. The loop comes to an end because ending a way removes all pairs that bear
    /// its name.
    /// </summary>
    private IEnumerator EndInAnyOrder(Dictionary<int, Sign[]> usual, Random random)
    {
        HashSet<(string Way, int Id)> reasons = [];
        string story = "";
        for (int step = 0; step < 25 || reasons.Count > 0; step++)
        {
            // First finds a match here, because the loop goes on past step 25 just while reasons
            // remain, and each of them was taken from one of the Ways.
            var way = step < 25 ? Ways[random.Next(Ways.Length)] : Ways.First(way => reasons.Overlaps(way.Reasons));
            // A way counts as begun while at least one of its pairs is left, even if another way's
            // end has taken the rest.
            bool ends = reasons.Overlaps(way.Reasons);
            (ends ? way.End : way.Begin)();
            // Ending a way also drops the pairs of the ways it outweighs, but just for the ids it
            // hides itself. The end of " row" takes " named" from the boar and the townsperson,
            // while the player, the friend and the pet keep it, so the next pick of " named" still
            // ends it. The end of " named" clears " row" altogether, so the next pick of " row"
            // begins it afresh.
            if (ends)
                reasons.RemoveWhere(reason => reason.Way == way.Name || (way.Outweighed?.Contains(reason.Way) == true && way.Hidden.Contains(reason.Id)));
            else
                reasons.UnionWith(way.Reasons);
            // Way names start with a space, so the pieces join into a readable line such as "after
            // rules glass end of rules".
            story += $"{(ends ? " end of" : "")}{way.Name}";
            if (random.Next(3) == 0)
                story += ChangeBody((PlayerEntity)Body(random.Next(2) == 0 ? _me : _friend)!, random.Next(4));
            yield return Watch.Seconds(random.NextDouble() * 0.3);
            yield return Agree(usual, reasons, story);
        }
    }

    /// <summary>The next model must be as hidden as the one before.</summary>
    private static string ChangeBody(PlayerEntity player, int change)
    {
        // The guards keep riding and transforming apart. A ride asked of a transformed player, or
        // a boar asked of a rider, falls through to the default and reverts the transformation
        // instead.
        switch (change)
        {
            case 0 when !player.IsTransform():
                player.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 0);
                return " ride";
            case 1:
                player.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
                return " walk";
            case 2 when !player.isRiding:
                player.Transform2Npc(Boar, effect_id: 0, show_jump: false);
                return " boar";
            default:
                player.RevertTransform();
                return " oneself";
        }
    }

    /// <summary>Waits until exactly those tell of themselves whom nothing hides.</summary>
    private IEnumerator Agree(Dictionary<int, Sign[]> usual, HashSet<(string Way, int Id)> reasons, string when)
    {
        // The polled condition stores its latest answer here, so the check after the wait can name
        // the very signs that disagree.
        string fault = "";
        yield return Within(3, () => (fault = Fault()) == "", "");
        Watch.Check(fault == "", $"{fault} after{when}");

        string Fault()
        {
            List<string> faults = [];
            foreach (var (id, signs) in usual)
            {
                bool isHidden = reasons.Any(reason => reason.Id == id);
                foreach (var sign in signs)
                {
                    // Equality is the fault: a sign that is there though its entity is hidden
                    // (true, true), or one that is missing though nothing hides it (false, false).
                    if (sign.IsThere(id) == isHidden)
                        faults.Add($"the {sign.Name} of {Body(id)!.GetType().Name} should {(isHidden ? "not " : "")}be there");
                }
            }
            return string.Join(", ", faults);
        }
    }

    private IEnumerator ChooseTheLiving(Vector3 place)
    {
        var targets = UserTargetMgr.GetInstance();
        var next = Server.World.Spawn(Me.Scene!, Boar, place + Vector3.UnitX);
        next.Habit = null;
        yield return Appear(next.Id);
        CallHostFromLua.OnEntityStateChange(_boar, (int)EEntityStateType.EEntityState_Death);
        CallHostFromLua.OnEntityStateChange(_elder, (int)EEntityStateType.EEntityState_Death);
        var choice = ShortcutOptionManager.GetInstance();
        // Earlier hits are cleared so that just these two compete. The dead boar goes in first, so
        // a choice that simply took the first hit would fail. The target is read straight after
        // Dispose, without a frame between.
        choice.ClearHitEntityList();
        choice.AddHitEntity(Body(_boar));
        choice.AddHitEntity(Body(next.Id));
        choice.Dispose();
        Watch.Check(targets.mTargetId == next.Id, "a tap should choose the living boar behind the dead one");
        Watch.Check(Entities.GetNeaybyNpcEntityID() != _elder, "the dead should not be there to talk to");
    }

    /// <summary>A talk leaves the player's seat alone. From behind somebody who vanishes, the player gets off.</summary>
    private IEnumerator LoseTheDriver()
    {
        var driver = (PlayerEntity)Body(_friend)!;
        // The random steps may have left either player riding or transformed, so both are set back
        // before the friend gets a fresh mount.
        User.RevertTransform();
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        driver.RevertTransform();
        driver.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Settle();
        User.SetMultiMountRide(_friend, "pillion", change_data: true);
        yield return Settle();
        // This talk hides the friend and the pet but not the player, so the passenger must stay
        // both seated and visible while its driver is out of sight.
        EntityManagerToLua.TalkNpcStartHidePlayer();
        yield return Watch.Seconds(0.3);
        Watch.Check(User.IsUnderControlDrive() && User.WatchedTrans!.Owner.IsActive, "the player should be seen in its own talk, behind its friend");
        EntityManagerToLua.TalkNpcEndShowPlayer();
        EntityManagerToLua.SetEntityActive(_friend, 0);
        yield return Watch.Seconds(0.3);
        Watch.Check(!User.IsUnderControlDrive() && User.trans!.Owner.IsActive, "the player should stand where its driver has vanished");
        EntityManagerToLua.SetEntityActive(_friend, 1);
        yield return Settle();
        Watch.Check(!User.IsUnderControlDrive(), "and should not be taken back");
    }

    /// <summary>
    /// Asking is not free of effects: the bubble sign may make the entity speak, and the target
    /// sign sets a target and forgets it. Body, effect and blob shadow need an entity that exists,
    /// as they read it without a null check. A body counts just when its model is active and at
    /// least one renderer in it is enabled.
    /// </summary>
    private static Sign[] Signs =>
    [
        new("body", static id => Body(id)!.curInstance is { isFake: false, Owner.IsActive: true, Presence: > 0, actorObj: { IsActive: true } model }
            && model.GetComponentsInChildren<Renderer>().Exists(static part => part.IsActiveAndEnabled)),
        new("name plate", static id => SceneObject.FindComponents<HeadInfoUpdater>().Any(plate => plate.m_EntityId == id && plate.Owner.IsActive)),
        new("speech bubble", static id =>
        {
            // Each one goes by itself after a while.
            if (BubbleOf(id) is { } bubble)
                return bubble.m_bShow;
            // The answer is still no this time, and a later poll can find the new bubble. Agree
            // therefore has to ask repeatedly. For a hidden entity no is the expected answer.
            Script($"require('Logic/Bubbles').Say({id}, 'Hello')");
            return false;
        }),
        new("effect", static id => SceneObject.FindComponents<FxInstance>().Any(fx => fx.particleObj is { IsActive: true } && Zk_Utils.GetDistance(fx.Transform.Position, Body(id)!.position) < 0.8f)),
        new("blob shadow", static id => ShadowDraw.instance!.shadows.ToArray().Any(blob => Vector3.Distance(blob.Translation, Body(id)!.position) < 1)),
        new("line", static id => SkillLineMgr.GetInstance().GetLine(Line + id)?.m_Fx is { particleObj.IsActive: true }),
        new("target", static id =>
        {
            // An entity may end up as either kind of target, so both ids are compared. Forgetting
            // it afterwards keeps this question from influencing the next one.
            var targets = UserTargetMgr.GetInstance();
            targets.SetTargetForUserEntity(id);
            bool isChosen = targets.mTargetId == id || targets.mFriendTargetId == id;
            targets.Forget(id);
            return isChosen;
        }),
        new("search", static id => Entities.GetEntityByCanSelect([id])!.Count > 0),
        new("talk", static id => Entities.GetNeaybyNpcEntityID() == id),
    ];

    /// <summary>
    /// The underscore belongs to the match: without it, id 5 would also find the bubble of id 15.
    /// </summary>
    private static UIEntityFollow? BubbleOf(int id)
        => SceneObject.FindComponents<UIEntityFollow>().FirstOrDefault(bubble => bubble.Owner.Name.EndsWith($"_{id}") && bubble.Owner.IsActive);

    /// <summary>
    /// The id lists are what the test expects to vanish. Outweighed entries refer to other ways by
    /// name, leading space included, and hold in one direction: " named" and " row" cancel " all
    /// but one" when they end, but its own end cancels neither.
    /// </summary>
    private Way[] Ways
    {
        get
        {
            int[] others = [_friend, _boar, _elder, _pet], all = [_me, .. others], creatures = [_boar, _elder];
            return
            [
                Each(" rules", all, static (id, hides) => EntityManagerToLua.SetEntityActive(id, hides ? 0 : 1)),
                Each(" switch", all, static (id, hides) => EntityManagerToLua.EnableEntityVisible(id, hides ? 0 : 1)),
                Each(" glass", all, static (id, hides) => EntityManagerToLua.PlayEntityAlpha(id, hides ? 0 : 1)),
                Each(" named", all, static (id, hides) => (hides ? (Action<int>)EntityManagerToLua.HideEntityById : EntityManagerToLua.RecoverEntityById)(id), " row", " all but one"),
                Each(" row", creatures, static (id, hides) => EntityManagerToLua.SetEntityActiveByNpcID(Body(id)!.GetSheetID(), !hides), " named", " all but one"),
                Each(" buff", [_friend], static (id, hides) => ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(hides
                    ? Act(id, EFightAction_BuffAdd, id, Unseen, Unseen, -1, 0, 1, 1) : Act(id, EFightAction_BuffRemove, Unseen)))),
                new(" all but one", all, static () => EntityManagerToLua.HideEntityExceptByEntityId(Nobody), static () => EntityManagerToLua.RecoverEntityExceptByEntityId(Nobody)),
                new(" talk", [_friend, _pet], EntityManagerToLua.TalkNpcStartHidePlayer, EntityManagerToLua.TalkNpcEndShowPlayer),
                new(" skill", others, static () => Entities.DisableEntityByDistance(0), static () => Entities.SetAllEntityShowState(EEntityShowState.ShowFull)),
                new(" partners", all, static () => Entities.HideEntityExceptByEntityType(EEntityType.ForceField), Entities.PartnerActionShowEnd),
                new(" special attack", [_pet], Entities.XPShowCloseUsePetAndMagic, Entities.XPEndShowUsePetAndMagic),
                new(" photo", [_me], static () => Entities.ChangeUserShadowShowState(false), static () => Entities.ChangeUserShadowShowState(true)),
            ];
        }
    }

    /// <summary>
    /// Begin and End call the same action for one id after another, with true and then false.
    /// Without further names outweighed is an empty array, whereas ways built directly leave it
    /// null, so its reader allows for both.
    /// </summary>
    private static Way Each(string name, int[] hidden, Action<int, bool> hide, params string[] outweighed)
        => new(name, hidden, () => Array.ForEach(hidden, id => hide(id, true)), () => Array.ForEach(hidden, id => hide(id, false)), outweighed);
}
