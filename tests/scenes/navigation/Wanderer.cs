using System.Numerics;
using Engine;
using Engine.Navigation;

namespace Watched;

/// <summary>Walks to one goal after the other, asks for its way anew when something was put in it, and counts its arrivals.</summary>
public sealed class Wanderer : Component
{
    private readonly NavPath _path = new();
    private int _next;
    private float _untilNewQuestion;

    public Vector3 Goal { get; set; }
    public float Speed { get; set; } = 4;
    public int Arrivals { get; private set; }

    /// <summary>Where it goes after it has arrived.</summary>
    public Func<Vector3>? ChooseGoal { get; set; }

    public NavPath Path => _path;

    protected override void OnUpdate()
    {
        _untilNewQuestion -= Time.Delta;
        if (_untilNewQuestion <= 0)
        {
            Navigation.FindPath(Transform.Position, Goal, NavAreas.All, _path);
            (_next, _untilNewQuestion) = (1, 0.25f);
        }
        if (_next >= _path.Corners.Count)
            return;

        Vector3 to = _path.Corners[_next], place = Vectors.MoveTowards(Transform.Position, to, Speed * Time.Delta);
        if (Navigation.Nearest(place, 1, NavAreas.All, out Vector3 onGround))
            place.Y = onGround.Y;
        Transform.Position = place;
        if (Vector2.Distance(place.XZ(), to.XZ()) < 0.01f)
            _next++;

        if (_path.Status != NavPathStatus.Complete || _next < _path.Corners.Count)
            return;
        Arrivals++;
        Goal = ChooseGoal?.Invoke() ?? Goal;
        _untilNewQuestion = 0;
    }
}
