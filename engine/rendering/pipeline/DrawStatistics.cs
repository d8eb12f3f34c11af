namespace Engine.Rendering;

/// <summary>How many draw calls, triangles and objects the last frame had, and how long drawing took.</summary>
public sealed class DrawStatistics
{
    private int _calls, _triangles, _objects;

    public int Calls { get; private set; }
    public int Triangles { get; private set; }
    public int Objects { get; private set; }

    /// <summary>The time for collecting, sorting and joining the draws.</summary>
    public double PreparingMilliseconds { get; internal set; }

    /// <summary>The time for sending the draws to the device, without waiting for the last frame to finish.</summary>
    public double SendingMilliseconds { get; internal set; }

    internal void Begin() => _calls = _triangles = _objects = 0;

    internal void Count(in DrawBatch batch)
    {
        if (batch.IndexCount < 3)
            return;
        _calls++;
        _triangles += batch.IndexCount / 3 * batch.InstanceCount;
        _objects += batch.InstanceCount;
    }

    internal void End()
    {
        FrameMeter.CountDrawCalls(_calls);
        Calls = _calls;
        Triangles = _triangles;
        Objects = _objects;
    }
}
