// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgHeartbeatRequest : WireRecord
{
    public int key;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: key = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, key);
        writer.Unknown(this);
    }
}

public partial class PBMsgHeartbeatResponse : WireRecord
{
    public int return_code;
    public int key;
    public int server_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: key = reader.Int32(); break;
                case 3: server_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, key);
        writer.Int32(3, server_time);
        writer.Unknown(this);
    }
}

public partial class PBAccRole4Login : WireRecord
{
    public int role_id;
    public string role_name = "";
    public int gender_id;
    public int role_lv;
    public int occup_id;
    public PBRoleFashionShow? fashion_view;
    public int role_face;
    public int time_before_delete;
    public int create_sec;
    public int last_login_sec;
    public int style;
    public int flower_number;
    public int user_meili;
    public int week_user_meili;
    public int shenbing_id;
    public int wing_id;
    public PBRoleVizovaView? role_vizova;
    public int spec_id;
    public int touxian_level;
    public int role_camp;
    public int occu_stage;
    public int weapon_soul;
    public string ta_account_id = "";
    public int xiaming_level;
    public int pre_create_sec;
    public readonly List<int> partdress_id = [];
    public bool lock_role;
    public int reinforce_gongming_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: role_name = reader.String(); break;
                case 3: gender_id = reader.Int32(); break;
                case 4: role_lv = reader.Int32(); break;
                case 5: occup_id = reader.Int32(); break;
                case 6: fashion_view = reader.Record(new PBRoleFashionShow()); break;
                case 7: role_face = reader.Int32(); break;
                case 8: time_before_delete = reader.Int32(); break;
                case 9: create_sec = reader.Int32(); break;
                case 10: last_login_sec = reader.Int32(); break;
                case 11: style = reader.Int32(); break;
                case 12: flower_number = reader.Int32(); break;
                case 13: user_meili = reader.Int32(); break;
                case 14: week_user_meili = reader.Int32(); break;
                case 15: shenbing_id = reader.Int32(); break;
                case 16: wing_id = reader.Int32(); break;
                case 17: role_vizova = reader.Record(new PBRoleVizovaView()); break;
                case 18: spec_id = reader.Int32(); break;
                case 19: touxian_level = reader.Int32(); break;
                case 20: role_camp = reader.Int32(); break;
                case 21: occu_stage = reader.Int32(); break;
                case 22: weapon_soul = reader.Int32(); break;
                case 23: ta_account_id = reader.String(); break;
                case 24: xiaming_level = reader.Int32(); break;
                case 25: pre_create_sec = reader.Int32(); break;
                case 26: reader.Int32s(partdress_id); break;
                case 27: lock_role = reader.Bool(); break;
                case 28: reinforce_gongming_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.String(2, role_name);
        writer.Int32(3, gender_id);
        writer.Int32(4, role_lv);
        writer.Int32(5, occup_id);
        writer.Record(6, fashion_view);
        writer.Int32(7, role_face);
        writer.Int32(8, time_before_delete);
        writer.Int32(9, create_sec);
        writer.Int32(10, last_login_sec);
        writer.Int32(11, style);
        writer.Int32(12, flower_number);
        writer.Int32(13, user_meili);
        writer.Int32(14, week_user_meili);
        writer.Int32(15, shenbing_id);
        writer.Int32(16, wing_id);
        writer.Record(17, role_vizova);
        writer.Int32(18, spec_id);
        writer.Int32(19, touxian_level);
        writer.Int32(20, role_camp);
        writer.Int32(21, occu_stage);
        writer.Int32(22, weapon_soul);
        writer.String(23, ta_account_id);
        writer.Int32(24, xiaming_level);
        writer.Int32(25, pre_create_sec);
        writer.Int32s(26, partdress_id);
        writer.Bool(27, lock_role);
        writer.Int32(28, reinforce_gongming_level);
        writer.Unknown(this);
    }
}

public partial class PBAccRoleList4Login : WireRecord
{
    public readonly List<PBAccRole4Login> acc_role = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: acc_role.Add(reader.Record(new PBAccRole4Login())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, acc_role);
        writer.Unknown(this);
    }
}

