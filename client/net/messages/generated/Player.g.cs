// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgPlayerRenameRequest : WireRecord
{
    public string new_role_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: new_role_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, new_role_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerRenameResponse : WireRecord
{
    public int return_code;
    public string new_role_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: new_role_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.String(2, new_role_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerBianqiangRequest : WireRecord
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

public partial class PBMsgPlayerBianqiangResponse : WireRecord
{
    public int return_code;
    public readonly List<int> value_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: reader.Int32s(value_list); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32s(2, value_list);
        writer.Unknown(this);
    }
}

public partial class PBCurNumerical : WireRecord
{
    public int num_type;
    public int num_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: num_type = reader.Int32(); break;
                case 2: num_value = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, num_type);
        writer.Int32(2, num_value);
        writer.Unknown(this);
    }
}

public partial class PBPlayerNumericalData : WireRecord
{
    public long yuanbao = -1;
    public long yuanbao_bind = -1;
    public long copper_bind = -1;
    public long cur_exp = -1;
    public long max_exp = -1;
    public long fabao_ap;
    public int bang_gong;
    public int kill_point;
    public int user_meili;
    public int week_user_meili;
    public int sent_flower;
    public long gold_bar;
    public long yuanbao_untradable;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: yuanbao = reader.Int64(); break;
                case 2: yuanbao_bind = reader.Int64(); break;
                case 4: copper_bind = reader.Int64(); break;
                case 5: cur_exp = reader.Int64(); break;
                case 6: max_exp = reader.Int64(); break;
                case 9: fabao_ap = reader.Int64(); break;
                case 10: bang_gong = reader.Int32(); break;
                case 13: kill_point = reader.Int32(); break;
                case 16: user_meili = reader.Int32(); break;
                case 17: week_user_meili = reader.Int32(); break;
                case 18: sent_flower = reader.Int32(); break;
                case 19: gold_bar = reader.Int64(); break;
                case 20: yuanbao_untradable = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, yuanbao, -1);
        writer.Int64(2, yuanbao_bind, -1);
        writer.Int64(4, copper_bind, -1);
        writer.Int64(5, cur_exp, -1);
        writer.Int64(6, max_exp, -1);
        writer.Int64(9, fabao_ap);
        writer.Int32(10, bang_gong);
        writer.Int32(13, kill_point);
        writer.Int32(16, user_meili);
        writer.Int32(17, week_user_meili);
        writer.Int32(18, sent_flower);
        writer.Int64(19, gold_bar);
        writer.Int64(20, yuanbao_untradable);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerNumericalDataNotify : WireRecord
{
    public PBPlayerNumericalData? num_data;
    public int reason;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: num_data = reader.Record(new PBPlayerNumericalData()); break;
                case 2: reason = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, num_data);
        writer.Int32(2, reason);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerExpChangeNotify : WireRecord
{
    public long change_exp;
    public int exp_addition;
    public EDropResourceType resource_type;
    public bool from_fake_player;
    public int bonfire_item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: change_exp = reader.Int64(); break;
                case 2: exp_addition = reader.Int32(); break;
                case 3: resource_type = (EDropResourceType)reader.Int32(); break;
                case 4: from_fake_player = reader.Bool(); break;
                case 5: bonfire_item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, change_exp);
        writer.Int32(2, exp_addition);
        writer.Int32(3, (int)resource_type);
        writer.Bool(4, from_fake_player);
        writer.Int32(5, bonfire_item_id);
        writer.Unknown(this);
    }
}

public partial class PBChangeNumerical : WireRecord
{
    public EItemChildType number_type = (EItemChildType)99222; // EItemChild_KillPoint
    public int change_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: number_type = (EItemChildType)reader.Int32(); break;
                case 2: change_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)number_type, 99222);
        writer.Int32(2, change_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerNumericalChangeNotify : WireRecord
{
    public readonly List<PBChangeNumerical> num_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: num_list.Add(reader.Record(new PBChangeNumerical())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, num_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerPowerNotify : WireRecord
{
    public long role_power;
    public bool init_flag;
    public int change_mod;
    public long base_power;
    public readonly List<PBPowerModule> power_module = [];
    public long top_power;
    public long universe_power;
    public int active_event;
    public long universe_module_power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_power = reader.Int64(); break;
                case 2: init_flag = reader.Bool(); break;
                case 3: change_mod = reader.Int32(); break;
                case 4: base_power = reader.Int64(); break;
                case 5: power_module.Add(reader.Record(new PBPowerModule())); break;
                case 6: top_power = reader.Int64(); break;
                case 7: universe_power = reader.Int64(); break;
                case 8: active_event = reader.Int32(); break;
                case 9: universe_module_power = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, role_power);
        writer.Bool(2, init_flag);
        writer.Int32(3, change_mod);
        writer.Int64(4, base_power);
        writer.Records(5, power_module);
        writer.Int64(6, top_power);
        writer.Int64(7, universe_power);
        writer.Int32(8, active_event);
        writer.Int64(9, universe_module_power);
        writer.Unknown(this);
    }
}

public partial class PBRolePowerModule : WireRecord
{
    public readonly List<PBPowerModule> power_module = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: power_module.Add(reader.Record(new PBPowerModule())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, power_module);
        writer.Unknown(this);
    }
}

