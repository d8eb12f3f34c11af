/*
 * Shows effects on an empty stage far from everything else and judges them by counting live
 * instances and by reading pixels. SetTheStage must come first: it creates the camera that
 * LookFrom moves and At projects through, and clears away panels and other cameras that would
 * spoil the pictures. Preloading follows, so that the timed pictures aren't held up by loading.
 * Each step returns its effects to the cache before the next begins, since leftovers would change
 * the counts and the light. The pixel helpers build on each other, from At and the two forms of
 * Lit upwards.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Presentation;
using Client.UI;
using Engine;
using Engine.Pictures;
using Engine.Rendering;
using Solen.Common;
using static Client.Presentation.EFxType;

namespace Watched;

/// <summary>The sample's effects on a dark floor: a crowd under caps and switches, areas, a trail, effects on an actor and on the interface.</summary>
public sealed class EffectsScene : ClientScene
{
    private const int LeftHand = 3;

    private static readonly string[] s_lasting = ["fx_aura", "fx_orb", "fx_teleport", "fx_drop"];
    private static readonly string[] s_passing = ["fx_slash", "fx_hit", "fx_ring", "fx_levelup", "fx_circle", "fx_lane", "ui_burst"];

    /// <summary>Far above the login scene.</summary>
    private static readonly Vector3 s_stage = new(0, 3000, 0);

    private Camera _camera = null!;

    private static FxManager Effects => FxManager.GetInstance();

    private static AttachedFxManager Attached => AttachedFxManager.GetInstance();

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        SetTheStage();
        // ShowTwice reaches into particleObj right after playing, which needs the resource to be
        // there already.
        foreach (string name in s_lasting.Concat(s_passing))
            Effects.PreloadRes(name, EFxResPreloadType.EFxResPreload_Always);
        yield return Settle();

        yield return ShowACrowd();
        LookFrom(new Vector3(0, 8, -9));
        yield return GrowACircle();
        yield return ShowTwice();
        yield return FollowAnActor();
    }

    private void SetTheStage()
    {
        Script("LuaFramework.PanelManager.ShowPanel('LoginPanel', 0)");

        // These two are never closed, and are empty without a player.
        foreach (string panel in (string[])["MainWindowPanel", "MainInterfacePanel"])
            Find(panel)!.SetActive(false);
        // The cameras are copied into an array first, because switching one off can change
        // Camera.Active during the loop.
        foreach (var other in Camera.Active.Where(camera => camera != YuloCamera.uiCamera).ToArray())
            other.Enabled = false;
        _camera = new SceneObject("stage camera").AddComponent<Camera>();
        (_camera.Clear, _camera.Background, _camera.Depth, _camera.FieldOfView) = (CameraClear.Color, new Color(0.07f, 0.09f, 0.13f), -50, 40);
        // All layers but the interface, which is left to the interface's own camera.
        _camera.CullingMask = ~Layers.Mask("UI");
        RenderSettings.Current.Fog = false;
        FxManager.s_FxLevel = 2;
        LookFrom(new Vector3(0, 17, -22));
    }

    /// <summary>
    /// The place is counted from the middle of the stage, and the camera always turns to that
    /// middle. Pictures have to be read before the next move, because At projects through the
    /// camera as it stands now.
    /// </summary>
    private void LookFrom(Vector3 place)
    {
        _camera.Transform.Position = s_stage + place;
        _camera.Transform.LookAt(s_stage);
    }

    private static FxInstance Play(string name, EFxType kind, Vector3 place)
    {
        var fx = Effects.GetFxInstance(name, kind)!;
        fx.SetPostion(s_stage + place);
        fx.Play();
        return fx;
    }

    private IEnumerator ShowACrowd()
    {
        // Sixty effects over six kinds make ten of each, so a limit of 20 can't hold them all back
        // or let them all through: 50 are expected to show.
        FxManager.s_MaxActiveEffect = 20;
        EFxType[] kinds = [EFx_User, EFx_Player, EFx_Monster, EFx_Static, EFx_UserMount, EFx_PlayerPet];
        string[] names = [.. s_lasting, "fx_levelup", "fx_ring", "fx_circle"];
        // Ten columns and six rows around the middle, 2.8 apart: the first stands at (-12.6, -7),
        // the last at (12.6, 7). Seven names against six kinds keep the pairs from repeating until
        // the 43rd.
        var crowd = Enumerable.Range(0, 60).Select(i => Play(names[i % names.Length], kinds[i % kinds.Length], new Vector3(i % 10 - 4.5f, 0, i / 10 - 2.5f) * 2.8f)).ToList();
        // An instance without a particleObj exists but shows nothing, so this is what tells the
        // visible ones from those held back.
        void Expect(int count, string when) => Watch.Check(crowd.Count(fx => fx.particleObj != null) == count, $"{count} effects should show {when}");

        yield return Watch.Seconds(0.7);
        Expect(50, "under the cap");
        yield return Watch.Picture("crowd");

        Effects.disableFx = true;
        yield return Watch.Frames(2);
        Expect(10, "with all switched off");
        yield return Watch.Picture("switched-off");
        Watch.Check(Lit("switched-off") < Lit("crowd") / 2, "most of the light should go with the switch");

        Effects.disableFx = false;
        yield return Watch.Frames(2);
        Expect(50, "again");
        crowd.ForEach(fx => Effects.AddCache(fx));
    }

    private IEnumerator GrowACircle()
    {
        var circle = Effects.GetFxInstance("fx_circle", EFx_MonsterSkill)!;
        circle.SetPostion(s_stage);
        circle.playOnceDuration = 1;
        // A ring from radius 1 to 4 that plays for one second. The pictures at about 0.3 and 0.9
        // seconds catch it before and after it reaches 3.2, while 0.4 lies inside the inner radius
        // and must stay dark.
        circle.SetDynamicShowInfo(FxInstance.ShowCircle, ["1", "4"], Vector3.One);
        circle.Play();

        yield return Watch.Seconds(0.3);
        yield return Watch.Picture("circle-early");
        yield return Watch.Seconds(0.6);
        yield return Watch.Picture("circle-late");
        Vector3 hole = new(0.4f, 0, 0), near = new(1.5f, 0, 0), far = new(3.2f, 0, 0);
        Watch.Check(IsRed("circle-early", near) && !IsRed("circle-early", far) && IsRed("circle-late", far), "the circle should grow outwards");
        Watch.Check(!IsRed("circle-late", hole), "the circle should leave out its inner radius");
        Effects.AddCache(circle);
    }

    // Particles are never the same twice, so these three are compared without them.
    private IEnumerator ShowTwice()
    {
        // Both rounds do the same with the same timing. The first gives its instances back, so the
        // second can get used ones, and any trace of their first use would show as a difference.
        foreach (string picture in (string[])["first-use", "second-use"])
        {
            FxInstance[] shown = [Play("fx_levelup", EFx_User, new(-4, 0, 0)), Play("fx_circle", EFx_User, new(4, 0, 0))];
            shown[0].particleObj!.Transform.Find("stars")!.Owner.SetActive(false);
            yield return Watch.Seconds(0.5);
            var slash = Play("fx_slash", EFx_User, Vector3.Zero);
            // Counted in frames, not seconds, so that the blade has gone through the same number
            // of updates in both rounds.
            yield return Watch.Frames(14);
            yield return Watch.Picture(picture);
            yield return Watch.Seconds(1.4);
            // The stars are switched on again before the instance goes back, or the next user of
            // it would get the effect without them.
            shown[0].particleObj!.Transform.Find("stars")!.Owner.SetActive(true);
            foreach (var fx in shown.Append(slash))
                Effects.AddCache(fx);
            yield return Watch.Frames(3);
        }
        // The three colour parts are summed. The background comes to about 74, so 150 is roughly
        // twice as bright.
        Watch.Check(Brightness("first-use", new Vector3(0, 1.2f, 1.2f)) > 150, "the blade should leave a ribbon");
        // Two percent may differ: with 5000 lit pixels, fewer than 100. Two black pictures fail as
        // well, since 0 is not less than 0.
        Watch.Check(Math.Abs(Lit("first-use") - Lit("second-use")) < Lit("first-use") / 50, "pooled effects should look the same the second time");
    }

    private IEnumerator FollowAnActor()
    {
        var actor = ActorManager.GetInstance().GetSimpleCharacterInstance(new SimpleCharacterResInfo("elder", "human", "controller1"));
        yield return Watch.Require(() => actor.GetBoneByIndex(LeftHand, includeSelf: false) != null, "the actor's model should load");
        new SceneObject("sun").AddComponent<Light>().Transform.EulerAngles = new Vector3(40, 20, 0);
        actor.Transform.EulerAngles = new Vector3(0, 150, 0);
        actor.Transform.Position = s_stage + new Vector3(-3, 0, 0);
        // Moves the interface's actor to the left and up, into the part of the picture that the
        // last Lit call counts.
        SceneObject.Find("UI Root/1")!.Transform.LocalPosition = new Vector3(-400, 180, 0);

        // The order matters: the checks below take the first as the aura, the second as the lane
        // and the third as the orb. The fourth is looked for in the picture.
        int[] ids = [.. ((int[])[4003, 4011, 4001, 4021]).Select(id => Attached.AddFxByEffectID4Actor(id, actor))];
        for (int frame = 0; frame < 25; frame++)
        {
            // Twenty-five moves of 0.2 make 5, from -3 to 2. An effect that follows ends near 2,
            // and one that stays is still near -3.
            actor.Transform.Position += new Vector3(0.2f, 0, 0);
            yield return null;
        }
        // One more frame lets the effects catch up with the last move.
        yield return null;
        float[] x = [.. ids.Select(id => Attached.GetAttachedFx(id)!.m_FxInstance!.rootTrans.Position.X)];
        Watch.Check(Math.Abs(x[0] - 2) < 0.2 && x[1] < -2, $"the aura should follow its bone and the lane stay, but they are at {x[0]} and {x[1]}");
        Watch.Check(Math.Abs(x[2] - actor.GetBoneByIndex(LeftHand)!.Position.X) < 0.01, "the orb should hang in the hand");
        yield return Watch.Picture("attached");
        var picture = Watch.Pictures["attached"];
        Watch.Check(Lit(picture, picture.Width / 3, picture.Height / 2) > 300, "the burst should show on the interface");

        Attached.RemoveActorFx(actor);
        yield return Watch.Frames(3);
        Watch.Check(Effects.GetParticleCount(EFx_Static, EFxStateType.EFxState_All) == 0, "the actor's effects should go back");
    }

    private Color32 At(string picture, Vector3 place)
    {
        var point = _camera.WorldToScreen(s_stage + place);
        // Screen Y counts from the bottom and picture rows from the top, so Y 0 is the last row,
        // Height - 1.
        return Watch.Pictures[picture][(int)point.X, Watch.Pictures[picture].Height - 1 - (int)point.Y];
    }

    /// <summary>
    /// The background has more blue than red, so it never passes as red.
    /// </summary>
    private bool IsRed(string picture, Vector3 place) => At(picture, place) is var color && color.R > color.B + 20;

    private int Brightness(string picture, Vector3 place) => At(picture, place) is var color ? color.R + color.G + color.B : 0;

    private int Lit(string name) => Lit(Watch.Pictures[name], Watch.Pictures[name].Width, Watch.Pictures[name].Height);

    /// <summary>How many pixels of the upper left part are brighter than the background.</summary>
    private static int Lit(Picture picture, int width, int height)
    {
        // Red and green of the background sum to about 41, well under 110. Blue is left out, so
        // purely blue light doesn't count.
        int count = 0;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                count += picture[x, y].R + picture[x, y].G > 110 ? 1 : 0;
        return count;
    }
}