public partial class PBMsgRoleRandomNameRequest : WireRecord
{
    public int male_num;
    public int female_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: male_num = reader.Int32(); break;
                case 2: female_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, male_num);
        writer.Int32(2, female_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgRoleRandomNameResponse : WireRecord
{
    public int return_code;
    public readonly List<string> male_name = [];
    public readonly List<string> female_name = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: male_name.Add(reader.String()); break;
                case 3: female_name.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Strings(2, male_name);
        writer.Strings(3, female_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgRoleRandomNameNotify : WireRecord
{
    public readonly List<string> male_name = [];
    public readonly List<string> female_name = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: male_name.Add(reader.String()); break;
                case 2: female_name.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Strings(1, male_name);
        writer.Strings(2, female_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgLoginDataRequest : WireRecord
{
    public string client_version = "";
    public string user_name = "";
    public string password = "";
    public uint game_id;
    public uint gateway_id;
    public int adult_flag;
    public string device_mac = "";
    public string device_id = "";
    public string advertise_id = "";
    public int client_type;
    public string hardware_sin1 = "";
    public string hardware_sin2 = "";
    public string channel_id = "";
    public string other_token = "";
    public int other_login_time;
    public string other_uid = "";
    public string user_idcode = "";
    public string sdk_version = "";
    public string modle_version = "";
    public string ldid = "";
    public string plat_code = "";
    public string account_from = "";
    public string other_app_id = "";
    public string res_version = "";
    public string ta_distinct_id = "";
    public int ta_open;
    public int ta_zone_offset;
    public string hot_code_version = "";
    public int pack_type;
    public int platform;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: client_version = reader.String(); break;
                case 2: user_name = reader.String(); break;
                case 3: password = reader.String(); break;
                case 4: game_id = reader.UInt32(); break;
                case 5: gateway_id = reader.UInt32(); break;
                case 6: adult_flag = reader.Int32(); break;
                case 7: device_mac = reader.String(); break;
                case 8: device_id = reader.String(); break;
                case 9: advertise_id = reader.String(); break;
                case 10: client_type = reader.Int32(); break;
                case 11: hardware_sin1 = reader.String(); break;
                case 12: hardware_sin2 = reader.String(); break;
                case 13: channel_id = reader.String(); break;
                case 14: other_token = reader.String(); break;
                case 15: other_login_time = reader.Int32(); break;
                case 16: other_uid = reader.String(); break;
                case 17: user_idcode = reader.String(); break;
                case 18: sdk_version = reader.String(); break;
                case 19: modle_version = reader.String(); break;
                case 20: ldid = reader.String(); break;
                case 21: plat_code = reader.String(); break;
                case 22: account_from = reader.String(); break;
                case 23: other_app_id = reader.String(); break;
                case 24: res_version = reader.String(); break;
                case 25: ta_distinct_id = reader.String(); break;
                case 26: ta_open = reader.Int32(); break;
                case 27: ta_zone_offset = reader.Int32(); break;
                case 29: hot_code_version = reader.String(); break;
                case 30: pack_type = reader.Int32(); break;
                case 31: platform = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, client_version);
        writer.String(2, user_name);
        writer.String(3, password);
        writer.UInt32(4, game_id);
        writer.UInt32(5, gateway_id);
        writer.Int32(6, adult_flag);
        writer.String(7, device_mac);
        writer.String(8, device_id);
        writer.String(9, advertise_id);
        writer.Int32(10, client_type);
        writer.String(11, hardware_sin1);
        writer.String(12, hardware_sin2);
        writer.String(13, channel_id);
        writer.String(14, other_token);
        writer.Int32(15, other_login_time);
        writer.String(16, other_uid);
        writer.String(17, user_idcode);
        writer.String(18, sdk_version);
        writer.String(19, modle_version);
        writer.String(20, ldid);
        writer.String(21, plat_code);
        writer.String(22, account_from);
        writer.String(23, other_app_id);
        writer.String(24, res_version);
        writer.String(25, ta_distinct_id);
        writer.Int32(26, ta_open);
        writer.Int32(27, ta_zone_offset);
        writer.String(29, hot_code_version);
        writer.Int32(30, pack_type);
        writer.Int32(31, platform);
        writer.Unknown(this);
    }
}

public partial class PBMsgLoginDataResponse : WireRecord
{
    public int return_code;
    public PBAccRoleList4Login? acc_role_list;
    public int acc_id;
    public string user_name = "";
    public int svr_open_time;
    public int login_queue_pos;
    public uint game_id;
    public bool new_account;
    public string ta_account_id = "";
    public int account_create_time;
    public string charge_server_ip = "";
    public int charge_server_port;
    public bool charge_server_use_ssl;
    public bool need_invite_code;
    public string plat_e_ip_port = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: acc_role_list = reader.Record(new PBAccRoleList4Login()); break;
                case 3: acc_id = reader.Int32(); break;
                case 4: user_name = reader.String(); break;
                case 5: svr_open_time = reader.Int32(); break;
                case 6: login_queue_pos = reader.Int32(); break;
                case 7: game_id = reader.UInt32(); break;
                case 8: new_account = reader.Bool(); break;
                case 9: ta_account_id = reader.String(); break;
                case 10: account_create_time = reader.Int32(); break;
                case 11: charge_server_ip = reader.String(); break;
                case 12: charge_server_port = reader.Int32(); break;
                case 13: charge_server_use_ssl = reader.Bool(); break;
                case 14: need_invite_code = reader.Bool(); break;
                case 15: plat_e_ip_port = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, acc_role_list);
        writer.Int32(3, acc_id);
        writer.String(4, user_name);
        writer.Int32(5, svr_open_time);
        writer.Int32(6, login_queue_pos);
        writer.UInt32(7, game_id);
        writer.Bool(8, new_account);
        writer.String(9, ta_account_id);
        writer.Int32(10, account_create_time);
        writer.String(11, charge_server_ip);
        writer.Int32(12, charge_server_port);
        writer.Bool(13, charge_server_use_ssl);
        writer.Bool(14, need_invite_code);
        writer.String(15, plat_e_ip_port);
        writer.Unknown(this);
    }
}

public partial class PBMsgNewRoleRequest : WireRecord
{
    public string role_name = "";
    public int gender_id;
    public int occup_id;
    public int role_face;
    public PBRoleFashionShow? fashion_view;
    public int style;
    public string invite_code = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_name = reader.String(); break;
                case 2: gender_id = reader.Int32(); break;
                case 3: occup_id = reader.Int32(); break;
                case 4: role_face = reader.Int32(); break;
                case 5: fashion_view = reader.Record(new PBRoleFashionShow()); break;
                case 7: style = reader.Int32(); break;
                case 8: invite_code = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, role_name);
        writer.Int32(2, gender_id);
        writer.Int32(3, occup_id);
        writer.Int32(4, role_face);
        writer.Record(5, fashion_view);
        writer.Int32(7, style);
        writer.String(8, invite_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgNewRoleResponse : WireRecord
{
    public int return_code;
    public PBAccRoleList4Login? acc_role_list;
    public bool first_role;
    public int first_role_server;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: acc_role_list = reader.Record(new PBAccRoleList4Login()); break;
                case 3: first_role = reader.Bool(); break;
                case 4: first_role_server = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, acc_role_list);
        writer.Bool(3, first_role);
        writer.Int32(4, first_role_server);
        writer.Unknown(this);
    }
}

