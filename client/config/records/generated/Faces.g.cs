// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgFaceExpressionConfig : WireRecord
{
    public readonly List<CfgFaceExpressionInfo> info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: info.Add(reader.Record(new CfgFaceExpressionInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, info);
        writer.Unknown(this);
    }
}

public partial class CfgFaceExpressionInfo : WireRecord
{
    public string prefab_name = "";
    public readonly List<CfgExpression> expression = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prefab_name = reader.String(); break;
                case 2: expression.Add(reader.Record(new CfgExpression())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, prefab_name);
        writer.Records(2, expression);
        writer.Unknown(this);
    }
}

public partial class CfgExpression : WireRecord
{
    public int expression_id;
    public readonly List<CfgExpressionBlender> blender = [];
    public float bleed_time = 0.1f;
    public float recover_bleed_time = 0.1f;
    public string expression_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: expression_id = reader.Int32(); break;
                case 2: blender.Add(reader.Record(new CfgExpressionBlender())); break;
                case 3: bleed_time = reader.Float(); break;
                case 4: recover_bleed_time = reader.Float(); break;
                case 5: expression_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, expression_id);
        writer.Records(2, blender);
        writer.Float(3, bleed_time, 0.1f);
        writer.Float(4, recover_bleed_time, 0.1f);
        writer.String(5, expression_name);
        writer.Unknown(this);
    }
}

public partial class CfgExpressionBlender : WireRecord
{
    public int blender_index;
    public float blender_value;
    public bool mouth;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: blender_index = reader.Int32(); break;
                case 2: blender_value = reader.Float(); break;
                case 3: mouth = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, blender_index);
        writer.Float(2, blender_value);
        writer.Bool(3, mouth);
        writer.Unknown(this);
    }
}

public partial class CfgFacePartConfig : WireRecord
{
    public readonly List<CfgFacePart> parts = [];
    public readonly List<CfgFaceTextureProperty> property_names = [];
    public int size;
    public int rtf;
    public string graphic_shader = "";
    public readonly List<CfgElementColorProperty> element_colors = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: parts.Add(reader.Record(new CfgFacePart())); break;
                case 2: property_names.Add(reader.Record(new CfgFaceTextureProperty())); break;
                case 3: size = reader.Int32(); break;
                case 4: rtf = reader.Int32(); break;
                case 5: graphic_shader = reader.String(); break;
                case 6: element_colors.Add(reader.Record(new CfgElementColorProperty())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, parts);
        writer.Records(2, property_names);
        writer.Int32(3, size);
        writer.Int32(4, rtf);
        writer.String(5, graphic_shader);
        writer.Records(6, element_colors);
        writer.Unknown(this);
    }
}

public partial class CfgFacePart : WireRecord
{
    public int type;
    public int offset_x;
    public int offset_y;
    public int width;
    public int height;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = reader.Int32(); break;
                case 2: offset_x = reader.Int32(); break;
                case 3: offset_y = reader.Int32(); break;
                case 4: width = reader.Int32(); break;
                case 5: height = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, type);
        writer.Int32(2, offset_x);
        writer.Int32(3, offset_y);
        writer.Int32(4, width);
        writer.Int32(5, height);
        writer.Unknown(this);
    }
}

public partial class CfgFaceTextureProperty : WireRecord
{
    public int type;
    public string property_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = reader.Int32(); break;
                case 2: property_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, type);
        writer.String(2, property_name);
        writer.Unknown(this);
    }
}

public partial class CfgElementColorProperty : WireRecord
{
    public int type;
    public string property_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = reader.Int32(); break;
                case 2: property_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, type);
        writer.String(2, property_name);
        writer.Unknown(this);
    }
}

public partial class CfgElementConfig : WireRecord
{
    public readonly List<CfgElement> element_config = [];
    public CfgElementEquip? equip_config;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: element_config.Add(reader.Record(new CfgElement())); break;
                case 2: equip_config = reader.Record(equip_config ?? new CfgElementEquip()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, element_config);
        writer.Record(2, equip_config);
        writer.Unknown(this);
    }
}

public partial class CfgElement : WireRecord
{
    public int id;
    public string name = "";
    public int atk_property;
    public int def_property;
    public int ke_element_id;
    public int beike_element_id;
    public string item_sprite = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: name = reader.String(); break;
                case 3: atk_property = reader.Int32(); break;
                case 4: def_property = reader.Int32(); break;
                case 5: ke_element_id = reader.Int32(); break;
                case 6: beike_element_id = reader.Int32(); break;
                case 7: item_sprite = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, name);
        writer.Int32(3, atk_property);
        writer.Int32(4, def_property);
        writer.Int32(5, ke_element_id);
        writer.Int32(6, beike_element_id);
        writer.String(7, item_sprite);
        writer.Unknown(this);
    }
}

public partial class CfgElementEquip : WireRecord
{
    public int element_exp_upgrade_level_percent = 3000;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: element_exp_upgrade_level_percent = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, element_exp_upgrade_level_percent, 3000);
        writer.Unknown(this);
    }
}

public partial class CfgFaceDecorationConfig : WireRecord
{
    public readonly List<CfgFaceDecorationWardrobe> face_wardrobe = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: face_wardrobe.Add(reader.Record(new CfgFaceDecorationWardrobe())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, face_wardrobe);
        writer.Unknown(this);
    }
}

public partial class CfgFaceDecorationWardrobe : WireRecord
{
    public int face_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: face_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, face_id);
        writer.Unknown(this);
    }
}

public partial class CfgFaceDecorationSheet : WireRecord
{
    public int id;
    public CfgFaceBaseInfo? base_info;
    public CfgFaceClientInfo? client_info;
    public CfgFaceAttr? attr;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: base_info = reader.Record(base_info ?? new CfgFaceBaseInfo()); break;
                case 3: client_info = reader.Record(client_info ?? new CfgFaceClientInfo()); break;
                case 4: attr = reader.Record(attr ?? new CfgFaceAttr()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Record(2, base_info);
        writer.Record(3, client_info);
        writer.Record(4, attr);
        writer.Unknown(this);
    }
}

public partial class CfgFaceBaseInfo : WireRecord
{
    public string unlock_consume = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: unlock_consume = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, unlock_consume);
        writer.Unknown(this);
    }
}

public partial class CfgFaceClientInfo : WireRecord
{
    public string name = "";
    public int avatar_id;
    public string icon = "";
    public string source = "";
    public EItemColorType item_class;
    public int show_item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: avatar_id = reader.Int32(); break;
                case 3: icon = reader.String(); break;
                case 4: source = reader.String(); break;
                case 5: item_class = (EItemColorType)reader.Int32(); break;
                case 6: show_item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Int32(2, avatar_id);
        writer.String(3, icon);
        writer.String(4, source);
        writer.Int32(5, (int)item_class);
        writer.Int32(6, show_item_id);
        writer.Unknown(this);
    }
}

public partial class CfgFaceAttr : WireRecord
{
    public int attr_table_id;
    public int attr_id;
    public int use_attr_table_id;
    public int use_attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: attr_table_id = reader.Int32(); break;
                case 2: attr_id = reader.Int32(); break;
                case 3: use_attr_table_id = reader.Int32(); break;
                case 4: use_attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, attr_table_id);
        writer.Int32(2, attr_id);
        writer.Int32(3, use_attr_table_id);
        writer.Int32(4, use_attr_id);
        writer.Unknown(this);
    }
}
