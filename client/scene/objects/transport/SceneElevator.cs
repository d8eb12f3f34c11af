using System.Numerics;

namespace Client.Scene;

/// <summary>
/// An elevator of a scene, with the positions that path finding and passengers need. An animation clip moves the platform and reports its phases.
/// </summary>
public sealed class SceneElevator : Component
{
    private static readonly List<SceneElevator> sSceneMultiList = [];

    /// <summary>The id that the server uses for this elevator. Paths never use an elevator with the id 0.</summary>
    [Authored] public int mElevatorId;

    /// <summary>The positions at which passengers wait at the bottom and at the top.</summary>
    [Authored] public Transform? mElevatorDown;
    [Authored] public Transform? mAnimatorUp;

    /// <summary>The ends of the navigation link, at the bottom and at the top.</summary>
    [Authored] public Transform? m_Link1;
    [Authored] public Transform? m_Link2;

    /// <summary>The parent of the characters on the platform.</summary>
    [Authored] public Transform? m_AttachTans;

    private int mElevatorState;

    protected override void OnEnabled()
    {
        sSceneMultiList.Add(this);

        // While this was disabled, the clip continued but its reports didn't arrive. So the phase is unknown until the next report.
        mElevatorState = 0;
    }

    protected override void OnDisabled() => sSceneMultiList.Remove(this);

    /// <summary>1 at the bottom, 2 on the way up, 3 at the top, 4 on the way down.</summary>
    [Callable]
    public void OnElevatorStateChange(int state) => mElevatorState = state;

    public int GetElevatorState() => mElevatorState;

    public static SceneElevator? GetSceneElevator(int id)
    {
        foreach (var elevator in sSceneMultiList)
            if (elevator.mElevatorId == id)
                return elevator;
        return null;
    }

    /// <summary>Returns the id of the elevator that connects two points of a path, in either direction; 0 if there is none.</summary>
    public static int GetElevatorId(Vector3 pos1, Vector3 pos2)
    {
        foreach (var elevator in sSceneMultiList)
            if (elevator.mElevatorId != 0 && elevator.Joins(pos1, pos2))
                return elevator.mElevatorId;
        return 0;
    }

    public static bool IsPassElevator(IReadOnlyList<Vector3>? points, int id)
    {
        if (points == null || GetSceneElevator(id) is not { } elevator)
            return false;
        for (int i = 1; i < points.Count; i++)
            if (elevator.Joins(points[i - 1], points[i]))
                return true;
        return false;
    }

    /// <summary>Returns the phase of an elevator, or 0 if that isn't known, and the position at which a passenger waits for it.</summary>
    public static int GetElevatorState(int id, bool up, out Vector3 position)
    {
        position = Vector3.Zero;
        if (GetSceneElevator(id) is not { } elevator || !elevator.mElevatorDown.IsAlive() || !elevator.mAnimatorUp.IsAlive())
            return 0;
        position = up ? elevator.mElevatorDown.Position : elevator.mAnimatorUp.Position;
        return elevator.mElevatorState;
    }

    /// <summary>
    /// Finds out whether a passenger wants to go up, which is true if the bottom is nearer than the top. Returns false if there is no such elevator.
    /// </summary>
    public static bool GetElevatorMovePoint(int id, Vector3 current, out bool up)
    {
        up = false;
        if (GetSceneElevator(id) is not { } elevator || !elevator.m_Link1.IsAlive() || !elevator.m_Link2.IsAlive())
            return false;
        up = Vector3.Distance(current, elevator.m_Link1.Position) < Vector3.Distance(current, elevator.m_Link2.Position);
        return true;
    }

    private bool Joins(Vector3 a, Vector3 b) => SceneLinks.Leads(m_Link1, m_Link2, a, b) || SceneLinks.Leads(m_Link1, m_Link2, b, a);
}