public partial class PBMsgAddInGameRequest : WireRecord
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

public partial class PBMsgAddInGameResponse : WireRecord
{
    public int return_code;
    public string scene_listen_ip = "";
    public int scene_listen_port;
    public int login_session_id;
    public int role_id;
    public int acc_id;
    public int scene_session_id;
    public bool no_return_2_login;
    public int occu_enable_time;
    public int occu;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: scene_listen_ip = reader.String(); break;
                case 3: scene_listen_port = reader.Int32(); break;
                case 4: login_session_id = reader.Int32(); break;
                case 5: role_id = reader.Int32(); break;
                case 6: acc_id = reader.Int32(); break;
                case 7: scene_session_id = reader.Int32(); break;
                case 8: no_return_2_login = reader.Bool(); break;
                case 9: occu_enable_time = reader.Int32(); break;
                case 10: occu = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.String(2, scene_listen_ip);
        writer.Int32(3, scene_listen_port);
        writer.Int32(4, login_session_id);
        writer.Int32(5, role_id);
        writer.Int32(6, acc_id);
        writer.Int32(7, scene_session_id);
        writer.Bool(8, no_return_2_login);
        writer.Int32(9, occu_enable_time);
        writer.Int32(10, occu);
        writer.Unknown(this);
    }
}

