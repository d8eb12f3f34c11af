// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBBuffEffect : WireRecord
{
    public readonly List<int> buff_effect = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(buff_effect); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, buff_effect);
        writer.Unknown(this);
    }
}

public partial class PBBuffList : WireRecord
{
    public readonly List<PBEntityBuff> entity_buff = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_buff.Add(reader.Record(new PBEntityBuff())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, entity_buff);
        writer.Unknown(this);
    }
}

public partial class PBEntityBuff : WireRecord
{
    public int identify_id;
    public int buff_id;
    public long end_time;
    public long all_time;
    public int buff_num;
    public bool active_flag;
    public int src_id;
    public int inactive_type;
    public int camp_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: identify_id = reader.Int32(); break;
                case 2: buff_id = reader.Int32(); break;
                case 3: end_time = reader.Int64(); break;
                case 4: all_time = reader.Int64(); break;
                case 5: buff_num = reader.Int32(); break;
                case 6: active_flag = reader.Bool(); break;
                case 7: src_id = reader.Int32(); break;
                case 10: inactive_type = reader.Int32(); break;
                case 11: camp_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, identify_id);
        writer.Int32(2, buff_id);
        writer.Int64(3, end_time);
        writer.Int64(4, all_time);
        writer.Int32(5, buff_num);
        writer.Bool(6, active_flag);
        writer.Int32(7, src_id);
        writer.Int32(10, inactive_type);
        writer.Int32(11, camp_id);
        writer.Unknown(this);
    }
}

public partial class PBItemEntity : WireRecord
{
    public PBItemInfo? item_info;
    public int loot_right;
    public bool see_by_all;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_info = reader.Record(new PBItemInfo()); break;
                case 2: loot_right = reader.Int32(); break;
                case 3: see_by_all = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, item_info);
        writer.Int32(2, loot_right);
        writer.Bool(3, see_by_all);
        writer.Unknown(this);
    }
}

public partial class PBPetMainData : WireRecord
{
    public int pet_sheet_id;
    public int owner_role_id;
    public int pet_bianyi;
    public string pet_name = "";
    public int baby_id;
    public int qichang_id;
    public int pet_jie;
    public int star;
    public EPetEntityType pet_entity_type;
    public int mount_id;
    public int stage_level;
    public int pet_skin_index;
    public int talent_lv;
    public int juexing_lv;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_sheet_id = reader.Int32(); break;
                case 2: owner_role_id = reader.Int32(); break;
                case 3: pet_bianyi = reader.Int32(); break;
                case 4: pet_name = reader.String(); break;
                case 5: baby_id = reader.Int32(); break;
                case 6: qichang_id = reader.Int32(); break;
                case 7: pet_jie = reader.Int32(); break;
                case 8: star = reader.Int32(); break;
                case 9: pet_entity_type = (EPetEntityType)reader.Int32(); break;
                case 10: mount_id = reader.Int32(); break;
                case 11: stage_level = reader.Int32(); break;
                case 12: pet_skin_index = reader.Int32(); break;
                case 13: talent_lv = reader.Int32(); break;
                case 14: juexing_lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pet_sheet_id);
        writer.Int32(2, owner_role_id);
        writer.Int32(3, pet_bianyi);
        writer.String(4, pet_name);
        writer.Int32(5, baby_id);
        writer.Int32(6, qichang_id);
        writer.Int32(7, pet_jie);
        writer.Int32(8, star);
        writer.Int32(9, (int)pet_entity_type);
        writer.Int32(10, mount_id);
        writer.Int32(11, stage_level);
        writer.Int32(12, pet_skin_index);
        writer.Int32(13, talent_lv);
        writer.Int32(14, juexing_lv);
        writer.Unknown(this);
    }
}

