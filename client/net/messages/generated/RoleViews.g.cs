// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBSceneMarryData : WireRecord
{
    public int partener_id;
    public string partener_name = "";
    public int marry_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: partener_id = reader.Int32(); break;
                case 2: partener_name = reader.String(); break;
                case 3: marry_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, partener_id);
        writer.String(2, partener_name);
        writer.Int32(3, marry_type);
        writer.Unknown(this);
    }
}

public partial class PBRoleMahjong : WireRecord
{
    public int room_id;
    public int room_status;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: room_id = reader.Int32(); break;
                case 2: room_status = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, room_id);
        writer.Int32(2, room_status);
        writer.Unknown(this);
    }
}

public partial class PBRoleMainData : WireRecord
{
    public int role_id;
    public int gateway_id;
    public string role_name = "";
    public EGenderType gender_type = (EGenderType)1; // EGender_Male
    public EOccupationType occup_type;
    public int role_lv;
    public long role_power;
    public int role_face;
    public int vip_level;
    public string portrait_id = "";
    public int style;
    public int touxiang_id;
    public int wing_id;
    public int zhuansheng_lv;
    public int fabao_id;
    public int team_id;
    public string teamleader_name = "";
    public long bangpai_id;
    public string bangpai_name = "";
    public int bangpai_title;
    public bool is_tiyan_vip;
    public PBLocationInfo? location_info;
    public int user_meili;
    public int week_user_meili;
    public int kill_point;
    public int sent_flower;
    public int meili_title_id;
    public bool redname_flag;
    public int huoyuedu_id;
    public int xiuwei_level;
    public int shenbing_id;
    public int jianpo_id;
    public PBSceneMarryData? marry_data;
    public int pet_id;
    public PBInUseMount? mount;
    public EKingdomTitleType kingdom_title;
    public EUnitedKingdomType uk_type;
    public EUnitedKingdomTitleType uk_title;
    public int real_vip_level;
    public int weekfuben_room_id;
    public int chat_kuang_id;
    public int today_first_login_lv;
    public PBSecretSetting? secret;
    public bool connected;
    public PBRoleShituInfo? shitu_info;
    public int shenbing_star;
    public PBInUseMount? mount_follow;
    public int footprint_id;
    public int spec_id;
    public int headdress;
    public int touxian_level;
    public long top_power;
    public ETeamType team_type;
    public int team_captain_id;
    public int login_sec;
    public bool is_show_qiuyuan_mark;
    public long base_power;
    public int weapon_soul;
    public int stage_name_id;
    public int wuyuange_chapter_index;
    public int wuyuange_layer_index;
    public PBRolePrivacy? privacy;
    public int bgkuang_bg_id;
    public int bgkuang_kuang_id;
    public int role_camp;
    public int wuxun;
    public int occu_stage;
    public bool killed_by_player;
    public int team_member_count;
    public ETeamAimType team_target_type;
    public int team_target_id;
    public int weapon_shuxing_show;
    public int invite_pk_time;
    public int qibao_skin_id;
    public int top_wing_id;
    public int xiaming_level;
    public string bangpai_nick_name = "";
    public PBWudaoPVPRoleData? wudao_pvp;
    public int baitan_waiguan_id;
    public PBRolePrivilege? privilege;
    public int face_id;
    public readonly List<int> part_dress_id = [];
    public int qq_dawanka_level;
    public PBRoleHonorBrief? honor_badge;
    public PBRoleSworn? sworn;
    public int reinforce_gongming_level;
    public long universe_power;
    public int universe_id;
    public int universe_climb_tower_layer;
    public long universe_train_power;
    public PBRoleFightTeam? fight_team;
    public int dress_name_board;
    public int companion_climb_layer;
    public int head_portrait_id;
    public int offline_match_flag;
    public PBRoleMahjong? mahjong_info;
    public readonly List<EPrivilegeType> push_privilege = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: gateway_id = reader.Int32(); break;
                case 3: role_name = reader.String(); break;
                case 4: gender_type = (EGenderType)reader.Int32(); break;
                case 5: occup_type = (EOccupationType)reader.Int32(); break;
                case 6: role_lv = reader.Int32(); break;
                case 7: role_power = reader.Int64(); break;
                case 8: role_face = reader.Int32(); break;
                case 9: vip_level = reader.Int32(); break;
                case 10: portrait_id = reader.String(); break;
                case 11: style = reader.Int32(); break;
                case 12: touxiang_id = reader.Int32(); break;
                case 13: wing_id = reader.Int32(); break;
                case 14: zhuansheng_lv = reader.Int32(); break;
                case 15: fabao_id = reader.Int32(); break;
                case 16: team_id = reader.Int32(); break;
                case 17: teamleader_name = reader.String(); break;
                case 18: bangpai_id = reader.Int64(); break;
                case 19: bangpai_name = reader.String(); break;
                case 20: bangpai_title = reader.Int32(); break;
                case 21: is_tiyan_vip = reader.Bool(); break;
                case 22: location_info = reader.Record(new PBLocationInfo()); break;
                case 24: user_meili = reader.Int32(); break;
                case 25: week_user_meili = reader.Int32(); break;
                case 26: kill_point = reader.Int32(); break;
                case 27: sent_flower = reader.Int32(); break;
                case 28: meili_title_id = reader.Int32(); break;
                case 29: redname_flag = reader.Bool(); break;
                case 31: huoyuedu_id = reader.Int32(); break;
                case 32: xiuwei_level = reader.Int32(); break;
                case 33: shenbing_id = reader.Int32(); break;
                case 34: jianpo_id = reader.Int32(); break;
                case 35: marry_data = reader.Record(new PBSceneMarryData()); break;
                case 36: pet_id = reader.Int32(); break;
                case 37: mount = reader.Record(new PBInUseMount()); break;
                case 38: kingdom_title = (EKingdomTitleType)reader.Int32(); break;
                case 39: uk_type = (EUnitedKingdomType)reader.Int32(); break;
                case 40: uk_title = (EUnitedKingdomTitleType)reader.Int32(); break;
                case 41: real_vip_level = reader.Int32(); break;
                case 42: weekfuben_room_id = reader.Int32(); break;
                case 43: chat_kuang_id = reader.Int32(); break;
                case 44: today_first_login_lv = reader.Int32(); break;
                case 45: secret = reader.Record(new PBSecretSetting()); break;
                case 46: connected = reader.Bool(); break;
                case 47: shitu_info = reader.Record(new PBRoleShituInfo()); break;
                case 48: shenbing_star = reader.Int32(); break;
                case 49: mount_follow = reader.Record(new PBInUseMount()); break;
                case 50: footprint_id = reader.Int32(); break;
                case 51: spec_id = reader.Int32(); break;
                case 52: headdress = reader.Int32(); break;
                case 53: touxian_level = reader.Int32(); break;
                case 54: top_power = reader.Int64(); break;
                case 55: team_type = (ETeamType)reader.Int32(); break;
                case 56: team_captain_id = reader.Int32(); break;
                case 57: login_sec = reader.Int32(); break;
                case 58: is_show_qiuyuan_mark = reader.Bool(); break;
                case 59: base_power = reader.Int64(); break;
                case 60: weapon_soul = reader.Int32(); break;
                case 61: stage_name_id = reader.Int32(); break;
                case 62: wuyuange_chapter_index = reader.Int32(); break;
                case 63: wuyuange_layer_index = reader.Int32(); break;
                case 64: privacy = reader.Record(new PBRolePrivacy()); break;
                case 65: bgkuang_bg_id = reader.Int32(); break;
                case 66: bgkuang_kuang_id = reader.Int32(); break;
                case 67: role_camp = reader.Int32(); break;
                case 68: wuxun = reader.Int32(); break;
                case 69: occu_stage = reader.Int32(); break;
                case 70: killed_by_player = reader.Bool(); break;
                case 71: team_member_count = reader.Int32(); break;
                case 72: team_target_type = (ETeamAimType)reader.Int32(); break;
                case 73: team_target_id = reader.Int32(); break;
                case 74: weapon_shuxing_show = reader.Int32(); break;
                case 75: invite_pk_time = reader.Int32(); break;
                case 76: qibao_skin_id = reader.Int32(); break;
                case 77: top_wing_id = reader.Int32(); break;
                case 78: xiaming_level = reader.Int32(); break;
                case 79: bangpai_nick_name = reader.String(); break;
                case 80: wudao_pvp = reader.Record(new PBWudaoPVPRoleData()); break;
                case 81: baitan_waiguan_id = reader.Int32(); break;
                case 82: privilege = reader.Record(new PBRolePrivilege()); break;
                case 83: face_id = reader.Int32(); break;
                case 84: reader.Int32s(part_dress_id); break;
                case 85: qq_dawanka_level = reader.Int32(); break;
                case 86: honor_badge = reader.Record(new PBRoleHonorBrief()); break;
                case 87: sworn = reader.Record(new PBRoleSworn()); break;
                case 88: reinforce_gongming_level = reader.Int32(); break;
                case 89: universe_power = reader.Int64(); break;
                case 90: universe_id = reader.Int32(); break;
                case 91: universe_climb_tower_layer = reader.Int32(); break;
                case 92: universe_train_power = reader.Int64(); break;
                case 93: fight_team = reader.Record(new PBRoleFightTeam()); break;
                case 94: dress_name_board = reader.Int32(); break;
                case 95: companion_climb_layer = reader.Int32(); break;
                case 96: head_portrait_id = reader.Int32(); break;
                case 97: offline_match_flag = reader.Int32(); break;
                case 98: mahjong_info = reader.Record(new PBRoleMahjong()); break;
                case 99: reader.Enums(push_privilege); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.Int32(2, gateway_id);
        writer.String(3, role_name);
        writer.Int32(4, (int)gender_type, 1);
        writer.Int32(5, (int)occup_type);
        writer.Int32(6, role_lv);
        writer.Int64(7, role_power);
        writer.Int32(8, role_face);
        writer.Int32(9, vip_level);
        writer.String(10, portrait_id);
        writer.Int32(11, style);
        writer.Int32(12, touxiang_id);
        writer.Int32(13, wing_id);
        writer.Int32(14, zhuansheng_lv);
        writer.Int32(15, fabao_id);
        writer.Int32(16, team_id);
        writer.String(17, teamleader_name);
        writer.Int64(18, bangpai_id);
        writer.String(19, bangpai_name);
        writer.Int32(20, bangpai_title);
        writer.Bool(21, is_tiyan_vip);
        writer.Record(22, location_info);
        writer.Int32(24, user_meili);
        writer.Int32(25, week_user_meili);
        writer.Int32(26, kill_point);
        writer.Int32(27, sent_flower);
        writer.Int32(28, meili_title_id);
        writer.Bool(29, redname_flag);
        writer.Int32(31, huoyuedu_id);
        writer.Int32(32, xiuwei_level);
        writer.Int32(33, shenbing_id);
        writer.Int32(34, jianpo_id);
        writer.Record(35, marry_data);
        writer.Int32(36, pet_id);
        writer.Record(37, mount);
        writer.Int32(38, (int)kingdom_title);
        writer.Int32(39, (int)uk_type);
        writer.Int32(40, (int)uk_title);
        writer.Int32(41, real_vip_level);
        writer.Int32(42, weekfuben_room_id);
        writer.Int32(43, chat_kuang_id);
        writer.Int32(44, today_first_login_lv);
        writer.Record(45, secret);
        writer.Bool(46, connected);
        writer.Record(47, shitu_info);
        writer.Int32(48, shenbing_star);
        writer.Record(49, mount_follow);
        writer.Int32(50, footprint_id);
        writer.Int32(51, spec_id);
        writer.Int32(52, headdress);
        writer.Int32(53, touxian_level);
        writer.Int64(54, top_power);
        writer.Int32(55, (int)team_type);
        writer.Int32(56, team_captain_id);
        writer.Int32(57, login_sec);
        writer.Bool(58, is_show_qiuyuan_mark);
        writer.Int64(59, base_power);
        writer.Int32(60, weapon_soul);
        writer.Int32(61, stage_name_id);
        writer.Int32(62, wuyuange_chapter_index);
        writer.Int32(63, wuyuange_layer_index);
        writer.Record(64, privacy);
        writer.Int32(65, bgkuang_bg_id);
        writer.Int32(66, bgkuang_kuang_id);
        writer.Int32(67, role_camp);
        writer.Int32(68, wuxun);
        writer.Int32(69, occu_stage);
        writer.Bool(70, killed_by_player);
        writer.Int32(71, team_member_count);
        writer.Int32(72, (int)team_target_type);
        writer.Int32(73, team_target_id);
        writer.Int32(74, weapon_shuxing_show);
        writer.Int32(75, invite_pk_time);
        writer.Int32(76, qibao_skin_id);
        writer.Int32(77, top_wing_id);
        writer.Int32(78, xiaming_level);
        writer.String(79, bangpai_nick_name);
        writer.Record(80, wudao_pvp);
        writer.Int32(81, baitan_waiguan_id);
        writer.Record(82, privilege);
        writer.Int32(83, face_id);
        writer.Int32s(84, part_dress_id);
        writer.Int32(85, qq_dawanka_level);
        writer.Record(86, honor_badge);
        writer.Record(87, sworn);
        writer.Int32(88, reinforce_gongming_level);
        writer.Int64(89, universe_power);
        writer.Int32(90, universe_id);
        writer.Int32(91, universe_climb_tower_layer);
        writer.Int64(92, universe_train_power);
        writer.Record(93, fight_team);
        writer.Int32(94, dress_name_board);
        writer.Int32(95, companion_climb_layer);
        writer.Int32(96, head_portrait_id);
        writer.Int32(97, offline_match_flag);
        writer.Record(98, mahjong_info);
        writer.Enums(99, push_privilege);
        writer.Unknown(this);
    }
}