public partial class PBMsgEnterGameSceneRequest : WireRecord
{
    public int scene_session_id;
    public int role_id;
    public int acc_id;
    public int gateway_id;
    public string client_version = "";
    public int client_type;
    public string hot_code_version = "";
    public int param_x;
    public int param_y;
    public int param_1;
    public int param_2;
    public int param_3;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_session_id = reader.Int32(); break;
                case 2: role_id = reader.Int32(); break;
                case 3: acc_id = reader.Int32(); break;
                case 4: gateway_id = reader.Int32(); break;
                case 5: client_version = reader.String(); break;
                case 6: client_type = reader.Int32(); break;
                case 7: hot_code_version = reader.String(); break;
                case 101: param_x = reader.Int32(); break;
                case 102: param_y = reader.Int32(); break;
                case 103: param_1 = reader.Int32(); break;
                case 104: param_2 = reader.Int32(); break;
                case 105: param_3 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_session_id);
        writer.Int32(2, role_id);
        writer.Int32(3, acc_id);
        writer.Int32(4, gateway_id);
        writer.String(5, client_version);
        writer.Int32(6, client_type);
        writer.String(7, hot_code_version);
        writer.Int32(101, param_x);
        writer.Int32(102, param_y);
        writer.Int32(103, param_1);
        writer.Int32(104, param_2);
        writer.Int32(105, param_3);
        writer.Unknown(this);
    }
}

public partial class PBMsgEnterGameSceneResponse : WireRecord
{
    public int return_code;
    public int acc_id;
    public int role_id;
    public int gateway_id;
    public int scene_id;
    public int role_create_day;
    public int server_time;
    public PBPlayerNumericalData? num_data;
    public PBFrontData? front_data;
    public PBEntityData? user_entity;
    public readonly List<PBEntityData> entity_list = [];
    public PBRolePlayedStoryList? played_drama_list;
    public uint msg_recv_reset;
    public int cur_login_day;
    public int user_cmd;
    public bool kuafu;
    public int world_level;
    public long xiuwei_score;
    public int server_zone_id;
    public int main_game_id;
    public int server_start_date;
    public int zone_create_time;
    public bool ziran_zone;
    public bool got_mini_award;
    public EKuafuType kuafu_type;
    public int small_world_level;
    public int merge_times;
    public string oper_conf_version = "";
    public int new_server_day;
    public bool open_report;
    public long origin_move_speed;
    public int role_create_sec;
    public int start_of_2025;
    public string game_token = "";
    public long last_server_start_time;
    public long server_begin_time;
    public PBEventTrackCfg? event_cfg;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: acc_id = reader.Int32(); break;
                case 3: role_id = reader.Int32(); break;
                case 4: gateway_id = reader.Int32(); break;
                case 5: scene_id = reader.Int32(); break;
                case 6: role_create_day = reader.Int32(); break;
                case 7: server_time = reader.Int32(); break;
                case 8: num_data = reader.Record(new PBPlayerNumericalData()); break;
                case 9: front_data = reader.Record(new PBFrontData()); break;
                case 10: user_entity = reader.Record(new PBEntityData()); break;
                case 11: entity_list.Add(reader.Record(new PBEntityData())); break;
                case 12: played_drama_list = reader.Record(new PBRolePlayedStoryList()); break;
                case 13: msg_recv_reset = reader.UInt32(); break;
                case 14: cur_login_day = reader.Int32(); break;
                case 15: user_cmd = reader.Int32(); break;
                case 16: kuafu = reader.Bool(); break;
                case 17: world_level = reader.Int32(); break;
                case 18: xiuwei_score = reader.Int64(); break;
                case 19: server_zone_id = reader.Int32(); break;
                case 20: main_game_id = reader.Int32(); break;
                case 21: server_start_date = reader.Int32(); break;
                case 22: zone_create_time = reader.Int32(); break;
                case 23: ziran_zone = reader.Bool(); break;
                case 24: got_mini_award = reader.Bool(); break;
                case 25: kuafu_type = (EKuafuType)reader.Int32(); break;
                case 26: small_world_level = reader.Int32(); break;
                case 27: merge_times = reader.Int32(); break;
                case 28: oper_conf_version = reader.String(); break;
                case 29: new_server_day = reader.Int32(); break;
                case 31: open_report = reader.Bool(); break;
                case 32: origin_move_speed = reader.Int64(); break;
                case 33: role_create_sec = reader.Int32(); break;
                case 34: start_of_2025 = reader.Int32(); break;
                case 35: game_token = reader.String(); break;
                case 36: last_server_start_time = reader.Int64(); break;
                case 37: server_begin_time = reader.Int64(); break;
                case 38: event_cfg = reader.Record(new PBEventTrackCfg()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, acc_id);
        writer.Int32(3, role_id);
        writer.Int32(4, gateway_id);
        writer.Int32(5, scene_id);
        writer.Int32(6, role_create_day);
        writer.Int32(7, server_time);
        writer.Record(8, num_data);
        writer.Record(9, front_data);
        writer.Record(10, user_entity);
        writer.Records(11, entity_list);
        writer.Record(12, played_drama_list);
        writer.UInt32(13, msg_recv_reset);
        writer.Int32(14, cur_login_day);
        writer.Int32(15, user_cmd);
        writer.Bool(16, kuafu);
        writer.Int32(17, world_level);
        writer.Int64(18, xiuwei_score);
        writer.Int32(19, server_zone_id);
        writer.Int32(20, main_game_id);
        writer.Int32(21, server_start_date);
        writer.Int32(22, zone_create_time);
        writer.Bool(23, ziran_zone);
        writer.Bool(24, got_mini_award);
        writer.Int32(25, (int)kuafu_type);
        writer.Int32(26, small_world_level);
        writer.Int32(27, merge_times);
        writer.String(28, oper_conf_version);
        writer.Int32(29, new_server_day);
        writer.Bool(31, open_report);
        writer.Int64(32, origin_move_speed);
        writer.Int32(33, role_create_sec);
        writer.Int32(34, start_of_2025);
        writer.String(35, game_token);
        writer.Int64(36, last_server_start_time);
        writer.Int64(37, server_begin_time);
        writer.Record(38, event_cfg);
        writer.Unknown(this);
    }
}

