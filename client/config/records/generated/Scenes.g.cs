// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgScenePortalConfig : WireRecord
{
    public readonly List<CfgScenePortalInfo> scene = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene.Add(reader.Record(new CfgScenePortalInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, scene);
        writer.Unknown(this);
    }
}

public partial class CfgScenePortalInfo : WireRecord
{
    public int scene_id;
    public string name = "";
    public readonly List<CfgPortal> portal = [];
    public readonly List<CfgPortal> border_portal = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: name = reader.String(); break;
                case 3: portal.Add(reader.Record(new CfgPortal())); break;
                case 4: border_portal.Add(reader.Record(new CfgPortal())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.String(2, name);
        writer.Records(3, portal);
        writer.Records(4, border_portal);
        writer.Unknown(this);
    }
}

public partial class CfgPortal : WireRecord
{
    public int scene_id;
    public float posX;
    public float posY;
    public float posZ;
    public int weight;
    public int cross_server_index = -1;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: posX = reader.Float(); break;
                case 3: posY = reader.Float(); break;
                case 4: posZ = reader.Float(); break;
                case 5: weight = reader.Int32(); break;
                case 6: cross_server_index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Float(2, posX);
        writer.Float(3, posY);
        writer.Float(4, posZ);
        writer.Int32(5, weight);
        writer.Int32(6, cross_server_index, -1);
        writer.Unknown(this);
    }
}

