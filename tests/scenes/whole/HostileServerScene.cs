/*
 * Floods the client with messages built from the schema and checks that it can still be played.
 * For each kind of contents, Steps names the errors that are allowed, lets Storm send the
 * messages, logs in afresh and makes the player walk. Storm sends what Body writes; Body has Fill
 * go through a record's members, and Fill and Write call each other for nested records. Storm must
 * set _entities before the first body is written, because Whole draws ids from it.
 */
using System.Collections;
using System.Numerics;
using Client.Config;
using Client.Core;
using Client.Net;
using Engine.Window;

namespace Watched.Whole;

/// <summary>
/// Every message of the table comes through the socket, empty, with extreme, random and damaged contents, while the player stands in the
/// world. The client may complain of what it can't use, but no handler fails, and after the next login it walks as if nothing had been.
/// </summary>
public sealed class HostileServerScene : WholeScene
{
    /// <summary>
    /// Records are opened at depths 0 to 3. Without this limit a record that contains its own class
    /// might never come to an end.
    /// </summary>
    private const int DeepestRecord = 4;
    private const int MessagesAtOnce = 8;
    /// <summary>
    /// Added to the length of each body, because ReceiveCount grows by the header of a message as
    /// well.
    /// </summary>
    private const int Header = 8;
    private const int Boar = 2001, Bolt = 111;

    // What the client rightly says to nonsense.
    private static readonly string[] s_complaints =
    [
        "ip is null", "Invalid server IP", "服务器发送了数据,但是场景中没有挂SceneParamFunction脚本", "not finite", "no finite place",
        "the time scale of a scene notice",
    ];

    private int[] _entities = [];

    private enum Contents { Empty, Extreme, Random, Damaged }

    protected override IEnumerator Steps()
    {
        Server.Switches.StopsClock = true;
        yield return EnterWorld(Training);
        for (int round = 0; round < Rounds; round++)
            foreach (var contents in Enum.GetValues<Contents>())
            {
                // Named anew in each pass, since ExpectNoMoreErrors closes the list before the
                // walk.
                Array.ForEach(s_complaints, Watch.ExpectError);
                // Only damaged bytes break the wire format itself. The other contents are well
                // formed, so a WireException there counts as a failure.
                if (contents == Contents.Damaged)
                    Watch.ExpectError(nameof(WireException));
                yield return Storm(contents);
                yield return LeaveAndMeasure();
                yield return EnterAgain();
                Watch.ExpectNoMoreErrors();
                yield return Walk();
            }
    }

    private IEnumerator Storm(Contents contents)
    {
        var place = Me.Position;
        var boar = Server.World.Spawn(Me.Scene!, Boar, place + Vector3.UnitX);
        var wren = Server.World.SpawnBot(Me.Scene!, "Wren", place - Vector3.UnitX);
        _entities = [Me.Id, boar.Id, wren.Id];
        // The bot was spawned last, and its id stands last in the array.
        yield return Watch.Require(() => Client.Entity.EntityManager.GetInstance().GetEntity(_entities[^1]) != null, "the others should come");
        yield return Settle();

        // What the client says to all this must not move the player on the server.
        Server.Switches.IgnoresEverything = true;
        var connection = Me.Connection!;
        var writer = new WireWriter();
        var messages = MessageIds.All.ToArray();
        Dice.Shuffle(messages);
        // Messages that may end the connection are held back, or the rest of the shuffled table
        // would be lost with it. Small groups let a failed wait name the last message of its
        // group.
        foreach (var together in messages.Where(message => !EndsTheConnection(message)).Chunk(MessagesAtOnce))
        {
            // Read before anything of the group is sent. Two bodies of 10 and 0 bytes raise the
            // goal by 8 + 10 + 8 = 26.
            int expected = NetManager.GetInstance().ReceiveCount;
            foreach (var message in together)
            {
                // The span is used up at once: it can't live across a yield, and the next Body
                // clears the same writer.
                var body = Body(writer, message, contents);
                connection.Send(message.Id, body);
                expected += Header + body.Length;
            }
            // At least, not exactly: the server may send messages of its own in between.
            yield return Watch.Require(() => NetManager.GetInstance().ReceiveCount >= expected, $"what is sent up to {together[^1].Name} should arrive");
        }
        // These go last and uncounted, as the count can't be relied on once the connection may be
        // gone.
        foreach (var message in messages.Where(EndsTheConnection))
            connection.Send(message.Id, Body(writer, message, contents));
        yield return Watch.Seconds(1);
        Server.Switches.IgnoresEverything = false;
        Server.World.Remove(boar);
        Server.World.Remove(wren);
    }

