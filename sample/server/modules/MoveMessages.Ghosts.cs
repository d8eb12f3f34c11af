using System.Numerics;
using Client.Config;
using PBProto;

namespace Sample.Server;

// The part for ghosts. A ghost stands next to a player and repeats all movements, so that one can see alone what other players would see.
public sealed partial class MoveMessages
{
    private static readonly Vector3 s_ghostOffset = new(1.5f, 0, 0);

    private readonly Dictionary<Player, WorldEntity> _ghosts = [];
    private readonly Queue<(double Due, Action Tell)> _underWay = [];
    private double _clock;
    private double _lastDue;

    /// <summary>Returns after how many seconds a message about a ghost arrives. Messages never overtake each other. Null for no delay.</summary>
    public Func<float>? GhostDelay { get; set; }

    public override string Help => "ghost            puts a player beside the first one that repeats its moves";

    public override bool Command(string[] words, TextWriter output)
    {
        if (words is not ["ghost"] || World.Players is not [var first, ..])
            return false;
        output.WriteLine(AddGhost(first).Id);
        return true;
    }

    public WorldEntity AddGhost(Player player)
    {
        using var held = Server.Hold();
        if (GhostOf(player) is { } earlier)
            World.Remove(earlier);
        return _ghosts[player] = World.SpawnBot(player.Scene!, "Ghost", player.Position + s_ghostOffset);
    }

    /// <summary>Sends a message about a player to all who see the player, and the same message about the player's ghost.</summary>
    private void PassOn(Player player, Enum id, Func<int, WireRecord> noticeAbout)
    {
        player.Scene!.Tell(player, id, noticeAbout(player.Id));
        if (GhostOf(player) is { } ghost)
            TellOfGhost(ghost, id, noticeAbout(ghost.Id));
    }

    public override void Advance(float seconds)
    {
        _clock += seconds;
        while (_underWay.TryPeek(out var next) && next.Due <= _clock)
            _underWay.Dequeue().Tell();
    }

    private void TellOfGhost(WorldEntity ghost, Enum id, WireRecord notice)
    {
        if (GhostDelay == null)
        {
            ghost.Scene?.Tell(ghost, id, notice);
            return;
        }

        _lastDue = Math.Max(_lastDue, _clock + GhostDelay());
        _underWay.Enqueue((_lastDue, () => ghost.Scene?.Tell(ghost, id, notice)));
    }

    private void EchoMove(Player player, PBMsgSceneEntityMoveReport report)
    {
        if (GhostOf(player) is not { } ghost)
            return;

        ghost.Position = player.Position + s_ghostOffset;
        (ghost.Data.angle, ghost.Data.speed, ghost.Data.move_angle) = (report.angle, report.speed, report.move_angle);
        PBMsgSceneEntityPosUpdateNotify notice = Walk.Describe(ghost.Data);
        notice.fly_dir = report.fly_dir;
        TellOfGhost(ghost, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, notice);
    }

    private WorldEntity? GhostOf(Player player) => _ghosts.GetValueOrDefault(player) is { } ghost && ghost.Scene == player.Scene ? ghost : null;
}
