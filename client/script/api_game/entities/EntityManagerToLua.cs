using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// The scripts' way to the entities of the scene and to what the local player does.
/// Where its target is absent an operation does nothing and answers the neutral value. A number that stands for yes is exactly 1.
/// </summary>
[ScriptClass("EntityManagerToLua")]
public sealed partial class EntityManagerToLua : Singleton<EntityManagerToLua>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() => Clear();

    public override void Clear() { }
}
