// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgSongshenConfig : WireRecord
{
    public readonly List<int> gateway_id = [];
    public readonly List<SongshenUIDestroyConfig> destroy_ui = [];
    public readonly List<string> hide_panel = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(gateway_id); break;
                case 2: destroy_ui.Add(reader.Record(new SongshenUIDestroyConfig())); break;
                case 3: hide_panel.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, gateway_id);
        writer.Records(2, destroy_ui);
        writer.Strings(3, hide_panel);
        writer.Unknown(this);
    }
}

public partial class SongshenUIDestroyConfig : WireRecord
{
    public string panel_name = "";
    public readonly List<string> ui_path = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: panel_name = reader.String(); break;
                case 2: ui_path.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, panel_name);
        writer.Strings(2, ui_path);
        writer.Unknown(this);
    }
}

public partial class CfgStaticString : WireRecord
{
    public readonly List<CfgStringInfo> info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: info.Add(reader.Record(new CfgStringInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, info);
        writer.Unknown(this);
    }
}

public partial class CfgStringInfo : WireRecord
{
    public string key = "";
    public string value = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: key = reader.String(); break;
                case 2: value = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, key);
        writer.String(2, value);
        writer.Unknown(this);
    }
}

public partial class CfgStyleConfig : WireRecord
{
    public readonly List<CfgStyleInfo> styleInfo = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: styleInfo.Add(reader.Record(new CfgStyleInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, styleInfo);
        writer.Unknown(this);
    }
}

public partial class CfgStyleInfo : WireRecord
{
    public string name = "";
    public CfgFont? font;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: font = reader.Record(font ?? new CfgFont()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Record(2, font);
        writer.Unknown(this);
    }
}

public partial class CfgFont : WireRecord
{
    public string name = "";
    public int size;
    public string color = "";
    public string upColor = "";
    public string downColor = "";
    public string outLineColor = "";
    public int outLineWidth;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: size = reader.Int32(); break;
                case 3: color = reader.String(); break;
                case 4: upColor = reader.String(); break;
                case 5: downColor = reader.String(); break;
                case 6: outLineColor = reader.String(); break;
                case 7: outLineWidth = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.Int32(2, size);
        writer.String(3, color);
        writer.String(4, upColor);
        writer.String(5, downColor);
        writer.String(6, outLineColor);
        writer.Int32(7, outLineWidth);
        writer.Unknown(this);
    }
}

public partial class ConfEntityHeadInfoList : WireRecord
{
    public ConfCommonInfo? common_info;
    public readonly List<ConfEntityInfo> entity_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: common_info = reader.Record(common_info ?? new ConfCommonInfo()); break;
                case 2: entity_info.Add(reader.Record(new ConfEntityInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, common_info);
        writer.Records(2, entity_info);
        writer.Unknown(this);
    }
}

public partial class ConfCommonInfo : WireRecord
{
    public float hide_distance;
    public float head_icon_factor;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hide_distance = reader.Float(); break;
                case 2: head_icon_factor = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, hide_distance);
        writer.Float(2, head_icon_factor);
        writer.Unknown(this);
    }
}

public partial class ConfEntityInfo : WireRecord
{
    public int entity_head_type;
    public int templete_index;
    public bool modified_label;
    public string str_title = "";
    public string hp_bar_image = "";
    public string text_color = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_head_type = reader.Int32(); break;
                case 2: templete_index = reader.Int32(); break;
                case 3: modified_label = reader.Bool(); break;
                case 4: str_title = reader.String(); break;
                case 5: hp_bar_image = reader.String(); break;
                case 6: text_color = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_head_type);
        writer.Int32(2, templete_index);
        writer.Bool(3, modified_label);
        writer.String(4, str_title);
        writer.String(5, hp_bar_image);
        writer.String(6, text_color);
        writer.Unknown(this);
    }
}

public partial class ConfHeadInfoConfig : WireRecord
{
    public readonly List<ConfHeadInfo> headInfo = [];
    public string absorb_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: headInfo.Add(reader.Record(new ConfHeadInfo())); break;
                case 2: absorb_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, headInfo);
        writer.String(2, absorb_name);
        writer.Unknown(this);
    }
}

public partial class ConfHeadInfo : WireRecord
{
    public string name = "";
    public string style = "";
    public bool followUser;
    public string anim = "";
    public string icon = "";
    public int damage_type;
    public int src_type;
    public int target_type;
    public string damage_name = "";
    public int counter_type;
    public int show_type;
    public string single_show_anim = "";
    public float single_show_interval;
    public string single_icon_anim = "";
    public int buff_effect;
    public float ui_x_offset_min;
    public float ui_x_offset_max;
    public float ui_y_offset_min;
    public float ui_y_offset_max;
    public string absorb_format = "";
    public string damage_format = "";
    public string damage_absorb_format = "";
    public int special_id;
    public int head_info_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: style = reader.String(); break;
                case 3: followUser = reader.Bool(); break;
                case 4: anim = reader.String(); break;
                case 5: icon = reader.String(); break;
                case 6: damage_type = reader.Int32(); break;
                case 7: src_type = reader.Int32(); break;
                case 8: target_type = reader.Int32(); break;
                case 9: damage_name = reader.String(); break;
                case 11: counter_type = reader.Int32(); break;
                case 12: show_type = reader.Int32(); break;
                case 13: single_show_anim = reader.String(); break;
                case 14: single_show_interval = reader.Float(); break;
                case 15: single_icon_anim = reader.String(); break;
                case 16: buff_effect = reader.Int32(); break;
                case 17: ui_x_offset_min = reader.Float(); break;
                case 18: ui_x_offset_max = reader.Float(); break;
                case 19: ui_y_offset_min = reader.Float(); break;
                case 20: ui_y_offset_max = reader.Float(); break;
                case 21: absorb_format = reader.String(); break;
                case 22: damage_format = reader.String(); break;
                case 23: damage_absorb_format = reader.String(); break;
                case 24: special_id = reader.Int32(); break;
                case 25: head_info_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.String(2, style);
        writer.Bool(3, followUser);
        writer.String(4, anim);
        writer.String(5, icon);
        writer.Int32(6, damage_type);
        writer.Int32(7, src_type);
        writer.Int32(8, target_type);
        writer.String(9, damage_name);
        writer.Int32(11, counter_type);
        writer.Int32(12, show_type);
        writer.String(13, single_show_anim);
        writer.Float(14, single_show_interval);
        writer.String(15, single_icon_anim);
        writer.Int32(16, buff_effect);
        writer.Float(17, ui_x_offset_min);
        writer.Float(18, ui_x_offset_max);
        writer.Float(19, ui_y_offset_min);
        writer.Float(20, ui_y_offset_max);
        writer.String(21, absorb_format);
        writer.String(22, damage_format);
        writer.String(23, damage_absorb_format);
        writer.Int32(24, special_id);
        writer.Int32(25, head_info_type);
        writer.Unknown(this);
    }
}
