using System.Numerics;

namespace Engine.Rendering;

/// <summary>Fades a character when the camera that follows the player comes close to its head, because it would fill the picture.</summary>
public sealed class NearFade : Component
{
    /// <summary>The character never disappears completely, because its shadow and its name stay visible too.</summary>
    private const float LeastShown = 0.25f;

    [Authored] private Vector4 _head;
    [Authored] private float _room = 0.5f;
    private List<Renderer> _renderers = [];
    private float _shown = 1;

    /// <summary>Middle and radius of a ball around the head. When the camera is inside it, the character is faded the most.</summary>
    public Vector4 Head { get => _head; set => _head = value; }

    /// <summary>How far from the surface of that ball the camera must be to see the whole character, in metres.</summary>
    public float Room { get => _room; set => _room = value; }

    protected internal override void OnStarted() => _renderers = Owner.GetComponentsInChildren<Renderer>(includeInactive: true);

    protected internal override void OnLateUpdate()
    {
        float shown = Camera.Main is { Watched: not null } camera ? ShownTo(camera.Transform.Position) : 1;
        if (_shown == shown)
            return;
        _shown = shown;
        foreach (var renderer in _renderers)
            renderer.Fade = shown;
    }

    private float ShownTo(Vector3 eye)
        => Math.Clamp((Vector3.Distance(Transform.TransformPoint(_head.AsVector3()), eye) - _head.W * Transform.LocalScale.Y) / _room, LeastShown, 1);
}