public partial class CfgSceneSheet : WireRecord
{
    public int id;
    public int scene_level;
    public CfgSceneClient? client;
    public ESceneType scene_type = (ESceneType)1; // EScene_MainCity
    public string script_name = "";
    public string obs_file = "";
    public int scene_res_id;
    public int act_id;
    public int width;
    public int height;
    public int dungeon_task_list_id;
    public bool user_enable_nav_block;
    public float hide_head_distance = 20f;
    public bool can_revive;
    public bool can_auto_fight;
    public bool can_use_drug = true;
    public bool can_use_hp_pool = true;
    public bool can_ride;
    public bool allow_blink = true;
    public bool allow_change_talent = true;
    public bool forbid_kasichongsheng;
    public bool max_hp_enter;
    public bool forbid_all_skill;
    public bool enter_clear_skill_cd = true;
    public bool forbid_use_pet_skill;
    public bool send_statistics = true;
    public readonly List<CfgSceneSkill> scene_skill = [];
    public string enter_condition = "";
    public int min_enter_lv;
    public int max_enter_lv;
    public int min_world_level;
    public int team_member_max_cnt = 4;
    public int team_member_min_cnt;
    public bool allow_team_match = true;
    public bool pause_auto_match;
    public bool replace_team_robot = true;
    public bool ignore_team_relation;
    public bool new_protection;
    public bool level_adapt_flag;
    public ESceneLevelType solo_scene_level_type;
    public int damage_fix_type;
    public bool data_statistics;
    public bool allow_same_scene_enter = true;
    public bool use_player_pos;
    public bool leave_fake_player;
    public bool enter_fake_player;
    public float delay_time = 2f;
    public int dungeon_timeout;
    public bool allow_double_dongzuo = true;
    public int version_id = 1;
    public CfgBornRevive? born_revive;
    public CfgSceneAward? scene_award;
    public CfgMapCheck? map_check;
    public readonly List<CfgMarkInfos> marks = [];
    public CfgCreatures? creatures;
    public CfgMapAreaList? area_list;
    public CfgPathInfoList? path_list;
    public CfgPointList? point_list;
    public readonly List<CfgAreaNameInfo> area_names = [];
    public CfgClientMapAreaList? client_area_list;
    public bool tank_valid;
    public int init_tank_ap;
    public int tank_duration = 60;
    public bool allow_team_follow = true;
    public CfgBornPosition? pet_born_offset;
    public bool disconnect_leave_dungon;
    public bool ban_change_image_quality;
    public bool show_solo_win_result = true;
    public bool use_qinggong;
    public string qinggong_trigger = "";
    public readonly List<CfgSceneClientNpc> client_npc = [];
    public bool auto_pick_drop = true;
    public int shrink_ease_type = 5;
    public int max_dis_shrink_rate = 80;
    public bool distance_clear_aggro;
    public bool default_ride;
    public bool height_yield;
    public string height_map_file = "";
    public float hide_head_distance_player = 20f; // for scripts alone
    public bool hide_jump;
    public float hide_head_distance2 = 20f;
    public float hide_head_distance_player2 = 20f;
    public bool near_player_share_kill_task;
    public float share_kill_task_distance;
    public string enter_trigger = "";
    public bool allow_team_same_scene_follow;
    public readonly List<int> restricted_area_list = [];
    public float find_path_sampling_accuracy = 0.0001f;
    public bool is_universe;
    public bool disable_click_findway;
    public string scene_name_cehua = "";
    public int fight_companion_count;
    public int max_fight_companion_count;
    public string chunk_file = "";
    public bool flyable;
    public bool only_fly;
    public float fly_height_max;
    public float fly_height_min;
    public bool allow_change_skill_spec = true;
    public bool allow_change_dragon_skill = true;
    public int occu_spec_skill_type;
    public bool can_occu_revive;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: scene_level = reader.Int32(); break;
                case 3: client = reader.Record(client ?? new CfgSceneClient()); break;
                case 4: scene_type = (ESceneType)reader.Int32(); break;
                case 5: script_name = reader.String(); break;
                case 6: obs_file = reader.String(); break;
                case 7: scene_res_id = reader.Int32(); break;
                case 8: act_id = reader.Int32(); break;
                case 9: width = reader.Int32(); break;
                case 10: height = reader.Int32(); break;
                case 11: dungeon_task_list_id = reader.Int32(); break;
                case 12: user_enable_nav_block = reader.Bool(); break;
                case 16: hide_head_distance = reader.Float(); break;
                case 17: can_revive = reader.Bool(); break;
                case 18: can_auto_fight = reader.Bool(); break;
                case 19: can_use_drug = reader.Bool(); break;
                case 20: can_use_hp_pool = reader.Bool(); break;
                case 21: can_ride = reader.Bool(); break;
                case 22: allow_blink = reader.Bool(); break;
                case 23: allow_change_talent = reader.Bool(); break;
                case 24: forbid_kasichongsheng = reader.Bool(); break;
                case 25: max_hp_enter = reader.Bool(); break;
                case 27: forbid_all_skill = reader.Bool(); break;
                case 28: enter_clear_skill_cd = reader.Bool(); break;
                case 29: forbid_use_pet_skill = reader.Bool(); break;
                case 31: send_statistics = reader.Bool(); break;
                case 32: scene_skill.Add(reader.Record(new CfgSceneSkill())); break;
                case 33: enter_condition = reader.String(); break;
                case 34: min_enter_lv = reader.Int32(); break;
                case 35: max_enter_lv = reader.Int32(); break;
                case 36: min_world_level = reader.Int32(); break;
                case 37: team_member_max_cnt = reader.Int32(); break;
                case 38: team_member_min_cnt = reader.Int32(); break;
                case 39: allow_team_match = reader.Bool(); break;
                case 40: pause_auto_match = reader.Bool(); break;
                case 41: replace_team_robot = reader.Bool(); break;
                case 44: ignore_team_relation = reader.Bool(); break;
                case 45: new_protection = reader.Bool(); break;
                case 46: level_adapt_flag = reader.Bool(); break;
                case 47: solo_scene_level_type = (ESceneLevelType)reader.Int32(); break;
                case 49: damage_fix_type = reader.Int32(); break;
                case 50: data_statistics = reader.Bool(); break;
                case 51: allow_same_scene_enter = reader.Bool(); break;
                case 52: use_player_pos = reader.Bool(); break;
                case 54: leave_fake_player = reader.Bool(); break;
                case 55: enter_fake_player = reader.Bool(); break;
                case 56: delay_time = reader.Float(); break;
                case 59: dungeon_timeout = reader.Int32(); break;
                case 62: allow_double_dongzuo = reader.Bool(); break;
                case 63: version_id = reader.Int32(); break;
                case 64: born_revive = reader.Record(born_revive ?? new CfgBornRevive()); break;
                case 65: scene_award = reader.Record(scene_award ?? new CfgSceneAward()); break;
                case 66: map_check = reader.Record(map_check ?? new CfgMapCheck()); break;
                case 67: marks.Add(reader.Record(new CfgMarkInfos())); break;
                case 68: creatures = reader.Record(creatures ?? new CfgCreatures()); break;
                case 69: area_list = reader.Record(area_list ?? new CfgMapAreaList()); break;
                case 70: path_list = reader.Record(path_list ?? new CfgPathInfoList()); break;
                case 71: point_list = reader.Record(point_list ?? new CfgPointList()); break;
                case 72: area_names.Add(reader.Record(new CfgAreaNameInfo())); break;
                case 73: client_area_list = reader.Record(client_area_list ?? new CfgClientMapAreaList()); break;
                case 74: tank_valid = reader.Bool(); break;
                case 75: init_tank_ap = reader.Int32(); break;
                case 76: tank_duration = reader.Int32(); break;
                case 77: allow_team_follow = reader.Bool(); break;
                case 78: pet_born_offset = reader.Record(pet_born_offset ?? new CfgBornPosition()); break;
                case 79: disconnect_leave_dungon = reader.Bool(); break;
                case 80: ban_change_image_quality = reader.Bool(); break;
                case 81: show_solo_win_result = reader.Bool(); break;
                case 82: use_qinggong = reader.Bool(); break;
                case 83: qinggong_trigger = reader.String(); break;
                case 84: client_npc.Add(reader.Record(new CfgSceneClientNpc())); break;
                case 85: auto_pick_drop = reader.Bool(); break;
                case 86: shrink_ease_type = reader.Int32(); break;
                case 87: max_dis_shrink_rate = reader.Int32(); break;
                case 92: distance_clear_aggro = reader.Bool(); break;
                case 93: default_ride = reader.Bool(); break;
                case 94: height_yield = reader.Bool(); break;
                case 95: height_map_file = reader.String(); break;
                case 96: hide_head_distance_player = reader.Float(); break;
                case 97: hide_jump = reader.Bool(); break;
                case 98: hide_head_distance2 = reader.Float(); break;
                case 99: hide_head_distance_player2 = reader.Float(); break;
                case 100: near_player_share_kill_task = reader.Bool(); break;
                case 101: share_kill_task_distance = reader.Float(); break;
                case 102: enter_trigger = reader.String(); break;
                case 103: allow_team_same_scene_follow = reader.Bool(); break;
                case 104: reader.Int32s(restricted_area_list); break;
                case 105: find_path_sampling_accuracy = reader.Float(); break;
                case 106: is_universe = reader.Bool(); break;
                case 107: disable_click_findway = reader.Bool(); break;
                case 999: scene_name_cehua = reader.String(); break;
                case 1000: fight_companion_count = reader.Int32(); break;
                case 1001: max_fight_companion_count = reader.Int32(); break;
                case 1002: chunk_file = reader.String(); break;
                case 1003: flyable = reader.Bool(); break;
                case 1004: only_fly = reader.Bool(); break;
                case 1005: fly_height_max = reader.Float(); break;
                case 1006: fly_height_min = reader.Float(); break;
                case 1007: allow_change_skill_spec = reader.Bool(); break;
                case 1008: allow_change_dragon_skill = reader.Bool(); break;
                case 1009: occu_spec_skill_type = reader.Int32(); break;
                case 1110: can_occu_revive = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, scene_level);
        writer.Record(3, client);
        writer.Int32(4, (int)scene_type, 1);
        writer.String(5, script_name);
        writer.String(6, obs_file);
        writer.Int32(7, scene_res_id);
        writer.Int32(8, act_id);
        writer.Int32(9, width);
        writer.Int32(10, height);
        writer.Int32(11, dungeon_task_list_id);
        writer.Bool(12, user_enable_nav_block);
        writer.Float(16, hide_head_distance, 20f);
        writer.Bool(17, can_revive);
        writer.Bool(18, can_auto_fight);
        writer.Bool(19, can_use_drug, true);
        writer.Bool(20, can_use_hp_pool, true);
        writer.Bool(21, can_ride);
        writer.Bool(22, allow_blink, true);
        writer.Bool(23, allow_change_talent, true);
        writer.Bool(24, forbid_kasichongsheng);
        writer.Bool(25, max_hp_enter);
        writer.Bool(27, forbid_all_skill);
        writer.Bool(28, enter_clear_skill_cd, true);
        writer.Bool(29, forbid_use_pet_skill);
        writer.Bool(31, send_statistics, true);
        writer.Records(32, scene_skill);
        writer.String(33, enter_condition);
        writer.Int32(34, min_enter_lv);
        writer.Int32(35, max_enter_lv);
        writer.Int32(36, min_world_level);
        writer.Int32(37, team_member_max_cnt, 4);
        writer.Int32(38, team_member_min_cnt);
        writer.Bool(39, allow_team_match, true);
        writer.Bool(40, pause_auto_match);
        writer.Bool(41, replace_team_robot, true);
        writer.Bool(44, ignore_team_relation);
        writer.Bool(45, new_protection);
        writer.Bool(46, level_adapt_flag);
        writer.Int32(47, (int)solo_scene_level_type);
        writer.Int32(49, damage_fix_type);
        writer.Bool(50, data_statistics);
        writer.Bool(51, allow_same_scene_enter, true);
        writer.Bool(52, use_player_pos);
        writer.Bool(54, leave_fake_player);
        writer.Bool(55, enter_fake_player);
        writer.Float(56, delay_time, 2f);
        writer.Int32(59, dungeon_timeout);
        writer.Bool(62, allow_double_dongzuo, true);
        writer.Int32(63, version_id, 1);
        writer.Record(64, born_revive);
        writer.Record(65, scene_award);
        writer.Record(66, map_check);
        writer.Records(67, marks);
        writer.Record(68, creatures);
        writer.Record(69, area_list);
        writer.Record(70, path_list);
        writer.Record(71, point_list);
        writer.Records(72, area_names);
        writer.Record(73, client_area_list);
        writer.Bool(74, tank_valid);
        writer.Int32(75, init_tank_ap);
        writer.Int32(76, tank_duration, 60);
        writer.Bool(77, allow_team_follow, true);
        writer.Record(78, pet_born_offset);
        writer.Bool(79, disconnect_leave_dungon);
        writer.Bool(80, ban_change_image_quality);
        writer.Bool(81, show_solo_win_result, true);
        writer.Bool(82, use_qinggong);
        writer.String(83, qinggong_trigger);
        writer.Records(84, client_npc);
        writer.Bool(85, auto_pick_drop, true);
        writer.Int32(86, shrink_ease_type, 5);
        writer.Int32(87, max_dis_shrink_rate, 80);
        writer.Bool(92, distance_clear_aggro);
        writer.Bool(93, default_ride);
        writer.Bool(94, height_yield);
        writer.String(95, height_map_file);
        writer.Float(96, hide_head_distance_player, 20f);
        writer.Bool(97, hide_jump);
        writer.Float(98, hide_head_distance2, 20f);
        writer.Float(99, hide_head_distance_player2, 20f);
        writer.Bool(100, near_player_share_kill_task);
        writer.Float(101, share_kill_task_distance);
        writer.String(102, enter_trigger);
        writer.Bool(103, allow_team_same_scene_follow);
        writer.Int32s(104, restricted_area_list);
        writer.Float(105, find_path_sampling_accuracy, 0.0001f);
        writer.Bool(106, is_universe);
        writer.Bool(107, disable_click_findway);
        writer.String(999, scene_name_cehua);
        writer.Int32(1000, fight_companion_count);
        writer.Int32(1001, max_fight_companion_count);
        writer.String(1002, chunk_file);
        writer.Bool(1003, flyable);
        writer.Bool(1004, only_fly);
        writer.Float(1005, fly_height_max);
        writer.Float(1006, fly_height_min);
        writer.Bool(1007, allow_change_skill_spec, true);
        writer.Bool(1008, allow_change_dragon_skill, true);
        writer.Int32(1009, occu_spec_skill_type);
        writer.Bool(1110, can_occu_revive);
        writer.Unknown(this);
    }
}

