using System.Numerics;

namespace Engine.Navigation;

/// <summary>
/// The view through the portals that a path search has passed: what is visible from the last turn of the path, between two corners.
/// </summary>
/// <param name="Cost">The length of the path from the start to the eye, in metres.</param>
internal readonly record struct NavView(Vector3 Eye, Vector3 Left, Vector3 Right, float Cost)
{
    public NavView Through(in NavPortal portal)
    {
        if (portal.IsLeap)
        {
            Vector3 turn = TurnTowards(portal.Left);
            return new NavView(portal.Right, portal.Right, portal.Right,
                Cost + Vector3.Distance(Eye, turn) + Vector3.Distance(turn, portal.Left) + Vector3.Distance(portal.Left, portal.Right));
        }
        if (Left == Right)
            return this with { Left = portal.Left, Right = portal.Right };
        if (Flat.Side(Eye, Left, portal.Right) > 0)
            return new NavView(Left, portal.Left, portal.Right, Cost + Vector3.Distance(Eye, Left));
        if (Flat.Side(Eye, Right, portal.Left) < 0)
            return new NavView(Right, portal.Left, portal.Right, Cost + Vector3.Distance(Eye, Right));
        return this with
        {
            Left = Flat.Side(Eye, Left, portal.Left) <= 0 ? portal.Left : Left,
            Right = Flat.Side(Eye, Right, portal.Right) >= 0 ? portal.Right : Right,
        };
    }

    /// <summary>Returns the first corner at which the path to a position turns, or the eye itself if the position is visible.</summary>
    public Vector3 TurnTowards(Vector3 goal)
    {
        if (Left == Right)
            return Eye;
        bool isLeft = Flat.Side(Eye, Left, goal) > 0, isRight = Flat.Side(Eye, Right, goal) < 0;

        // A position behind the eye is outside on both sides. The shorter way is used.
        if (isLeft && isRight)
            isLeft = Vector3.Distance(Eye, Left) + Vector3.Distance(Left, goal) < Vector3.Distance(Eye, Right) + Vector3.Distance(Right, goal);
        return isLeft ? Left : isRight ? Right : Eye;
    }
}
