namespace Client.Scene;

/// <summary>A mark that scenes carry for the tools that make them. It does nothing in play.</summary>
public sealed class SceneDisposeIgnore : Component;