public partial class CfgBornRevive : WireRecord
{
    public int spawn_point_id = 1000;
    public float protect_height;
    public readonly List<CfgSceneBornPoint> born_point = [];
    public string protect_height_func = "";
    public bool use_revive_huicheng;
    public int good_spawn_point_id = 1000;
    public int evil_spawn_point_id = 1000;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: spawn_point_id = reader.Int32(); break;
                case 6: protect_height = reader.Float(); break;
                case 7: born_point.Add(reader.Record(new CfgSceneBornPoint())); break;
                case 8: protect_height_func = reader.String(); break;
                case 9: use_revive_huicheng = reader.Bool(); break;
                case 10: good_spawn_point_id = reader.Int32(); break;
                case 11: evil_spawn_point_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, spawn_point_id, 1000);
        writer.Float(6, protect_height);
        writer.Records(7, born_point);
        writer.String(8, protect_height_func);
        writer.Bool(9, use_revive_huicheng);
        writer.Int32(10, good_spawn_point_id, 1000);
        writer.Int32(11, evil_spawn_point_id, 1000);
        writer.Unknown(this);
    }
}

public partial class CfgSceneAward : WireRecord
{
    public string team_drop = "";
    public readonly List<CfgSceneLeaderAward> leader_award = [];
    public int add_friend_loot;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 85: team_drop = reader.String(); break;
                case 86: leader_award.Add(reader.Record(new CfgSceneLeaderAward())); break;
                case 98: add_friend_loot = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(85, team_drop);
        writer.Records(86, leader_award);
        writer.Int32(98, add_friend_loot);
        writer.Unknown(this);
    }
}