public partial class PBEntityData : WireRecord
{
    public int entity_id;
    public uint entity_type;
    public uint sheet_id;
    public int camp_id;
    public int state;
    public float speed;
    public PBPosition? pos;
    public float angle;
    public readonly List<PBViewProp> view_prop = [];
    public long bangpai_id;
    public PBInUseMount? mount;
    public int race_id;
    public int modes;
    public PBRoleMainData? role_main_data;
    public PBRoleFashionShow? fashion_view;
    public PBPetMainData? pet_main_data;
    public int owner_id;
    public PBBuffList? buff_list;
    public PBBuffEffect? buff_effect;
    public int wearing_title;
    public int wearing_title_child_id;
    public readonly List<int> role_id_list = [];
    public int area_type;
    public int drop_src_entity_id;
    public int task_mount_state;
    public int mount_task_id;
    public bool in_safe_zone;
    public int wild_boss_next_born_time;
    public PBItemEntity? item_entity;
    public EFlyStateType fly_state;
    public bool create;
    public int zhanhun_ji;
    public string creature_name = "";
    public EUnitedKingdomType uk_type;
    public bool auto_fight;
    public bool bianshen;
    public int dongzuo_id;
    public int dongzuo_src_id;
    public int dongzuo_target_id;
    public int driver_role_id;
    public int seat_id;
    public readonly List<PBEntityHead> entity_head = [];
    public int ride_role_count;
    public bool dazuo;
    public int jingji_3v3_layer;
    public int jingji_couple_layer;
    public int shenshou_star;
    public int fabao_star;
    public int wing_star;
    public int shenbing_level;
    public int jianpo_star;
    public int huoyuedu_star;
    public float move_angle;
    public int gather_state;
    public int pick_item_id;
    public readonly List<PBSkillLine> skill_line = [];
    public int target_id;
    public long res_id;
    public PBEntityClientData? client_data;
    public PBInUseMount? mount_follow;
    public float scale;
    public bool can_select;
    public readonly List<PBInteractEntity> interact_entity = [];
    public string nick_name = "";
    public int talk_times;
    public bool show_gather;
    public int growth_time;
    public bool homeland_object;
    public readonly List<int> wearing_diy_title = [];
    public int traffic_start_time;
    public int traffic_id;
    public int fsm_id;
    public EElementType element;
    public bool parade;
    public long shield_value;
    public long max_shield_value;
    public int creator_id;
    public string group_nick_name = "";
    public int qinggong_stage;
    public EQingGongStateType qinggong_type;
    public int look_target;
    public bool watch_mode;
    public PBDamageSource? ownership;
    public EFightModeType fight_mode = (EFightModeType)4; // EFightMode_Peace
    public ESelectTargetModeType select_target_mode = (ESelectTargetModeType)1; // ESelectMode_MonsterFirst
    public bool is_trustee;
    public bool is_pvp_shield;
    public EQingGongType qinggong_move_type;
    public EHeadDisplayType head_display_type = (EHeadDisplayType)2; // EHeadDisplay_Partner
    public int attach_entity_id;
    public string attach_bone_name = "";
    public int attached_entity_id;
    public PBEntityMecha? mecha;
    public long mecha_shield_value;
    public long max_mecha_shield_value;
    public int player_target_id;
    public bool mecha_bianshen_unlock;
    public int grass_area_id;
    public int martial_pvp_layer;
    public long monster_shield_value;
    public long max_monster_shield_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: entity_type = reader.UInt32(); break;
                case 3: sheet_id = reader.UInt32(); break;
                case 4: camp_id = reader.Int32(); break;
                case 5: state = reader.Int32(); break;
                case 6: speed = reader.Float(); break;
                case 7: pos = reader.Record(new PBPosition()); break;
                case 8: angle = reader.Float(); break;
                case 9: view_prop.Add(reader.Record(new PBViewProp())); break;
                case 10: bangpai_id = reader.Int64(); break;
                case 11: mount = reader.Record(new PBInUseMount()); break;
                case 13: race_id = reader.Int32(); break;
                case 14: modes = reader.Int32(); break;
                case 15: role_main_data = reader.Record(new PBRoleMainData()); break;
                case 16: fashion_view = reader.Record(new PBRoleFashionShow()); break;
                case 17: pet_main_data = reader.Record(new PBPetMainData()); break;
                case 18: owner_id = reader.Int32(); break;
                case 19: buff_list = reader.Record(new PBBuffList()); break;
                case 20: buff_effect = reader.Record(new PBBuffEffect()); break;
                case 21: wearing_title = reader.Int32(); break;
                case 22: wearing_title_child_id = reader.Int32(); break;
                case 25: reader.Int32s(role_id_list); break;
                case 26: area_type = reader.Int32(); break;
                case 27: drop_src_entity_id = reader.Int32(); break;
                case 28: task_mount_state = reader.Int32(); break;
                case 29: mount_task_id = reader.Int32(); break;
                case 30: in_safe_zone = reader.Bool(); break;
                case 33: wild_boss_next_born_time = reader.Int32(); break;
                case 35: item_entity = reader.Record(new PBItemEntity()); break;
                case 36: fly_state = (EFlyStateType)reader.Int32(); break;
                case 37: create = reader.Bool(); break;
                case 38: zhanhun_ji = reader.Int32(); break;
                case 39: creature_name = reader.String(); break;
                case 40: uk_type = (EUnitedKingdomType)reader.Int32(); break;
                case 41: auto_fight = reader.Bool(); break;
                case 42: bianshen = reader.Bool(); break;
                case 43: dongzuo_id = reader.Int32(); break;
                case 44: dongzuo_src_id = reader.Int32(); break;
                case 45: dongzuo_target_id = reader.Int32(); break;
                case 46: driver_role_id = reader.Int32(); break;
                case 47: seat_id = reader.Int32(); break;
                case 48: entity_head.Add(reader.Record(new PBEntityHead())); break;
                case 49: ride_role_count = reader.Int32(); break;
                case 50: dazuo = reader.Bool(); break;
                case 51: jingji_3v3_layer = reader.Int32(); break;
                case 52: jingji_couple_layer = reader.Int32(); break;
                case 54: shenshou_star = reader.Int32(); break;
                case 55: fabao_star = reader.Int32(); break;
                case 56: wing_star = reader.Int32(); break;
                case 57: shenbing_level = reader.Int32(); break;
                case 58: jianpo_star = reader.Int32(); break;
                case 59: huoyuedu_star = reader.Int32(); break;
                case 60: move_angle = reader.Float(); break;
                case 61: gather_state = reader.Int32(); break;
                case 62: pick_item_id = reader.Int32(); break;
                case 63: skill_line.Add(reader.Record(new PBSkillLine())); break;
                case 64: target_id = reader.Int32(); break;
                case 65: res_id = reader.Int64(); break;
                case 66: client_data = reader.Record(new PBEntityClientData()); break;
                case 67: mount_follow = reader.Record(new PBInUseMount()); break;
                case 68: scale = reader.Float(); break;
                case 69: can_select = reader.Bool(); break;
                case 70: interact_entity.Add(reader.Record(new PBInteractEntity())); break;
                case 71: nick_name = reader.String(); break;
                case 72: talk_times = reader.Int32(); break;
                case 73: show_gather = reader.Bool(); break;
                case 74: growth_time = reader.Int32(); break;
                case 75: homeland_object = reader.Bool(); break;
                case 76: reader.Int32s(wearing_diy_title); break;
                case 77: traffic_start_time = reader.Int32(); break;
                case 78: traffic_id = reader.Int32(); break;
                case 79: fsm_id = reader.Int32(); break;
                case 80: element = (EElementType)reader.Int32(); break;
                case 81: parade = reader.Bool(); break;
                case 82: shield_value = reader.Int64(); break;
                case 83: max_shield_value = reader.Int64(); break;
                case 84: creator_id = reader.Int32(); break;
                case 85: group_nick_name = reader.String(); break;
                case 86: qinggong_stage = reader.Int32(); break;
                case 87: qinggong_type = (EQingGongStateType)reader.Int32(); break;
                case 88: look_target = reader.Int32(); break;
                case 89: watch_mode = reader.Bool(); break;
                case 90: ownership = reader.Record(new PBDamageSource()); break;
                case 91: fight_mode = (EFightModeType)reader.Int32(); break;
                case 92: select_target_mode = (ESelectTargetModeType)reader.Int32(); break;
                case 93: is_trustee = reader.Bool(); break;
                case 94: is_pvp_shield = reader.Bool(); break;
                case 95: qinggong_move_type = (EQingGongType)reader.Int32(); break;
                case 96: head_display_type = (EHeadDisplayType)reader.Int32(); break;
                case 97: attach_entity_id = reader.Int32(); break;
                case 98: attach_bone_name = reader.String(); break;
                case 99: attached_entity_id = reader.Int32(); break;
                case 100: mecha = reader.Record(new PBEntityMecha()); break;
                case 101: mecha_shield_value = reader.Int64(); break;
                case 102: max_mecha_shield_value = reader.Int64(); break;
                case 103: player_target_id = reader.Int32(); break;
                case 104: mecha_bianshen_unlock = reader.Bool(); break;
                case 105: grass_area_id = reader.Int32(); break;
                case 106: martial_pvp_layer = reader.Int32(); break;
                case 107: monster_shield_value = reader.Int64(); break;
                case 108: max_monster_shield_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.UInt32(2, entity_type);
        writer.UInt32(3, sheet_id);
        writer.Int32(4, camp_id);
        writer.Int32(5, state);
        writer.Float(6, speed);
        writer.Record(7, pos);
        writer.Float(8, angle);
        writer.Records(9, view_prop);
        writer.Int64(10, bangpai_id);
        writer.Record(11, mount);
        writer.Int32(13, race_id);
        writer.Int32(14, modes);
        writer.Record(15, role_main_data);
        writer.Record(16, fashion_view);
        writer.Record(17, pet_main_data);
        writer.Int32(18, owner_id);
        writer.Record(19, buff_list);
        writer.Record(20, buff_effect);
        writer.Int32(21, wearing_title);
        writer.Int32(22, wearing_title_child_id);
        writer.Int32s(25, role_id_list);
        writer.Int32(26, area_type);
        writer.Int32(27, drop_src_entity_id);
        writer.Int32(28, task_mount_state);
        writer.Int32(29, mount_task_id);
        writer.Bool(30, in_safe_zone);
        writer.Int32(33, wild_boss_next_born_time);
        writer.Record(35, item_entity);
        writer.Int32(36, (int)fly_state);
        writer.Bool(37, create);
        writer.Int32(38, zhanhun_ji);
        writer.String(39, creature_name);
        writer.Int32(40, (int)uk_type);
        writer.Bool(41, auto_fight);
        writer.Bool(42, bianshen);
        writer.Int32(43, dongzuo_id);
        writer.Int32(44, dongzuo_src_id);
        writer.Int32(45, dongzuo_target_id);
        writer.Int32(46, driver_role_id);
        writer.Int32(47, seat_id);
        writer.Records(48, entity_head);
        writer.Int32(49, ride_role_count);
        writer.Bool(50, dazuo);
        writer.Int32(51, jingji_3v3_layer);
        writer.Int32(52, jingji_couple_layer);
        writer.Int32(54, shenshou_star);
        writer.Int32(55, fabao_star);
        writer.Int32(56, wing_star);
        writer.Int32(57, shenbing_level);
        writer.Int32(58, jianpo_star);
        writer.Int32(59, huoyuedu_star);
        writer.Float(60, move_angle);
        writer.Int32(61, gather_state);
        writer.Int32(62, pick_item_id);
        writer.Records(63, skill_line);
        writer.Int32(64, target_id);
        writer.Int64(65, res_id);
        writer.Record(66, client_data);
        writer.Record(67, mount_follow);
        writer.Float(68, scale);
        writer.Bool(69, can_select);
        writer.Records(70, interact_entity);
        writer.String(71, nick_name);
        writer.Int32(72, talk_times);
        writer.Bool(73, show_gather);
        writer.Int32(74, growth_time);
        writer.Bool(75, homeland_object);
        writer.Int32s(76, wearing_diy_title);
        writer.Int32(77, traffic_start_time);
        writer.Int32(78, traffic_id);
        writer.Int32(79, fsm_id);
        writer.Int32(80, (int)element);
        writer.Bool(81, parade);
        writer.Int64(82, shield_value);
        writer.Int64(83, max_shield_value);
        writer.Int32(84, creator_id);
        writer.String(85, group_nick_name);
        writer.Int32(86, qinggong_stage);
        writer.Int32(87, (int)qinggong_type);
        writer.Int32(88, look_target);
        writer.Bool(89, watch_mode);
        writer.Record(90, ownership);
        writer.Int32(91, (int)fight_mode, 4);
        writer.Int32(92, (int)select_target_mode, 1);
        writer.Bool(93, is_trustee);
        writer.Bool(94, is_pvp_shield);
        writer.Int32(95, (int)qinggong_move_type);
        writer.Int32(96, (int)head_display_type, 2);
        writer.Int32(97, attach_entity_id);
        writer.String(98, attach_bone_name);
        writer.Int32(99, attached_entity_id);
        writer.Record(100, mecha);
        writer.Int64(101, mecha_shield_value);
        writer.Int64(102, max_mecha_shield_value);
        writer.Int32(103, player_target_id);
        writer.Bool(104, mecha_bianshen_unlock);
        writer.Int32(105, grass_area_id);
        writer.Int32(106, martial_pvp_layer);
        writer.Int64(107, monster_shield_value);
        writer.Int64(108, max_monster_shield_value);
        writer.Unknown(this);
    }
}