public partial class PBMsgOperConfVersionNotify : WireRecord
{
    public string version = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: version = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, version);
        writer.Unknown(this);
    }
}

public partial class PBMsgRemoveRoleRequest : WireRecord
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

public partial class PBMsgRemoveRoleResponse : WireRecord
{
    public int return_code;
    public int role_id;
    public int time_before_delete;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: role_id = reader.Int32(); break;
                case 3: time_before_delete = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, role_id);
        writer.Int32(3, time_before_delete);
        writer.Unknown(this);
    }
}

public partial class PBMsgRecoverRoleRequest : WireRecord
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

public partial class PBMsgRecoverRoleResponse : WireRecord
{
    public int return_code;
    public int role_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: role_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, role_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgLoginQueueRequest : WireRecord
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

public partial class PBMsgLoginQueueResponse : WireRecord
{
    public int queue_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: queue_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, queue_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgEnterGameSceneNotify : WireRecord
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

public partial class PBMsgSwitchServerNotify : WireRecord
{
    public string service_listen_ip = "";
    public int service_listen_port;
    public int session_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: service_listen_ip = reader.String(); break;
                case 2: service_listen_port = reader.Int32(); break;
                case 3: session_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, service_listen_ip);
        writer.Int32(2, service_listen_port);
        writer.Int32(3, session_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgChargeInfomationRequest : WireRecord
{
    public int charge_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: charge_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, charge_type);
        writer.Unknown(this);
    }
}

public partial class PBClientChargeItemInfo : WireRecord
{
    public int charge_id;
    public int daily_charge_num;
    public int price;
    public int before_discount_price;
    public int amount_num;
    public int daily_cnt_limit;
    public string product_id = "";
    public int type;
    public int item_id;
    public int item_num;
    public string icon_name = "";
    public int show_status;
    public int show_type;
    public string charge_name = "";
    public string charge_description = "";
    public string infomation = "";
    public string price_infomation = "";
    public string title_infomation = "";
    public int is_forever;
    public string card_list = "";
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: charge_id = reader.Int32(); break;
                case 2: daily_charge_num = reader.Int32(); break;
                case 3: price = reader.Int32(); break;
                case 4: before_discount_price = reader.Int32(); break;
                case 5: amount_num = reader.Int32(); break;
                case 6: daily_cnt_limit = reader.Int32(); break;
                case 7: product_id = reader.String(); break;
                case 8: type = reader.Int32(); break;
                case 9: item_id = reader.Int32(); break;
                case 10: item_num = reader.Int32(); break;
                case 11: icon_name = reader.String(); break;
                case 12: show_status = reader.Int32(); break;
                case 13: show_type = reader.Int32(); break;
                case 14: charge_name = reader.String(); break;
                case 15: charge_description = reader.String(); break;
                case 16: infomation = reader.String(); break;
                case 17: price_infomation = reader.String(); break;
                case 18: title_infomation = reader.String(); break;
                case 19: is_forever = reader.Int32(); break;
                case 20: card_list = reader.String(); break;
                case 21: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, charge_id);
        writer.Int32(2, daily_charge_num);
        writer.Int32(3, price);
        writer.Int32(4, before_discount_price);
        writer.Int32(5, amount_num);
        writer.Int32(6, daily_cnt_limit);
        writer.String(7, product_id);
        writer.Int32(8, type);
        writer.Int32(9, item_id);
        writer.Int32(10, item_num);
        writer.String(11, icon_name);
        writer.Int32(12, show_status);
        writer.Int32(13, show_type);
        writer.String(14, charge_name);
        writer.String(15, charge_description);
        writer.String(16, infomation);
        writer.String(17, price_infomation);
        writer.String(18, title_infomation);
        writer.Int32(19, is_forever);
        writer.String(20, card_list);
        writer.Record(21, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgChargeInfomationResponse : WireRecord
{
    public readonly List<PBClientChargeItemInfo> item_list = [];
    public bool user_ui_flag;
    public bool open_pay_flag;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_list.Add(reader.Record(new PBClientChargeItemInfo())); break;
                case 2: user_ui_flag = reader.Bool(); break;
                case 3: open_pay_flag = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, item_list);
        writer.Bool(2, user_ui_flag);
        writer.Bool(3, open_pay_flag);
        writer.Unknown(this);
    }
}

