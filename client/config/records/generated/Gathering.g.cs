// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgGatherData : WireRecord
{
    public int drop_id;
    public int gather_time;
    public int task_id;
    public int gather_times;
    public string gather_cost = "";
    public string gather_desc = "";
    public bool multiplayer;
    public int suc_probability;
    public int fail_tips;
    public int disappear_flag;
    public bool gather_drop;
    public string gather_before_icon = "";
    public string gather_middle_icon = "";
    public string gather_before_desc = "";
    public bool drop_team_share;
    public int gather_afx_id;
    public bool damage_abort;
    public int gather_buff;
    public int gather_radius;
    public int gather_state;
    public int gather_type;
    public string gather_param_str = "";
    public int gather_pos_type;
    public string gather_pos_param = "";
    public int gather_audio;
    public readonly List<CfgGatherInteractInfo> interact_info = [];
    public int gather_extra_audio;
    public int gather_reset_time = 10;
    public float gather_cd;
    public readonly List<CfgClientGatherEndEvent> client_event = [];
    public int can_gather_fx_id;
    public bool try_gather;
    public int gather_error_code;
    public bool show_gather = true;
    public bool can_gather = true;
    public bool personal;
    public readonly List<CfgGatherStateShow> gather_show = [];
    public string gather_condition = "";
    public bool drop_see_by_all;
    public bool really_entity;
    public readonly List<CfgGatherDropItemAnim> drop_anim = [];
    public string drop_audio = "";
    public int traffic_id;
    public int dongzuo_id;
    public EGatherChildType child_type;
    public bool show_award;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: drop_id = reader.Int32(); break;
                case 2: gather_time = reader.Int32(); break;
                case 3: task_id = reader.Int32(); break;
                case 4: gather_times = reader.Int32(); break;
                case 5: gather_cost = reader.String(); break;
                case 6: gather_desc = reader.String(); break;
                case 7: multiplayer = reader.Bool(); break;
                case 8: suc_probability = reader.Int32(); break;
                case 9: fail_tips = reader.Int32(); break;
                case 10: disappear_flag = reader.Int32(); break;
                case 11: gather_drop = reader.Bool(); break;
                case 12: gather_before_icon = reader.String(); break;
                case 13: gather_middle_icon = reader.String(); break;
                case 14: gather_before_desc = reader.String(); break;
                case 15: drop_team_share = reader.Bool(); break;
                case 16: gather_afx_id = reader.Int32(); break;
                case 17: damage_abort = reader.Bool(); break;
                case 18: gather_buff = reader.Int32(); break;
                case 19: gather_radius = reader.Int32(); break;
                case 20: gather_state = reader.Int32(); break;
                case 21: gather_type = reader.Int32(); break;
                case 22: gather_param_str = reader.String(); break;
                case 23: gather_pos_type = reader.Int32(); break;
                case 24: gather_pos_param = reader.String(); break;
                case 25: gather_audio = reader.Int32(); break;
                case 26: interact_info.Add(reader.Record(new CfgGatherInteractInfo())); break;
                case 27: gather_extra_audio = reader.Int32(); break;
                case 28: gather_reset_time = reader.Int32(); break;
                case 29: gather_cd = reader.Float(); break;
                case 30: client_event.Add(reader.Record(new CfgClientGatherEndEvent())); break;
                case 31: can_gather_fx_id = reader.Int32(); break;
                case 32: try_gather = reader.Bool(); break;
                case 33: gather_error_code = reader.Int32(); break;
                case 34: show_gather = reader.Bool(); break;
                case 35: can_gather = reader.Bool(); break;
                case 36: personal = reader.Bool(); break;
                case 37: gather_show.Add(reader.Record(new CfgGatherStateShow())); break;
                case 38: gather_condition = reader.String(); break;
                case 39: drop_see_by_all = reader.Bool(); break;
                case 40: really_entity = reader.Bool(); break;
                case 41: drop_anim.Add(reader.Record(new CfgGatherDropItemAnim())); break;
                case 42: drop_audio = reader.String(); break;
                case 43: traffic_id = reader.Int32(); break;
                case 44: dongzuo_id = reader.Int32(); break;
                case 45: child_type = (EGatherChildType)reader.Int32(); break;
                case 46: show_award = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, drop_id);
        writer.Int32(2, gather_time);
        writer.Int32(3, task_id);
        writer.Int32(4, gather_times);
        writer.String(5, gather_cost);
        writer.String(6, gather_desc);
        writer.Bool(7, multiplayer);
        writer.Int32(8, suc_probability);
        writer.Int32(9, fail_tips);
        writer.Int32(10, disappear_flag);
        writer.Bool(11, gather_drop);
        writer.String(12, gather_before_icon);
        writer.String(13, gather_middle_icon);
        writer.String(14, gather_before_desc);
        writer.Bool(15, drop_team_share);
        writer.Int32(16, gather_afx_id);
        writer.Bool(17, damage_abort);
        writer.Int32(18, gather_buff);
        writer.Int32(19, gather_radius);
        writer.Int32(20, gather_state);
        writer.Int32(21, gather_type);
        writer.String(22, gather_param_str);
        writer.Int32(23, gather_pos_type);
        writer.String(24, gather_pos_param);
        writer.Int32(25, gather_audio);
        writer.Records(26, interact_info);
        writer.Int32(27, gather_extra_audio);
        writer.Int32(28, gather_reset_time, 10);
        writer.Float(29, gather_cd);
        writer.Records(30, client_event);
        writer.Int32(31, can_gather_fx_id);
        writer.Bool(32, try_gather);
        writer.Int32(33, gather_error_code);
        writer.Bool(34, show_gather, true);
        writer.Bool(35, can_gather, true);
        writer.Bool(36, personal);
        writer.Records(37, gather_show);
        writer.String(38, gather_condition);
        writer.Bool(39, drop_see_by_all);
        writer.Bool(40, really_entity);
        writer.Records(41, drop_anim);
        writer.String(42, drop_audio);
        writer.Int32(43, traffic_id);
        writer.Int32(44, dongzuo_id);
        writer.Int32(45, (int)child_type);
        writer.Bool(46, show_award);
        writer.Unknown(this);
    }
}

