/*
 * Late in each frame, this asks a handler shared by all instances for the head position of an
 * entity id, then places the element there or hides it.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.UI;

/// <summary>Keeps an interface element over an entity's head. Does nothing until <see cref="s_GetEntityHeadPosHandler"/> is set.</summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed class UIEntityPos : Component
{
    public static Func<int, Vector3>? s_GetEntityHeadPosHandler;

    [Authored] private int m_EntityId = -1;

    public int entity_id { set => m_EntityId = value; }

    protected override void OnLateUpdate()
    {
        if (s_GetEntityHeadPosHandler == null || Camera.Main is not { } camera)
            return;
        bool isSeen = UIPointer.TryGetWorldPoint(s_GetEntityHeadPosHandler(m_EntityId), camera, Transform, out var place);
        // Zero scale hides the element but leaves this component running, so a later frame can
        // show it again.
        Transform.LocalScale = isSeen ? Vector3.One : Vector3.Zero;
        if (isSeen)
            Transform.Position = place;
    }
}
