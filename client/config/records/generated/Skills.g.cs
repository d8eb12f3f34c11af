// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgBuffSheet : WireRecord
{
    public int id;
    public string name = "";
    public int buff_type;
    public string script_name = "";
    public bool send_to_client = true;
    public int buff_show_afxid;
    public string buff_show_afxid_list = "";
    public string buff_name = "";
    public string buff_des = "";
    public string buff_icon = "";
    public string valid_scenes = "";
    public string limit_scenes = "";
    public string activate_scenes = "";
    public string deactivate_scenes = "";
    public bool couple_online_active;
    public bool couple_same_scene_active;
    public bool pvp_forbid;
    public EElementType pet_buff_element;
    public int talent_id;
    public int pet_skill_id;
    public int immune_effect;
    public int self_hp_show;
    public bool target_hp_show;
    public bool target_hp_show_releaser;
    public int buff_color;
    public int hp_show_weight;
    public bool self_hud_show;
    public int self_hud_show_weight;
    public int effect_type;
    public int show_afxid_weight;
    public int buff_delete_afxid;
    public int end_state;
    public float change_scale;
    public readonly List<CfgBuffAttr> buff_attr = [];
    public CfgBuffParam? buff_param;
    public CfgBuffBianshen? bianshen;
    public EBuffEffectType show_buff_effect;
    public bool piaozi;
    public int skill_id;
    public bool hide_pet;
    public bool forbid_change_pet;
    public bool show_jump;
    public int extern_skill_id;
    public bool not_allow_qinggong;
    public bool real_to_player;
    public int active_buff_effect;
    public bool affected_by_player_attr;
    public string before_buff_add_func = "";
    public bool show_add_attr_effect;
    public bool pause_mecha;
    public CfgBuffPetTalent? pet_talent;
    public bool ban_universe_trans = true;
    public int universe_compress_id;
    public bool robot_force_save;
    public bool send_to_src_client;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: name = reader.String(); break;
                case 3: buff_type = reader.Int32(); break;
                case 4: script_name = reader.String(); break;
                case 5: send_to_client = reader.Bool(); break;
                case 6: buff_show_afxid = reader.Int32(); break;
                case 7: buff_show_afxid_list = reader.String(); break;
                case 8: buff_name = reader.String(); break;
                case 9: buff_des = reader.String(); break;
                case 10: buff_icon = reader.String(); break;
                case 25: valid_scenes = reader.String(); break;
                case 26: limit_scenes = reader.String(); break;
                case 27: activate_scenes = reader.String(); break;
                case 28: deactivate_scenes = reader.String(); break;
                case 29: couple_online_active = reader.Bool(); break;
                case 30: couple_same_scene_active = reader.Bool(); break;
                case 31: pvp_forbid = reader.Bool(); break;
                case 32: pet_buff_element = (EElementType)reader.Int32(); break;
                case 33: talent_id = reader.Int32(); break;
                case 34: pet_skill_id = reader.Int32(); break;
                case 35: immune_effect = reader.Int32(); break;
                case 38: self_hp_show = reader.Int32(); break;
                case 39: target_hp_show = reader.Bool(); break;
                case 40: target_hp_show_releaser = reader.Bool(); break;
                case 41: buff_color = reader.Int32(); break;
                case 42: hp_show_weight = reader.Int32(); break;
                case 43: self_hud_show = reader.Bool(); break;
                case 44: self_hud_show_weight = reader.Int32(); break;
                case 45: effect_type = reader.Int32(); break;
                case 46: show_afxid_weight = reader.Int32(); break;
                case 47: buff_delete_afxid = reader.Int32(); break;
                case 48: end_state = reader.Int32(); break;
                case 49: change_scale = reader.Float(); break;
                case 50: buff_attr.Add(reader.Record(new CfgBuffAttr())); break;
                case 52: buff_param = reader.Record(buff_param ?? new CfgBuffParam()); break;
                case 53: bianshen = reader.Record(bianshen ?? new CfgBuffBianshen()); break;
                case 54: show_buff_effect = (EBuffEffectType)reader.Int32(); break;
                case 55: piaozi = reader.Bool(); break;
                case 56: skill_id = reader.Int32(); break;
                case 57: hide_pet = reader.Bool(); break;
                case 58: forbid_change_pet = reader.Bool(); break;
                case 59: show_jump = reader.Bool(); break;
                case 60: extern_skill_id = reader.Int32(); break;
                case 64: not_allow_qinggong = reader.Bool(); break;
                case 65: real_to_player = reader.Bool(); break;
                case 66: active_buff_effect = reader.Int32(); break;
                case 67: affected_by_player_attr = reader.Bool(); break;
                case 68: before_buff_add_func = reader.String(); break;
                case 69: show_add_attr_effect = reader.Bool(); break;
                case 71: pause_mecha = reader.Bool(); break;
                case 72: pet_talent = reader.Record(pet_talent ?? new CfgBuffPetTalent()); break;
                case 73: ban_universe_trans = reader.Bool(); break;
                case 74: universe_compress_id = reader.Int32(); break;
                case 75: robot_force_save = reader.Bool(); break;
                case 1001: send_to_src_client = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, name);
        writer.Int32(3, buff_type);
        writer.String(4, script_name);
        writer.Bool(5, send_to_client, true);
        writer.Int32(6, buff_show_afxid);
        writer.String(7, buff_show_afxid_list);
        writer.String(8, buff_name);
        writer.String(9, buff_des);
        writer.String(10, buff_icon);
        writer.String(25, valid_scenes);
        writer.String(26, limit_scenes);
        writer.String(27, activate_scenes);
        writer.String(28, deactivate_scenes);
        writer.Bool(29, couple_online_active);
        writer.Bool(30, couple_same_scene_active);
        writer.Bool(31, pvp_forbid);
        writer.Int32(32, (int)pet_buff_element);
        writer.Int32(33, talent_id);
        writer.Int32(34, pet_skill_id);
        writer.Int32(35, immune_effect);
        writer.Int32(38, self_hp_show);
        writer.Bool(39, target_hp_show);
        writer.Bool(40, target_hp_show_releaser);
        writer.Int32(41, buff_color);
        writer.Int32(42, hp_show_weight);
        writer.Bool(43, self_hud_show);
        writer.Int32(44, self_hud_show_weight);
        writer.Int32(45, effect_type);
        writer.Int32(46, show_afxid_weight);
        writer.Int32(47, buff_delete_afxid);
        writer.Int32(48, end_state);
        writer.Float(49, change_scale);
        writer.Records(50, buff_attr);
        writer.Record(52, buff_param);
        writer.Record(53, bianshen);
        writer.Int32(54, (int)show_buff_effect);
        writer.Bool(55, piaozi);
        writer.Int32(56, skill_id);
        writer.Bool(57, hide_pet);
        writer.Bool(58, forbid_change_pet);
        writer.Bool(59, show_jump);
        writer.Int32(60, extern_skill_id);
        writer.Bool(64, not_allow_qinggong);
        writer.Bool(65, real_to_player);
        writer.Int32(66, active_buff_effect);
        writer.Bool(67, affected_by_player_attr);
        writer.String(68, before_buff_add_func);
        writer.Bool(69, show_add_attr_effect);
        writer.Bool(71, pause_mecha);
        writer.Record(72, pet_talent);
        writer.Bool(73, ban_universe_trans, true);
        writer.Int32(74, universe_compress_id);
        writer.Bool(75, robot_force_save);
        writer.Bool(1001, send_to_src_client);
        writer.Unknown(this);
    }
}

