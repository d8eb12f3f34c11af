/*
 * Visits the places one after another through the travel panel, waits at each until the player
 * stands in it, and takes a picture.
 */
using System.Collections;

namespace Watched.Whole;

/// <summary>A newcomer finds the controls on the screen and, by the pointer alone, every place and the way back.</summary>
public sealed class TourScene : WholeScene
{
    private const int Homeland = 1020;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town, isEmpty: false);
        yield return WaitFor("MainInterfacePanel/Controls");
        // Town comes last because the player starts there: every trip thus leads to another scene,
        // and the last one is the way back.
        foreach (var (button, scene) in ((string, int)[])[("Field", Field), ("Training", Training), ("Homeland", Homeland), ("Town", Town)])
        {
            yield return Press("MainInterfacePanel/Buttons/Travel");
            yield return WaitFor("TravelPanel/Window");
            if (scene == Field)
                yield return Watch.Picture("places");
            yield return Press($"TravelPanel/Window/{button}");
            yield return StandIn(scene);
            yield return Watch.Seconds(2);
            yield return Watch.Picture(button.ToLowerInvariant());
            // Compares two truths: the panel must show in the homeland and must be hidden or
            // missing elsewhere.
            Watch.Check(Find("HomelandPanel") is { IsActive: true } == (scene == Homeland), "the homeland's tools should show there and only there");
        }
    }
}
