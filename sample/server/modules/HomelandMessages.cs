/*
 * Keeps one homeland for all players and answers their requests to load chunks, change blocks and
 * put things down. Blocks live in _land, with the changed ones also in _changes; placed things
 * live in _placed together with their entities in each copy of the scene. SetBlock changes a block
 * and announces it, while the callers that handle a request or command call Save once at the end.
 * Save writes changes, things and buildings to one file, and the constructor reads it back through
 * Restore. Cracks are announced and sent with chunks, but not saved.
 */
using System.IO.Compression;
using System.Numerics;
using Client.Homeland;
using PBProto;
using Sample.World;
using Solen.Common.Config;
using static Client.Homeland.ChunkConst;
using static PBProto.CHUNK_MOD_MSGID;
using static PBProto.HOMELAND_MOD_MSGID;

namespace Sample.Server;

/// <summary>The homeland that all players share: its blocks, its buildings and the things that players have placed.</summary>
public sealed partial class HomelandMessages : ServerModule
{
    /// <summary>The variable with which a player reports what they carry: the number of a block or thing, or nothing.</summary>
    public const string Report = "carry";

    /// <summary>
    /// The return code for a refusal without a message of its own; 0 means success.
    /// </summary>
    private const int Refused = 1;

    /// <summary>The number of the message that there is no block here for the wallpaper.</summary>
    private const int NoWall = 2;
    /// <summary>
    /// The creature that Place puts on the field cells around a scarecrow.
    /// </summary>
    private const int Seedling = 4804;

    /// <summary>The items that each player has in the bag, from slot 1 on. The last three are buildings.</summary>
    private static readonly int[] s_bag = [4801, 4802, 4803, 4805, 4811, 4812, 4813];

    /// <summary>
    /// The land is created at the first access to Value, be it by a restored block, a request or a
    /// command.
    /// </summary>
    private readonly Lazy<BlockLand> _land = new();
    /// <summary>
    /// Cracked blocks by cell. An entry goes when the crack is mended or when SetBlock puts a
    /// different block there.
    /// </summary>
    private readonly Dictionary<(int X, int Y, int Z), PBBrokenBlock> _cracks = [];

    /// <summary>The things that players have placed, in order.</summary>
    private readonly List<PlacedThing> _placed = [];

    /// <summary>The cells whose blocks have been changed.</summary>
    private readonly Dictionary<(int X, int Y, int Z), byte> _changes = [];

    /// <summary>
    /// Buildings is null for a file without that entry. Restore then leaves the initial buildings
    /// standing, whereas an empty array means that none are left.
    /// </summary>
    private sealed record KeptHomeland(KeptBlock[] Blocks, KeptThing[] Things, KeptBuilding[]? Buildings = null);

    /// <summary>
    /// Serves both for a changed cell with its new block and, in Soil, for a tilled cell with its
    /// old one.
    /// </summary>
    private sealed record KeptBlock(int X, int Y, int Z, byte Block);

    /// <param name="Soil">For a scarecrow, the cells that were turned into fields, with their old blocks.</param>
    private sealed record KeptThing(int Creature, float X, float Y, float Z, EDirectionType Direction, KeptBlock[] Soil)
    {
        public Vector3 Centre => new(X, Y, Z);
    }

    /// <param name="Entities">The thing and its seedlings in each copy of the scene.</param>
    private sealed record PlacedThing(KeptThing Kept, WorldEntity[] Entities);

