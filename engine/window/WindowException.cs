using static SDL.SDL3;

namespace Engine.Window;

/// <summary>The window or its drawing context can't be had on this machine; the message carries the system's own reason.</summary>
public sealed class WindowException(string what) : Exception($"{what}: {SDL_GetError()}");