public partial class PBPowerModule : WireRecord
{
    public EPowerModuleType module_key;
    public long module_power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: module_key = (EPowerModuleType)reader.Int32(); break;
                case 2: module_power = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)module_key);
        writer.Int64(2, module_power);
        writer.Unknown(this);
    }
}

public partial class PBShield : WireRecord
{
    public EShieldType shield_type = (EShieldType)1; // EShield_PlayerPk
    public bool shield_flag;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: shield_type = (EShieldType)reader.Int32(); break;
                case 2: shield_flag = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)shield_type, 1);
        writer.Bool(2, shield_flag);
        writer.Unknown(this);
    }
}

public partial class PBShieldData : WireRecord
{
    public readonly List<PBShield> shield_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: shield_list.Add(reader.Record(new PBShield())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, shield_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerShieldRequest : WireRecord
{
    public EShieldType shield_type = (EShieldType)1; // EShield_PlayerPk
    public bool shield;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: shield_type = (EShieldType)reader.Int32(); break;
                case 2: shield = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)shield_type, 1);
        writer.Bool(2, shield);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerShieldResponse : WireRecord
{
    public int return_code;
    public EShieldType shield_type = (EShieldType)1; // EShield_PlayerPk
    public bool shield;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: shield_type = (EShieldType)reader.Int32(); break;
                case 3: shield = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)shield_type, 1);
        writer.Bool(3, shield);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerShieldDataNotify : WireRecord
{
    public PBShieldData? shield_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: shield_data = reader.Record(new PBShieldData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, shield_data);
        writer.Unknown(this);
    }
}

public partial class PBShenBingInfo : WireRecord
{
    public int shenbing_id;
    public EShenbingStatusType status;
    public int level;
    public long power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: shenbing_id = reader.Int32(); break;
                case 2: status = (EShenbingStatusType)reader.Int32(); break;
                case 3: level = reader.Int32(); break;
                case 4: power = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, shenbing_id);
        writer.Int32(2, (int)status);
        writer.Int32(3, level);
        writer.Int64(4, power);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerLoginDayNotify : WireRecord
{
    public int login_day;
    public int role_create_day;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: login_day = reader.Int32(); break;
                case 2: role_create_day = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, login_day);
        writer.Int32(2, role_create_day);
        writer.Unknown(this);
    }
}

public partial class PBZhuanShengFeed : WireRecord
{
    public int id;
    public int feed_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: feed_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, feed_count);
        writer.Unknown(this);
    }
}