public partial class CfgSceneSkill : WireRecord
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

public partial class CfgSceneLeaderAward : WireRecord
{
    public int min_role_level;
    public int max_role_level;
    public string award = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_role_level = reader.Int32(); break;
                case 2: max_role_level = reader.Int32(); break;
                case 3: award = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_role_level);
        writer.Int32(2, max_role_level);
        writer.String(3, award);
        writer.Unknown(this);
    }
}

public partial class CfgPoint : WireRecord
{
    public int point_id;
    public float x;
    public float y;
    public float z;
    public float angle;
    public string nick_name = "";
    public int group_id;
    public string group_nick_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: point_id = reader.Int32(); break;
                case 2: x = reader.Float(); break;
                case 3: y = reader.Float(); break;
                case 4: z = reader.Float(); break;
                case 5: angle = reader.Float(); break;
                case 6: nick_name = reader.String(); break;
                case 7: group_id = reader.Int32(); break;
                case 8: group_nick_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, point_id);
        writer.Float(2, x);
        writer.Float(3, y);
        writer.Float(4, z);
        writer.Float(5, angle);
        writer.String(6, nick_name);
        writer.Int32(7, group_id);
        writer.String(8, group_nick_name);
        writer.Unknown(this);
    }
}

public partial class CfgPointList : WireRecord
{
    public readonly List<CfgPoint> point_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: point_list.Add(reader.Record(new CfgPoint())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, point_list);
        writer.Unknown(this);
    }
}

public partial class CfgPathNode : WireRecord
{
    public float x;
    public float y;
    public float z;
    public string callback_func = "";
    public long stay_time;
    public int bubble_id;
    public int afx_id;
    public float range;
    public float cross_line_angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Float(); break;
                case 2: y = reader.Float(); break;
                case 3: z = reader.Float(); break;
                case 4: callback_func = reader.String(); break;
                case 5: stay_time = reader.Int64(); break;
                case 6: bubble_id = reader.Int32(); break;
                case 7: afx_id = reader.Int32(); break;
                case 8: range = reader.Float(); break;
                case 9: cross_line_angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, x);
        writer.Float(2, y);
        writer.Float(3, z);
        writer.String(4, callback_func);
        writer.Int64(5, stay_time);
        writer.Int32(6, bubble_id);
        writer.Int32(7, afx_id);
        writer.Float(8, range);
        writer.Float(9, cross_line_angle);
        writer.Unknown(this);
    }
}

public partial class CfgPathInfo : WireRecord
{
    public int path_id;
    public readonly List<CfgPathNode> path_node = [];
    public int formation_id;
    public readonly List<CfgPatrolCreature> patrol_creature = [];
    public CfgBornPosition? born_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: path_id = reader.Int32(); break;
                case 2: path_node.Add(reader.Record(new CfgPathNode())); break;
                case 3: formation_id = reader.Int32(); break;
                case 4: patrol_creature.Add(reader.Record(new CfgPatrolCreature())); break;
                case 5: born_pos = reader.Record(born_pos ?? new CfgBornPosition()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, path_id);
        writer.Records(2, path_node);
        writer.Int32(3, formation_id);
        writer.Records(4, patrol_creature);
        writer.Record(5, born_pos);
        writer.Unknown(this);
    }
}

public partial class CfgPathInfoList : WireRecord
{
    public readonly List<CfgPathInfo> path = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: path.Add(reader.Record(new CfgPathInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, path);
        writer.Unknown(this);
    }
}

