// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PbCfgPublishVersionLimit2 : WireRecord
{
    public string update_ctl_id = "";
    public int min_client_version;
    public int max_client_version;
    public int min_res_version;
    public int max_res_version;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: update_ctl_id = reader.String(); break;
                case 2: min_client_version = reader.Int32(); break;
                case 3: max_client_version = reader.Int32(); break;
                case 4: min_res_version = reader.Int32(); break;
                case 5: max_res_version = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, update_ctl_id);
        writer.Int32(2, min_client_version);
        writer.Int32(3, max_client_version);
        writer.Int32(4, min_res_version);
        writer.Int32(5, max_res_version);
        writer.Unknown(this);
    }
}

public partial class PBMsgPublishUpdateInfo2Response : WireRecord
{
    public int update_type;
    public bool copy_res;
    public int client_version;
    public string client_url = "";
    public int update_size;
    public string notice_url = "";
    public bool enable_update_app;
    public int latest_version;
    public int latest_update_size;
    public string latest_client_url = "";
    public bool enable_mini;
    public bool close_mini;
    public string version_limit = "";
    public bool debug_flag;
    public int client_debug_version;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: update_type = reader.Int32(); break;
                case 2: copy_res = reader.Bool(); break;
                case 3: client_version = reader.Int32(); break;
                case 4: client_url = reader.String(); break;
                case 5: update_size = reader.Int32(); break;
                case 6: notice_url = reader.String(); break;
                case 7: enable_update_app = reader.Bool(); break;
                case 8: latest_version = reader.Int32(); break;
                case 9: latest_update_size = reader.Int32(); break;
                case 10: latest_client_url = reader.String(); break;
                case 11: enable_mini = reader.Bool(); break;
                case 12: close_mini = reader.Bool(); break;
                case 13: version_limit = reader.String(); break;
                case 14: debug_flag = reader.Bool(); break;
                case 15: client_debug_version = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, update_type);
        writer.Bool(2, copy_res);
        writer.Int32(3, client_version);
        writer.String(4, client_url);
        writer.Int32(5, update_size);
        writer.String(6, notice_url);
        writer.Bool(7, enable_update_app);
        writer.Int32(8, latest_version);
        writer.Int32(9, latest_update_size);
        writer.String(10, latest_client_url);
        writer.Bool(11, enable_mini);
        writer.Bool(12, close_mini);
        writer.String(13, version_limit);
        writer.Bool(14, debug_flag);
        writer.Int32(15, client_debug_version);
        writer.Unknown(this);
    }
}

public partial class PBMsgPublishResUpdate2Response : WireRecord
{
    public int update_type;
    public int conf_update_type;
    public int res_version;
    public int conf_res_version;
    public string res_url = "";
    public string standy_res_url = "";
    public string conf_res_url = "";
    public string standy_conf_res_url = "";
    public string oper_conf_res_url = "";
    public string standy_oper_conf_res_url = "";
    public int retry_times;
    public int download_size_warn;
    public int update_mode;
    public bool is_show_examine_server;
    public bool is_new_device;
    public bool need_update_diff_pack;
    public string diff_pack_name = "";
    public float update_size;
    public bool forbid_check_res_complete;
    public string web_res_version = "";
    public string web_conf_res_version = "";
    public string data_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: update_type = reader.Int32(); break;
                case 2: conf_update_type = reader.Int32(); break;
                case 3: res_version = reader.Int32(); break;
                case 4: conf_res_version = reader.Int32(); break;
                case 5: res_url = reader.String(); break;
                case 6: standy_res_url = reader.String(); break;
                case 7: conf_res_url = reader.String(); break;
                case 8: standy_conf_res_url = reader.String(); break;
                case 9: oper_conf_res_url = reader.String(); break;
                case 10: standy_oper_conf_res_url = reader.String(); break;
                case 11: retry_times = reader.Int32(); break;
                case 12: download_size_warn = reader.Int32(); break;
                case 13: update_mode = reader.Int32(); break;
                case 14: is_show_examine_server = reader.Bool(); break;
                case 15: is_new_device = reader.Bool(); break;
                case 16: need_update_diff_pack = reader.Bool(); break;
                case 17: diff_pack_name = reader.String(); break;
                case 18: update_size = reader.Float(); break;
                case 19: forbid_check_res_complete = reader.Bool(); break;
                case 20: web_res_version = reader.String(); break;
                case 21: web_conf_res_version = reader.String(); break;
                case 22: data_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, update_type);
        writer.Int32(2, conf_update_type);
        writer.Int32(3, res_version);
        writer.Int32(4, conf_res_version);
        writer.String(5, res_url);
        writer.String(6, standy_res_url);
        writer.String(7, conf_res_url);
        writer.String(8, standy_conf_res_url);
        writer.String(9, oper_conf_res_url);
        writer.String(10, standy_oper_conf_res_url);
        writer.Int32(11, retry_times);
        writer.Int32(12, download_size_warn);
        writer.Int32(13, update_mode);
        writer.Bool(14, is_show_examine_server);
        writer.Bool(15, is_new_device);
        writer.Bool(16, need_update_diff_pack);
        writer.String(17, diff_pack_name);
        writer.Float(18, update_size);
        writer.Bool(19, forbid_check_res_complete);
        writer.String(20, web_res_version);
        writer.String(21, web_conf_res_version);
        writer.String(22, data_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgPublishClientSettingResponse : WireRecord
{
    public int return_code;
    public PbCfgPlatformInfo? platform_info;
    public PbCfgChannelInfoSetting? channel_info;
    public PbCfgPublishSrvlistSetting? srv_list;
    public string channel_info_json = "";
    public PbCfgRealtimePointList? realtime_report;
    public bool report_client_log;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: platform_info = reader.Record(new PbCfgPlatformInfo()); break;
                case 3: channel_info = reader.Record(new PbCfgChannelInfoSetting()); break;
                case 4: srv_list = reader.Record(new PbCfgPublishSrvlistSetting()); break;
                case 5: channel_info_json = reader.String(); break;
                case 6: realtime_report = reader.Record(new PbCfgRealtimePointList()); break;
                case 7: report_client_log = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, platform_info);
        writer.Record(3, channel_info);
        writer.Record(4, srv_list);
        writer.String(5, channel_info_json);
        writer.Record(6, realtime_report);
        writer.Bool(7, report_client_log);
        writer.Unknown(this);
    }
}

