// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgFightSetting : WireRecord
{
    public CfgWarning? warningInfo;
    public CfgFightStatic? static_setting;
    public readonly List<CfgTargetSortSetting> target_setting = [];
    public float next_skill_time_fix;
    public CfgFightCombo? combo;
    public CfgFightChangeSpecEffect? change_spec_effect;
    public CfgTankStatic? tank_setting;
    public CfgGetHit? get_hit;
    public CfgFightSortWeight? target_sort_weight;
    public CfgSkillRange? skill_range;
    public readonly List<int> auto_fight_skill_slot = [];
    public CfgPlayerTargetSelectionRule? player_target_selection_rule;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: warningInfo = reader.Record(warningInfo ?? new CfgWarning()); break;
                case 2: static_setting = reader.Record(static_setting ?? new CfgFightStatic()); break;
                case 3: target_setting.Add(reader.Record(new CfgTargetSortSetting())); break;
                case 4: next_skill_time_fix = reader.Float(); break;
                case 5: combo = reader.Record(combo ?? new CfgFightCombo()); break;
                case 6: change_spec_effect = reader.Record(change_spec_effect ?? new CfgFightChangeSpecEffect()); break;
                case 7: tank_setting = reader.Record(tank_setting ?? new CfgTankStatic()); break;
                case 8: get_hit = reader.Record(get_hit ?? new CfgGetHit()); break;
                case 9: target_sort_weight = reader.Record(target_sort_weight ?? new CfgFightSortWeight()); break;
                case 10: skill_range = reader.Record(skill_range ?? new CfgSkillRange()); break;
                case 11: reader.Int32s(auto_fight_skill_slot); break;
                case 12: player_target_selection_rule = reader.Record(player_target_selection_rule ?? new CfgPlayerTargetSelectionRule()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, warningInfo);
        writer.Record(2, static_setting);
        writer.Records(3, target_setting);
        writer.Float(4, next_skill_time_fix);
        writer.Record(5, combo);
        writer.Record(6, change_spec_effect);
        writer.Record(7, tank_setting);
        writer.Record(8, get_hit);
        writer.Record(9, target_sort_weight);
        writer.Record(10, skill_range);
        writer.Int32s(11, auto_fight_skill_slot);
        writer.Record(12, player_target_selection_rule);
        writer.Unknown(this);
    }
}

public partial class CfgWarning : WireRecord
{
    public float radius;
    public float change_target_radius;
    public float lock_boss_dis;
    public float lock_player_dis;
    public float find_range;
    public int max_find_player_num;
    public int friend_circle_id;
    public int enemy_circle_id;
    public string friend_bar_name = "";
    public string enemy_bar_name = "";
    public string teammate_bar_name = "";
    public string slaughter_bar_name = "";
    public string teammate_name_color = "";
    public string slaughter_color = "";
    public string friend_name_color = "";
    public string enemy_name_color = "";
    public float return_hangup_pos_dis_min;
    public float return_hangup_pos_dis_min_pve;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: radius = reader.Float(); break;
                case 2: change_target_radius = reader.Float(); break;
                case 3: lock_boss_dis = reader.Float(); break;
                case 4: lock_player_dis = reader.Float(); break;
                case 5: find_range = reader.Float(); break;
                case 6: max_find_player_num = reader.Int32(); break;
                case 7: friend_circle_id = reader.Int32(); break;
                case 8: enemy_circle_id = reader.Int32(); break;
                case 9: friend_bar_name = reader.String(); break;
                case 10: enemy_bar_name = reader.String(); break;
                case 11: teammate_bar_name = reader.String(); break;
                case 12: slaughter_bar_name = reader.String(); break;
                case 13: teammate_name_color = reader.String(); break;
                case 14: slaughter_color = reader.String(); break;
                case 15: friend_name_color = reader.String(); break;
                case 16: enemy_name_color = reader.String(); break;
                case 17: return_hangup_pos_dis_min = reader.Float(); break;
                case 18: return_hangup_pos_dis_min_pve = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, radius);
        writer.Float(2, change_target_radius);
        writer.Float(3, lock_boss_dis);
        writer.Float(4, lock_player_dis);
        writer.Float(5, find_range);
        writer.Int32(6, max_find_player_num);
        writer.Int32(7, friend_circle_id);
        writer.Int32(8, enemy_circle_id);
        writer.String(9, friend_bar_name);
        writer.String(10, enemy_bar_name);
        writer.String(11, teammate_bar_name);
        writer.String(12, slaughter_bar_name);
        writer.String(13, teammate_name_color);
        writer.String(14, slaughter_color);
        writer.String(15, friend_name_color);
        writer.String(16, enemy_name_color);
        writer.Float(17, return_hangup_pos_dis_min);
        writer.Float(18, return_hangup_pos_dis_min_pve);
        writer.Unknown(this);
    }
}

