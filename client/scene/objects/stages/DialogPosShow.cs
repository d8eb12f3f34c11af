using System.Numerics;

namespace Client.Scene;

/// <summary>An aid for those who stage talks: tells where its object stands as seen from the speaker.</summary>
public sealed class DialogPosShow : Component
{
    private static DialogPosShow? instance;

    [Authored] private SceneObject? dialogNpc;

    public Vector3 relativePos;

    public static DialogPosShow? Instance => instance.OrNull();

    public SceneObject? DialogNpc
    {
        set => dialogNpc = value;
    }

    /// <summary>A place along the right, up and forward of another object, whatever the scale of that.</summary>
    public static Vector3 GetRelativePos(Transform origin, Vector3 position) => origin.InverseTransformDirection(position - origin.Position);

    protected override void OnCreated() => instance = this;

    protected override void OnUpdate()
    {
        if (dialogNpc.IsAlive())
            relativePos = GetRelativePos(dialogNpc.Transform, Transform.Position);
    }
}
