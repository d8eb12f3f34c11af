using System.Numerics;

namespace Client.Movement;

/// <summary>Lays a trail of effects along the way to a task's target.</summary>
[Pending("movement")]
public sealed partial class TaskTrackModule_Effect : Component
{
    public void StartPathFx(CharacterEntity? entity, Vector3 target, string? fxName, float hideTime, float showDistance, float stepDistance) { }

    public void StopPathFx() { }
}