public partial class PBZhuanShengFeedData : WireRecord
{
    public readonly List<PBZhuanShengFeed> feed = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: feed.Add(reader.Record(new PBZhuanShengFeed())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, feed);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhuanShengFeedInfoRquest : WireRecord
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

public partial class PBMsgZhuanShengFeedInfoResponse : WireRecord
{
    public PBZhuanShengFeedData? data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: data = reader.Record(new PBZhuanShengFeedData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, data);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhuanShengFeedRequest : WireRecord
{
    public int id;
    public int pos;
    public bool use_exp;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: pos = reader.Int32(); break;
                case 3: use_exp = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, pos);
        writer.Bool(3, use_exp);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhuanShengFeedResponse : WireRecord
{
    public int return_code;
    public int id;
    public int pos;
    public PBZhuanShengFeedData? data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: id = reader.Int32(); break;
                case 3: pos = reader.Int32(); break;
                case 4: data = reader.Record(new PBZhuanShengFeedData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, id);
        writer.Int32(3, pos);
        writer.Record(4, data);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhuanShengLvChangeNotify : WireRecord
{
    public int zhuansheng_lv;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: zhuansheng_lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, zhuansheng_lv);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhuanShengCompleteRequest : WireRecord
{
    public int lv;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, lv);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhuanShengCompleteResponse : WireRecord
{
    public int lv;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: lv = reader.Int32(); break;
                case 2: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, lv);
        writer.Int32(2, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerOpenFuncInitNotify : WireRecord
{
    public readonly List<int> gained_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(gained_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, gained_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerGainOpenFuncRequest : WireRecord
{
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerGainOpenFuncResponse : WireRecord
{
    public int id;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerFunctionVideoInitNotify : WireRecord
{
    public readonly List<int> gained_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(gained_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, gained_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerFunctionVideoGainRequest : WireRecord
{
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerFunctionVideoGainResponse : WireRecord
{
    public int id;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhuanShengMaxLevelRoleCountRequest : WireRecord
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

public partial class PBMsgZhuanShengMaxLevelRoleCountResponse : WireRecord
{
    public int role_count;
    public bool auto_complete;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_count = reader.Int32(); break;
                case 2: auto_complete = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_count);
        writer.Bool(2, auto_complete);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhuanShengUpdateTaskRequest : WireRecord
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

public partial class PBMsgZhuanShengUpdateTaskResponse : WireRecord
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

public partial class PBMsgExpInfoRequest : WireRecord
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

public partial class PBMsgExpInfoResposne : WireRecord
{
    public long daily_got_exp;
    public long daily_max_exp;
    public int max_level;
    public long exp_addition;
    public long exp_trans_value;
    public long limit_level_exp_addition;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: daily_got_exp = reader.Int64(); break;
                case 2: daily_max_exp = reader.Int64(); break;
                case 3: max_level = reader.Int32(); break;
                case 4: exp_addition = reader.Int64(); break;
                case 5: exp_trans_value = reader.Int64(); break;
                case 6: limit_level_exp_addition = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, daily_got_exp);
        writer.Int64(2, daily_max_exp);
        writer.Int32(3, max_level);
        writer.Int64(4, exp_addition);
        writer.Int64(5, exp_trans_value);
        writer.Int64(6, limit_level_exp_addition);
        writer.Unknown(this);
    }
}

public partial class PBMsgExpTransRequest : WireRecord
{
    public long trans_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: trans_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, trans_value);
        writer.Unknown(this);
    }
}

public partial class PBMsgExpTransResponse : WireRecord
{
    public int return_code;
    public long trans_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: trans_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int64(2, trans_value);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerClientEventReport : WireRecord
{
    public string event_name = "";
    public readonly List<string> event_param = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: event_name = reader.String(); break;
                case 2: event_param.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, event_name);
        writer.Strings(2, event_param);
        writer.Unknown(this);
    }
}

public partial class PBMsgExpAddChangeNotify : WireRecord
{
    public readonly List<PBExpAdd> exp_add = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: exp_add.Add(reader.Record(new PBExpAdd())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, exp_add);
        writer.Unknown(this);
    }
}

public partial class PBExpAdd : WireRecord
{
    public EExpAddModuleType exp_add_type;
    public long exp_add_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: exp_add_type = (EExpAddModuleType)reader.Int32(); break;
                case 2: exp_add_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)exp_add_type);
        writer.Int64(2, exp_add_value);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerOccuCountRequest : WireRecord
{
    public int reason;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reason = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, reason);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerOccuCountResponse : WireRecord
{
    public int reason;
    public readonly List<PBPlayerOccuCount> occu_count = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reason = reader.Int32(); break;
                case 2: occu_count.Add(reader.Record(new PBPlayerOccuCount())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, reason);
        writer.Records(2, occu_count);
        writer.Unknown(this);
    }
}

public partial class PBPlayerOccuCount : WireRecord
{
    public EOccupationType occup_type;
    public int count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occup_type = (EOccupationType)reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)occup_type);
        writer.Int32(2, count);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerChangeGenderRequest : WireRecord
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

public partial class PBMsgPlayerChangeGenderResponse : WireRecord
{
    public int return_code;
    public int occu_id;
    public int gender;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: occu_id = reader.Int32(); break;
                case 3: gender = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, occu_id);
        writer.Int32(3, gender);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerEnterGameTokenNotify : WireRecord
{
    public int role_id;
    public string game_token = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_id = reader.Int32(); break;
                case 2: game_token = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_id);
        writer.String(2, game_token);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerLimitLevelInfoNotify : WireRecord
{
    public int limit_level;
    public int limit_level_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: limit_level = reader.Int32(); break;
                case 2: limit_level_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, limit_level);
        writer.Int32(2, limit_level_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerLimitLevelNumRequest : WireRecord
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

public partial class PBMsgPlayerLimitLevelNumResponse : WireRecord
{
    public int return_code;
    public int num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, num);
        writer.Unknown(this);
    }
}

public partial class PBMsgPlayerCallClientFunctionNotify : WireRecord
{
    public int function_id;
    public string param_str = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: function_id = reader.Int32(); break;
                case 2: param_str = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, function_id);
        writer.String(2, param_str);
        writer.Unknown(this);
    }
}

