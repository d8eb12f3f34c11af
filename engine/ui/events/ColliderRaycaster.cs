using System.Numerics;
using Engine.Physics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>Lets the pointer reach things in the world that have a collider, as the camera on this object sees them. The interface lies in front.</summary>
public sealed class ColliderRaycaster : Component, IPointerRaycaster
{
    private static readonly List<CastHit> s_hits = [];

    [Authored] private int _layers = -1;

    /// <summary>One bit for each layer that takes the pointer, among those the camera sees.</summary>
    public int Layers { get => _layers; set => _layers = value; }

    public void Raycast(Vector2 screenPoint, List<RayHit> hits)
    {
        if (GetComponent<Camera>() is not { IsActiveAndEnabled: true } camera)
            return;

        var ray = camera.ScreenToRay(screenPoint);
        s_hits.Clear();
        Cast.RayAll(ray.Origin, ray.Direction, s_hits, camera.Far, _layers & camera.CullingMask, TriggerRule.Hit);
        s_hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        foreach (var hit in s_hits)
            hits.Add(new RayHit(hit.Object, camera, screenPoint) { Distance = hit.Distance, WorldPosition = hit.Point });
    }

    protected internal override void OnEnabled()
    {
        EventSystem.Start();
        EventSystem.AddRaycaster(this);
    }

    protected internal override void OnDisabled() => EventSystem.RemoveRaycaster(this);
}
