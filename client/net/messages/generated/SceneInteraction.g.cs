// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgSceneSpecialViewReport : WireRecord
{
    public bool open;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: open = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, open);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneGatherStateChangeNotify : WireRecord
{
    public int entity_id;
    public int gather_state;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: gather_state = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, gather_state);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneZoneTagReport : WireRecord
{
    public string zone_tag = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: zone_tag = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, zone_tag);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneJumpHeightReport : WireRecord
{
    public float jump_height;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: jump_height = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, jump_height);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneDungeonEnterRequest : WireRecord
{
    public int dungeon_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: dungeon_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, dungeon_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneDungeonEnterResponse : WireRecord
{
    public int return_code;
    public int dungeon_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: dungeon_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, dungeon_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneCreatureTargetNotify : WireRecord
{
    public int entity_id;
    public int target_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: target_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, target_id);
        writer.Unknown(this);
    }
}

public partial class PBRoleStatistics : WireRecord
{
    public int role_id;
    public string role_name = "";
    public int occupation;
    public long damage_total;
    public long hurt_total;
    public long heal_total;
    public long damage_pet;
    public long heal_pet;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: role_name = reader.String(); break;
                case 3: occupation = reader.Int32(); break;
                case 4: damage_total = reader.Int64(); break;
                case 5: hurt_total = reader.Int64(); break;
                case 6: heal_total = reader.Int64(); break;
                case 7: damage_pet = reader.Int64(); break;
                case 8: heal_pet = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.String(2, role_name);
        writer.Int32(3, occupation);
        writer.Int64(4, damage_total);
        writer.Int64(5, hurt_total);
        writer.Int64(6, heal_total);
        writer.Int64(7, damage_pet);
        writer.Int64(8, heal_pet);
        writer.Unknown(this);
    }
}

