namespace Engine.Rendering;

/// <summary>What the drawing of the last frame cost.</summary>
public sealed class DrawStatistics
{
    private int _calls, _triangles, _objects;

    public int Calls { get; private set; }
    public int Triangles { get; private set; }
    public int Objects { get; private set; }

    /// <summary>Collecting, sorting and joining on the game's own thread.</summary>
    public double PreparingMilliseconds { get; internal set; }

    /// <summary>Telling the device what to draw, without waiting for the last frame.</summary>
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