public partial class PBMsgPublishClientSettingAllInOneResponse : WireRecord
{
    public int return_code;
    public PBMsgPublishClientSettingResponse? client_setting_response;
    public PBMsgPublishUpdateInfo2Response? update_info_response;
    public PBMsgPublishResUpdate2Response? res_update_response;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: client_setting_response = reader.Record(new PBMsgPublishClientSettingResponse()); break;
                case 3: update_info_response = reader.Record(new PBMsgPublishUpdateInfo2Response()); break;
                case 4: res_update_response = reader.Record(new PBMsgPublishResUpdate2Response()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, client_setting_response);
        writer.Record(3, update_info_response);
        writer.Record(4, res_update_response);
        writer.Unknown(this);
    }
}

public partial class PBMsgPublishUpdateCheckResponse : WireRecord
{
    public int return_code;
    public PbCfgUpdateCheck? update_check;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: update_check = reader.Record(new PbCfgUpdateCheck()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, update_check);
        writer.Unknown(this);
    }
}

public partial class PbCfgVersionTip : WireRecord
{
    public int version1;
    public int version2;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: version1 = reader.Int32(); break;
                case 2: version2 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, version1);
        writer.Int32(2, version2);
        writer.Unknown(this);
    }
}

public partial class PbCfgUpdateCheck : WireRecord
{
    public PbCfgVersionTip? client_verion;
    public PbCfgVersionTip? res_verion;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: client_verion = reader.Record(new PbCfgVersionTip()); break;
                case 2: res_verion = reader.Record(new PbCfgVersionTip()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, client_verion);
        writer.Record(2, res_verion);
        writer.Unknown(this);
    }
}

public partial class PbCfgPlatformInfo : WireRecord
{
    public string platform_name = "";
    public string lang = "zh-CN";
    public string new_bill_url_tpl = "";
    public string charge_push_url_tpl = "";
    public string client_update_url = "";
    public string res_update_url = "";
    public string update_check_url = "";
    public string role_list_url = "";
    public string hd_user_info_url = "";
    public string tx_voice_app_id = "";
    public string tx_voice_app_key = "";
    public string tx_voice_app_url = "";
    public string tx_voice_app_lang = "";
    public string talkingdata_key = "";
    public string new_bill_url_ts = "";
    public string charge_push_url_ts = "";
    public string youme_voice_app_key = "";
    public string youme_voice_app_secret = "";
    public string youme_voice_api_key = "";
    public int use_voice_sdk_type;
    public string client_log_url = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: platform_name = reader.String(); break;
                case 2: lang = reader.String(); break;
                case 3: new_bill_url_tpl = reader.String(); break;
                case 4: charge_push_url_tpl = reader.String(); break;
                case 5: client_update_url = reader.String(); break;
                case 6: res_update_url = reader.String(); break;
                case 7: update_check_url = reader.String(); break;
                case 8: role_list_url = reader.String(); break;
                case 9: hd_user_info_url = reader.String(); break;
                case 21: tx_voice_app_id = reader.String(); break;
                case 22: tx_voice_app_key = reader.String(); break;
                case 23: tx_voice_app_url = reader.String(); break;
                case 24: tx_voice_app_lang = reader.String(); break;
                case 25: talkingdata_key = reader.String(); break;
                case 26: new_bill_url_ts = reader.String(); break;
                case 27: charge_push_url_ts = reader.String(); break;
                case 28: youme_voice_app_key = reader.String(); break;
                case 29: youme_voice_app_secret = reader.String(); break;
                case 30: youme_voice_api_key = reader.String(); break;
                case 31: use_voice_sdk_type = reader.Int32(); break;
                case 32: client_log_url = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, platform_name);
        writer.String(2, lang, "zh-CN");
        writer.String(3, new_bill_url_tpl);
        writer.String(4, charge_push_url_tpl);
        writer.String(5, client_update_url);
        writer.String(6, res_update_url);
        writer.String(7, update_check_url);
        writer.String(8, role_list_url);
        writer.String(9, hd_user_info_url);
        writer.String(21, tx_voice_app_id);
        writer.String(22, tx_voice_app_key);
        writer.String(23, tx_voice_app_url);
        writer.String(24, tx_voice_app_lang);
        writer.String(25, talkingdata_key);
        writer.String(26, new_bill_url_ts);
        writer.String(27, charge_push_url_ts);
        writer.String(28, youme_voice_app_key);
        writer.String(29, youme_voice_app_secret);
        writer.String(30, youme_voice_api_key);
        writer.Int32(31, use_voice_sdk_type);
        writer.String(32, client_log_url);
        writer.Unknown(this);
    }
}

