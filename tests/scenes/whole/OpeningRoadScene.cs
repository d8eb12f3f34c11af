/*
 * Steps strings the stretches of the road together, and they share one running world: each starts
 * where the one before has left the player, so their order cannot change. Begin ties them to the
 * game, since it waits for the tracker's exact text and so proves that the step before was
 * accepted. What the player does in between goes through Follow, Talk, PressWhereTheRingIs and the
 * film helpers, which wait for their target before they act on it. A subclass can replace
 * MayLackFilms to let the fight start without its film.
 */
using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.Entity;
using Engine.UI;
using Engine.Window;
using Sample.Server;

namespace Watched.Whole;

/// <summary>A newcomer follows the opening road to its end by pointer and keys. Each step is pictured when it begins, and where it leads.</summary>
public class OpeningRoadScene : WholeScene
{
    private const string Tracker = "RoadPanel/Step";
    private const string Wing = "MainWindowPanel/root/PRo_Rocker/skill_fly";
    /// <summary>
    /// The limit for whatever includes a walk, a ride or the start of a film; quick answers of the
    /// interface have their own, shorter limits.
    /// </summary>
    private const double LongestStep = 60;

    /// <summary>
    /// Numbers the pictures. Begin raises it and Show reads it, so all pictures of a step share its
    /// number. The walk has 19 steps, and the first one, met again in End, counts as 20.
    /// </summary>
    private int _step;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town, isEmpty: false);
        ShareClock();
        yield return WalkAndTalk();
        yield return RideToFight();
        yield return FlyAndLeap();
        yield return Drive();
        yield return DressUp();
        yield return TakePhoto();
        yield return BuildAtHome();
        yield return End();
    }

    /// <summary>Waits until the tracker shows the next step.</summary>
    private IEnumerator Begin(string text)
    {
        _step++;
        // The text must match letter for letter, so a step reworded in the game has to be reworded
        // here too. IsThere comes first so that the text is not read from a tracker that is not
        // there.
        yield return Within(LongestStep, () => IsThere(Tracker) && TextOf($"{Tracker}/Text") == text, $"the step '{text}' should begin");
        yield return Watch.Seconds(1);
        yield return Settle();
        yield return Show("begins");
    }

    /// <summary>
    /// Two digits keep the pictures in order when sorted by name: the third step gives "03 begins",
    /// and stays ahead of "10 begins".
    /// </summary>
    private IEnumerator Show(string what) => Watch.Picture($"{_step:00} {what}");

    /// <summary>Lets the figure go there by itself.</summary>
    private IEnumerator Follow() => Press($"{Tracker}/Icon");

    private IEnumerator PressWhereTheRingIs(string path)
    {
        yield return WaitFor(path);
        // Both places are read anew at each look, so a ring still on its way to the button is
        // given time to get there. The mark may be missing at first and is tested before it is
        // used; the button was awaited above.
        yield return Within(3, () => IsThere("GuidePanel/Mark") && Vector2.Distance(PlaceOf(Find("GuidePanel/Mark")!), PlaceOf(Find(path)!)) < 3,
            $"the ring should point at {path}");
        // Only the last part of the path names the picture: "TravelPanel/Window/Training" gives
        // "Training". It is taken before the press, which may close the panel and the ring with
        // it.
        yield return Show(path.Split('/')[^1]);
        yield return Press(path);
    }

    private IEnumerator Talk(int lines)
    {
        yield return WaitFor("TalkPanel/Words/Next");
        yield return Settle();
        yield return Watch.Seconds(1);
        yield return Show("talk");
        // Counts from 1 because the last line is left to Enter: two lines take one press and then
        // Enter, a single line takes Enter alone.
        for (int line = 1; line < lines; line++)
            yield return Press("TalkPanel/Words/Next");
        yield return Watch.Tap(Key.Enter);
    }

    private IEnumerator WalkAndTalk()
    {
        yield return Begin("Talk to the tea seller");
        yield return Follow();
        yield return Talk(lines: 2);

        yield return Begin("Listen to Elder Pine");
        yield return Follow();
        yield return SeeFilm("story");
        yield return SkipFilm();
    }

    /// <summary>Whether a film may still have to be fetched. The player goes on without it.</summary>
    protected virtual bool MayLackFilms => false;

    private static bool IsInFilm => CinemaManager.GetInstance().IsPlayingCutscene();

    private IEnumerator SeeFilm(string what)
    {
        // Asks with isReally, unlike IsInFilm, so the two answers may differ; the picture is to
        // show the film itself.
        yield return Within(LongestStep, () => CinemaManager.GetInstance().IsPlayingCutscene(isReally: true), $"the film '{what}' should begin");
        yield return Watch.Seconds(3);
        yield return Show(what);
    }

    private IEnumerator SkipFilm()
    {
        // Looks again before each press, so a film that has ended by itself is not searched for
        // its button, and one that outlasts a press is pressed again half a second later.
        while (IsInFilm)
        {
            yield return Press("CinemaPanel/Skip");
            yield return Watch.Seconds(0.5);
        }
    }

    private IEnumerator RideToFight()
    {
        yield return Begin("Mount your deer");
        yield return Watch.Tap(Key.R);
        yield return Begin("Ride to Boar Meadow");
        yield return Follow();
        yield return Watch.Seconds(1.5);
        yield return Show("on the way");
        yield return StandIn(Field);

        yield return Begin("Defeat the ogre");
        yield return Follow();
        // Normally only the film ends this wait, so a film that never starts fails here. Where
        // films may be lacking, the first strike will do as well, because the fight then starts
        // without one.
        yield return Within(LongestStep, () => IsInFilm || (MayLackFilms && User.m_SkillModule.isCastingSkill), "the ogre should show itself");
        if (IsInFilm)
            yield return SeeFilm("the ogre shows itself");
        // Also holds the scene until a film just seen is over, as this stretch does not skip it.
        // Where the strike itself ended the wait above, this can pass at once.
        yield return Within(LongestStep, () => User.m_SkillModule.isCastingSkill, "the figure should ride to the ogre and strike");
        yield return Watch.Seconds(1.5);
        yield return Show("fight");
        yield return Begin("Free the ogre's fox");
        yield return Follow();
    }

    private IEnumerator FlyAndLeap()
    {
        yield return Begin("Fly");
        Watch.Check(!User.IsAutoFight, "the fight should end with the ogre");
        yield return Watch.Tap(Key.R);
        yield return PressWhereTheRingIs(Wing);
        yield return Begin("Land again");
        yield return Watch.Hold(Key.W, 2);
        yield return Show("in the air");

        // Where it took off there is room to land.
        yield return Watch.Hold(Key.S, 2);
        // S was held as long as W before it, which brings the player back over the place of the
        // take-off; change the two times together.
        yield return PressWhereTheRingIs(Wing);
        yield return Begin("Leap and glide");

        // One who has taken off again is first shown the way down.
        yield return Press(Wing);
        yield return Within(5, () => User.isFlyingNormal, "the player should fly again");
        yield return Watch.Seconds(2);
        yield return PressWhereTheRingIs(Wing);
        // The leaps start from the ground, so the landing must be complete before the first Space.
        yield return Within(10, () => !User.isFlying, "the player should land again");
        // Each press must raise the stage by exactly one, to 1, 2 and 3. Waiting for the stage
        // between presses keeps a press from coming before the last leap has begun.
        for (int leap = 1; leap <= 3; leap++)
        {
            yield return Watch.Tap(Key.Space);
            yield return Within(2, () => User.m_MoveModule.mQingGongModule.m_Stage == leap, $"leap {leap} should begin");
        }
        yield return Watch.Seconds(0.5);
        yield return Show("leap");
    }

    private IEnumerator Drive()
    {
        yield return Begin("Tell Elder Pine");
        yield return Follow();
        yield return SeeFilm("thanks");
        yield return SkipFilm();

        yield return Begin("To the training ground");
        yield return PressWhereTheRingIs("MainInterfacePanel/Buttons/Travel");
        yield return PressWhereTheRingIs("TravelPanel/Window/Training");
        yield return StandIn(Training);
        yield return Begin("Ask for Wisteria's kart");
        // The pattern asks for a button that exists and is hidden; a missing one fails the check
        // too, so a changed path cannot pass unnoticed.
        Watch.Check(Find("MainWindowPanel/root/skillbar_panel/move_root/item_qinggong_2") is { IsActive: false },
            "the button that breaks a leap off should go with the leap, also when that ends with the scene");
        yield return Follow();
        yield return Talk(lines: 1);
        yield return Begin("Take a drive");
        yield return Watch.Hold(Key.W, 2);
        yield return Show("driving");
        // Waiting here proves that the drive was counted. DressUp relies on it and starts without
        // a Begin of its own.
        yield return Begin("Try on a robe");
    }

    private IEnumerator DressUp()
    {
        yield return PressWhereTheRingIs("MainInterfacePanel/Buttons/Wardrobe");
        yield return WaitFor("WardrobePanel/Try/Robe");
        yield return Settle();
        yield return PressWhereTheRingIs("WardrobePanel/Try/Robe");
        yield return Settle();
        yield return PressWhereTheRingIs("WardrobePanel/Heading/Close");
    }

    private IEnumerator TakePhoto()
    {
        yield return Begin("Take a photo");
        yield return Watch.Tap(Key.Escape);
        yield return PressWhereTheRingIs("MenuPanel/Window/Photo");
        // A missing panel or image gives null, which does not match the pattern, so the wait
        // simply goes on until a texture is there.
        yield return Watch.Require(() => Find("PhotoPanel/Window/Photo")?.GetComponent<RawImage>() is { Texture: not null }, "the photo should show");
        yield return PressWhereTheRingIs("PhotoPanel/Window/Close");
    }

    private IEnumerator BuildAtHome()
    {
        yield return Begin("Visit your homeland");
        yield return PressWhereTheRingIs("MainInterfacePanel/Buttons/Travel");
        yield return PressWhereTheRingIs("TravelPanel/Window/Homeland");
        yield return Begin("Take some planks");

        // One who has gone to build is first shown the way back.
        yield return Press("HomelandPanel/Carrying/Build");
        // Leaving brings the carrying tools back, and the planks pressed next are among these.
        yield return PressWhereTheRingIs("HomelandPanel/Building/Chosen/Leave");
        yield return PressWhereTheRingIs("HomelandPanel/Carrying/Planks");
        yield return Begin("Put them down");
        yield return PressWhereTheRingIs("HomelandPanel/Carrying/Put");
    }

    private IEnumerator End()
    {
        yield return Begin("The world is yours");
        yield return Follow();
        yield return Watch.Seconds(1);
        // Here a missing panel is as good as a hidden one, unlike the check of the leap's button
        // in Drive.
        Watch.Check(Find("RoadPanel") is not { IsActive: true }, "the tracker should go with the last step");
        yield return Show("over");

        // Who walks the road again from home is taken to where it begins.
        yield return Watch.Tap(Key.Escape);
        yield return Press("MenuPanel/Window/Road");
        yield return Begin("Talk to the tea seller");
        yield return Follow();
        yield return StandIn(Town);

        // The kart goes only where it is driven.
        Server.Module<LoanMessages>().Lend(Me, "kart");
        yield return Within(10, () => User.IsTankMoveActive, "the player should drive the kart");
        // The entity, its body or the parent may not be there yet; the chain then yields null,
        // which is not "driver", and the wait goes on.
        yield return Within(10, () => EntityManager.GetInstance().GetEntity<PlayerNPCEntity>(User.m_AttachEntityID)?.trans?.Parent?.Owner.Name == "driver",
            "somebody who looks like the player should sit at its reins");
        yield return Follow();
        yield return Within(3, () => TextOf("MsgCodePanel/Line/Text") == "First finish your drive", "the tracker should say why it does not lead on");
        // Taking the buff ends the drive. The same line showed the refusal a moment ago, so
        // waiting for the new text cannot be satisfied by the old one.
        Server.Module<FightMessages>().TakeBuff(Me, LoanMessages.KartBuff);
        yield return Within(3, () => TextOf("MsgCodePanel/Line/Text") == "The drive is over", "the player should hear of the drive's end");
    }
}
