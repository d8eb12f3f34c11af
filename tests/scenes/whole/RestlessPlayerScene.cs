/*
 * Each round fills its time with acts drawn from Dice, then leaves the world, measures what is
 * still held at the login and enters again. The frame lengths are drawn from SEED as well. There
 * are no checks of single acts: a failure shows in the helpers that leave, measure and enter.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.UI;
using Engine.Window;

namespace Watched.Whole;

/// <summary>A player who presses, drags and types without a plan, in the field among its boars. Nothing may break.</summary>
public sealed class RestlessPlayerScene : WholeScene
{
    private const double SecondsPerRound = 30;

    private static readonly Key[] s_keys = [.. Enum.GetValues<Key>().Where(key => key is >= Key.A and <= Key.Space)];

    private Vector2 Anywhere => new(Dice.Next(Display.Width), Dice.Next(Display.Height));

    public override IEnumerable<double> FrameTimes => FrameLengths.Drawn(Setting("SEED"));

    protected override IEnumerator Steps()
    {
        DrawDelay(Setting("SEED"));
        yield return EnterWorld(Field, isEmpty: false);
        for (int round = 0; round < Rounds; round++)
        {
            yield return Round();
            yield return Watch.Picture("end");
            yield return LeaveAndMeasure();
            yield return EnterAgain();
        }
    }

    private IEnumerator Round()
    {
        // The clock is read only between acts, so the last act may run past the end.
        for (double end = Time.UnscaledNow + SecondsPerRound; Time.UnscaledNow < end;)
        {
            yield return Act();
            // A press may have led out of the world to the login; the player goes back in, so that
            // the rest of the round is not spent there.
            if (!IsInGame && IsThere("LoginPanel/Form"))
                yield return EnterAgain();
        }
    }

    /// <summary>
    /// Numbers 4 to 6 have no case of their own but 4, so buttons get three chances in seven when 4
    /// is taken by typing only as "3 or 4" and 5 and 6 remain.
    /// </summary>
    private IEnumerator Act() => Dice.Next(7) switch
    {
        0 => Watch.Press(Anywhere),
        1 => Watch.Drag(Anywhere, Anywhere),
        2 => Watch.Hold(OneOf(Key.W, Key.A, Key.S, Key.D), Dice.NextDouble()),
        3 or 4 => Watch.Tap(OneOf<Key>(s_keys)),
        _ => Watch.Press(AnyButton()),
    };

    // Quitting would end the scene.
    private Vector2 AnyButton()
    {
        var places = SceneObject.FindComponents<Button>().Where(button => button.Owner.IsActive && button.Owner.Name != "Quit")
            .Select(button => PlaceOf(button.Owner)).Where(place => place.X > 0 && place.X < Display.Width).ToArray();
        return places.Length > 0 ? OneOf<Vector2>(places) : Anywhere;
    }
}
