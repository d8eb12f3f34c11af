namespace Client.Config;

/// <summary>
/// Reads and writes an example of every record class on a worker, so that the run time has prepared them all before
/// play begins and no first use shows as a stop.
/// </summary>
public static class RecordWarmUp
{
    private static readonly Lazy<Task> s_Work = new(() => Task.Factory.StartNew(Run, TaskCreationOptions.LongRunning));

    /// <summary>Begins the work on the first call. Every call gives the same task.</summary>
    public static Task Start() => s_Work.Value;

    private static void Run()
    {
        Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        var writer = new WireWriter();
        try
        {
            foreach (SchemaClass one in Schema.Shared.Classes)
            {
                writer.Clear();
                foreach (SchemaMember member in one.Members)
                    WriteExample(writer, member);
                WireRecord.Decode(RecordClasses.Find(one.FullName)!, writer.Written).Encode();
            }
        }
        catch (Exception exception)
        {
            Engine.Log.Exception(exception, "Preparing the record classes");
        }
    }

    private static void WriteExample(WireWriter writer, SchemaMember member)
    {
        switch (member.Kind)
        {
            case EMemberKind.Float: writer.Fixed32(member.Number, 0.5f); break;
            case EMemberKind.Double: writer.Fixed64(member.Number, 0.5); break;
            case EMemberKind.String or EMemberKind.Bytes or EMemberKind.Record: writer.Delimited(member.Number, []); break;
            default: writer.Number(member.Number, 1); break;
        }
    }
}
