// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBFightAction : WireRecord
{
    public EFightActionType action_type;
    public int actor_id;
    public readonly List<long> action_param = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: action_type = (EFightActionType)reader.Int32(); break;
                case 2: actor_id = reader.Int32(); break;
                case 3: reader.Int64s(action_param); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)action_type);
        writer.Int32(2, actor_id);
        writer.Int64s(3, action_param);
        writer.Unknown(this);
    }
}

public partial class PBFightReport : WireRecord
{
    public readonly List<PBFightAction> fight_action = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fight_action.Add(reader.Record(new PBFightAction())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, fight_action);
        writer.Unknown(this);
    }
}

public partial class PBPosition : WireRecord
{
    public float x;
    public float y;
    public float z;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Float(); break;
                case 2: y = reader.Float(); break;
                case 3: z = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, x);
        writer.Float(2, y);
        writer.Float(3, z);
        writer.Unknown(this);
    }
}

public partial class PBMsgUseSkillRequest : WireRecord
{
    public bool user;
    public EPetEntityType pet_entity_type;
    public int target_id;
    public int skill_id;
    public int skill_stage;
    public float angle;
    public PBPosition? target_position;
    public bool empty_cast;
    public bool is_bursts_shot;
    public bool long_press;
    public bool invalid_flag;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: user = reader.Bool(); break;
                case 2: pet_entity_type = (EPetEntityType)reader.Int32(); break;
                case 3: target_id = reader.Int32(); break;
                case 4: skill_id = reader.Int32(); break;
                case 5: skill_stage = reader.Int32(); break;
                case 6: angle = reader.Float(); break;
                case 7: target_position = reader.Record(new PBPosition()); break;
                case 8: empty_cast = reader.Bool(); break;
                case 9: is_bursts_shot = reader.Bool(); break;
                case 10: long_press = reader.Bool(); break;
                case 11: invalid_flag = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, user);
        writer.Int32(2, (int)pet_entity_type);
        writer.Int32(3, target_id);
        writer.Int32(4, skill_id);
        writer.Int32(5, skill_stage);
        writer.Float(6, angle);
        writer.Record(7, target_position);
        writer.Bool(8, empty_cast);
        writer.Bool(9, is_bursts_shot);
        writer.Bool(10, long_press);
        writer.Bool(11, invalid_flag);
        writer.Unknown(this);
    }
}

public partial class PBMsgUseSkillResponse : WireRecord
{
    public int return_code;
    public int actor_id;
    public int target_id;
    public int skill_id;
    public int skill_stage;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: actor_id = reader.Int32(); break;
                case 3: target_id = reader.Int32(); break;
                case 4: skill_id = reader.Int32(); break;
                case 5: skill_stage = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, actor_id);
        writer.Int32(3, target_id);
        writer.Int32(4, skill_id);
        writer.Int32(5, skill_stage);
        writer.Unknown(this);
    }
}

public partial class PBSkillCDInfo : WireRecord
{
    public int cd_key;
    public int left_ms;
    public int total_ms;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cd_key = reader.Int32(); break;
                case 2: left_ms = reader.Int32(); break;
                case 3: total_ms = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, cd_key);
        writer.Int32(2, left_ms);
        writer.Int32(3, total_ms);
        writer.Unknown(this);
    }
}

public partial class PBMsgSkillCDNotify : WireRecord
{
    public int secial_id;
    public readonly List<PBSkillCDInfo> skill_cd_info = [];
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: secial_id = reader.Int32(); break;
                case 2: skill_cd_info.Add(reader.Record(new PBSkillCDInfo())); break;
                case 3: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, secial_id);
        writer.Records(2, skill_cd_info);
        writer.Int32(3, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBUserSkillInfo : WireRecord
{
    public int skill_id;
    public int skill_slot;
    public int left_use_count;
    public int restore_time;
    public long exist_time;
    public long disappear_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: skill_slot = reader.Int32(); break;
                case 3: left_use_count = reader.Int32(); break;
                case 4: restore_time = reader.Int32(); break;
                case 5: exist_time = reader.Int64(); break;
                case 6: disappear_time = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.Int32(2, skill_slot);
        writer.Int32(3, left_use_count);
        writer.Int32(4, restore_time);
        writer.Int64(5, exist_time);
        writer.Int64(6, disappear_time);
        writer.Unknown(this);
    }
}

public partial class PBSkillInfoList : WireRecord
{
    public readonly List<PBUserSkillInfo> skillinfo_list = [];
    public readonly List<int> skill_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skillinfo_list.Add(reader.Record(new PBUserSkillInfo())); break;
                case 2: reader.Int32s(skill_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, skillinfo_list);
        writer.Int32s(2, skill_id);
        writer.Unknown(this);
    }
}

