/*
 * Places the player two metres from a bot, changes both through client calls and through notices
 * sent as from the server, and checks what shows on their models. Steps spawns the bot, keeps its
 * entity in _other and then runs the parts in order; the parts wait for a condition with a time
 * limit and take pictures between. They build on one another: SeeTheTeam uses a material that
 * HideInGrass has set and finds both players still in the grass. StandByASpouse walks the player
 * away and back again, so the later parts start from the first place.
 */
using System.Collections;
using Client.Actor;
using Client.Combat;
using Client.Config;
using Client.Entity;
using Client.Presentation;
using Client.Script;
using PBProto;
using Solen.Common.Config;
using static PBProto.SCENE_MOD_MSGID;

namespace Watched;

/// <summary>What two players see of each other: that they are a couple, the marks on their weapons, how they hide in grass, and how one flies.</summary>
public sealed class NeighboursScene : KindsScene
{
    private const int Dress = 1002, Unseen = 6, Team = 5, GrassArea = 3;
    /// <summary>
    /// Willow and TallWillow are different arguments of OnJianpoChange, yet both players are
    /// expected to show the one effect WillowFx.
    /// </summary>
    private const int Ring = 4003, Willow = 1, WillowFx = 4005, TallWillow = 2, Soul = 4101, Gem = 4102;

    private PlayerEntity _other = null!;

