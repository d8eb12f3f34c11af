/*
 * Checks that what an entity went through leaves no trace on its looks. Compare spawns twin bots,
 * puts one through a change, dresses both and compares the descriptions that LookOf builds from
 * their renderers and nearby effects. StayFrozen and ComeBackWhole do the like for a boar, reading
 * its animator, colours and death material, and BeTheCentre for the player as the target of heads
 * and triggers. The sheets that Steps alters first give the clothes effects, so they must be
 * changed before any twin is made.
 */
using System.Collections;
using Client.Actor;
using Client.Combat;
using Client.Config;
using Client.Core;
using Client.Entity;
using Client.Presentation;
using Client.Scene;
using Client.Script;
using Engine;
using Engine.Rendering;
using PBProto;
using Sample.Server;
using Solen.Common;
using Solen.Common.Config;
using static PBProto.EFightActionType;
using static Watched.FightReports;

namespace Watched;

/// <summary>Two players in the same clothes look the same, whatever one of them went through before: hidden, transparent, frozen, or in another shape.</summary>
public sealed class LookAlikeScene : KindsScene
{
    private const int Boar = 2001, Fawn = 4003, Deer = 1, Fan = 102, Wings = 1, Gown = 1003, Aura = 4003, Orb = 4101, Frozen = 5;

