// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgCubeWorldBlockSheet : WireRecord
{
    public int id;
    public CfgCWBClient? client;
    public string drop = "";
    public int hp;
    public int cost_durability;
    public readonly List<CfgBlockBrokenFx> broken_fx = [];
    public int destroy_error_notice;
    public string destroy_error_fx = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: client = reader.Record(client ?? new CfgCWBClient()); break;
                case 3: drop = reader.String(); break;
                case 4: hp = reader.Int32(); break;
                case 5: cost_durability = reader.Int32(); break;
                case 6: broken_fx.Add(reader.Record(new CfgBlockBrokenFx())); break;
                case 7: destroy_error_notice = reader.Int32(); break;
                case 8: destroy_error_fx = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Record(2, client);
        writer.String(3, drop);
        writer.Int32(4, hp);
        writer.Int32(5, cost_durability);
        writer.Records(6, broken_fx);
        writer.Int32(7, destroy_error_notice);
        writer.String(8, destroy_error_fx);
        writer.Unknown(this);
    }
}

public partial class CfgCWBClient : WireRecord
{
    public string top = "";
    public string bottom = "";
    public string left = "";
    public string right = "";
    public string forward = "";
    public string back = "";
    public string hit_fx = "";
    public string destroy_fx = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: top = reader.String(); break;
                case 2: bottom = reader.String(); break;
                case 3: left = reader.String(); break;
                case 4: right = reader.String(); break;
                case 5: forward = reader.String(); break;
                case 6: back = reader.String(); break;
                case 7: hit_fx = reader.String(); break;
                case 8: destroy_fx = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, top);
        writer.String(2, bottom);
        writer.String(3, left);
        writer.String(4, right);
        writer.String(5, forward);
        writer.String(6, back);
        writer.String(7, hit_fx);
        writer.String(8, destroy_fx);
        writer.Unknown(this);
    }
}

public partial class CfgBlockBrokenFx : WireRecord
{
    public int hp;
    public string broken_fx = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: hp = reader.Int32(); break;
                case 2: broken_fx = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, hp);
        writer.String(2, broken_fx);
        writer.Unknown(this);
    }
}

public partial class CfgVoxelModelSheet : WireRecord
{
    public int id;
    public readonly List<CfgVoxelModelBlock> block = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: block.Add(reader.Record(new CfgVoxelModelBlock())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, block);
        writer.Unknown(this);
    }
}

public partial class CfgVoxelModelBlock : WireRecord
{
    public int x;
    public int y;
    public int z;
    public int block;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Int32(); break;
                case 2: y = reader.Int32(); break;
                case 3: z = reader.Int32(); break;
                case 4: block = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, x);
        writer.Int32(2, y);
        writer.Int32(3, z);
        writer.Int32(4, block);
        writer.Unknown(this);
    }
}

public partial class CfgDuoZuoConfig : WireRecord
{
    public int open_level;
    public int use_cd;
    public float target_distance;
    public int refuse_cd;
    public readonly List<int> show_single_list = [];
    public readonly List<int> show_double_list = [];
    public float double_distance;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: open_level = reader.Int32(); break;
                case 2: use_cd = reader.Int32(); break;
                case 3: target_distance = reader.Float(); break;
                case 4: refuse_cd = reader.Int32(); break;
                case 5: reader.Int32s(show_single_list); break;
                case 6: reader.Int32s(show_double_list); break;
                case 7: double_distance = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, open_level);
        writer.Int32(2, use_cd);
        writer.Float(3, target_distance);
        writer.Int32(4, refuse_cd);
        writer.Int32s(5, show_single_list);
        writer.Int32s(6, show_double_list);
        writer.Float(7, double_distance);
        writer.Unknown(this);
    }
}