public partial class CfgFightStatic : WireRecord
{
    public float jifei_time = 0.8f;
    public float jifei_height = 1.5f;
    public float jifei_height2 = 2.8f;
    public float passive_height = 0.5f;
    public float jiluo_height = 0.5f;
    public string cd_end_effect = "";
    public float atk_height_range = 2f;
    public float jifei_height_min;
    public float jifei_height_max;
    public float jifei_time_min;
    public int skill_count;
    public float fight_speed_scale = 1f;
    public float swim_speed_scale = 1f;
    public string cast_bg_sprite = "";
    public string cast_touch_sprite = "";
    public string cancel_bg_sprite = "";
    public string cancel_touch_bg = "";
    public float cancel_rate;
    public float show_tips_time;
    public float auto_heal_distance;
    public float auto_heal_rate;
    public bool only_look_at_target_cast_skill;
    public float min_client_common_cd;
    public float auto_fight_select_skill_fail_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: jifei_time = reader.Float(); break;
                case 2: jifei_height = reader.Float(); break;
                case 3: jifei_height2 = reader.Float(); break;
                case 4: passive_height = reader.Float(); break;
                case 5: jiluo_height = reader.Float(); break;
                case 6: cd_end_effect = reader.String(); break;
                case 7: atk_height_range = reader.Float(); break;
                case 9: jifei_height_min = reader.Float(); break;
                case 10: jifei_height_max = reader.Float(); break;
                case 11: jifei_time_min = reader.Float(); break;
                case 12: skill_count = reader.Int32(); break;
                case 13: fight_speed_scale = reader.Float(); break;
                case 15: swim_speed_scale = reader.Float(); break;
                case 16: cast_bg_sprite = reader.String(); break;
                case 17: cast_touch_sprite = reader.String(); break;
                case 18: cancel_bg_sprite = reader.String(); break;
                case 19: cancel_touch_bg = reader.String(); break;
                case 20: cancel_rate = reader.Float(); break;
                case 21: show_tips_time = reader.Float(); break;
                case 22: auto_heal_distance = reader.Float(); break;
                case 23: auto_heal_rate = reader.Float(); break;
                case 26: only_look_at_target_cast_skill = reader.Bool(); break;
                case 27: min_client_common_cd = reader.Float(); break;
                case 28: auto_fight_select_skill_fail_time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, jifei_time, 0.8f);
        writer.Float(2, jifei_height, 1.5f);
        writer.Float(3, jifei_height2, 2.8f);
        writer.Float(4, passive_height, 0.5f);
        writer.Float(5, jiluo_height, 0.5f);
        writer.String(6, cd_end_effect);
        writer.Float(7, atk_height_range, 2f);
        writer.Float(9, jifei_height_min);
        writer.Float(10, jifei_height_max);
        writer.Float(11, jifei_time_min);
        writer.Int32(12, skill_count);
        writer.Float(13, fight_speed_scale, 1f);
        writer.Float(15, swim_speed_scale, 1f);
        writer.String(16, cast_bg_sprite);
        writer.String(17, cast_touch_sprite);
        writer.String(18, cancel_bg_sprite);
        writer.String(19, cancel_touch_bg);
        writer.Float(20, cancel_rate);
        writer.Float(21, show_tips_time);
        writer.Float(22, auto_heal_distance);
        writer.Float(23, auto_heal_rate);
        writer.Bool(26, only_look_at_target_cast_skill);
        writer.Float(27, min_client_common_cd);
        writer.Float(28, auto_fight_select_skill_fail_time);
        writer.Unknown(this);
    }
}

