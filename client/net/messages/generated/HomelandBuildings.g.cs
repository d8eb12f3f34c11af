// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgHomelandGuildRankRequest : WireRecord
{
    public int role_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.Unknown(this);
    }
}

public partial class HomelandGuildRankNode : WireRecord
{
    public int role_id;
    public string role_name = "";
    public int gateway_id;
    public int weekly_likes;
    public int total_likes;
    public PBRoleMainData? role_data;
    public int homeland_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: role_name = reader.String(); break;
                case 3: gateway_id = reader.Int32(); break;
                case 4: weekly_likes = reader.Int32(); break;
                case 5: total_likes = reader.Int32(); break;
                case 6: role_data = reader.Record(new PBRoleMainData()); break;
                case 7: homeland_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.String(2, role_name);
        writer.Int32(3, gateway_id);
        writer.Int32(4, weekly_likes);
        writer.Int32(5, total_likes);
        writer.Record(6, role_data);
        writer.Int32(7, homeland_level);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandGuildRankResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandGuildRankNode> rank_list = [];
    public int my_rank;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: rank_list.Add(reader.Record(new HomelandGuildRankNode())); break;
                case 3: my_rank = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, rank_list);
        writer.Int32(3, my_rank);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandStealableListRequest : WireRecord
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

public partial class HomelandStealablePlayerNode : WireRecord
{
    public int role_id;
    public int gateway_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 3: gateway_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.Int32(3, gateway_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandStealableListResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandStealablePlayerNode> player_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: player_list.Add(reader.Record(new HomelandStealablePlayerNode())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, player_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandEnterSceneRequest : WireRecord
{
    public int homeland_owner_id;
    public int homeland_gateway_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: homeland_owner_id = reader.Int32(); break;
                case 2: homeland_gateway_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, homeland_owner_id);
        writer.Int32(2, homeland_gateway_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandEnterSceneResponse : WireRecord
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

public partial class PBMsgHomelandUnlockAreaRequest : WireRecord
{
    public int area_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: area_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, area_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandUnlockAreaResponse : WireRecord
{
    public int return_code;
    public int area_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: area_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, area_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandUnlockAreaNotify : WireRecord
{
    public int area_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: area_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, area_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandClearDebrisRequest : WireRecord
{
    public int creature_id;
    public string position = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: creature_id = reader.Int32(); break;
                case 2: position = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, creature_id);
        writer.String(2, position);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandClearDebrisResponse : WireRecord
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

public partial class PBMsgHomelandPlaceBuildingRequest : WireRecord
{
    public string position = "";
    public float angle;
    public int pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: position = reader.String(); break;
                case 2: angle = reader.Float(); break;
                case 3: pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, position);
        writer.Float(2, angle);
        writer.Int32(3, pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandPlaceBuildingResponse : WireRecord
{
    public int return_code;
    public HomelandBuildingInfo? info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: info = reader.Record(new HomelandBuildingInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, info);
        writer.Unknown(this);
    }
}

public partial class HomelandBuildingInfo : WireRecord
{
    public long building_id;
    public string position = "";
    public float angle;
    public readonly List<int> use_indexids = [];
    public int item_id;
    public bool unlock;
    public int index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: building_id = reader.Int64(); break;
                case 2: position = reader.String(); break;
                case 3: angle = reader.Float(); break;
                case 4: reader.Int32s(use_indexids); break;
                case 5: item_id = reader.Int32(); break;
                case 6: unlock = reader.Bool(); break;
                case 7: index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, building_id);
        writer.String(2, position);
        writer.Float(3, angle);
        writer.Int32s(4, use_indexids);
        writer.Int32(5, item_id);
        writer.Bool(6, unlock);
        writer.Int32(7, index);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandSaveBuildingsRequest : WireRecord
{
    public readonly List<HomelandSaveBuilding> buildings = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: buildings.Add(reader.Record(new HomelandSaveBuilding())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, buildings);
        writer.Unknown(this);
    }
}

public partial class HomelandSaveBuilding : WireRecord
{
    public long building_id;
    public string position = "";
    public float angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: building_id = reader.Int64(); break;
                case 2: position = reader.String(); break;
                case 3: angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, building_id);
        writer.String(2, position);
        writer.Float(3, angle);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandSaveBuildingsResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandSaveBuilding> buildings = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: buildings.Add(reader.Record(new HomelandSaveBuilding())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, buildings);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCollectBuildingNotify : WireRecord
{
    public readonly List<long> building_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int64s(building_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64s(1, building_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCollectBuildingRequest : WireRecord
{
    public readonly List<long> building_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int64s(building_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64s(1, building_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCollectBuildingResponse : WireRecord
{
    public int return_code;
    public readonly List<long> building_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: reader.Int64s(building_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int64s(2, building_id);
        writer.Unknown(this);
    }
}

public partial class PBHomelandFreeSpeedUpUsed : WireRecord
{
    public int subsys;
    public int used;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: subsys = reader.Int32(); break;
                case 2: used = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, subsys);
        writer.Int32(2, used);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandInfoNotify : WireRecord
{
    public int homeland_owner_id;
    public int homeland_level;
    public long homeland_exp;
    public readonly List<int> unlocked_areas = [];
    public readonly List<HomelandBuildingInfo> placed_buildings = [];
    public readonly List<PBDBHomelandUnlockedBuilding> unlocked_buildings = [];
    public readonly List<HomelandWorkshopInfo> work_shops = [];
    public string homeland_name = "";
    public bool is_free_renamed;
    public long homeland_gateway_id;
    public HomelandOrderBoardInfo? order_board;
    public HomelandDragonCatDispatchInfo? dispatch_info;
    public readonly List<HomelandFarmlandInfo> farmland_list = [];
    public readonly List<HomelandBreedingInfo> breeding_list = [];
    public EHomelandVisitorPermissionType visitor_permission;
    public PBRoleMainData? homeland_main_data;
    public bool self_init;
    public readonly List<PBHomelandFreeSpeedUpUsed> free_speed_up_used = [];
    public int pouch_time;
    public int total_likes;
    public int weekly_likes;
    public HomelandGuardDogInfo? guard_dog;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: homeland_owner_id = reader.Int32(); break;
                case 2: homeland_level = reader.Int32(); break;
                case 3: homeland_exp = reader.Int64(); break;
                case 5: reader.Int32s(unlocked_areas); break;
                case 6: placed_buildings.Add(reader.Record(new HomelandBuildingInfo())); break;
                case 7: unlocked_buildings.Add(reader.Record(new PBDBHomelandUnlockedBuilding())); break;
                case 8: work_shops.Add(reader.Record(new HomelandWorkshopInfo())); break;
                case 9: homeland_name = reader.String(); break;
                case 10: is_free_renamed = reader.Bool(); break;
                case 11: homeland_gateway_id = reader.Int64(); break;
                case 12: order_board = reader.Record(new HomelandOrderBoardInfo()); break;
                case 13: dispatch_info = reader.Record(new HomelandDragonCatDispatchInfo()); break;
                case 14: farmland_list.Add(reader.Record(new HomelandFarmlandInfo())); break;
                case 15: breeding_list.Add(reader.Record(new HomelandBreedingInfo())); break;
                case 16: visitor_permission = (EHomelandVisitorPermissionType)reader.Int32(); break;
                case 17: homeland_main_data = reader.Record(new PBRoleMainData()); break;
                case 18: self_init = reader.Bool(); break;
                case 19: free_speed_up_used.Add(reader.Record(new PBHomelandFreeSpeedUpUsed())); break;
                case 21: pouch_time = reader.Int32(); break;
                case 22: total_likes = reader.Int32(); break;
                case 23: weekly_likes = reader.Int32(); break;
                case 24: guard_dog = reader.Record(new HomelandGuardDogInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, homeland_owner_id);
        writer.Int32(2, homeland_level);
        writer.Int64(3, homeland_exp);
        writer.Int32s(5, unlocked_areas);
        writer.Records(6, placed_buildings);
        writer.Records(7, unlocked_buildings);
        writer.Records(8, work_shops);
        writer.String(9, homeland_name);
        writer.Bool(10, is_free_renamed);
        writer.Int64(11, homeland_gateway_id);
        writer.Record(12, order_board);
        writer.Record(13, dispatch_info);
        writer.Records(14, farmland_list);
        writer.Records(15, breeding_list);
        writer.Int32(16, (int)visitor_permission);
        writer.Record(17, homeland_main_data);
        writer.Bool(18, self_init);
        writer.Records(19, free_speed_up_used);
        writer.Int32(21, pouch_time);
        writer.Int32(22, total_likes);
        writer.Int32(23, weekly_likes);
        writer.Record(24, guard_dog);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandBaseInfoUpdateNotify : WireRecord
{
    public int homeland_level;
    public long homeland_exp;
    public string homeland_name = "";
    public bool is_free_renamed;
    public int homeland_owner_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: homeland_level = reader.Int32(); break;
                case 2: homeland_exp = reader.Int64(); break;
                case 3: homeland_name = reader.String(); break;
                case 4: is_free_renamed = reader.Bool(); break;
                case 5: homeland_owner_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, homeland_level);
        writer.Int64(2, homeland_exp);
        writer.String(3, homeland_name);
        writer.Bool(4, is_free_renamed);
        writer.Int32(5, homeland_owner_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandChangeNameRequest : WireRecord
{
    public string name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandChangeNameResponse : WireRecord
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

public partial class PBDBHomelandUnlockedBuilding : WireRecord
{
    public int item_id;
    public int count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, count);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandUnlockBuildingRequest : WireRecord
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

public partial class PBMsgHomelandUnlockBuildingResponse : WireRecord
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

public partial class PBMsgHomelandUnlockItemRequest : WireRecord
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

public partial class PBMsgHomelandUnlockItemResponse : WireRecord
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

public partial class PBMsgHomelandBuildingChangeNotify : WireRecord
{
    public HomelandBuildingInfo? info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: info = reader.Record(new HomelandBuildingInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, info);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandVisitorRecordRequest : WireRecord
{
    public int role_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandVisitorRecordResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandVisitorRecord> visitor_record = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: visitor_record.Add(reader.Record(new HomelandVisitorRecord())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, visitor_record);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandPlantRequest : WireRecord
{
    public readonly List<long> building_ids = [];
    public int plant_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int64s(building_ids); break;
                case 2: plant_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64s(1, building_ids);
        writer.Int32(2, plant_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandPlantResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandFarmlandInfo> farmland_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: farmland_list.Add(reader.Record(new HomelandFarmlandInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, farmland_list);
        writer.Unknown(this);
    }
}

public partial class HomelandVisitorRecord : WireRecord
{
    public int visitor_role_id;
    public string visitor_name = "";
    public int visit_time;
    public int visitor_gateway_id;
    public bool friend;
    public bool bangpai;
    public PBItemInfoList? steal_items;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: visitor_role_id = reader.Int32(); break;
                case 2: visitor_name = reader.String(); break;
                case 3: visit_time = reader.Int32(); break;
                case 4: visitor_gateway_id = reader.Int32(); break;
                case 5: friend = reader.Bool(); break;
                case 6: bangpai = reader.Bool(); break;
                case 7: steal_items = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, visitor_role_id);
        writer.String(2, visitor_name);
        writer.Int32(3, visit_time);
        writer.Int32(4, visitor_gateway_id);
        writer.Bool(5, friend);
        writer.Bool(6, bangpai);
        writer.Record(7, steal_items);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandHarvestRequest : WireRecord
{
    public readonly List<long> building_ids = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int64s(building_ids); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64s(1, building_ids);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandHarvestResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandFarmlandInfo> farmland_list = [];
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: farmland_list.Add(reader.Record(new HomelandFarmlandInfo())); break;
                case 3: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, farmland_list);
        writer.Record(3, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandOnekeyHarvestRequest : WireRecord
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

public partial class PBMsgHomelandOnekeyHarvestResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandFarmlandInfo> farmland_list = [];
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: farmland_list.Add(reader.Record(new HomelandFarmlandInfo())); break;
                case 3: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, farmland_list);
        writer.Record(3, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandPlantRemoveRequest : WireRecord
{
    public readonly List<long> building_ids = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int64s(building_ids); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64s(1, building_ids);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandPlantRemoveResponse : WireRecord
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

public partial class PBMsgHomelandPlantChangeNotify : WireRecord
{
    public int homeland_owner_id;
    public readonly List<HomelandFarmlandInfo> farmland_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: homeland_owner_id = reader.Int32(); break;
                case 2: farmland_list.Add(reader.Record(new HomelandFarmlandInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, homeland_owner_id);
        writer.Records(2, farmland_list);
        writer.Unknown(this);
    }
}

public partial class HomelandFarmlandInfo : WireRecord
{
    public int plant_id;
    public int finish_time;
    public long building_id;
    public readonly List<int> stolen_role_ids = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 2: plant_id = reader.Int32(); break;
                case 3: finish_time = reader.Int32(); break;
                case 4: building_id = reader.Int64(); break;
                case 5: reader.Int32s(stolen_role_ids); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(2, plant_id);
        writer.Int32(3, finish_time);
        writer.Int64(4, building_id);
        writer.Int32s(5, stolen_role_ids);
        writer.Unknown(this);
    }
}

public enum HOMELAND_MOD_MSGID
{
    MSGID_HOMELAND_INFO_NOTIFY = 22413312,
    MSGID_HOMELAND_ENTER_SCENE_REQUEST = 22413313,
    MSGID_HOMELAND_ENTER_SCENE_RESPONSE = 22413314,
    MSGID_HOMELAND_INFO_REPORT = 22413315,
    MSGID_HOMELAND_UNLOCK_AREA_NOTIFY = 22413328,
    MSGID_HOMELAND_UNLOCK_AREA_REQUEST = 22413329,
    MSGID_HOMELAND_UNLOCK_AREA_RESPONSE = 22413330,
    MSGID_HOMELAND_CLEAR_DEBRIS_REQUEST = 22413345,
    MSGID_HOMELAND_CLEAR_DEBRIS_RESPONSE = 22413346,
    MSGID_HOMELAND_PLACE_BUILDING_REQUEST = 22413361,
    MSGID_HOMELAND_PLACE_BUILDING_RESPONSE = 22413362,
    MSGID_HOMELAND_SAVE_BUILDINGS_REQUEST = 22413377,
    MSGID_HOMELAND_SAVE_BUILDINGS_RESPONSE = 22413378,
    MSGID_HOMELAND_COLLECT_BUILDING_NOTIFY = 22413392,
    MSGID_HOMELAND_COLLECT_BUILDING_REQUEST = 22413393,
    MSGID_HOMELAND_COLLECT_BUILDING_RESPONSE = 22413394,
    MSGID_HOMELAND_UNLOCK_BUILDING_REQUEST = 22413409,
    MSGID_HOMELAND_UNLOCK_BUILDING_RESPONSE = 22413410,
    MSGID_HOMELAND_UNLOCK_ITEM_REQUEST = 22413425,
    MSGID_HOMELAND_UNLOCK_ITEM_RESPONSE = 22413426,
    MSGID_HOMELAND_BUILDING_CHANGE_NOTIFY = 22413440,
    MSGID_HOMELAND_VISITOR_RECORD_REQUEST = 22413457,
    MSGID_HOMELAND_VISITOR_RECORD_RESPONSE = 22413458,
    MSGID_HOMELAND_BASE_INO_UPDATE_NOTIFY = 22413472,
    MSGID_HOMELAND_CHANGE_NAME_REQUEST = 22413489,
    MSGID_HOMELAND_CHANGE_NAME_RESPONSE = 22413490,
    MSGID_HOMELAND_PLANT_CHANGE_NOTIFY = 22413568,
    MSGID_HOMELAND_PLANT_REQUEST = 22413569,
    MSGID_HOMELAND_PLANT_RESPONSE = 22413570,
    MSGID_HOMELAND_HARVEST_REQUEST = 22413585,
    MSGID_HOMELAND_HARVEST_RESPONSE = 22413586,
    MSGID_HOMELAND_ONEKEY_HARVEST_REQUEST = 22413601,
    MSGID_HOMELAND_ONEKEY_HARVEST_RESPONSE = 22413602,
    MSGID_HOMELAND_PLANT_REMOVE_REQUEST = 22413617,
    MSGID_HOMELAND_PLANT_REMOVE_RESPONSE = 22413618,
    MSGID_HOMELAND_BREEDING_CHANGE_NOTIFY = 22413632,
    MSGID_HOMELAND_BREED_ANIMAL_REQUEST = 22413633,
    MSGID_HOMELAND_BREED_ANIMAL_RESPONSE = 22413634,
    MSGID_HOMELAND_BUY_ANIMAL_REQUEST = 22413649,
    MSGID_HOMELAND_BUY_ANIMAL_RESPONSE = 22413650,
    MSGID_HOMELAND_COLLECT_BREEDING_REQUEST = 22413665,
    MSGID_HOMELAND_COLLECT_BREEDING_RESPONSE = 22413666,
    MSGID_HOMELAND_WORKSHOP_CHANGE_NOTIFY = 22413680,
    MSGID_HOMELAND_UNLOCK_WORKSHOP_SLOT_REQUEST = 22413681,
    MSGID_HOMELAND_UNLOCK_WORKSHOP_SLOT_RESPONSE = 22413682,
    MSGID_HOMELAND_WORKSHOP_PROCESS_REQUEST = 22413697,
    MSGID_HOMELAND_WORKSHOP_PROCESS_RESPONSE = 22413698,
    MSGID_HOMELAND_ORDER_CHANGE_NOTIFY = 22413712,
    MSGID_HOMELAND_SUBMIT_ORDER_REQUEST = 22413713,
    MSGID_HOMELAND_SUBMIT_ORDER_RESPONSE = 22413714,
    MSGID_HOMELAND_REFRESH_ORDER_REQUEST = 22413729,
    MSGID_HOMELAND_REFRESH_ORDER_RESPONSE = 22413730,
    MSGID_HOMELAND_HELP_ORDER_REQUEST = 22413745,
    MSGID_HOMELAND_HELP_ORDER_RESPONSE = 22413746,
    MSGID_HOMELAND_ASSIST_ORDER_REQUEST = 22413761,
    MSGID_HOMELAND_ASSIST_ORDER_RESPONSE = 22413762,
    MSGID_HOMELAND_CANCEL_HELP_REQUEST = 22413777,
    MSGID_HOMELAND_CANCEL_HELP_RESPONSE = 22413778,
    MSGID_HOMELAND_DISPATCH_UPLOAD_REQUEST = 22413793,
    MSGID_HOMELAND_DISPATCH_UPLOAD_RESPONSE = 22413794,
    MSGID_HOMELAND_DISPATCH_START_REQUEST = 22413809,
    MSGID_HOMELAND_DISPATCH_START_RESPONSE = 22413810,
    MSGID_HOMELAND_BUILDING_EXCHANGE_REQUEST = 22413825,
    MSGID_HOMELAND_BUILDING_EXCHANGE_RESPONSE = 22413826,
    MSGID_HOMELAND_FASHION_EXCHANGE_REQUEST = 22413841,
    MSGID_HOMELAND_FASHION_EXCHANGE_RESPONSE = 22413842,
    MSGID_HOMELAND_WORKSHOP_CANCEL_REQUEST = 22413857,
    MSGID_HOMELAND_WORKSHOP_CANCEL_RESPONSE = 22413858,
    MSGID_HOMELAND_WORKSHOP_HARVEST_REQUEST = 22413873,
    MSGID_HOMELAND_WORKSHOP_HARVEST_RESPONSE = 22413874,
    MSGID_HOMELAND_WORKSHOP_ONEKEY_HARVEST_REQUEST = 22413889,
    MSGID_HOMELAND_WORKSHOP_ONEKEY_HARVEST_RESPONSE = 22413890,
    MSGID_HOMELAND_VISITOR_SETTING_REQUEST = 22413905,
    MSGID_HOMELAND_VISITOR_SETTING_RESPONSE = 22413906,
    MSGID_HOMELAND_DISPATCH_RECEIVE_REQUEST = 22413921,
    MSGID_HOMELAND_DISPATCH_RECEIVE_RESPONSE = 22413922,
    MSGID_HOMELAND_CCANGKU_EXPAND_REQUEST = 22413937,
    MSGID_HOMELAND_CCANGKU_EXPAND_RESPONSE = 22413938,
    MSGID_HOMELAND_CCANGKU_DISCARD_REQUEST = 22413953,
    MSGID_HOMELAND_CCANGKU_DISCARD_RESPONSE = 22413954,
    MSGID_HOMELAND_TEAM_INFO_NOTIFY = 22413968,
    MSGID_HOMELAND_TEAM_INFO_REQUEST = 22413969,
    MSGID_HOMELAND_TEAM_INFO_RESPONSE = 22413970,
    MSGID_HOMELAND_GUILD_RANK_REQUEST = 22413985,
    MSGID_HOMELAND_GUILD_RANK_RESPONSE = 22413986,
    MSGID_HOMELAND_KICK_VISITOR_REQUEST = 22414001,
    MSGID_HOMELAND_KICK_VISITOR_RESPONSE = 22414002,
    MSGID_HOMELAND_PLANT_SPEED_UP_REQUEST = 22414017,
    MSGID_HOMELAND_PLANT_SPEED_UP_RESPONSE = 22414018,
    MSGID_HOMELAND_BREED_SPEED_UP_REQUEST = 22414033,
    MSGID_HOMELAND_BREED_SPEED_UP_RESPONSE = 22414034,
    MSGID_HOMELAND_WORKSHOP_SPEED_UP_REQUEST = 22414049,
    MSGID_HOMELAND_WORKSHOP_SPEED_UP_RESPONSE = 22414050,
    MSGID_HOMELAND_ORDER_SPEED_UP_REQUEST = 22414065,
    MSGID_HOMELAND_ORDER_SPEED_UP_RESPONSE = 22414066,
    MSGID_HOMELAND_SPEED_ITEM_POUCH_CLAIM_REQUEST = 22414081,
    MSGID_HOMELAND_SPEED_ITEM_POUCH_CLAIM_RESPONSE = 22414082,
    MSGID_HOMELAND_LIKE_REQUEST = 22414097,
    MSGID_HOMELAND_LIKE_RESPONSE = 22414098,
    MSGID_HOMELAND_LIKE_RECORD_REQUEST = 22414113,
    MSGID_HOMELAND_LIKE_RECORD_RESPONSE = 22414114,
    MSGID_HOMELAND_STEAL_REQUEST = 22414145,
    MSGID_HOMELAND_STEAL_RESPONSE = 22414146,
    MSGID_HOMELAND_STEAL_RECORD_REQUEST = 22414161,
    MSGID_HOMELAND_STEAL_RECORD_RESPONSE = 22414162,
    MSGID_HOMELAND_ONEKEY_STEAL_REQUEST = 22414177,
    MSGID_HOMELAND_ONEKEY_STEAL_RESPONSE = 22414178,
    MSGID_HOMELAND_ACTIVATE_DOG_REQUEST = 22414193,
    MSGID_HOMELAND_ACTIVATE_DOG_RESPONSE = 22414194,
    MSGID_HOMELAND_ADD_DOG_FOOD_REQUEST = 22414209,
    MSGID_HOMELAND_ADD_DOG_FOOD_RESPONSE = 22414210,
    MSGID_HOMELAND_GUARD_RECORD_REQUEST = 22414225,
    MSGID_HOMELAND_GUARD_RECORD_RESPONSE = 22414226,
    MSGID_HOMELAND_STEALABLE_LIST_REQUEST = 22414257,
    MSGID_HOMELAND_STEALABLE_LIST_RESPONSE = 22414258,
    MSGID_HOMELAND_TODAY_LIKER_LIST_REQUEST = 22414273,
    MSGID_HOMELAND_TODAY_LIKER_LIST_RESPONSE = 22414274,
    MSGID_HOMELAND_DOG_GUARD_REQUEST = 22414289,
    MSGID_HOMELAND_DOG_GUARD_RESPONSE = 22414290,
}
