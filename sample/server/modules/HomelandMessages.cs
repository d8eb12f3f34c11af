using System.IO.Compression;
using System.Numerics;
using Client.Homeland;
using PBProto;
using Sample.World;
using Solen.Common.Config;
using static Client.Homeland.ChunkConst;
using static PBProto.CHUNK_MOD_MSGID;

namespace Sample.Server;

/// <summary>The homeland's blocks, which all players share until the server stops, and what they put down there.</summary>
public sealed class HomelandMessages : ServerModule
{
    private const int Refused = 1;
    private const int Seedling = 4804;

    /// <summary>What every player has in the bag, from slot 1 on.</summary>
    private static readonly int[] s_bag = [4801, 4802, 4803, 4805];

    private readonly Lazy<BlockLand> _land = new();
    private readonly Dictionary<(int X, int Y, int Z), PBBrokenBlock> _cracks = [];

    /// <summary>What players have put down, by the cell of its middle.</summary>
    private readonly List<(Zk_Voxel_Int3 Cell, WorldEntity Thing)> _placed = [];

    /// <summary>By a scarecrow: what it has sown, and the cells that it has tilled with the blocks they held.</summary>
    private readonly Dictionary<WorldEntity, (List<WorldEntity> Seedlings, List<(Zk_Voxel_Int3 Cell, byte Block)> Soil)> _fields = [];

    public HomelandMessages(GameServer server) : base(server)
    {
        On<PBMsgChunkLoadRequest>(MSGID_CHUNK_LOAD_REQUEST, SendChunk);
        On<PBMsgChunkUnloadRequest>(MSGID_CHUNK_UNLOAD_REQUEST, static (_, _) => { });
        On<PBMsgChunkBlockChangeRequest>(MSGID_CHUNK_BLOCK_CHANGE_REQUEST, (player, request) => player.Send(MSGID_CHUNK_BLOCK_CHANGE_RESPONSE,
            new PBMsgChunkBlockChangeResponse
            {
                return_code = IsAtHome(player) && Change(player.Scene!, request) ? 0 : Refused,
            }));
        On<PBMsgChunkPutBlockRequest>(MSGID_CHUNK_PUT_BLOCK_REQUEST, AnswerPut);
    }

    public override string Help => """
        block X Y Z N    changes a block of the homeland; 0 takes it away
        crack X Y Z HP   leaves a block with 2 or 1 hit points; 0 mends it
        """;

    public override void OnSwitching(Player player, PBMsgSceneSwitchSceneNotify notice) => notice.has_chunk = IsAtHome(player);

    public override bool Command(string[] words, TextWriter output)
    {
        if (words is not ["block" or "crack", _, _, _, _] || Array.ConvertAll(words[1..], int.Parse) is not [var x, var y, var z, var value])
            return false;

        if (words[0] == "block")
            SetBlock(x, y, z, (byte)value);
        else
            Crack(x, y, z, value);
        return true;
    }

    public bool SetBlock(int x, int y, int z, byte block)
    {
        using var held = Server.Hold();
        if (!BlockLand.Contains(x, y, z))
            return false;

        if (_land.Value[x, y, z] != block)
            _cracks.Remove((x, y, z));
        _land.Value[x, y, z] = block;
        World.Send(MSGID_CHUNK_BLOCK_CHANGE_NOTIFY, new PBMsgChunkBlockChangeNotify { x = x, y = y, z = z, block = block });
        return true;
    }

