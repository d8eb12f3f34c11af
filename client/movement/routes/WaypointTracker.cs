/*
 * Each update first sets the target, then measures progress along the circuit. Smooth routes aim
 * at a place ahead of progressDistance; straight ones aim at the points in turn and leave
 * targetRotation alone. Until StartTrack has supplied a circuit with points, updates do nothing.
 */
using System.Numerics;

namespace Client.Movement;

/// <summary>Notes how far its object has come on a circuit, and offers a place and a direction further on to steer by.</summary>
public sealed class WaypointTracker : Component
{
    private const float MostProgressPerFrame = 1;

    public Vector3 targetPosition;
    public Quaternion targetRotation = Quaternion.Identity;

    [Authored] public float pointToPointThreshold = 4;
    [Authored] public float lookAheadForTargetOffset = 5;
    [Authored] public float lookAheadForTargetFactor = 0.1f;
    [Authored] public float lookAheadForSpeedOffset = 10;
    [Authored] public float lookAheadForSpeedFactor = 0.2f;

    private WayPointCircuit? circuit;
    private int progressNum;
    private float progressDistance;
    private Vector3 lastPosition;
    private float speed;

    public WayPointCircuit.RoutePoint progressPoint { get; set; }

    public void StartTrack(WayPointCircuit? circuit)
    {
        if (circuit == null)
            return;
        (this.circuit, progressNum, progressDistance) = (circuit, 0, 0);
        if (!circuit.IsSmoothRoute)
            targetPosition = circuit.GetPoint(0);
    }

    protected override void OnUpdate()
    {
        if (circuit is not { PointCount: > 0 })
            return;
        Vector3 position = Transform.Position;
        if (circuit.IsSmoothRoute)
            LookAhead(circuit, position, Time.Delta);
        else
            AimAtPoint(circuit, position);
        progressPoint = circuit.GetRoutePoint(progressDistance);
        // How far the object is past the progress point, measured along the route's direction. A
        // lead of 3 advances progress by 1 and a negative lead by nothing, so an update never
        // moves it backwards.
        float lead = Vector3.Dot(position - progressPoint.Position, progressPoint.Direction);
        progressDistance += Math.Clamp(lead, 0, MostProgressPerFrame);
        lastPosition = position;
    }

    private void LookAhead(WayPointCircuit route, Vector3 position, float deltaTime)
    {
        // Speed follows the measured value gradually: from 0, moving 0.1 in 0.02 seconds measures
        // 5 and gives 0.1. Without the check, a zero delta would divide by zero.
        if (deltaTime > 0)
            speed = float.Lerp(speed, Vector3.Distance(lastPosition, position) / deltaTime, MathF.Min(deltaTime, 1));
        // At speed 10 the default values aim 5 + 0.1 * 10 = 6 ahead of progress.
        targetPosition = route.GetRoutePosition(progressDistance + lookAheadForTargetOffset + lookAheadForTargetFactor * speed);
        targetRotation = Rotations.Look(route.GetRoutePoint(progressDistance + lookAheadForSpeedOffset + lookAheadForSpeedFactor * speed).Direction);
    }

    private void AimAtPoint(WayPointCircuit route, Vector3 position)
    {
        // Compares with the target left by StartTrack or the previous update; after the last point
        // the index returns to 0.
        if (Vector3.Distance(position, targetPosition) < pointToPointThreshold)
            progressNum = (progressNum + 1) % route.PointCount;
        targetPosition = route.GetPoint(progressNum);
    }
}
