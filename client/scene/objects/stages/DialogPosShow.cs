using System.Numerics;

namespace Client.Scene;

/// <summary>Helps authors of dialogs. Shows the position of its object relative to the speaker.</summary>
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

    /// <summary>Returns a position relative to another object, along its right, up and forward directions. The scale of that object is ignored.</summary>
    public static Vector3 GetRelativePos(Transform origin, Vector3 position) => origin.InverseTransformDirection(position - origin.Position);

    protected override void OnCreated() => instance = this;

    protected override void OnUpdate()
    {
        if (dialogNpc.IsAlive())
            relativePos = GetRelativePos(dialogNpc.Transform, Transform.Position);
    }
}