    private PlayerEntity _plain = null!;
    private PlayerEntity _tried = null!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return GoTo(50, 22);
        SheetCfgManager.GetInstance().GetSheetConfigByID<CfgFashionSheet>(Gown)!.client_info!.model_info.ForEach(static model => model.attach_fx_id = Aura);
        SheetCfgManager.GetInstance().GetSheetConfigByID<CfgShenbing>(Fan)!.client!.spec[0].fx_list.Add(Orb);
        yield return Compare("announced out of sight", arrivesHidden: true);
        yield return Compare("dressed out of sight", before: player => player.SetInvisible(true), after: player => player.SetInvisible(false));
        // The tried twin gets the limit before dressing and the plain one after, so both end with
        // 0.4 and differ just in the order.
        yield return Compare("dressed while transparent", before: player => player.SetMaxAlpha(0.4f), both: player => player.SetMaxAlpha(0.4f));
        yield return Compare("dressed in a glassy material", before: Blur, both: Blur);
        yield return Compare("back from a boar's shape", before: player => player.Transform2Npc(Boar, 0, show_jump: false), after: player => player.RevertTransform());
        yield return StayFrozen();
        yield return ComeBackWhole();
        yield return BeTheCentre();
    }

    /// <summary>
    /// Hands a finished material straight to the callback for loaded ones, so no asset is needed.
    /// The name is set first and is the same in both places.
    /// </summary>
    private static void Blur(CharacterEntity player)
    {
        const string Ghost = "ghost";
        player.m_TintModule.m_CurLogicChangeMatName = Ghost;
        player.LoadMaterialResCompleted(Ghost, new Material("World/Lit") { Name = Ghost });
    }

    /// <summary>One goes through it before it dresses and mounts, the other one only has the end of it.</summary>
    private IEnumerator Compare(string what, bool arrivesHidden = false, Action<PlayerEntity>? before = null, Action<PlayerEntity>? after = null,
        Action<PlayerEntity>? both = null)
    {
        // With room for one player the twins are announced while not all can be shown; the limit
        // is raised again once both bodies exist.
        Entities.maxPlayerEntityCount = arrivesHidden ? 1 : 30;
        // The twins stand at X 47 and 53. Being 6 apart, neither has the other's effects within
        // the 2.5 that EffectsAround searches.
        WorldEntity[] twins = [.. Enumerable.Range(0, 2).Select(index => Server.World.SpawnBot(Me.Scene!, $"Twin{index}", At(47 + 6 * index, 28),
            record => Dress(record, arrivesHidden ? Gown : 1001)))];
        int[] ids = Array.ConvertAll(twins, static twin => twin.Id);
        // Visibility can't be asked for yet, as the limit may keep a twin hidden; Appear follows
        // when it is lifted.
        yield return Watch.Require(() => Array.TrueForAll(ids, id => Body(id) != null), "the twins should come");
        Entities.maxPlayerEntityCount = 30;
        yield return Appear(ids);
        (_plain, _tried) = ((PlayerEntity)Body(ids[0])!, (PlayerEntity)Body(ids[1])!);

        before?.Invoke(_tried);
        yield return Settle();
        // Twins that arrive hidden wear the gown from their spawn record, so that it is applied
        // out of sight; the others change into it here.
        if (!arrivesHidden)
            Array.ForEach([_plain, _tried], PutOn);
        yield return Settle();
        after?.Invoke(_tried);
        // Goes to the plain twin alone, since the tried one had the same done to it by the before
        // step.
        both?.Invoke(_plain);
        yield return Settle();
        yield return Watch.Seconds(0.5);
        Watch.Check(LookOf(_plain) == LookOf(_tried), $"{what}: '{LookOf(_tried)}' should be '{LookOf(_plain)}'");
        yield return Watch.Picture(what);
        _tried.SetInvisible(true);
        yield return Watch.Seconds(0.2);
        Watch.Check(!EffectsAround(_tried).Any(), $"{what}: {string.Join(", ", EffectsAround(_tried))} should not give away where a hidden player stands");
        Array.ForEach(twins, Server.World.Remove);
        // The next comparison uses the same two places, so leftover twins would add their effects
        // to it.
        yield return Watch.Require(() => Array.TrueForAll(ids, id => Body(id) == null), "the twins should go");
    }

    private static void Dress(PBEntityData record, int gown)
    {
        record.role_main_data!.shenbing_id = Fan;
        (record.role_main_data.occup_type, record.role_main_data.gender_type) = ((EOccupationType)2, (EGenderType)1);
        record.fashion_view = PlayerInstanceUtils.FashionsOf([gown, 2002, 3002]);
    }

    private static void PutOn(PlayerEntity player)
    {
        player.ChangeFashion(0, [Gown, 2002, 3002]);
        player.wingModule!.ChangeWing(Wings);
        player.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 0);
    }

    /// <summary>Its visible parts with their material and alpha, and the effects around it.</summary>
    private static string LookOf(PlayerEntity player)
    {
        // Renderers inside effects are left out, because EffectsAround lists those by key. The
        // alpha is the view's own times its limit, so 1 under a limit of 0.4 reads 0.4, and a part
        // without a view counts as 1. Sorting at the end makes the order of parts irrelevant.
        var parts = player.curInstance!.Owner.GetComponentsInChildren<Renderer>().Where(static part => part.Owner.IsActive && part.Owner.GetComponentInParent<FxInstance>() == null)
            .Select(static part => (part.Owner.Name, part.SharedMaterial?.Name, part.Owner.GetComponentInParent<ActorInstance>() is { } view ? view.alpha_val * view.GetMaxAlpha() : 1));
        return string.Join(", ", parts.Select(static part => $"{part}").Concat(EffectsAround(player)).Order());
    }

    /// <summary>
    /// Searches by distance and not by owner, so an effect left behind near the player is found as
    /// well. The query runs anew each time it is read.
    /// </summary>
    private static IEnumerable<string> EffectsAround(PlayerEntity player)
        => Enumerable.Range(0, (int)EFxType.EFx_Count).SelectMany(static kind => FxManager.GetInstance().GetFxInstanceList((EFxType)kind))
            .Where(fx => fx.Owner.IsActive && Zk_Utils.GetDistance(fx.rootTrans.Position, player.position) < 2.5f).Select(static fx => fx.m_ParticleKey);

    private IEnumerator StayFrozen()
    {
        var boar = Spawn(Boar, 52, 28);
        // Waits for the entity but not for its looks, so that the buff can arrive before the model
        // does.
        yield return Watch.Require(() => Body(boar.Id) != null, "the boar should come");
        var frozen = Act(boar.Id, EFightAction_BuffAdd, boar.Id, Frozen, Frozen, -1, 0, 1, 1);
        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(frozen));
        yield return Appear(boar.Id);
        yield return Watch.Frames(2);
        Watch.Check(!IsAnimated(Body(boar.Id)!), "a boar that was frozen before it had a model should not move");
        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(boar.Id, EFightAction_BuffRemove, Frozen)));
        yield return Watch.Frames(2);
        Watch.Check(IsAnimated(Body(boar.Id)!), "it should thaw");
        Server.World.Remove(boar);
    }

    /// <summary>What ends while another model is shown must not stay on the one that waits.</summary>
    private IEnumerator ComeBackWhole()
    {
        var spawned = Spawn(Boar, 52, 28);
        yield return Appear(spawned.Id);
        var boar = (NPCEntity)Body(spawned.Id)!;
        boar.PlayAddColorEffect(new Color(1, 0, 0), duration: 0.5f, delay: 0, appearTime: 0.1f, disappearTime: 0.1f);
        boar.m_SkillModule.RollHide(delay: 0, during: 0.6f);
        // At 0.3 s the colour (0.5 s) and the hiding (0.6 s) are both still running, so they end
        // while the fawn is shown.
        yield return Watch.Seconds(0.3);
        Watch.Check(boar.curInstance is { IsHiddenBySkill: true }, "the skill should hide the boar");
        boar.Transform2Npc(Fawn, effect_id: 0);
        yield return Settle();
        yield return Watch.Seconds(1);
        boar.RevertTransform();
        // Checked directly after the return, with no wait, so the boar's model must be right from
        // the moment it is back.
        Watch.Check(boar.curInstance is { IsHiddenBySkill: false, actorObj.Transform.LocalScale.X: > 0 } && boar.curInstance.add_color_val == Color.Black,
            "a boar that was hidden and red before its shape should come back in full and in its colours");

        boar.SetEntityState(EEntityStateType.EEntityState_Death);
        yield return Watch.Seconds(0.5);
        boar.Transform2Npc(Fawn, effect_id: 0);
        yield return Settle();
        Watch.Check(DeathOf(boar).Gray == 1, "the shape of a dead boar should be as grey");
        // Gives the dissolving time to finish on the fawn, so that the boar has to take over the
        // end of it when it returns.
        yield return Watch.Seconds(5);
        boar.RevertTransform();
        Watch.Check(DeathOf(boar) == (1, 1), $"the boar should have dissolved with its shape, not be {DeathOf(boar)}");
        // The dead boar takes the shape once more, so that the revival reaches it while its own
        // model waits.
        boar.Transform2Npc(Fawn, effect_id: 0);
        yield return Settle();
        CallHostFromLua.OnEntityRevive(spawned.Id);
        boar.RevertTransform();
        Watch.Check(DeathOf(boar) == (0, 0), $"a boar that was revived in a shape should be whole, not {DeathOf(boar)}");
        Server.World.Remove(spawned);
    }

    /// <summary>
    /// Reads the first skinned part, so the model must have one. For both values 0 is a whole
    /// creature and 1 a fully grey or dissolved one.
    /// </summary>
    private static (float Gray, float Dissolved) DeathOf(CharacterEntity creature)
    {
        var material = creature.curInstance!.Owner.GetComponentsInChildren<SkinnedRenderer>()[0].Material!;
        return (material.GetFloat("_GrayFactor"), material.GetFloat("_DissolveThreshold"));
    }

    private IEnumerator BeTheCentre()
    {
        User.Transform2Npc(Boar, effect_id: 0, show_jump: false);
        yield return Settle();
        Watch.Check(ActorLookAtUser.s_TargetTrans == User.trans && DynamicTrigger.s_TargetTrans == User.trans, "heads and triggers should follow the boar");
        User.RevertTransform();
        // No Settle comes before this, so the target must change along with the return itself.
        Watch.Check(ActorLookAtUser.s_TargetTrans == User.trans, "and then the player again");
    }
}