public partial class CfgTargetSortSetting : WireRecord
{
    public int id;
    public readonly List<int> weight = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: reader.Int32s(weight); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32s(2, weight);
        writer.Unknown(this);
    }
}

public partial class CfgFightSortWeight : WireRecord
{
    public float base_weight = 10000f;
    public float select_first = 5000f;
    public float distance_rate = 1f;
    public float rotate_rate = 1f;
    public float attack_me = 10f;
    public float elilte = 1f;
    public float boss = 9f;
    public float not_elilte;
    public float my_attack = 10f;
    public float my_attack_time = 10f;
    public readonly List<CfgExtFightSortWeight> ext_sort = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: base_weight = reader.Float(); break;
                case 2: select_first = reader.Float(); break;
                case 3: distance_rate = reader.Float(); break;
                case 4: rotate_rate = reader.Float(); break;
                case 5: attack_me = reader.Float(); break;
                case 6: elilte = reader.Float(); break;
                case 7: boss = reader.Float(); break;
                case 8: not_elilte = reader.Float(); break;
                case 9: my_attack = reader.Float(); break;
                case 10: my_attack_time = reader.Float(); break;
                case 11: ext_sort.Add(reader.Record(new CfgExtFightSortWeight())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, base_weight, 10000f);
        writer.Float(2, select_first, 5000f);
        writer.Float(3, distance_rate, 1f);
        writer.Float(4, rotate_rate, 1f);
        writer.Float(5, attack_me, 10f);
        writer.Float(6, elilte, 1f);
        writer.Float(7, boss, 9f);
        writer.Float(8, not_elilte);
        writer.Float(9, my_attack, 10f);
        writer.Float(10, my_attack_time, 10f);
        writer.Records(11, ext_sort);
        writer.Unknown(this);
    }
}

public partial class CfgExtFightSortWeight : WireRecord
{
    public int sort_type;
    public float ext_weight;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sort_type = reader.Int32(); break;
                case 2: ext_weight = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sort_type);
        writer.Float(2, ext_weight);
        writer.Unknown(this);
    }
}

public partial class CfgFightCombo : WireRecord
{
    public float clear_combo_time;
    public string icon_a = "";
    public string icon_b = "";
    public string icon_jump = "";
    public float cache_alpha;
    public float appear_scale;
    public float appear_time;
    public float disappear_time;
    public string complete_fx = "";
    public float success_disappear_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: clear_combo_time = reader.Float(); break;
                case 2: icon_a = reader.String(); break;
                case 3: icon_b = reader.String(); break;
                case 4: icon_jump = reader.String(); break;
                case 5: cache_alpha = reader.Float(); break;
                case 6: appear_scale = reader.Float(); break;
                case 7: appear_time = reader.Float(); break;
                case 8: disappear_time = reader.Float(); break;
                case 9: complete_fx = reader.String(); break;
                case 10: success_disappear_time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, clear_combo_time);
        writer.String(2, icon_a);
        writer.String(3, icon_b);
        writer.String(4, icon_jump);
        writer.Float(5, cache_alpha);
        writer.Float(6, appear_scale);
        writer.Float(7, appear_time);
        writer.Float(8, disappear_time);
        writer.String(9, complete_fx);
        writer.Float(10, success_disappear_time);
        writer.Unknown(this);
    }
}

public partial class CfgFightChangeSpecEffect : WireRecord
{
    public float show_cd;
    public int show_level;
    public readonly List<CfgFightChangeSpecEffectOccu> occu = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_cd = reader.Float(); break;
                case 2: show_level = reader.Int32(); break;
                case 3: occu.Add(reader.Record(new CfgFightChangeSpecEffectOccu())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, show_cd);
        writer.Int32(2, show_level);
        writer.Records(3, occu);
        writer.Unknown(this);
    }
}

public partial class CfgFightChangeSpecEffectOccu : WireRecord
{
    public int id;
    public float show_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: show_time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Float(2, show_time);
        writer.Unknown(this);
    }
}

