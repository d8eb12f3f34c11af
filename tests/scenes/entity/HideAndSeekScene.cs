/*
 * Tests that hiding, dying and changes of looks don't disturb each other on the client. Steps
 * spawns a pet fox, a bot and a boar, whose ids the fields keep for all later parts.
 * KeepThePetAway, LieStill and CallThePetIntoTheWater play fixed cases, while DoAnything applies
 * random changes through Change, which notes the hiding ones in a dictionary that Check later
 * compares with what is seen. Bodies are looked up by id when needed.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Config;
using Client.Entity;
using Client.Script;
using Engine.Window;
using PBProto;
using Sample.Server;
using Solen.Common.Config;
using static PBProto.EFightActionType;
using static Watched.FightReports;

namespace Watched;

/// <summary>Whoever is hidden for several reasons comes back after the last, and the dead lie still, whatever becomes of their looks.</summary>
public sealed class HideAndSeekScene : KindsScene
{
    private const int Boar = 2001, Fox = 1, Deer = 1, Sword = 101, Fan = 102, Giant = 11;

    private int _fox;
    private int _friend;
    private int _boar;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return GoTo(50, 24);
        _fox = SpawnPet(Me, new PBPetMainData { pet_sheet_id = Fox }).Id;
        _friend = Server.World.SpawnBot(Me.Scene!, "Reed", At(48, 27)).Id;
        _boar = Spawn(Boar, 54, 27).Id;
        yield return Appear(_fox, _friend, _boar);
        yield return KeepThePetAway();
        yield return LieStill();
        for (int seed = 1; seed <= 3; seed++)
            yield return DoAnything(seed);
        yield return CallThePetIntoTheWater();
    }

    private IEnumerator KeepThePetAway()
    {
        // This alters the loaded sheet row itself, so it has to happen before the buff is received
        // below.
        SheetCfgManager.GetInstance().GetSheetConfigByID<CfgBuffSheet>(Giant)!.hide_pet = true;
        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(Me.Id, EFightAction_BuffAdd, Me.Id, Giant, Giant, -1, 0, 1, 1)));
        yield return Within(1, () => Body(_fox)!.isUseFake, "the buff should hide the fox");
        Moves.OnQingGong(1);
        // The leap needs a moment to begin, or the wait for its end could be met before it
        // started.
        yield return Watch.Seconds(0.3);
        yield return Within(8, () => !Moves.isQingGong, "the leap should end");
        yield return Watch.Seconds(0.5);
        Watch.Check(Body(_fox)!.isUseFake, "a leap should not bring it back");
        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(Me.Id, EFightAction_BuffRemove, Giant)));
        yield return Within(1, () => IsShown(_fox), "the fox should come back with the end of the buff");

        EntityManagerToLua.SetUserPetActive(0, 0);
        yield return Watch.Seconds(0.5);
        EntityManagerToLua.EnableEntityVisible(_fox, 1);
        // Three seconds let a fade that was not called off run to its end, so a fox that vanishes
        // late is noticed too.
        yield return Watch.Seconds(3);
        Watch.Check(IsShown(_fox), "a fox that is called back while it fades should stay");
    }

    private IEnumerator CallThePetIntoTheWater()
    {
        yield return GoTo(63, 76, yaw: 90);
        yield return Watch.Hold(Key.W, 3);
        Watch.Check(User.m_IsSwim, "the player should swim");
        // The second fox is another entity with another id, so the field must be replaced before
        // Body is asked for it.
        _fox = SpawnPet(Me, new PBPetMainData { pet_sheet_id = Fox }).Id;
        // Appear would not do here, since it waits for a visible body and this fox is expected to
        // stay hidden.
        yield return Watch.Require(() => Body(_fox) != null, "the fox should be called");
        yield return Watch.Seconds(1);
        Watch.Check(Body(_fox)!.isUseFake, "a fox that is called by a swimmer should stay away");
        yield return GoTo(63, 76);
        yield return Appear(_fox);
    }

    /// <summary>
    /// Four bots die in different looks: the first in a boar's shape, the second as a mecha, the
    /// others plain. Each then has its looks changed while dead, by losing the shape, losing the
    /// mecha, changing the weapon or changing the wings, and must still lie.
    /// </summary>
    private IEnumerator LieStill()
    {
        var mecha = new PBEntityMecha { mecha_state = true, mecha_weapon_id = Sword, mecha_wing_id = 1, mecha_dressed_fashion = { 9001, 9002, 9003 } };
        WorldEntity[] bots = [.. Enumerable.Range(0, 4).Select(index => Server.World.SpawnBot(Me.Scene!, $"Lying{index}", At(46 + 3 * index, 30)))];
        int[] ids = Array.ConvertAll(bots, static bot => bot.Id);
        yield return Appear(ids);
        var dead = Array.ConvertAll(ids, id => (PlayerEntity)Body(id)!);
        dead[0].Transform2Npc(Boar, effect_id: 0, show_jump: false);
        dead[1].SetMecha(mecha);
        yield return Settle();
        Array.ForEach(dead, player => player.SetEntityState(EEntityStateType.EEntityState_Death));
        yield return Watch.Seconds(3);

        dead[0].RevertTransform();
        // An empty record has mecha_state false, which ends the mecha.
        dead[1].SetMecha(new PBEntityMecha());
        dead[2].ChangeWeapon(Fan, replayAni: true);
        dead[3].wingModule!.ChangeWing(1);
        yield return Settle();
        yield return Watch.Seconds(0.2);
        Watch.Check(Array.TrueForAll(dead, Lies), $"all should lie, but they are in {string.Join(", ", dead.Select(player => player.stateManager.curState))}");
        yield return Watch.Picture("lying");
        Array.ForEach(bots, Server.World.Remove);
    }

    /// <summary>
    /// The state alone is not enough: a model that was just swapped in could stand about while the
    /// state machine says Dead, so the animation is asked for as well.
    /// </summary>
    private static bool Lies(CharacterEntity character)
        => character.stateManager.curState == EAniStateType.Dead && character.IsAnimationPlaying("dead", loopTimes: int.MaxValue);

    /// <summary>
    /// A fixed seed gives the same series of choices on each run, so a failure can be tried again
    /// from the seed in its message. Of the 120 steps, every fifteenth (14, 29, up to 119) is
    /// followed by a check, eight for each seed.
    /// </summary>
    private IEnumerator DoAnything(int seed)
    {
        var random = new Random(seed);
        var hides = new Dictionary<(int, int), bool>();
        int[] ids = [Me.Id, _friend, _boar, _fox];
        for (int step = 0; step < 120; step++)
        {
            int id = ids[random.Next(ids.Length)];
            Change(Body(id)!, random, hides);
            yield return Watch.Seconds(random.NextDouble() * 0.4);
            if (step % 15 != 14)
                continue;

            yield return Settle();
            // Fades and reloads that are still under way must end first, because Check demands the
            // final state, such as an alpha of exactly 1.
            yield return Watch.Seconds(3);
            foreach (int one in ids)
                Check(Body(one)!, hides, $"seed {seed}, step {step}");
        }

        // The next seed starts with an empty dictionary, so nobody may stay hidden from this one.
        // All three ways of hiding are undone and the dead are revived.
        foreach (int one in ids)
        {
            Body(one)!.SetInvisible(false);
            Body(one)!.SetLogicShow(true);
            Body(one)!.SetEntityActive(active: true, isImmediately: true);
            CallHostFromLua.OnEntityRevive(one);
        }
        yield return Watch.Seconds(1);
    }

    /// <summary>
    /// Draws one of nine changes and whether it is on, which it is one time in three. Ways 0 to 2
    /// hide, and are noted under the entity and the way: way 1 with isOn true stores true and calls
    /// SetLogicShow(false). Changes that don't fit the kind of entity do nothing, because the cast
    /// gives null. An additional draw would shift all later choices of a seed.
    /// </summary>
    private static void Change(CharacterEntity character, Random random, Dictionary<(int, int), bool> hides)
    {
        int id = character.entityID;
        int way = random.Next(9);
        bool isOn = random.Next(3) == 0;
        if (way < 3)
            hides[(id, way)] = isOn;
        var player = character as PlayerEntity;
        switch (way)
        {
            case 0: character.SetInvisible(isOn); break;
            case 1: character.SetLogicShow(!isOn); break;
            case 2: character.SetEntityActive(!isOn, isImmediately: random.Next(2) == 0); break;
            case 3 when isOn: player?.Transform2Npc(Boar, effect_id: 0, show_jump: false); break;
            case 3: player?.RevertTransform(); break;
            case 4 when isOn: (character as NPCEntity)?.Transform2Npc(3201, effect_id: 0); break;
            case 4: (character as NPCEntity)?.RevertTransform(); break;
            case 5: player?.ChangeWeapon(isOn ? Fan : Sword, replayAni: true); break;
            // For a creature that is no player the comparison with false fails on null, so the
            // call below is not reached.
            case 6 when !character.IsDead() && player?.IsTransform() == false:
                player.SetRiding(isOn ? Deer : 0, 1, silence: true, seatId: 0, rideRoleCount: 0);
                break;
            case 7 when isOn: character.SetEntityState(EEntityStateType.EEntityState_Death); break;
            // Way 7 gets here when isOn is false. So 5 draws in 27 revive and 1 in 27 kills, which
            // keeps the dead from piling up.
            case 7 or 8: CallHostFromLua.OnEntityRevive(id); break;
        }
    }

    private void Check(CharacterEntity character, Dictionary<(int, int), bool> hides, string when)
    {
        // The fox is also hidden while its owner is, whatever was done to the fox itself.
        bool isHidden = IsHidden(character.entityID) || (character.entityID == _fox && IsHidden(Me.Id));
        string who = $"{character.GetType().Name} at {when}";
        Watch.Check(character.isUseFake == isHidden, $"{who} should {(isHidden ? "not " : "")}be seen");
        if (!isHidden)
            Watch.Check(character.curInstance is { isFake: false, Owner.IsActive: true } && character.m_CurAlpha == 1, $"{who} should be seen in full");
        if (character.IsDead() && !isHidden)
            Watch.Check(character.stateManager.curState == EAniStateType.Dead, $"{who} should be dead, not {character.stateManager.curState}");

        // One reason is enough: with ways 0 and 2 on, switching off 2 leaves the entity hidden by
        // 0. A way that was not drawn yet counts as off.
        bool IsHidden(int id) => Enumerable.Range(0, 3).Any(way => hides.GetValueOrDefault((id, way)));
    }
}