public partial class PbCfgChannelInfoSetting : WireRecord
{
    public string ch_id = "";
    public string account_from = "";
    public bool zk_user = true;
    public bool open_sdk_up;
    public string currency = "";
    public bool not_play_mp4;
    public PBMsgShareInfo? share_info;
    public string sdkcharge = "";
    public int h5charge;
    public string h5charge_url = "";
    public string taiwan_game_id = "";
    public string taiwan_sign_key = "";
    public string taiwan_ch_id = "";
    public string taiwan_paysource_id = "";
    public string voice_local_url = "";
    public string ktapp_key = "";
    public string ktapp_secret = "";
    public string udesk_url = "";
    public string udesk_key = "";
    public bool use_youmi_voice;
    public string youmiapp_key = "";
    public string Youmiapp_secret = "";
    public bool debug_flag;
    public bool forbid_mini_log;
    public bool forbid_register;
    public bool forbid_charge;
    public bool forbid_login;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: ch_id = reader.String(); break;
                case 2: account_from = reader.String(); break;
                case 3: zk_user = reader.Bool(); break;
                case 4: open_sdk_up = reader.Bool(); break;
                case 5: currency = reader.String(); break;
                case 6: not_play_mp4 = reader.Bool(); break;
                case 10: share_info = reader.Record(new PBMsgShareInfo()); break;
                case 11: sdkcharge = reader.String(); break;
                case 12: h5charge = reader.Int32(); break;
                case 13: h5charge_url = reader.String(); break;
                case 40: taiwan_game_id = reader.String(); break;
                case 41: taiwan_sign_key = reader.String(); break;
                case 42: taiwan_ch_id = reader.String(); break;
                case 43: taiwan_paysource_id = reader.String(); break;
                case 44: voice_local_url = reader.String(); break;
                case 45: ktapp_key = reader.String(); break;
                case 46: ktapp_secret = reader.String(); break;
                case 47: udesk_url = reader.String(); break;
                case 48: udesk_key = reader.String(); break;
                case 49: use_youmi_voice = reader.Bool(); break;
                case 50: youmiapp_key = reader.String(); break;
                case 51: Youmiapp_secret = reader.String(); break;
                case 52: debug_flag = reader.Bool(); break;
                case 53: forbid_mini_log = reader.Bool(); break;
                case 54: forbid_register = reader.Bool(); break;
                case 55: forbid_charge = reader.Bool(); break;
                case 56: forbid_login = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, ch_id);
        writer.String(2, account_from);
        writer.Bool(3, zk_user, true);
        writer.Bool(4, open_sdk_up);
        writer.String(5, currency);
        writer.Bool(6, not_play_mp4);
        writer.Record(10, share_info);
        writer.String(11, sdkcharge);
        writer.Int32(12, h5charge);
        writer.String(13, h5charge_url);
        writer.String(40, taiwan_game_id);
        writer.String(41, taiwan_sign_key);
        writer.String(42, taiwan_ch_id);
        writer.String(43, taiwan_paysource_id);
        writer.String(44, voice_local_url);
        writer.String(45, ktapp_key);
        writer.String(46, ktapp_secret);
        writer.String(47, udesk_url);
        writer.String(48, udesk_key);
        writer.Bool(49, use_youmi_voice);
        writer.String(50, youmiapp_key);
        writer.String(51, Youmiapp_secret);
        writer.Bool(52, debug_flag);
        writer.Bool(53, forbid_mini_log);
        writer.Bool(54, forbid_register);
        writer.Bool(55, forbid_charge);
        writer.Bool(56, forbid_login);
        writer.Unknown(this);
    }
}

