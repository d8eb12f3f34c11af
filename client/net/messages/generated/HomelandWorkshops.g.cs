// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgHomelandBreedAnimalRequest : WireRecord
{
    public long building_id;
    public int num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: building_id = reader.Int64(); break;
                case 2: num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, building_id);
        writer.Int32(2, num);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandBreedAnimalResponse : WireRecord
{
    public int return_code;
    public long building_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: building_id = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int64(2, building_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandBuyAnimalRequest : WireRecord
{
    public long building_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: building_id = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, building_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandBuyAnimalResponse : WireRecord
{
    public int return_code;
    public long building_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: building_id = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int64(2, building_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCollectBreedingRequest : WireRecord
{
    public long building_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: building_id = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, building_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCollectBreedingResponse : WireRecord
{
    public int return_code;
    public long building_id;
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: building_id = reader.Int64(); break;
                case 3: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int64(2, building_id);
        writer.Record(3, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandBreedingChangeNotify : WireRecord
{
    public int homeland_owner_id;
    public readonly List<HomelandBreedingInfo> breeding_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: homeland_owner_id = reader.Int32(); break;
                case 2: breeding_list.Add(reader.Record(new HomelandBreedingInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, homeland_owner_id);
        writer.Records(2, breeding_list);
        writer.Unknown(this);
    }
}

public partial class HomelandAnimalInfo : WireRecord
{
    public int item_id;
    public int produce_time;
    public readonly List<int> stolen_role_ids = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: produce_time = reader.Int32(); break;
                case 5: reader.Int32s(stolen_role_ids); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, produce_time);
        writer.Int32s(5, stolen_role_ids);
        writer.Unknown(this);
    }
}

public partial class HomelandBreedingInfo : WireRecord
{
    public readonly List<HomelandAnimalInfo> animal_list = [];
    public long building_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 3: animal_list.Add(reader.Record(new HomelandAnimalInfo())); break;
                case 4: building_id = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(3, animal_list);
        writer.Int64(4, building_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandWorkshopChangeNotify : WireRecord
{
    public int homeland_owner_id;
    public HomelandWorkshopInfo? workshop_info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: homeland_owner_id = reader.Int32(); break;
                case 2: workshop_info = reader.Record(new HomelandWorkshopInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, homeland_owner_id);
        writer.Record(2, workshop_info);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandUnlockWorkshopSlotRequest : WireRecord
{
    public int item_id;
    public int slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandUnlockWorkshopSlotResponse : WireRecord
{
    public int return_code;
    public HomelandWorkshopInfo? workshop_info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: workshop_info = reader.Record(new HomelandWorkshopInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, workshop_info);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandWorkshopProcessRequest : WireRecord
{
    public int item_id;
    public int product_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: product_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, product_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandWorkshopProcessResponse : WireRecord
{
    public int return_code;
    public HomelandWorkshopInfo? workshop_info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: workshop_info = reader.Record(new HomelandWorkshopInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, workshop_info);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandWorkshopCancelRequest : WireRecord
{
    public int item_id;
    public int slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandWorkshopCancelResponse : WireRecord
{
    public int return_code;
    public HomelandWorkshopInfo? workshop_info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: workshop_info = reader.Record(new HomelandWorkshopInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, workshop_info);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandWorkshopHarvestRequest : WireRecord
{
    public int item_id;
    public int slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandWorkshopHarvestResponse : WireRecord
{
    public int return_code;
    public HomelandWorkshopInfo? workshop_info;
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: workshop_info = reader.Record(new HomelandWorkshopInfo()); break;
                case 3: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, workshop_info);
        writer.Record(3, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandWorkshopOnekeyHarvestRequest : WireRecord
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

public partial class PBMsgHomelandWorkshopOnekeyHarvestResponse : WireRecord
{
    public int return_code;
    public HomelandWorkshopInfo? workshop_info;
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: workshop_info = reader.Record(new HomelandWorkshopInfo()); break;
                case 3: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, workshop_info);
        writer.Record(3, item_list);
        writer.Unknown(this);
    }
}

public partial class HomelandWorkshopSlotInfo : WireRecord
{
    public int slot_id;
    public int product_id;
    public int process_complete_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: product_id = reader.Int32(); break;
                case 3: process_complete_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, product_id);
        writer.Int32(3, process_complete_time);
        writer.Unknown(this);
    }
}

public partial class HomelandWorkshopInfo : WireRecord
{
    public int item_id;
    public readonly List<HomelandWorkshopSlotInfo> slot_list = [];
    public long process_second;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: slot_list.Add(reader.Record(new HomelandWorkshopSlotInfo())); break;
                case 3: process_second = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Records(2, slot_list);
        writer.Int64(3, process_second);
        writer.Unknown(this);
    }
}

public partial class HomelandUnlockedPlant : WireRecord
{
    public int plant_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: plant_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, plant_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandOrderChangeNotify : WireRecord
{
    public HomelandOrderBoardInfo? order_board;
    public int homeland_owner_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: order_board = reader.Record(new HomelandOrderBoardInfo()); break;
                case 2: homeland_owner_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, order_board);
        writer.Int32(2, homeland_owner_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandSubmitOrderRequest : WireRecord
{
    public int slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandSubmitOrderResponse : WireRecord
{
    public int return_code;
    public HomelandOrderBoardInfo? order_board;
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: order_board = reader.Record(new HomelandOrderBoardInfo()); break;
                case 3: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, order_board);
        writer.Record(3, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandRefreshOrderRequest : WireRecord
{
    public int slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandRefreshOrderResponse : WireRecord
{
    public int return_code;
    public HomelandOrderBoardInfo? order_board;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: order_board = reader.Record(new HomelandOrderBoardInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, order_board);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandHelpOrderRequest : WireRecord
{
    public int slot_id;
    public uint friend_role_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: friend_role_id = reader.UInt32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.UInt32(2, friend_role_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandHelpOrderResponse : WireRecord
{
    public int return_code;
    public HomelandOrderBoardInfo? order_board;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: order_board = reader.Record(new HomelandOrderBoardInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, order_board);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandAssistOrderRequest : WireRecord
{
    public uint target_role_id;
    public int slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: target_role_id = reader.UInt32(); break;
                case 2: slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.UInt32(1, target_role_id);
        writer.Int32(2, slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandAssistOrderResponse : WireRecord
{
    public int return_code;
    public int assist_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: assist_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, assist_count);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCancelHelpRequest : WireRecord
{
    public int slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCancelHelpResponse : WireRecord
{
    public int return_code;
    public HomelandOrderBoardInfo? order_board;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: order_board = reader.Record(new HomelandOrderBoardInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, order_board);
        writer.Unknown(this);
    }
}

public partial class HomelandOrderInfo : WireRecord
{
    public int slot_id;
    public int order_id;
    public bool is_precious;
    public int refresh_time;
    public int accept_level;
    public string order_name = "";
    public int requirement_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: order_id = reader.Int32(); break;
                case 3: is_precious = reader.Bool(); break;
                case 5: refresh_time = reader.Int32(); break;
                case 6: accept_level = reader.Int32(); break;
                case 7: order_name = reader.String(); break;
                case 8: requirement_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, order_id);
        writer.Bool(3, is_precious);
        writer.Int32(5, refresh_time);
        writer.Int32(6, accept_level);
        writer.String(7, order_name);
        writer.Int32(8, requirement_id);
        writer.Unknown(this);
    }
}

public partial class HomelandOrderBoardInfo : WireRecord
{
    public readonly List<HomelandOrderInfo> order_list = [];
    public int first_unlock_index;
    public int submit_order_count;
    public int help_count;
    public int assist_count;
    public int refresh_end_time;
    public HomeHelpOrderInfo? help_order_info;
    public int submit_precious_order_count;
    public int total_help_count;
    public int total_assist_count;
    public int help_friend_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: order_list.Add(reader.Record(new HomelandOrderInfo())); break;
                case 2: first_unlock_index = reader.Int32(); break;
                case 4: submit_order_count = reader.Int32(); break;
                case 5: help_count = reader.Int32(); break;
                case 6: assist_count = reader.Int32(); break;
                case 7: refresh_end_time = reader.Int32(); break;
                case 8: help_order_info = reader.Record(new HomeHelpOrderInfo()); break;
                case 10: submit_precious_order_count = reader.Int32(); break;
                case 11: total_help_count = reader.Int32(); break;
                case 12: total_assist_count = reader.Int32(); break;
                case 13: help_friend_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, order_list);
        writer.Int32(2, first_unlock_index);
        writer.Int32(4, submit_order_count);
        writer.Int32(5, help_count);
        writer.Int32(6, assist_count);
        writer.Int32(7, refresh_end_time);
        writer.Record(8, help_order_info);
        writer.Int32(10, submit_precious_order_count);
        writer.Int32(11, total_help_count);
        writer.Int32(12, total_assist_count);
        writer.Int32(13, help_friend_id);
        writer.Unknown(this);
    }
}

public partial class HomeHelpOrderInfo : WireRecord
{
    public int help_end_time;
    public int help_slot_id;
    public int help_order_id;
    public int help_requirement_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: help_end_time = reader.Int32(); break;
                case 2: help_slot_id = reader.Int32(); break;
                case 3: help_order_id = reader.Int32(); break;
                case 4: help_requirement_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, help_end_time);
        writer.Int32(2, help_slot_id);
        writer.Int32(3, help_order_id);
        writer.Int32(4, help_requirement_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandDispatchUploadRequest : WireRecord
{
    public int slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandDispatchUploadResponse : WireRecord
{
    public int return_code;
    public HomelandDragonCatDispatchInfo? dispatch_info;
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: dispatch_info = reader.Record(new HomelandDragonCatDispatchInfo()); break;
                case 3: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, dispatch_info);
        writer.Record(3, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandDispatchStartRequest : WireRecord
{
    public int travel_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: travel_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, travel_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandDispatchStartResponse : WireRecord
{
    public int return_code;
    public HomelandDragonCatDispatchInfo? dispatch_info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: dispatch_info = reader.Record(new HomelandDragonCatDispatchInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, dispatch_info);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandDispatchReceiveRequest : WireRecord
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

public partial class PBMsgHomelandDispatchReceiveResponse : WireRecord
{
    public int return_code;
    public HomelandDragonCatDispatchInfo? dispatch_info;
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: dispatch_info = reader.Record(new HomelandDragonCatDispatchInfo()); break;
                case 3: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, dispatch_info);
        writer.Record(3, item_list);
        writer.Unknown(this);
    }
}

public partial class HomelandDispatchSlotInfo : WireRecord
{
    public int slot_id;
    public bool has_uploaded_item;
    public int sheet_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: has_uploaded_item = reader.Bool(); break;
                case 3: sheet_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Bool(2, has_uploaded_item);
        writer.Int32(3, sheet_id);
        writer.Unknown(this);
    }
}

public partial class HomelandDragonCatDispatchInfo : WireRecord
{
    public int first_unlock_stage;
    public int pool_id;
    public readonly List<HomelandDispatchSlotInfo> slot_list = [];
    public int select_time;
    public int start_travel_time;
    public int start_level;
    public int dispatch_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: first_unlock_stage = reader.Int32(); break;
                case 2: pool_id = reader.Int32(); break;
                case 3: slot_list.Add(reader.Record(new HomelandDispatchSlotInfo())); break;
                case 4: select_time = reader.Int32(); break;
                case 5: start_travel_time = reader.Int32(); break;
                case 6: start_level = reader.Int32(); break;
                case 7: dispatch_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, first_unlock_stage);
        writer.Int32(2, pool_id);
        writer.Records(3, slot_list);
        writer.Int32(4, select_time);
        writer.Int32(5, start_travel_time);
        writer.Int32(6, start_level);
        writer.Int32(7, dispatch_count);
        writer.Unknown(this);
    }
}
