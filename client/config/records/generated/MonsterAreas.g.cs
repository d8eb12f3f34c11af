// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class ConfMonsterAreaConfig : WireRecord
{
    public readonly List<ConfMonsterArea> monster_area = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: monster_area.Add(reader.Record(new ConfMonsterArea())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, monster_area);
        writer.Unknown(this);
    }
}

public partial class ConfMonsterArea : WireRecord
{
    public int min_lv;
    public int max_lv;
    public readonly List<ConfMonsterInfo> monster_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_lv = reader.Int32(); break;
                case 2: max_lv = reader.Int32(); break;
                case 3: monster_info.Add(reader.Record(new ConfMonsterInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_lv);
        writer.Int32(2, max_lv);
        writer.Records(3, monster_info);
        writer.Unknown(this);
    }
}

public partial class ConfMonsterInfo : WireRecord
{
    public int scene_id;
    public int npc_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: scene_id = reader.Int32(); break;
                case 2: npc_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, scene_id);
        writer.Int32(2, npc_id);
        writer.Unknown(this);
    }
}

public partial class ConfBullet : WireRecord
{
    public int id;
    public int bullet_type = 1;
    public int life_time;
    public float speed;
    public int skill_id;
    public int effect_count = 1;
    public int effect_cooldown = 1000;
    public CfgBulletClientInfo? client;
    public bool fix_height;
    public string name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: bullet_type = reader.Int32(); break;
                case 3: life_time = reader.Int32(); break;
                case 4: speed = reader.Float(); break;
                case 5: skill_id = reader.Int32(); break;
                case 6: effect_count = reader.Int32(); break;
                case 7: effect_cooldown = reader.Int32(); break;
                case 21: client = reader.Record(client ?? new CfgBulletClientInfo()); break;
                case 22: fix_height = reader.Bool(); break;
                case 100: name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, bullet_type, 1);
        writer.Int32(3, life_time);
        writer.Float(4, speed);
        writer.Int32(5, skill_id);
        writer.Int32(6, effect_count, 1);
        writer.Int32(7, effect_cooldown, 1000);
        writer.Record(21, client);
        writer.Bool(22, fix_height);
        writer.String(100, name);
        writer.Unknown(this);
    }
}

public partial class CfgBulletClientInfo : WireRecord
{
    public string prefab_name = "";
    public int born_afx;
    public int attach_afx;
    public int dead_afx;
    public float height;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prefab_name = reader.String(); break;
                case 2: born_afx = reader.Int32(); break;
                case 3: attach_afx = reader.Int32(); break;
                case 4: dead_afx = reader.Int32(); break;
                case 5: height = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, prefab_name);
        writer.Int32(2, born_afx);
        writer.Int32(3, attach_afx);
        writer.Int32(4, dead_afx);
        writer.Float(5, height);
        writer.Unknown(this);
    }
}

public enum EBulletType
{
    BULLET_TYPE_STRAIGHT = 1,
    BULLET_TYPE_PARABOLA = 2,
    BULLET_TYPE_TRACE = 3,
}
