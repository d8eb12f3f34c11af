using System.Numerics;

namespace Engine.Navigation;

/// <summary>
/// What can be seen through the portals behind which a search has come: everything between two corners, from the last
/// place where the way had to turn.
/// </summary>
/// <param name="Cost">Metres from the start to the eye.</param>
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

    /// <summary>The first corner on the way to a place, or the eye itself where the way there is straight.</summary>
    public Vector3 TurnTowards(Vector3 goal)
    {
        if (Left == Right)
            return Eye;
        bool isLeft = Flat.Side(Eye, Left, goal) > 0, isRight = Flat.Side(Eye, Right, goal) < 0;

        // What lies behind the eye is on both sides.
        if (isLeft && isRight)
            isLeft = Vector3.Distance(Eye, Left) + Vector3.Distance(Left, goal) < Vector3.Distance(Eye, Right) + Vector3.Distance(Right, goal);
        return isLeft ? Left : isRight ? Right : Eye;
    }
}
