using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// The script interface to the entities of the scene and to the local player's actions. When the target of a call doesn't exist, nothing happens and
/// the result is a neutral value such as 0 or null. A number that stands for yes must be exactly 1.
/// </summary>
[ScriptClass("EntityManagerToLua")]
public sealed partial class EntityManagerToLua : Singleton<EntityManagerToLua>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() => Clear();

    public override void Clear() { }
}