public partial class CfgBuffPetTalent : WireRecord
{
    public int pet_id;
    public int talent_group;
    public int talent_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_id = reader.Int32(); break;
                case 2: talent_group = reader.Int32(); break;
                case 3: talent_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pet_id);
        writer.Int32(2, talent_group);
        writer.Int32(3, talent_id);
        writer.Unknown(this);
    }
}

public partial class CfgBuffParam : WireRecord
{
    public int buff_param1;
    public int buff_param2;
    public int buff_param3;
    public int buff_param4;
    public string fix_damage_script_func = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: buff_param1 = reader.Int32(); break;
                case 2: buff_param2 = reader.Int32(); break;
                case 3: buff_param3 = reader.Int32(); break;
                case 4: buff_param4 = reader.Int32(); break;
                case 7: fix_damage_script_func = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, buff_param1);
        writer.Int32(2, buff_param2);
        writer.Int32(3, buff_param3);
        writer.Int32(4, buff_param4);
        writer.String(7, fix_damage_script_func);
        writer.Unknown(this);
    }
}

public partial class CfgBuffAttr : WireRecord
{
    public EPropertyType attr_type;
    public string attr_formula = "";
    public readonly List<CfgTalentLevelFormula> talent_level_formulas = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: attr_type = (EPropertyType)reader.Int32(); break;
                case 2: attr_formula = reader.String(); break;
                case 3: talent_level_formulas.Add(reader.Record(new CfgTalentLevelFormula())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)attr_type);
        writer.String(2, attr_formula);
        writer.Records(3, talent_level_formulas);
        writer.Unknown(this);
    }
}

public partial class CfgTalentLevelFormula : WireRecord
{
    public int talent_level;
    public string formula = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: talent_level = reader.Int32(); break;
                case 2: formula = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, talent_level);
        writer.String(2, formula);
        writer.Unknown(this);
    }
}