    public HomelandMessages(GameServer server) : base(server)
    {
        On<PBMsgChunkLoadRequest>(MSGID_CHUNK_LOAD_REQUEST, SendChunk);
        // Nothing is recorded about which chunks a client has loaded, so unloading needs no
        // action.
        On<PBMsgChunkUnloadRequest>(MSGID_CHUNK_UNLOAD_REQUEST, static (_, _) => { });
        // Change has side effects and runs just for players at home, because it stands behind the
        // && operator.
        On<PBMsgChunkBlockChangeRequest>(MSGID_CHUNK_BLOCK_CHANGE_REQUEST, (player, request) => player.Send(MSGID_CHUNK_BLOCK_CHANGE_RESPONSE,
            new PBMsgChunkBlockChangeResponse
            {
                return_code = IsAtHome(player) && Change(request) ? 0 : Refused,
            }));
        On<PBMsgChunkPutBlockRequest>(MSGID_CHUNK_PUT_BLOCK_REQUEST, AnswerPut);
        On<PBMsgHomelandPlaceBuildingRequest>(MSGID_HOMELAND_PLACE_BUILDING_REQUEST, PlaceBuilding);
        On<PBMsgHomelandSaveBuildingsRequest>(MSGID_HOMELAND_SAVE_BUILDINGS_REQUEST, SaveBuildings);
        On<PBMsgHomelandCollectBuildingRequest>(MSGID_HOMELAND_COLLECT_BUILDING_REQUEST, CollectBuildings);
        // Without a configured path, or when reading gives null, the homeland starts with its
        // initial land and buildings.
        if (server.Settings.HomelandFile is { } path && KeptFile.Read(path, static (KeptHomeland kept) => kept) is { } kept)
            Restore(kept);
    }

    public override string Help => """
        block X Y Z N    changes a block of the homeland; 0 takes it away
        crack X Y Z HP   leaves a block with 2 or 1 hit points; 0 mends it
        """;

    /// <summary>Shows the other players what a player carries.</summary>
    public static void Carry(Player player, string what)
    {
        // Text that isn't a number counts as 0, which means empty hands.
        player.Data.pick_item_id = int.TryParse(what, out int thing) ? thing : 0;
        player.Scene!.Tell(player, MSGID_CHUNK_PICKUP_OBJECT_NOTIFY, new PBMsgChunkPickupObjectNotify { entity_id = player.Id, item_id = player.Data.pick_item_id });
    }

    /// <summary>
    /// Adds the homeland's state when a player changes scenes. IsAtHome reads player.Scene, so the
    /// result holds for the scene that is set at the moment of this call.
    /// </summary>
    public override void OnSwitching(Player player, PBMsgSceneSwitchSceneNotify notice)
    {
        player.Data.pick_item_id = 0;
        notice.has_chunk = IsAtHome(player);
        if (!notice.has_chunk)
            return;

        var home = new PBMsgHomelandInfoNotify();
        home.placed_buildings.AddRange(_buildings.Select(Describe));
        player.Send(MSGID_HOMELAND_INFO_NOTIFY, home);
    }

    public override bool Command(string[] words, TextWriter output)
    {
        // Takes exactly one of the two words and four whole numbers. Anything of another shape
        // returns false.
        if (words is not ["block" or "crack", _, _, _, _] || Array.ConvertAll(words[1..], int.Parse) is not [var x, var y, var z, var value])
            return false;

        if (words[0] == "block")
            SetBlock(x, y, z, (byte)value);
        else
            Crack(x, y, z, value);
        // Neither SetBlock nor Crack saves, so it happens here.
        Save();
        return true;
    }

    /// <summary>
    /// Changes one block, records it for Save and announces it. Returns false for a cell outside
    /// the land. Callers must call Save themselves, which lets Till and TakeAway change many cells
    /// with a single write.
    /// </summary>
    public bool SetBlock(int x, int y, int z, byte block)
    {
        using var held = Server.Hold();
        if (!BlockLand.Contains(x, y, z))
            return false;

        // A crack belongs to the block that was there. Setting the same block again keeps it.
        if (_land.Value[x, y, z] != block)
            _cracks.Remove((x, y, z));
        _land.Value[x, y, z] = _changes[(x, y, z)] = block;
        TellBlock(x, y, z, block);
        return true;
    }

    /// <summary>
    /// Only announces a block and leaves _land alone. Rebuild relies on this to show cells of
    /// buildings as VoxelObject without storing them.
    /// </summary>
    private void TellBlock(int x, int y, int z, byte block)
        => World.Send(MSGID_CHUNK_BLOCK_CHANGE_NOTIFY, new PBMsgChunkBlockChangeNotify { x = x, y = y, z = z, block = block });