public partial class PBEntityPropInfo : WireRecord
{
    public EPropertyType prop_type;
    public long prop_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prop_type = (EPropertyType)reader.Int32(); break;
                case 2: prop_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)prop_type);
        writer.Int64(2, prop_value);
        writer.Unknown(this);
    }
}

public partial class PBSkillAttrList : WireRecord
{
    public readonly List<PBSkillPropInfo> skill_property = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_property.Add(reader.Record(new PBSkillPropInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, skill_property);
        writer.Unknown(this);
    }
}

public partial class PBSkillPropInfo : WireRecord
{
    public ESkillPropType skill_prop_type;
    public long skill_prop_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_prop_type = (ESkillPropType)reader.Int32(); break;
                case 2: skill_prop_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)skill_prop_type);
        writer.Int64(2, skill_prop_value);
        writer.Unknown(this);
    }
}

public partial class PBMsCancelBuffRequest : WireRecord
{
    public int buff_guid;
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: buff_guid = reader.Int32(); break;
                case 2: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, buff_guid);
        writer.Int32(2, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgCancelBuffResponse : WireRecord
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

public partial class PBMsgActivateBuffRequest : WireRecord
{
    public int buff_guid;
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: buff_guid = reader.Int32(); break;
                case 2: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, buff_guid);
        writer.Int32(2, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgActivateBuffRespnose : WireRecord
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

public partial class PBMsgDeactivateBuffRequest : WireRecord
{
    public int buff_guid;
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: buff_guid = reader.Int32(); break;
                case 2: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, buff_guid);
        writer.Int32(2, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgDeactivateBuffResponse : WireRecord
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

public partial class PBMsgActiveXPRequest : WireRecord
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

public partial class PBMsgActiveXPResponse : WireRecord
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

public partial class PBMsgAPChangedNotify : WireRecord
{
    public long cur_ap;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cur_ap = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, cur_ap);
        writer.Unknown(this);
    }
}

public partial class PBMsgEPNotify : WireRecord
{
    public long cur_value;
    public long max_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cur_value = reader.Int64(); break;
                case 2: max_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, cur_value);
        writer.Int64(2, max_value);
        writer.Unknown(this);
    }
}

public partial class PBMsgXPUnLockedNotify : WireRecord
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

public partial class PBBuffAttr : WireRecord
{
    public int buff_id;
    public readonly List<long> attr = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: buff_id = reader.Int32(); break;
                case 2: reader.Int64s(attr); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, buff_id);
        writer.Int64s(2, attr);
        writer.Unknown(this);
    }
}

public partial class PBMsgBuffAttrRequest : WireRecord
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

public partial class PBMsgBuffAttrResponse : WireRecord
{
    public readonly List<PBBuffAttr> attr = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: attr.Add(reader.Record(new PBBuffAttr())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, attr);
        writer.Unknown(this);
    }
}

public partial class PBMsgSkillLeftUseCountNotify : WireRecord
{
    public int skill_id;
    public int left_use_count;
    public int restore_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: left_use_count = reader.Int32(); break;
                case 3: restore_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.Int32(2, left_use_count);
        writer.Int32(3, restore_time);
        writer.Unknown(this);
    }
}

