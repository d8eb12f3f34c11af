// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgAdventureConfig : WireRecord
{
    public int exp_table_id;
    public readonly List<CfgAdventureList> adventure_list = [];
    public readonly List<CfgAdventureProperty> property = [];
    public readonly List<CfgAdventureTask> task = [];
    public readonly List<CfgAdventureAward> award = [];
    public readonly List<CfgAdventureSkill> skill = [];
    public readonly List<CfgAdventureScene> scene = [];
    public CfgAdventureFlyRightConfig? fly_right;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: exp_table_id = reader.Int32(); break;
                case 2: adventure_list.Add(reader.Record(new CfgAdventureList())); break;
                case 3: property.Add(reader.Record(new CfgAdventureProperty())); break;
                case 4: task.Add(reader.Record(new CfgAdventureTask())); break;
                case 5: award.Add(reader.Record(new CfgAdventureAward())); break;
                case 6: skill.Add(reader.Record(new CfgAdventureSkill())); break;
                case 7: scene.Add(reader.Record(new CfgAdventureScene())); break;
                case 8: fly_right = reader.Record(fly_right ?? new CfgAdventureFlyRightConfig()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, exp_table_id);
        writer.Records(2, adventure_list);
        writer.Records(3, property);
        writer.Records(4, task);
        writer.Records(5, award);
        writer.Records(6, skill);
        writer.Records(7, scene);
        writer.Record(8, fly_right);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureList : WireRecord
{
    public EAdventureType type;
    public int weight;
    public readonly List<CfgAdventureMap> adventure_map = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = (EAdventureType)reader.Int32(); break;
                case 2: weight = reader.Int32(); break;
                case 3: adventure_map.Add(reader.Record(new CfgAdventureMap())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)type);
        writer.Int32(2, weight);
        writer.Records(3, adventure_map);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureMap : WireRecord
{
    public int scene_id;
    public int show_scene_id;
    public readonly List<CfgAdventureSubList> adventure_sub_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: show_scene_id = reader.Int32(); break;
                case 3: adventure_sub_list.Add(reader.Record(new CfgAdventureSubList())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Int32(2, show_scene_id);
        writer.Records(3, adventure_sub_list);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureSubList : WireRecord
{
    public int sub_type;
    public readonly List<CfgAdventure> adventure = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sub_type = reader.Int32(); break;
                case 2: adventure.Add(reader.Record(new CfgAdventure())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sub_type);
        writer.Records(2, adventure);
        writer.Unknown(this);
    }
}

public partial class CfgAdventure : WireRecord
{
    public int id;
    public int npc_id;
    public readonly List<CfgAdventureStarInfo> star_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: npc_id = reader.Int32(); break;
                case 3: star_info.Add(reader.Record(new CfgAdventureStarInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, npc_id);
        writer.Records(3, star_info);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureStarInfo : WireRecord
{
    public int star;
    public int drop_id;
    public string show_award = "";
    public string target_desc = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: drop_id = reader.Int32(); break;
                case 3: show_award = reader.String(); break;
                case 4: target_desc = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, drop_id);
        writer.String(3, show_award);
        writer.String(4, target_desc);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureProperty : WireRecord
{
    public int role_level;
    public int property_table_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: role_level = reader.Int32(); break;
                case 2: property_table_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, role_level);
        writer.Int32(2, property_table_id);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureTask : WireRecord
{
    public int adventure_level;
    public int task_id;
    public int grade;
    public int property_table_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: adventure_level = reader.Int32(); break;
                case 2: task_id = reader.Int32(); break;
                case 3: grade = reader.Int32(); break;
                case 4: property_table_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, adventure_level);
        writer.Int32(2, task_id);
        writer.Int32(3, grade);
        writer.Int32(4, property_table_id);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureAward : WireRecord
{
    public int scene_id;
    public readonly List<CfgAdventurePercentAward> percent_award = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: percent_award.Add(reader.Record(new CfgAdventurePercentAward())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Records(2, percent_award);
        writer.Unknown(this);
    }
}

public partial class CfgAdventurePercentAward : WireRecord
{
    public int percent;
    public string award = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: percent = reader.Int32(); break;
                case 2: award = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, percent);
        writer.String(2, award);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureSkill : WireRecord
{
    public int skill_id;
    public int grade;
    public int pre_skill_id;
    public string learn_consume = "";
    public string icon = "";
    public int x;
    public int y;
    public string content = "";
    public string name = "";
    public int type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: grade = reader.Int32(); break;
                case 3: pre_skill_id = reader.Int32(); break;
                case 4: learn_consume = reader.String(); break;
                case 5: icon = reader.String(); break;
                case 6: x = reader.Int32(); break;
                case 7: y = reader.Int32(); break;
                case 8: content = reader.String(); break;
                case 9: name = reader.String(); break;
                case 10: type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.Int32(2, grade);
        writer.Int32(3, pre_skill_id);
        writer.String(4, learn_consume);
        writer.String(5, icon);
        writer.Int32(6, x);
        writer.Int32(7, y);
        writer.String(8, content);
        writer.String(9, name);
        writer.Int32(10, type);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureScene : WireRecord
{
    public EAdventureType adventure_type;
    public int adventure_id;
    public int scene_id;
    public bool destroy_entrance;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: adventure_type = (EAdventureType)reader.Int32(); break;
                case 2: adventure_id = reader.Int32(); break;
                case 3: scene_id = reader.Int32(); break;
                case 4: destroy_entrance = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)adventure_type);
        writer.Int32(2, adventure_id);
        writer.Int32(3, scene_id);
        writer.Bool(4, destroy_entrance);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureFlyRightConfig : WireRecord
{
    public int unlock_notice_id;
    public readonly List<CfgAdventureFlyRightScene> scene = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: unlock_notice_id = reader.Int32(); break;
                case 2: scene.Add(reader.Record(new CfgAdventureFlyRightScene())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, unlock_notice_id);
        writer.Records(2, scene);
        writer.Unknown(this);
    }
}

public partial class CfgAdventureFlyRightScene : WireRecord
{
    public int scene_id;
    public int percent;
    public string sprite = "";
    public string scene_sprite = "";
    public readonly List<int> fly_scene_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: percent = reader.Int32(); break;
                case 3: sprite = reader.String(); break;
                case 4: scene_sprite = reader.String(); break;
                case 5: reader.Int32s(fly_scene_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Int32(2, percent);
        writer.String(3, sprite);
        writer.String(4, scene_sprite);
        writer.Int32s(5, fly_scene_id);
        writer.Unknown(this);
    }
}