    public void Crack(int x, int y, int z, int hp)
    {
        using var held = Server.Hold();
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

    /// <summary>Emptying a cell takes away what a player has put there, and the block only where there is no such thing.</summary>
    private bool Change(SceneLine scene, PBMsgChunkBlockChangeRequest request)
    {
        var cell = new Zk_Voxel_Int3(request.x, request.y, request.z);
        int last = request.block == 0 ? _placed.FindLastIndex(put => put.Cell == cell && put.Thing.Scene == scene) : -1;
        if (last < 0)
            return SetBlock(request.x, request.y, request.z, (byte)request.block);

        var thing = _placed[last].Thing;
        _placed.RemoveAt(last);
        World.Remove(thing);
        if (_fields.Remove(thing, out var field))
        {
            field.Seedlings.ForEach(World.Remove);
            field.Soil.ForEach(tilled => SetBlock(tilled.Cell.X, tilled.Cell.Y, tilled.Cell.Z, tilled.Block));
        }
        return true;
    }

    private static bool IsAtHome(Player player) => player.Scene?.Row.scene_type == ESceneType.EScene_Homeland;

    private void SendChunk(Player player, PBMsgChunkLoadRequest request)
    {
        var (row, column) = Math.DivRem(request.index, BlockLand.Rows);
        var chunk = new PBChunk { index = request.index, x = column * ChunkWidth, z = row * ChunkWidth };
        bool exists = IsAtHome(player) && (uint)request.index < BlockLand.Rows * BlockLand.Rows;
        if (exists)
        {
            chunk.block = Pack(_land.Value.Bytes.AsSpan(request.index * ChunkBytes, ChunkBytes));
            chunk.broken_block.AddRange(_cracks.Values.Where(crack => BlockLand.ChunkOf(crack.x, crack.z) == request.index));
        }

        var answer = new PBMsgChunkLoadResponse { return_code = exists ? 0 : Refused, chunk = chunk };
        if (Server.Switches.LandDelay?.Invoke() is not { } delay)
            player.Send(MSGID_CHUNK_LOAD_RESPONSE, answer);
        else if (double.IsFinite(delay))
            World.After((float)delay, () => player.Send(MSGID_CHUNK_LOAD_RESPONSE, answer));
    }

    private static byte[] Pack(ReadOnlySpan<byte> blocks)
    {
        using var packed = new MemoryStream();
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest))
            packer.Write(blocks);
        return packed.ToArray();
    }

    private void AnswerPut(Player player, PBMsgChunkPutBlockRequest request)
    {
        var centre = new Vector3(request.x, request.y, request.z);
        var (x, y, z) = Zk_Voxel_Int3.Of(centre);
        int itemId = s_bag.ElementAtOrDefault(request.pack_pos - 1);
        var item = IsAtHome(player) && BlockLand.Contains(x, y, z) ? GameData.Row<CfgItemSheet>(itemId)?.homeland : null;
        if (item is { block_type: > 0 } && _land.Value[x, y, z] != VoxelInvalid)
            item = null;
        player.Send(MSGID_CHUNK_PUT_BLOCK_RESPONSE, new PBMsgChunkPutBlockResponse
        {
            return_code = item == null ? Refused : 0, x = centre.X, y = centre.Y, z = centre.Z,
            dir = request.dir, pack_pos = request.pack_pos, item_id = itemId,
        });
        if (item is { block_type: > 0 })
            SetBlock(x, y, z, (byte)item.block_type);
        else if (item != null)
            PutObject(player.Scene!, item.object_sheet_id, centre, request.dir);
    }

    private void PutObject(SceneLine scene, int creatureId, Vector3 centre, EDirectionType dir)
    {
        var kind = GameData.Row<CfgCreatureSheet>(creatureId)!.homeland!;
        var floor = centre with { Y = centre.Y - kind.height / 2f };

        // A wallpaper hangs within the wall. As a creature it would climb that.
        bool isWallpaper = kind.type == EHomelandObjectType.EHomelandObject_Wallpaper;
        var thing = World.Spawn(scene, creatureId, floor,
            data => (data.angle, data.create, data.homeland_object) = ((int)dir * MathF.PI / 2, true, isWallpaper));
        _placed.Add((Zk_Voxel_Int3.Of(centre), thing));
        if (kind.farmland is { } field)
            Till(thing, Zk_Voxel_Int3.Of(floor), field);
    }

    private void Till(WorldEntity scarecrow, Zk_Voxel_Int3 middle, CfgCreatureFarmland field)
    {
        var (seedlings, soil) = _fields[scarecrow] = ([], []);
        for (int x = middle.X - field.length / 2; x <= middle.X + field.length / 2; x++)
        {
            for (int z = middle.Z - field.width / 2; z <= middle.Z + field.width / 2; z++)
            {
                var cell = new Zk_Voxel_Int3(x, middle.Y - 1, z);
                if (!BlockLand.Contains(x, cell.Y, z) || !field.src_block.Contains(_land.Value[x, cell.Y, z]))
                    continue;

                soil.Add((cell, _land.Value[x, cell.Y, z]));
                SetBlock(x, cell.Y, z, BlockLand.Farmland);
                if ((x, z) != (middle.X, middle.Z))
                    seedlings.Add(World.Spawn(scarecrow.Scene!, Seedling, new Vector3(x + 0.5f, middle.Y, z + 0.5f)));
            }
        }
    }
}
