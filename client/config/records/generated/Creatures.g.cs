// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgCreatureSheet : WireRecord
{
    public int id;
    public int level = 1;
    public ECreatureType creature_type;
    public int monster_type = 1;
    public string script_name = "";
    public CfgCreatureClientInfo? client_info;
    public float radius = 0.5f;
    public float patrol_radius;
    public float warn_radius = 8f;
    public float chase_radius = 15f;
    public long walk_speed = 2000;
    public long run_speed = 4500;
    public int adapter_id;
    public int drop_adapter_id;
    public int disappear_sec = 2500;
    public EFightModeType fight_mode = (EFightModeType)4; // EFightMode_Peace
    public int race_id = 2;
    public ECreatureAttackType attack_type = (ECreatureAttackType)1; // ECreatureAttack_Passive
    public bool can_select = true;
    public bool skill_select = true;
    public bool can_attack = true;
    public string idle_ai = "";
    public string fight_ai = "";
    public int reset_state;
    public bool return_to_born;
    public bool keep_damage_after_fight;
    public int counter_id;
    public readonly List<CfgBuffListInfo> buff_list_info = [];
    public readonly List<CfgDieEventInfo> die_event_info = [];
    public CfgGatherData? gather_data;
    public CfgDynamicBlockInfo? dynamic_block;
    public bool can_ride;
    public string ride_buff = "";
    public int shop_id;
    public int forward_speed;
    public float interview_distance;
    public float interview_height = 3f;
    public bool can_interview = true;
    public int high_status;
    public bool broadcast_hatred;
    public string drive_cond = "";
    public CfgTeleportInfo? teleport_info;
    public int pickup_drop_id;
    public int map_show_type;
    public int robot_id;
    public long ap;
    public bool shengyin;
    public CfgCreatureActivity? actiity_config;
    public bool talk_stop;
    public CfgCreatureAIParam? ai_param;
    public CfgCreatureHomeland? homeland;
    public bool fix_height = true;
    public CfgCreatureForceField? force_field;
    public bool fight_forbid_player_revive;
    public CfgInteractInfo? interact_info;
    public int element_type;
    public bool simple = true;
    public EAdventureType adventure_type;
    public int adventure_id;
    public long suggest_power;
    public int tank_energy = 20;
    public int power_property_id;
    public bool challengeNPC;
    public bool hangup_monster;
    public int traffic_watch_id;
    public bool add_max_addition_level;
    public int material_drop_id;
    public int version;
    public bool search_all_enemy;
    public readonly List<CfgCreatureUniverseAdapter> universe_adapter = [];
    public int robot_mount_id;
    public float monster_efficiency;
    public bool fight_forbid_player_enter;
    public readonly List<ECompanionCardPropertyType> property_type = [];
    public int ext_sort_type;
    public int drop_role_adapter_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 3: level = reader.Int32(); break;
                case 4: creature_type = (ECreatureType)reader.Int32(); break;
                case 5: monster_type = reader.Int32(); break;
                case 6: script_name = reader.String(); break;
                case 7: client_info = reader.Record(client_info ?? new CfgCreatureClientInfo()); break;
                case 8: radius = reader.Float(); break;
                case 9: patrol_radius = reader.Float(); break;
                case 10: warn_radius = reader.Float(); break;
                case 11: chase_radius = reader.Float(); break;
                case 12: walk_speed = reader.Int64(); break;
                case 13: run_speed = reader.Int64(); break;
                case 14: adapter_id = reader.Int32(); break;
                case 15: drop_adapter_id = reader.Int32(); break;
                case 16: disappear_sec = reader.Int32(); break;
                case 17: fight_mode = (EFightModeType)reader.Int32(); break;
                case 18: race_id = reader.Int32(); break;
                case 19: attack_type = (ECreatureAttackType)reader.Int32(); break;
                case 20: can_select = reader.Bool(); break;
                case 21: skill_select = reader.Bool(); break;
                case 22: can_attack = reader.Bool(); break;
                case 23: idle_ai = reader.String(); break;
                case 24: fight_ai = reader.String(); break;
                case 25: reset_state = reader.Int32(); break;
                case 26: return_to_born = reader.Bool(); break;
                case 27: keep_damage_after_fight = reader.Bool(); break;
                case 29: counter_id = reader.Int32(); break;
                case 30: buff_list_info.Add(reader.Record(new CfgBuffListInfo())); break;
                case 31: die_event_info.Add(reader.Record(new CfgDieEventInfo())); break;
                case 32: gather_data = reader.Record(gather_data ?? new CfgGatherData()); break;
                case 33: dynamic_block = reader.Record(dynamic_block ?? new CfgDynamicBlockInfo()); break;
                case 34: can_ride = reader.Bool(); break;
                case 35: ride_buff = reader.String(); break;
                case 36: shop_id = reader.Int32(); break;
                case 37: forward_speed = reader.Int32(); break;
                case 38: interview_distance = reader.Float(); break;
                case 39: interview_height = reader.Float(); break;
                case 40: can_interview = reader.Bool(); break;
                case 41: high_status = reader.Int32(); break;
                case 42: broadcast_hatred = reader.Bool(); break;
                case 43: drive_cond = reader.String(); break;
                case 44: teleport_info = reader.Record(teleport_info ?? new CfgTeleportInfo()); break;
                case 45: pickup_drop_id = reader.Int32(); break;
                case 46: map_show_type = reader.Int32(); break;
                case 47: robot_id = reader.Int32(); break;
                case 48: ap = reader.Int64(); break;
                case 49: shengyin = reader.Bool(); break;
                case 50: actiity_config = reader.Record(actiity_config ?? new CfgCreatureActivity()); break;
                case 52: talk_stop = reader.Bool(); break;
                case 53: ai_param = reader.Record(ai_param ?? new CfgCreatureAIParam()); break;
                case 54: homeland = reader.Record(homeland ?? new CfgCreatureHomeland()); break;
                case 55: fix_height = reader.Bool(); break;
                case 56: force_field = reader.Record(force_field ?? new CfgCreatureForceField()); break;
                case 57: fight_forbid_player_revive = reader.Bool(); break;
                case 58: interact_info = reader.Record(interact_info ?? new CfgInteractInfo()); break;
                case 59: element_type = reader.Int32(); break;
                case 60: simple = reader.Bool(); break;
                case 61: adventure_type = (EAdventureType)reader.Int32(); break;
                case 62: adventure_id = reader.Int32(); break;
                case 63: suggest_power = reader.Int64(); break;
                case 64: tank_energy = reader.Int32(); break;
                case 65: power_property_id = reader.Int32(); break;
                case 66: challengeNPC = reader.Bool(); break;
                case 67: hangup_monster = reader.Bool(); break;
                case 68: traffic_watch_id = reader.Int32(); break;
                case 69: add_max_addition_level = reader.Bool(); break;
                case 70: material_drop_id = reader.Int32(); break;
                case 71: version = reader.Int32(); break;
                case 73: search_all_enemy = reader.Bool(); break;
                case 74: universe_adapter.Add(reader.Record(new CfgCreatureUniverseAdapter())); break;
                case 75: robot_mount_id = reader.Int32(); break;
                case 76: monster_efficiency = reader.Float(); break;
                case 77: fight_forbid_player_enter = reader.Bool(); break;
                case 78: reader.Enums(property_type); break;
                case 10001: ext_sort_type = reader.Int32(); break;
                case 10015: drop_role_adapter_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(3, level, 1);
        writer.Int32(4, (int)creature_type);
        writer.Int32(5, monster_type, 1);
        writer.String(6, script_name);
        writer.Record(7, client_info);
        writer.Float(8, radius, 0.5f);
        writer.Float(9, patrol_radius);
        writer.Float(10, warn_radius, 8f);
        writer.Float(11, chase_radius, 15f);
        writer.Int64(12, walk_speed, 2000);
        writer.Int64(13, run_speed, 4500);
        writer.Int32(14, adapter_id);
        writer.Int32(15, drop_adapter_id);
        writer.Int32(16, disappear_sec, 2500);
        writer.Int32(17, (int)fight_mode, 4);
        writer.Int32(18, race_id, 2);
        writer.Int32(19, (int)attack_type, 1);
        writer.Bool(20, can_select, true);
        writer.Bool(21, skill_select, true);
        writer.Bool(22, can_attack, true);
        writer.String(23, idle_ai);
        writer.String(24, fight_ai);
        writer.Int32(25, reset_state);
        writer.Bool(26, return_to_born);
        writer.Bool(27, keep_damage_after_fight);
        writer.Int32(29, counter_id);
        writer.Records(30, buff_list_info);
        writer.Records(31, die_event_info);
        writer.Record(32, gather_data);
        writer.Record(33, dynamic_block);
        writer.Bool(34, can_ride);
        writer.String(35, ride_buff);
        writer.Int32(36, shop_id);
        writer.Int32(37, forward_speed);
        writer.Float(38, interview_distance);
        writer.Float(39, interview_height, 3f);
        writer.Bool(40, can_interview, true);
        writer.Int32(41, high_status);
        writer.Bool(42, broadcast_hatred);
        writer.String(43, drive_cond);
        writer.Record(44, teleport_info);
        writer.Int32(45, pickup_drop_id);
        writer.Int32(46, map_show_type);
        writer.Int32(47, robot_id);
        writer.Int64(48, ap);
        writer.Bool(49, shengyin);
        writer.Record(50, actiity_config);
        writer.Bool(52, talk_stop);
        writer.Record(53, ai_param);
        writer.Record(54, homeland);
        writer.Bool(55, fix_height, true);
        writer.Record(56, force_field);
        writer.Bool(57, fight_forbid_player_revive);
        writer.Record(58, interact_info);
        writer.Int32(59, element_type);
        writer.Bool(60, simple, true);
        writer.Int32(61, (int)adventure_type);
        writer.Int32(62, adventure_id);
        writer.Int64(63, suggest_power);
        writer.Int32(64, tank_energy, 20);
        writer.Int32(65, power_property_id);
        writer.Bool(66, challengeNPC);
        writer.Bool(67, hangup_monster);
        writer.Int32(68, traffic_watch_id);
        writer.Bool(69, add_max_addition_level);
        writer.Int32(70, material_drop_id);
        writer.Int32(71, version);
        writer.Bool(73, search_all_enemy);
        writer.Records(74, universe_adapter);
        writer.Int32(75, robot_mount_id);
        writer.Float(76, monster_efficiency);
        writer.Bool(77, fight_forbid_player_enter);
        writer.Enums(78, property_type);
        writer.Int32(10001, ext_sort_type);
        writer.Int32(10015, drop_role_adapter_id);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureUniverseAdapter : WireRecord
{
    public int universe_id;
    public int adapter_id;
    public int drop_adapter_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: universe_id = reader.Int32(); break;
                case 2: adapter_id = reader.Int32(); break;
                case 3: drop_adapter_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, universe_id);
        writer.Int32(2, adapter_id);
        writer.Int32(3, drop_adapter_id);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureAIParam : WireRecord
{
    public float pursue_distance = 3f;
    public int patrol_path;
    public readonly List<CfgCreatureSkill> creature_skill = [];
    public float callhelp_distance;
    public bool keep_distance;
    public bool callhelp_response = true;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pursue_distance = reader.Float(); break;
                case 2: patrol_path = reader.Int32(); break;
                case 3: creature_skill.Add(reader.Record(new CfgCreatureSkill())); break;
                case 4: callhelp_distance = reader.Float(); break;
                case 5: keep_distance = reader.Bool(); break;
                case 6: callhelp_response = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, pursue_distance, 3f);
        writer.Int32(2, patrol_path);
        writer.Records(3, creature_skill);
        writer.Float(4, callhelp_distance);
        writer.Bool(5, keep_distance);
        writer.Bool(6, callhelp_response, true);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureActivity : WireRecord
{
    public int activity_id;
    public int no_times_notice_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: activity_id = reader.Int32(); break;
                case 2: no_times_notice_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, activity_id);
        writer.Int32(2, no_times_notice_id);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureSkill : WireRecord
{
    public int skill_id;
    public int skill_lv;
    public int initial_cd;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: skill_lv = reader.Int32(); break;
                case 3: initial_cd = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.Int32(2, skill_lv);
        writer.Int32(3, initial_cd);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureClientInfo : WireRecord
{
    public string show_name = "";
    public EHeadType head_type = (EHeadType)2; // EHead_NameOnly
    public string show_title = "";
    public int art_id;
    public int death_slow_time;
    public int mark_id;
    public int hp_bar_count = 5;
    public int attach_fx_id;
    public int born_fx_id;
    public int death_fx_id;
    public int hit_fx_id;
    public int bubble_id;
    public int xiuwei_level;
    public int zhanhun_ji;
    public int star;
    public CfgCreatureShowFightDamage? show_fight_damage;
    public int emoji_id;
    public bool special_view_show;
    public float death_delay;
    public float death_duration;
    public bool talk_rotate = true;
    public string title_bg_tex = "";
    public CfgCreatureClose? close_user;
    public CfgCreatureBubble? loop_bubble;
    public bool foot_cricle = true;
    public string brief_desc = "";
    public bool interact_pos;
    public bool always_show;
    public float max_alpha = 1f;
    public CfgCreatureTank? tank;
    public bool dialog_hide;
    public int touxian_level = -1;
    public int adventure_skill;
    public bool transform_hide_head;
    public readonly List<CfgCampMaterial> camp_material = [];
    public bool cross_server_show;
    public int cross_server_index = -1;
    public bool universe_show;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_name = reader.String(); break;
                case 2: head_type = (EHeadType)reader.Int32(); break;
                case 3: show_title = reader.String(); break;
                case 4: art_id = reader.Int32(); break;
                case 5: death_slow_time = reader.Int32(); break;
                case 6: mark_id = reader.Int32(); break;
                case 7: hp_bar_count = reader.Int32(); break;
                case 8: attach_fx_id = reader.Int32(); break;
                case 9: born_fx_id = reader.Int32(); break;
                case 10: death_fx_id = reader.Int32(); break;
                case 11: hit_fx_id = reader.Int32(); break;
                case 12: bubble_id = reader.Int32(); break;
                case 13: xiuwei_level = reader.Int32(); break;
                case 15: zhanhun_ji = reader.Int32(); break;
                case 16: star = reader.Int32(); break;
                case 17: show_fight_damage = reader.Record(show_fight_damage ?? new CfgCreatureShowFightDamage()); break;
                case 18: emoji_id = reader.Int32(); break;
                case 19: special_view_show = reader.Bool(); break;
                case 21: death_delay = reader.Float(); break;
                case 22: death_duration = reader.Float(); break;
                case 23: talk_rotate = reader.Bool(); break;
                case 24: title_bg_tex = reader.String(); break;
                case 25: close_user = reader.Record(close_user ?? new CfgCreatureClose()); break;
                case 26: loop_bubble = reader.Record(loop_bubble ?? new CfgCreatureBubble()); break;
                case 27: foot_cricle = reader.Bool(); break;
                case 28: brief_desc = reader.String(); break;
                case 29: interact_pos = reader.Bool(); break;
                case 30: always_show = reader.Bool(); break;
                case 31: max_alpha = reader.Float(); break;
                case 32: tank = reader.Record(tank ?? new CfgCreatureTank()); break;
                case 33: dialog_hide = reader.Bool(); break;
                case 34: touxian_level = reader.Int32(); break;
                case 35: adventure_skill = reader.Int32(); break;
                case 36: transform_hide_head = reader.Bool(); break;
                case 37: camp_material.Add(reader.Record(new CfgCampMaterial())); break;
                case 38: cross_server_show = reader.Bool(); break;
                case 39: cross_server_index = reader.Int32(); break;
                case 40: universe_show = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, show_name);
        writer.Int32(2, (int)head_type, 2);
        writer.String(3, show_title);
        writer.Int32(4, art_id);
        writer.Int32(5, death_slow_time);
        writer.Int32(6, mark_id);
        writer.Int32(7, hp_bar_count, 5);
        writer.Int32(8, attach_fx_id);
        writer.Int32(9, born_fx_id);
        writer.Int32(10, death_fx_id);
        writer.Int32(11, hit_fx_id);
        writer.Int32(12, bubble_id);
        writer.Int32(13, xiuwei_level);
        writer.Int32(15, zhanhun_ji);
        writer.Int32(16, star);
        writer.Record(17, show_fight_damage);
        writer.Int32(18, emoji_id);
        writer.Bool(19, special_view_show);
        writer.Float(21, death_delay);
        writer.Float(22, death_duration);
        writer.Bool(23, talk_rotate, true);
        writer.String(24, title_bg_tex);
        writer.Record(25, close_user);
        writer.Record(26, loop_bubble);
        writer.Bool(27, foot_cricle, true);
        writer.String(28, brief_desc);
        writer.Bool(29, interact_pos);
        writer.Bool(30, always_show);
        writer.Float(31, max_alpha, 1f);
        writer.Record(32, tank);
        writer.Bool(33, dialog_hide);
        writer.Int32(34, touxian_level, -1);
        writer.Int32(35, adventure_skill);
        writer.Bool(36, transform_hide_head);
        writer.Records(37, camp_material);
        writer.Bool(38, cross_server_show);
        writer.Int32(39, cross_server_index, -1);
        writer.Bool(40, universe_show);
        writer.Unknown(this);
    }
}

