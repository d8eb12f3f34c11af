/*
 * Brings about rare events in a running world and checks that the client calls the matching Lua
 * function of CallMethodFromCS with the right arguments. Steps defines the answers some of these
 * functions give, ListenClosely wraps them to note their calls as text, and the Hear methods cause
 * the events and compare the notes through Expect. The notes are never cleared, so an expectation
 * covers a function's calls since the listening began. Many changes to sheet rows also last, which
 * makes the order of the Hear methods matter. The moves to another scene and another server come
 * last, as the earlier steps count on the training scene.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Config;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Client.Platform.Desktop;
using Client.Presentation;
using Client.Scene;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Device;
using Engine.Physics;
using Engine.UI;
using Engine.Window;
using PBProto;
using Solen.Common;
using Solen.Common.Config;

namespace Watched;

/// <summary>What happens seldom: the scripts hear of it once, with the right values.</summary>
public sealed class SeldomHeardScene : KindsScene
{
    private const int Meadow = 1002, Boar = 2001, Herb = 3001, Fox = 1, Fawn = 2, Bite = 301, Slash = 101;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        ShareClock();
        // Cost is a Lua global that HearBlows sets. Unset, it makes skills free; at 10 it exceeds
        // the 5 that GetEntityCurMp answers. The prepared pets are answered as a table, here { 2
        // }.
        Script($$"""
            function CallMethodFromCS.IsPetSkillOpen() return true end
            function CallMethodFromCS.GetFightPetID() return {{Fox}} end
            function CallMethodFromCS.GetPreparePetID() return { {{Fawn}} } end
            function CallMethodFromCS.GetPetPrepareCD() return 0 end
            function CallMethodFromCS.IsPetAutoUseSkill() return true end
            function CallMethodFromCS.CanPetPrepare2Fight() return true end
            function CallMethodFromCS.GetCostManaBySkillId() return Cost or 0 end
            function CallMethodFromCS.GetEntityCurMp() return 5 end
            """);
        // Wraps the functions that exist at this moment, so the answers above have to be defined
        // first; one defined later would go unheard. Each function keeps its first 20 calls, and
        // later ones are answered but not noted.
        ListenClosely();
        yield return HearNotices();
        yield return HearMoves();
        yield return HearCompany();
        yield return HearErrands();
        yield return HearWidgets();
        yield return HearBlows();
        yield return HearPets();
        yield return HearPlatform();
        yield return HearOfAnotherScene();
        yield return HearOfAnotherServer();
    }

    /// <summary>Every function notes all its arguments, and still answers what it did.</summary>
    private static void ListenClosely() => Script("""
        local calls = {}
        function CallsOf(name) return table.concat(calls[name] or {}) end
        local function Listen(name, answer)
          CallMethodFromCS[name] = function(...)
            local words = {}
            for i = 1, select("#", ...) do words[i] = tostring((select(i, ...))) end
            calls[name] = calls[name] or {}
            if #calls[name] < 20 then table.insert(calls[name], "(" .. table.concat(words, " ") .. ")") end
            if answer then return answer(...) end
          end
        end
        for name, answer in pairs(CallMethodFromCS) do
          if type(answer) == "function" then Listen(name, answer) end
        end
        """);

    /// <summary>
    /// An empty text means that the function has not been called since the listening began.
    /// </summary>
    private static string Calls(string function) => Util.Invoke<string, string>("CallsOf", function) ?? "";

    private IEnumerator Expect(string function, string calls, double seconds = 3)
    {
        // Ends as soon as the notes match, or when the time is up. The server is given its turn in
        // each frame, because many calls follow from its answers. A call too many can never match
        // again, so it costs the full time before the check fails.
        for (double end = Time.Now + seconds; Calls(function) != calls && Time.Now < end;)
        {
            LetServerAnswer();
            yield return null;
        }
        Watch.Check(Calls(function) == calls, $"{function} should be called with {calls}, not {Calls(function)}");
    }

    private IEnumerator HearNotices()
    {
        void Notice(int type, int id)
            => Me.Send(SCENE_MOD_MSGID.MSGID_SCENE_CINEMA_PLAY_NOTIFY, new PBMsgSceneCinemaPlayNotify { cinema_type = type, cinema_id = id });
        // The type picks the script function: 1 leads to CreateBubbleTalk, 7 to ShowAside and 13
        // to StartDungeonGame, each with the cinema_id as its argument.
        Notice(1, 11);
        Notice(7, 17);
        Notice(13, 23);
        Me.Send(FIGHT_MOD_MSGID.MSGID_FIGHT_EPVALUE_NOTIFY, new PBMsgEPNotify { cur_value = 30, max_value = 100 });
        yield return Expect("CreateBubbleTalk", "(11)");
        yield return Expect("ShowAside", "(17)");
        yield return Expect("StartDungeonGame", "(23)");
        // The values reach Lua as 64-bit integers, which LuaJIT prints with LL at the end.
        yield return Expect("SetUserEP", "(30LL 100LL)");
    }

    private IEnumerator HearCompany()
    {
        Row<CfgCreatureSheet>(Child).client_info!.close_user = new CfgCreatureClose { close_distance = 4 };
        Row<CfgCreatureSheet>(Herb).gather_data = new CfgGatherData { task_id = 7 };
        // Earlier steps may have caused such calls already, so the new ones are expected after
        // whatever has been noted.
        string closeTo = "", closeBefore = Calls("CloseToUser"), awayBefore = Calls("AwayFromUser");
        // A second child with a new id shows that the first one's coming and going leaves nothing
        // behind that silences the next. closeTo grows by one call in each round.
        for (int life = 1; life <= 2; life++)
        {
            // From z = 20 the child at 28 is 8 away, outside the close distance of 4. At 25 it is
            // 3 away and counts as close, and back at 20 it is far again. The child has to stay
            // where it was put.
            yield return GoTo(50, 20);
            var child = Spawn(Child, 50, 28);
            child.Habit = null;
            yield return Appear(child.Id);
            closeTo += $"({child.Id} {Child})";
            yield return GoTo(50, 25);
            yield return Expect("CloseToUser", closeBefore + closeTo);
            yield return GoTo(50, 20);
            yield return Expect("AwayFromUser", awayBefore + closeTo);
            Server.World.Remove(child);
            yield return Watch.Require(() => Body(child.Id) == null, "the child should go");
        }

        var herb = Spawn(Herb, 52, 24);
        yield return Appear(herb.Id);
        // Follows from the gather_data set above, which has to be in the row before the herb
        // appears.
        yield return Expect("IsGatherEntityShow", $"({herb.Id} {Herb})");
        Server.World.Remove(herb);
    }

    private IEnumerator HearErrands()
    {
        var manager = ClientEntityManager.GetInstance();
        // This guard is made by the client alone, so it has an id of the client's and the server
        // knows nothing of it.
        var local = manager.CreateClientEntity(Guard, "", Training, At(50, 28), angle: 0, checkExist: false);
        yield return Appear(local.entityID);
        User.AIController!.DoNpcTalkAction(Training, lineId: 0, Guard, funcID: 5, isCameraFollow: false);
        // Five seconds instead of the usual three, because the player has to get from z = 20 to
        // the guard at 28 first.
        yield return Expect("OpenClientNPC", $"({local.entityID} {Guard} 5)", 5);

        var herb = Server.World.Spawn(Me.Scene!, Herb, At(46, 24), data => data.nick_name = "moonbell");
        yield return Appear(herb.Id);
        User.AIController.DoCollectAction(Training, "moonbell", isCameraFollow: false);
        yield return Expect("SetAutoGatherStatusByNickName", "(moonbell)", 5);

        // Both changes come within one frame and both have to be heard, in this order. A call on
        // the guard's first appearance would show up here as one too many.
        Body(local.entityID)!.enableVisible = false;
        Body(local.entityID)!.enableVisible = true;
        yield return Expect("OnChangeClientShowState", $"({local.entityID} false)({local.entityID} true)");
        manager.DestoryAllEntity();
    }

    private IEnumerator HearWidgets()
    {
        // Has to be set before the bag is opened, since the opening is the first call expected.
        PanelCoreManager.GetInstance().GetPanelInfo("BagPanel").cfgUIPanelInfo!.active_notify = true;
        yield return Press("MainInterfacePanel/Buttons/Bag");
        yield return WaitFor("BagPanel/Window");
        yield return Expect("SetUIPanelActive", "(BagPanel 1)");

        var place = RectTransform.New("rule", Find("BagPanel/Window")!.Transform);
        place.SizeDelta = new Vector2(60, 60);
        var button = place.Owner;
        button.AddComponent<Image>();
        EventTriggerListener.Get(button);
        var rule = button.AddComponent<RuleButton>();
        (rule.rule_id, rule.pic_id) = (3, 4);
        button.AddComponent<OpenFunctionButton>().open_funcion_id = 6;
        button.AddComponent<UIClientEventTrigger>().m_Event = "ring";
        // The place of the button is read after two frames, when the new components have started
        // and the layout is settled.
        yield return Watch.Frames(2);
        var middle = PlaceOf(button);
        // One press has to reach the three components on the button, each of which calls its own
        // function.
        yield return Watch.Press(middle);
        yield return Expect("OpenRule", "(3 4)");
        yield return Expect("OpenFunctionById", "(6)");
        // The coordinates are compared as text, so C# and Lua have to write them alike.
        yield return Expect("UIClientEventTrigger", $"(ring {middle.X} {middle.Y})");
        button.Destroy();
        yield return Watch.Tap(Key.Escape);
        // The closing is added to the opening noted before, as the notes go on growing.
        yield return Expect("SetUIPanelActive", "(BagPanel 1)(BagPanel 0)");
    }

    private IEnumerator HearBlows()
    {
        yield return GoTo(50, 20);
        var boar = Spawn(Boar, 50, 21.8f);
        boar.Habit = null;
        yield return Appear(boar.Id);
        // The row is changed for this one strike: the cut-in belongs to the cast and the emoji to
        // the hit, so the boar has to be within reach, 1.8 ahead.
        var show = Row<CfgSkillExpressSheet>(Slash);
        (show.cast_animationFx!.cut_in_id, show.cast_animationFx.cut_in_delay) = (5, 1.5f);
        show.hit_animationFx[0].emoji = new ConfEmoji { emoji_name = "angry", delay = 200, duration = 900 };
        yield return Watch.Tap(Key.J);
        // 1.5 is exact in binary and reads the same in both languages. A delay such as 0.1f would
        // widen to a double in Lua and print as 0.10000000149012.
        yield return Expect("PlayCutIn", $"(5 1.5 {Slash} 0 false)");
        yield return Expect("OnEntityPlayEmoji", $"({boar.Id} angry 200 900)");
        (show.cast_animationFx.cut_in_id, show.hit_animationFx[0].emoji) = (0, null);

        // Lets the first strike run out, so that lack of mana and not a running skill is what
        // holds back the second.
        yield return Watch.Seconds(1.5);
        int blows = Server.Received.Count(FIGHT_MOD_MSGID.MSGID_FIGHT_USESKILL_REQUEST);
        Script("Cost = 10");
        yield return Watch.Tap(Key.J);
        // Waiting for the question makes sure that the key has been handled before the requests
        // are counted. The start is enough, as the client may ask more than once.
        yield return Within(1, () => Calls("GetEntityCurMp").StartsWith($"({User.entityID})", StringComparison.Ordinal), "the mana should be asked for");
        Watch.Check(Server.Received.Count(FIGHT_MOD_MSGID.MSGID_FIGHT_USESKILL_REQUEST) == blows, "who lacks mana should not strike");
        // Skills have to be free again for the automatic fight in HearPets.
        Script("Cost = 0");
    }

    /// <summary>The pet casts its strongest skill; while that cools down, another one is called. The boar must outlast both.</summary>
    private IEnumerator HearPets()
    {
        // Each gauge is set to 100,000 so that the boar lives through the fight, which may take up
        // to a minute.
        var boar = Server.World.Spawn(Me.Scene!, Boar, At(50, 23), static data => data.view_prop.ForEach(static gauge => gauge.prop_value = 100_000));
        yield return Appear(boar.Id);
        Row<CfgPetSheet>(Fawn).pet_client!.orientation = 1;
        // The fawn is never spawned here. The client hears of it through GetPreparePetID, and its
        // row needs a skill before the fight begins.
        Row<CfgPetSheet>(Fawn).pet_ultimate_skill.Add(new() { skill_id = Bite });
        var fox = SpawnPet(Me, new PBPetMainData { pet_sheet_id = Fox });
        yield return Appear(fox.Id);
        User.StartAutoFight(fromManual: true);
        yield return Within(60, () => Calls("PetPrepare2Fight").Length > 0, "another pet should be called");
        // Just the first call is compared, since a fight that goes on may bring more of them.
        Watch.Check(Calls("PetPrepare2Fight").StartsWith($"({Fawn} false)", StringComparison.Ordinal), $"PetPrepare2Fight heard {Calls("PetPrepare2Fight")}");
        Watch.Check(Calls("CanPetPrepare2Fight").StartsWith($"({Fawn})", StringComparison.Ordinal), "the scripts should be asked first");
        User.StopAutoFight();
    }

    private IEnumerator HearMoves()
    {
        const int Ogre = 2004;
        yield return GoTo(50, 20);
        SettingMgr.GetInstance().GetQingGongStageSetting(User.Occupation, User.Gender, 1)!.trigger = "wind";
        yield return Watch.Tap(Key.Space);
        yield return Expect("IsTriggered", "(wind)");
        // The walk into the pad starts from where the leap ends, so the leap has to be over before
        // the position is read.
        yield return Within(5, () => !Moves.isQingGong && !Moves.isJumping, "the leap should end");

        var pad = new SceneObject("pad");
        pad.Transform.Position = User.position + new Vector3(0, 0, 3);
        // The box is 2 deep and centred 3 ahead, so the player stands 2 before its edge and walks
        // into it within the second. With a maximum of 1 the first entry is already the last,
        // which is what OnSceneTriggerMax reports.
        var field = pad.AddComponent<BoxCollider>();
        (field.IsTrigger, field.Size) = (true, new Vector3(2, 4, 2));
        var trigger = pad.AddComponent<SceneTrigger>();
        (trigger.m_Id, trigger.m_TriggerMax, trigger.m_TriggerType) = (8, 1, SceneTrigger.ETriggerType.Activate);
        yield return Watch.Hold(Key.W, 1);
        yield return Expect("OnSceneTriggerMax", "(8)");
        pad.Destroy();

        // Who strikes at a boss from before the camera gets out of its way.
        SettingMgr.GetInstance().cfg_setting!.fight_camera = new CfgFightCameraSetting
        {
            fix_delta_angle = 25, fix_lerp_time = 0.3f, fix_angle = { new() { max_distance = 10, min_angle = 15, max_angle = 60 } },
        };
        Row<CfgSkillSheet>(Slash).lerp_camera = true;
        var ogre = Spawn(Ogre, 50, User.position.Z + 2);
        ogre.Habit = null;
        yield return Appear(ogre.Id);
        UserTargetMgr.GetInstance().SetTargetForUserEntity(ogre.Id);
        // Read before the strike, because the turn is measured against it.
        float before = CameraControl.instance!.currentAngleY;
        yield return Watch.Tap(Key.J);
        yield return Expect("IsLockFightCamera", "()");
        // Longer than the 0.3 s that the camera takes to turn, so the full 25 degrees can be
        // expected within 1, to either side.
        yield return Watch.Seconds(0.5);
        CheckNear(MathF.Abs(Angles.Delta(before, CameraControl.instance.currentAngleY)), 25, 1, "the turn of the camera");
        yield return Watch.Picture("boss");
        // HearBlows strikes with the same skill later and should not turn the camera.
        Row<CfgSkillSheet>(Slash).lerp_camera = false;
        Server.World.Remove(ogre);
    }

    /// <summary>The publisher's kit calls by name; rejecting is refusing to the scripts.</summary>
    private IEnumerator HearPlatform()
    {
        string[] messages =
        [
            "OnAppConfig", "ProductDetail", "OnPraiseStatus", "OnUpImage", "OnInitTradeSuc", "OnInitTradeFail", "OnTradeSucInfo", "OnTradeFailInfo",
            "OnHandleReceiverData", "ConfirmItemSuc", "ConfirmItemFail", "RejectItemSuc", "RejectItemFail", "TakeBackRoleSuc", "TakeBackRoleFail",
            "TakeBackCommoditySuc", "TakeBackCommodityFail",
        ];
        foreach (string message in messages)
        {
            PlatformBridge.Send(DesktopPlatform.Receiver, message, "of " + message);
            // The function bears the name of the message except for this one word: RejectItemSuc
            // calls RefuseItemSuc. The argument is not renamed and still reads "of RejectItemSuc".
            yield return Expect(message.Replace("Reject", "Refuse"), $"(of {message})");
        }
    }

    private IEnumerator HearOfAnotherServer()
    {
        // There the player begins anew.
        Server.World.MovePlayers();
        // The player was in the meadow before, so standing in the training scene shows that the
        // new start has taken place.
        yield return StandIn(Training);
        Vector3 place = User.position;
        yield return Watch.Hold(Key.W, 1);
        Watch.Check(Vector3.Distance(User.position, place) > 2 && IsShown(User.entityID), "the player should go on there");
    }

    private IEnumerator HearOfAnotherScene()
    {
        const int Story = 9;
        // Set before the switch, because the client looks for the scene's story when it has loaded
        // it.
        Row<CfgSceneSheet>(Meadow).client!.cinema_id = Story;
        // Asked while the player is still in the training scene, so the boar is looked up in a
        // scene that is not open. A zero place would mean that none was found.
        GameSceneManager.GetTrackPosition(Meadow, Boar, out Vector3 place, auto_target: false);
        Watch.Check(place != Vector3.Zero, "a boar of the meadow should be found");
        yield return Expect("GetSceneSpawnId", "()");
        Server.World.SwitchScene(Me, Meadow);
        yield return StandIn(Meadow);
        yield return Expect("IsCinemaPlayed", $"({Story})");
        yield return Expect("OnLoadSceneFinishedPlayCinema", $"({Story})");
    }

    /// <summary>
    /// Changes to the returned row act on the client at once and last until something sets them
    /// back. An id without a row gives null, which fails at the first use.
    /// </summary>
    private static T Row<T>(int id) where T : WireRecord => SheetCfgManager.GetInstance().GetSheetConfigByID<T>(id)!;
}