public partial class CfgSceneMiniMap : WireRecord
{
    public string minimap = "";
    public float hud_map_scalling = 1f;
    public int mini_width = 512;
    public int mini_height = 512;
    public float mini_offest_width;
    public float mini_offest_height;
    public readonly List<CfgMarkInfos> marks = [];
    public bool is_forbid_open_area_map;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 7: minimap = reader.String(); break;
                case 28: hud_map_scalling = reader.Float(); break;
                case 64: mini_width = reader.Int32(); break;
                case 65: mini_height = reader.Int32(); break;
                case 66: mini_offest_width = reader.Float(); break;
                case 67: mini_offest_height = reader.Float(); break;
                case 200: marks.Add(reader.Record(new CfgMarkInfos())); break;
                case 201: is_forbid_open_area_map = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(7, minimap);
        writer.Float(28, hud_map_scalling, 1f);
        writer.Int32(64, mini_width, 512);
        writer.Int32(65, mini_height, 512);
        writer.Float(66, mini_offest_width);
        writer.Float(67, mini_offest_height);
        writer.Records(200, marks);
        writer.Bool(201, is_forbid_open_area_map);
        writer.Unknown(this);
    }
}

public partial class CfgSceneClient : WireRecord
{
    public string scene_name = "";
    public string scene_res = "";
    public bool shuibowen_scene;
    public string scene_description = "";
    public int music_id;
    public int cinema_id;
    public string camera_name = "Normal";
    public string ride_camera_name = "";
    public bool force_free_camera;
    public float show_distance = 28f;
    public float delta_distance = 4f;
    public float camera_far_clip_plane = 1000f;
    public float camera_view_dis; // for scripts alone
    public bool user_enable_rigidbody = true;
    public bool always_show_hud;
    public bool show_uk;
    public int default_statistics;
    public float hp_ui_player_y;
    public float hp_ui_creature_y;
    public bool player_head_hide;
    public bool range_select;
    public float select_radius = 1f;
    public bool whether_show_countdown;
    public bool close_auto_fight;
    public int target_sort_id; // for scripts alone
    public bool can_auto_gather;
    public EHangupType hangup_type = (EHangupType)1; // EHangup_AllScene
    public bool is_forbid_joystick_move;
    public readonly List<string> disable_obj = [];
    public bool disable_facade;
    public bool disable_user_facade;
    public readonly List<string> disable_fx_visiable = []; // effects of the resource that don't play here
    public CfgSceneMiniMap? minimap;
    public readonly List<string> preload_fx_res = [];
    public readonly List<int> preload_cinema_id = [];
    public readonly List<CfgScenePreloadFx> preload_fx = [];
    public string tank_camera_name = "";
    public string audio_snapshot = "";
    public ESceneForceFightUI fight_ui;
    public ESceneResType scene_res_type;
    public string map_type = "";
    public int fly_mode;
    public bool first_autofight;
    public string lighting_name = "";
    public readonly List<CfgSceneWeather> weather = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_name = reader.String(); break;
                case 2: scene_res = reader.String(); break;
                case 3: shuibowen_scene = reader.Bool(); break;
                case 4: scene_description = reader.String(); break;
                case 5: music_id = reader.Int32(); break;
                case 6: cinema_id = reader.Int32(); break;
                case 7: camera_name = reader.String(); break;
                case 8: ride_camera_name = reader.String(); break;
                case 9: force_free_camera = reader.Bool(); break;
                case 10: show_distance = reader.Float(); break;
                case 11: delta_distance = reader.Float(); break;
                case 12: camera_far_clip_plane = reader.Float(); break;
                case 13: camera_view_dis = reader.Float(); break;
                case 16: user_enable_rigidbody = reader.Bool(); break;
                case 17: always_show_hud = reader.Bool(); break;
                case 18: show_uk = reader.Bool(); break;
                case 19: default_statistics = reader.Int32(); break;
                case 20: hp_ui_player_y = reader.Float(); break;
                case 21: hp_ui_creature_y = reader.Float(); break;
                case 22: player_head_hide = reader.Bool(); break;
                case 23: range_select = reader.Bool(); break;
                case 24: select_radius = reader.Float(); break;
                case 25: whether_show_countdown = reader.Bool(); break;
                case 27: close_auto_fight = reader.Bool(); break;
                case 28: target_sort_id = reader.Int32(); break;
                case 29: can_auto_gather = reader.Bool(); break;
                case 30: hangup_type = (EHangupType)reader.Int32(); break;
                case 31: is_forbid_joystick_move = reader.Bool(); break;
                case 32: disable_obj.Add(reader.String()); break;
                case 33: disable_facade = reader.Bool(); break;
                case 34: disable_user_facade = reader.Bool(); break;
                case 35: disable_fx_visiable.Add(reader.String()); break;
                case 36: minimap = reader.Record(minimap ?? new CfgSceneMiniMap()); break;
                case 37: preload_fx_res.Add(reader.String()); break;
                case 38: reader.Int32s(preload_cinema_id); break;
                case 39: preload_fx.Add(reader.Record(new CfgScenePreloadFx())); break;
                case 40: tank_camera_name = reader.String(); break;
                case 41: audio_snapshot = reader.String(); break;
                case 42: fight_ui = (ESceneForceFightUI)reader.Int32(); break;
                case 54: scene_res_type = (ESceneResType)reader.Int32(); break;
                case 1000: map_type = reader.String(); break;
                case 1001: fly_mode = reader.Int32(); break;
                case 1002: first_autofight = reader.Bool(); break;
                case 1003: lighting_name = reader.String(); break;
                case 1004: weather.Add(reader.Record(new CfgSceneWeather())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, scene_name);
        writer.String(2, scene_res);
        writer.Bool(3, shuibowen_scene);
        writer.String(4, scene_description);
        writer.Int32(5, music_id);
        writer.Int32(6, cinema_id);
        writer.String(7, camera_name, "Normal");
        writer.String(8, ride_camera_name);
        writer.Bool(9, force_free_camera);
        writer.Float(10, show_distance, 28f);
        writer.Float(11, delta_distance, 4f);
        writer.Float(12, camera_far_clip_plane, 1000f);
        writer.Float(13, camera_view_dis);
        writer.Bool(16, user_enable_rigidbody, true);
        writer.Bool(17, always_show_hud);
        writer.Bool(18, show_uk);
        writer.Int32(19, default_statistics);
        writer.Float(20, hp_ui_player_y);
        writer.Float(21, hp_ui_creature_y);
        writer.Bool(22, player_head_hide);
        writer.Bool(23, range_select);
        writer.Float(24, select_radius, 1f);
        writer.Bool(25, whether_show_countdown);
        writer.Bool(27, close_auto_fight);
        writer.Int32(28, target_sort_id);
        writer.Bool(29, can_auto_gather);
        writer.Int32(30, (int)hangup_type, 1);
        writer.Bool(31, is_forbid_joystick_move);
        writer.Strings(32, disable_obj);
        writer.Bool(33, disable_facade);
        writer.Bool(34, disable_user_facade);
        writer.Strings(35, disable_fx_visiable);
        writer.Record(36, minimap);
        writer.Strings(37, preload_fx_res);
        writer.Int32s(38, preload_cinema_id);
        writer.Records(39, preload_fx);
        writer.String(40, tank_camera_name);
        writer.String(41, audio_snapshot);
        writer.Int32(42, (int)fight_ui);
        writer.Int32(54, (int)scene_res_type);
        writer.String(1000, map_type);
        writer.Int32(1001, fly_mode);
        writer.Bool(1002, first_autofight);
        writer.String(1003, lighting_name);
        writer.Records(1004, weather);
        writer.Unknown(this);
    }
}

