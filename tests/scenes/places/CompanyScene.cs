/*
 * Runs the client and a second wire player against one server, first in the town and then in the
 * field. The client's own messages move it between scenes, and each step waits for what the server
 * sends back before it checks or takes a picture. The last step returns to plain movement and
 * tests the edge of the field.
 */
using System.Collections;
using System.Numerics;
using Client.Entity;
using Client.Net;
using Client.Presentation;
using Engine.Window;
using PBProto;
using Sample.Server;

namespace Watched.Places;

/// <summary>The town with its people and a second player on a connection of her own, and the way through the portal to the field.</summary>
public sealed class CompanyScene : ClientScene
{
    private const int Town = 1001, Field = 1002;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town, isEmpty: false);
        using var ann = new WirePlayer(Server, "Ann");
        yield return Watch.Require(() => Seen(ann.Id) != null, "the second player should come into view");

        ann.MoveTo(52, 59, Town);
        // The same goal at speed 0 reports that she has stopped there.
        ann.MoveTo(52, 59, Town, speed: 0);
        yield return Watch.Until(() => Vector3.Distance(Seen(ann.Id)!.position, new Vector3(52, 10, 59)) < 1, "she should be seen where she went");
        yield return Settle();
        yield return Watch.Seconds(1);
        yield return Watch.Picture("town");

        int me = Me.Id;
        // The report puts the player at the portal without walking there.
        NetManager.GetInstance().Send((int)SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOVE_REPORT,
            new PBMsgSceneEntityMoveReport { user = true, scene_id = Town, pos = WorldEntity.ToMessage(new Vector3(50, 10, 6)) });
        yield return StandIn(Field);
        // Drops her position updates about others until one names this player.
        while (ann.Next<PBMsgSceneEntityPosUpdateNotify>(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY).entity_id != me)
        {
        }

        Watch.Check(Seen(ann.Id) == null, "who stays in the town is not seen in the field");
        yield return Settle();
        yield return Watch.Seconds(1);
        yield return Watch.Picture("field");
        yield return WalkIntoTheBorder();
    }

    /// <summary>Behind the gate, where there is no navigation mesh.</summary>
    private IEnumerator WalkIntoTheBorder()
    {
        User.ForceResetPostion(new Vector3(66, 10, 3), -MathF.PI / 2);
        CameraControl.instance!.currentAngleY = 180;
        yield return Watch.Hold(Key.W, 1);
        // From z = 3 the player must get past 2, yet not reach 1.
        Watch.Check(User.position.Z is > 1 and < 2, $"the air wall should stop the player, who is at {User.position}");
    }

    private static BaseEntity? Seen(int id) => EntityManager.GetInstance().GetEntity(id);
}