public partial class PBMsgShareInfo : WireRecord
{
    public string path = "";
    public int version;
    public string slogan = "";
    public string wx_id = "";
    public string wx_key = "";
    public string qq_id = "";
    public string qq_key = "";
    public string share_des = "";
    public string share_url = "";
    public string share_title = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: path = reader.String(); break;
                case 2: version = reader.Int32(); break;
                case 3: slogan = reader.String(); break;
                case 4: wx_id = reader.String(); break;
                case 5: wx_key = reader.String(); break;
                case 6: qq_id = reader.String(); break;
                case 7: qq_key = reader.String(); break;
                case 8: share_des = reader.String(); break;
                case 9: share_url = reader.String(); break;
                case 10: share_title = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, path);
        writer.Int32(2, version);
        writer.String(3, slogan);
        writer.String(4, wx_id);
        writer.String(5, wx_key);
        writer.String(6, qq_id);
        writer.String(7, qq_key);
        writer.String(8, share_des);
        writer.String(9, share_url);
        writer.String(10, share_title);
        writer.Unknown(this);
    }
}

public partial class PbCfgPublishFile2 : WireRecord
{
    public string file = "";
    public string url = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: file = reader.String(); break;
                case 2: url = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, file);
        writer.String(2, url);
        writer.Unknown(this);
    }
}

public partial class PbCfgUpdateCtl2 : WireRecord
{
    public List<PbCfgUpdateCtlBrief2> cfg = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cfg.Add(reader.Record(new PbCfgUpdateCtlBrief2())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, cfg);
        writer.Unknown(this);
    }
}

public partial class PbCfgUpdateCtlBrief2 : WireRecord
{
    public string update_ctl_file = "";
    public string update_ctl_id = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: update_ctl_file = reader.String(); break;
                case 2: update_ctl_id = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, update_ctl_file);
        writer.String(2, update_ctl_id);
        writer.Unknown(this);
    }
}

public partial class PbCfgPublishSrvlistSetting : WireRecord
{
    public PbCfgPublishFile2? srv_list_url;
    public PbCfgPublishFile2? standby_srv_list_url;
    public PbCfgUpdateCtl2? update_ctl;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: srv_list_url = reader.Record(new PbCfgPublishFile2()); break;
                case 2: standby_srv_list_url = reader.Record(new PbCfgPublishFile2()); break;
                case 3: update_ctl = reader.Record(new PbCfgUpdateCtl2()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, srv_list_url);
        writer.Record(2, standby_srv_list_url);
        writer.Record(3, update_ctl);
        writer.Unknown(this);
    }
}

public partial class PbCfgPublishPlatformSetting : WireRecord
{
    public List<PbCfgPublishChannel> channel = [];
    public List<PbCfgPlatformInfo> platform_info = [];
    public PbCfgRealtimePointList? realtime_report;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: channel.Add(reader.Record(new PbCfgPublishChannel())); break;
                case 2: platform_info.Add(reader.Record(new PbCfgPlatformInfo())); break;
                case 3: realtime_report = reader.Record(new PbCfgRealtimePointList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, channel);
        writer.Records(2, platform_info);
        writer.Record(3, realtime_report);
        writer.Unknown(this);
    }
}

public partial class PbCfgRealtimePointList : WireRecord
{
    public List<PbCfgRealtimePointInfo> point = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: point.Add(reader.Record(new PbCfgRealtimePointInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, point);
        writer.Unknown(this);
    }
}

public partial class PbCfgRealtimePointInfo : WireRecord
{
    public string name = "";
    public bool contains;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: contains = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Bool(2, contains);
        writer.Unknown(this);
    }
}

public partial class PbCfgPublishChannel : WireRecord
{
    public string srvlist_file = "";
    public string channel_file = "";
    public string other_ch_id = "";
    public string our_ch_id = "";
    public string platform_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: srvlist_file = reader.String(); break;
                case 2: channel_file = reader.String(); break;
                case 3: other_ch_id = reader.String(); break;
                case 4: our_ch_id = reader.String(); break;
                case 5: platform_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, srvlist_file);
        writer.String(2, channel_file);
        writer.String(3, other_ch_id);
        writer.String(4, our_ch_id);
        writer.String(5, platform_name);
        writer.Unknown(this);
    }
}

public enum EAppUpdateType2
{
    EAppUpdate_None = 0,
    EAppUpdate_Recommend = 1,
    EAppUpdate_Force = 2,
}

public enum EAppResUpdateType2
{
    EAppResUpdateType_None = 0,
    EAppResUpdateType_Update = 1,
}