public partial class CfgSceneWeather : WireRecord
{
    public EWeatherType weather_type;
    public int environ_sound_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weather_type = (EWeatherType)reader.Int32(); break;
                case 2: environ_sound_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)weather_type);
        writer.Int32(2, environ_sound_id);
        writer.Unknown(this);
    }
}

public partial class CfgMarkInfos : WireRecord
{
    public int marks_id;
    public string name = "";
    public readonly List<CfgMarkInfo> mark = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: marks_id = reader.Int32(); break;
                case 2: name = reader.String(); break;
                case 3: mark.Add(reader.Record(new CfgMarkInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, marks_id);
        writer.String(2, name);
        writer.Records(3, mark);
        writer.Unknown(this);
    }
}

public partial class CfgMarkInfo : WireRecord
{
    public string name = "";
    public string quick_name = "";
    public string areamap_pos = "";
    public int min_level;
    public int max_level;
    public string describe = "";
    public int mark_id;
    public int npc_id;
    public int element_type;
    public int min_defense;
    public int handle_defense;
    public string npc_desc = "";
    public int show_level;
    public readonly List<CfgMarkDetail> detail = [];
    public bool sp_flag;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: quick_name = reader.String(); break;
                case 3: areamap_pos = reader.String(); break;
                case 4: min_level = reader.Int32(); break;
                case 5: max_level = reader.Int32(); break;
                case 6: describe = reader.String(); break;
                case 8: mark_id = reader.Int32(); break;
                case 9: npc_id = reader.Int32(); break;
                case 10: element_type = reader.Int32(); break;
                case 11: min_defense = reader.Int32(); break;
                case 12: handle_defense = reader.Int32(); break;
                case 13: npc_desc = reader.String(); break;
                case 14: show_level = reader.Int32(); break;
                case 16: detail.Add(reader.Record(new CfgMarkDetail())); break;
                case 17: sp_flag = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.String(2, quick_name);
        writer.String(3, areamap_pos);
        writer.Int32(4, min_level);
        writer.Int32(5, max_level);
        writer.String(6, describe);
        writer.Int32(8, mark_id);
        writer.Int32(9, npc_id);
        writer.Int32(10, element_type);
        writer.Int32(11, min_defense);
        writer.Int32(12, handle_defense);
        writer.String(13, npc_desc);
        writer.Int32(14, show_level);
        writer.Records(16, detail);
        writer.Bool(17, sp_flag);
        writer.Unknown(this);
    }
}

public partial class CfgMarkDetail : WireRecord
{
    public EHangupPointType point_type;
    public readonly List<int> points = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: point_type = (EHangupPointType)reader.Int32(); break;
                case 2: reader.Int32s(points); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)point_type);
        writer.Int32s(2, points);
        writer.Unknown(this);
    }
}

public partial class CfgAreaNameInfo : WireRecord
{
    public string name = "";
    public float x;
    public float y;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: x = reader.Float(); break;
                case 3: y = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Float(2, x);
        writer.Float(3, y);
        writer.Unknown(this);
    }
}

