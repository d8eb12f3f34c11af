// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBToLuaPlayerAvatar : WireRecord
{
    public int occu_id;
    public int gender;
    public int camp;
    public int shenbing_id;
    public int spec_id;
    public readonly List<int> fashion_id = [];
    public int weapon_soul;
    public int touxian_lv;
    public int occu_stage;
    public int mount_id;
    public int mount_stage;
    public int mount_user_alpha;
    public int shuxing_show_id;
    public int wing_id;
    public int qibao_id;
    public int face_id;
    public int tail_id;
    public readonly List<PBFigureData> figure_data = [];
    public readonly List<PBToLuaAvatarColor> color_setting = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu_id = reader.Int32(); break;
                case 2: gender = reader.Int32(); break;
                case 3: camp = reader.Int32(); break;
                case 4: shenbing_id = reader.Int32(); break;
                case 5: spec_id = reader.Int32(); break;
                case 6: reader.Int32s(fashion_id); break;
                case 7: weapon_soul = reader.Int32(); break;
                case 8: touxian_lv = reader.Int32(); break;
                case 9: occu_stage = reader.Int32(); break;
                case 10: mount_id = reader.Int32(); break;
                case 11: mount_stage = reader.Int32(); break;
                case 12: mount_user_alpha = reader.Int32(); break;
                case 13: shuxing_show_id = reader.Int32(); break;
                case 14: wing_id = reader.Int32(); break;
                case 15: qibao_id = reader.Int32(); break;
                case 16: face_id = reader.Int32(); break;
                case 17: tail_id = reader.Int32(); break;
                case 20: figure_data.Add(reader.Record(new PBFigureData())); break;
                case 21: color_setting.Add(reader.Record(new PBToLuaAvatarColor())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu_id);
        writer.Int32(2, gender);
        writer.Int32(3, camp);
        writer.Int32(4, shenbing_id);
        writer.Int32(5, spec_id);
        writer.Int32s(6, fashion_id);
        writer.Int32(7, weapon_soul);
        writer.Int32(8, touxian_lv);
        writer.Int32(9, occu_stage);
        writer.Int32(10, mount_id);
        writer.Int32(11, mount_stage);
        writer.Int32(12, mount_user_alpha);
        writer.Int32(13, shuxing_show_id);
        writer.Int32(14, wing_id);
        writer.Int32(15, qibao_id);
        writer.Int32(16, face_id);
        writer.Int32(17, tail_id);
        writer.Records(20, figure_data);
        writer.Records(21, color_setting);
        writer.Unknown(this);
    }
}

public partial class PBToLuaAvatarColor : WireRecord
{
    public EFashionPosType pos_type;
    public readonly List<PBToLuaAvatarPartColor> part_color = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos_type = (EFashionPosType)reader.Int32(); break;
                case 2: part_color.Add(reader.Record(new PBToLuaAvatarPartColor())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pos_type);
        writer.Records(2, part_color);
        writer.Unknown(this);
    }
}

public partial class PBToLuaAvatarPartColor : WireRecord
{
    public int part;
    public float r = -1f;
    public float g = -1f;
    public float b = -1f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: part = reader.Int32(); break;
                case 2: r = reader.Float(); break;
                case 3: g = reader.Float(); break;
                case 4: b = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, part);
        writer.Float(2, r, -1f);
        writer.Float(3, g, -1f);
        writer.Float(4, b, -1f);
        writer.Unknown(this);
    }
}

public partial class PBToLuaAIAction : WireRecord
{
    public int action_type;
    public int scene_id;
    public int line_id;
    public int entity_id;
    public float pos_x;
    public float pos_y;
    public float pos_z;
    public float offset;
    public float rand_offset;
    public int line_prefer;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: action_type = reader.Int32(); break;
                case 2: scene_id = reader.Int32(); break;
                case 3: line_id = reader.Int32(); break;
                case 4: entity_id = reader.Int32(); break;
                case 5: pos_x = reader.Float(); break;
                case 6: pos_y = reader.Float(); break;
                case 7: pos_z = reader.Float(); break;
                case 8: offset = reader.Float(); break;
                case 9: rand_offset = reader.Float(); break;
                case 10: line_prefer = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, action_type);
        writer.Int32(2, scene_id);
        writer.Int32(3, line_id);
        writer.Int32(4, entity_id);
        writer.Float(5, pos_x);
        writer.Float(6, pos_y);
        writer.Float(7, pos_z);
        writer.Float(8, offset);
        writer.Float(9, rand_offset);
        writer.Int32(10, line_prefer);
        writer.Unknown(this);
    }
}

public partial class PBToLuaSceneTrack : WireRecord
{
    public int action_type;
    public float start_x;
    public float start_y;
    public float start_z;
    public float pos_x;
    public float pos_y;
    public float pos_z;
    public float offset;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: action_type = reader.Int32(); break;
                case 2: start_x = reader.Float(); break;
                case 3: start_y = reader.Float(); break;
                case 4: start_z = reader.Float(); break;
                case 5: pos_x = reader.Float(); break;
                case 6: pos_y = reader.Float(); break;
                case 7: pos_z = reader.Float(); break;
                case 8: offset = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, action_type);
        writer.Float(2, start_x);
        writer.Float(3, start_y);
        writer.Float(4, start_z);
        writer.Float(5, pos_x);
        writer.Float(6, pos_y);
        writer.Float(7, pos_z);
        writer.Float(8, offset);
        writer.Unknown(this);
    }
}