public partial class PBSceneStatistics : WireRecord
{
    public readonly List<PBRoleStatistics> role_statistics = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_statistics.Add(reader.Record(new PBRoleStatistics())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, role_statistics);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneStatisticsNotify : WireRecord
{
    public PBSceneStatistics? statistics;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: statistics = reader.Record(new PBSceneStatistics()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, statistics);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityClientDataReport : WireRecord
{
    public PBEntityClientData? client_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: client_data = reader.Record(new PBEntityClientData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, client_data);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityClientDataNotify : WireRecord
{
    public int enity_id;
    public PBEntityClientData? client_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: enity_id = reader.Int32(); break;
                case 2: client_data = reader.Record(new PBEntityClientData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, enity_id);
        writer.Record(2, client_data);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneJumpEndReport : WireRecord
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

public partial class PBInUseMount : WireRecord
{
    public int mount_id;
    public int stage_lv;
    public int star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mount_id = reader.Int32(); break;
                case 2: stage_lv = reader.Int32(); break;
                case 3: star = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, mount_id);
        writer.Int32(2, stage_lv);
        writer.Int32(3, star);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneUpdateTargetReport : WireRecord
{
    public int target_id;
    public int friend_target_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: target_id = reader.Int32(); break;
                case 2: friend_target_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, target_id);
        writer.Int32(2, friend_target_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityScaleNotify : WireRecord
{
    public int entity_id;
    public float scale;
    public float change_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: scale = reader.Float(); break;
                case 3: change_time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Float(2, scale);
        writer.Float(3, change_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityChangeAnimationStateNotify : WireRecord
{
    public int entity_id;
    public int state;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: state = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, state);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityCanSelectNotify : WireRecord
{
    public int entity_id;
    public bool can_select;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: can_select = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, can_select);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityInteractBeginRequest : WireRecord
{
    public int target_id;
    public int index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: target_id = reader.Int32(); break;
                case 2: index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, target_id);
        writer.Int32(2, index);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityInteractBeginResponse : WireRecord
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

public partial class PBMsgSceneEntityInteractBeginNotify : WireRecord
{
    public int enity_id;
    public int target_id;
    public int index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: enity_id = reader.Int32(); break;
                case 2: target_id = reader.Int32(); break;
                case 3: index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, enity_id);
        writer.Int32(2, target_id);
        writer.Int32(3, index);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityInteractEndRequest : WireRecord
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

public partial class PBMsgSceneEntityInteractEndResponse : WireRecord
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

public partial class PBMsgSceneEntityInteractEndNotify : WireRecord
{
    public int enity_id;
    public int target_id;
    public int index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: enity_id = reader.Int32(); break;
                case 2: target_id = reader.Int32(); break;
                case 3: index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, enity_id);
        writer.Int32(2, target_id);
        writer.Int32(3, index);
        writer.Unknown(this);
    }
}

public partial class PBSceneEntrance : WireRecord
{
    public int id;
    public int scene_id;
    public int npc_id;
    public int npc_scene_id;
    public PBPosition? npc_position;
    public float npc_angle;
    public int npc_disappear_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: scene_id = reader.Int32(); break;
                case 3: npc_id = reader.Int32(); break;
                case 4: npc_scene_id = reader.Int32(); break;
                case 5: npc_position = reader.Record(new PBPosition()); break;
                case 6: npc_angle = reader.Float(); break;
                case 7: npc_disappear_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, scene_id);
        writer.Int32(3, npc_id);
        writer.Int32(4, npc_scene_id);
        writer.Record(5, npc_position);
        writer.Float(6, npc_angle);
        writer.Int32(7, npc_disappear_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntranceListRequest : WireRecord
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

public partial class PBMsgSceneEntranceListResponse : WireRecord
{
    public readonly List<PBSceneEntrance> entrance_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entrance_list.Add(reader.Record(new PBSceneEntrance())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, entrance_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntraceAddNotify : WireRecord
{
    public PBSceneEntrance? entrance;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entrance = reader.Record(new PBSceneEntrance()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, entrance);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntraceRemoveNotify : WireRecord
{
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneGatherShowNotify : WireRecord
{
    public int entity_id;
    public bool show_gather;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: show_gather = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, show_gather);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneGrowthTimeNotify : WireRecord
{
    public int entity_id;
    public int growth_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: growth_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, growth_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityFootprintUpdateNotify : WireRecord
{
    public int entity_id;
    public int footprint_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: footprint_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, footprint_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityHeaddressChangeNotify : WireRecord
{
    public int entity_id;
    public int headdress_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: headdress_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, headdress_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityTouXianChangeNotify : WireRecord
{
    public int entity_id;
    public int touxian_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: touxian_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, touxian_level);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneXiaMingChangeNotify : WireRecord
{
    public int entity_id;
    public int xiaming_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: xiaming_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, xiaming_level);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntitySpecChangeNotify : WireRecord
{
    public int entity_id;
    public int spec_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: spec_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, spec_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTrafficStartRequest : WireRecord
{
    public int traffic_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: traffic_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, traffic_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTrafficStartResponse : WireRecord
{
    public int return_code;
    public int traffic_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: traffic_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, traffic_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTrafficStartNotify : WireRecord
{
    public int entity_id;
    public int traffic_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: traffic_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, traffic_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTrafficEndRequest : WireRecord
{
    public int traffic_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: traffic_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, traffic_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneTrafficEndResponse : WireRecord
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

public partial class PBMsgSceneTrafficEndNotify : WireRecord
{
    public int entity_id;
    public int traffic_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: traffic_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, traffic_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEnterHomelandRequest : WireRecord
{
    public int homeland_role_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: homeland_role_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, homeland_role_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEnterHomelandResponse : WireRecord
{
    public int return_code;
    public int homeland_role_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: homeland_role_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, homeland_role_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgScenePreFightReport : WireRecord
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

public partial class PBMsgSceneEntityElementNotify : WireRecord
{
    public int entity_id;
    public EElementType element;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: element = (EElementType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, (int)element);
        writer.Unknown(this);
    }
}

public partial class PBMsgEnterBossFightNotify : WireRecord
{
    public int boss_entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: boss_entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, boss_entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgLeaveBossFightNotify : WireRecord
{
    public int boss_entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: boss_entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, boss_entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFocusHpBarNotify : WireRecord
{
    public int focus_entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: focus_entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, focus_entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityFishingChangeNotify : WireRecord
{
    public int area_id;
    public int entity_id;
    public EFishingStateType state_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: area_id = reader.Int32(); break;
                case 2: entity_id = reader.Int32(); break;
                case 3: state_type = (EFishingStateType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, area_id);
        writer.Int32(2, entity_id);
        writer.Int32(3, (int)state_type);
        writer.Unknown(this);
    }
}

public partial class PBDragonSkillSlot : WireRecord
{
    public int slot_id;
    public int mount_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: mount_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, mount_id);
        writer.Unknown(this);
    }
}

public partial class PBDragonSkillSlotBrief : WireRecord
{
    public int slot_id;
    public int mount_id;
    public int dragon_skill_level;
    public int xingxia_star;
    public int dragon_skill_jie;
    public int pet_max_star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: mount_id = reader.Int32(); break;
                case 3: dragon_skill_level = reader.Int32(); break;
                case 4: xingxia_star = reader.Int32(); break;
                case 5: dragon_skill_jie = reader.Int32(); break;
                case 6: pet_max_star = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, mount_id);
        writer.Int32(3, dragon_skill_level);
        writer.Int32(4, xingxia_star);
        writer.Int32(5, dragon_skill_jie);
        writer.Int32(6, pet_max_star);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneForbidReviveNpcFightNotify : WireRecord
{
    public bool fighting;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fighting = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, fighting);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityJumpDownReport : WireRecord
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

public partial class PBMsgSceneEntityPlayAfxNotify : WireRecord
{
    public int entity_id;
    public int afx_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: afx_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, afx_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgParadeEntityChangeNotify : WireRecord
{
    public int entity_id;
    public bool parade;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: parade = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Bool(2, parade);
        writer.Unknown(this);
    }
}

public partial class PBMsgParadeWeekingCarChangeNotify : WireRecord
{
    public int role_id;
    public int weeking_id;
    public int enity_id;
    public int seat_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: weeking_id = reader.Int32(); break;
                case 3: enity_id = reader.Int32(); break;
                case 4: seat_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.Int32(2, weeking_id);
        writer.Int32(3, enity_id);
        writer.Int32(4, seat_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneOccuReviveDataNotify : WireRecord
{
    public bool occu_revive_open;
    public int occu_revive_cur_times;
    public int occu_revive_max_times;
    public int occu_revive_area_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu_revive_open = reader.Bool(); break;
                case 2: occu_revive_cur_times = reader.Int32(); break;
                case 3: occu_revive_max_times = reader.Int32(); break;
                case 4: occu_revive_area_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, occu_revive_open);
        writer.Int32(2, occu_revive_cur_times);
        writer.Int32(3, occu_revive_max_times);
        writer.Int32(4, occu_revive_area_id);
        writer.Unknown(this);
    }
}