public partial class CfgCampMaterial : WireRecord
{
    public ECampType camp_type;
    public string material = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: camp_type = (ECampType)reader.Int32(); break;
                case 2: material = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)camp_type);
        writer.String(2, material);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureTank : WireRecord
{
    public int body_id;
    public int wheel_id;
    public int main_weapon_id;
    public int secondary_weapon_id;
    public bool is_tank;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: body_id = reader.Int32(); break;
                case 2: wheel_id = reader.Int32(); break;
                case 3: main_weapon_id = reader.Int32(); break;
                case 4: secondary_weapon_id = reader.Int32(); break;
                case 5: is_tank = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, body_id);
        writer.Int32(2, wheel_id);
        writer.Int32(3, main_weapon_id);
        writer.Int32(4, secondary_weapon_id);
        writer.Bool(5, is_tank);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureClose : WireRecord
{
    public float close_distance;
    public readonly List<CfgCloseEvent> close_event = [];
    public readonly List<CfgCloseEvent> away_event = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: close_distance = reader.Float(); break;
                case 2: close_event.Add(reader.Record(new CfgCloseEvent())); break;
                case 3: away_event.Add(reader.Record(new CfgCloseEvent())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, close_distance);
        writer.Records(2, close_event);
        writer.Records(3, away_event);
        writer.Unknown(this);
    }
}

