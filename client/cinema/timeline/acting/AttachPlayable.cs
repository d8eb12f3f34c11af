/*
 * Moves the actor under another transform for the length of the clip. Enter notes the actor's
 * parent and local place before it changes them, and Leave passes the notes back through the same
 * Hang.
 */
using System.Numerics;
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Hangs the actor on another object, or on a bone of it, while it lasts.</summary>
public sealed class AttachPlayableAsset(string name = "") : ActorPlayableAsset(name)
{
    [Authored] public SceneReference m_Parent = new();
    [Authored] public string m_AttachNodeName = "";
    [Authored] public Vector3 m_LocalPosition, m_LocalRotation, m_LocalScale = Vector3.One;

    protected override TimelineBehaviour CreatePlayable() => new AttachPlayable(this);
}

public sealed class AttachPlayable(AttachPlayableAsset asset) : TriggeredPlayable
{
    private Transform? m_Actor;
    private (Transform? Parent, Vector3 Position, Vector3 Angles, Vector3 Scale) m_Before;

    protected override void Enter(object? playerData)
    {
        if (ObjectOf(playerData)?.Transform is not { } actor || ObjectOf(asset.m_Parent.Resolve<EngineObject>(Node.Graph))?.Transform is not { } parent)
            return;
        m_Actor = actor;
        // Must be read before Hang, which overwrites all four values.
        m_Before = (actor.Parent, actor.LocalPosition, actor.LocalEulerAngles, actor.LocalScale);
        // An unknown or empty node name falls back to the parent itself.
        var node = asset.m_AttachNodeName.Length > 0 ? parent.FindDescendant(asset.m_AttachNodeName) : null;
        Hang(node ?? parent, asset.m_LocalPosition, asset.m_LocalRotation, asset.m_LocalScale);
    }

    protected override void Leave() => Hang(m_Before.Parent, m_Before.Position, m_Before.Angles, m_Before.Scale);

    private void Hang(Transform? parent, Vector3 position, Vector3 angles, Vector3 scale)
    {
        // The actor is null until an Enter has found both objects, and until then Leave changes
        // nothing.
        if (!m_Actor.IsAlive() || !parent.IsAlive())
            return;
        // The local values are relative to the new parent, so they are written after the change of
        // parent.
        m_Actor.SetParent(parent, keepWorldPlace: false);
        (m_Actor.LocalPosition, m_Actor.LocalEulerAngles, m_Actor.LocalScale) = (position, angles, scale);
    }
}
