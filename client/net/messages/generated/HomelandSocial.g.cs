// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgHomelandBuildingExchangeRequest : WireRecord
{
    public int building_item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: building_item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, building_item_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandBuildingExchangeResponse : WireRecord
{
    public int return_code;
    public PBItemInfoList? awards;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: awards = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, awards);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandFashionExchangeRequest : WireRecord
{
    public int theme_index;
    public int suit_index;
    public int slot_index;
    public int fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: theme_index = reader.Int32(); break;
                case 2: suit_index = reader.Int32(); break;
                case 3: slot_index = reader.Int32(); break;
                case 4: fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, theme_index);
        writer.Int32(2, suit_index);
        writer.Int32(3, slot_index);
        writer.Int32(4, fashion_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandFashionExchangeResponse : WireRecord
{
    public int return_code;
    public PBItemInfoList? awards;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: awards = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, awards);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandVisitorSettingRequest : WireRecord
{
    public EHomelandVisitorPermissionType visitor_permission;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: visitor_permission = (EHomelandVisitorPermissionType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)visitor_permission);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandVisitorSettingResponse : WireRecord
{
    public int return_code;
    public EHomelandVisitorPermissionType visitor_permission;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: visitor_permission = (EHomelandVisitorPermissionType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)visitor_permission);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandVisitorSettingNotify : WireRecord
{
    public EHomelandVisitorPermissionType visitor_permission;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: visitor_permission = (EHomelandVisitorPermissionType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)visitor_permission);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCangKuExpandRequest : WireRecord
{
    public int expand_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: expand_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, expand_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCangKuExpandResponse : WireRecord
{
    public int return_code;
    public long cangku_item_limit;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: cangku_item_limit = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int64(2, cangku_item_limit);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCangKuDiscardRequest : WireRecord
{
    public int pos;
    public int drop_num;
    public int tpl_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: drop_num = reader.Int32(); break;
                case 3: tpl_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, drop_num);
        writer.Int32(3, tpl_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandCangKuDiscardResponse : WireRecord
{
    public int return_code;
    public int pos;
    public int drop_num;
    public int tpl_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: pos = reader.Int32(); break;
                case 3: drop_num = reader.Int32(); break;
                case 4: tpl_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, pos);
        writer.Int32(3, drop_num);
        writer.Int32(4, tpl_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandInfoReport : WireRecord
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

public partial class PBMsgHomelandTeamInfoNotify : WireRecord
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

public partial class PBMsgHomelandTeamInfoRequest : WireRecord
{
    public int team_role_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: team_role_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, team_role_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandTeamInfoResponse : WireRecord
{
    public int return_code;
    public int homeland_owner_id;
    public int homeland_gateway_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: homeland_owner_id = reader.Int32(); break;
                case 3: homeland_gateway_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, homeland_owner_id);
        writer.Int32(3, homeland_gateway_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandKickVisitorRequest : WireRecord
{
    public int target_role_id;
    public int target_gateway_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: target_role_id = reader.Int32(); break;
                case 2: target_gateway_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, target_role_id);
        writer.Int32(2, target_gateway_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandKickVisitorResponse : WireRecord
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

public partial class PBMsgHomelandPlantSpeedUpRequest : WireRecord
{
    public readonly List<long> building_ids = [];
    public int speed_item_id;
    public int num;
    public bool use_free;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int64s(building_ids); break;
                case 2: speed_item_id = reader.Int32(); break;
                case 3: num = reader.Int32(); break;
                case 4: use_free = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64s(1, building_ids);
        writer.Int32(2, speed_item_id);
        writer.Int32(3, num);
        writer.Bool(4, use_free);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandPlantSpeedUpResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandFarmlandInfo> farmland_list = [];
    public int cur_free_speed_up_used;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: farmland_list.Add(reader.Record(new HomelandFarmlandInfo())); break;
                case 3: cur_free_speed_up_used = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, farmland_list);
        writer.Int32(3, cur_free_speed_up_used);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandBreedSpeedUpRequest : WireRecord
{
    public long building_id;
    public readonly List<int> animal_indexes = [];
    public int speed_item_id;
    public int num;
    public bool use_free;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: building_id = reader.Int64(); break;
                case 2: reader.Int32s(animal_indexes); break;
                case 3: speed_item_id = reader.Int32(); break;
                case 4: num = reader.Int32(); break;
                case 5: use_free = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, building_id);
        writer.Int32s(2, animal_indexes);
        writer.Int32(3, speed_item_id);
        writer.Int32(4, num);
        writer.Bool(5, use_free);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandBreedSpeedUpResponse : WireRecord
{
    public int return_code;
    public HomelandBreedingInfo? breeding_info;
    public int cur_free_speed_up_used;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: breeding_info = reader.Record(new HomelandBreedingInfo()); break;
                case 3: cur_free_speed_up_used = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, breeding_info);
        writer.Int32(3, cur_free_speed_up_used);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandWorkshopSpeedUpRequest : WireRecord
{
    public int item_id;
    public int count;
    public int speed_item_id;
    public bool use_free;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                case 3: speed_item_id = reader.Int32(); break;
                case 4: use_free = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, count);
        writer.Int32(3, speed_item_id);
        writer.Bool(4, use_free);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandWorkshopSpeedUpResponse : WireRecord
{
    public int return_code;
    public HomelandWorkshopInfo? workshop_info;
    public int cur_free_speed_up_used;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: workshop_info = reader.Record(new HomelandWorkshopInfo()); break;
                case 3: cur_free_speed_up_used = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, workshop_info);
        writer.Int32(3, cur_free_speed_up_used);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandOrderSpeedUpRequest : WireRecord
{
    public int slot_id;
    public int speed_item_id;
    public bool use_free;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: speed_item_id = reader.Int32(); break;
                case 3: use_free = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, speed_item_id);
        writer.Bool(3, use_free);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandOrderSpeedUpResponse : WireRecord
{
    public int return_code;
    public HomelandOrderInfo? order_info;
    public int cur_free_speed_up_used;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: order_info = reader.Record(new HomelandOrderInfo()); break;
                case 3: cur_free_speed_up_used = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, order_info);
        writer.Int32(3, cur_free_speed_up_used);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandSpeedItemPouchClaimRequest : WireRecord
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

public partial class PBMsgHomelandSpeedItemPouchClaimResponse : WireRecord
{
    public int return_code;
    public int claim_count;
    public int pouch_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: claim_count = reader.Int32(); break;
                case 4: pouch_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, claim_count);
        writer.Int32(4, pouch_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandLikeRequest : WireRecord
{
    public int homeland_owner_id;
    public int homeland_owner_gateway_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: homeland_owner_id = reader.Int32(); break;
                case 2: homeland_owner_gateway_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, homeland_owner_id);
        writer.Int32(2, homeland_owner_gateway_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandLikeResponse : WireRecord
{
    public int return_code;
    public int owner_id;
    public int weekly_likes;
    public int total_likes;
    public bool is_mutual;
    public int owner_gateway_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: owner_id = reader.Int32(); break;
                case 3: weekly_likes = reader.Int32(); break;
                case 4: total_likes = reader.Int32(); break;
                case 5: is_mutual = reader.Bool(); break;
                case 6: owner_gateway_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, owner_id);
        writer.Int32(3, weekly_likes);
        writer.Int32(4, total_likes);
        writer.Bool(5, is_mutual);
        writer.Int32(6, owner_gateway_id);
        writer.Unknown(this);
    }
}

public partial class HomelandLikeRecord : WireRecord
{
    public int liker_role_id;
    public string liker_name = "";
    public int like_time;
    public bool is_mutual;
    public int liker_gateway_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: liker_role_id = reader.Int32(); break;
                case 2: liker_name = reader.String(); break;
                case 3: like_time = reader.Int32(); break;
                case 4: is_mutual = reader.Bool(); break;
                case 5: liker_gateway_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, liker_role_id);
        writer.String(2, liker_name);
        writer.Int32(3, like_time);
        writer.Bool(4, is_mutual);
        writer.Int32(5, liker_gateway_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandLikeRecordRequest : WireRecord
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

public partial class PBMsgHomelandLikeRecordResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandLikeRecord> records = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: records.Add(reader.Record(new HomelandLikeRecord())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, records);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandTodayLikerListRequest : WireRecord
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

public partial class PBMsgHomelandTodayLikerListResponse : WireRecord
{
    public int return_code;
    public int role_id;
    public readonly List<int> liked_role_ids = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: role_id = reader.Int32(); break;
                case 3: reader.Int32s(liked_role_ids); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, role_id);
        writer.Int32s(3, liked_role_ids);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandStealRequest : WireRecord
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

public partial class PBMsgHomelandStealResponse : WireRecord
{
    public int return_code;
    public PBItemInfoList? stolen_items;
    public int total_penalty_count;
    public readonly List<HomelandFarmlandInfo> farmland_list = [];
    public readonly List<HomelandBreedingInfo> breeding_list = [];
    public int penalty_item_id;
    public int caught_times;
    public int caught_dog_item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: stolen_items = reader.Record(new PBItemInfoList()); break;
                case 3: total_penalty_count = reader.Int32(); break;
                case 4: farmland_list.Add(reader.Record(new HomelandFarmlandInfo())); break;
                case 5: breeding_list.Add(reader.Record(new HomelandBreedingInfo())); break;
                case 6: penalty_item_id = reader.Int32(); break;
                case 7: caught_times = reader.Int32(); break;
                case 8: caught_dog_item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, stolen_items);
        writer.Int32(3, total_penalty_count);
        writer.Records(4, farmland_list);
        writer.Records(5, breeding_list);
        writer.Int32(6, penalty_item_id);
        writer.Int32(7, caught_times);
        writer.Int32(8, caught_dog_item_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandOnekeyStealRequest : WireRecord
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

public partial class PBMsgHomelandOnekeyStealResponse : WireRecord
{
    public int return_code;
    public PBItemInfoList? stolen_items;
    public int total_penalty_count;
    public readonly List<HomelandFarmlandInfo> farmland_list = [];
    public readonly List<HomelandBreedingInfo> breeding_list = [];
    public int penalty_item_id;
    public int caught_times;
    public int caught_dog_item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: stolen_items = reader.Record(new PBItemInfoList()); break;
                case 3: total_penalty_count = reader.Int32(); break;
                case 4: farmland_list.Add(reader.Record(new HomelandFarmlandInfo())); break;
                case 5: breeding_list.Add(reader.Record(new HomelandBreedingInfo())); break;
                case 6: penalty_item_id = reader.Int32(); break;
                case 7: caught_times = reader.Int32(); break;
                case 8: caught_dog_item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, stolen_items);
        writer.Int32(3, total_penalty_count);
        writer.Records(4, farmland_list);
        writer.Records(5, breeding_list);
        writer.Int32(6, penalty_item_id);
        writer.Int32(7, caught_times);
        writer.Int32(8, caught_dog_item_id);
        writer.Unknown(this);
    }
}

public partial class HomelandStealRecord : WireRecord
{
    public int stealer_role_id;
    public string stealer_name = "";
    public int steal_time;
    public int steal_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stealer_role_id = reader.Int32(); break;
                case 2: stealer_name = reader.String(); break;
                case 3: steal_time = reader.Int32(); break;
                case 4: steal_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stealer_role_id);
        writer.String(2, stealer_name);
        writer.Int32(3, steal_time);
        writer.Int32(4, steal_count);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandStealRecordRequest : WireRecord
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

public partial class PBMsgHomelandStealRecordResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandStealRecord> records = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: records.Add(reader.Record(new HomelandStealRecord())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, records);
        writer.Unknown(this);
    }
}

public partial class HomelandGuardDogInfo : WireRecord
{
    public readonly List<int> owned_dog_item_ids = [];
    public int active_dog_item_id;
    public int cur_food_item_id;
    public int dog_food_end_time;
    public int food_left_seconds;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(owned_dog_item_ids); break;
                case 2: active_dog_item_id = reader.Int32(); break;
                case 3: cur_food_item_id = reader.Int32(); break;
                case 4: dog_food_end_time = reader.Int32(); break;
                case 5: food_left_seconds = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, owned_dog_item_ids);
        writer.Int32(2, active_dog_item_id);
        writer.Int32(3, cur_food_item_id);
        writer.Int32(4, dog_food_end_time);
        writer.Int32(5, food_left_seconds);
        writer.Unknown(this);
    }
}

public partial class HomelandGuardRecord : WireRecord
{
    public int intruder_role_id;
    public string intruder_name = "";
    public int guard_time;
    public int captured_item_id;
    public int captured_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: intruder_role_id = reader.Int32(); break;
                case 2: intruder_name = reader.String(); break;
                case 3: guard_time = reader.Int32(); break;
                case 4: captured_item_id = reader.Int32(); break;
                case 5: captured_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, intruder_role_id);
        writer.String(2, intruder_name);
        writer.Int32(3, guard_time);
        writer.Int32(4, captured_item_id);
        writer.Int32(5, captured_count);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandActivateDogRequest : WireRecord
{
    public int dog_item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: dog_item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, dog_item_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandActivateDogResponse : WireRecord
{
    public int return_code;
    public HomelandGuardDogInfo? info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: info = reader.Record(new HomelandGuardDogInfo()); break;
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

public partial class PBMsgHomelandAddDogFoodRequest : WireRecord
{
    public int food_item_id;
    public int count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: food_item_id = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, food_item_id);
        writer.Int32(2, count);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandAddDogFoodResponse : WireRecord
{
    public int return_code;
    public HomelandGuardDogInfo? info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: info = reader.Record(new HomelandGuardDogInfo()); break;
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

public partial class PBMsgHomelandGuardRecordRequest : WireRecord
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

public partial class PBMsgHomelandGuardRecordResponse : WireRecord
{
    public int return_code;
    public readonly List<HomelandGuardRecord> records = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: records.Add(reader.Record(new HomelandGuardRecord())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, records);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandDogGuardRequest : WireRecord
{
    public int dog_item_id;
    public bool cancel;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: dog_item_id = reader.Int32(); break;
                case 2: cancel = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, dog_item_id);
        writer.Bool(2, cancel);
        writer.Unknown(this);
    }
}

public partial class PBMsgHomelandDogGuardResponse : WireRecord
{
    public int return_code;
    public HomelandGuardDogInfo? info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: info = reader.Record(new HomelandGuardDogInfo()); break;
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
