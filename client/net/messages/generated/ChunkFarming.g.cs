// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBHomelandNPC : WireRecord
{
    public EHomelandNPCType npc_type;
    public int npc_id;
    public long tili;
    public long max_tili;
    public long homeland_score;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 2: npc_id = reader.Int32(); break;
                case 3: tili = reader.Int64(); break;
                case 4: max_tili = reader.Int64(); break;
                case 5: homeland_score = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)npc_type);
        writer.Int32(2, npc_id);
        writer.Int64(3, tili);
        writer.Int64(4, max_tili);
        writer.Int64(5, homeland_score);
        writer.Unknown(this);
    }
}

public partial class PBHousekeeper : WireRecord
{
    public EHomelandNPCType npc_type;
    public int npc_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 2: npc_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)npc_type);
        writer.Int32(2, npc_id);
        writer.Unknown(this);
    }
}

public partial class PBPlantSlot : WireRecord
{
    public int slot_id;
    public EHomelandNPCType npc_type;
    public int npc_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 3: npc_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, (int)npc_type);
        writer.Int32(3, npc_id);
        writer.Unknown(this);
    }
}

public partial class PBFarmland : WireRecord
{
    public int scarecrow_id;
    public PBPosition? position;
    public EHomelandNPCType npc_type;
    public int npc_id;
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scarecrow_id = reader.Int32(); break;
                case 2: position = reader.Record(new PBPosition()); break;
                case 3: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 4: npc_id = reader.Int32(); break;
                case 5: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scarecrow_id);
        writer.Record(2, position);
        writer.Int32(3, (int)npc_type);
        writer.Int32(4, npc_id);
        writer.Int32(5, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkHomelandSceneInfoNotify : WireRecord
{
    public int role_id;
    public readonly List<PBHomelandNPC> npc = [];
    public readonly List<PBFarmland> farmland = [];
    public float mature_quick_rate;
    public bool invasion_prepare;
    public PBPosition? invasion_pos;
    public readonly List<PBRepairBlock> repair_block = [];
    public bool invasion_fight;
    public int invasion_stop_time;
    public readonly List<int> invasion_creature = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: npc.Add(reader.Record(new PBHomelandNPC())); break;
                case 3: farmland.Add(reader.Record(new PBFarmland())); break;
                case 4: mature_quick_rate = reader.Float(); break;
                case 5: invasion_prepare = reader.Bool(); break;
                case 6: invasion_pos = reader.Record(new PBPosition()); break;
                case 7: repair_block.Add(reader.Record(new PBRepairBlock())); break;
                case 8: invasion_fight = reader.Bool(); break;
                case 9: invasion_stop_time = reader.Int32(); break;
                case 10: reader.Int32s(invasion_creature); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.Records(2, npc);
        writer.Records(3, farmland);
        writer.Float(4, mature_quick_rate);
        writer.Bool(5, invasion_prepare);
        writer.Record(6, invasion_pos);
        writer.Records(7, repair_block);
        writer.Bool(8, invasion_fight);
        writer.Int32(9, invasion_stop_time);
        writer.Int32s(10, invasion_creature);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkNPCPlantRequest : WireRecord
{
    public int slot_id;
    public EHomelandNPCType npc_type;
    public int npc_id;
    public int scarecrow_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 3: npc_id = reader.Int32(); break;
                case 4: scarecrow_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, (int)npc_type);
        writer.Int32(3, npc_id);
        writer.Int32(4, scarecrow_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkNPCPlantResponse : WireRecord
{
    public int return_code;
    public int slot_id;
    public EHomelandNPCType npc_type;
    public int npc_id;
    public int scarecrow_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: slot_id = reader.Int32(); break;
                case 3: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 4: npc_id = reader.Int32(); break;
                case 5: scarecrow_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, slot_id);
        writer.Int32(3, (int)npc_type);
        writer.Int32(4, npc_id);
        writer.Int32(5, scarecrow_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkSetHouseKeeperRequest : WireRecord
{
    public EHomelandNPCType npc_type;
    public int npc_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 2: npc_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)npc_type);
        writer.Int32(2, npc_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkSetHouseKeeperResponse : WireRecord
{
    public int return_code;
    public EHomelandNPCType npc_type;
    public int npc_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 3: npc_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)npc_type);
        writer.Int32(3, npc_id);
        writer.Unknown(this);
    }
}

public partial class PBFeedItem : WireRecord
{
    public int item_id;
    public int item_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: item_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, item_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkNPCFeedRequest : WireRecord
{
    public EHomelandNPCType npc_type;
    public int npc_id;
    public readonly List<PBFeedItem> item = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 2: npc_id = reader.Int32(); break;
                case 3: item.Add(reader.Record(new PBFeedItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)npc_type);
        writer.Int32(2, npc_id);
        writer.Records(3, item);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkNPCFeedResponse : WireRecord
{
    public int return_code;
    public EHomelandNPCType npc_type;
    public int npc_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 3: npc_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)npc_type);
        writer.Int32(3, npc_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkAwardHomelandScoreRequest : WireRecord
{
    public EHomelandNPCType npc_type;
    public int npc_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 2: npc_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)npc_type);
        writer.Int32(2, npc_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkAwardHomelandScoreResponse : WireRecord
{
    public int return_code;
    public EHomelandNPCType npc_type;
    public int npc_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 3: npc_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)npc_type);
        writer.Int32(3, npc_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkNPCTiliNotify : WireRecord
{
    public EHomelandNPCType npc_type;
    public int npc_id;
    public long tili;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 2: npc_id = reader.Int32(); break;
                case 3: tili = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)npc_type);
        writer.Int32(2, npc_id);
        writer.Int64(3, tili);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkNPCHomelandScoreNotify : WireRecord
{
    public EHomelandNPCType npc_type;
    public int npc_id;
    public long homeland_score;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_type = (EHomelandNPCType)reader.Int32(); break;
                case 2: npc_id = reader.Int32(); break;
                case 3: homeland_score = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)npc_type);
        writer.Int32(2, npc_id);
        writer.Int64(3, homeland_score);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkFarmlandAddNotify : WireRecord
{
    public PBFarmland? farmland;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: farmland = reader.Record(new PBFarmland()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, farmland);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkFarmlandRemoveNotify : WireRecord
{
    public int scarecrow_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scarecrow_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scarecrow_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkHomelandNPCAddNotify : WireRecord
{
    public PBHomelandNPC? npc;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc = reader.Record(new PBHomelandNPC()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, npc);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkMatureQuickRateNotify : WireRecord
{
    public float mature_quick_rate;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mature_quick_rate = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, mature_quick_rate);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkHousekeeperChangeNotify : WireRecord
{
    public PBHousekeeper? housekeeper;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: housekeeper = reader.Record(new PBHousekeeper()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, housekeeper);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkPlantSlotChangeNotify : WireRecord
{
    public PBPlantSlot? plant_slot;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: plant_slot = reader.Record(new PBPlantSlot()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, plant_slot);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkFarmlandChangeNotify : WireRecord
{
    public PBFarmland? farmland;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: farmland = reader.Record(new PBFarmland()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, farmland);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkRepairBlockAddNotify : WireRecord
{
    public PBRepairBlock? block;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: block = reader.Record(new PBRepairBlock()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, block);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkRepairConsumeListRequest : WireRecord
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

public partial class PBMsgChunkRepairConsumeListResponse : WireRecord
{
    public PBItemInfoList? consume_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: consume_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, consume_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkRepairRequest : WireRecord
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

public partial class PBMsgChunkRepairResponse : WireRecord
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

public partial class PBMsgChunkReviveNpcRequest : WireRecord
{
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChunkReviveNpcResponse : WireRecord
{
    public int return_code;
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, entity_id);
        writer.Unknown(this);
    }
}