public partial class PBMsgDaliyChargeInfomationResponse : WireRecord
{
    public readonly List<PBClientChargeItemInfo> item_list = [];
    public bool user_ui_flag;
    public bool open_pay_flag;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_list.Add(reader.Record(new PBClientChargeItemInfo())); break;
                case 2: user_ui_flag = reader.Bool(); break;
                case 3: open_pay_flag = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, item_list);
        writer.Bool(2, user_ui_flag);
        writer.Bool(3, open_pay_flag);
        writer.Unknown(this);
    }
}

public partial class PBMsgDisconnectNotify : WireRecord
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

public partial class PBMsgGMCmdReport : WireRecord
{
    public string command = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: command = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, command);
        writer.Unknown(this);
    }
}

public partial class PBMsgCloseConnectNotify : WireRecord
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

public partial class PBMsgMsgCodeNotify : WireRecord
{
    public int notice_id;
    public string notice = "";
    public readonly List<string> param = [];
    public string forbid_ch_ids = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: notice_id = reader.Int32(); break;
                case 2: notice = reader.String(); break;
                case 3: param.Add(reader.String()); break;
                case 4: forbid_ch_ids = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, notice_id);
        writer.String(2, notice);
        writer.Strings(3, param);
        writer.String(4, forbid_ch_ids);
        writer.Unknown(this);
    }
}

public partial class PBMsgFrontDataReport : WireRecord
{
    public PBFrontData? front_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: front_data = reader.Record(new PBFrontData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, front_data);
        writer.Unknown(this);
    }
}

public partial class PBMsgGoodMorningNotify : WireRecord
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

public partial class PBMsgDisplayUINotify : WireRecord
{
    public string ui_param = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ui_param = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, ui_param);
        writer.Unknown(this);
    }
}

public partial class CfgServerZone : WireRecord
{
    public int zone_id;
    public int host_gateway_id;
    public readonly List<int> gateway_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: zone_id = reader.Int32(); break;
                case 2: host_gateway_id = reader.Int32(); break;
                case 3: reader.Int32s(gateway_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, zone_id);
        writer.Int32(2, host_gateway_id);
        writer.Int32s(3, gateway_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgServerTimerNotify : WireRecord
{
    public int time_stamp;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: time_stamp = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, time_stamp);
        writer.Unknown(this);
    }
}

public partial class PBMsgWorldLevelChangeNotify : WireRecord
{
    public int world_level;
    public int small_world_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: world_level = reader.Int32(); break;
                case 2: small_world_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, world_level);
        writer.Int32(2, small_world_level);
        writer.Unknown(this);
    }
}