public partial class CfgBuffBianshen : WireRecord
{
    public bool change_skill;
    public readonly List<CfgBianshenSkill> skill = [];
    public bool change_attr;
    public int creature_adapter_id;
    public bool restore_hp = true;
    public int race_id;
    public bool hide_pet;
    public bool hide_change_target;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: change_skill = reader.Bool(); break;
                case 2: skill.Add(reader.Record(new CfgBianshenSkill())); break;
                case 3: change_attr = reader.Bool(); break;
                case 4: creature_adapter_id = reader.Int32(); break;
                case 5: restore_hp = reader.Bool(); break;
                case 6: race_id = reader.Int32(); break;
                case 7: hide_pet = reader.Bool(); break;
                case 8: hide_change_target = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, change_skill);
        writer.Records(2, skill);
        writer.Bool(3, change_attr);
        writer.Int32(4, creature_adapter_id);
        writer.Bool(5, restore_hp, true);
        writer.Int32(6, race_id);
        writer.Bool(7, hide_pet);
        writer.Bool(8, hide_change_target);
        writer.Unknown(this);
    }
}

public partial class CfgBianshenSkill : WireRecord
{
    public int slot_id;
    public int skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, skill_id);
        writer.Unknown(this);
    }
}

public partial class CfgBuffAction : WireRecord
{
    public int start_dot_ms;
    public int dot_delta_ms;
    public int skill_id;
    public int buff_id;
    public int buff_time;
    public int buff_target_type = 1;
    public string dot_pr = "10000";
    public bool action_cd;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: start_dot_ms = reader.Int32(); break;
                case 2: dot_delta_ms = reader.Int32(); break;
                case 3: skill_id = reader.Int32(); break;
                case 4: buff_id = reader.Int32(); break;
                case 5: buff_time = reader.Int32(); break;
                case 6: buff_target_type = reader.Int32(); break;
                case 7: dot_pr = reader.String(); break;
                case 8: action_cd = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, start_dot_ms);
        writer.Int32(2, dot_delta_ms);
        writer.Int32(3, skill_id);
        writer.Int32(4, buff_id);
        writer.Int32(5, buff_time);
        writer.Int32(6, buff_target_type, 1);
        writer.String(7, dot_pr, "10000");
        writer.Bool(8, action_cd);
        writer.Unknown(this);
    }
}

public partial class CfgSkillLineSheet : WireRecord
{
    public int id;
    public string name = "";
    public string fx = "";
    public int begin_bone;
    public int end_bone;
    public float line_width;
    public float break_distance;
    public long break_time;
    public int break_begin_skill_id;
    public int break_end_skill_id;
    public int cross_skill_id;
    public int begin_buff_id;
    public int end_buff_id;
    public float begin_speed;
    public float end_speed;
    public float born_time;
    public readonly List<CfgLineElementFx> element = [];
    public float begin_height;
    public float end_height;
    public readonly List<CfgLineDistanceFx> distance = [];
    public int fixed_type;
    public string destroy_fx = "";
    public int deleteDelay;
    public int over_distance_break_skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: name = reader.String(); break;
                case 3: fx = reader.String(); break;
                case 4: begin_bone = reader.Int32(); break;
                case 5: end_bone = reader.Int32(); break;
                case 6: line_width = reader.Float(); break;
                case 7: break_distance = reader.Float(); break;
                case 8: break_time = reader.Int64(); break;
                case 9: break_begin_skill_id = reader.Int32(); break;
                case 10: break_end_skill_id = reader.Int32(); break;
                case 11: cross_skill_id = reader.Int32(); break;
                case 12: begin_buff_id = reader.Int32(); break;
                case 13: end_buff_id = reader.Int32(); break;
                case 14: begin_speed = reader.Float(); break;
                case 15: end_speed = reader.Float(); break;
                case 16: born_time = reader.Float(); break;
                case 17: element.Add(reader.Record(new CfgLineElementFx())); break;
                case 18: begin_height = reader.Float(); break;
                case 19: end_height = reader.Float(); break;
                case 20: distance.Add(reader.Record(new CfgLineDistanceFx())); break;
                case 21: fixed_type = reader.Int32(); break;
                case 22: destroy_fx = reader.String(); break;
                case 23: deleteDelay = reader.Int32(); break;
                case 24: over_distance_break_skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, name);
        writer.String(3, fx);
        writer.Int32(4, begin_bone);
        writer.Int32(5, end_bone);
        writer.Float(6, line_width);
        writer.Float(7, break_distance);
        writer.Int64(8, break_time);
        writer.Int32(9, break_begin_skill_id);
        writer.Int32(10, break_end_skill_id);
        writer.Int32(11, cross_skill_id);
        writer.Int32(12, begin_buff_id);
        writer.Int32(13, end_buff_id);
        writer.Float(14, begin_speed);
        writer.Float(15, end_speed);
        writer.Float(16, born_time);
        writer.Records(17, element);
        writer.Float(18, begin_height);
        writer.Float(19, end_height);
        writer.Records(20, distance);
        writer.Int32(21, fixed_type);
        writer.String(22, destroy_fx);
        writer.Int32(23, deleteDelay);
        writer.Int32(24, over_distance_break_skill_id);
        writer.Unknown(this);
    }
}

public partial class CfgLineElementFx : WireRecord
{
    public EElementType element;
    public string fx_Name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: element = (EElementType)reader.Int32(); break;
                case 2: fx_Name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)element);
        writer.String(2, fx_Name);
        writer.Unknown(this);
    }
}