public partial class CfgDongZuoSheet : WireRecord
{
    public int id;
    public EDongZuoType dongzuo_type;
    public bool unlock;
    public string unlock_consume = "";
    public int notice_id;
    public EDongZuoRelationType relation_type;
    public CfgDuoZuoClient? client;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: dongzuo_type = (EDongZuoType)reader.Int32(); break;
                case 3: unlock = reader.Bool(); break;
                case 4: unlock_consume = reader.String(); break;
                case 5: notice_id = reader.Int32(); break;
                case 6: relation_type = (EDongZuoRelationType)reader.Int32(); break;
                case 7: client = reader.Record(client ?? new CfgDuoZuoClient()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, (int)dongzuo_type);
        writer.Bool(3, unlock);
        writer.String(4, unlock_consume);
        writer.Int32(5, notice_id);
        writer.Int32(6, (int)relation_type);
        writer.Record(7, client);
        writer.Unknown(this);
    }
}

public partial class CfgDuoZuoClient : WireRecord
{
    public string name = "";
    public string sprite = "";
    public CfgDongZuoState? src_state;
    public CfgDongZuoState? tar_state;
    public bool is_attach;
    public string src_stickbone = "";
    public string tar_stickbone = "";
    public int self_notice_id;
    public int broad_notice_id;
    public int self_notice_id2;
    public int broad_notice_id2;
    public float duration;
    public int src_bone_param_id;
    public int tar_bone_param_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: sprite = reader.String(); break;
                case 3: src_state = reader.Record(src_state ?? new CfgDongZuoState()); break;
                case 4: tar_state = reader.Record(tar_state ?? new CfgDongZuoState()); break;
                case 5: is_attach = reader.Bool(); break;
                case 6: src_stickbone = reader.String(); break;
                case 7: tar_stickbone = reader.String(); break;
                case 8: self_notice_id = reader.Int32(); break;
                case 9: broad_notice_id = reader.Int32(); break;
                case 10: self_notice_id2 = reader.Int32(); break;
                case 11: broad_notice_id2 = reader.Int32(); break;
                case 12: duration = reader.Float(); break;
                case 13: src_bone_param_id = reader.Int32(); break;
                case 14: tar_bone_param_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.String(2, sprite);
        writer.Record(3, src_state);
        writer.Record(4, tar_state);
        writer.Bool(5, is_attach);
        writer.String(6, src_stickbone);
        writer.String(7, tar_stickbone);
        writer.Int32(8, self_notice_id);
        writer.Int32(9, broad_notice_id);
        writer.Int32(10, self_notice_id2);
        writer.Int32(11, broad_notice_id2);
        writer.Float(12, duration);
        writer.Int32(13, src_bone_param_id);
        writer.Int32(14, tar_bone_param_id);
        writer.Unknown(this);
    }
}

public partial class CfgDongZuoState : WireRecord
{
    public int state_id;
    public bool stay_last_frame;
    public int fly_up_state = -1;
    public int drop_state_type = -1;
    public int drop_up_state_type = -1;
    public int gliding_state_type = -1;
    public int state_map_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: state_id = reader.Int32(); break;
                case 2: stay_last_frame = reader.Bool(); break;
                case 3: fly_up_state = reader.Int32(); break;
                case 4: drop_state_type = reader.Int32(); break;
                case 5: drop_up_state_type = reader.Int32(); break;
                case 6: gliding_state_type = reader.Int32(); break;
                case 7: state_map_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, state_id);
        writer.Bool(2, stay_last_frame);
        writer.Int32(3, fly_up_state, -1);
        writer.Int32(4, drop_state_type, -1);
        writer.Int32(5, drop_up_state_type, -1);
        writer.Int32(6, gliding_state_type, -1);
        writer.Int32(7, state_map_id);
        writer.Unknown(this);
    }
}

public partial class CfgDropBei : WireRecord
{
    public int drop_id;
    public float beishu;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: drop_id = reader.Int32(); break;
                case 2: beishu = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, drop_id);
        writer.Float(2, beishu);
        writer.Unknown(this);
    }
}

public partial class CfgDropBeiList : WireRecord
{
    public readonly List<CfgDropBei> award = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: award.Add(reader.Record(new CfgDropBei())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, award);
        writer.Unknown(this);
    }
}