    private static bool EndsTheConnection(MessageId message) => message.Name.Contains("SWITCH") || message.Name.Contains("_CORE_");

    private ReadOnlySpan<byte> Body(WireWriter writer, MessageId message, Contents contents)
    {
        writer.Clear();
        if (contents != Contents.Empty && message.Class != null)
            Fill(writer, message.Class, contents, depth: 0);
        if (contents != Contents.Damaged)
            return writer.Written;
        byte[] noise = new byte[Dice.Next(20)];
        Dice.NextBytes(noise);
        // Keeps between nothing and all of the valid bytes and adds 0 to 19 random ones, so a
        // message may be cut off in the middle of a field, run on into noise, or both.
        return (byte[])[.. writer.Written[..Dice.Next(writer.Written.Length + 1)], .. noise];
    }

    private IEnumerator Walk()
    {
        var start = User.m_Pos;
        Input.FeedKey(Key.W, true);
        yield return Watch.Until(() => Vector3.Distance(start, User.m_Pos) > 1, "the player should walk again");
        Input.FeedKey(Key.W, false);
        yield return null;
    }

    private void Fill(WireWriter writer, SchemaClass record, Contents contents, int depth)
    {
        // A list gets 0 to 2 elements. A single member is written seven times out of eight, so
        // missing members are tried too.
        foreach (var member in record.Members)
            for (int left = member.IsList ? Dice.Next(3) : Dice.Next(8) > 0 ? 1 : 0; left > 0; left--)
                Write(writer, member, contents, depth);
    }

    private void Write(WireWriter writer, SchemaMember member, Contents contents, int depth)
    {
        bool isExtreme = contents == Contents.Extreme;
        // Contents that aren't extreme get a number from 0 up to 100. Doubles are written from
        // this same float.
        float real = isExtreme ? OneOf(float.NaN, float.PositiveInfinity, float.MaxValue, float.MinValue, 0) : Dice.NextSingle() * 100;
        switch (member.Kind)
        {
            case EMemberKind.Float: writer.Fixed32(member.Number, real); break;
            case EMemberKind.Double: writer.Fixed64(member.Number, real); break;
            case EMemberKind.String or EMemberKind.Bytes: writer.Text(member.Number, OneOf("", "../x", "<color=", "{0}%s", new string('W', 300))); break;
            case EMemberKind.Record when depth < DeepestRecord && member.Class != null:
                int start = writer.Open(member.Number);
                Fill(writer, member.Class, contents, depth + 1);
                writer.Close(start);
                break;
            // A record at the depth limit, or one without a known class, is left out. Without this
            // case it would fall to the default and be written as a number.
            case EMemberKind.Record: break;
            default: writer.Number(member.Number, (ulong)Whole(member, isExtreme)); break;
        }
    }

    /// <summary>Most messages come to nothing unless they name an entity that is there.</summary>
    private long Whole(SchemaMember member, bool isExtreme)
    {
        if (member.Name.Contains("entity") || member.Name is "src_id" or "target_id" or "attacker_id")
            return OneOf<int>(_entities);
        // Three times out of four the code is 0. Otherwise it is drawn like other numbers, and may
        // still come out as 0.
        if (member.Name == "return_code" && Dice.Next(4) > 0)
            return 0;
        return isExtreme ? OneOf<long>(int.MaxValue, int.MinValue, -1, 0, 1) : OneOf(Dice.Next(4), Dice.Next(12), Dice.Next(5000), Boar, Bolt);
    }
}