public partial class PBSkillLine : WireRecord
{
    public int line_id;
    public int sheet_id;
    public int begin_entity_id;
    public int end_entity_id;
    public float break_distance;
    public long break_time;
    public int src_entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: line_id = reader.Int32(); break;
                case 2: sheet_id = reader.Int32(); break;
                case 3: begin_entity_id = reader.Int32(); break;
                case 4: end_entity_id = reader.Int32(); break;
                case 5: break_distance = reader.Float(); break;
                case 6: break_time = reader.Int64(); break;
                case 7: src_entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, line_id);
        writer.Int32(2, sheet_id);
        writer.Int32(3, begin_entity_id);
        writer.Int32(4, end_entity_id);
        writer.Float(5, break_distance);
        writer.Int64(6, break_time);
        writer.Int32(7, src_entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightAddSkillLineNotify : WireRecord
{
    public PBSkillLine? line;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: line = reader.Record(new PBSkillLine()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, line);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightRemoveSkillLineNotify : WireRecord
{
    public int line_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: line_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, line_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightHpPoolInitNotify : WireRecord
{
    public long hp;
    public bool auto_restore;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hp = reader.Int64(); break;
                case 2: auto_restore = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, hp);
        writer.Bool(2, auto_restore);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightHpPoolChangeNotify : WireRecord
{
    public long hp;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hp = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, hp);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightHpPoolAutoRestoreRequest : WireRecord
{
    public bool auto_restore;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: auto_restore = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, auto_restore);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightHpPoolAutoRestoreResponse : WireRecord
{
    public int return_code;
    public bool auto_restore;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: auto_restore = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Bool(2, auto_restore);
        writer.Unknown(this);
    }
}

public partial class PBAttrList : WireRecord
{
    public readonly List<PBEntityPropInfo> attr_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: attr_list.Add(reader.Record(new PBEntityPropInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, attr_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightComboListNotify : WireRecord
{
    public readonly List<int> skill_id = [];
    public int group_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(skill_id); break;
                case 2: group_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, skill_id);
        writer.Int32(2, group_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightCollisionByBuffReport : WireRecord
{
    public int buff_id;
    public readonly List<int> entity_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: buff_id = reader.Int32(); break;
                case 2: reader.Int32s(entity_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, buff_id);
        writer.Int32s(2, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgStopSkillRequest : WireRecord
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

public partial class PBMsgStopSkillResponse : WireRecord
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

public partial class PBMsgSkillTargetPositionReport : WireRecord
{
    public int skill_id;
    public PBPosition? target_position;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: target_position = reader.Record(new PBPosition()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.Record(2, target_position);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightSkillAbortRequest : WireRecord
{
    public int skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightSkillAbortResponse : WireRecord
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

public partial class PBMsgFightPassiveMoveNotify : WireRecord
{
    public PBPosition? position;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: position = reader.Record(new PBPosition()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, position);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightPlayHeadInfoNotify : WireRecord
{
    public int target_id;
    public int special_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: target_id = reader.Int32(); break;
                case 2: special_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, target_id);
        writer.Int32(2, special_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightShowAddAttrEffectNotify : WireRecord
{
    public readonly List<PBFightShowAddAttr> add_attr = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: add_attr.Add(reader.Record(new PBFightShowAddAttr())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, add_attr);
        writer.Unknown(this);
    }
}

public partial class PBFightShowAddAttr : WireRecord
{
    public EPropertyType prop_type;
    public long old_prop_value;
    public long new_prop_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prop_type = (EPropertyType)reader.Int32(); break;
                case 2: old_prop_value = reader.Int64(); break;
                case 3: new_prop_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)prop_type);
        writer.Int64(2, old_prop_value);
        writer.Int64(3, new_prop_value);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightEnergyChangeNotify : WireRecord
{
    public int energy;
    public int max_energy;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: energy = reader.Int32(); break;
                case 2: max_energy = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, energy);
        writer.Int32(2, max_energy);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightEnergyInitNotify : WireRecord
{
    public int energy;
    public int max_energy;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: energy = reader.Int32(); break;
                case 2: max_energy = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, energy);
        writer.Int32(2, max_energy);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightSkillPlayFx : WireRecord
{
    public int skill_id;
    public string fx_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: fx_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.String(2, fx_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightCurChordNotify : WireRecord
{
    public int cur_chord_id;
    public int cur_chord_slot;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cur_chord_id = reader.Int32(); break;
                case 2: cur_chord_slot = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, cur_chord_id);
        writer.Int32(2, cur_chord_slot);
        writer.Unknown(this);
    }
}

public partial class PBMsgFightCurCurseNotify : WireRecord
{
    public int cur_curse_id;
    public int cur_curse_slot;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cur_curse_id = reader.Int32(); break;
                case 2: cur_curse_slot = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, cur_curse_id);
        writer.Int32(2, cur_curse_slot);
        writer.Unknown(this);
    }
}

public enum FIGHT_MOD_MSGID
{
    MSGID_FIGHT_REPORT_NOTIFY = 131088,
    MSGID_FIGHT_SKILLLIST_NOTIFY = 131104,
    MSGID_FIGHT_CANCEL_BUFF_REQUEST = 131121,
    MSGID_FIGHT_CANCEL_BUFF_RESPONSE = 131122,
    MSGID_FIGHT_ACTIVATE_BUFF_REQUEST = 131137,
    MSGID_FIGHT_ACTIVATE_BUFF_RESPONSE = 131138,
    MSGID_FIGHT_DEACTIVATE_BUFF_REQUEST = 131153,
    MSGID_FIGHT_DEACTIVATE_BUFF_RESPONSE = 131154,
    MSGID_FIGHT_USESKILL_REQUEST = 131169,
    MSGID_FIGHT_USESKILL_RESPONSE = 131170,
    MSGID_FIGHT_ACTIVATE_XP_REQUEST = 131185,
    MSGID_FIGHT_ACTIVATE_XP_RESPONSE = 131186,
    MSGID_FIGHT_XP_UNLOCK_NOTIFY = 131200,
    MSGID_FIGHT_APCHANGED_NOTIFY = 131216,
    MSGID_FIGHT_SKILLCD_NOTIFY = 131232,
    MSGID_FIGHT_BUFF_ATTR_REQUEST = 131249,
    MSGID_FIGHT_BUFF_ATTR_RESPONSE = 131250,
    MSGID_FIGHT_SKILL_LEFT_USE_COUNT_NOTIFY = 131264,
    MSGID_FIGHT_ADD_SKILL_LINE_NOTIFY = 131280,
    MSGID_FIGHT_REMOVE_SKILL_LINE_NOTIFY = 131296,
    MSGID_FIGHT_HP_POOL_INIT_NOTIFY = 131312,
    MSGID_FIGHT_STOPSKILL_REQUEST = 131569,
    MSGID_FIGHT_STOPSKILL_RESPONSE = 131570,
    MSGID_FIGHT_EPVALUE_NOTIFY = 131584,
    MSGID_FIGHT_HP_POOL_CHANGE_NOTIFY = 2097568,
    MSGID_FIGHT_HP_POOL_AUTO_RESTORE_REQUEST = 2097585,
    MSGID_FIGHT_HP_POOL_AUTO_RESTORE_RESPONSE = 2097586,
    MSGID_FIGHT_COMBO_LIST_NOTIFY = 2097600,
    MSGID_FIGHT_COLLISION_BYBUFF_REPORT = 2097619,
    MSGID_FIGHT_SKILL_TARGET_POSITION_REPORT = 2097683,
    MSGID_FIGHT_SKILL_ABORT_REQUEST = 2097697,
    MSGID_FIGHT_SKILL_ABORT_RESPONSE = 2097698,
    MSGID_FIGHT_PASSIVE_MOVE_NOTIFY = 2097712,
    MSGID_FIGHT_PLAY_HEAD_INFO_NOTIFY = 2097728,
    MSGID_FIGHT_SHOW_ADD_ATTR_EFFECT_NOTIFY = 2097744,
    MSGID_FIGHT_ENERGY_INIT_NOTIFY = 2097760,
    MSGID_FIGHT_ENERGY_CHANGE_NOTIFY = 2097776,
    MSGID_FIGHT_SKILL_PLAY_FX = 2097792,
    MSGID_FIGHT_CUR_CHORD_NOTIFY = 2097808,
    MSGID_FIGHT_CUR_CURSE_NOTIFY = 2097809,
}

public enum EFightActionType
{
    EFightAction_None = 0,
    EFightAction_SingSkill = 1,
    EFightAction_CastSkillBegin = 2,
    EFightAction_CastSkillEnd = 3,
    EFightAction_Damage = 4,
    EFightAction_Charge = 5,
    EFightAction_BuffAdd = 6,
    EFightAction_BuffRemove = 7,
    EFightAction_ApplySkill = 8,
    EFightAction_ChangePosition = 9,
    EFightAction_Blink = 10,
    EFightAction_FakeCastSkill = 11,
    EFightAction_AbortSkill = 12,
    EFightAction_TakeMedicine = 13,
    EFightAction_HpRestore = 14,
    EFightAction_HpChange = 15,
    EFightAction_BuffChange = 16,
    EFightAction_BuffDotSkill = 17,
    EFightAction_Show = 20,
    EFightAction_Missile = 21,
    EFightAction_DestroyBlock = 22,
    EFightAction_EarlyWarning = 23,
    EFightAction_CanMove = 24,
    EFightAction_StopSkill = 25,
    EFightAction_LockTargetMove = 26,
    EFightAction_PlayAFX = 1001,
    EFightAction_ShowHead = 1002,
}

public enum EFightDamageType
{
    EFightDamage_None = 0,
    EFightDamage_NormalDamage = 1,
    EFightDamage_NormalEvasion = 2,
    EFightDamage_Fatal = 3,
    EFightDamage_Block = 4,
    EFightDamage_Sacred = 5,
    EFightDamage_MartialDamage = 6,
    EFightDamage_MartialEvasion = 7,
    EFightDamage_Critical = 8,
    EFightDamage_Absorb = 9,
    EFightDamage_Heal = 10,
    EFightDamage_Immune = 11,
    EFightDamage_Undying = 12,
    EFightDamage_Restore = 13,
    EFightDamage_Thorms = 14,
    EFightDamage_Combo = 15,
    EFightDamage_HPCured = 16,
    EFightDamage_MPCured = 17,
    EFightDamage_MechaShieldAbsorb = 24,
    EFightDamage_ElementDamage = 25,
}
