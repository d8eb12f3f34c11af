using static SDL.SDL3;

namespace Engine.Window;

/// <summary>The window or its OpenGL context can't be created on this computer. The message contains the reason that the system gives.</summary>
public sealed class WindowException(string what) : Exception($"{what}: {SDL_GetError()}");
