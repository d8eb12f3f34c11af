// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBBrokenBlock : WireRecord
{
    public int x;
    public int y;
    public int z;
    public long hp;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Int32(); break;
                case 2: y = reader.Int32(); break;
                case 3: z = reader.Int32(); break;
                case 4: hp = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, x);
        writer.Int32(2, y);
        writer.Int32(3, z);
        writer.Int64(4, hp);
        writer.Unknown(this);
    }
}

public partial class PBRepairBlock : WireRecord
{
    public int x;
    public int y;
    public int z;
    public int block;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Int32(); break;
                case 2: y = reader.Int32(); break;
                case 3: z = reader.Int32(); break;
                case 4: block = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, x);
        writer.Int32(2, y);
        writer.Int32(3, z);
        writer.Int32(4, block);
        writer.Unknown(this);
    }
}

public partial class PBChunk : WireRecord
{
    public int index;
    public int x;
    public int z;
    public byte[]? block;
    public readonly List<PBBrokenBlock> broken_block = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: x = reader.Int32(); break;
                case 3: z = reader.Int32(); break;
                case 4: block = reader.Bytes(); break;
                case 5: broken_block.Add(reader.Record(new PBBrokenBlock())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.Int32(2, x);
        writer.Int32(3, z);
        writer.Bytes(4, block);
        writer.Records(5, broken_block);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkLoadRequest : WireRecord
{
    public int index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkLoadResponse : WireRecord
{
    public int return_code;
    public PBChunk? chunk;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: chunk = reader.Record(new PBChunk()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, chunk);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkUnloadRequest : WireRecord
{
    public int index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkUnloadResponse : WireRecord
{
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkBlockChangeRequest : WireRecord
{
    public int x;
    public int y;
    public int z;
    public int block;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Int32(); break;
                case 2: y = reader.Int32(); break;
                case 3: z = reader.Int32(); break;
                case 4: block = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, x);
        writer.Int32(2, y);
        writer.Int32(3, z);
        writer.Int32(4, block);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkBlockChangeResponse : WireRecord
{
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkBlockChangeNotify : WireRecord
{
    public int x;
    public int y;
    public int z;
    public int block;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Int32(); break;
                case 2: y = reader.Int32(); break;
                case 3: z = reader.Int32(); break;
                case 4: block = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, x);
        writer.Int32(2, y);
        writer.Int32(3, z);
        writer.Int32(4, block);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkPutBlockRequest : WireRecord
{
    public float x;
    public float y;
    public float z;
    public EDirectionType dir;
    public int pack_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Float(); break;
                case 2: y = reader.Float(); break;
                case 3: z = reader.Float(); break;
                case 4: dir = (EDirectionType)reader.Int32(); break;
                case 5: pack_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, x);
        writer.Float(2, y);
        writer.Float(3, z);
        writer.Int32(4, (int)dir);
        writer.Int32(5, pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkPutBlockResponse : WireRecord
{
    public int return_code;
    public float x;
    public float y;
    public float z;
    public EDirectionType dir;
    public int pack_pos;
    public int item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: x = reader.Float(); break;
                case 3: y = reader.Float(); break;
                case 4: z = reader.Float(); break;
                case 5: dir = (EDirectionType)reader.Int32(); break;
                case 6: pack_pos = reader.Int32(); break;
                case 7: item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Float(2, x);
        writer.Float(3, y);
        writer.Float(4, z);
        writer.Int32(5, (int)dir);
        writer.Int32(6, pack_pos);
        writer.Int32(7, item_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkWorkbenchMakeItemRequest : WireRecord
{
    public int item_id;
    public int item_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: item_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, item_count);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkWorkbenchMakeItemResponse : WireRecord
{
    public int return_code;
    public int item_id;
    public int item_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: item_id = reader.Int32(); break;
                case 3: item_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, item_id);
        writer.Int32(3, item_count);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkPickupObjectRequest : WireRecord
{
    public int pack_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkPickupObjectResponse : WireRecord
{
    public int return_code;
    public int pack_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: pack_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkPickupObjectNotify : WireRecord
{
    public int entity_id;
    public int item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, item_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkCangkuPutInRequest : WireRecord
{
    public int pack_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkCangkuPutInResponse : WireRecord
{
    public int return_code;
    public int pack_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: pack_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkCangkuTakeOutRequest : WireRecord
{
    public int pack_pos;
    public int to_pack_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_pos = reader.Int32(); break;
                case 2: to_pack_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pack_pos);
        writer.Int32(2, to_pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkCangkuTakeOutResponse : WireRecord
{
    public int return_code;
    public int pack_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: pack_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkCangkuSwapItemRequest : WireRecord
{
    public int pack_pos;
    public int to_pack_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_pos = reader.Int32(); break;
                case 2: to_pack_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pack_pos);
        writer.Int32(2, to_pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkCangkuSwapItemResponse : WireRecord
{
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkBrokenBlockAddNotify : WireRecord
{
    public PBBrokenBlock? broken_block;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: broken_block = reader.Record(new PBBrokenBlock()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, broken_block);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkBrokenBlockChangeNotify : WireRecord
{
    public PBBrokenBlock? broken_block;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: broken_block = reader.Record(new PBBrokenBlock()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, broken_block);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkBrokenBlockDeleteNotify : WireRecord
{
    public int x;
    public int y;
    public int z;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Int32(); break;
                case 2: y = reader.Int32(); break;
                case 3: z = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, x);
        writer.Int32(2, y);
        writer.Int32(3, z);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkWorkbenchUnlockItemNotify : WireRecord
{
    public int item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkWorkbenchUnlockItemRequest : WireRecord
{
    public int item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkWorkbenchUnlockItemResponse : WireRecord
{
    public int return_code;
    public int item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, item_id);
        writer.Unknown(this);
    }
}

public partial class PBWorkbench : WireRecord
{
    public readonly List<int> unlock_item = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(unlock_item); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, unlock_item);
        writer.Unknown(this);
    }
}

public partial class PBHomeland : WireRecord
{
    public PBWorkbench? workbench;
    public int level;
    public PBHomelandWeather? weather;
    public PBHomelandDailyTask? daily_task;
    public PBHousekeeper? housekeeper;
    public readonly List<PBPlantSlot> plant_slot = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: workbench = reader.Record(new PBWorkbench()); break;
                case 2: level = reader.Int32(); break;
                case 3: weather = reader.Record(new PBHomelandWeather()); break;
                case 4: daily_task = reader.Record(new PBHomelandDailyTask()); break;
                case 5: housekeeper = reader.Record(new PBHousekeeper()); break;
                case 6: plant_slot.Add(reader.Record(new PBPlantSlot())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, workbench);
        writer.Int32(2, level);
        writer.Record(3, weather);
        writer.Record(4, daily_task);
        writer.Record(5, housekeeper);
        writer.Records(6, plant_slot);
        writer.Unknown(this);
    }
}

public partial class PBHomelandWeather : WireRecord
{
    public int weather;
    public int min_degree;
    public int max_degree;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weather = reader.Int32(); break;
                case 2: min_degree = reader.Int32(); break;
                case 3: max_degree = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weather);
        writer.Int32(2, min_degree);
        writer.Int32(3, max_degree);
        writer.Unknown(this);
    }
}

public partial class PBHomelandDailyTask : WireRecord
{
    public readonly List<int> task_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(task_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, task_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkHomelandInitNotify : WireRecord
{
    public PBHomeland? homeland;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: homeland = reader.Record(new PBHomeland()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, homeland);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkDurabilityZeroNotify : WireRecord
{

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            reader.Keep(this);
    }

    public override void Write(WireWriter writer)
    {
        writer.Unknown(this);
    }
}

public partial class PBRoom : WireRecord
{
    public readonly List<PBPosition> edge = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: edge.Add(reader.Record(new PBPosition())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, edge);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkBuildRoomNotify : WireRecord
{
    public PBRoom? room;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: room = reader.Record(new PBRoom()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, room);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkAddVoxelModelNotify : WireRecord
{
    public int sheet_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sheet_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sheet_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkRemoveVoxelModelNotify : WireRecord
{
    public int sheet_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sheet_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sheet_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkHomelandUpgradeRequest : WireRecord
{

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            reader.Keep(this);
    }

    public override void Write(WireWriter writer)
    {
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkHomelandUpgradeResponse : WireRecord
{
    public int return_code;
    public int level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, level);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkHomelandWeatherNotify : WireRecord
{
    public PBHomelandWeather? weather;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weather = reader.Record(new PBHomelandWeather()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, weather);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkHomelandDailyTaskNotify : WireRecord
{
    public PBHomelandDailyTask? daily_task;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: daily_task = reader.Record(new PBHomelandDailyTask()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, daily_task);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkDestroyErrorFxNotify : WireRecord
{
    public float x;
    public float y;
    public float z;
    public int entity_id;
    public string fx = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Float(); break;
                case 2: y = reader.Float(); break;
                case 3: z = reader.Float(); break;
                case 4: entity_id = reader.Int32(); break;
                case 5: fx = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, x);
        writer.Float(2, y);
        writer.Float(3, z);
        writer.Int32(4, entity_id);
        writer.String(5, fx);
        writer.Unknown(this);
    }
}

public enum CHUNK_MOD_MSGID
{
    MSGID_CHUNK_LOAD_REQUEST = 8519681,
    MSGID_CHUNK_LOAD_RESPONSE = 8519682,
    MSGID_CHUNK_UNLOAD_REQUEST = 8519697,
    MSGID_CHUNK_UNLOAD_RESPONSE = 8519698,
    MSGID_CHUNK_BLOCK_CHANGE_REQUEST = 8519713,
    MSGID_CHUNK_BLOCK_CHANGE_RESPONSE = 8519714,
    MSGID_CHUNK_BLOCK_CHANGE_NOTIFY = 8519728,
    MSGID_CHUNK_PUT_BLOCK_REQUEST = 8519745,
    MSGID_CHUNK_PUT_BLOCK_RESPONSE = 8519746,
    MSGID_CHUNK_WORKBENCH_MAKE_ITEM_REQUEST = 8519761,
    MSGID_CHUNK_WORKBENCH_MAKE_ITEM_RESPONSE = 8519762,
    MSGID_CHUNK_PICKUP_OBJECT_REQUEST = 8519777,
    MSGID_CHUNK_PICKUP_OBJECT_RESPONSE = 8519778,
    MSGID_CHUNK_PICKUP_OBJECT_NOTIFY = 8519792,
    MSGID_CHUNK_CANGKU_PUTIN_REQUEST = 8519809,
    MSGID_CHUNK_CANGKU_PUTIN_RESPONSE = 8519810,
    MSGID_CHUNK_CANGKU_TAKEOUT_REQUEST = 8519825,
    MSGID_CHUNK_CANGKU_TAKEOUT_RESPONSE = 8519826,
    MSGID_CHUNK_BROKEN_BLOCK_ADD_NOTIFY = 8519840,
    MSGID_CHUNK_BROKEN_BLOCK_CHANGE_NOTIFY = 8519856,
    MSGID_CHUNK_BROKEN_BLOCK_DELETE_NOTIFY = 8519872,
    MSGID_CHUNK_WORKBENCH_UNLOCK_ITEM_NOTIFY = 8519888,
    MSGID_CHUNK_WORKBENCH_UNLOCK_ITEM_REQUEST = 8519889,
    MSGID_CHUNK_WORKBENCH_UNLOCK_ITEM_RESPONSE = 8519890,
    MSGID_CHUNK_HOMELAND_INIT_NOTIFY = 8519904,
    MSGID_CHUNK_CANGKU_SWAP_ITEM_REQUEST = 8519921,
    MSGID_CHUNK_CANGKU_SWAP_ITEM_RESPONSE = 8519922,
    MSGID_CHUNK_DURABILITY_ZERO_NOTIFY = 8519936,
    MSGID_CHUNK_BUILD_ROOM_NOTIFY = 8519952,
    MSGID_CHUNK_ADD_VOXEL_MODEL_NOTIFY = 8519968,
    MSGID_CHUNK_REMOVE_VOXEL_MODEL_NOTIFY = 8519984,
    MSGID_CHUNK_HOMELAND_UPGRADE_REQUEST = 8520001,
    MSGID_CHUNK_HOMELAND_UPGRADE_RESPONSE = 8520002,
    MSGID_CHUNK_HOMELAND_WEATHER_NOTIFY = 8520016,
    MSGID_CHUNK_HOMELAND_DAILY_TASK_NOTIFY = 8520032,
    MSGID_CHUNK_DESTROY_ERRR_FX_NOTIFY = 8520048,
    MSGID_CHUNK_HOMELAND_SCENE_INFO_NOTIFY = 8520064,
    MSGID_CHUNK_NPC_PLANT_REQUEST = 8520081,
    MSGID_CHUNK_NPC_PLANT_RESPONSE = 8520082,
    MSGID_CHUNK_SET_HOUSEKEEPER_REQUEST = 8520097,
    MSGID_CHUNK_SET_HOUSEKEEPER_RESPONSE = 8520098,
    MSGID_CHUNK_NPC_FEED_REQUEST = 8520113,
    MSGID_CHUNK_NPC_FEED_RESPONSE = 8520114,
    MSGID_CHUNK_AWARD_HOMELAND_SCORE_REQUEST = 8520129,
    MSGID_CHUNK_AWARD_HOMELAND_SCORE_RESPONSE = 8520130,
    MSGID_CHUNK_NPC_TILI_NOTIFY = 8520144,
    MSGID_CHUNK_NPC_HOMELAND_SCORE_NOTIFY = 8520160,
    MSGID_CHUNK_FARMLAND_ADD_NOTIFY = 8520176,
    MSGID_CHUNK_FARMLAND_REMOVE_NOTIFY = 8520192,
    MSGID_CHUNK_HOMELAND_NPC_ADD_NOTIFY = 8520208,
    MSGID_CHUNK_MATURE_QUICK_RATE_NOTIFY = 8520224,
    MSGID_CHUNK_HOUSEKEEPER_CHANGE_NOTIFY = 8520240,
    MSGID_CHUNK_PLANT_SLOT_CHANGE_NOTIFY = 8520256,
    MSGID_CHUNK_FARMLAND_CHANGE_NOTIFY = 8520272,
    MSGID_CHUNK_REPAIR_BLOCK_ADD_NOTIFY = 8520288,
    MSGID_CHUNK_REPAIR_CONSUME_LIST_REQUEST = 8520305,
    MSGID_CHUNK_REPAIR_CONSUME_LIST_RESPONSE = 8520306,
    MSGID_CHUNK_REPAIR_REQUEST = 8520321,
    MSGID_CHUNK_REPAIR_RESPONSE = 8520322,
    MSGID_CHUNK_REVIVE_NPC_REQUEST = 8520337,
    MSGID_CHUNK_REVIVE_NPC_RESPONSE = 8520338,
}
