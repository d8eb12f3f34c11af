/*
 * Drives the local player and a bot through changes of dress, weapon, wings and shape, and checks
 * the models by the names of their meshes and by the effects attached to them. Steps spawns the
 * bot and runs the parts in a fixed order, in which some leave their state to later ones:
 * ChangeLooks puts on the armour and sword that Copies compares with, and LeaveFootprints sets the
 * effect that RideFromARun starts again. Shown waits for the player's model and takes the picture,
 * while Wears, Step, Beside and Dress serve the parts. Some parts also edit loaded config rows,
 * which hold for what follows.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Combat;
using Client.Config;
using Client.Core;
using Client.Entity;
using Client.Presentation;
using Client.Script;
using Engine.Rendering;
using PBProto;
using Sample.Server;
using Solen.Common;
using Solen.Common.Config;

namespace Watched.Entity;

/// <summary>Two players who change their clothes, weapons and wings; one who becomes a boar, a kart and a mecha; and the copies of a player.</summary>
public sealed class PlayersScene : ClientScene
{
    private const int Training = 1003;
    private const int Sword = 101, Fan = 102, Wings = 1, Deer = 1;
    private const int Boar = 3201, Rival = 3202, Kart = 110001251;
    private const int Sparks = 4002, Aura = 4003;

    private PlayerEntity _other = null!;

    private static EntityManager Entities => EntityManager.GetInstance();

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        var bot = Server.World.SpawnBot(Me.Scene!, "Ann", Beside(-1.5f), record => Dress(record, 1003, 2003, 3002));
        bot.Habit = null;
        yield return Watch.Require(() => Entities.GetEntity(bot.Id) is PlayerEntity { m_EntityDisplay.ActorInstance.actorObj: not null },
            "the other player should come");
        _other = Entities.GetEntity<PlayerEntity>(bot.Id)!;
        yield return Shown("two");

        yield return ChangeLooks(bot);
        yield return PerformTheChange();
        yield return Transform();
        yield return Copies();
        yield return LeaveFootprints();
        yield return RideFromARun();
    }

    private IEnumerator LeaveFootprints()
    {
        User.footprintFxSet = SheetCfgManager.GetInstance().GetSheetConfigByID<ConfAnimationFxSet>(Sparks);
        User.attachFootprintFxId = Aura;
        Step(EAniStateType.Pao);
        Watch.Check(User.GetAttachEffectRuntimeID(Aura) != null, "a running player has the effect of its footprints");
        yield return Watch.Seconds(0.1f);
        yield return Watch.Picture("footprints");
        Step(EAniStateType.ZhanLi);
        Watch.Check(User.GetAttachEffectRuntimeID(Aura) == null, "the effect should end with the run");
    }

    /// <summary>The effect of the run ends with it; that of the ride hangs on the mount, and changes and goes with it.</summary>
    private IEnumerator RideFromARun()
    {
        static int Auras() => FxManager.GetInstance().GetFxInstanceList(EFxType.EFx_UserMount).Count(static fx => fx.m_ParticleKey == "fx_aura");
        // attachFootprintFxId still holds Aura from LeaveFootprints, so this run brings the effect
        // back.
        Step(EAniStateType.Pao);
        User.SetRiding(Deer, stageLv: 1, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Until(static () => User.isRealRiding && User.GetAttachEffectRuntimeID(Aura) == null, "the effect of the run should end on the mount");
        User.rideFxId = Aura;
        yield return Watch.Until(() => Auras() == 1, "the mount should get its effect");
        User.rideFxId = 0;
        yield return Watch.Until(() => Auras() == 0, "and lose it");
        // Set once more, so that getting off has an effect to take away.
        User.rideFxId = Aura;
        User.SetRiding(0, stageLv: 0, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Until(() => Auras() == 0 && User.GetAttachEffectRuntimeID(Aura) == null, "none should stay with the player on foot");
    }

    private IEnumerator ChangeLooks(WorldEntity bot)
    {
        // The bot came in 1003, so male_body2 can appear only through this notice: 1002 is drawn
        // by the mesh of body 2.
        var notice = new PBMsgFashionSwitchNotify { entity_id = bot.Id, fashion_show = PlayerInstanceUtils.FashionsOf([1002, 2002, 3001]) };
        Me.Send(FASHION_MOD_MSGID.MSGID_FASHION_SWITCH_NOTIFY, notice);
        User.ChangeWeapon(0, replayAni: true);
        yield return Watch.Until(() => !Wears(User, "sword"), "the local player should put its sword away");
        User.ChangeWeapon(Sword, replayAni: true);
        // The wings go on before the clothes, because a later check asks whether they survive the
        // new body.
        User.wingModule!.ChangeWing(Wings, false);
        User.ChangeFashion(0, [1003, 2003, 3002]);
        yield return Watch.Until(() => Wears(_other, "male_body2"), "the other player should wear the gown");
        yield return Shown("changed");
        Watch.Check(Wears(User, "female_body3") && Wears(User, "sword"), "the local player wears armour and sword");
        Watch.Check(User.wingModule.m_WingInstance is { actorObj.IsActive: true }, "its wings outlast the change of clothes");
        Watch.Check(_other.mWeaponData.weaponList is [{ actorObj.IsActive: true }], "the other one has one fan");
    }

    /// <summary>The first mecha has yet to load when its wings ask for a performance.</summary>
    private IEnumerator PerformTheChange()
    {
        var states = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgWingSheet>(Wings)!.client_info!.mecha_fsm;
        // Added before Transform2Mecha is called with these Wings, and under the player's own
        // occupation, so that the change can find it.
        states.Add(new CfgWingOccMechaFsm { occ = User.Occupation, fsm_enter_mecha_state = (int)EAniStateType.Attack01 });
        User.Transform2Mecha([9001, 9002, 9003], mecha_weapon_id: 0, Wings, is_bianshen: true, fsm: false);
        yield return Watch.Until(static () => User.m_EntityDisplay.characterInstance!.GetCurPlayAnimationName() == "attack1", "the mecha should perform when it is there");
        yield return Watch.Until(static () => User.stateManager.curState == EAniStateType.ZhanLi, "and stand afterwards");
        // Empties the list in the loaded config, or the mecha in Transform, which has the same
        // wings, could perform as well.
        states.Clear();
        User.RevertTransform();
    }

    private IEnumerator Transform()
    {
        // Records each call in which the client tells the scripts to hide or show the name. Boar,
        // kart, mecha and the return must together give just "true false": one hide at the start
        // and one show at the end.
        Script("""
            HiddenNames = {}
            CallMethodFromCS.TransformHideHead = function(_, hide) table.insert(HiddenNames, tostring(hide)) end
            CallMethodFromCS.HiddenNames = function() return table.concat(HiddenNames, " ") end
            CallMethodFromCS.IsMechaShowHead = function() return 1 end
            """);
        // Kept to prove at the end that the same model returns and not a new one like it.
        var own = User.m_EntityDisplay.ActorInstance!;
        User.AddAttachFx(Aura);

        SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(Boar)!.client_info!.attach_fx_id = Sparks;
        User.Transform2Npc(Boar, effect_id: 0, show_jump: false);
        Watch.Check(own.actorObj!.IsActive, "the player's figure should stand until the boar has loaded");
        yield return Shown("boar");
        Watch.Check(!own.actorObj.IsActive && User.GetAttachEffectRuntimeID(Aura) == null, "the player's own model and its aura are put away");
        User.SetInvisible(true);
        User.SetInvisible(false);
        Watch.Check(User.GetAttachEffectRuntimeID(Sparks) != null, "a boar that was hidden should have its sparks again");

        User.Transform2Npc(Kart, effect_id: 0, show_jump: false);
        yield return Shown("kart");
        Watch.Check(User.IsKartControlActive && User.KartComponent.KartRigidbody != null, "the kart can be driven");

        var mecha = new PBEntityMecha { mecha_state = true, mecha_weapon_id = Sword, mecha_wing_id = Wings, mecha_dressed_fashion = { 9001, 9002, 9003 } };
        // SetMecha only notes the mecha while the player is a kart. RevertTransform then leaves
        // the kart, and CheckOtherTransform picks up what was waiting.
        User.SetMecha(mecha);
        Watch.Check(User.IsTransformNpc(), "the mecha waits until the kart is left");
        User.RevertTransform();
        User.CheckOtherTransform();
        yield return Shown("mecha");
        Watch.Check(Wears(User, "mecha_heart") && !User.IsKartControlActive, "the player is a mecha");

        Me.Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MECHA_NOTIFY, new PBMsgSceneEntityMechaNotify { entity_id = Me.Id, mecha = new PBEntityMecha() });
        yield return Watch.Until(() => !User.IsTransform(), "the server should end the mecha");
        yield return Shown("back");
        Watch.Check(User.m_EntityDisplay.ActorInstance == own && own.Owner.ActiveSelf, "its own model is back");
        Watch.Check(User.GetAttachEffectRuntimeID(Aura) is [int aura, ..] && AttachedFxManager.GetInstance().GetAttachedFx(aura) != null,
            "and so is its aura");
        Watch.Check(Util.Invoke<string>("CallMethodFromCS.HiddenNames") == "true false", "the scripts were told to show its name again");
        // LeaveFootprints later expects no Aura once the run is over, so this one must not stay.
        User.RemoveAttachFxByID(Aura);
    }

    private IEnumerator Copies()
    {
        // With the bot at -1.5 the figures stand in a row, 1.5 metres apart: rival -4.5, scripts'
        // copy -3, bot -1.5, player 0, dialog 1.5, wardrobe 3.
        var dialog = StandBeside((PlayerEntity)User.CloneDialogEntity()!, 1.5f);
        var wardrobe = StandBeside((PlayerEntity)User.CloneFakeEntity(EEntityType.Wardrobe_Player, Sword, [1002, 2001, 3001], 0, null)!, 3);
        // The place is passed as text with commas between the numbers, so it is formatted
        // invariantly: a culture that writes 1,5 for 1.5 would add commas of its own.
        Entities.CreateScenePlayerInstance(roleId: 7, Fan, occu: 2, spec_id: 0, [1001, 2002, 3002], weaponType: 0, fsmId: 1, endAnim: "", afxId: 0,
            FormattableString.Invariant($"[{Beside(-3).X},{Beside(-3).Y},{Beside(-3).Z}]"), "[0,180,0]", headdress: 1, Wings, gender: 2);
        var rival = Server.World.Spawn(Me.Scene!, Rival, Beside(-4.5f), record =>
        {
            record.entity_type = (uint)EEntityType.PlayerNPC;
            Dress(record, 1001, 2001, 3001);
        });
        yield return Watch.Require(() => Entities.GetEntity(rival.Id) is PlayerNPCEntity npc && Wears(npc, "male_body1"),
            "the rival should look like a player");
        yield return Shown("copies");

        var original = Entities.GetEntity<PlayerNPCEntity>(rival.Id)!;
        var speaker = original.clonePlayerNpc(original.cfgCreatureSheet, use_fake: false)!;
        yield return Watch.Until(() => speaker.Owner.GetComponentInChildren<ItemInstance>() != null, "the rival should hold its fan in a talk");
        Watch.Check(speaker.Owner.GetComponentInChildren<ItemInstance>()?.Owner.Layer == LayerUtils.DialogLayer, "the camera of the talk should see the fan");
        // clonePlayerNpc hands the copy to its caller, so it is removed here by hand.
        ActorManager.GetInstance().RemoveActorInstance(speaker);

        Watch.Check(Wears(dialog, "female_body3") && !Wears(dialog, "sword"), "the dialog's copy is dressed alike but unarmed");
        // The copy was given 1002 while the player wears 1003. Both are asked, because clothes
        // that are tried on must not reach the player.
        Watch.Check(Wears(wardrobe, "female_body2") && Wears(User, "female_body3"), "the wardrobe's copy tries on what the player does not wear");
        Watch.Check(Wears(Entities.ScenePlayer(7), "female_body1"), "the scripts' copy stands in the scene");
    }

    /// <summary>Each copy has a layer that only the camera of its own stage draws.</summary>
    private static PlayerEntity StandBeside(PlayerEntity copy, float metres)
    {
        copy.SetPosition(Beside(metres));
        copy.ActionMoveTo();
        copy.SetEntityLayer(LayerUtils.PlayerLayer);
        return copy;
    }

    private IEnumerator Shown(string picture)
    {
        // Waits only for the local player's model; callers wait for other figures themselves
        // before they call.
        yield return Watch.Require(() => User.m_EntityDisplay.ActorInstance!.IsLoadActorResComplete(), "the model should load");
        yield return Settle();
        yield return Watch.Seconds(0.5f);
        yield return Watch.Picture(picture);
    }

    private static void Step(EAniStateType state)
    {
        // Raises the animation event by hand right after the state is set, so callers can check
        // the footprints in the next line without waiting for the animation.
        User.stateManager.ForceSetState((int)state);
        User.OnAnimationEvent();
    }

    /// <summary>
    /// Counted along the world's X axis from where the player stands now, whichever way it faces;
    /// negative values lie on the other side.
    /// </summary>
    private static Vector3 Beside(float metres) => User.position + Vector3.UnitX * metres;

    private static void Dress(PBEntityData record, params int[] fashions)
    {
        // The record may come without role data, so it is made when missing. Gender 1 leads to the
        // male_ meshes that the checks name.
        record.role_main_data ??= new PBRoleMainData();
        (record.role_main_data.occup_type, record.role_main_data.gender_type) = ((EOccupationType)2, (EGenderType)1);
        record.role_main_data.shenbing_id = Fan;
        record.fashion_view = PlayerInstanceUtils.FashionsOf(fashions);
    }

    /// <summary>
    /// Compares the start of the mesh name by ordinal, so male_body1 does not match female_body1
    /// but does match any longer name that begins with it. Without a model the answer is false, so
    /// a negated check passes then too.
    /// </summary>
    private static bool Wears(BaseEntity entity, string mesh) => Wears(entity.m_EntityDisplay.ActorInstance, mesh);

    /// <summary>The fine or the coarse mesh: the device chooses.</summary>
    private static bool Wears(ActorInstance? model, string mesh)
        => model?.actorObj?.GetComponentsInChildren<SkinnedRenderer>()
            .Exists(part => part.Mesh?.Name.StartsWith(mesh, StringComparison.Ordinal) == true) == true;
}
