using System.Numerics;

namespace Client.Scene;

/// <summary>The two ends of a test path, and the colour in which it is drawn.</summary>
[Authored]
public sealed class PathFindData
{
    public Transform? StartPoint;
    public Transform? EndPoint;
    public Color PathColor = new(1, 0, 0);
}

/// <summary>A test path that the scene editor draws. The client doesn't use it.</summary>
public sealed class SamplePathFindObject : Component
{
    [Authored] public Vector3[]? m_path;
    [Authored] public bool startDraw;

    public PathFindData? PathFindData { get; private set; }

    public void InitData(PathFindData data) => PathFindData = data;

    public void StartDraw(Vector3[] path) => (m_path, startDraw) = (path, true);

    public void StopDraw() => startDraw = false;
}