public partial class PBEntityTank : WireRecord
{
    public int body_id;
    public int main_id;
    public int secondary_id;
    public string tank_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: body_id = reader.Int32(); break;
                case 3: main_id = reader.Int32(); break;
                case 4: secondary_id = reader.Int32(); break;
                case 5: tank_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, body_id);
        writer.Int32(3, main_id);
        writer.Int32(4, secondary_id);
        writer.String(5, tank_name);
        writer.Unknown(this);
    }
}

public partial class PBInteractEntity : WireRecord
{
    public int index;
    public int entity_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: entity_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.Int32(2, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBEntityClientData : WireRecord
{
    public readonly List<int> data = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(data); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, data);
        writer.Unknown(this);
    }
}

public partial class PBEntityHead : WireRecord
{
    public EEntityHeadType type;
    public int value1;
    public int value2;
    public string str1 = "";
    public string str2 = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = (EEntityHeadType)reader.Int32(); break;
                case 2: value1 = reader.Int32(); break;
                case 3: value2 = reader.Int32(); break;
                case 4: str1 = reader.String(); break;
                case 5: str2 = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)type);
        writer.Int32(2, value1);
        writer.Int32(3, value2);
        writer.String(4, str1);
        writer.String(5, str2);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityInEyeshotNotify : WireRecord
{
    public readonly List<PBEntityData> entity_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_list.Add(reader.Record(new PBEntityData())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, entity_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneEntityOutEyeshotNotify : WireRecord
{
    public readonly List<int> entity_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 2: reader.Int32s(entity_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(2, entity_id);
        writer.Unknown(this);
    }
}

public partial class PBSpawnZone : WireRecord
{
    public string center_pos = "";
    public float radius;
    public float angle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: center_pos = reader.String(); break;
                case 2: radius = reader.Float(); break;
                case 3: angle = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, center_pos);
        writer.Float(2, radius);
        writer.Float(3, angle);
        writer.Unknown(this);
    }
}