public partial class CfgLineDistanceFx : WireRecord
{
    public float distance;
    public string fx_Name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: distance = reader.Float(); break;
                case 2: fx_Name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, distance);
        writer.String(2, fx_Name);
        writer.Unknown(this);
    }
}

public partial class CfgSkillSheet : WireRecord
{
    public int id;
    public int skill_type;
    public int skill_level_id;
    public string script_name = "";
    public int skill_show_id;
    public int skill_show_id_jifei;
    public int skill_logic_type;
    public int sing_ms;
    public int circle_ms;
    public int loop_cnt;
    public int cast_time;
    public int wzp_time;
    public bool is_need_target;
    public bool auto_fight_need_target;
    public bool keep_range;
    public float max_range;
    public bool force_look_target;
    public int break_mask_player_action = 12;
    public int mustbe_mask;
    public int canntbe_mask = 31978;
    public int entity_type_mask = 14;
    public int die_status_mask = 2;
    public int creature_type_mask = 30;
    public int relation_mask = 4;
    public bool invasion_mask = true;
    public int beforehand_copt;
    public bool immediate_show;
    public bool use_auto_fight;
    public readonly List<int> area = [];
    public string sing_ms_script_func = "";
    public bool sing_break;
    public bool cast_break;
    public bool force_break;
    public int break_level;
    public bool can_move;
    public bool keep_jump_height;
    public int max_use_count;
    public int use_count_restore_time;
    public readonly List<CfgSkillTargetActionInfo> target_action_info = [];
    public CfgCDInfo? cd_info;
    public string cd_ms_script_func = "";
    public bool fix_cd;
    public ConfSkillUI? ui_info;
    public readonly List<int> passive_buff_list = [];
    public int priority;
    public bool shield_auto;
    public int hp_threshold;
    public int talent_id;
    public int ep_threshold;
    public CfgSkillAdventure? adventure;
    public bool force_move_state = true;
    public double damage_contribution = 1;
    public double heal_contribution = 1;
    public int client_skill_action_id;
    public int display_template = 1;
    public int move_skill_show_id;
    public int cast_min_ep;
    public int loop_min_ep;
    public int brust_loop = 1;
    public int skill_level_init;
    public int cast_mp;
    public bool ignore_drop_right;
    public string cast_check_script_func = "";
    public float max_range_server;
    public bool couple_tp_skill;
    public int quality_level;
    public int pet_skill_id;
    public long power;
    public bool check_target_position;
    public CfgSkillCast? cast;
    public readonly List<CfgSkillCast> talent_cast = [];
    public ESkillTagType skill_tag = (ESkillTagType)1; // ESkillTag_Normal
    public bool jump_break = true;
    public float fight_speed_scale;
    public EMarrySkillType marry_skill_type;
    public bool lock_dir;
    public bool show_energy;
    public bool use_master_position;
    public int auto_type;
    public CfgSkillClientMove? client_move;
    public bool lerp_camera = true;
    public bool same_level_break;
    public ESkillSubType skill_sub_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 3: skill_type = reader.Int32(); break;
                case 4: skill_level_id = reader.Int32(); break;
                case 5: script_name = reader.String(); break;
                case 6: skill_show_id = reader.Int32(); break;
                case 7: skill_show_id_jifei = reader.Int32(); break;
                case 8: skill_logic_type = reader.Int32(); break;
                case 9: sing_ms = reader.Int32(); break;
                case 10: circle_ms = reader.Int32(); break;
                case 11: loop_cnt = reader.Int32(); break;
                case 12: cast_time = reader.Int32(); break;
                case 13: wzp_time = reader.Int32(); break;
                case 14: is_need_target = reader.Bool(); break;
                case 15: auto_fight_need_target = reader.Bool(); break;
                case 16: keep_range = reader.Bool(); break;
                case 17: max_range = reader.Float(); break;
                case 18: force_look_target = reader.Bool(); break;
                case 21: break_mask_player_action = reader.Int32(); break;
                case 22: mustbe_mask = reader.Int32(); break;
                case 23: canntbe_mask = reader.Int32(); break;
                case 24: entity_type_mask = reader.Int32(); break;
                case 25: die_status_mask = reader.Int32(); break;
                case 26: creature_type_mask = reader.Int32(); break;
                case 27: relation_mask = reader.Int32(); break;
                case 28: invasion_mask = reader.Bool(); break;
                case 29: beforehand_copt = reader.Int32(); break;
                case 30: immediate_show = reader.Bool(); break;
                case 31: use_auto_fight = reader.Bool(); break;
                case 32: reader.Int32s(area); break;
                case 33: sing_ms_script_func = reader.String(); break;
                case 34: sing_break = reader.Bool(); break;
                case 35: cast_break = reader.Bool(); break;
                case 36: force_break = reader.Bool(); break;
                case 37: break_level = reader.Int32(); break;
                case 38: can_move = reader.Bool(); break;
                case 39: keep_jump_height = reader.Bool(); break;
                case 40: max_use_count = reader.Int32(); break;
                case 41: use_count_restore_time = reader.Int32(); break;
                case 42: target_action_info.Add(reader.Record(new CfgSkillTargetActionInfo())); break;
                case 43: cd_info = reader.Record(cd_info ?? new CfgCDInfo()); break;
                case 44: cd_ms_script_func = reader.String(); break;
                case 45: fix_cd = reader.Bool(); break;
                case 46: ui_info = reader.Record(ui_info ?? new ConfSkillUI()); break;
                case 47: reader.Int32s(passive_buff_list); break;
                case 48: priority = reader.Int32(); break;
                case 49: shield_auto = reader.Bool(); break;
                case 50: hp_threshold = reader.Int32(); break;
                case 51: talent_id = reader.Int32(); break;
                case 52: ep_threshold = reader.Int32(); break;
                case 53: adventure = reader.Record(adventure ?? new CfgSkillAdventure()); break;
                case 54: force_move_state = reader.Bool(); break;
                case 55: damage_contribution = reader.Double(); break;
                case 56: heal_contribution = reader.Double(); break;
                case 57: client_skill_action_id = reader.Int32(); break;
                case 58: display_template = reader.Int32(); break;
                case 59: move_skill_show_id = reader.Int32(); break;
                case 60: cast_min_ep = reader.Int32(); break;
                case 61: loop_min_ep = reader.Int32(); break;
                case 62: brust_loop = reader.Int32(); break;
                case 63: skill_level_init = reader.Int32(); break;
                case 64: cast_mp = reader.Int32(); break;
                case 65: ignore_drop_right = reader.Bool(); break;
                case 66: cast_check_script_func = reader.String(); break;
                case 67: max_range_server = reader.Float(); break;
                case 1005: couple_tp_skill = reader.Bool(); break;
                case 1006: quality_level = reader.Int32(); break;
                case 1007: pet_skill_id = reader.Int32(); break;
                case 1008: power = reader.Int64(); break;
                case 1009: check_target_position = reader.Bool(); break;
                case 1011: cast = reader.Record(cast ?? new CfgSkillCast()); break;
                case 1012: talent_cast.Add(reader.Record(new CfgSkillCast())); break;
                case 1013: skill_tag = (ESkillTagType)reader.Int32(); break;
                case 1014: jump_break = reader.Bool(); break;
                case 1017: fight_speed_scale = reader.Float(); break;
                case 1018: marry_skill_type = (EMarrySkillType)reader.Int32(); break;
                case 1020: lock_dir = reader.Bool(); break;
                case 1021: show_energy = reader.Bool(); break;
                case 1022: use_master_position = reader.Bool(); break;
                case 1023: auto_type = reader.Int32(); break;
                case 1024: client_move = reader.Record(client_move ?? new CfgSkillClientMove()); break;
                case 1025: lerp_camera = reader.Bool(); break;
                case 1026: same_level_break = reader.Bool(); break;
                case 1120: skill_sub_type = (ESkillSubType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(3, skill_type);
        writer.Int32(4, skill_level_id);
        writer.String(5, script_name);
        writer.Int32(6, skill_show_id);
        writer.Int32(7, skill_show_id_jifei);
        writer.Int32(8, skill_logic_type);
        writer.Int32(9, sing_ms);
        writer.Int32(10, circle_ms);
        writer.Int32(11, loop_cnt);
        writer.Int32(12, cast_time);
        writer.Int32(13, wzp_time);
        writer.Bool(14, is_need_target);
        writer.Bool(15, auto_fight_need_target);
        writer.Bool(16, keep_range);
        writer.Float(17, max_range);
        writer.Bool(18, force_look_target);
        writer.Int32(21, break_mask_player_action, 12);
        writer.Int32(22, mustbe_mask);
        writer.Int32(23, canntbe_mask, 31978);
        writer.Int32(24, entity_type_mask, 14);
        writer.Int32(25, die_status_mask, 2);
        writer.Int32(26, creature_type_mask, 30);
        writer.Int32(27, relation_mask, 4);
        writer.Bool(28, invasion_mask, true);
        writer.Int32(29, beforehand_copt);
        writer.Bool(30, immediate_show);
        writer.Bool(31, use_auto_fight);
        writer.Int32s(32, area);
        writer.String(33, sing_ms_script_func);
        writer.Bool(34, sing_break);
        writer.Bool(35, cast_break);
        writer.Bool(36, force_break);
        writer.Int32(37, break_level);
        writer.Bool(38, can_move);
        writer.Bool(39, keep_jump_height);
        writer.Int32(40, max_use_count);
        writer.Int32(41, use_count_restore_time);
        writer.Records(42, target_action_info);
        writer.Record(43, cd_info);
        writer.String(44, cd_ms_script_func);
        writer.Bool(45, fix_cd);
        writer.Record(46, ui_info);
        writer.Int32s(47, passive_buff_list);
        writer.Int32(48, priority);
        writer.Bool(49, shield_auto);
        writer.Int32(50, hp_threshold);
        writer.Int32(51, talent_id);
        writer.Int32(52, ep_threshold);
        writer.Record(53, adventure);
        writer.Bool(54, force_move_state, true);
        writer.Double(55, damage_contribution, 1);
        writer.Double(56, heal_contribution, 1);
        writer.Int32(57, client_skill_action_id);
        writer.Int32(58, display_template, 1);
        writer.Int32(59, move_skill_show_id);
        writer.Int32(60, cast_min_ep);
        writer.Int32(61, loop_min_ep);
        writer.Int32(62, brust_loop, 1);
        writer.Int32(63, skill_level_init);
        writer.Int32(64, cast_mp);
        writer.Bool(65, ignore_drop_right);
        writer.String(66, cast_check_script_func);
        writer.Float(67, max_range_server);
        writer.Bool(1005, couple_tp_skill);
        writer.Int32(1006, quality_level);
        writer.Int32(1007, pet_skill_id);
        writer.Int64(1008, power);
        writer.Bool(1009, check_target_position);
        writer.Record(1011, cast);
        writer.Records(1012, talent_cast);
        writer.Int32(1013, (int)skill_tag, 1);
        writer.Bool(1014, jump_break, true);
        writer.Float(1017, fight_speed_scale);
        writer.Int32(1018, (int)marry_skill_type);
        writer.Bool(1020, lock_dir);
        writer.Bool(1021, show_energy);
        writer.Bool(1022, use_master_position);
        writer.Int32(1023, auto_type);
        writer.Record(1024, client_move);
        writer.Bool(1025, lerp_camera, true);
        writer.Bool(1026, same_level_break);
        writer.Int32(1120, (int)skill_sub_type);
        writer.Unknown(this);
    }
}