public partial class CfgTankStatic : WireRecord
{
    public bool open_turn = true;
    public float max_angle_speed = 360f;
    public float angle_accleration = 600f;
    public float angle_break = 1200f;
    public float angle_break_frame = 5f;
    public float move_accleration = 10f;
    public float move_break = 18f;
    public float gear_angle_rest = 120f;
    public float gear_angle_move = 90f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: open_turn = reader.Bool(); break;
                case 2: max_angle_speed = reader.Float(); break;
                case 3: angle_accleration = reader.Float(); break;
                case 4: angle_break = reader.Float(); break;
                case 5: angle_break_frame = reader.Float(); break;
                case 6: move_accleration = reader.Float(); break;
                case 7: move_break = reader.Float(); break;
                case 8: gear_angle_rest = reader.Float(); break;
                case 9: gear_angle_move = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, open_turn, true);
        writer.Float(2, max_angle_speed, 360f);
        writer.Float(3, angle_accleration, 600f);
        writer.Float(4, angle_break, 1200f);
        writer.Float(5, angle_break_frame, 5f);
        writer.Float(6, move_accleration, 10f);
        writer.Float(7, move_break, 18f);
        writer.Float(8, gear_angle_rest, 120f);
        writer.Float(9, gear_angle_move, 90f);
        writer.Unknown(this);
    }
}

public partial class CfgGetHit : WireRecord
{
    public readonly List<CfgGetHitAnimation> animation = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: animation.Add(reader.Record(new CfgGetHitAnimation())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, animation);
        writer.Unknown(this);
    }
}

public partial class CfgGetHitAnimation : WireRecord
{
    public int get_hit_type;
    public string animation_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: get_hit_type = reader.Int32(); break;
                case 2: animation_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, get_hit_type);
        writer.String(2, animation_name);
        writer.Unknown(this);
    }
}

public partial class CfgSkillRange : WireRecord
{
    public int afx_id;
    public float afx_size;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: afx_id = reader.Int32(); break;
                case 2: afx_size = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, afx_id);
        writer.Float(2, afx_size);
        writer.Unknown(this);
    }
}

public partial class CfgPlayerTargetSelectionRule : WireRecord
{
    public readonly List<int> scene_id = [];
    public int target_me_player_count;
    public int not_target_me_player_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(scene_id); break;
                case 2: target_me_player_count = reader.Int32(); break;
                case 3: not_target_me_player_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, scene_id);
        writer.Int32(2, target_me_player_count);
        writer.Int32(3, not_target_me_player_count);
        writer.Unknown(this);
    }
}

public partial class CfgClientSkillActionSheet : WireRecord
{
    public int id;
    public readonly List<CfgClientFightReport> reports = [];
    public readonly List<CfgClientEntityReport> entity = [];
    public readonly List<CfgClientEntityPosition> position = [];
    public readonly List<CfgClientSkillLine> line = [];
    public readonly List<CfgClientSpecialReport> spec = [];
    public readonly List<CfgClientEntityCircleReport> circle = [];
    public readonly List<CfgClientEntityStateReport> entity_state = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: reports.Add(reader.Record(new CfgClientFightReport())); break;
                case 3: entity.Add(reader.Record(new CfgClientEntityReport())); break;
                case 4: position.Add(reader.Record(new CfgClientEntityPosition())); break;
                case 5: line.Add(reader.Record(new CfgClientSkillLine())); break;
                case 6: spec.Add(reader.Record(new CfgClientSpecialReport())); break;
                case 7: circle.Add(reader.Record(new CfgClientEntityCircleReport())); break;
                case 8: entity_state.Add(reader.Record(new CfgClientEntityStateReport())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, reports);
        writer.Records(3, entity);
        writer.Records(4, position);
        writer.Records(5, line);
        writer.Records(6, spec);
        writer.Records(7, circle);
        writer.Records(8, entity_state);
        writer.Unknown(this);
    }
}

public partial class CfgClientFightReport : WireRecord
{
    public float time;
    public CfgFightReport? fightReport;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: time = reader.Float(); break;
                case 2: fightReport = reader.Record(fightReport ?? new CfgFightReport()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, time);
        writer.Record(2, fightReport);
        writer.Unknown(this);
    }
}