public partial class PBReviveInfo : WireRecord
{
    public EReviveType revive_type = (EReviveType)6; // ERevive_Count
    public int cur_revive_cnt;
    public int max_revive_cnt;
    public PBItemInfoList? cost_list;
    public int revive_cd;
    public PBItemInfoList? replace_cost_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: revive_type = (EReviveType)reader.Int32(); break;
                case 2: cur_revive_cnt = reader.Int32(); break;
                case 3: max_revive_cnt = reader.Int32(); break;
                case 4: cost_list = reader.Record(new PBItemInfoList()); break;
                case 5: revive_cd = reader.Int32(); break;
                case 6: replace_cost_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)revive_type, 6);
        writer.Int32(2, cur_revive_cnt);
        writer.Int32(3, max_revive_cnt);
        writer.Record(4, cost_list);
        writer.Int32(5, revive_cd);
        writer.Record(6, replace_cost_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgSceneSwitchSceneNotify : WireRecord
{
    public int scene_id;
    public int line_id;
    public PBPosition? pos;
    public float angle;
    public int cur_weather;
    public int bangpai_id;
    public readonly List<PBEntityData> entity_list = [];
    public readonly List<PBReviveInfo> revive = [];
    public bool kuafu;
    public int create_time;
    public bool has_chunk;
    public int chunk_row_count;
    public int chunk_column_count;
    public int enter_times;
    public bool is_rich;
    public string instance_id = "";
    public bool yewai_pvp_killed;
    public ESceneType force_scene_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: line_id = reader.Int32(); break;
                case 3: pos = reader.Record(new PBPosition()); break;
                case 4: angle = reader.Float(); break;
                case 5: cur_weather = reader.Int32(); break;
                case 6: bangpai_id = reader.Int32(); break;
                case 7: entity_list.Add(reader.Record(new PBEntityData())); break;
                case 8: revive.Add(reader.Record(new PBReviveInfo())); break;
                case 9: kuafu = reader.Bool(); break;
                case 10: create_time = reader.Int32(); break;
                case 11: has_chunk = reader.Bool(); break;
                case 12: chunk_row_count = reader.Int32(); break;
                case 13: chunk_column_count = reader.Int32(); break;
                case 14: enter_times = reader.Int32(); break;
                case 15: is_rich = reader.Bool(); break;
                case 16: instance_id = reader.String(); break;
                case 17: yewai_pvp_killed = reader.Bool(); break;
                case 18: force_scene_type = (ESceneType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Int32(2, line_id);
        writer.Record(3, pos);
        writer.Float(4, angle);
        writer.Int32(5, cur_weather);
        writer.Int32(6, bangpai_id);
        writer.Records(7, entity_list);
        writer.Records(8, revive);
        writer.Bool(9, kuafu);
        writer.Int32(10, create_time);
        writer.Bool(11, has_chunk);
        writer.Int32(12, chunk_row_count);
        writer.Int32(13, chunk_column_count);
        writer.Int32(14, enter_times);
        writer.Bool(15, is_rich);
        writer.String(16, instance_id);
        writer.Bool(17, yewai_pvp_killed);
        writer.Int32(18, (int)force_scene_type);
        writer.Unknown(this);
    }
}
