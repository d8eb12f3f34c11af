/*
 * Plays with a package that holds none of its effects and follows the same set of requests through
 * two rounds. In the first the server answers that the bundles are missing, and every request has
 * to give up; in the second they come slowly, and then fast. AskForAll makes the requests and
 * EndAll takes them back, so the two must alternate. Held finds an effect's instances whether
 * loaded or not, IsSeen those that show, and IsInPlace judges where they are. Effects in s_lasting
 * must appear late, and those in s_passing must not.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Presentation;
using Client.Resource;
using Client.UI;
using Client.Update;
using Engine;
using Engine.Device;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;
using PBProto;
using Sample.Server;
using Solen.Common;
using Solen.Common.ClientEvent;
using Tools.Builder;

namespace Watched.Update;

/// <summary>
/// A client that has none of its effects yet. Nobody waits for what the server lacks. When they have been fetched, what lasts shows in its
/// place, and what had its moment shows the next time.
/// </summary>
public sealed class LateEffectsScene : KindsScene
{
    private const int Bandit = 2003, Orb = 4001, Hit = 4004, Beam = 1, Line = 7, Frozen = 5, Buff = 9, WarningSet = 3901, Roll = 116;
    private const string Effects = "prefab/fx/", Mark = "mark";

    private static readonly string[] s_lasting = ["fx_orb", "fx_drop", "fx_teleport", "fx_beam", "fx_aura_foe", "fx_frost", "ui_burst", "ui_shock"];
    private static readonly string[] s_passing = ["fx_hit", "fx_circle"];
    /// <summary>
    /// Joins both lists with two more bundles that no list checks, and turns each into a full name
    /// such as prefab/fx/fx_orb.bundle.
    /// </summary>
    private static readonly List<string> s_bundles = [.. s_lasting.Concat(s_passing).Concat(["ui_click", "common/game"]).Select(static name => $"{Effects}{name}.bundle")];

    private readonly List<int> _attached = [];
    private SceneObject? _holder;
    private NodeLevelInfo? _scene;
    private int _foe;

    private static MiniClientManager Mini => MiniClientManager.GetInstance();

    /// <summary>
    /// Over 4 units from the foe's starting place at 52, 34, so the limit of 2 in IsInPlace can
    /// tell the two apart.
    /// </summary>
    private static Vector3 MarkedPlace => At(48, 33);

    private static UISkillBarItem RollButton => SceneObject.FindComponents<UISkillBarItem>().Find(static item => item.GetSkillId() == Roll)!;

    /// <summary>
    /// Walks through all kinds from 0 up to EFx_Count, because the same key may be held under any
    /// of them.
    /// </summary>
    private static List<FxInstance> Held(string effect) => [.. Enumerable.Range(0, (int)EFxType.EFx_Count)
        .SelectMany(static kind => FxManager.GetInstance().GetFxInstanceList((EFxType)kind)).Where(fx => fx.m_ParticleKey == effect)];

    /// <summary>
    /// Narrower than Held: the instance must have its particles, and they must be active.
    /// </summary>
    private static bool IsSeen(string effect) => Held(effect).Exists(static fx => fx.particleObj is { IsActive: true });

    protected override void BeforeStart()
    {
        // Nothing is fetched but what the player waits for.
        Network.Pretended = NetworkKind.Carrier;
        // Everything under the effects folder is left out. The full package is read before
        // Folders.Package is changed to the thin one.
        string thin = Path.Combine(Game.Work, "thin");
        ThinPackage.Make(Folders.Package, thin, Effects);
        Game.Publishing.Release = Game.Publishing.Release with { Application = new PBMsgPublishUpdateInfo2Response { enable_mini = true } };
        Folders.Package = thin;
    }

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        ShareClock();
        yield return GoTo(50, 25);
        var foe = Spawn(Bandit, 52, 34);
        foe.Habit = null;
        _foe = foe.Id;
        // AskForAll puts a buff on the foe's body, which must therefore exist on the client first.
        yield return Appear(_foe);

        Watch.ExpectError("微端资源更新错误");
        Game.Publishing.Faults.Plan(Effects, WebFault.Missing);
        AskForAll();
        Mini.ForceDownloadRes(s_bundles);
        // TrueForAll also holds for an empty list, so an effect whose instance has already been
        // dropped counts as given up.
        yield return Watch.Until(static () => s_lasting.All(static effect => Held(effect).TrueForAll(static fx => fx.loadFailed)), "nobody should wait for what the server lacks");
        // The second round uses the same name again, so the failed request must not keep it.
        yield return Watch.Until(static () => SceneDynamicFxManager.GetInstance().GetSceneDynamicFxInfo(Mark) == null, "a name without an effect should be free again");
        yield return Watch.Picture("never");
        yield return EndAll();

        // So slow that none comes before somebody has looked.
        Game.Publishing.Faults.Clear();
        Game.Publishing.BytesPerSecond = 100;
        // This time the download begins before the requests, and at 100 bytes a second it is still
        // running while they are made.
        Mini.ForceDownloadRes(s_bundles);
        AskForAll();
        // The roll becomes ready once while its effect is missing. That moment is lost, and only
        // the second roll below can show the flash.
        yield return RollAndRecover();
        Watch.Check(!s_lasting.Concat(s_passing).Any(IsSeen), "nothing should be seen yet");
        yield return Watch.Picture("missing");
        Game.Publishing.BytesPerSecond = 1_000_000;
        foreach (string effect in s_lasting)
            yield return Watch.Until(() => IsSeen(effect), $"{effect} should come");
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("arrived");
        // Runs after every effect has been seen, since IsInPlace and the message both need an
        // instance that exists.
        foreach (string effect in s_lasting)
            Watch.Check(IsInPlace(effect), $"{effect} should be in its place, not at {Held(effect)[0].Transform.Position}");
        Watch.Check(!s_passing.Any(IsSeen), "what had its moment should stay away");
        yield return EndAll();
        yield return RollAndRecover();
        yield return Watch.Until(IsFlashing, "the button should flash when the roll is ready again");
        yield return Watch.Seconds(0.3);
        yield return Watch.Picture("flash");
    }

    /// <summary>
    /// Fills _attached, _scene and _holder, which EndAll needs to undo the requests. Calling it
    /// twice without EndAll would lose the first scene and holder.
    /// </summary>
    private void AskForAll()
    {
        var (attached, events) = (AttachedFxManager.GetInstance(), ClientEventManager.GetInstance());
        _attached.AddRange([attached.AddFxByEffectID4EntityByID(Orb, User.m_EntityID), attached.AddFxByEffectID4EntityByID(Hit, User.m_EntityID)]);
        SceneDynamicFxManager.GetInstance().CreateSceneFx(Mark, "fx_teleport", SceneDynamicFxManager.Endless, MarkedPlace, Vector3.Zero);
        _scene = new SceneObject("scene").AddComponent<NodeLevelInfo>();
        _scene.fx_list.Add(new SceneFxInfo { m_FxName = "fx_drop", m_Obj = new SceneObject("place", _scene.Transform) });
        // The effect hangs on a child of this node, so the node is moved before loading starts and
        // the effect should appear at the marked place.
        _scene.Transform.Position = MarkedPlace;
        _scene.StartLoadFx();
        SkillLineMgr.GetInstance().AddLine(new PBSkillLine { line_id = Line, sheet_id = Beam, begin_entity_id = User.m_EntityID, end_entity_id = _foe });
        UserTargetMgr.GetInstance().SetTargetForUserEntity(_foe);
        // Limited by its duration, so EndAll does not take it back.
        EarlyWarningManager.GetInstance().AddEarlyWarning(_foe, WarningSet, User.m_EntityID, duration: 1000, User.m_Pos,
            new WarningArea(EWarningAreaType.CircleOnTarget, 1, 3));
        Body(_foe)!.m_BuffModule.AddBuff(new BuffNotice(Buff, Frozen, RemainTime: -1, AllTime: 0));
        events.PushEvent(ClientEventID.CE_ScreenAddPermanent, isImmediately: true, 0, "ui_shock", false);

        // A holder of its own under the main window lets IsInPlace check that the sparkle hangs
        // exactly there.
        _holder = RectTransform.New("late", Find("MainWindowPanel")!.Transform).Owner;
        var sparkle = _holder.AddComponent<UIFxController>();
        (sparkle.m_FxName, sparkle.m_PlayMode) = ("ui_burst", UIFxController.EPlayMode.AutoPlay);
    }

    private IEnumerator EndAll()
    {
        _attached.ForEach(id => AttachedFxManager.GetInstance().DestoryAttachedFxEx(id));
        _attached.Clear();
        SceneDynamicFxManager.GetInstance().DestroySceneFx(Mark);
        _scene!.Owner.Destroy();
        SkillLineMgr.GetInstance().RemoveLine(Line);
        UserTargetMgr.GetInstance().SetTargetForUserEntity(UserTargetMgr.INVALID_TARGET);
        Body(_foe)!.m_BuffModule.RemoveBuff(Buff);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_ScreenRemovePermanent, isImmediately: true, 0, "ui_shock");
        _holder!.Destroy();
        // Only lasting effects are waited for. The message is a function, so it names those that
        // remain when the time is up and not when the wait began.
        yield return Watch.Until(static () => !s_lasting.Any(static effect => Held(effect).Count > 0),
            () => $"all should go back, but {string.Join(' ', s_lasting.Where(static effect => Held(effect).Count > 0))} stays");
    }

    private IEnumerator RollAndRecover()
    {
        yield return Watch.Tap(Key.Q);
        // The button must first be seen cooling down. Without this wait the next one would pass at
        // once, before the roll has started.
        yield return Watch.Until(RollButton.IsInCD, "the player should roll");
        yield return Watch.Until(static () => !RollButton.IsInCD(), "the roll should be ready again");
    }

    private static bool IsFlashing() => RollButton.Owner.GetComponentsInChildren<ParticleSystem>().Exists(static sparks => sparks.ParticleCount > 0);

    private bool IsInPlace(string effect)
    {
        // Takes the first instance that has particles, so the effect must have been seen before.
        var place = Held(effect).Find(static fx => fx.particleObj != null)!.Transform;
        // Read at the time of the check, so effects on the player or the foe are compared with
        // where these are now. The beam is expected halfway between them.
        Vector3 me = User.m_Pos, other = Body(_foe)!.m_Pos;
        // Effects in the world are judged by distance, those on the screen by their parent. Of the
        // lasting ones only ui_shock reaches the last case.
        return effect switch
        {
            "fx_orb" => IsNear(me),
            "fx_teleport" or "fx_drop" => IsNear(MarkedPlace),
            "fx_beam" => IsNear((me + other) / 2),
            "fx_aura_foe" or "fx_frost" => IsNear(other),
            "ui_burst" => place.IsBelow(_holder!.Transform),
            _ => place.IsBelow(Find("ScreenFxPanel")!.Transform),
        };

        bool IsNear(Vector3 point) => Vector3.Distance(place.Position, point) < 2;
    }
}
