// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgItemEntityConfig : WireRecord
{
    public float auto_pick_distance;
    public float pick_distance;
    public int auto_pick_time;
    public readonly List<CfgItemDropProtect> drop_protect = [];
    public float pick_distance_client;
    public float drop_gravity;
    public float drop_height_min;
    public float drop_height_max;
    public float pick_speed;
    public int pick_afx_id;
    public int drop_each_num;
    public float drop_each_time;
    public float pick_wait_time;
    public float pick_arrive_dis;
    public float drop_fly_ratio;
    public float drop_move_time;
    public float drop_raidus_min;
    public float drop_raidus_max;
    public float pick_back_swing = 0.5f;
    public int default_protect_time = 100;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: auto_pick_distance = reader.Float(); break;
                case 2: pick_distance = reader.Float(); break;
                case 3: auto_pick_time = reader.Int32(); break;
                case 4: drop_protect.Add(reader.Record(new CfgItemDropProtect())); break;
                case 5: pick_distance_client = reader.Float(); break;
                case 6: drop_gravity = reader.Float(); break;
                case 7: drop_height_min = reader.Float(); break;
                case 8: drop_height_max = reader.Float(); break;
                case 9: pick_speed = reader.Float(); break;
                case 10: pick_afx_id = reader.Int32(); break;
                case 11: drop_each_num = reader.Int32(); break;
                case 12: drop_each_time = reader.Float(); break;
                case 14: pick_wait_time = reader.Float(); break;
                case 15: pick_arrive_dis = reader.Float(); break;
                case 16: drop_fly_ratio = reader.Float(); break;
                case 17: drop_move_time = reader.Float(); break;
                case 18: drop_raidus_min = reader.Float(); break;
                case 19: drop_raidus_max = reader.Float(); break;
                case 20: pick_back_swing = reader.Float(); break;
                case 21: default_protect_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, auto_pick_distance);
        writer.Float(2, pick_distance);
        writer.Int32(3, auto_pick_time);
        writer.Records(4, drop_protect);
        writer.Float(5, pick_distance_client);
        writer.Float(6, drop_gravity);
        writer.Float(7, drop_height_min);
        writer.Float(8, drop_height_max);
        writer.Float(9, pick_speed);
        writer.Int32(10, pick_afx_id);
        writer.Int32(11, drop_each_num);
        writer.Float(12, drop_each_time);
        writer.Float(14, pick_wait_time);
        writer.Float(15, pick_arrive_dis);
        writer.Float(16, drop_fly_ratio);
        writer.Float(17, drop_move_time);
        writer.Float(18, drop_raidus_min);
        writer.Float(19, drop_raidus_max);
        writer.Float(20, pick_back_swing, 0.5f);
        writer.Int32(21, default_protect_time, 100);
        writer.Unknown(this);
    }
}

public partial class CfgItemDropProtect : WireRecord
{
    public EItemColorType color = (EItemColorType)10; // EItemColor_Count
    public int time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: color = (EItemColorType)reader.Int32(); break;
                case 2: time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)color, 10);
        writer.Int32(2, time);
        writer.Unknown(this);
    }
}

public partial class CfgMedicineConfig : WireRecord
{
    public readonly List<int> hp_item = [];
    public readonly List<int> mp_item = [];
    public readonly List<CfgMedicineSuggestLevel1> suggest_level = [];
    public int shop_id;
    public int auto_buy_min;
    public int auto_buy_count;
    public int cd_id;
    public int mp_cd_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(hp_item); break;
                case 2: reader.Int32s(mp_item); break;
                case 3: suggest_level.Add(reader.Record(new CfgMedicineSuggestLevel1())); break;
                case 4: shop_id = reader.Int32(); break;
                case 5: auto_buy_min = reader.Int32(); break;
                case 6: auto_buy_count = reader.Int32(); break;
                case 7: cd_id = reader.Int32(); break;
                case 8: mp_cd_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, hp_item);
        writer.Int32s(2, mp_item);
        writer.Records(3, suggest_level);
        writer.Int32(4, shop_id);
        writer.Int32(5, auto_buy_min);
        writer.Int32(6, auto_buy_count);
        writer.Int32(7, cd_id);
        writer.Int32(8, mp_cd_id);
        writer.Unknown(this);
    }
}

public partial class CfgMedicineSuggestLevel1 : WireRecord
{
    public int medicine_id;
    public int level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: medicine_id = reader.Int32(); break;
                case 2: level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, medicine_id);
        writer.Int32(2, level);
        writer.Unknown(this);
    }
}