public partial class CfgMapCheck : WireRecord
{
    public int no_check_redname;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: no_check_redname = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, no_check_redname);
        writer.Unknown(this);
    }
}

public partial class CfgCreatures : WireRecord
{
    public readonly List<CfgCreatureInfo> creature = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: creature.Add(reader.Record(new CfgCreatureInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, creature);
        writer.Unknown(this);
    }
}

public partial class CfgCreatureInfo : WireRecord
{
    public int id;
    public string show_name = "";
    public int sheet_id;
    public CfgBornPosition? born_pos;
    public float angle;
    public int tp_scene_id;
    public bool fly;
    public EUnitedKingdomType uk_type;
    public string nick_name = "";
    public string group_nick_name = "";
    public float scale_rate = 1f;
    public int fsm_id;
    public string idle_ai = "";
    public string fight_ai = "";
    public bool search_first;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 3: show_name = reader.String(); break;
                case 4: sheet_id = reader.Int32(); break;
                case 6: born_pos = reader.Record(born_pos ?? new CfgBornPosition()); break;
                case 7: angle = reader.Float(); break;
                case 11: tp_scene_id = reader.Int32(); break;
                case 14: fly = reader.Bool(); break;
                case 16: uk_type = (EUnitedKingdomType)reader.Int32(); break;
                case 17: nick_name = reader.String(); break;
                case 18: group_nick_name = reader.String(); break;
                case 19: scale_rate = reader.Float(); break;
                case 20: fsm_id = reader.Int32(); break;
                case 21: idle_ai = reader.String(); break;
                case 22: fight_ai = reader.String(); break;
                case 24: search_first = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(3, show_name);
        writer.Int32(4, sheet_id);
        writer.Record(6, born_pos);
        writer.Float(7, angle);
        writer.Int32(11, tp_scene_id);
        writer.Bool(14, fly);
        writer.Int32(16, (int)uk_type);
        writer.String(17, nick_name);
        writer.String(18, group_nick_name);
        writer.Float(19, scale_rate, 1f);
        writer.Int32(20, fsm_id);
        writer.String(21, idle_ai);
        writer.String(22, fight_ai);
        writer.Bool(24, search_first);
        writer.Unknown(this);
    }
}

public partial class CfgBornPosition : WireRecord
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

public partial class CfgMapAreaList : WireRecord
{
    public readonly List<CfgMapAreaInfo> area_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: area_info.Add(reader.Record(new CfgMapAreaInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, area_info);
        writer.Unknown(this);
    }
}

public partial class CfgMapAreaInfo : WireRecord
{
    public int area_id;
    public int area_race_id;
    public string area_shape = "";
    public float min_x;
    public float max_x;
    public float min_z;
    public float max_z;
    public string circle_center = "";
    public float radius;
    public EUnitedKingdomType uk_type;
    public string nick_name = "";
    public readonly List<int> forbid_fight_mode = [];
    public int fallback_fight_mode;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: area_id = reader.Int32(); break;
                case 2: area_race_id = reader.Int32(); break;
                case 6: area_shape = reader.String(); break;
                case 7: min_x = reader.Float(); break;
                case 8: max_x = reader.Float(); break;
                case 9: min_z = reader.Float(); break;
                case 10: max_z = reader.Float(); break;
                case 11: circle_center = reader.String(); break;
                case 12: radius = reader.Float(); break;
                case 15: uk_type = (EUnitedKingdomType)reader.Int32(); break;
                case 16: nick_name = reader.String(); break;
                case 17: reader.Int32s(forbid_fight_mode); break;
                case 18: fallback_fight_mode = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, area_id);
        writer.Int32(2, area_race_id);
        writer.String(6, area_shape);
        writer.Float(7, min_x);
        writer.Float(8, max_x);
        writer.Float(9, min_z);
        writer.Float(10, max_z);
        writer.String(11, circle_center);
        writer.Float(12, radius);
        writer.Int32(15, (int)uk_type);
        writer.String(16, nick_name);
        writer.Int32s(17, forbid_fight_mode);
        writer.Int32(18, fallback_fight_mode);
        writer.Unknown(this);
    }
}

public partial class CfgClientMapAreaList : WireRecord
{
    public readonly List<CfgClientMapAreaInfo> client_area_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: client_area_info.Add(reader.Record(new CfgClientMapAreaInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, client_area_info);
        writer.Unknown(this);
    }
}

public partial class CfgClientMapAreaInfo : WireRecord
{
    public int area_id;
    public string area_shape = "";
    public readonly List<string> point = [];
    public string circle_center = "";
    private Vector3? m_circle_center_pos;
    public Vector3 circle_center_pos => m_circle_center_pos ??= CfgUtils.Str2Vec3(circle_center);
    private Vector3? m_CircleCenter;
    public Vector3 CircleCenter => m_CircleCenter ??= CfgUtils.Str2Vec3(circle_center);
    public float radius;
    public readonly List<CfgClientAreaEvent> client_area_event = [];
    public int level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: area_id = reader.Int32(); break;
                case 2: area_shape = reader.String(); break;
                case 3: point.Add(reader.String()); break;
                case 4: circle_center = reader.String(); break;
                case 5: radius = reader.Float(); break;
                case 6: client_area_event.Add(reader.Record(new CfgClientAreaEvent())); break;
                case 7: level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, area_id);
        writer.String(2, area_shape);
        writer.Strings(3, point);
        writer.String(4, circle_center);
        writer.Float(5, radius);
        writer.Records(6, client_area_event);
        writer.Int32(7, level);
        writer.Unknown(this);
    }
}