    /// <summary>
    /// A reference to the loaded settings, so the material names written in HideInGrass stay in
    /// force for SeeTheTeam.
    /// </summary>
    private static CfgCommonSetting Settings => SettingMgr.GetInstance().cfg_setting!.common!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return GoTo(50, 24, yaw: 180);
        CameraControl.instance!.SetViewDistance(5);
        var bot = Server.World.SpawnBot(Me.Scene!, "Reed", At(52, 24));
        // The distances in StandByASpouse count on the bot staying at x = 52, so it gets no habit.
        bot.Habit = null;
        yield return Appear(bot.Id);
        _other = (PlayerEntity)Body(bot.Id)!;
        yield return Settle();
        yield return StandByASpouse();
        yield return CarryMarks();
        yield return HideInGrass();
        yield return SeeTheTeam();
        yield return HearTheOther();
        yield return SeeTheOtherFly();
    }

    private IEnumerator StandByASpouse()
    {
        User.pbRoleMainData!.marry_data = new() { partener_id = _other.roleID };
        _other.pbRoleMainData!.marry_data = new() { partener_id = User.roleID };
        var suit = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgFashionSheet>(Dress)!;
        // Changes the loaded row that both suits share, before either is put on. From x = 50 the
        // bot is 2 metres away, within 5, and the ring starts; from 45 it is 7, short of 8, and
        // the ring lasts; from 40 it is 12 and the ring ends.
        suit.client_info!.couple_fx = new() { afx_id = Ring, show_distance = 5, hide_distance = 8 };
        PlayerEntity.enableUpdateFashionCoupleAfx = true;
        User.ChangeFashion(0, [Dress, 2003, 3001]);
        _other.ChangeFashion(0, [Dress, 2002, 3001]);
        CallHostFromLua.OnJianpoChange(User.entityID, Willow);
        CallHostFromLua.OnJianpoChange(_other.entityID, TallWillow);
        yield return Within(3, () => BothShow(Ring) && BothShow(WillowFx), "a couple in one suit should show its effects");
        yield return Settle();
        yield return Watch.Picture("1-couple");

        yield return GoTo(45, 24, yaw: 180);
        yield return Within(3, () => !Shows(User, WillowFx) && !Shows(_other, WillowFx), "the willow should fade at seven metres");
        Watch.Check(BothShow(Ring), "the ring reaches further");
        yield return GoTo(40, 24, yaw: 180);
        yield return Within(3, () => !Shows(User, Ring) && !Shows(_other, Ring), "the ring should end too");
        yield return GoTo(50, 24, yaw: 180);
        PlayerEntity.enableUpdateFashionCoupleAfx = false;
    }

    private IEnumerator CarryMarks()
    {
        foreach (var player in (PlayerEntity[])[User, _other])
        {
            CallHostFromLua.OnWeaponSoulChange(player.entityID, 1);
            CallHostFromLua.OnWeaponShuXingShowChange(player.entityID, 1, isCampChange: false);
            // Checked in the same frame, so both calls must attach their effects at once.
            Watch.Check(Shows(player, Soul) && Shows(player, Gem), "soul and gem should show");
        }

        yield return Settle();
        yield return Watch.Picture("2-marks");
    }

    private IEnumerator HideInGrass()
    {
        (Settings.grass_material, Settings.invision_material) = ("celadon", "lacquer");
        yield return EnterGrass(GrassArea, "celadon");
        User.ChangeFashion(0, [1003, 2003, 3001]);
        yield return Settle();
        yield return Watch.Picture("3-grass");
    }

    private IEnumerator SeeTheTeam()
    {
        _other.buffModule.AddBuff(new BuffNotice(BuffID: 9, Unseen, RemainTime: 50000, AllTime: 50000));
        yield return Within(2, () => _other.isUseFake, "a stranger should vanish");
        // Both get the same team number; until then the other counts as a stranger, and its buff
        // hides it wholly.
        foreach (int id in (int[])[User.entityID, _other.entityID])
            Me.Send(MSGID_SCENE_TEAM_DATA_NOTIFY, new PBMsgSceneTeamDataNotify { entity_id = id, team_id = Team });
        // The buff is still on here: for a team mate it only swaps the grass material for the
        // lacquer one.
        yield return Within(2, () => !_other.isUseFake && _other.m_TintModule.m_CurChangeMatName == "lacquer", "one of the team should be seen as a shimmer");
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("4-team");
        // The buff goes first, since EnterGrass waits for one and the same material on both
        // players and only the other has the buff.
        BuffModule.RemoveBuff(_other.entityID, buffID: 9);
        yield return EnterGrass(0, "");
        yield return Watch.Picture("5-own-looks");
    }

    /// <summary>
    /// The material is not sent but expected: the client is told only the area and takes the
    /// material from its settings.
    /// </summary>
    private IEnumerator EnterGrass(int area, string material)
    {
        foreach (var player in (PlayerEntity[])[User, _other])
            Me.Send(MSGID_SCENE_PLAYER_GRASS_AREA_NOTIFY, new PBMsgScenePlayerGrassAreaNotify { role_id = player.roleID, grass_area_id = area });
        yield return Within(3, () => User.m_TintModule.m_CurChangeMatName == material && _other.m_TintModule.m_CurChangeMatName == material, $"both should wear \"{material}\"");
        yield return Watch.Seconds(0.3);
    }

    private IEnumerator HearTheOther()
    {
        const int Wind = 4032, Boar = 3201;

        // Without the pool, a model that is no longer needed is destroyed with all that is on it.
        ActorManager.useInstancePool = false;
        SoundManager.GetInstance().PlaySound(Wind, isUser: false, _other);
        yield return Within(2, IsWindy, "the wind should blow around the other");
        _other.Transform2Npc(Boar, effect_id: 0, show_jump: false);
        yield return Settle();
        yield return Within(4, IsWindy, "it should stay with the boar that the other becomes");
        _other.RevertTransform();
        yield return Within(4, IsWindy, "and come back with the other");

        // Looks up curInstance at each call, so after the change it searches the boar's model and
        // not the one put away.
        bool IsWindy()
            => _other.curInstance!.Owner.GetComponentsInChildren<SoundPlayer>().Exists(static sound => sound.audioConfID == Wind && sound.m_AudioSource.IsPlaying);
    }

    private IEnumerator SeeTheOtherFly()
    {
        CameraControl.instance!.SetViewDistance(12);
        TellFlight(EFlyStateType.EFlyState_Fly);
        yield return Within(3, () => _other.isFlying && _other.trans!.Position.Y > Floor + 3, "the other should rise");
        yield return Watch.Picture("6-flying");
        TellFlight(EFlyStateType.EFlyState_Normal);
        yield return Within(4, () => !_other.isFlying && _other.trans!.Position.Y < Floor + 0.1f, "and land again");

        void TellFlight(EFlyStateType state)
            => Me.Send(FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_NOTIFY, new PBMsgFlyChangeStateNotify { entity_id = _other.entityID, fly_state = state });
    }

    /// <summary>
    /// An effect counts as shown only if its first runtime id still leads to an attached effect;
    /// null and an empty list give false.
    /// </summary>
    private static bool Shows(PlayerEntity player, int fx)
        => player.GetAttachEffectRuntimeID(fx) is [int first, ..] && AttachedFxManager.GetInstance().GetAttachedFx(first) != null;

    private bool BothShow(int fx) => Shows(User, fx) && Shows(_other, fx);
}