public partial class PBMsgKuafuChangeNotify : WireRecord
{
    public bool kuafu;
    public int server_zone_id;
    public EKuafuType kuafu_type;
    public int zone_create_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: kuafu = reader.Bool(); break;
                case 2: server_zone_id = reader.Int32(); break;
                case 3: kuafu_type = (EKuafuType)reader.Int32(); break;
                case 4: zone_create_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, kuafu);
        writer.Int32(2, server_zone_id);
        writer.Int32(3, (int)kuafu_type);
        writer.Int32(4, zone_create_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgNewWeekNotify : WireRecord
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

public partial class PBMsgServerVersionRequest : WireRecord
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

public partial class PBMsgServerVersionResponse : WireRecord
{
    public int return_code;
    public string version = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: version = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.String(2, version);
        writer.Unknown(this);
    }
}

public partial class PBMsgServerMd5Request : WireRecord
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

public partial class PBMsgServerMd5Response : WireRecord
{
    public int return_code;
    public string version = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: version = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.String(2, version);
        writer.Unknown(this);
    }
}

public partial class PBMsgServerVfyRequest : WireRecord
{
    public long time;
    public string sign = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: time = reader.Int64(); break;
                case 2: sign = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, time);
        writer.String(2, sign);
        writer.Unknown(this);
    }
}

public partial class PBMsgServerVfyResponse : WireRecord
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

public partial class PBMsgServerNoOpenNotify : WireRecord
{
    public int return_code;
    public int svr_open_time;
    public int login_queue_pos;
    public bool return_2_login;
    public int pre_create_role_open_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: svr_open_time = reader.Int32(); break;
                case 3: login_queue_pos = reader.Int32(); break;
                case 4: return_2_login = reader.Bool(); break;
                case 5: pre_create_role_open_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, svr_open_time);
        writer.Int32(3, login_queue_pos);
        writer.Bool(4, return_2_login);
        writer.Int32(5, pre_create_role_open_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgCoreImportantMsgNotify : WireRecord
{
    public int important_msg_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: important_msg_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, important_msg_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgCoreImportantMsgReport : WireRecord
{
    public int important_msg_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: important_msg_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, important_msg_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgCoreClientTimeReport : WireRecord
{
    public int timestamp;
    public int frame_count;
    public float time;
    public float unscaled_time;
    public float time_scale;
    public float realtime_since_startup;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: timestamp = reader.Int32(); break;
                case 2: frame_count = reader.Int32(); break;
                case 3: time = reader.Float(); break;
                case 4: unscaled_time = reader.Float(); break;
                case 5: time_scale = reader.Float(); break;
                case 6: realtime_since_startup = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, timestamp);
        writer.Int32(2, frame_count);
        writer.Float(3, time);
        writer.Float(4, unscaled_time);
        writer.Float(5, time_scale);
        writer.Float(6, realtime_since_startup);
        writer.Unknown(this);
    }
}

public partial class PBMsgCorePowerSavingModeReport : WireRecord
{
    public bool power_saving_mode;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: power_saving_mode = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, power_saving_mode);
        writer.Unknown(this);
    }
}

public partial class PBMsgCorePing : WireRecord
{
    public int seq;
    public long tick;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: seq = reader.Int32(); break;
                case 2: tick = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, seq);
        writer.Int64(2, tick);
        writer.Unknown(this);
    }
}

public partial class PBMsgCorePong : WireRecord
{
    public int seq;
    public long tick;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: seq = reader.Int32(); break;
                case 2: tick = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, seq);
        writer.Int64(2, tick);
        writer.Unknown(this);
    }
}

public partial class PBMsgCorePingPong : WireRecord
{
    public int seq;
    public int ping_pong;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: seq = reader.Int32(); break;
                case 2: ping_pong = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, seq);
        writer.Int32(2, ping_pong);
        writer.Unknown(this);
    }
}