    public void Crack(int x, int y, int z, int hp)
    {
        using var held = Server.Hold();
        // Removing first tells whether the cell had a crack, which decides between the messages
        // for a new crack and for a changed one.
        bool wasCracked = _cracks.Remove((x, y, z));
        if (hp <= 0)
        {
            World.Send(MSGID_CHUNK_BROKEN_BLOCK_DELETE_NOTIFY, new PBMsgChunkBrokenBlockDeleteNotify { x = x, y = y, z = z });
            return;
        }

        var crack = _cracks[(x, y, z)] = new PBBrokenBlock { x = x, y = y, z = z, hp = hp };
        if (wasCracked)
            World.Send(MSGID_CHUNK_BROKEN_BLOCK_CHANGE_NOTIFY, new PBMsgChunkBrokenBlockChangeNotify { broken_block = crack });
        else
            World.Send(MSGID_CHUNK_BROKEN_BLOCK_ADD_NOTIFY, new PBMsgChunkBrokenBlockAddNotify { broken_block = crack });
    }

    /// <summary>Clearing a cell removes the thing that a player has placed there. Only if there is none, the block is removed.</summary>
    private bool Change(PBMsgChunkBlockChangeRequest request)
    {
        var cell = new Zk_Voxel_Int3(request.x, request.y, request.z);
        // The search runs from the end, so of several things in a cell, such as wallpapers on
        // different sides, the one placed last goes first. For any block other than 0 the index
        // stays -1 and the block is set.
        int last = request.block == 0 ? _placed.FindLastIndex(put => Zk_Voxel_Int3.Of(put.Kept.Centre) == cell) : -1;
        // When a thing was found, SetBlock is skipped and the block behind it stays.
        bool isChanged = last >= 0 || SetBlock(request.x, request.y, request.z, (byte)request.block);
        if (last >= 0)
            TakeAway(last);
        Save();
        return isChanged;
    }

    private void TakeAway(int index)
    {
        var (kept, entities) = _placed[index];
        _placed.RemoveAt(index);
        Array.ForEach(entities, World.Remove);
        // Gives the fields of a scarecrow their old blocks back. For other things Soil is empty
        // and nothing happens.
        SetBlocks(kept.Soil);
    }

    private void SetBlocks(KeptBlock[] blocks) => Array.ForEach(blocks, cell => SetBlock(cell.X, cell.Y, cell.Z, cell.Block));

    private void Save()
    {
        // Writes the complete state each time, or nothing when no file is configured. Entities are
        // left out because Place spawns them again from the kept things.
        if (Server.Settings.HomelandFile is { } path)
            KeptFile.Write(path, new KeptHomeland(
                [.. _changes.Select(change => new KeptBlock(change.Key.X, change.Key.Y, change.Key.Z, change.Value))], [.. _placed.Select(put => put.Kept)],
                [.. _buildings]));
    }

    private void Restore(KeptHomeland kept)
    {
        // The saved blocks already include tilled fields, so Place needs no Till and takes the
        // seedlings' cells from Soil. Going through SetBlock also fills _changes again; otherwise
        // the next Save would lose these blocks.
        SetBlocks(kept.Blocks);
        foreach (KeptThing thing in kept.Things)
            Place(thing);
        // Buildings whose item has no config any more are dropped, because GroundOf can't work
        // without one.
        if (kept.Buildings != null)
            _buildings = [.. kept.Buildings.Where(building => KindOf(building) != null)];
    }

    /// <summary>
    /// False for a player without a scene, as null equals no scene type.
    /// </summary>
    private static bool IsAtHome(Player player) => player.Scene?.Row.scene_type == ESceneType.EScene_Homeland;

