namespace Client.Presentation;

/// <summary>Effects that the server places.</summary>
[Pending("presentation/effects")]
public sealed partial class SceneDynamicFxManager : Singleton<SceneDynamicFxManager>
{
}
