using Engine.Scripting;

namespace Client.Script;

/// <summary>
/// The scripts' way to the game's services: scene, camera, sound, entities, downloads and the device.
/// Where its target is absent an operation does nothing and answers the neutral value. A number that stands for yes is exactly 1.
/// </summary>
[ScriptClass("CallHostFromLua")]
public sealed partial class CallHostFromLua : Singleton<CallHostFromLua>
{
    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    /// <summary>The game goes on, and so do the scripts that hold something.</summary>
    public override void OnReConnect() { }

    /// <summary>Gives up what scripts hold: the scene for which they did it is left.</summary>
    public override void Clear()
    {
        ResumeTimeScale();
        CameraControl.instance?.ShowForScripts();
    }
}