    private void SendChunk(Player player, PBMsgChunkLoadRequest request)
    {
        // Chunks are numbered row by row. If there were 10 in a row, index 23 would be row 2,
        // column 3, and so start at x = 3 * ChunkWidth and z = 2 * ChunkWidth.
        var (row, column) = Math.DivRem(request.index, BlockLand.Rows);
        var chunk = new PBChunk { index = request.index, x = column * ChunkWidth, z = row * ChunkWidth };
        // As an unsigned number a negative index becomes huge, so one comparison covers both ends
        // of the range.
        bool exists = IsAtHome(player) && (uint)request.index < BlockLand.Rows * BlockLand.Rows;
        if (exists)
        {
            // ToArray makes a copy. The buildings are marked in it below, and without the copy
            // they would end up in the land itself.
            byte[] blocks = _land.Value.Bytes.AsSpan(request.index * ChunkBytes, ChunkBytes).ToArray();
            foreach (var (x, y, z) in TakenCells().Where(cell => BlockLand.ChunkOf(cell.X, cell.Z) == request.index))
                blocks[ByteOf(x % ChunkWidth, y, z % ChunkWidth)] = VoxelObject;
            chunk.block = Pack(blocks);
            chunk.broken_block.AddRange(_cracks.Values.Where(crack => BlockLand.ChunkOf(crack.x, crack.z) == request.index));
        }

        var answer = new PBMsgChunkLoadResponse { return_code = exists ? 0 : Refused, chunk = chunk };
        // Without a delay the answer goes out at once, with a finite one later, and with an
        // infinite one not at all. The blocks are packed before the wait, so a late answer shows
        // the land as it was at the request.
        if (Server.Switches.LandDelay?.Invoke() is not { } delay)
            player.Send(MSGID_CHUNK_LOAD_RESPONSE, answer);
        else if (double.IsFinite(delay))
            World.After((float)delay, () => player.Send(MSGID_CHUNK_LOAD_RESPONSE, answer));
    }