public enum CORE_MOD_MSGID
{
    MSGID_MODULE_CORE_BEGIN = 65536,
    MSGID_CORE_HEARTBEAT_REQUEST = 65553,
    MSGID_CORE_HEARTBEAT_RESPONSE = 65554,
    MSGID_CORE_LOGIN_DATA_REQUEST = 65569,
    MSGID_CORE_LOGIN_DATA_RESPONSE = 65570,
    MSGID_CORE_OPER_CONF_VERSION_NOTIFY = 65584,
    MSGID_CORE_ADDIN_GAME_REQUEST = 65601,
    MSGID_CORE_ADDIN_GAME_RESPONSE = 65602,
    MSGID_CORE_NEW_ROLE_REQUEST = 65617,
    MSGID_CORE_NEW_ROLE_RESPONSE = 65618,
    MSGID_CORE_CLOSE_CONNECT_NOTIFY = 65632,
    MSGID_CORE_ENTER_GAMESCENE_REQUEST = 65649,
    MSGID_CORE_ENTER_GAMESCENE_RESPONSE = 65650,
    MSGID_CORE_ENTERED_GAMESCENE_NOTIFY = 65664,
    MSGID_CORE_LOGIN_QUEUE_REQUEST = 65681,
    MSGID_CORE_LOGIN_QUEUE_RESPONSE = 65682,
    MSGID_CORE_SWITCH_SERVER_NOTIFY = 65696,
    MSGID_CORE_REMOVE_ROLE_REQUEST = 65713,
    MSGID_CORE_REMOVE_ROLE_RESPONSE = 65714,
    MSGID_CORE_RECOVER_ROLE_REQUEST = 65729,
    MSGID_CORE_RECOVER_ROLE_RESPONSE = 65730,
    MSGID_CORE_FRONT_DATA_REPORT = 65747,
    MSGID_CORE_MSGCODE_NOTIFY = 65760,
    MSGID_CORE_GM_CMD_REPORT = 65779,
    MSGID_CORE_CHARGE_INFOMATION_REQUEST = 65793,
    MSGID_CORE_CHARGE_INFOMATION_RESPONSE = 65794,
    MSGID_CORE_DALIY_CHARGE_INFOMATION_RESPONSE = 65810,
    MSGID_CORE_DISCONNECT_NOTIFY = 65824,
    MSGID_CORE_GOOD_MORNING_NOTIFY = 65840,
    MSGID_CORE_DISPLAY_UI_NOTIFY = 65856,
    MSGID_CORE_SERVER_TIME_NOTIFY = 65872,
    MSGID_CORE_WORLD_LEVEL_CHANGE_NOTIFY = 65888,
    MSGID_CORE_ROLE_RANDOM_NAME_REQUEST = 65905,
    MSGID_CORE_ROLE_RANDOM_NAME_RESPONSE = 65906,
    MSGID_CORE_ROLE_RANDOM_NAME_NOTIFY = 65920,
    MSGID_CORE_KUAFU_CHANGE_NOTIFY = 65936,
    MSGID_CORE_NEW_WEEK_NOTIFY = 65952,
    MSGID_CORE_SERVER_VERSION_REQUEST = 65969,
    MSGID_CORE_SERVER_VERSION_RESPONSE = 65970,
    MSGID_CORE_IMPORTANT_MSG_NOTIFY = 65984,
    MSGID_CORE_IMPORTANT_MSG_REPORT = 66000,
    MSGID_CORE_SERVER_NO_OPEN_NOTIFY = 66016,
    MSGID_CORE_CLIENT_TIME_REPORT = 66035,
    MSGID_CORE_SERVER_MD5_REQUEST = 66049,
    MSGID_CORE_SERVER_MD5_RESPONSE = 66050,
    MSGID_CORE_SERVER_VFY_REQUEST = 66065,
    MSGID_CORE_SERVER_VFY_RESPONSE = 66066,
    MSGID_CORE_POWER_SAVING_MODE_REPORT = 66080,
    MSGID_CORE_PING = 66096,
    MSGID_CORE_PONG = 66097,
    MSGID_CORE_PINGPONG = 66098,
}

public enum EChargeBaseActType
{
    EChargeBaseAct_Gen = 0,
    EChargeBaseAct_MonthCard = 1,
    EChargeBaseAct_DaliyGift = 2,
    EChargeBaseAct_PerMonthCard = 3,
    EChargeBaseAct_Fund = 4,
}

public enum EApplicationType
{
    EApplicationPack_NULL = 0,
    EApplicationPack_APK = 1,
    EApplicationPack_RPK = 2,
}

public enum EPlatformType
{
    EPlatform_NULL = 0,
    EPlatform_HUAWEI = 1,
}
