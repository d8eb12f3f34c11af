// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgShenShouConfig : WireRecord
{
    public int default_shenshou_id;
    public readonly List<CfgShenShouShowItem> show_shenshous = [];
    public readonly List<CfgShenShouUpgradeItem> upgrade_item = [];
    public int exp_table_id;
    public int level_property_table_id;
    public readonly List<CfgShenShouSkill> skill = [];
    public readonly List<CfgShenShouPill> pill = [];
    public int base_property_table_id;
    public string born_anim = "";
    public int max_star;
    public CfgShenShouFuhua? fuhua_config;
    public int default_change_shenshou_id;
    public int add_time_notice;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: default_shenshou_id = reader.Int32(); break;
                case 2: show_shenshous.Add(reader.Record(new CfgShenShouShowItem())); break;
                case 3: upgrade_item.Add(reader.Record(new CfgShenShouUpgradeItem())); break;
                case 4: exp_table_id = reader.Int32(); break;
                case 5: level_property_table_id = reader.Int32(); break;
                case 6: skill.Add(reader.Record(new CfgShenShouSkill())); break;
                case 7: pill.Add(reader.Record(new CfgShenShouPill())); break;
                case 9: base_property_table_id = reader.Int32(); break;
                case 10: born_anim = reader.String(); break;
                case 11: max_star = reader.Int32(); break;
                case 12: fuhua_config = reader.Record(fuhua_config ?? new CfgShenShouFuhua()); break;
                case 13: default_change_shenshou_id = reader.Int32(); break;
                case 14: add_time_notice = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, default_shenshou_id);
        writer.Records(2, show_shenshous);
        writer.Records(3, upgrade_item);
        writer.Int32(4, exp_table_id);
        writer.Int32(5, level_property_table_id);
        writer.Records(6, skill);
        writer.Records(7, pill);
        writer.Int32(9, base_property_table_id);
        writer.String(10, born_anim);
        writer.Int32(11, max_star);
        writer.Record(12, fuhua_config);
        writer.Int32(13, default_change_shenshou_id);
        writer.Int32(14, add_time_notice);
        writer.Unknown(this);
    }
}

public partial class CfgShenShouShowItem : WireRecord
{
    public int shenshou_id;
    public bool is_lock_show;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: shenshou_id = reader.Int32(); break;
                case 2: is_lock_show = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, shenshou_id);
        writer.Bool(2, is_lock_show);
        writer.Unknown(this);
    }
}

public partial class CfgShenShouUpgradeItem : WireRecord
{
    public int item_id;
    public long exp;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: exp = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int64(2, exp);
        writer.Unknown(this);
    }
}

public partial class CfgShenShouSkill : WireRecord
{
    public int skill_id;
    public int unlock_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: unlock_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.Int32(2, unlock_level);
        writer.Unknown(this);
    }
}

public partial class CfgShenShouPill : WireRecord
{
    public int pill_id;
    public readonly List<CfgShenShouPillUseLimit> limit = [];
    public int property_table_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pill_id = reader.Int32(); break;
                case 2: limit.Add(reader.Record(new CfgShenShouPillUseLimit())); break;
                case 3: property_table_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pill_id);
        writer.Records(2, limit);
        writer.Int32(3, property_table_id);
        writer.Unknown(this);
    }
}

public partial class CfgShenShouPillUseLimit : WireRecord
{
    public int level;
    public int max_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: max_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, max_count);
        writer.Unknown(this);
    }
}

public partial class CfgShenShouFuhua : WireRecord
{
    public int shenshou_id;
    public int award_cd;
    public int drop_id;
    public int max_drop_times;
    public CfgShenShouFuhuaStory? storyBook;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: shenshou_id = reader.Int32(); break;
                case 2: award_cd = reader.Int32(); break;
                case 3: drop_id = reader.Int32(); break;
                case 4: max_drop_times = reader.Int32(); break;
                case 5: storyBook = reader.Record(storyBook ?? new CfgShenShouFuhuaStory()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, shenshou_id);
        writer.Int32(2, award_cd);
        writer.Int32(3, drop_id);
        writer.Int32(4, max_drop_times);
        writer.Record(5, storyBook);
        writer.Unknown(this);
    }
}

public partial class CfgShenShouFuhuaStory : WireRecord
{
    public readonly List<string> story = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: story.Add(reader.String()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Strings(1, story);
        writer.Unknown(this);
    }
}