public partial class CfgClientAreaEvent : WireRecord
{
    public int trigger_event;
    public string param = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: trigger_event = reader.Int32(); break;
                case 2: param = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, trigger_event);
        writer.String(2, param);
        writer.Unknown(this);
    }
}

public partial class CfgScenePreloadFx : WireRecord
{
    public int occ;
    public readonly List<string> fx_res = [];
    public readonly List<CfgScenePreloadWeaponFx> weapon_fx = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: fx_res.Add(reader.String()); break;
                case 3: weapon_fx.Add(reader.Record(new CfgScenePreloadWeaponFx())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.Strings(2, fx_res);
        writer.Records(3, weapon_fx);
        writer.Unknown(this);
    }
}

public partial class CfgScenePreloadWeaponFx : WireRecord
{
    public int weapon_occu;
    public readonly List<string> fx_res = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weapon_occu = reader.Int32(); break;
                case 2: fx_res.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weapon_occu);
        writer.Strings(2, fx_res);
        writer.Unknown(this);
    }
}

public partial class CfgPatrolCreature : WireRecord
{
    public int slot_id;
    public CfgCreatureInfo? creature;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: creature = reader.Record(creature ?? new CfgCreatureInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Record(2, creature);
        writer.Unknown(this);
    }
}

public partial class CfgSceneBornPoint : WireRecord
{
    public int index;
    public int point_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: point_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.Int32(2, point_id);
        writer.Unknown(this);
    }
}

public partial class CfgSceneClientNpcPathNode : WireRecord
{
    public float x;
    public float y;
    public float z;
    public int bubble_id;
    public int afx_id;
    public int stay_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Float(); break;
                case 2: y = reader.Float(); break;
                case 3: z = reader.Float(); break;
                case 4: bubble_id = reader.Int32(); break;
                case 5: afx_id = reader.Int32(); break;
                case 6: stay_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, x);
        writer.Float(2, y);
        writer.Float(3, z);
        writer.Int32(4, bubble_id);
        writer.Int32(5, afx_id);
        writer.Int32(6, stay_time);
        writer.Unknown(this);
    }
}

public partial class CfgSceneClientNpcPath : WireRecord
{
    public string nick_name = "";
    public readonly List<CfgSceneClientNpcPathNode> node = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: nick_name = reader.String(); break;
                case 2: node.Add(reader.Record(new CfgSceneClientNpcPathNode())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, nick_name);
        writer.Records(2, node);
        writer.Unknown(this);
    }
}

public partial class CfgSceneClientNpc : WireRecord
{
    public int npc_sheet_id;
    public readonly List<CfgPoint> point = [];
    public readonly List<CfgSceneClientNpcPath> path = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: npc_sheet_id = reader.Int32(); break;
                case 2: point.Add(reader.Record(new CfgPoint())); break;
                case 3: path.Add(reader.Record(new CfgSceneClientNpcPath())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, npc_sheet_id);
        writer.Records(2, point);
        writer.Records(3, path);
        writer.Unknown(this);
    }
}

public partial class CfgSceneStarDrop : WireRecord
{
    public int star;
    public int drop;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: drop = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, drop);
        writer.Unknown(this);
    }
}

public partial class CfgSceneRevive : WireRecord
{
    public int revive_cd;
    public int revive_price_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 3: revive_cd = reader.Int32(); break;
                case 4: revive_price_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(3, revive_cd);
        writer.Int32(4, revive_price_id);
        writer.Unknown(this);
    }
}

public partial class CfgSpawnArea : WireRecord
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

public partial class CfgRandSceneGroup : WireRecord
{
    public int id;
    public readonly List<int> scene_id = [];
    public readonly List<int> trigger_id = [];
    public readonly List<int> creator_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: reader.Int32s(scene_id); break;
                case 3: reader.Int32s(trigger_id); break;
                case 4: reader.Int32s(creator_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32s(2, scene_id);
        writer.Int32s(3, trigger_id);
        writer.Int32s(4, creator_id);
        writer.Unknown(this);
    }
}

public enum EMapType
{
    EMap_None = 0,
    EMap_City = 1,
    EMap_Newbie = 2,
    EMap_Dungeon = 3,
    EMap_PVP = 4,
    EMap_MultiPvP = 5,
    EMap_BangPai = 6,
    EMap_BangPaiMapBoss = 7,
    EMap_TangledFight = 8,
    EMap_PVE = 10,
    EMap_MultiPVE = 11,
    EMap_WorldBoss = 12,
    EMap_FlyDungeon = 13,
}

public enum ESceneLevelType
{
    ESceneLevel_None = 0,
    ESceneLevel_ServerWorldLevel = 1,
    ESceneLevel_KuafuWorldLevel = 2,
    ESceneLevel_SmallKuafuWorldLevel = 3,
}

public enum EMoveType
{
    EMove_BangPaiBoss = 1,
    EMove_BangPaiBattle = 2,
}

public enum EHangupType
{
    EHangup_AllScene = 1,
    EHangup_Point = 2,
}

public enum ESceneResType
{
    ERes_Scene = 0,
    ERes_Prefab = 1,
}

public enum ESceneForceFightUI
{
    EFightUI_None = 0,
    EFightUI_Function = 1,
    EFightUI_SkillBar = 2,
}