public partial class PBRoleFightTeam : WireRecord
{
    public long fight_team_id;
    public string fight_team_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fight_team_id = reader.Int64(); break;
                case 2: fight_team_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, fight_team_id);
        writer.String(2, fight_team_name);
        writer.Unknown(this);
    }
}

public partial class PBRoleSworn : WireRecord
{
    public string sworn_id = "";
    public string sworn_name = "";
    public string diy_title = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sworn_id = reader.String(); break;
                case 2: sworn_name = reader.String(); break;
                case 3: diy_title = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, sworn_id);
        writer.String(2, sworn_name);
        writer.String(3, diy_title);
        writer.Unknown(this);
    }
}

public partial class PBRolePrivilege : WireRecord
{
    public readonly List<PBPrivilege> info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: info.Add(reader.Record(new PBPrivilege())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, info);
        writer.Unknown(this);
    }
}

public partial class PBWudaoPVPRoleData : WireRecord
{
    public int rank_level;
    public int rank_score;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: rank_level = reader.Int32(); break;
                case 2: rank_score = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, rank_level);
        writer.Int32(2, rank_score);
        writer.Unknown(this);
    }
}

public partial class PBRolePrivacy : WireRecord
{
    public EGenderType privacy_sex;
    public readonly List<string> privacy_portrait = [];
    public int privacy_province;
    public int privacy_city;
    public int privacy_online1;
    public int privacy_online2;
    public string privacy_signature = "";
    public readonly List<int> privacy_flag = [];
    public int privacy_age;
    public int privacy_star;
    public bool age_active;
    public bool sex_active;
    public bool pos_active;
    public bool habit_active;
    public bool voice_active;
    public string privacy_voice = "";
    public float privacy_voice_sec;
    public string privacy_local = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: privacy_sex = (EGenderType)reader.Int32(); break;
                case 2: privacy_portrait.Add(reader.String()); break;
                case 3: privacy_province = reader.Int32(); break;
                case 4: privacy_city = reader.Int32(); break;
                case 5: privacy_online1 = reader.Int32(); break;
                case 6: privacy_online2 = reader.Int32(); break;
                case 7: privacy_signature = reader.String(); break;
                case 8: reader.Int32s(privacy_flag); break;
                case 9: privacy_age = reader.Int32(); break;
                case 10: privacy_star = reader.Int32(); break;
                case 11: age_active = reader.Bool(); break;
                case 12: sex_active = reader.Bool(); break;
                case 13: pos_active = reader.Bool(); break;
                case 14: habit_active = reader.Bool(); break;
                case 15: voice_active = reader.Bool(); break;
                case 16: privacy_voice = reader.String(); break;
                case 17: privacy_voice_sec = reader.Float(); break;
                case 18: privacy_local = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)privacy_sex);
        writer.Strings(2, privacy_portrait);
        writer.Int32(3, privacy_province);
        writer.Int32(4, privacy_city);
        writer.Int32(5, privacy_online1);
        writer.Int32(6, privacy_online2);
        writer.String(7, privacy_signature);
        writer.Int32s(8, privacy_flag);
        writer.Int32(9, privacy_age);
        writer.Int32(10, privacy_star);
        writer.Bool(11, age_active);
        writer.Bool(12, sex_active);
        writer.Bool(13, pos_active);
        writer.Bool(14, habit_active);
        writer.Bool(15, voice_active);
        writer.String(16, privacy_voice);
        writer.Float(17, privacy_voice_sec);
        writer.String(18, privacy_local);
        writer.Unknown(this);
    }
}

public partial class PBRoleShituInfo : WireRecord
{
    public int shifu_role_id;
    public readonly List<int> tudi_role_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: shifu_role_id = reader.Int32(); break;
                case 2: reader.Int32s(tudi_role_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, shifu_role_id);
        writer.Int32s(2, tudi_role_id);
        writer.Unknown(this);
    }
}
