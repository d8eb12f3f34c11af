namespace Client.Scene;

/// <summary>A mark for the tools that create scenes. The client doesn't use it.</summary>
public sealed class SceneDisposeIgnore : Component;
