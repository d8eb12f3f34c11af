// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgHeaddressConfig : WireRecord
{
    public readonly List<int> show_list = [];
    public readonly List<CfgOccHeaddressDefault> occ_default = [];
    public string offset = "";
    private Vector3? m_Offset;
    public Vector3 Offset => m_Offset ??= CfgUtils.Str2Vec3(offset);
    public int timeout_notice;
    public int timeout_mail;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(show_list); break;
                case 2: occ_default.Add(reader.Record(new CfgOccHeaddressDefault())); break;
                case 3: offset = reader.String(); break;
                case 4: timeout_notice = reader.Int32(); break;
                case 5: timeout_mail = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, show_list);
        writer.Records(2, occ_default);
        writer.String(3, offset);
        writer.Int32(4, timeout_notice);
        writer.Int32(5, timeout_mail);
        writer.Unknown(this);
    }
}

public partial class CfgOccHeaddressDefault : WireRecord
{
    public int occ;
    public int id;
    public string offset = "";
    private Vector3? m_Offset;
    public Vector3 Offset => m_Offset ??= CfgUtils.Str2Vec3(offset);

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: id = reader.Int32(); break;
                case 3: offset = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.Int32(2, id);
        writer.String(3, offset);
        writer.Unknown(this);
    }
}

public partial class CfgHeaddressSheet : WireRecord
{
    public int id;
    public string unlock_consume = "";
    public long charm_point;
    public CfgHeadDressClientInfo? client_info;
    public readonly List<CfgHeadDressHairOffset> hair_offset = [];
    public int unlock_notice_id;
    public readonly List<CfgHeaddressStar> star = [];
    public readonly List<string> timelimit_unlock_cost = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: unlock_consume = reader.String(); break;
                case 3: charm_point = reader.Int64(); break;
                case 4: client_info = reader.Record(client_info ?? new CfgHeadDressClientInfo()); break;
                case 5: hair_offset.Add(reader.Record(new CfgHeadDressHairOffset())); break;
                case 6: unlock_notice_id = reader.Int32(); break;
                case 7: star.Add(reader.Record(new CfgHeaddressStar())); break;
                case 8: timelimit_unlock_cost.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, unlock_consume);
        writer.Int64(3, charm_point);
        writer.Record(4, client_info);
        writer.Records(5, hair_offset);
        writer.Int32(6, unlock_notice_id);
        writer.Records(7, star);
        writer.Strings(8, timelimit_unlock_cost);
        writer.Unknown(this);
    }
}

public partial class CfgHeaddressStar : WireRecord
{
    public int star;
    public int attribute_table_id;
    public int attr_id;
    public string upgrade_consume = "";
    public int upgrade_notice_id;
    public int show_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: attr_id = reader.Int32(); break;
                case 4: upgrade_consume = reader.String(); break;
                case 5: upgrade_notice_id = reader.Int32(); break;
                case 6: show_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, attribute_table_id);
        writer.Int32(3, attr_id);
        writer.String(4, upgrade_consume);
        writer.Int32(5, upgrade_notice_id);
        writer.Int32(6, show_id);
        writer.Unknown(this);
    }
}

public partial class CfgHeadDressHairOffset : WireRecord
{
    public int hair;
    public readonly List<CfgHeaddressOccOffset> occ_offset = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hair = reader.Int32(); break;
                case 2: occ_offset.Add(reader.Record(new CfgHeaddressOccOffset())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, hair);
        writer.Records(2, occ_offset);
        writer.Unknown(this);
    }
}

public partial class CfgHeaddressOccOffset : WireRecord
{
    public int occ;
    public string offset = "";
    private Vector3? m_Offset;
    public Vector3 Offset => m_Offset ??= CfgUtils.Str2Vec3(offset);

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: offset = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.String(2, offset);
        writer.Unknown(this);
    }
}

public partial class CfgHeadDressClientInfo : WireRecord
{
    public readonly List<CfgPrefabOcc> prefab = [];
    public readonly List<CfgPreloadAnimationInfo> animation_info = [];
    public string name = "";
    public int avatar_id;
    public string icon = "";
    public string source = "";
    public string headdress_bone = "";
    public int show_weight;
    public int link_dress;
    public int afx_id;
    public int ui_scene_id;
    public string class_bg = "";
    public int ui_afx_id;
    public EItemColorType item_class;
    public int show_score;
    public int show_item_id;
    public float scale = 1f;
    public CfgControlInfo? control_info;
    public int wardrobe_camera_id;
    public int simple_fsm;
    public string euler = "[-90,90,0]";
    private Vector3? m_Euler;
    public Vector3 Euler => m_Euler ??= CfgUtils.Str2Vec3(euler);
    public string animator_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prefab.Add(reader.Record(new CfgPrefabOcc())); break;
                case 2: animation_info.Add(reader.Record(new CfgPreloadAnimationInfo())); break;
                case 3: name = reader.String(); break;
                case 4: avatar_id = reader.Int32(); break;
                case 5: icon = reader.String(); break;
                case 6: source = reader.String(); break;
                case 7: headdress_bone = reader.String(); break;
                case 8: show_weight = reader.Int32(); break;
                case 10: link_dress = reader.Int32(); break;
                case 13: afx_id = reader.Int32(); break;
                case 15: ui_scene_id = reader.Int32(); break;
                case 16: class_bg = reader.String(); break;
                case 18: ui_afx_id = reader.Int32(); break;
                case 19: item_class = (EItemColorType)reader.Int32(); break;
                case 20: show_score = reader.Int32(); break;
                case 21: show_item_id = reader.Int32(); break;
                case 22: scale = reader.Float(); break;
                case 23: control_info = reader.Record(control_info ?? new CfgControlInfo()); break;
                case 24: wardrobe_camera_id = reader.Int32(); break;
                case 25: simple_fsm = reader.Int32(); break;
                case 26: euler = reader.String(); break;
                case 41: animator_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, prefab);
        writer.Records(2, animation_info);
        writer.String(3, name);
        writer.Int32(4, avatar_id);
        writer.String(5, icon);
        writer.String(6, source);
        writer.String(7, headdress_bone);
        writer.Int32(8, show_weight);
        writer.Int32(10, link_dress);
        writer.Int32(13, afx_id);
        writer.Int32(15, ui_scene_id);
        writer.String(16, class_bg);
        writer.Int32(18, ui_afx_id);
        writer.Int32(19, (int)item_class);
        writer.Int32(20, show_score);
        writer.Int32(21, show_item_id);
        writer.Float(22, scale, 1f);
        writer.Record(23, control_info);
        writer.Int32(24, wardrobe_camera_id);
        writer.Int32(25, simple_fsm);
        writer.String(26, euler, "[-90,90,0]");
        writer.String(41, animator_name);
        writer.Unknown(this);
    }
}

public partial class CfgPrefabOcc : WireRecord
{
    public int occ;
    public string prefab_name = "";
    public int link_hair;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occ = reader.Int32(); break;
                case 2: prefab_name = reader.String(); break;
                case 3: link_hair = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occ);
        writer.String(2, prefab_name);
        writer.Int32(3, link_hair);
        writer.Unknown(this);
    }
}
