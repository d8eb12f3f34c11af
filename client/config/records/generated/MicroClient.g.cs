// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgMiniClientConfig : WireRecord
{
    public int def_scene_id;
    public CfgDefFashionInfos? def_fashions;
    public readonly List<CfgDefWeaponInfo> def_weapon = [];
    public CfgDefNpcInfos? def_npcs;
    public int def_mount_id;
    public int def_pet_art_id;
    public int def_wing_id;
    public int def_fabao_id;
    public CfgMiniLogic? logic;
    public bool check_local_space;
    public int free_space_size;
    public int download_all_lv;
    public int re_download_cnt;
    public int def_mount_stage;
    public int def_follow_mount_id;
    public int def_follow_mount_stage;
    public int def_headdress_id;
    public bool download_all_res_update;
    public int load_scene_res_limit_time; // seconds
    public bool force_all_res_reload;
    public int def_qibao_skin_id;
    public readonly List<CfgDefPartDressInfo> def_part_dress = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: def_scene_id = reader.Int32(); break;
                case 2: def_fashions = reader.Record(def_fashions ?? new CfgDefFashionInfos()); break;
                case 3: def_weapon.Add(reader.Record(new CfgDefWeaponInfo())); break;
                case 4: def_npcs = reader.Record(def_npcs ?? new CfgDefNpcInfos()); break;
                case 5: def_mount_id = reader.Int32(); break;
                case 6: def_pet_art_id = reader.Int32(); break;
                case 7: def_wing_id = reader.Int32(); break;
                case 8: def_fabao_id = reader.Int32(); break;
                case 9: logic = reader.Record(logic ?? new CfgMiniLogic()); break;
                case 10: check_local_space = reader.Bool(); break;
                case 11: free_space_size = reader.Int32(); break;
                case 12: download_all_lv = reader.Int32(); break;
                case 13: re_download_cnt = reader.Int32(); break;
                case 14: def_mount_stage = reader.Int32(); break;
                case 15: def_follow_mount_id = reader.Int32(); break;
                case 16: def_follow_mount_stage = reader.Int32(); break;
                case 17: def_headdress_id = reader.Int32(); break;
                case 18: download_all_res_update = reader.Bool(); break;
                case 19: load_scene_res_limit_time = reader.Int32(); break;
                case 20: force_all_res_reload = reader.Bool(); break;
                case 21: def_qibao_skin_id = reader.Int32(); break;
                case 22: def_part_dress.Add(reader.Record(new CfgDefPartDressInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, def_scene_id);
        writer.Record(2, def_fashions);
        writer.Records(3, def_weapon);
        writer.Record(4, def_npcs);
        writer.Int32(5, def_mount_id);
        writer.Int32(6, def_pet_art_id);
        writer.Int32(7, def_wing_id);
        writer.Int32(8, def_fabao_id);
        writer.Record(9, logic);
        writer.Bool(10, check_local_space);
        writer.Int32(11, free_space_size);
        writer.Int32(12, download_all_lv);
        writer.Int32(13, re_download_cnt);
        writer.Int32(14, def_mount_stage);
        writer.Int32(15, def_follow_mount_id);
        writer.Int32(16, def_follow_mount_stage);
        writer.Int32(17, def_headdress_id);
        writer.Bool(18, download_all_res_update);
        writer.Int32(19, load_scene_res_limit_time);
        writer.Bool(20, force_all_res_reload);
        writer.Int32(21, def_qibao_skin_id);
        writer.Records(22, def_part_dress);
        writer.Unknown(this);
    }
}

public partial class CfgDefWeaponInfo : WireRecord
{
    public int occu;
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu = reader.Int32(); break;
                case 2: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu);
        writer.Int32(2, id);
        writer.Unknown(this);
    }
}

public partial class CfgDefNpcInfos : WireRecord
{
    public int def_npc_id;
    public readonly List<CfgDefNpcInfo> npc = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: def_npc_id = reader.Int32(); break;
                case 2: npc.Add(reader.Record(new CfgDefNpcInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, def_npc_id);
        writer.Records(2, npc);
        writer.Unknown(this);
    }
}

public partial class CfgDefNpcInfo : WireRecord
{
    public ECreatureType creature_type;
    public int monster_type = 1;
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: creature_type = (ECreatureType)reader.Int32(); break;
                case 2: monster_type = reader.Int32(); break;
                case 3: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)creature_type);
        writer.Int32(2, monster_type, 1);
        writer.Int32(3, id);
        writer.Unknown(this);
    }
}

public partial class CfgMiniLogic : WireRecord
{
    public string download_award = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: download_award = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, download_award);
        writer.Unknown(this);
    }
}

public partial class CfgDefPartDressInfo : WireRecord
{
    public int part_type;
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: part_type = reader.Int32(); break;
                case 2: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, part_type);
        writer.Int32(2, id);
        writer.Unknown(this);
    }
}