public enum PLAYER_MOD_MSGID
{
    MSGID_MODULE_PLAYER_BEGIN = 262144,
    MSGID_PLAYER_RENAME_REQUEST = 262161,
    MSGID_PLAYER_RENAME_RESPONSE = 262162,
    MSGID_PLAYER_BIANQIANG_REQUEST = 262177,
    MSGID_PLAYER_BIANQIANG_RESPONSE = 262178,
    MSGID_NOTIFICATION_PUSH_NOTIFY = 262192,
    MSGID_PLAYER_EXP_CHANGE_NOTIFY = 262208,
    MSGID_PLAYER_POWER_NOTIFY = 262224,
    MSGID_PLAYER_NUMERICAL_DATA_NOTIFY = 262240,
    MSGID_PLAYER_NUMERICAL_CHANGE_NOTIFY = 262256,
    MSGID_PLAYER_SHIELD_REQUEST = 262305,
    MSGID_PLAYER_SHIELD_RESPONSE = 262306,
    MSGID_PLAYER_SHIELD_DATA_NOTIFY = 262320,
    MSGID_PLAYER_LOGINDAY_NOTIFY = 262336,
    MSGID_ZHUANSHENG_FEED_INFO_REQUEST = 262353,
    MSGID_ZHUANSHENG_FEED_INFO_RESPONSE = 262354,
    MSGID_ZHUANSHENG_FEED_REQUEST = 262369,
    MSGID_ZHUANSHENG_FEED_RESPONSE = 262370,
    MSGID_ZHUANSHENG_LV_NOTIFY = 262384,
    MSGID_ZHUANSHENG_COMPLETE_REQUEST = 262401,
    MSGID_ZHUANSHENG_COMPLETE_RESPONSE = 262402,
    MSGID_PLAYER_OPENFUNC_INIT_NOTIFY = 262432,
    MSGID_PLAYER_OPENFUNC_GAIN_REQUEST = 262449,
    MSGID_PLAYER_OPENFUNC_GAIN_RESPONSE = 262450,
    MSGID_PLAYER_FUNCTION_VIDEO_INIT_NOTIFY = 262464,
    MSGID_PLAYER_FUNCTION_VIDEO_GAIN_REQUEST = 262481,
    MSGID_PLAYER_FUNCTION_VIDEO_GAIN_RESPONSE = 262482,
    MSGID_ZHUANSHENG_MAX_LEVEL_ROLE_COUNT_REQEUST = 262497,
    MSGID_ZHUANSHENG_MAX_LEVEL_ROLE_COUNT_RESPONSE = 262498,
    MSGID_ZHUANSHENG_UPDATE_TASK_REQUEST = 262513,
    MSGID_ZHUANSHENG_UPDATE_TASK_RESPONSE = 262514,
    MSGID_EXP_INFO_REQUEST = 262529,
    MSGID_EXP_INFO_RESPONSE = 262530,
    MSGID_EXP_TRANS_REQUEST = 262545,
    MSGID_EXP_TRANS_RESPONSE = 262546,
    MSGID_PLAYER_OCCU_COUNT_REQUEST = 262561,
    MSGID_PLAYER_OCCU_COUNT_RESPONSE = 262562,
    MSGID_PLAYER_CLIENT_EVENT_REPORT = 262563,
    MSGID_EXP_ADD_CHANGE_NOTIFY = 262576,
    MSGID_PLAYER_CHANGE_GENDER_REQUEST = 262593,
    MSGID_PLAYER_CHANGE_GENDER_RESPONSE = 262594,
    MSGID_PLAYER_LIMIT_LEVEL_INFO_NOTOFY = 262608,
    MSGID_PLAYER_LIMIT_LEVEL_NUM_REQUEST = 262609,
    MSGID_PLAYER_LIMIT_LEVEL_NUM_RESPONSE = 262610,
    MSGID_PLAYER_CALL_CLIENT_FUNCTION_NOTIFY = 262624,
}