public partial class CfgSkillClientMove : WireRecord
{
    public float distance;
    public float time;
    public int ease_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: distance = reader.Float(); break;
                case 2: time = reader.Float(); break;
                case 3: ease_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, distance);
        writer.Float(2, time);
        writer.Int32(3, ease_type);
        writer.Unknown(this);
    }
}

public partial class CfgSkillCast : WireRecord
{
    public ESkillCastType cast_type;
    public string cast_range_fx = "";
    public string cancel_range_fx = "";
    public float range_fx_scale = 1f;
    public string cast_direction_fx = "";
    public string cancel_direction_fx = "";
    public float direction_fx_scale = 1f;
    public readonly List<CfgSkillCastTalent> talent = [];
    public bool fx_ground;
    public float group_height = 0.5f;
    public bool look_at_guide;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cast_type = (ESkillCastType)reader.Int32(); break;
                case 2: cast_range_fx = reader.String(); break;
                case 3: cancel_range_fx = reader.String(); break;
                case 4: range_fx_scale = reader.Float(); break;
                case 5: cast_direction_fx = reader.String(); break;
                case 6: cancel_direction_fx = reader.String(); break;
                case 7: direction_fx_scale = reader.Float(); break;
                case 8: talent.Add(reader.Record(new CfgSkillCastTalent())); break;
                case 9: fx_ground = reader.Bool(); break;
                case 10: group_height = reader.Float(); break;
                case 11: look_at_guide = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)cast_type);
        writer.String(2, cast_range_fx);
        writer.String(3, cancel_range_fx);
        writer.Float(4, range_fx_scale, 1f);
        writer.String(5, cast_direction_fx);
        writer.String(6, cancel_direction_fx);
        writer.Float(7, direction_fx_scale, 1f);
        writer.Records(8, talent);
        writer.Bool(9, fx_ground);
        writer.Float(10, group_height, 0.5f);
        writer.Bool(11, look_at_guide);
        writer.Unknown(this);
    }
}

