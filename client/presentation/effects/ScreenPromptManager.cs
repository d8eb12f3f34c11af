using System.Numerics;

namespace Client.Presentation;

/// <summary>Effects on the screen and in the scene.</summary>
[Pending("presentation/effects")]
public sealed partial class ScreenPromptManager : Singleton<ScreenPromptManager>
{
    public void PlaySceneFx(string name, Vector3 pos, Vector3 rot, bool needQueue) { }
}