    private static byte[] Pack(ReadOnlySpan<byte> blocks)
    {
        using var packed = new MemoryStream();
        // The packer must be closed before ToArray, since it writes its last bytes on disposal. A
        // MemoryStream still gives its content after that.
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest))
            packer.Write(blocks);
        return packed.ToArray();
    }

    private void AnswerPut(Player player, PBMsgChunkPutBlockRequest request)
    {
        var centre = new Vector3(request.x, request.y, request.z);
        var (x, y, z) = Zk_Voxel_Int3.Of(centre);
        // Slots count from 1. A slot outside the bag gives item 0.
        int itemId = s_bag.ElementAtOrDefault(request.pack_pos - 1);
        // Stays null for a player elsewhere, a cell outside the land or an item without homeland
        // data; each of these is refused below.
        var item = IsAtHome(player) && BlockLand.Contains(x, y, z) ? GameData.Row<CfgItemSheet>(itemId)?.homeland : null;
        // The order matters: IsTaken and the wallpaper test read the land at this cell, which is
        // valid once item is not null. A wallpaper needs a block to stick to, so an empty cell
        // gives NoWall.
        int refusal = item == null || IsUnderRoof(x, z) || IsTaken(item, centre, request.dir) ? Refused
            : IsWallpaper(item.object_sheet_id) && _land.Value[x, y, z] == VoxelInvalid ? NoWall : 0;
        player.Send(MSGID_CHUNK_PUT_BLOCK_RESPONSE, new PBMsgChunkPutBlockResponse
        {
            return_code = refusal, x = centre.X, y = centre.Y, z = centre.Z,
            dir = request.dir, pack_pos = request.pack_pos, item_id = itemId,
        });
        if (item == null || refusal != 0)
            return;

        // A positive block type makes the item a block; otherwise it is a creature. Till runs
        // before Place, as its result is part of the thing, so the fields exist when the seedlings
        // are spawned.
        if (item.block_type > 0)
            SetBlock(x, y, z, (byte)item.block_type);
        else
            Place(new KeptThing(item.object_sheet_id, centre.X, centre.Y, centre.Z, request.dir,
                Till(item.object_sheet_id, centre)));
        Save();
    }

    /// <summary>Clients look themselves, but don't see what has been put there a moment ago. The sides of a block can have a wallpaper each.</summary>
    private bool IsTaken(CfgHomeland item, Vector3 centre, EDirectionType side)
    {
        var cell = Zk_Voxel_Int3.Of(centre);
        if (item.block_type > 0)
            return _land.Value[cell.X, cell.Y, cell.Z] != VoxelInvalid;
        // A wallpaper is refused just when something in the cell faces the same side, while any
        // other thing is refused as soon as the cell holds one.
        return _placed.Exists(put => Zk_Voxel_Int3.Of(put.Kept.Centre) == cell && (put.Kept.Direction == side || !IsWallpaper(item.object_sheet_id)));
    }

    // The creature may no longer exist, because the content can change after a thing was saved.
    private void Place(KeptThing what)
    {
        if (GameData.Row<CfgCreatureSheet>(what.Creature)?.homeland is not { } kind)
            return;

        // A wallpaper is at the same place as a block of the wall. As a normal creature it would be moved on top of the wall.
        bool isWallpaper = IsWallpaper(what.Creature);
        Vector3 floor = FloorOf(kind, what.Centre);
        List<WorldEntity> entities = [];
        // Each copy of the scene gets its own entities, and all go into one PlacedThing, so
        // TakeAway removes them together.
        for (int line = 1; line <= WorldService.Lines; line++)
        {
            SceneLine scene = World.FindScene(Plan.scene_id, line)!;
            entities.Add(World.Spawn(scene, what.Creature, floor,
                data => (data.angle, data.create, data.homeland_object) = ((int)what.Direction * MathF.PI / 2, true, isWallpaper)));

            // Adds a seedling on each field cell except the one with the scarecrow.
            entities.AddRange(what.Soil.Where(cell => (cell.X, cell.Z) != ((int)floor.X, (int)floor.Z))
                .Select(cell => World.Spawn(scene, Seedling, new Vector3(cell.X + 0.5f, cell.Y + 1, cell.Z + 0.5f))));
        }
        _placed.Add(new PlacedThing(what, [.. entities]));
    }

    private static bool IsWallpaper(int creatureId)
        => GameData.Row<CfgCreatureSheet>(creatureId)?.homeland?.type == EHomelandObjectType.EHomelandObject_Wallpaper;

    /// <summary>
    /// Requests give the middle of a thing, but creatures are spawned at their feet. A centre at
    /// 11.5 with height 3 gives a floor at 10.
    /// </summary>
    private static Vector3 FloorOf(CfgCreatureHomeland kind, Vector3 centre) => centre with { Y = centre.Y - kind.height / 2f };

    /// <summary>
    /// Turns the ground around a scarecrow into fields and returns the changed cells with their old blocks. Other things change nothing.
    /// </summary>
    private KeptBlock[] Till(int creatureId, Vector3 centre)
    {
        // Only a creature with farmland data tills the ground.
        if (GameData.Row<CfgCreatureSheet>(creatureId)?.homeland is not { farmland: { } field } kind)
            return [];

        var middle = Zk_Voxel_Int3.Of(FloorOf(kind, centre));
        List<KeptBlock> soil = [];
        // The field reaches equally far to both sides of the middle: a length of 5 gives 5 / 2 = 2
        // cells each way, so 5 in all.
        for (int x = middle.X - field.length / 2; x <= middle.X + field.length / 2; x++)
        {
            for (int z = middle.Z - field.width / 2; z <= middle.Z + field.width / 2; z++)
            {
                // The soil is the layer right below the scarecrow's feet. Place puts the seedlings
                // one cell above it.
                int y = middle.Y - 1;
                // The bounds are tested before the land is read, as a field can reach past its
                // edge. Blocks that aren't listed as sources stay as they are and get no seedling.
                if (!BlockLand.Contains(x, y, z) || !field.src_block.Contains(_land.Value[x, y, z]))
                    continue;

                // The old block must be noted before SetBlock overwrites it, or TakeAway could not
                // restore the ground.
                soil.Add(new KeptBlock(x, y, z, _land.Value[x, y, z]));
                SetBlock(x, y, z, BlockLand.Farmland);
            }
        }
        return [.. soil];
    }
}