public partial class CfgGatherStateShow : WireRecord
{
    public int stateType;
    public bool can_gather = true;
    public int gather_state;
    public int gather_afx_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stateType = reader.Int32(); break;
                case 2: can_gather = reader.Bool(); break;
                case 3: gather_state = reader.Int32(); break;
                case 4: gather_afx_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stateType);
        writer.Bool(2, can_gather, true);
        writer.Int32(3, gather_state);
        writer.Int32(4, gather_afx_id);
        writer.Unknown(this);
    }
}

public partial class CfgInteractInfo : WireRecord
{
    public int interact_count;
    public readonly List<CfgInteractPosInfo> pos_info = [];
    public int interact_end_point;
    public readonly List<CfgInteractLink> interact_link = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: interact_count = reader.Int32(); break;
                case 2: pos_info.Add(reader.Record(new CfgInteractPosInfo())); break;
                case 3: interact_end_point = reader.Int32(); break;
                case 4: interact_link.Add(reader.Record(new CfgInteractLink())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, interact_count);
        writer.Records(2, pos_info);
        writer.Int32(3, interact_end_point);
        writer.Records(4, interact_link);
        writer.Unknown(this);
    }
}

public partial class CfgInteractLink : WireRecord
{
    public readonly List<int> link_index = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(link_index); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, link_index);
        writer.Unknown(this);
    }
}

public partial class CfgInteractPosInfo : WireRecord
{
    public int index;
    public string bone_name = "";
    public string ani_name = "";
    public float move_dis;
    public string name = "位置";
    public bool become_child;
    public string child_path = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: bone_name = reader.String(); break;
                case 3: ani_name = reader.String(); break;
                case 4: move_dis = reader.Float(); break;
                case 5: name = reader.String(); break;
                case 6: become_child = reader.Bool(); break;
                case 7: child_path = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.String(2, bone_name);
        writer.String(3, ani_name);
        writer.Float(4, move_dis);
        writer.String(5, name, "位置");
        writer.Bool(6, become_child);
        writer.String(7, child_path);
        writer.Unknown(this);
    }
}

public partial class CfgClientGatherEndEvent : WireRecord
{
    public CfgClientGatherEndEvent.EGatherEndEventType event_type;
    public string param_str = "";

    public enum EGatherEndEventType
    {
        EGatherEndEvent_None = 0,
        EGatherEndEvent_PushEvent = 1,
    }

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: event_type = (CfgClientGatherEndEvent.EGatherEndEventType)reader.Int32(); break;
                case 2: param_str = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)event_type);
        writer.String(2, param_str);
        writer.Unknown(this);
    }
}

public partial class CfgGatherInteractInfo : WireRecord
{
    public int min_count;
    public int max_count;
    public int creature_id;
    public int afx_id;
    public int bubble_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_count = reader.Int32(); break;
                case 2: max_count = reader.Int32(); break;
                case 3: creature_id = reader.Int32(); break;
                case 4: afx_id = reader.Int32(); break;
                case 5: bubble_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_count);
        writer.Int32(2, max_count);
        writer.Int32(3, creature_id);
        writer.Int32(4, afx_id);
        writer.Int32(5, bubble_id);
        writer.Unknown(this);
    }
}

public partial class CfgGatherDropItemAnim : WireRecord
{
    public string move_anim = "";
    public string stop_anim = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: move_anim = reader.String(); break;
                case 2: stop_anim = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, move_anim);
        writer.String(2, stop_anim);
        writer.Unknown(this);
    }
}
