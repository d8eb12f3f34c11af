using System.Collections;
using Engine.Window;

namespace Watched;

/// <summary>A tap on a herb: the player walks up and picks it. Whoever rides gets off first, and whoever leaves too early goes without.</summary>
public sealed class GatheringScene : KindsScene
{
    private const int Herb = 3001, Picking = 201;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        ShareClock();
        yield return GoTo(50, 20);
        var herb = Spawn(Herb, 50, 26);
        yield return Appear(herb.Id);

        yield return Touch(herb.Id);
        yield return Watch.Hold(Key.S, 1);
        Watch.Check((int)User.mStateManager.curState != Picking, "a step should end the picking");
        yield return Watch.Seconds(2);
        Watch.Check(!herb.IsDead, "the herb should stay when the player has left it");

        yield return Watch.Tap(Key.R);
        yield return Watch.Until(() => User.isRiding, "the player should ride");
        yield return Touch(herb.Id);
        Watch.Check(!User.isRiding, "who rides should get off to pick it");
        yield return Watch.Picture("picking");
        yield return Watch.Until(() => herb.IsDead, "the herb should be picked");
        yield return Watch.Until(() => (int)User.mStateManager.curState != Picking, "the player should stand up again");
    }

    private IEnumerator Touch(int id)
    {
        Script($"CallMethodFromCS.HandleTouchEntity({id}, false)");
        yield return Watch.Until(() => (int)User.mStateManager.curState == Picking, "the player should kneel down beside the herb");
    }
}
