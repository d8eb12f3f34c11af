/*
 * Runs one sequence of gathering attempts with the client's own player against the test server,
 * each building on where the last one left the player. Steps covers breaking off, picking from the
 * saddle and a full pick, then connects a second player for SeeSomebodyPick and BeTooLate. Touch
 * starts a pick through the script entry point and returns once the player kneels, so the code
 * after it acts in the middle of the picking.
 */
using System.Collections;
using Engine.Window;
using PBProto;
using static PBProto.SCENE_MOD_MSGID;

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
        // The wait gives a pick that wrongly went on time to finish, so the check below can catch
        // it.
        yield return Watch.Seconds(2);
        Watch.Check(!herb.IsDead, "the herb should stay when the player has left it");

        yield return Watch.Tap(Key.R);
        yield return Watch.Until(() => User.isRiding, "the player should ride");
        yield return Touch(herb.Id);
        // Touch has returned, so the player already kneels, and the ride must be over by this
        // moment.
        Watch.Check(!User.isRiding, "who rides should get off to pick it");
        yield return Watch.Picture("picking");
        yield return Watch.Until(() => herb.IsDead, "the herb should be picked");
        yield return Watch.Until(() => (int)User.mStateManager.curState != Picking, "the player should stand up again");
        using var ann = new WirePlayer(Server, "Ann");
        yield return SeeSomebodyPick(ann);
        yield return BeTooLate(ann);
    }

    private IEnumerator BeTooLate(WirePlayer ann)
    {
        var herb = Spawn(Herb, 50, 28);
        ann.MoveTo(50, 29, Training, speed: 0);
        yield return Appear(herb.Id);
        ann.Send(MSGID_SCENE_ENTITY_INTERACT_BEGIN_REQUEST, new PBMsgSceneEntityInteractBeginRequest { target_id = herb.Id });
        yield return Watch.Seconds(0.2f);
        // Ann began 0.2 s earlier, so the player still gets to kneel, but her pick ends first and
        // takes the herb away from under this one.
        yield return Touch(herb.Id);
        yield return Watch.Until(() => Body(herb.Id) == null, "the other player should get the herb");
        yield return Watch.Seconds(0.2f);
        Watch.Check((int)User.mStateManager.curState != Picking, "the player should not go on kneeling beside nothing");
        Watch.Check(HearsOfLoss(), "and should hear why");

        // The old message must be gone, or the last wait below would be met by it at once.
        yield return Watch.Until(() => !HearsOfLoss(), "the message should go");
        var farther = Spawn(Herb, 50, 36);
        yield return Appear(farther.Id);
        // Touch can't be used here, because it waits for kneeling and this herb vanishes while the
        // player is still walking.
        Script($"CallMethodFromCS.HandleTouchEntity({farther.Id}, false)");
        yield return Watch.Seconds(0.3f);
        Server.World.Remove(farther);
        yield return Watch.Until(HearsOfLoss, "who is still on the way should hear it on arrival");
    }

    private static bool HearsOfLoss() => IsThere("MsgCodePanel/Line") && TextOf("MsgCodePanel/Line/Text") == "Somebody else was faster";

    private IEnumerator SeeSomebodyPick(WirePlayer ann)
    {
        var herb = Spawn(Herb, 54, 22);
        ann.MoveTo(54, 21, Training, speed: 0);
        yield return Appear(ann.Id, herb.Id);
        bool IsPicking() => (int)Body(ann.Id)!.mStateManager.curState == Picking;

        ann.Send(MSGID_SCENE_ENTITY_INTERACT_BEGIN_REQUEST, new PBMsgSceneEntityInteractBeginRequest { target_id = herb.Id });
        yield return Watch.Until(IsPicking, "another player who picks a herb should kneel");
        // The end request goes out as soon as she is seen kneeling, before her pick is complete.
        ann.Send(MSGID_SCENE_ENTITY_INTERACT_END_REQUEST, new PBMsgSceneEntityInteractEndRequest());
        yield return Watch.Until(() => !IsPicking(), "and stand up when she leaves it");
        yield return Watch.Seconds(2);
        Watch.Check(!herb.IsDead, "which lets the herb stay");
    }

    private IEnumerator Touch(int id)
    {
        Script($"CallMethodFromCS.HandleTouchEntity({id}, false)");
        yield return Watch.Until(() => (int)User.mStateManager.curState == Picking, "the player should kneel down beside the herb");
    }
}