public partial class CfgSkillCastTalent : WireRecord
{
    public int talent_id;
    public int talent_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: talent_id = reader.Int32(); break;
                case 2: talent_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, talent_id);
        writer.Int32(2, talent_level);
        writer.Unknown(this);
    }
}

public partial class CfgSkillTargetActionInfo : WireRecord
{
    public int delay_ms;
    public int max_target_cnt;
    public int entity_type_mask = 14;
    public int die_status_mask = 2;
    public int creature_type_mask = 30;
    public int relation_mask = 4;
    public string area_type = "";
    public readonly List<ConfSkillActionInfo> action_info = [];
    public string select_func = "";
    public int select_param;
    public bool early_warning;
    public int early_warning_fx_id;
    public bool invasion_mask = true;
    public bool auto_fight_can_invalid;
    public bool common_select_func;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: delay_ms = reader.Int32(); break;
                case 3: max_target_cnt = reader.Int32(); break;
                case 5: entity_type_mask = reader.Int32(); break;
                case 6: die_status_mask = reader.Int32(); break;
                case 7: creature_type_mask = reader.Int32(); break;
                case 8: relation_mask = reader.Int32(); break;
                case 9: area_type = reader.String(); break;
                case 10: action_info.Add(reader.Record(new ConfSkillActionInfo())); break;
                case 11: select_func = reader.String(); break;
                case 12: select_param = reader.Int32(); break;
                case 13: early_warning = reader.Bool(); break;
                case 14: early_warning_fx_id = reader.Int32(); break;
                case 15: invasion_mask = reader.Bool(); break;
                case 16: auto_fight_can_invalid = reader.Bool(); break;
                case 17: common_select_func = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, delay_ms);
        writer.Int32(3, max_target_cnt);
        writer.Int32(5, entity_type_mask, 14);
        writer.Int32(6, die_status_mask, 2);
        writer.Int32(7, creature_type_mask, 30);
        writer.Int32(8, relation_mask, 4);
        writer.String(9, area_type);
        writer.Records(10, action_info);
        writer.String(11, select_func);
        writer.Int32(12, select_param);
        writer.Bool(13, early_warning);
        writer.Int32(14, early_warning_fx_id);
        writer.Bool(15, invasion_mask, true);
        writer.Bool(16, auto_fight_can_invalid);
        writer.Bool(17, common_select_func);
        writer.Unknown(this);
    }
}