public partial class CfgCloseEvent : WireRecord
{
    public ECloseEventType event_name;
    public string @params = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: event_name = (ECloseEventType)reader.Int32(); break;
                case 2: @params = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)event_name);
        writer.String(2, @params);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureBubble : WireRecord
{
    public int time_slot;
    public int show_distance;
    public readonly List<int> bubble_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: time_slot = reader.Int32(); break;
                case 2: show_distance = reader.Int32(); break;
                case 3: reader.Int32s(bubble_list); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, time_slot);
        writer.Int32(2, show_distance);
        writer.Int32s(3, bubble_list);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureShowFightDamage : WireRecord
{
    public bool is_show;
    public int type = 1;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: is_show = reader.Bool(); break;
                case 2: type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, is_show);
        writer.Int32(2, type, 1);
        writer.Unknown(this);
    }
}

public partial class CfgBuffListInfo : WireRecord
{
    public int buff_id;
    public int buff_lv;
    public int buff_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: buff_id = reader.Int32(); break;
                case 2: buff_lv = reader.Int32(); break;
                case 3: buff_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, buff_id);
        writer.Int32(2, buff_lv);
        writer.Int32(3, buff_time);
        writer.Unknown(this);
    }
}

public partial class CfgDieEventInfo : WireRecord
{
    public ECreatureEventType event_type;
    public int chance;
    public int param1;
    public int param2;
    public int param3;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: event_type = (ECreatureEventType)reader.Int32(); break;
                case 2: chance = reader.Int32(); break;
                case 3: param1 = reader.Int32(); break;
                case 4: param2 = reader.Int32(); break;
                case 5: param3 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)event_type);
        writer.Int32(2, chance);
        writer.Int32(3, param1);
        writer.Int32(4, param2);
        writer.Int32(5, param3);
        writer.Unknown(this);
    }
}