public partial class CfgFightReport : WireRecord
{
    public readonly List<CfgFightAction> fight_action = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fight_action.Add(reader.Record(new CfgFightAction())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, fight_action);
        writer.Unknown(this);
    }
}

public partial class CfgFightAction : WireRecord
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

public partial class CfgClientEntityReport : WireRecord
{
    public uint entity_id;
    public uint entity_type;
    public uint sheet_id;
    public float x;
    public float y;
    public float z;
    public float angle;
    public float time;
    public bool is_create;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.UInt32(); break;
                case 2: entity_type = reader.UInt32(); break;
                case 3: sheet_id = reader.UInt32(); break;
                case 4: x = reader.Float(); break;
                case 5: y = reader.Float(); break;
                case 6: z = reader.Float(); break;
                case 7: angle = reader.Float(); break;
                case 8: time = reader.Float(); break;
                case 9: is_create = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.UInt32(1, entity_id);
        writer.UInt32(2, entity_type);
        writer.UInt32(3, sheet_id);
        writer.Float(4, x);
        writer.Float(5, y);
        writer.Float(6, z);
        writer.Float(7, angle);
        writer.Float(8, time);
        writer.Bool(9, is_create);
        writer.Unknown(this);
    }
}

public partial class CfgClientEntityStateReport : WireRecord
{
    public int entity_id;
    public int state;
    public float time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: state = reader.Int32(); break;
                case 3: time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, state);
        writer.Float(3, time);
        writer.Unknown(this);
    }
}

public partial class CfgClientEntityPosition : WireRecord
{
    public int entity_id;
    public float x;
    public float y;
    public float z;
    public float angle;
    public float speed;
    public float fly_x;
    public float fly_y;
    public float fly_z;
    public float move_angle;
    public float time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: x = reader.Float(); break;
                case 3: y = reader.Float(); break;
                case 4: z = reader.Float(); break;
                case 5: angle = reader.Float(); break;
                case 6: speed = reader.Float(); break;
                case 7: fly_x = reader.Float(); break;
                case 8: fly_y = reader.Float(); break;
                case 9: fly_z = reader.Float(); break;
                case 10: move_angle = reader.Float(); break;
                case 11: time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Float(2, x);
        writer.Float(3, y);
        writer.Float(4, z);
        writer.Float(5, angle);
        writer.Float(6, speed);
        writer.Float(7, fly_x);
        writer.Float(8, fly_y);
        writer.Float(9, fly_z);
        writer.Float(10, move_angle);
        writer.Float(11, time);
        writer.Unknown(this);
    }
}

public partial class CfgClientSkillLine : WireRecord
{
    public int line_id;
    public int sheet_id;
    public int begin_entity_id;
    public int end_entity_id;
    public float break_distance;
    public long break_time;
    public float time;
    public bool is_create;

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
                case 7: time = reader.Float(); break;
                case 8: is_create = reader.Bool(); break;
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
        writer.Float(7, time);
        writer.Bool(8, is_create);
        writer.Unknown(this);
    }
}

public partial class CfgClientSpecialReport : WireRecord
{
    public EClientSkillActionType action_type;
    public float time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: action_type = (EClientSkillActionType)reader.Int32(); break;
                case 2: time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)action_type);
        writer.Float(2, time);
        writer.Unknown(this);
    }
}

public partial class CfgClientEntityCircleReport : WireRecord
{
    public int entity_id;
    public int center_entity_id;
    public float radius;
    public float angle_speed;
    public float time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: center_entity_id = reader.Int32(); break;
                case 3: radius = reader.Float(); break;
                case 4: angle_speed = reader.Float(); break;
                case 5: time = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, center_entity_id);
        writer.Float(3, radius);
        writer.Float(4, angle_speed);
        writer.Float(5, time);
        writer.Unknown(this);
    }
}

public enum EClientSkillActionType
{
    EClientSkillAction_None = 0,
    EClientSkillAction_JumpOne = 1,
    EClientSkillAction_JumpTwo = 2,
}