public partial class ConfSkillUI : WireRecord
{
    public string skillName = "";
    public string icon = "";
    public string ui_text = "";
    public string ui_text_bg = "";
    public readonly List<string> tag_static_string = [];
    public string base_desc = "";
    public readonly List<int> talent_slit_id = [];
    public string gray_icon = ""; // for scripts alone
    public bool show_ep_icon;
    public string level_desc = "";
    public EItemColorType color;
    public int ep_style = -1;
    public readonly List<CfgKVNumberDesc> kv_number = [];
    public CfgKVNumberDesc? mana_kv;
    public string badge_sprite = "";
    public string badge_text = "";
    public string stage_kuang_rect = "";
    public string stage_kuang_circle = "";
    public string level_simple_desc = "";
    public string skill_simple_des = "";
    public string skill_des = "";
    public string skillFrom = "";
    public string jump_event = "";
    public float show_cd;
    public string all_desc = "";
    public string spec_desc = "";
    public string use_desc = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skillName = reader.String(); break;
                case 4: icon = reader.String(); break;
                case 8: ui_text = reader.String(); break;
                case 9: ui_text_bg = reader.String(); break;
                case 10: tag_static_string.Add(reader.String()); break;
                case 12: base_desc = reader.String(); break;
                case 15: reader.Int32s(talent_slit_id); break;
                case 16: gray_icon = reader.String(); break;
                case 17: show_ep_icon = reader.Bool(); break;
                case 18: level_desc = reader.String(); break;
                case 19: color = (EItemColorType)reader.Int32(); break;
                case 21: ep_style = reader.Int32(); break;
                case 22: kv_number.Add(reader.Record(new CfgKVNumberDesc())); break;
                case 23: mana_kv = reader.Record(mana_kv ?? new CfgKVNumberDesc()); break;
                case 24: badge_sprite = reader.String(); break;
                case 25: badge_text = reader.String(); break;
                case 26: stage_kuang_rect = reader.String(); break;
                case 27: stage_kuang_circle = reader.String(); break;
                case 28: level_simple_desc = reader.String(); break;
                case 9992: skill_simple_des = reader.String(); break;
                case 9993: skill_des = reader.String(); break;
                case 9995: skillFrom = reader.String(); break;
                case 9996: jump_event = reader.String(); break;
                case 9997: show_cd = reader.Float(); break;
                case 99911: all_desc = reader.String(); break;
                case 99913: spec_desc = reader.String(); break;
                case 99914: use_desc = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, skillName);
        writer.String(4, icon);
        writer.String(8, ui_text);
        writer.String(9, ui_text_bg);
        writer.Strings(10, tag_static_string);
        writer.String(12, base_desc);
        writer.Int32s(15, talent_slit_id);
        writer.String(16, gray_icon);
        writer.Bool(17, show_ep_icon);
        writer.String(18, level_desc);
        writer.Int32(19, (int)color);
        writer.Int32(21, ep_style, -1);
        writer.Records(22, kv_number);
        writer.Record(23, mana_kv);
        writer.String(24, badge_sprite);
        writer.String(25, badge_text);
        writer.String(26, stage_kuang_rect);
        writer.String(27, stage_kuang_circle);
        writer.String(28, level_simple_desc);
        writer.String(9992, skill_simple_des);
        writer.String(9993, skill_des);
        writer.String(9995, skillFrom);
        writer.String(9996, jump_event);
        writer.Float(9997, show_cd);
        writer.String(99911, all_desc);
        writer.String(99913, spec_desc);
        writer.String(99914, use_desc);
        writer.Unknown(this);
    }
}

public partial class CfgKVNumberDesc : WireRecord
{
    public string text = "";
    public int kv_id;
    public string kv_key = "";
    public string lua_func = "";
    public bool hide;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: text = reader.String(); break;
                case 2: kv_id = reader.Int32(); break;
                case 3: kv_key = reader.String(); break;
                case 4: lua_func = reader.String(); break;
                case 5: hide = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, text);
        writer.Int32(2, kv_id);
        writer.String(3, kv_key);
        writer.String(4, lua_func);
        writer.Bool(5, hide);
        writer.Unknown(this);
    }
}

