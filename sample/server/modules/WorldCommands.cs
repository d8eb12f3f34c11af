/*
 * Runs typed commands against the scene of the first player. Command picks a case by the words,
 * turns them into numbers, places and entities with the helpers, and leaves most changes to World.
 * It returns false if no case fits. Words that fit a case but can't be used, such as an unknown
 * ID, end in an exception, which is left to the caller.
 */
using System.Globalization;
using System.Numerics;
using Client.Net;
using Tools.Builder.Tables;

namespace Sample.Server;

/// <summary>Console commands that change the world. Positions refer to the scene of the first player.</summary>
public sealed class WorldCommands(GameServer server) : ServerModule(server)
{
    public override string Help => """
        list             lists what stands in the scene
        scene N          sends every player to a scene
        spawn N X Z      puts a creature of the tables there
        bot NAME X Z     puts another player there
        walk ID X Z      lets an entity walk there
        teleport ID X Z  puts an entity or a player there
        kill ID          lets a creature die
        remove ID        takes an entity away
        send ID MEMBERS  sends any notice, by its number or the end of its name: send cinema_play_notify cinema_id: 1
        """;

    public override bool Command(string[] words, TextWriter output)
    {
        // Without a player, or if the first one stands in no scene, even a known command is
        // refused, because Place and List need that scene.
        if (World.Players is not [{ Scene: { } scene } first, ..])
            return false;

        switch (words)
        {
            case ["list"]: List(scene, output); break;
            case ["scene", var id]: Switch(Whole(id)); break;
            case ["spawn", var id, var x, var z]: output.WriteLine(World.Spawn(scene, Whole(id), Place(x, z)).Id); break;
            case ["bot", var name, var x, var z]: output.WriteLine(World.SpawnBot(scene, name, Place(x, z)).Id); break;
            case ["walk", var id, var x, var z]: World.WalkTo(Entity(id), Place(x, z)); break;
            case ["teleport", var id, var x, var z]: World.Teleport(Entity(id), Place(x, z)); break;
            case ["kill", var id]: World.Kill(Entity(id)); break;
            // The guard looks the entity up first: an unknown ID throws, while the ID of a player
            // falls through to the default case and returns false.
            case ["remove", var id] when Entity(id) is not Player and var entity: World.Remove(entity); break;
            case ["send", var id, .. var members]: Send(id, string.Join(' ', members)); break;
            default: return false;
        }

        return true;

        Vector3 Place(string x, string z)
        {
            // Only X and Z are typed, so the first player's height is the starting point for
            // OnGroundOfMap.
            Vector3 place = new(Number(x), first.Position.Y, Number(z));
            return scene.Contains(place) ? scene.OnGroundOfMap(place) : throw new ArgumentException($"{x} {z} lies outside the scene");
        }
    }

    private static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// The computer's language doesn't matter: 1.5 is one and a half, but the comma in 1,5
    /// separates groups, which gives 15.
    /// </summary>
    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private static void List(SceneLine scene, TextWriter output)
    {
        foreach (WorldEntity entity in scene.Entities)
            output.WriteLine($"{entity.Id} {entity.Data.role_main_data?.role_name ?? $"creature {entity.Data.sheet_id}"} at {entity.Position.ToStringEx2()}");
    }

    private WorldEntity Entity(string id) => World.Find(Whole(id)) ?? throw new ArgumentException($"There is no entity {id}");

    private void Switch(int sceneId)
    {
        if (!World.Players.All(player => World.SwitchScene(player, sceneId)))
            throw new ArgumentException($"Nobody can stand in scene {sceneId}");
    }

    // The fields of the message are written as in a table.
    private void Send(string name, string members)
    {
        // The underscore makes the typed name match whole words at the end: play_notify finds a
        // name that ends in _PLAY_NOTIFY, but not one that ends in _DISPLAY_NOTIFY. Several
        // matches are an error that lists them.
        MessageId[] found = [.. MessageIds.All.Where(id => $"{id.Id}" == name || id.Name.EndsWith("_" + name, StringComparison.OrdinalIgnoreCase))];
        if (found is not [var message])
            throw new ArgumentException(found.Length == 0 ? $"There is no message {name}" : $"That can be {string.Join(" or ", found.Select(id => id.Name))}");
        if (message.Class == null && members.Length > 0)
            throw new ArgumentException($"The members of {message.Name} are not known");

        // The members become one table row, such as "Name { cinema_id: 1 }", whose payload is the
        // body. A message without a class gets an empty body.
        byte[] body = message.Class == null ? [] : TableReader.Read("console", $"{message.Class.Name} {{ {members} }}").Rows[0].Payload;
        foreach (Player player in World.Players)
            player.Connection?.Send(message.Id, body);
    }
}