public partial class CfgDynamicBlockInfo : WireRecord
{
    public int block_type;
    public int param1;
    public int param2;
    public int param3;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: block_type = reader.Int32(); break;
                case 2: param1 = reader.Int32(); break;
                case 3: param2 = reader.Int32(); break;
                case 4: param3 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, block_type);
        writer.Int32(2, param1);
        writer.Int32(3, param2);
        writer.Int32(4, param3);
        writer.Unknown(this);
    }
}

public partial class CfgTeleportInfo : WireRecord
{
    public int scene_id;
    public int point_id;
    public int function_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: point_id = reader.Int32(); break;
                case 3: function_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Int32(2, point_id);
        writer.Int32(3, function_id);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureHomeland : WireRecord
{
    public EHomelandObjectType type;
    public int length;
    public int width;
    public int height;
    public CfgCreatureFarmland? farmland;
    public int growth_time;
    public int growth_id;
    public int cost_durability;
    public int destroy_error_notice;
    public string destroy_error_fx = "";
    public bool simple_object;
    public long tili;
    public int skill_id;
    public string head_icon = "";
    public string role_image = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = (EHomelandObjectType)reader.Int32(); break;
                case 2: length = reader.Int32(); break;
                case 3: width = reader.Int32(); break;
                case 4: height = reader.Int32(); break;
                case 5: farmland = reader.Record(farmland ?? new CfgCreatureFarmland()); break;
                case 6: growth_time = reader.Int32(); break;
                case 7: growth_id = reader.Int32(); break;
                case 8: cost_durability = reader.Int32(); break;
                case 9: destroy_error_notice = reader.Int32(); break;
                case 10: destroy_error_fx = reader.String(); break;
                case 11: simple_object = reader.Bool(); break;
                case 12: tili = reader.Int64(); break;
                case 13: skill_id = reader.Int32(); break;
                case 14: head_icon = reader.String(); break;
                case 15: role_image = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)type);
        writer.Int32(2, length);
        writer.Int32(3, width);
        writer.Int32(4, height);
        writer.Record(5, farmland);
        writer.Int32(6, growth_time);
        writer.Int32(7, growth_id);
        writer.Int32(8, cost_durability);
        writer.Int32(9, destroy_error_notice);
        writer.String(10, destroy_error_fx);
        writer.Bool(11, simple_object);
        writer.Int64(12, tili);
        writer.Int32(13, skill_id);
        writer.String(14, head_icon);
        writer.String(15, role_image);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureFarmland : WireRecord
{
    public int length;
    public int width;
    public int height;
    public readonly List<int> src_block = [];
    public string can_change_fx = "";
    public string can_not_change_fx = "";
    public int restore_block = 2;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: length = reader.Int32(); break;
                case 2: width = reader.Int32(); break;
                case 3: height = reader.Int32(); break;
                case 4: reader.Int32s(src_block); break;
                case 5: can_change_fx = reader.String(); break;
                case 6: can_not_change_fx = reader.String(); break;
                case 7: restore_block = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, length);
        writer.Int32(2, width);
        writer.Int32(3, height);
        writer.Int32s(4, src_block);
        writer.String(5, can_change_fx);
        writer.String(6, can_not_change_fx);
        writer.Int32(7, restore_block, 2);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureForceField : WireRecord
{
    public EForceFieldType type;
    public float inner_radius;
    public float outer_radius;
    public float sector_angle;
    public float length;
    public float width;
    public bool moveforward;
    public float speed;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = (EForceFieldType)reader.Int32(); break;
                case 2: inner_radius = reader.Float(); break;
                case 3: outer_radius = reader.Float(); break;
                case 4: sector_angle = reader.Float(); break;
                case 5: length = reader.Float(); break;
                case 6: width = reader.Float(); break;
                case 7: moveforward = reader.Bool(); break;
                case 8: speed = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)type);
        writer.Float(2, inner_radius);
        writer.Float(3, outer_radius);
        writer.Float(4, sector_angle);
        writer.Float(5, length);
        writer.Float(6, width);
        writer.Bool(7, moveforward);
        writer.Float(8, speed);
        writer.Unknown(this);
    }
}

public enum EHeadType
{
    EHead_None = 0,
    EHead_NPC = 1,
    EHead_NameOnly = 2,
    EHead_Boss = 3,
    EHead_Monster_Rare = 4,
    EHead_Monster = 5,
    EHead_Gather = 6,
    EHead_OnlyBubble = 7,
    EHead_WingMan = 8,
    EHead_XingXiaEnter = 9,
    EHead_Baitan = 10,
    EHead_Escort = 11,
    EHead_Bonfire = 12,
    EHead_Homeland = 13,
}

public enum ECreatureOpType
{
    ECreatureOp_None = 0,
    ECreatureOp_Gather = 1,
    ECreatureOp_Pick1 = 2,
    ECreatureOp_Pick2 = 3,
    ECreatureOp_Dialog = 4,
}

public enum ECloseEventType
{
    ECloseEvent_None = 0,
    ECloseEvent_Bubble = 1,
    ECloseEvent_Event = 2,
}

public enum ECreatureEventType
{
    ECreatureEvent_None = 0,
    ECreatureEvent_Create = 1,
}