public partial class ConfSkillActionInfo : WireRecord
{
    public string action_type = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: action_type = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, action_type);
        writer.Unknown(this);
    }
}

public partial class CfgCDInfo : WireRecord
{
    public CfgNeedCDInfo? need_cdinfo;
    public CfgTriggerCDInfo? trigger_cdinfo;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: need_cdinfo = reader.Record(need_cdinfo ?? new CfgNeedCDInfo()); break;
                case 2: trigger_cdinfo = reader.Record(trigger_cdinfo ?? new CfgTriggerCDInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, need_cdinfo);
        writer.Record(2, trigger_cdinfo);
        writer.Unknown(this);
    }
}

public partial class CfgNeedCDInfo : WireRecord
{
    public int self_cd_id = -1;
    public int common_cd_id = 100001;
    public readonly List<int> other_need_cdlist = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: self_cd_id = reader.Int32(); break;
                case 2: common_cd_id = reader.Int32(); break;
                case 5: reader.Int32s(other_need_cdlist); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, self_cd_id, -1);
        writer.Int32(2, common_cd_id, 100001);
        writer.Int32s(5, other_need_cdlist);
        writer.Unknown(this);
    }
}

public partial class CfgTriggerCDInfo : WireRecord
{
    public int self_cd_id = -1;
    public int self_cd_ms;
    public int common_cd_id = 100001;
    public int common_cd_ms = 200;
    public readonly List<CfgOtherTriggerCDInfo> other_trigger_cdlist = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: self_cd_id = reader.Int32(); break;
                case 2: self_cd_ms = reader.Int32(); break;
                case 3: common_cd_id = reader.Int32(); break;
                case 4: common_cd_ms = reader.Int32(); break;
                case 9: other_trigger_cdlist.Add(reader.Record(new CfgOtherTriggerCDInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, self_cd_id, -1);
        writer.Int32(2, self_cd_ms);
        writer.Int32(3, common_cd_id, 100001);
        writer.Int32(4, common_cd_ms, 200);
        writer.Records(9, other_trigger_cdlist);
        writer.Unknown(this);
    }
}

public partial class CfgOtherTriggerCDInfo : WireRecord
{
    public int cd_id;
    public float cd_ms;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cd_id = reader.Int32(); break;
                case 2: cd_ms = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, cd_id);
        writer.Float(2, cd_ms);
        writer.Unknown(this);
    }
}

public partial class CfgSkillAdventure : WireRecord
{
    public int property_table_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_table_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, property_table_id);
        writer.Unknown(this);
    }
}

public partial class ConfSkillIDInfo : WireRecord
{
    public int skill_group_id;
    public int skill_id;
    public int layer;
    public int min_lvl;
    public int max_lvl;
    public int rune_id;
    public int rune_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_group_id = reader.Int32(); break;
                case 2: skill_id = reader.Int32(); break;
                case 3: layer = reader.Int32(); break;
                case 4: min_lvl = reader.Int32(); break;
                case 5: max_lvl = reader.Int32(); break;
                case 6: rune_id = reader.Int32(); break;
                case 7: rune_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_group_id);
        writer.Int32(2, skill_id);
        writer.Int32(3, layer);
        writer.Int32(4, min_lvl);
        writer.Int32(5, max_lvl);
        writer.Int32(6, rune_id);
        writer.Int32(7, rune_level);
        writer.Unknown(this);
    }
}

public partial class CfgSkillHomeland : WireRecord
{
    public readonly List<CfgSkillHomelandEffect> effect = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: effect.Add(reader.Record(new CfgSkillHomelandEffect())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, effect);
        writer.Unknown(this);
    }
}

public partial class CfgSkillHomelandEffect : WireRecord
{
    public EHomelandSkillType skill_type;
    public EHomelandSkillEffectType effect_type;
    public readonly List<int> @params = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_type = (EHomelandSkillType)reader.Int32(); break;
                case 2: effect_type = (EHomelandSkillEffectType)reader.Int32(); break;
                case 3: reader.Int32s(@params); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)skill_type);
        writer.Int32(2, (int)effect_type);
        writer.Int32s(3, @params);
        writer.Unknown(this);
    }
}

public enum EBuffFromType
{
    EBuffFrom_SelfToSelf = 1,
    EBuffFrom_SelfToOther = 2,
    EBuffFrom_SelfHave = 3,
    EBuffFrom_OtherHave = 4,
    EBuffFrom_None = 5,
}

public enum ESkillTagType
{
    ESkillTag_Normal = 1,
    ESkillTag_HealSingle = 2,
    ESkillTag_HealMulti = 3,
}

public enum ESkillCastType
{
    ESkillCast_Normal = 0,
    ESkillCast_Direction = 1,
    ESkillCast_Position = 2,
    ESkillCast_LongPress = 3,
    ESkillCast_Position_Guide = 4,
}
