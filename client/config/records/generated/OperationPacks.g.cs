// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgOperPackConfig : WireRecord
{
    public string version = "";
    public string gitlog_info = "";
    public readonly List<CfgOperPack> pack = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: version = reader.String(); break;
                case 2: gitlog_info = reader.String(); break;
                case 3: pack.Add(reader.Record(new CfgOperPack())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, version);
        writer.String(2, gitlog_info);
        writer.Records(3, pack);
        writer.Unknown(this);
    }
}

public partial class CfgOperPack : WireRecord
{
    public string name = "";
    public string type_name = "";
    public byte[]? data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 2: type_name = reader.String(); break;
                case 3: data = reader.Bytes(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.String(2, type_name);
        writer.Bytes(3, data);
        writer.Unknown(this);
    }
}
